namespace FiveLanes.Game;

// Items, currencies, roles and cars.
public sealed partial class RCPlayerData
{
    /// <summary>Grants anything: a role, a car, or so many of an item.</summary>
    public void AddAll(int id, int num) => AddPropFunc(id, num);

    /// <summary>Adds to an item's count, which never falls below 0.</summary>
    public void AddPropFunc(int id, int num) { }

    public int GetPropNum(int id) => Get(pListHadProp, id, 1, "没有这个道具 ID=");

    /// <summary>Pays when there is enough. Saves and tells the pages either way.</summary>
    public bool IsPropEnough(int id, int costNum) => false;

    /// <summary>Whether this is anything but a role.</summary>
    public bool IsPropInfo(int id) => true;

    public bool IsCarInfo(int id) => false;

    /// <summary>The first key, 0 for an empty map.</summary>
    public int FirstKey(IEnumerable<KeyValuePair<int, int>> dic) => dic.FirstOrDefault().Key;

    /// <summary>Unlocks a role together with its car; its shop goods count as bought.</summary>
    public void SetRoleUnlock(int roleID) { }

    public bool GetRoleUnlock(int roleID) => Get(pListRole, roleID, 1, "没有这个角色 ID=") == 1;

    public bool GetAllRoleUnlock() => false;

    /// <summary>The roles that are still locked.</summary>
    public List<int> GetUnLockRoles() => [];

    /// <summary>One of the locked roles, 0 when there is none.</summary>
    public int GetRandomRoleUnLock() => 0;

    /// <summary>Marks goods that are sold once as bought.</summary>
    public void SetShopLimit(int shopID) { }

    public int GetShopLimit(int shopID) => Get(pListShopProp, shopID, 1, "没有这个商品 ID=");

    /// <summary>Gives the player a car together with its role.</summary>
    public void SetUnLockCar(int id) { }

    public bool GetUnLockCar(int id) => Get(pListHadCar, id, 1, "不存在该车辆在拥有车列表,id=") == 1;

    /// <summary>The levels of the player's own car.</summary>
    public CMCarBase GetCMCarBase(int id) => new();

    public void SetCMCarBase(CMCarBase infoBase) { }

    /// <summary>The levels of an opponent's car, each from the least to 15.</summary>
    public CMCarBase GetRandomCMCarBase(int minLevel, int id) => new();

    public CMCarBase GetCMCarBaseSetData(int id, int speedLvl, int accLvl, int no2Lvl, int defLvl) =>
        new() { pId = id, pCurSpeedLvl = speedLvl, pCurAcceLvl = accLvl, pCurNO2Lvl = no2Lvl, pCurDefLvl = defLvl };

    public bool IsAllCMCarMax() => false;
}

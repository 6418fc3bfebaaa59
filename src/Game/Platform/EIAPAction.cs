namespace FiveLanes.Game;

/// <summary>What can be bought for real money. Three generations of goods share the first numbers.</summary>
public enum EIAPAction
{
    Nothing = 0,

    ShieldPackage = 2, ChocolatePackage, SmallDiamond, BigDiamond, SuperDiamond, FullLevel, HolloPackage, MonkeyPackage, PetPackage,
    DrummelPackage, LumiPackage, TumboPackage, TeacherPackage,

    RoleEDPackage = 9, RoleJBNPackage, RoleJYDPackage, PropPackage, FinishPackage, DragonPackage,

    RebornPackage = 1, SprintPackage, EnergyPackage, GoldSmallPackage, GoldBigPackage, DiamondSmall, DiamondMiddle, DiamondBig,
    XCRoleTecChan, XCRoleKorvel, XCMPackage, ItemPackage, AdvantureGift, HeroAssmbly, NewPackage, LimitTimePackage, WoPackage,
    MMPackage, EGPackage,

    /// <summary>The same goods, ordered by a gift page's close button.</summary>
    Mirror_RebornPackage = 101, Mirror_SprintPackage, Mirror_EnergyPackage, Mirror_GoldSmallPackage, Mirror_GoldBigPackage,
    Mirror_DiamondSmall, Mirror_DiamondMiddle, Mirror_DiamondBig, Mirror_XCRoleTecChan, Mirror_XCRoleKorvel, Mirror_XCMPackage,
    Mirror_ItemPackage, Mirror_AdvantureGift, Mirror_HeroAssmbly, Mirror_NewPackage, Mirror_LimitTimePackage, Mirror_WoPackage,
    Mirror_MMPackage, Mirror_EGPackage,
}

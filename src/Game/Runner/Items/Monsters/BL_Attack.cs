namespace FiveLanes.Game;

/// <summary>A boss throws bombs onto the road. The duration contains the glide.</summary>
public sealed class BL_Attack(MonsterBoss boss, int id)
    : BossLogic<BL_AttackData>(boss, EBossLogicType.Attack, id, Tables.pBossLogicAttackCfgReader.GetData(id))
{
    /// <summary>How far ahead of the boss a bomb lands, so that the player can choose his lane.</summary>
    const float ThrowLength = 45;

    readonly ItemList mAttackItemList = new();
    int mCurrentActionId;
    float mNextTime;

    protected override void OnActive()
    {
        base.OnActive();
        mCurrentActionId = 0;
        mNextTime = 0;
    }

    protected override void OnDeactive() => TakeBack();
    public override void TakeBack() => mAttackItemList.Clear();

    protected override void OnLogicUpdate(float deltaTime)
    {
        base.OnLogicUpdate(deltaTime);
        if (pIsActive && Traveller.Current is { } player) mAttackItemList.Update(deltaTime, player);
    }

    protected override void OnUpdatePosition(float deltaTime)
    {
        if (mTimePass >= mData.duration) RandForNextAction();
        else if (mCurrentActionId < mData.atkActionList.Length && mTimePass >= mNextTime)
        {
            var action = mData.atkActionList[mCurrentActionId++];
            mNextTime = mTimePass + action.waitForNext;
            CreateAttackItem(action);
        }
    }

    void CreateAttackItem(AttackActionData data)
    {
        Clips?.Play(AnimationCfg.Attack);
        Clips?.Queue(AnimationCfg.Stand);
        for (var i = 0; i < data.atkIndex.Length; i++)
        {
            if (SpawnManager.Instance.SpawnItem(data.atkId, 1) is not { } thing || thing.Get<KaeshiBomb>() is not { } bomb) continue;
            var place = Owner.Object.Position + ThrowLength * Vector3.UnitZ;
            place.X = data.atkIndex[i] * RoadDefine.ROAD_SIDE_WIDTH;
            thing.Position = bomb.GroundBelow(place) ?? place;
            bomb.CanKaeshi = data.kaeshiSign.ElementAtOrDefault(i) != 0;
            mAttackItemList.AddItem(bomb);
            bomb.Init();
        }
    }
}

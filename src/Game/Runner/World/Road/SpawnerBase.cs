namespace FiveLanes.Game;

/// <summary>Brings a row of things onto the road.</summary>
public class SpawnerBase : FuncProp
{
    /// <summary>A row of the item table.</summary>
    public int mSpawnId;
    public int mStartIndex;
    public int mSpawnCount;
    public ItemSpawnerHelper.AlignMode mAlignMode = ItemSpawnerHelper.AlignMode.Linear;
    public float mLinearAlignLength = 20;
    /// <summary>Slope, in degrees.</summary>
    public float mRotateAngle;
    /// <summary>Size of arcs and lane changes, see <see cref="ItemSpawnerHelper"/>.</summary>
    public float mDistance = 12, mHeight = 3;

    protected override void OnInit()
    {
        base.OnInit();
        SpawnAction();
    }

    protected virtual void SpawnAction()
    {
        if (Object.Parent?.Get<Section>() is not { } section) return;
        var places = ItemSpawnerHelper.GetGoldPoints(
            Vector3.Zero, mAlignMode, mSpawnCount, mLinearAlignLength, mRotateAngle, mDistance, mHeight, Vector3.Zero, mStartIndex);
        foreach (var place in places)
            section.CreateItem(new()
            {
                id = mSpawnId,
                pos = Object.LocalPosition + Vector3.Transform(place, Object.LocalRotation), rotate = Object.LocalRotation, scale = Vector3.One,
            });
    }
}

public sealed class StartSpawner : SpawnerBase;

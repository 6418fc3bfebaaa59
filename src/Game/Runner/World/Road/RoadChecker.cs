namespace FiveLanes.Game;

/// <summary>Which lane its owner is in or moving to: -2 far left, 0 middle, 2 far right.</summary>
public sealed class RoadChecker
{
    const int mHalfRoadSize = 2;

    /// <summary>x of the far right lane's middle.</summary>
    public const float LastLane = mHalfRoadSize * RoadDefine.ROAD_SIDE_WIDTH;

    int mLastIndex;

    public int pCurrentIndex { get; set; }

    /// <summary>Side of the last change: -1 left, 1 right, 0 none.</summary>
    public int pLastChangeSide { get; private set; }

    /// <summary>False at the road's edge.</summary>
    public bool ChangeSide(int side)
    {
        pCurrentIndex = Math.Clamp(pCurrentIndex + side, -mHalfRoadSize, mHalfRoadSize);
        if (side != 0 && pCurrentIndex == mLastIndex) return false;
        mLastIndex = pCurrentIndex;
        pLastChangeSide = side;
        return true;
    }

    public bool IsMaxLeftSide() => pCurrentIndex == -mHalfRoadSize;
    public bool IsMaxRightSide() => pCurrentIndex == mHalfRoadSize;

    /// <summary>A second change to the same side has to wait until the owner is halfway into its lane.</summary>
    public bool CanGoOnChange(Vector3 currentPos, int side) =>
        pLastChangeSide * side != 1 || Math.Abs(currentPos.X - RoadDefine.ROAD_SIDE_WIDTH * pCurrentIndex) < RoadDefine.ROAD_SIDE_WIDTH / 2;

    /// <summary>Takes the lane from a place in the world, also beside the road.</summary>
    public void ResetRoadPos(Vector3 pos)
    {
        pCurrentIndex = mLastIndex = (int)MathF.Round(pos.X / RoadDefine.ROAD_SIDE_WIDTH);
        pLastChangeSide = 0;
    }
}

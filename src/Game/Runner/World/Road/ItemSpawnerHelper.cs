namespace FiveLanes.Game;

/// <summary>Works out the places of rows of coins and other things.</summary>
public static class ItemSpawnerHelper
{
    public enum AlignMode
    {
        Linear = 1, HalfCircle, LeftFirst, RightFirst, Spiral, FHalfCircle, HalfHorizontalPath, HorizontalPath, HHalfHorizontalPath, ParabolaPath,
    }

    const float LaneWidth = RoadDefine.ROAD_SIDE_WIDTH;
    /// <summary>Seconds that a runner takes from lane to lane.</summary>
    public const float ChangeLaneTime = 0.1f;
    public const float SpiralRadius = 5;
    public const int AveragePointInOneSpiralCircle = 25;

    /// <summary>Places for a runner with this speed and gravity. How these shape the row depends on the mode.</summary>
    public static List<Vector3> GenerateGoldPositions(
        AlignMode alignMode, Vector3 Position, int GoldCount, float LinearAlignLength, float RotateAngle, float fSpeed, float fGravity, Vector3 fAxisAngel, int iStartNum)
    {
        const float defaultDistance = 12;
        var (distance, height) = alignMode switch
        {
            AlignMode.HalfHorizontalPath or AlignMode.HorizontalPath or AlignMode.HHalfHorizontalPath or AlignMode.ParabolaPath => (fSpeed, fGravity),
            AlignMode.HalfCircle or AlignMode.FHalfCircle => (fSpeed > 0 ? fSpeed : defaultDistance, fGravity / 8),
            AlignMode.LeftFirst or AlignMode.RightFirst => (fSpeed * ChangeLaneTime, 0),
            _ => (0, 0),
        };
        return GetGoldPoints(Position, alignMode, GoldCount, LinearAlignLength, RotateAngle, distance, height, fAxisAngel, iStartNum);
    }

    /// <param name="LinearAlignLength">Length of the row, for lines, lane changes and spirals.</param>
    /// <param name="RotateAngle">Slope of lines and spirals, in degrees.</param>
    /// <param name="fDistance">Length of an arc or of the way between two lanes, or radius across the road.</param>
    /// <param name="fHeight">Height of an arc, or radius along the road.</param>
    /// <param name="fAxisAngel">Angles by which the whole row is turned back around the world's origin.</param>
    /// <param name="iStartNum">How many points a lane change leaves out.</param>
    public static List<Vector3> GetGoldPoints(
        Vector3 spawnerPos, AlignMode alignMode, int iPointNum, float LinearAlignLength, float RotateAngle, float fDistance, float fHeight, Vector3 fAxisAngel, int iStartNum)
    {
        var steps = iPointNum - 1;
        var (climb, ahead) = MathF.SinCos(float.DegreesToRadians(RotateAngle));
        var points = steps < 1 ? [spawnerPos] : alignMode switch
        {
            AlignMode.Linear => Each(i => Slope(LinearAlignLength / steps * i)),
            AlignMode.ParabolaPath => Each(Arc),
            AlignMode.HalfCircle => Each(Arc, turned: true),
            AlignMode.FHalfCircle => Each(i => Arc(i) * new Vector3(1, -1, 1), turned: true),
            AlignMode.LeftFirst => Each(i => new(Change(i), 0, LinearAlignLength / steps * i), iStartNum),
            AlignMode.RightFirst => Each(i => new(LaneWidth - Change(i), 0, LinearAlignLength / steps * i), iStartNum),
            AlignMode.Spiral => Each(Spiral),
            AlignMode.HalfHorizontalPath => Each(i => Curve(i, 90)),
            AlignMode.HorizontalPath => Each(i => Curve(i, 180)),
            AlignMode.HHalfHorizontalPath => Each(i => Curve(i, 45)),
            _ => [],
        };
        return fAxisAngel == Vector3.Zero ? points : points.ConvertAll(point => Vector3.Transform(point, Turn.FromEuler(-fAxisAngel)));

        List<Vector3> Each(Func<int, Vector3> place, int from = 0, bool turned = false)
        {
            var start = turned ? Vector3.Transform(spawnerPos, Turn.FromEuler(fAxisAngel)) : spawnerPos;
            var made = new List<Vector3>();
            for (var i = from; i <= steps; i++) made.Add(start + place(i));
            return made;
        }

        Vector3 Slope(float way) => new(0, way * climb, way * ahead);

        // Up to the full height in the middle, and down again.
        Vector3 Arc(int i)
        {
            var half = fDistance / 2;
            var way = fDistance / steps * i;
            return new(0, fHeight - fHeight * MathF.Pow((way - half) / half, 2), way);
        }

        // 0 to a lane's width, in the middle of the row.
        float Change(int i)
        {
            var way = LinearAlignLength / steps * i - (LinearAlignLength - fDistance) / 2;
            return way <= 0 ? 0 : way > fDistance ? LaneWidth : way / fDistance * LaneWidth;
        }

        Vector3 Spiral(int i)
        {
            var turns = MathF.Round((float)iPointNum / AveragePointInOneSpiralCircle);
            var way = LinearAlignLength / iPointNum * i;
            var (up, side) = MathF.SinCos(way / LinearAlignLength * turns * MathF.Tau);
            return Slope(way) + SpiralRadius * new Vector3(side, up, 0);
        }

        // A part of an ellipse on the road, to the left, in whole degrees.
        Vector3 Curve(int i, int degrees)
        {
            var (on, side) = MathF.SinCos(float.DegreesToRadians(i * degrees / steps));
            return new(fDistance * side - fDistance, 0, fHeight * on);
        }
    }
}

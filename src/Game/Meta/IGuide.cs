namespace FiveLanes.Game;

public interface IGuide
{
    int GuideID { get; set; }
    int GroupID { get; set; }
}

namespace FiveLanes.Game;

/// <summary>A step of the guide.</summary>
public interface IGuide
{
    int GuideID { get; set; }

    /// <summary>0: none.</summary>
    int GroupID { get; set; }

    /// <summary>The step that may follow.</summary>
    int nextGuideID { get; set; }

    /// <summary>The group is done with it.</summary>
    bool IsEndNut { get; set; }

    bool Running();
    void Start();
    void Update(float deltaTime);
    void Finished();
}

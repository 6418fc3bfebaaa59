namespace FiveLanes.Game;

/// <summary>Is told when a key of the remote control goes down or up.</summary>
public interface IEventRemote
{
    void OnLeftArrow();
    void OnRightArrow();
    void OnUpArrow();
    void OnDownArrow();
    void OnBackArrow();
    void OnSureArrow();

    /// <param name="flag">False: another page now lies above this one.</param>
    void OnRemotePoint(bool flag);
    void OnLeftArrowUp();
    void OnRightArrowUp();
    void OnUpArrowUp();
    void OnDownArrowUp();
}

namespace FiveLanes.Game;

/// <summary>Layers that tell what a racer has met, besides <see cref="Mover.Ground"/>.</summary>
static class RaceLayer
{
    public const int Player = 12;
    public const int Obstacle = 18;
    public const int Lane = 23; // over each lane, named -2 to 2
    public const int Rival = 25;
    public const int Scenery = 28; // cars and whatever else moves by itself
    public const int Activator = 30; // sets off the places that command a rival
    public const int Strip = 31; // makes faster or slower
}

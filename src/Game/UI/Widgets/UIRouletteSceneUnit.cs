namespace FiveLanes.Game;

/// <summary>A wheel of fortune.</summary>
public sealed class UIRouletteSceneUnit : CameraSet
{
    SceneObject? m_RouletteNode;

    public void Create()
    {
        m_RouletteNode = Place("Prefabs/Gambling/ChouJiangZhuanPan", new(-1.68f, -3.36f, 19.76f), new(0, 180, 0));
        Place("Prefabs/Gambling/Roulettewutai", new(-0.01f, -3.37f, 20.35f), new(1, 1, 1));
        var role = Place("Prefabs/Gambling/1101_LuanPan", new(1.97f, -3.21f, 18.26f), new(0, 180, 0));
        Role = role?.Get<Animator>();
        role?.Add<RouletteLogic>();
    }

    public SceneObject? GetRoulette() => m_RouletteNode?.Find("Roulette");
    public void Idle() => Role?.SetTrigger("Idle");
    public void Turntable1() => Role?.SetTrigger("Turntable1");
    public void Turntable3() => Role?.SetTrigger("Turntable3");
}

using FiveLanes.Game;

namespace FiveLanes.Desktop.Tests;

public sealed partial class Widgets
{
    SceneObject tweens = null!;

    void BuildTweens()
    {
        tweens = Row(276, 2, 10);
        Tween<UITweenPosition>(t => (t.from, t.to) = (new(-30, 0, 0), new(30, 0, 0)));
        Tween<UITweenScale>(t => (t.from, t.to, t.method) = (new(0.5f), Vector3.One, UITweenerBase.Method.BackOut));
        Tween<UITweenRotation>(t => t.to = new(0, 0, 180));
        Tween<UITweenAlpha>(t => t.to = 1);
        Tween<UITweenColor>(t => t.to = Color.Parse("F0483E"));
        Tween<UITweenWidthHeight>(t => (t.from, t.to) = (new(48, 48), new(84, 24)));
        Tween<UITweenLayoutPreferredSize>(t => (t.from, t.to) = (new(30, 30), new(70, 48)));
        Tween<UITweenVolume>(t =>
        {
            (t.from, t.to) = (0, 0.3f);
            var source = t.Object.Add<SoundSource>();
            (source.Sound, source.Loop) = (World.Current.Assets.Sound("Audio/Magnet"), true);
            source.Play();
        });
        Tween<UITweenerFill>(t => (t.to, t.Object.Get<Picture>()!.From) = (1, FillFrom.Ring));
        Tween<UITweenSpeedMove>(t => (t.from, t.to, t.speedVal) = (new(0, -12, 0), new(0, 12, 0), 20));
        Tween<UITweenShadowDistance>(t => (t.from, t.to, t.Object.GetOrAdd<Shadow>().Color) = (new(0, -2), new(14, -14), Color.Black.Fade(0.4f)));
        Tween<UITweenNumberCounter>(t => (t.to, t.limitLength) = (120, 4), text: "0");
        Tween<Tween3DPosition>(t => (t.from, t.to) = (new(0, -12, 0), new(0, 12, 0)));
        Tween<Tween3DScale>(t => (t.from, t.to) = (new(0.5f, 1, 1), Vector3.One));
        Tween<Tween3DRotation>(t => t.to = new(0, 180, 0));
        Tween<UITweenerSlider>(t =>
        {
            t.to = 1;
            var slider = t.Object.Add<Slider>();
            slider.Bar = t.Object.Get<Picture>();
        });
        Tween<UITweenTransform>(t =>
        {
            t.from = Element(t.Object.Parent!, new(-30, 10), default);
            t.to = Element(t.Object.Parent!, new(30, -10), default);
            t.to.LocalEuler = new(0, 0, 90);
        });

        // A driver in a picture, seen by cameras that a tween widens.
        Show<UITweenFOV>("Prefabs/Characters/2101_UI", eye => eye.Orthographic = false, t => (t.from, t.to) = (20, 40));
        Show<UITweenOrthoSize>("Prefabs/Characters/1101_UI", eye => eye.Orthographic = true, t => (t.from, t.to) = (1.6f, 3));
    }

    void Tween<T>(Action<T> set, string? text = null) where T : UITweenerBase, new()
    {
        var thing = Element(Cell<T>(tweens), default, new(48, 48));
        if (text != null) Write(thing, text, 30).Color = Ink;
        else Draw(thing, "Image/Common/star_on", Color.White);
        Play(thing, set);
    }

    static void Play<T>(SceneObject thing, Action<T> set) where T : UITweenerBase, new()
    {
        var tween = thing.Add<T>();
        (tween.style, tween.duration) = (UITweenerBase.Style.PingPong, 1.2f);
        set(tween);
    }

    void Show<T>(string model, Action<Camera> see, Action<T> set) where T : UITweenerBase, new()
    {
        var eye = ShowModel(model, Element(Cell<T>(tweens), default, new(58, 58)));
        see(eye);
        Play(eye.Object, set);
    }
}

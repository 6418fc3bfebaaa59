using FiveLanes.Game;

namespace FiveLanes.Desktop.Tests;

/// <summary>Every widget and every tween at once.</summary>
public sealed class Widgets : Scene
{
    static readonly Vector2 Cell = new(118, 128);
    static readonly Color Ink = Color.Parse("2B2350");

    SceneObject page = null!, tweens = null!;
    Label said = null!;

    public override void Build()
    {
        UIManager.Instance.Init();
        page = new("Widgets", UIManager.Instance.pUIPageRoot);
        page.Add<Rect>().Anchor = [0, 0, 1, 1];
        Draw(page, "Image/Common/plain", Color.Parse("3FA4F2"));
        BuildTweens();
        BuildWidgets();
        page.Add<Canvas>();
    }

    void BuildTweens()
    {
        tweens = Element(page, new(0, 220), new(1250, 260));
        var grid = tweens.Add<Grid>();
        (grid.Cell, grid.Spacing, grid.Columns) = (Cell, new(8, 2), 10);

        Tween<UITweenPosition>(t => (t.from, t.to) = (new(-30, 8, 0), new(30, 8, 0)));
        Tween<UITweenScale>(t => (t.from, t.to, t.method) = (new(0.5f), Vector3.One, UITweenerBase.Method.BackOut));
        Tween<UITweenRotation>(t => t.to = new(0, 0, 180));
        Tween<UITweenAlpha>(t => t.to = 1);
        Tween<UITweenColor>(t => t.to = Color.Parse("F0483E"));
        Tween<UITweenWidthHeight>(t => (t.from, t.to) = (new(64, 64), new(96, 30)));
        Tween<UITweenLayoutPreferredSize>(t => (t.from, t.to) = (new(40, 40), new(80, 64)));
        Tween<UITweenVolume>(t =>
        {
            (t.from, t.to) = (0, 0.3f);
            var source = t.Object.Add<SoundSource>();
            (source.Sound, source.Loop) = (World.Current.Assets.Sound("Audio/Magnet"), true);
            source.Play();
        });
        Tween<UITweenerFill>(t => (t.to, t.Object.Get<Picture>()!.From) = (1, FillFrom.Ring));
        Tween<UITweenSpeedMove>(t => (t.from, t.to, t.speedVal) = (new(0, -10, 0), new(0, 26, 0), 40));
        Tween<UITweenShadowDistance>(t => (t.from, t.to, t.Object.GetOrAdd<Shadow>().Color) = (new(0, -2), new(14, -14), Color.Black.Fade(0.4f)));
        Tween<UITweenNumberCounter>(t => (t.to, t.limitLength) = (120, 4), text: "0");
        Tween<Tween3DPosition>(t => (t.from, t.to) = (new(0, -20, 0), new(0, 30, 0)));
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
            t.from = Element(t.Object.Parent!, new(-30, 30), default);
            t.to = Element(t.Object.Parent!, new(30, -20), default);
            t.to.LocalEuler = new(0, 0, 90);
        });

        // A driver in a picture, seen by cameras that a tween widens.
        Show<UITweenFOV>("Prefabs/Characters/2101_UI", eye => eye.Orthographic = false, t => (t.from, t.to) = (20, 40));
        Show<UITweenOrthoSize>("Prefabs/Characters/1101_UI", eye => eye.Orthographic = true, t => (t.from, t.to) = (1.6f, 3));
    }

    T Tween<T>(Action<T> set, string? text = null) where T : UITweenerBase, new()
    {
        var thing = Element(Titled(Short(typeof(T))), new(0, 8), new(64, 64));
        if (text != null) Write(thing, text, 34).Color = Ink;
        else Draw(thing, "Image/Common/star_on", Color.White);
        return Play(thing, set);
    }

    static T Play<T>(SceneObject thing, Action<T> set) where T : UITweenerBase, new()
    {
        var tween = thing.Add<T>();
        (tween.style, tween.duration) = (UITweenerBase.Style.PingPong, 1.2f);
        set(tween);
        return tween;
    }

    void Show<T>(string model, Action<Camera> see, Action<T> set) where T : UITweenerBase, new()
    {
        var eye = ShowModel(model, Element(Titled(Short(typeof(T))), new(0, 8), new(100, 100)));
        see(eye);
        Play(eye.Object, set);
    }

    void BuildWidgets()
    {
        said = Write(Element(page, new(0, 50), new(1200, 40)), "好玩的按钮 <color=orange>橙色</color> <color=#FFFFFF>白色</color>", 30);
        said.Edge = Ink;

        var row = Element(page, new(-250, -40), new(740, 96));
        (row.Add<Grid>().Cell, row.Get<Grid>()!.Spacing) = (new(140, 96), new(8, 0));
        Button<UIButton>(row, "green", "按钮");
        Button<UIRepeatButton>(row, "orange", "按住").OnBindEventPress(_ => said.Text += "!");
        var toggle = Button<UIButtonToggleDot>(row, "blue", "开关", "On", "Off");
        toggle.RefreshToggle(true);
        toggle.OnBindEventClick(_ => toggle.ToggleClick());
        Button<UIButtonImg>(row, "violet", "图", "Img").ShowAndHide(true);
        Button<UIButton>(row, "red", "不动").NeedAnimate = false;

        var bar = Put("Prefabs/UI/Common/UICostInfo", Vector3.Zero, page).Add<UICostInfo>();
        (bar.Object.Get<Rect>()!.Anchor, bar.Object.Get<Rect>()!.Pos) = ([0, 0], new(20, 240));
        bar.Create();
        bar.Show();

        var field = Element(page, new(-440, -240), new(280, 70));
        Draw(field, "Image/CM/CMRankPanel/input", Color.White);
        field.Add<InputField>().Text = Write(Element(field, default, new(220, 40)), "Name", 34);
        field.Get<InputField>()!.Text!.Color = Ink;

        var slider = Element(page, new(-100, -240), new(280, 34));
        Draw(slider, "Image/Common/bar_back", Color.White);
        var moved = slider.Add<Slider>();
        moved.Bar = Draw(Element(slider, default, new(272, 24)), "Image/Common/bar_lime", Color.White);
        moved.Handle = Element(slider, default, new(44, 44)).Get<Rect>();
        Draw(moved.Handle!.Object, "Image/Common/star_on", Color.White);
        moved.Value = 0.4f;

        var view = Element(page, new(400, -210), new(420, 280));
        Draw(view, "Image/Common/panel", Color.White);
        var clip = Element(view, default, new(380, 240));
        clip.Add<Clip>();
        var content = Element(clip, default, default);
        (content.Get<Rect>()!.Anchor, content.Get<Rect>()!.Pivot) = ([0, 1, 1, 1], new(0.5f, 1));
        (content.Add<Grid>().Cell, content.Get<Grid>()!.Columns) = (new(190, 90), 2);
        view.Add<ScrollView>().Content = content;
        for (var i = 1; i <= 12; i++) Button<UIButton>(content, i % 3 == 0 ? "orange" : "blue", $"第{i}关");
    }

    T Button<T>(SceneObject parent, string colour, string text, params string[] marks) where T : UIButton, new()
    {
        var thing = Element(parent, default, new(140, 80));
        Draw(thing, $"Image/Common/button_{colour}_normal", Color.White);
        var label = Write(Element(thing, new(0, 4), default), text, 34);
        label.Edge = Ink;
        foreach (var mark in marks)
        {
            var dot = Element(thing, new(52, 26), new(30, 30));
            dot.Name = mark;
            Draw(dot, mark == "Off" ? "Image/Common/dot" : "Image/Common/dot_on", Color.White);
        }
        var button = thing.Add<T>();
        button.Create();
        button.Init();
        button.OnBindEventClick(_ => said.Text = $"{typeof(T).Name}: {text}");
        return button;
    }

    static string Short(Type tween) => tween.Name.Replace("UITweener", "").Replace("UITween", "").Replace("Preferred", "");

    SceneObject Titled(string title)
    {
        var cell = Element(tweens, default, Cell);
        Draw(cell, "Image/Common/card", Color.White);
        Write(Element(cell, new(0, -46), default), title, 16).Color = Ink;
        return Element(cell, default, Cell);
    }
}

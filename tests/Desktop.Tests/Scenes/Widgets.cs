using FiveLanes.Game;

namespace FiveLanes.Desktop.Tests;

/// <summary>Every widget and every tween at once. Where a page of the game has a widget, its own template is shown.</summary>
public sealed partial class Widgets : Scene, IScratchNotify
{
    const string Pages = "Prefabs/UI/CMPanel/";

    static readonly Vector2 CellSize = new(124, 82);
    static readonly Color Ink = Color.Parse("2B2350");

    SceneObject page = null!;
    Label said = null!;

    public override void Build()
    {
        UIManager.Instance.Init();
        page = new("Widgets", UIManager.Instance.pUIPageRoot);
        page.Add<Rect>().Anchor = [0, 0, 1, 1];
        Draw(page, "Image/Common/plain", Color.Parse("3FA4F2"));
        said = Write(Element(page, new(-190, -342), new(860, 30)), "好玩的按钮 <color=orange>橙色</color> <color=#FFFFFF>白色</color>", 24);
        said.Edge = Ink;
        BuildTweens();
        BuildSmall(Row(68, 3, 10));
        BuildLarge();
        page.Add<Canvas>();
    }

    // Places

    /// <summary>Rows of cells, from the upper edge of the first.</summary>
    SceneObject Row(float middle, int rows, int columns)
    {
        var made = Element(page, new(0, middle), new(1276, rows * (CellSize.Y + 3)));
        var grid = made.Add<Grid>();
        (grid.Cell, grid.Spacing, grid.Columns) = (CellSize, new(4, 3), columns);
        return made;
    }

    static SceneObject Cell<T>(SceneObject row)
    {
        var cell = Element(row, default, CellSize);
        Draw(cell, "Image/Common/card", Color.White);
        var title = Write(Element(cell, new(0, -30), new(114, 16)), typeof(T).Name, 14);
        (title.Color, title.Fit) = (Ink, true);
        return Element(cell, new(0, 8), CellSize);
    }

    static SceneObject Scaled(SceneObject at, float scale)
    {
        at.LocalScale = new(scale, scale, 1);
        return at;
    }

    static T Bring<T>(SceneObject thing) where T : UIElement, new()
    {
        thing.SetActive(true);
        var widget = thing.GetOrAdd<T>();
        widget.Create();
        widget.Init();
        widget.Show();
        return widget;
    }

    /// <summary>A widget as a page of the game has it.</summary>
    static T Bring<T>(SceneObject at, string path, string part) where T : UIElement, new()
    {
        var thing = World.Current.Assets.Template(path)!.Find(part)!.Copy(at);
        (thing.Get<Rect>()!.Anchor, thing.Get<Rect>()!.Pos) = ([0.5f, 0.5f], default);
        return Bring<T>(thing);
    }

    static SceneObject Part(SceneObject parent, string name, Vector2 pos, Vector2 size, string picture)
    {
        var made = Element(parent, pos, size);
        made.Name = name;
        if (picture != "") Draw(made, picture, Color.White);
        return made;
    }

    static SceneObject Text(SceneObject parent, string name, Vector2 pos, string text, float size = 24)
    {
        var made = Element(parent, pos, new(110, size));
        made.Name = name;
        Write(made, text, size).Edge = Ink;
        return made;
    }

    // Widgets

    void BuildSmall(SceneObject cells)
    {
        Button<UIButton>("green", text: "按钮");
        Button<UIRepeatButton>("orange", text: "按住").OnBindEventPress(_ => said.Text += "!");
        var toggle = Button<UIButtonToggleDot>("blue", thing =>
        {
            Part(thing, "On", new(0, 2), new(30, 30), "Image/Common/dot_on");
            Part(thing, "Off", new(0, 2), new(30, 30), "Image/Common/dot");
        });
        toggle.RefreshToggle(true);
        toggle.OnBindEventClick(_ => toggle.ToggleClick());
        Button<UIButtonImg>("blue", thing => Part(thing, "Img", new(0, 2), new(34, 34), "Image/CM/CMGetPanel/20011")).ShowAndHide(true);

        var cost = Button<UIButtonCost>("green", thing =>
        {
            Part(thing, "Img", new(0, 2), new(36, 36), "Image/CM/CMGetPanel/20004");
            Part(thing, "CostType", new(-26, 2), new(30, 30), "Image/CM/CMGetPanel/20004");
            Text(thing, "CostValue", new(14, 3), "");
        });
        cost.SetInfo("Image/CM/CMGetPanel/20005", 128);
        cost.OnBindEventClick(_ => cost.SetImgSprit("Image/CM/CMGetPanel/20016"));

        var dot = Button<UIButtonDot>("blue", thing => Part(thing, "Img", new(0, 2), new(36, 36), "Image/CM/CMGetPanel/20004"));
        dot.Refresh("Image/CM/CMGetPanel/20012", UIButtonDotMode.Get);
        dot.OnBindEventClick(_ => dot.Refresh("Image/CM/CMGetPanel/20017", dot.ButtonMode == UIButtonDotMode.Get ? UIButtonDotMode.Using : UIButtonDotMode.Get));

        var ground = EEffectBtnShowType.Normal;
        var grounds = Button<UIEffectButton>("", thing =>
        {
            var back = Part(thing, "BG", default, default, "");
            foreach (var (type, color) in Enum.GetNames<EEffectBtnShowType>().Zip(["green", "orange", "blue", "red"]))
                Text(Part(back, type, default, new(104, 46), $"Image/Common/button_{color}_normal"), "", new(0, 2), type, 17);
        });
        grounds.ShowButton(ground);
        grounds.OnBindEventClick(_ => grounds.ShowButton(ground = (EEffectBtnShowType)(((int)ground + 1) % 4)));

        Part(Cell<ButtonScale>(cells), "", default, new(58, 58), "Image/Common/round_orange_normal").Add<ButtonScale>();

        var life = Bring<UIImageDot>(Scaled(Cell<UIImageDot>(cells), 0.8f), Pages + "BattleSpacePanel", "HPList/HPChild0");
        EventTriggerListener.Get(life.Object).onClick = go => life.ShowAndHide(!go.Find("Img")!.Active);
        Bring<UIImageBoxDot>(Scaled(Cell<UIImageBoxDot>(cells), 0.45f), Pages + "ActivityGamePanel", "Tab/ImageList/ActivityCubeZhuanPan/CubeChildBG0").InitInfo("20", "20005", 0);

        var days = Cell<UIImageBoxListDot>(cells);
        for (var i = 0; i < 3; i++)
        {
            Part(days, "Contents" + (i == 0 ? "" : i + 1), new(i * 38 - 38, 6), new(34, 34), "Image/Common/star_on");
            Text(days, "Count" + (i == 0 ? "" : i + 1), new(i * 38 - 38, -12), "", 16);
        }
        Part(days, "Img", new(44, 20), new(24, 24), "Image/Common/badge");
        days.Add<Picture>().Color = Color.Clear;
        Bring<UIImageBoxListDot>(days).InitInfo(0, "Image/CM/CMGetPanel/", true, 7, "", true);

        Bring<UIImageTextDot>(Scaled(Cell<UIImageTextDot>(cells), 0.3f), Pages + "CMGetPanel", "Content/Grid/Item").refresh("Image/CM/CMGetPanel/", 20016, "50");

        var badge = Cell<LittleTip>(cells);
        Text(Part(badge, "Img", default, new(44, 44), "Image/Common/badge"), "Count", new(0, 2), "");
        Bring<LittleTip>(badge).SetUI(12);

        var heart = Cell<HPImage>(cells);
        Part(heart, "Img", default, new(44, 44), "Image/CM/CMGetPanel/20011");
        Bring<HPImage>(heart).SetUI(true);

        var star = Bring<UIStarItem>(Scaled(Cell<UIStarItem>(cells), 0.28f), Pages + "DLVictoryPanel", "Content/Stars/FullStar0");
        EventTriggerListener.Get(star.Object).onClick = _ => star.PlayShowAnimation();

        var goal = Cell<GoalItem>(cells);
        Text(goal, "Dsc", new(0, -6), "", 20);
        for (var i = 0; i < 3; i++) Part(goal, $"Star{i + 1}", new(i * 22 - 22, 16), new(20, 20), "Image/Common/star_on");
        Bring<GoalItem>(goal).SetInfo("拿金币");

        var reached = Cell<VictoryGoalItem>(cells);
        Text(reached, "ValueText", new(-14, 0), "", 20);
        Part(reached, "OkTip", new(36, 0), new(30, 30), "Image/Common/star_on");
        Part(reached, "NotOkTip", new(36, 0), new(30, 30), "Image/Common/star_off");
        var result = Bring<VictoryGoalItem>(reached);
        result.SetInfo("打气球");
        result.SetGoalReach(true);

        var stage = Bring<UIPassItem>(Scaled(Cell<UIPassItem>(cells), 0.36f), Pages + "DLPassSelectPanel", "PassScrollView/Content/LevelItem00");
        (stage.passId, stage.state) = (7, 2);
        stage.SetPassUI();

        var skill = Bring<RoleSkillElement>(Scaled(Cell<RoleSkillElement>(cells), 0.48f), Pages + "BattleSpacePanel", "PlayerCtr/FirstBtn");
        skill.ShowInfo(0, 1, isUnlocked: true);
        skill.OnBindEventClick(_ => skill.ButtonClick());

        var info = Cell<InfoSkill>(cells);
        Part(info, "SkillImg", new(-26, 0), new(40, 40), "Image/Common/star_on");
        Text(info, "SkillTxt", new(24, 0), "");
        Bring<InfoSkill>(info).SetUI(new(2, 1.5f));

        GameData.Instance.KillMasterNum = GameData.Instance.BattleSpaceKillMasterNum = 3;
        foreach (var bar in new CountBar[] { Bring<GameBarElement>(Bar<GameBarElement>()), Bring<BattleBarElement>(Bar<BattleBarElement>()) })
        {
            bar.ShowInfo(1004, 3);
            bar.UpdateShowInfo();
        }

        Film<UMovie>();
        Film<UIMovie>();

        var finger = Cell<UIMovingFinger>(cells);
        var (from, to) = (Element(finger, new(-34, 8), default), Element(finger, new(34, -8), default));
        var hand = Bring<UIMovingFinger>(Part(finger, "", default, new(44, 44), "Image/CM/CMGuidePanel/hand"));
        hand.Object.Get<UITweenTransform>()!.style = UITweenerBase.Style.PingPong;
        hand.Play(from, to, 2, 0.5f);

        var cheer = Cell<UILoseWarning>(cells);
        Part(Part(cheer, "set", default, default, ""), "word", default, new(112, 36), "Image/Gambling/Lose/cp_dk22");
        Bring<UILoseWarning>(cheer);

        Scaled(Put("Prefabs/UI/Common/DebugSwitch", default, Scaled(Cell<Toggle>(cells), 0.5f)), 1).Get<Rect>()!.Size = new(200, 76);

        var list = Part(Cell<DropDown>(cells), "", default, new(104, 46), "Image/Common/button_blue_normal");
        var choice = list.Add<DropDown>();
        choice.Caption = Text(list, "", new(0, 2), "").Get<Label>();
        choice.SetOptions("购买", "领取", "抢购");

        var driver = Element(Cell<UIRawImage>(cells), default, new(58, 58));
        var eye = ShowModel("Prefabs/Characters/3101_UI", driver);
        (eye.Orthographic, eye.OrthographicSize) = (true, 1.6f);
        Bring<UIRawImage>(driver).SetColor(Color.White);

        T Button<T>(string color, Action<SceneObject>? fill = null, string text = "") where T : UIButton, new()
        {
            var thing = Part(Cell<T>(cells), "", default, new(104, 46), color == "" ? "" : $"Image/Common/button_{color}_normal");
            fill?.Invoke(thing);
            if (text != "") Text(thing, "", new(0, 3), text);
            var button = Bring<T>(thing);
            button.OnBindEventClick(_ => said.Text = $"{typeof(T).Name} {text}");
            return button;
        }

        SceneObject Bar<T>()
        {
            var bar = Cell<T>(cells);
            Part(bar, "GameInfo1", new(-38, 0), new(34, 34), "Image/GamePanelSprites/monsters");
            Text(bar, "ScoreTxt", new(8, 0), "");
            Part(Part(bar, "Flag", new(44, 0), default, ""), "Img", default, new(26, 26), "Image/Common/star_on").SetActive(false);
            return bar;
        }

        void Film<T>() where T : UMovie, new()
        {
            var film = Part(Cell<T>(cells), "", default, new(48, 48), "Image/CM/CMGamePanel/num_3").Add<T>();
            (film.lSprites, film.fSep) = ([.. Enumerable.Range(1, 3).Select(number => $"Image/CM/CMGamePanel/num_{4 - number}")], 0.5f);
        }
    }

    void BuildLarge()
    {
        var bar = Put("Prefabs/UI/Common/UICostInfo", Vector3.Zero, Scaled(Element(page, new(-400, -98), default), 0.7f));
        (bar.Get<Rect>()!.Anchor, bar.Get<Rect>()!.Pivot, bar.Get<Rect>()!.Pos) = ([0.5f, 0.5f], new(0.5f, 1), default);
        Bring<UICostInfo>(bar);

        var user = Element(page, new(50, -118), new(400, 40));
        Text(Part(user, "Gold", new(-130, 0), new(100, 36), "Image/Common/pill"), "GoldCnt", default, "");
        Text(Part(user, "Ticket", new(-20, 0), new(100, 36), "Image/Common/pill"), "TicketCnt", default, "0");
        var collection = Part(user, "Collection", new(110, 0), new(140, 36), "Image/Common/pill");
        var share = Part(collection, "Slider", default, new(120, 20), "Image/Common/bar_back").Add<Slider>();
        (share.Bar, share.Max) = (Part(share.Object, "", default, new(114, 14), "Image/Common/bar_lime").Get<Picture>(), 10);
        Text(collection, "CollectionCnt", default, "", 20);
        var counts = Bring<UIUserInfo>(user);
        counts.SetGoldText(200);
        counts.SetTicketText(180);
        counts.SetCollectionText(7);

        Bring<UITabs>(Scaled(Element(page, new(-420, -182), default), 0.42f), Pages + "ShopPanel", "Board/Pages").Choose(0);

        var task = Bring<UITaskDot>(Scaled(Element(page, new(30, -182), default), 0.45f), Pages + "ActivityGamePanel", "Tab/ImageList/ActivityOnlineDay/FirstScroll/Content/Child1Info");
        task.Refresh(new("Image/DLCommon/", "打气球", 20004, 100, BtnState.BtnCanGet));

        var row = Element(page, new(-430, -258), new(380, 90));
        for (var i = 0; i < 4; i++)
        {
            var ticket = Part(row, $"Ticket{i}", new(i * 92 - 138, 0), new(84, 84), "Image/Common/tile_sky");
            Part(ticket, "Light", default, new(96, 96), "Image/Effects/glow").SetActive(false);
            Part(ticket, "TargetAward", default, new(50, 50), "Image/Common/star_on");
            var wiped = Part(ticket, "Mask", default, new(70, 60), "Image/Common/tile_violet").Add<UITweenerFill>();
            (wiped.from, wiped.to, wiped.duration, wiped.Enabled) = (1, 0, 0.8f, false);
        }
        var tickets = Bring<UIScratchTicketList>(row);
        tickets.SetupTargetAward([.. new[] { 20004, 20005, 20011, 20012 }.Select(item => $"Image/CM/CMGetPanel/{item}")]);
        tickets.SetListener(this);
        tickets.Play();

        var field = Part(page, "", new(-110, -236), new(200, 44), "Image/CM/CMRankPanel/input");
        field.Add<InputField>().Text = Write(Element(field, default, new(170, 30)), "Name", 24);
        field.Get<InputField>()!.Text!.Color = Ink;

        var slider = Part(page, "", new(110, -236), new(200, 26), "Image/Common/bar_back").Add<Slider>();
        slider.Bar = Part(slider.Object, "", default, new(194, 18), "Image/Common/bar_lime").Get<Picture>();
        slider.Handle = Part(slider.Object, "", default, new(34, 34), "Image/Common/star_on").Get<Rect>();
        slider.Value = 0.4f;

        var news = Element(page, new(0, -292), new(440, 34));
        var running = Part(news, "Content", default, new(440, 34), "Image/Common/pill");
        Text(Part(Part(running, "Mask", default, default, ""), "AD", default, default, ""), "Content", new(0, 2), "", 17);
        var run = running.Add<UITweenPosition>();
        (run.from, run.to, run.duration) = (new(60, 0, 0), Vector3.Zero, 1);
        Bring<UIScratchAD>(news);

        BuildList();

        // The notice takes the whole page of the menu.
        var notice = Bring<UIDollInfo>(Scaled(Element(page, new(490, -276), Rect.Page), 0.218f), Pages + "CMMainPanel", "UIDollInfo");
        notice.Object.Get<Rect>()!.Size = Rect.Page;
        Again(true);

        void Again(bool hidden)
        {
            notice.pHideAction = Again;
            notice.Show();
        }
    }

    void BuildList()
    {
        var view = Part(page, "", new(490, -130), new(280, 124), "Image/Common/card");
        var clip = Element(view, default, default);
        clip.Get<Rect>()!.Anchor = [0, 0, 1, 1];
        clip.Add<Clip>();
        var content = Element(clip, default, new(0, 560));
        (content.Get<Rect>()!.Anchor, content.Get<Rect>()!.Pivot) = ([0, 1, 1, 1], new(0.5f, 1));
        for (var i = 0; i < 10; i++)
        {
            var thing = Part(content, "", new(0, 252 - i * 56), new(180, 50), $"Image/Common/button_{(i % 3 == 2 ? "orange" : "blue")}_normal");
            Text(thing, "", new(0, 3), $"第{i + 1}关");
            Bring<UIButton>(thing);
        }
        var list = view.Add<ScrollView>();
        list.Content = content;
        var bar = Part(view, "", new(116, 0), new(16, 100), "Image/Common/bar_back").Add<Scrollbar>();
        (bar.View, bar.Handle) = (list, Part(bar.Object, "", default, new(14, 0), "Image/Common/bar_lime").Get<Rect>());
    }

    void IScratchNotify.OnScratched(UIScratchTicketList list, UIScratchTicket ticket)
    {
        ticket.Light();
        if (list.GetTicketIndex(ticket) < list.Count - 1) return;
        list.Reset();
        list.Play();
    }

    void IScratchNotify.OnScratchOut(UIScratchTicketList list) { }
}

namespace FiveLanes.Game;

/// <summary>What the runner game's pages share. On the road is a role on foot, or else the player's car.</summary>
static class Runner
{
    static Role? Role => RoleService.Instance.GetRunningRole();
    static HostPlayerCar? Car => CarManager.Instance.pHostPlayerCar;

    /// <summary>Also in a battle on the way.</summary>
    public static bool IsEndless => GameStateManager.Instance.pCurrentGS?.pGameMode == EGameMode.EndlessGame;

    /// <summary>What was picked up in this run, with what the role in use adds to it.</summary>
    public static int Score
    {
        get
        {
            var (run, score) = (GameData.Instance, 0);
            foreach (var (id, count) in run.GainPropCtn)
                if (DLPropData.dataMap.TryGetValue(id, out var prop)) score += prop.getScore * count;
            return score * (100 + run.AddPerScore) / 100;
        }
    }

    /// <summary>Life points, all and left.</summary>
    public static (int Max, int Left) Life =>
        Role == null && Car is { } car ? (car.pFullHp, car.pCarData.Hp) : (GameData.Instance.MaxHp, GameData.Instance.CurHp);

    public static void Magnet()
    {
        if (Role is { } role) role.Magnet(RunnerProp.Magnet);
        else Car?.pCarAI.Magnet();
    }

    public static void Shield()
    {
        if (Role is { } role) role.Shield();
        else Car?.pCarAI.Invicible(1);
    }

    /// <param name="itemId">Its row tells how long a role dashes.</param>
    public static void Dash(int itemId)
    {
        if (Role is { } role) role.Dash(itemId);
        else Car?.pCarAI.UseN2O();
    }

    /// <summary>Back on the road, with a shield.</summary>
    public static void Reborn()
    {
        if (Role is { } role) role.Reborn();
        else if (Car is { } car) car.pCarAI.AddEnergy(car.pCarData.MaxEnergy);
        Shield();
    }

    /// <summary>Offers a gift pack to who can't pay; the publishing edition doesn't ask first.</summary>
    public static void OfferGift(int gift, string question)
    {
        if (SystemCaller.Instance.PublishMentGame == 1) OpenGift(gift);
        else UIManager.Instance.ShowTip(_ => OpenGift(gift), null, EnumDataDef.TipType.BuyCancel, question);
    }

    /// <summary>The page gives to the racing game's player. The runner's gets it as well.</summary>
    public static void OpenGift(int gift) =>
        UIManager.Instance.GiftClick(gift, taken => { if (taken) Give(DLGiftData.dataMap[gift].getItem); }, 0);

    public static void Give(Dictionary<int, int> items)
    {
        var player = DataCenter.Instance.PlayerData;
        foreach (var (id, count) in items) player.AllAdd(id, count);
    }

    /// <summary>Takes the price, or says what is missing.</summary>
    public static bool Pay(int currency, int price) => Pay(new(currency, price));

    public static bool Pay(KeyValuePair<int, int> price)
    {
        if (DataCenter.Instance.PlayerData.MinusProp(price)) return true;
        if (DLPropData.dataMap.TryGetValue(price.Key, out var prop)) UIManager.Instance.ShowTip(prop.name + "不足！");
        return false;
    }

    /// <summary>Gives and shows.</summary>
    public static void Reward(Dictionary<int, int> items)
    {
        Give(items);
        ShowGot(items);
    }

    /// <summary>Shows a message.</summary>
    public static void Say(string text) =>
        GameStateManager.Instance.pCurrentGS?.CreateAndGetUIPage<DLTipPanel>(new TipData(EnumDataDef.TipType.Confirm, text, null))?.Show();

    /// <summary>Closes the page and starts a run, or offers stamina when there is too little.</summary>
    public static void Play<T>(UIBoxBase page) where T : GameState, new()
    {
        if (!EnergyManager.Instance.EneryEnough())
        {
            EnergyManager.Instance.EnergyPackageControl();
            return;
        }
        page.Hide();
        EnergyManager.Instance.Begin<T>();
    }

    /// <summary>The same kind of run once more.</summary>
    public static void PlayAgain(UIBoxBase page)
    {
        if (IsEndless) Play<GSEndless>(page);
        else Play<GSGame>(page);
    }

    /// <summary>Closes the page and goes to where the run was chosen.</summary>
    /// <param name="more">Opened over that.</param>
    public static void GoHome(UIBoxBase page, params Type[] more)
    {
        page.Hide();
        Type[] chosen = IsEndless ? [typeof(DLRushModPanel)] : [typeof(MainPanel), typeof(DLPassSelectPanel)];
        foreach (var next in chosen.Concat(more)) GSMain.JumpToUI(next);
        GameStateManager.Instance.ChangeGS<GSMain>();
    }

    /// <summary>Goes through things one by one; after the last one comes the first again.</summary>
    public static int Next(IEnumerable<int> things, int present, int step)
    {
        List<int> all = [.. things];
        return all.IndexOf(present) is >= 0 and var at ? all[(at + step + all.Count) % all.Count] : present;
    }

    /// <summary>Closes a page and shows the one that opened it, or else the choice of roles.</summary>
    public static void GoBack(UIBoxBase page)
    {
        var before = page.PrePanel ?? GameStateManager.Instance.pCurrentGS?.CreateAndGetUIPage<DLRushModPanel>();
        page.PrePanel = null;
        page.Hide();
        before?.Show();
    }

    /// <summary>The role in use, alive in a page's picture.</summary>
    public static RenderIdleUnit? ShowRole(UIRawImage? picture)
    {
        const float height = 2.3f; // half of what it shows from top to bottom, in units
        if (picture == null) return null;
        RenderIdleUnit unit = new(picture);
        unit.pRenderTexObj.pCameraOrthographicSize = height;
        unit.AddIdle(DataCenter.Instance.RoleDataHandle.curUseID, Vector3.Zero, RenderIdleUnit.IDLE_PATH);
        return unit;
    }

    /// <summary>Shows what is in a pack, by the sample "Items/Item".</summary>
    public static void ShowItems(UIBase owner, Dictionary<int, int> items)
    {
        if (owner.Object.Find("Items/Item") is not { } sample) return;
        foreach (var (item, count) in items)
        {
            var shown = owner.AddElement<UIImage>(sample, $"Item{item}");
            shown?.SetSprit(ImagePathDef.DLCOMMONPATH, item);
            shown?.Object.Find("Count")?.Get<Label>()?.Text = count > 1 ? DLGameGlobalData.Instance.skillPropAddString + count : "";
            shown?.Show();
        }
    }

    /// <summary>Opens the page that shows what the player has got.</summary>
    public static void ShowGot(Dictionary<int, int> items) => GameStateManager.Instance.pCurrentGS?
        .CreateAndGetUIPage<DLGetPropPanel>(new GetPropContextInfo(items, "Image/DailyPanel/", "TitleCongratulationsGet", null, null))?.Show();

    /// <summary>By the runner game's own switch for sounds.</summary>
    public static void PlaySound(string name) => AudioManager.Instance.PlayAudio(name, null, loop: false, isPlayOnAwake: true, AudioType.Sound);
}

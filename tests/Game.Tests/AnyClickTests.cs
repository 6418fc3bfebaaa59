namespace FiveLanes.Game.Tests;

public sealed class AnyClickTests : RunningGame
{
    /// <summary>Escape closes a page: it comes more often than the others.</summary>
    static readonly Key[] Keys = [Key.Left, Key.Right, Key.Up, Key.Enter, Key.Escape, Key.Escape, Key.Escape];

    /// <summary>As a small child plays: any button that can be seen, now and then a key, for some minutes.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whatever_is_pressed_the_game_goes_on(int seed)
    {
        var (random, trail, fault) = (new Random(seed), new List<string>(), "");
        world.Journal.Written += (level, text) =>
        {
            if (level == LogLevel.Error) fault += $"{text}\nafter {string.Join(", ", trail.TakeLast(8))}\n";
        };
        StartGame();
        RCPlayerData.Instance.pIsFinishGuide = true;
        Purse.Give(new() { [20004] = 50_000, [20005] = 5_000 });
        for (var step = 0; step < 250; step++)
        {
            var top = UIManager.Instance.pUIPageRoot!.Children.LastOrDefault(page => page.Active);
            var buttons = top?.GetAllBelow<UIButton>() ?? [];
            if (buttons.Count > 0 && random.Next(4) > 0) Click(buttons[random.Next(buttons.Count)].Object);
            else Tap(Keys[random.Next(Keys.Length)]);
            world.Run(random.Next(8) == 0 ? 6 : 0.3f);
            Assert.Equal("", fault);
        }

        void Click(SceneObject button)
        {
            trail.Add(button.Name);
            var place = world.Canvases.Eye!.WorldToScreen(button.Position);
            world.Pointer.MoveTo(new(place.X, place.Y));
            world.Tick();
            world.Pointer.Press();
            world.Tick();
            world.Pointer.Release();
        }

        void Tap(Key key)
        {
            trail.Add($"{key}");
            world.Keys.Press(key);
            world.Tick();
            world.Keys.Release(key);
        }
    }
}

using GameScene;
using Ludaro.Stage.Samples.Windows;
using Ludaro.Ui.Pieces;
using R3;

namespace Ludaro.Testing;

/// <summary>A real game with its table and all its windows, played by hand at this device.</summary>
public sealed class GameOnScreen : IDisposable
{
    private readonly SampleRoom room;
    private readonly SceneObject cover;
    private readonly CancellationTokenSource leaving = new();
    private readonly Task running;

    /// <param name="title">The game.</param>
    /// <param name="people">How many share this device; without any, its user watches.</param>
    /// <param name="computers">Who sits in the other seats.</param>
    /// <param name="change">Sets the table's options.</param>
    /// <param name="type">Whether friends or strangers play.</param>
    /// <param name="mode">Several at one device are offline if nothing is said.</param>
    public GameOnScreen(
        GameTitle title, int people, int computers, Func<GameRule, GameRule>? change = null, RoomType type = RoomType.WithFriendsAllGames,
        PlayMode? mode = null)
    {
        Static.Repository.Save(new ControllerMap(null, null));
        Debug.DebugSkipAnimation = true;
        room = new SampleRoom(people: 1, computers: 0)
        {
            PlayMode = mode ?? (people > 1 || people + computers == 1 ? PlayMode.Offline : PlayMode.Online),
            RoomType = new ReactiveProperty<RoomType>(type),
        };
        cover = Program.Canvas.Cover("Inputs Are Held").With(new HitArea()).Hidden();
        room.DisableInputsCount.Subscribe(count => cover.Active = count > 0);
        Before = Present;
        var seats = new SampleRoom(people, computers).InGamePlayers!.Select((player, i) => i < people ? AtThisDevice(player, i, people) : player);
        Flow = Program.Await(() => SampleGame.Begin(room, title, [.. seats], change));
        running = Program.Do(() => Flow.Run(new Subject<InGameFlowEvent>().AsObserver(), leaving.Token));
    }

    public MenusProgram Program { get; } = new();

    public IMainFlow Flow { get; }

    /// <summary>How many objects and loaded files there were before the game.</summary>
    public (int Objects, int Files) Before { get; }

    public (int Objects, int Files) Present => (Program.Scene.Root.Children.Count, Program.Host.Assets.LoadedCount);

    public bool IsOver => running.IsCompleted;

    /// <summary>All texts that can be seen.</summary>
    public IEnumerable<string> Texts => MenusProgram.Below(Program.Canvas).Where(item => item.ActiveInTree)
        .Select(item => item.Get<VelkText>()?.Text).OfType<string>().Select(Plain);

    /// <summary>Without the marks that keep a name in one line.</summary>
    public static string Plain(string text) => text.Replace("\u2060", "").Replace('\u00A0', ' ');

    /// <summary>Gives each person a controller of their own: a gamepad of that make, or the keyboard.</summary>
    public InputDevice[] Join(params GamepadFamily?[] makes)
    {
        InputDevice[] devices = [.. makes.Select(
            (make, i) => make is { } family ? new Gamepad(200 + i, $"{family}", family) : (InputDevice)Program.Keyboard)];
        Program.Do(() => Array.ForEach([.. devices.OfType<Gamepad>()], Program.Host.Input.Connect));
        Program.Frames();
        var ids = InputManager.Controllers.CurrentValue.ToDictionary(controller => controller.Device, controller => controller.ControllerId);
        Static.Repository.Save(new ControllerMap(devices.Index().ToDictionary(player => player.Index, player => ids[player.Item]), null));
        return devices;
    }

    public void Press(string label)
    {
        PassUntil(() => CanPress(label), label);
        Program.Click(Find(label)!);
        Program.Frames(3);
    }

    /// <summary>Whether the button has come in, and nothing holds presses back.</summary>
    public bool CanPress(string label) => !cover.Active && !Program.Host.Presses.IsSurprise
        && Find(label) is { } button && Program.Host.Ui.HitAt(TestHost.MiddleOf(button))?.GetAbove<VelkButton>()?.Object == button;

    public void PassUntil(Func<bool> condition, string what = "it")
    {
        for (var steps = 0; !condition(); steps++)
        {
            Assert.True(steps < 30000, $"The game goes on without {what}.");
            Step();
        }
    }

    public void Step()
    {
        Program.Host.Loop.Step(0.1);
        Assert.Empty(Program.Failures);
        ThrowIfFailed();
    }

    /// <summary>Throws what the game has failed with.</summary>
    public void ThrowIfFailed()
    {
        if (running.IsFaulted)
            running.GetAwaiter().GetResult();
    }

    /// <summary>Ends the game, however far it is.</summary>
    public void Leave()
    {
        Program.Do(leaving.Cancel);
        Program.Await(async () =>
        {
            await Frame.LastUpdate();
            Flow.Dispose();
        });

        // What still waits ends when its windows are gone.
        Program.Frames(3);
    }

    public void Dispose()
    {
        Leave();
        leaving.Dispose();
        Debug.Reset();
        Program.Dispose();
    }

    private IPlayer AtThisDevice(IPlayer player, int number, int people) => number == 0
        ? new UserPlayer(room.UserId, player.Name, player.Icon, player.Color, HasGuest: people > 1)
        : new GuestPlayer(room.UserId, player.Name, player.Icon, player.Color, number, 0);

    public SceneObject? Find(string label) => MenusProgram.Below(Program.Canvas).LastOrDefault(item =>
        item.ActiveInTree && item.Get<VelkButton>() is { IsActive: true }
        && item.Children.FirstOrDefault(child => child.Name == "Text")?.Get<VelkText>()?.Text == label);
}

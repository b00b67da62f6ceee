/*
 * Opens the in-game window over a given board and offers tests a short way to read and press what
 * is on it. The constructor opens the window, then seats the room's players one after another and
 * keeps their panels and seats. Tests call the View directly, read Answers and Texts from the
 * canvas, and answer with Press. SampleChat supplies the balloons, and Dispose ends the program
 * that everything runs in.
 */
using Game;
using Game.Morvane;
using GameScene.Morvane;
using GameScene.Morvane.Window;
using Ludaro.Stage.Samples.Windows;
using R3;

namespace Ludaro.Morvane.Tests.Windows;

/// <summary>The window over a table with people at the first seats and computers at the others. Animations take no time.</summary>
internal sealed class MorvaneTable : IDisposable
{
    private readonly SceneObject explorer;

    public MorvaneTable(Board board, int people = 2, PlayerId? firstSeat = null)
    {
        // Saved before the window opens, so that no controller assignment from an earlier test is
        // found.
        Static.Repository.Save(new ControllerMap(null, null));
        Board = board;
        Room = new SampleRoom(people, board.Players.Count - people);
        Window = Program.Await(() => WindowManager.Instance.OpenAsync(
            Room, new InGameWindow(Room, Chat, () => SkipToken.Always), WindowLayer.Game));
        explorer = new SceneObject("Explorer", Program.Scene.Root);
        // Without a given seat the player whose turn it is comes first, and so gets the first
        // person of the room.
        var first = (firstSeat ?? board.TurnPlayer).Value;
        foreach (var (i, player) in Room.InGamePlayers!.Index())
        {
            // Wraps around the table: with 4 players and first seat 3, the panels from the top
            // belong to seats 3, 0, 1 and 2.
            var seat = new PlayerId((first + i) % board.Players.Count);
            Seats[seat] = player;
            Panels.Add(Program.Do(() => View.SetPlayer(seat, player, player.Color, explorer)));
        }
        Passing.Subscribe(passing => Passed.Add(passing.GetType().Name));
    }

    public MenusProgram Program { get; } = new();

    public Board Board { get; }

    public SampleRoom Room { get; }

    public SampleChat Chat { get; } = new();

    public Window<InGameWindow> Window { get; }

    public InGameWindow View => Window.View;

    public Dictionary<PlayerId, IPlayer> Seats { get; } = [];

    /// <summary>From the top.</summary>
    public List<DiverUi> Panels { get; } = [];

    public IReadOnlyPlayer Turn => Board.Players[Board.TurnPlayer];

    /// <summary>
    /// Handed to the view as an observer by tests; the type names of what it sends end up in
    /// Passed, in order.
    /// </summary>
    public Subject<IGameViewTemporaryEvent> Passing { get; } = new();

    public List<string> Passed { get; } = [];

    /// <summary>What can be pressed now, from the left.</summary>
    public string[] Answers => [.. Buttons.OrderBy(button => button.Place.Transform.Position.X).Select(button => button.Label)];

    /// <summary>All texts that can be seen.</summary>
    public IEnumerable<string> Texts => MenusProgram.Below(Program.Canvas).Where(item => item.ActiveInTree)
        .Select(item => item.Get<VelkText>()?.Text).OfType<string>();

    /// <summary>
    /// Active buttons with a child named "Text", in tree order; buttons without such a label are
    /// left out.
    /// </summary>
    private IEnumerable<(SceneObject Place, string Label)> Buttons =>
        from item in MenusProgram.Below(Program.Canvas)
        where item.ActiveInTree && item.Get<VelkButton>() != null
        let label = item.Children.FirstOrDefault(child => child.Name == "Text")
        where label != null
        select (item, label.Get<VelkText>()!.Text);

    /// <summary>
    /// Fails if no visible button has this label; of several, the last in the tree is clicked. The
    /// three frames let the window react before the test reads it.
    /// </summary>
    public void Press(string answer)
    {
        Program.Click(Buttons.Last(button => button.Label == answer).Place);
        Program.Frames(3);
    }

    public void Dispose() => Program.Dispose();
}

/// <summary>
/// A chat in which only the user with id "0" can speak, through Said; the others have no balloon.
/// </summary>
internal sealed class SampleChat : IChatModel
{
    public ReactiveProperty<ChatBalloon?> Said { get; } = new(null);

    public ReadOnlyReactiveProperty<bool> WindowOpen { get; } = new ReactiveProperty<bool>(false);

    public ReadOnlyReactiveProperty<ChatBalloon?> GetChatBalloon(UserId userId) => userId == new UserId("0") ? Said : new(null);

    public ReadOnlyReactiveProperty<ChatBalloon?> GetChatBalloonForNpc(InRoomUniquePlayerId id) => new ReactiveProperty<ChatBalloon?>(null);

    public ReadOnlyReactiveProperty<IReadOnlyDictionary<UserId, ChatBalloon>> GetChatBalloonAll() =>
        new ReactiveProperty<IReadOnlyDictionary<UserId, ChatBalloon>>(new Dictionary<UserId, ChatBalloon>());
}

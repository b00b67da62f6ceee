/*
 * Opens the game window over a board that the test has prepared, without running a match. The
 * constructor builds the scene, opens the window on it, and then gives every player a profile and
 * shows the hand. After changing the board, a test calls the window's own methods to show it. Work
 * on the window goes through Program.Do or Program.Await.
 */
using Game;
using Game.Tessaly;
using GameScene.Tessaly;
using GameScene.Tessaly.Window;
using Ludaro.Stage.Samples.Windows;
using R3;

namespace Ludaro.Tessaly.Tests.Windows;

/// <summary>The window over a table with two people, of whom the first sits at this device. Animations take no time.</summary>
internal sealed class ExplorerTable : IDisposable
{
    private readonly SampleRoom room;

    public ExplorerTable(Board board)
    {
        // Static.Repository is shared, so a controller map saved earlier is overwritten with an
        // empty one.
        Static.Repository.Save(new ControllerMap(null, null));
        Board = board;
        room = new SampleRoom(people: 2, computers: 0);
        Scene = Program.Do(() => new SceneElements(TableScene.Build().Instantiate(Program.Scene.Root)));
        Window = Program.Await(() => WindowManager.Instance.OpenAsync(
            room, new InGameWindow(room, new SampleChat(), Scene, () => SkipToken.Always), WindowLayer.Game)).View;
        // Zip pairs the players in turn order with the people of the room and stops at the shorter
        // list; a third player would get no seat.
        foreach (var (player, profile) in board.PlayerOrder.Zip(room.InGamePlayers!))
        {
            Seats[player.Id] = profile;
            Program.Do(() => Window.SetPlayer(player.Id, profile, profile.Color));
            Program.Do(() => Window.ShowHand(player));
        }
    }

    public MenusProgram Program { get; } = new();

    public Board Board { get; }

    public SceneElements Scene { get; }

    public InGameWindow Window { get; }

    public Dictionary<PlayerId, IPlayer> Seats { get; } = [];

    /// <summary>
    /// Follows the turn: once the board passes it on, this is the profile of the next player.
    /// </summary>
    public IPlayer Own => Seats[Board.TurnPlayer.Id];

    /// <summary>All texts that can be seen.</summary>
    public IEnumerable<string> Texts => MenusProgram.Below(Program.Canvas).Where(item => item.ActiveInTree)
        .Select(item => item.Get<VelkText>()?.Text).OfType<string>();

    /// <summary>
    /// Returns the task still open, after a few frames in which the question can appear. The test
    /// then presses keys and awaits the answer.
    /// </summary>
    public Task<T> Ask<T>(Func<Task<T>> ask)
    {
        var asked = Program.Do(ask);
        Program.Frames(3);
        return asked;
    }

    /// <summary>Whoever presses has seen the question.</summary>
    public void Press(params UiControlInput[] keys)
    {
        Program.Pass(0.3);
        foreach (var key in keys)
            Program.Press(key);
        Program.Frames(3);
    }

    public void Dispose() => Program.Dispose();

    /// <summary>
    /// The window needs a chat; this one stays closed and has no balloon for anybody.
    /// </summary>
    private sealed class SampleChat : IChatModel
    {
        public ReadOnlyReactiveProperty<bool> WindowOpen { get; } = new ReactiveProperty<bool>(false);

        public ReadOnlyReactiveProperty<ChatBalloon?> GetChatBalloon(UserId userId) => new ReactiveProperty<ChatBalloon?>(null);

        public ReadOnlyReactiveProperty<ChatBalloon?> GetChatBalloonForNpc(InRoomUniquePlayerId id) => new ReactiveProperty<ChatBalloon?>(null);

        public ReadOnlyReactiveProperty<IReadOnlyDictionary<UserId, ChatBalloon>> GetChatBalloonAll() =>
            new ReactiveProperty<IReadOnlyDictionary<UserId, ChatBalloon>>(new Dictionary<UserId, ChatBalloon>());
    }
}

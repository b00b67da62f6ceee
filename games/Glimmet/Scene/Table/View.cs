/*
 * Ties the events of a match to the desk, the windows and the sounds. The constructor registers a
 * handler for each event, and the base class calls them as the match's events arrive. Handlers
 * share the hidden lines of one player at a time, which Take loads and keeps until the next call
 * or Dispose. A handler that reads lines therefore relies on an earlier one having called Take.
 */
using GameScene.Glimmet.Window;

namespace GameScene.Glimmet;

/// <summary>The desk of one game: what is chosen and drawn, then each picture twice, and who finds what.</summary>
public sealed partial class View : TableView<IGameViewEvent>
{
    /// <summary>Ways off the screen, in its heights.</summary>
    private static readonly Vector2 Above = new(0, 1.1f);
    private static readonly Vector2 Below = new(0, -1.1f);

    private readonly Match match;
    private readonly Desk desk;
    private readonly GlimmetWindows windows;
    /// <summary>
    /// The same object as windows.InGame, kept for short access.
    /// </summary>
    private readonly InGameWindow window;
    private readonly PictureStore pictures;
    private readonly CursorSelector cursor;
    private readonly TableSounds sounds;
    /// <summary>
    /// Null until the first Take. The view owns it: Take disposes of the old lines before it makes
    /// new ones, and Dispose of the last.
    /// </summary>
    private HiddenLines? lines;

    public View(Match match, Desk desk, GlimmetWindows windows, PictureStore pictures, CursorSelector cursor, TableSounds sounds)
        : base(match.ViewEvents)
    {
        (this.match, this.desk, this.windows, window) = (match, desk, windows, windows.InGame);
        (this.pictures, this.cursor, this.sounds) = (pictures, cursor, sounds);
        // Type and handler bear the same name. Some handlers return at once, others a task with a
        // token; an event without a line here reaches no method of this class.
        On<Setup>(Setup);
        On<GameStart>(GameStart);
        On<SetupMakeDifferences>(SetupMakeDifferences);
        On<StartMakeDifferences>(StartMakeDifferences);
        On<FinishMakeDifferences>(FinishMakeDifferences);
        On<SetupFinishMakeDifferencesAll>(SetupFinishMakeDifferencesAll);
        On<StartFinishMakeDifferencesAll>(StartFinishMakeDifferencesAll);
        On<MakeOnlySetup>(MakeOnlySetup);
        On<MakeOnlyStart>(MakeOnlyStart);
        On<SpotDifferences>(SpotDifferences);
        On<SpotDifferencesSynced>(SpotDifferencesSynced);
        On<SpotDifferenceAccept>(SpotDifferenceAccept);
        On<Answer>(Answer);
        On<SpotDifferencesResult>(SpotDifferencesResult);
        On<AppreciateStart>(AppreciateStart);
        On<AppreciateFinish>(AppreciateFinish);
        On<ShowGameResult>(ShowGameResult);
        // Runs when the view has caught up, so that an answer open at that moment can go on.
        OnSynced<Synced>(CaughtUp);
    }

    public override void Dispose()
    {
        // Whatever still waits or ticks is stopped before the lines are disposed of, as the timer
        // in comparing draws on them.
        eyesAreOpen?.Cancel();
        EndSearch();
        comparing.Dispose();
        lines?.Dispose();
        base.Dispose();
    }

    /// <summary>Everybody's lines are searched in one.</summary>
    private int RoundOf(Player hider) => match.Board.PlayerOrder.Index().Single(place => place.Item == hider).Index + 1;

    private void Play(Music music) => sounds.Play((int)music, 0.5f);

    private string Get(GlimmetText text, params object?[] args) => window.Text.Get(text, args);

    private void Setup(Setup setup)
    {
        window.SetPlayer(setup.Board);
        // Each player in the order hides once, so there are as many rounds as players; RoundOf
        // counts from 1 to match.
        windows.Common.Round.Total = setup.Board.PlayerOrder.Count;
        windows.Common.Round.Current = 1;
    }

    /// <summary>The pictures from which somebody here chooses first lie there at once.</summary>
    private Task GameStart(GameStart start, CancellationToken token) => ShowUntilPressed(async () =>
    {
        Play(Music.Making);
        // On a shared screen the condition holds for everybody, so the first in order is taken.
        // Otherwise it is the first who sits here, and for a mere spectator, where this is null,
        // again the first in order.
        var first = start.Board.PlayerOrder.FirstOrDefault(player => start.Board.ScreenMode == ScreenMode.Share || match.IsHere(player.Id));
        await Task.WhenAll(
            desk.ShowOptions(first ?? start.Board.PlayerOrder[0], pictures, window, token, SkipToken),
            match.IsMakeOnly ? Task.CompletedTask : window.ShowPlayers(token, SkipToken));
    });

    /// <summary>Keeps the pictures of a player with the hidden lines until there are others.</summary>
    private async Task<HiddenLines> Take(Player hider)
    {
        lines?.Dispose();
        pictures.Keep(hider.IllustId);
        // True only if exactly one seat is played here, it is the hider's, and the screen isn't
        // shared. With two seats on one device the pattern fails and it is false.
        var isMine = match.MyPlayerIds is [var own] && own == hider.Id && match.Board.ScreenMode == ScreenMode.Exclusive;
        lines = new HiddenLines(hider, await pictures.Get(hider.IllustId), isMine);
        lines.Show();
        return lines;
    }
}

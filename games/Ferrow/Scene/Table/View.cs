/*
 * Turns the events of a match into what is seen and heard at the table. The constructor ties each
 * kind of event to a handler; Setup has to come first, since it makes the cameraman and fills the
 * dictionaries that the others read. A player with controls in the window gets a TileController,
 * others on the table a TileSyncAnimator fed by SyncTileState. ReadyGo or SyncClock lets the
 * controllers start through Begin, Finish and RoundResult end them, and GameResult disposes of
 * them before the winner is shown.
 */
using GameScene.Ferrow.Window;

namespace GameScene.Ferrow;

/// <summary>
/// The table of a race. Those who play at this device lay their tiles on it; the tiles of others follow what is heard of them, on the table
/// or in small at their seats.
/// </summary>
public sealed class View : TableView<IGameViewEvent>
{
    private readonly Match match;
    private readonly InGameWindow window;
    private readonly FerrowWindows windows;
    private readonly TableSounds sounds;
    private readonly InGameSoundPlayer soundPlayer;
    private readonly ControlTypes controlTypes;
    /// <summary>
    /// One entry for each player shown on the table. Each of them also has an entry in exactly one
    /// of the two dictionaries below.
    /// </summary>
    private readonly Dictionary<PlayerId, TileSquare> squares = [];
    private readonly Dictionary<PlayerId, TileController> tileControllers = [];
    private readonly Dictionary<PlayerId, TileSyncAnimator<Tile3dAnimator>> tileSyncAnimators = [];
    private Cameraman cameraman = null!;
    private IDisposable arranging = Disposable.Empty;

    /// <summary>A round runs, and the people of this device can't lay their tiles yet.</summary>
    private bool mustBegin;

    /// <param name="isOnline">Only the own square lies on the table.</param>
    public View(
        Match match, SceneElements scene, ComponentAsset components, FxAsset fx, FerrowWindows windows, TableSounds sounds,
        ControlTypes controlTypes, bool isOnline)
        : base(match.ViewEvents)
    {
        (this.match, this.windows, window, this.sounds, this.controlTypes) = (match, windows, windows.InGame, sounds, controlTypes);
        soundPlayer = new InGameSoundPlayer().AddTo(this);
        On<Setup>((setup, _) => Setup(setup.Board, scene, components, fx, isOnline ? match.MyPlayerIds : [.. match.Seats.Keys]));
        On<GameStart>(GameStart);
        On<ReadyGo>(ReadyGo);
        On<Finish>(Finish);
        On<RoundResult>(RoundResult);
        On<GameResult>(GameResult);
        On<SyncTileState>(SyncTileState);
        On<SyncClock>(SyncClock);
        OnSynced<Synced>(soundPlayer.SyncFinished);
        // Asked anew in each frame, so the pattern is covered as soon as the game rests and comes
        // back when it goes on.
        if (match.Model.PlayMode == PlayMode.Offline)
            Observable.EveryUpdate().Subscribe(_ => window.CoverPattern(GameTime.IsResting)).AddTo(this);
    }

    /// <param name="shown">Whose squares lie on the table.</param>
    private Task Setup(Board board, SceneElements scene, ComponentAsset components, FxAsset fx, IReadOnlyList<PlayerId> shown)
    {
        var allowTouch = match.MyPlayerIds.Count == 1;

        if (match.MyPlayerIds.Count > 1)
            ExpectControllers();
        cameraman = new Cameraman(scene, allowTouch).AddTo(this);
        cameraman.Setup(shown.Count);
        foreach (var (number, id) in shown.Index())
        {
            var color = shown.Count == 1 ? Palette.Mine : match.Seats[id].Color;
            var place = Cameraman.PlaceOf(number, shown.Count);
            squares.Add(id, new TileSquare(scene.TileRoot, place, board.Players[id], color, components, fx));
        }
        // Moves the squares when the shape of the screen changes, until ShowWinner ends it.
        arranging = ScreenUtility.TallChanges.Subscribe(_ =>
        {
            foreach (var (number, id) in shown.Index())
                squares[id].Root.Transform.LocalPosition = Cameraman.PlaceOf(number, shown.Count);
        }).AddTo(this);
        // The squares have to be complete here, because the window gets a copy of the list with
        // their roots.
        window.SetPlayer(squares.ToDictionary(square => square.Key, square => square.Value.Root), controlTypes);
        foreach (var (id, square) in squares)
        {
            if (window.TileControlUis.TryGetValue(id, out var ui))
            {
                tileControllers.Add(
                    id, new TileController(
                        match, id, square, ui, scene.MainCamera, allowTouch, controlTypes[id], soundPlayer, StopTime).AddTo(this));
                continue;
            }
            var animator = new TileSyncAnimator<Tile3dAnimator>(square.Animator, soundPlayer.Play, Se.FerrowTilePut, Se.FerrowTileFlip);
            // Starts from the tiles on the board, so that a player who is already in a round is
            // shown as they stand.
            animator.SyncSoon(board.Players[id].TileSet);
            tileSyncAnimators.Add(id, animator);
        }
        return Task.CompletedTask;
    }

    /// <summary>Several race with controllers: a click answers nothing, and must not take anybody's hand from the picture.</summary>
    private void ExpectControllers()
    {
        InputManager.IgnorePointers().AddTo(this);
        AnyPress.ObserveTouch().Subscribe(_ => window.PointAtKeys()).AddTo(this);

        // Whoever is about to race sees their own keys before the call.
        match.Awaited.Where(decision => decision == null)
            .Subscribe(_ => AskedPlayers.Current?.Ask(match.MyPlayerIds.Select(id => match.Seats[id]), [])).AddTo(this);
    }

    private async Task GameStart(GameStart start, CancellationToken token)
    {
        Play(Music.RoundResult);
        await Wait(0.2f, token);
        await window.ShowPlayers(token, SkipToken);
        await Wait(0.3f, token);
        await window.GameStart(token, SkipToken);
    }

    private async Task ReadyGo(ReadyGo ready, CancellationToken token)
    {
        sounds.Stop(0.5f);
        await window.ReadyGo(ready.Board, ready.Clock, token, SkipToken);
        Play(Music.Main);
        // Set only after the call is over: a clock that is heard during the call finds it false
        // and starts nobody. Whether the match is synced by now is therefore asked right after it.
        mustBegin = true;
        if (match.IsSynced)
            Begin();
    }

    /// <summary>Who comes back in the middle of a round has to hear first how their own tiles lie.</summary>
    private void SyncClock(SyncClock told)
    {
        // A clock that was told for another round must not start this one.
        if (told.Round == match.Board.Rounds)
            Begin();
    }

    private void Begin()
    {
        // The filter is read while the loop runs, so mustBegin may be cleared only after it. A
        // second call then starts nobody, and players who are no longer in play are left out.
        foreach (var (_, controller) in tileControllers.Where(seat => mustBegin && match.Board.Players[seat.Key].IsInPlay))
            controller.Start();
        mustBegin = false;
    }

    /// <summary>Others play on meanwhile: nothing here holds them up.</summary>
    private Task Finish(Finish finish, CancellationToken token)
    {
        var (id, tiles) = (finish.Player, finish.Board.Players[finish.Player].TileSet);
        if (tileControllers.TryGetValue(id, out var controller))
        {
            // The hand is stopped first. Reset then ends moves that still run, lowers a lifted
            // tile and lays all of them as the board has them.
            controller.Finish();
            squares[id].Animator.Reset(tiles);
        }
        tileSyncAnimators.GetValueOrDefault(id)?.SyncSoon(tiles);
        window.TileSyncAnimators.GetValueOrDefault(id)?.SyncSoon(tiles);
        window.Finish(finish.Board, id, finish.Type, token, SkipToken);
        // Whoever skips sees no shaking and no stars, but the marks on wrong tiles and the music
        // below don't depend on it.
        var isSeen = !SkipToken.IsRequested;
        if (finish.Type == FinishType.Wrong && isSeen)
            squares.GetValueOrDefault(id)?.Shake();
        // Compares place by place: if the theme wants one pattern at a place and a tile with
        // another lies there, that tile is marked. The marks stay until RoundResult.
        if (finish.Type == FinishType.Wrong)
            SetWrong(id, [.. Position.All
                .Where(place => tiles[place].Pattern != finish.Board.CurrentTheme[place]).Select(place => tiles[place].Id)]);
        if (finish.Type != FinishType.Correct)
            return Task.CompletedTask;
        Play(Music.Countdown, 1);
        if (isSeen)
            squares.GetValueOrDefault(id)?.Celebrate(tiles);
        return Task.CompletedTask;
    }

    private async Task RoundResult(RoundResult result, CancellationToken token)
    {
        // A clock that is heard late must not let anybody lay tiles after the round.
        mustBegin = false;
        foreach (var controller in tileControllers.Values)
            controller.Finish();
        sounds.Stop(0);
        await window.RoundFinish(result.Board, fade => Play(Music.RoundResult, fade), token, SkipToken);
        // Cleared only when the window is done with the end of the round, so wrong tiles keep
        // their marks until then.
        foreach (var square in squares.Values)
            square.Clear();
        foreach (var tiles in window.TileSyncAnimators.Values)
            tiles.Animator.ResetWrong();
    }

    private async Task GameResult(GameResult result, CancellationToken token)
    {
        foreach (var controller in tileControllers.Values)
            controller.Dispose();
        await window.GameFinish(token, SkipToken);
        ShowWinner(result.Board.GetGameRanking()[0].Player);
        await controlTypes.Save();
        await Common.ResultWindowMusic(SkipToken, token);
        windows.Time.StartGameResult(match.Model.PlayMode);
        // Held until the result window has closed or failed, as it ends with the method.
        using var pause = windows.Time.Pause(token);
        await windows.ShowResult(result, token, SkipToken);
    }

    /// <summary>What is read when the last player of this device is done is their time; it doesn't wait for the others to hear of it.</summary>
    private void StopTime(long time)
    {
        // With two players at this device the first to finish changes nothing, because the other's
        // controller still plays; the second stops the time. A controller must have stopped
        // playing before it calls this.
        if (!tileControllers.Values.Any(controller => controller.IsPlaying))
            window.StopTime(time);
    }

    private void ShowWinner(Player winner)
    {
        // Otherwise a change of the screen's shape would move the square away from where the
        // camera is sent below.
        arranging.Dispose();
        // A winner from elsewhere may have no square here; the first one then takes on their tiles
        // and colour.
        var shown = squares.GetValueOrDefault(winner.Id) ?? squares.Values.First();
        foreach (var square in squares.Values)
            square.Root.Active = square == shown;
        shown.ShowWinner(winner.TileSet, match.Seats[winner.Id].Color);
        cameraman.ShowWinner(shown.Root.Transform.Position);
    }

    private void SyncTileState(SyncTileState state)
    {
        // A player with a controller has no entry here, so their own state, if it is told, doesn't
        // move the tiles under their hand.
        tileSyncAnimators.GetValueOrDefault(state.Player)?.SyncAnimation(state.TileSetSyncData!);
        window.TileSyncAnimators.GetValueOrDefault(state.Player)?.SyncAnimation(state.TileSetSyncData!);
    }

    private void SetWrong(PlayerId player, IReadOnlyList<TileId> tiles)
    {
        squares.GetValueOrDefault(player)?.SetWrong(tiles);
        window.TileSyncAnimators.GetValueOrDefault(player)?.Animator.SetWrong(tiles);
    }

    /// <summary>
    /// The sounds are picked by number, so the values of Music have to match their order in
    /// TableSounds.
    /// </summary>
    private void Play(Music music, float fade = 0) => sounds.Play((int)music, fade);
}

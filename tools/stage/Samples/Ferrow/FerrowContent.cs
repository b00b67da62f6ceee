/*
 * Prepares windows of Ferrow with a made-up match, so that they show a plausible state without
 * anybody playing. Load fetches the component asset after the base class has loaded, and Fill then
 * builds the real game window around the match and hands it the mapped elements. The race pages
 * share one Fill and differ in page, number of players and whether they are online. The result
 * pages first let SampleRace play on the board, because their windows take their content from it.
 */
using System.Numerics;
using GameScene;
using GameScene.Ferrow;
using GameScene.Ferrow.Text;
using GameScene.Ferrow.Window;
using Ludaro.Engine;
using R3;
using Ui.Text;
using VelkCore;
using VelkUi;
using ZaboCore;
using ComponentAsset = GameScene.Ferrow.ComponentAsset;
using Match = GameScene.Ferrow.Match;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>A window of Ferrow; this device's user has the first seat.</summary>
internal abstract class FerrowContent<TUi>(SampleRoom room)
    : MatchContent<TUi, Match>(GameTitle.Ferrow, room, (setup, model) => new Match(setup, model, model))
    where TUi : IWindowUiElements
{
    /// <summary>
    /// Null until Load has finished, so Fill must not run earlier.
    /// </summary>
    protected ComponentAsset Components { get; private set; } = null!;

    /// <summary>
    /// Builds new reactive properties at each read, so windows don't share closing state.
    /// </summary>
    protected static ResultClosing Closing => new(
        new ReactiveProperty<UserId[]>([SamplePeople.Get(1).UserId]), NeedClose: true, new ReactiveProperty<bool>(false), () => { });

    protected override async Task Load(AssetStore assets)
    {
        await base.Load(assets);
        Components = (await assets.Load<ComponentAsset>(GameScene.Ferrow.AddressableAssets.Component)).Value;
    }
}

/// <summary>In the middle of a round: some are done, and at each seat is all that ever stands there.</summary>
internal abstract class RaceContent(string page, int players, bool isOnline)
    : FerrowContent<InGameUiElements>(new SampleRoom(players, computers: 0))
{
    protected override string? Page => page;

    protected override void Fill(IWindow window, InGameUiElements ui, ITranslator texts)
    {
        var (text, skip) = (texts.GetTranslator<FerrowText>(), SkipToken.Always);
        var game = new InGameWindow(Match, Room, Room, Components, isOnline);
        // Fill can't await, so this and the calls below are detached; the panel values further
        // down are written after them in order to replace what they have set up to then.
        game.LoadAsync(window, ui, text).Detach();
        game.SetPlayer(Match.Seats.Keys.ToDictionary(id => id, _ => window.Root), new ControlTypes(Match));
        game.ShowPlayers(default, skip).Detach();
        game.ReadyGo(Match.Board, Match.Clock, default, skip).Detach();
        // Online the left column comes first and the right one continues the seat numbers.
        PlayerUiElements[] panels = isOnline
            ? [.. ui.Online.PlayersLeft.Elements, .. ui.Online.PlayersRight.Elements]
            : [.. ui.Offline.Players.Elements];
        foreach (var (seat, panel) in panels.Index())
        {
            // Online a panel shows both time and remaining score. Offline they alternate: seat 0
            // has time and crown, seat 1 the score, and so on.
            panel.Time.Root.Active = panel.RoundCrown.Active = isOnline || seat % 2 == 0;
            panel.Time.Set(12340 + 1870 * seat);
            panel.ScoreCloseRoot.Active = isOnline || seat % 2 == 1;
            panel.ScoreClose.Text = text.Get(FerrowText.RemainingScore2, 3);
            // Four panels to a row, 190 apart, with rows 170 apart: seat 5 is in column 1 of row
            // 1, at (-50, -80).
            if (!isOnline)
                panel.LayoutRect.AnchoredPosition = new Vector2(seat % 4 * 190 - 240, 90 - 170 * (seat / 4));
        }
        ui.Online.FinishBottom.Root.Active = true;
    }
}

internal sealed class OwnRaceContent() : RaceContent("Own", players: 8, isOnline: true);

internal sealed class SmallRaceContent() : RaceContent("Own Small", players: 4, isOnline: true);

internal sealed class MiddleRaceContent() : RaceContent("Own Middle", players: 6, isOnline: true);

internal sealed class SharedRaceContent() : RaceContent("Shared", players: 8, isOnline: false);

internal sealed class FerrowResultContent() : FerrowContent<FerrowResultUiElements>(new SampleRoom(people: 6, computers: 2))
{
    protected override void Fill(IWindow window, FerrowResultUiElements ui, ITranslator texts)
    {
        // Must come before the window is made; it stops before ten rounds if the board leaves the
        // set-up phase.
        SampleRace.Play(Match.Board, rounds: 10);
        new GameScene.Ferrow.Window.ResultWindow(Room, Match.Board, Match.Seats, Closing)
            .LoadAsync(window, ui, texts.GetTranslator<UiText>()).Detach();
    }
}

/// <summary>Eight plays against the clock; the third of them is the one that has just ended.</summary>
internal sealed class TimeAttackResultContent()
    : FerrowContent<TimeAttackResultUiElements>(new SampleRoom(people: 1, computers: 0) { PlayMode = PlayMode.Offline })
{
    // Unix time in seconds; the scores below step back from it by 86,400, one day each.
    private const long Noon = 1_760_000_000;

    protected override void Fill(IWindow window, TimeAttackResultUiElements ui, ITranslator texts)
    {
        SampleRace.Play(Match.Board, rounds: 10);
        // Later places are slower and older: place 2 has 9870 + 2460 = 12330 and no mistakes,
        // place 3 is the first with one.
        var best = Enumerable.Range(0, 8).Select(place => Match.CreateHighScore(Noon - 86_400 * place) with
        {
            AverageTime = 9870 + 1230 * place,
            Wrong = place / 3,
        }).ToArray();
        // The time stamp picks out the play that has just ended, which works because no two
        // entries share one.
        TimeAttackResultWindow.Create(Room, Match, best, best[2].UnixTime, Closing)
            .LoadAsync(window, ui, texts.GetTranslator<UiText>()).Detach();
    }
}

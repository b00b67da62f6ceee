/*
 * Shows the windows of Glimmet at chosen moments by driving the real board there. Load sets up the
 * game once, and Hide then plays the first half of a round, in which the main player hides lines
 * in a picture. The desk pages do this in Fill, build the game window on that state and leave the
 * last touches to their own Show. The result page repeats whole rounds until the board reports the
 * end of the game.
 */
using Game;
using Game.Glimmet;
using GameScene;
using GameScene.Glimmet;
using GameScene.Glimmet.Text;
using GameScene.Glimmet.Window;
using Ludaro.Engine;
using R3;
using Ui;
using Ui.Text;
using VelkCore;
using VelkUi;
using ZaboCore;
using Match = GameScene.Glimmet.Match;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>A window of Glimmet with eight players; this device's user has the first seat.</summary>
internal abstract class GlimmetContent<TUi>(string? page = null)
    : MatchContent<TUi, Match>(GameTitle.Glimmet, new SampleRoom(people: 8, computers: 0), (setup, model) => new Match(setup, model, model), page)
    where TUi : IWindowUiElements
{
    protected Board Board => Match.Board;

    protected override async Task Load(AssetStore assets)
    {
        await base.Load(assets);
        // Has to precede Hide, which begins a round of this game; the base load comes first
        // because the board belongs to the match.
        Board.SetUpGame();
    }

    /// <summary>Whose turn it is hides lines that nobody finds.</summary>
    protected void Hide()
    {
        // The round has to be set up first, since the main player and the picture options are read
        // from it.
        Board.SetUpRound();
        var hider = Board.MainPlayer!;
        // Takes the first picture on offer and its first lines, as many as the board asks for, so
        // the choice doesn't depend on chance here.
        var (illust, strokes) = (hider.IllustOptions[0], Illustration.Get(hider.IllustOptions[0]).Lines.Take(Board.Differences));
        Board.MakeDifferences(hider.Id, illust, [.. strokes]);
    }
}

internal abstract class DeskContent(string page) : GlimmetContent<InGameUiElements>(page)
{
    protected override void Fill(IWindow window, InGameUiElements ui, ITranslator texts)
    {
        // The round is already under way when the window gets the board, so the window is built on
        // a board with hidden lines.
        Hide();
        var game = new InGameWindow(Room, Room, Match);
        game.LoadAsync(window, ui, texts.GetTranslator<GlimmetText>()).Detach();
        game.SetPlayer(Board);
        game.ShowPlayers(default, SkipToken.Always).Detach();
        // Comes last, so that a page can change what the common steps have set up.
        Show(game, ui, game.Text);
    }

    protected abstract void Show(InGameWindow game, InGameUiElements ui, ICategoryTranslator<GlimmetText> text);
}

/// <summary>All but one may answer, and that one has to wait.</summary>
internal sealed class LineSearchContent() : DeskContent("Search")
{
    protected override void Show(InGameWindow game, InGameUiElements ui, ICategoryTranslator<GlimmetText> text)
    {
        game.Spotting.ShowHeader(Board.MainPlayer!);
        game.Spotting.ShowRule();
        ui.Spot.SpotButton.Root.Active = true;
        // Seats 3 and 5 are examples of a player who waits 20 seconds and of one with a status;
        // the eight people in the room make both seats exist.
        ui.Players.Elements[3].SetWait(UnitText.SecondShort(Texts.Of<UiText>(), 20));
        ui.Players.Elements[5].SetStatus(text.Get(GlimmetText.WordCreating));
    }
}

/// <summary>Whoever hid the lines only looks on.</summary>
internal sealed class OwnLinesContent() : DeskContent("Yours")
{
    protected override void Show(InGameWindow game, InGameUiElements ui, ICategoryTranslator<GlimmetText> text)
    {
        game.Guide.Say(text.Get(GlimmetText.DescriptionSpotDifference2), isCall: false);
        ui.Spot.YoursNavi.Active = true;
    }
}

/// <summary>Somebody draws.</summary>
internal sealed class DrawContent() : DeskContent("Draw")
{
    protected override void Show(InGameWindow game, InGameUiElements ui, ICategoryTranslator<GlimmetText> text)
    {
        game.ShowSeats(false);
        var edit = ui.Edit;
        edit.Root.Active = edit.Tip.Active = true;
        edit.Indicator.Show(Board.Differences, "");
        // The number of differences comes from the board, as in the indicator above, so text and
        // indicator agree if the rule changes.
        game.Guide.Say(text.Get(GlimmetText.NaviMakeDifferences, 2, Board.Differences), isCall: true);
        edit.Bonus.Show(0.02f, DifferenceSize.Small, text.Get(GlimmetText.NaviBonusNone));
        edit.TipText.Text = text.Get(GlimmetText.ErrorLineOverlap);
        (edit.Finish.Text, edit.Auto.Text, edit.Preview.Text) =
            (text.Get(GlimmetText.ButtonComplete), text.Get(GlimmetText.ButtonAutoLine), text.Get(GlimmetText.ButtonPreview));
        foreach (var button in new[] { edit.Finish, edit.Auto, edit.Preview })
            button.SetActive(true);
        edit.Tip.Rect.AnchoredPosition = new(400, 225);
    }
}

/// <summary>The others close their eyes.</summary>
internal sealed class ReadyContent() : DeskContent("Ready")
{
    /// <summary>
    /// Detached, because Show is synchronous and can't wait for the call to end.
    /// </summary>
    protected override void Show(InGameWindow game, InGameUiElements ui, ICategoryTranslator<GlimmetText> text) =>
        game.CallDrawer(new(0), default).Detach();
}

/// <summary>
/// Gives no page name, so the base class receives null.
/// </summary>
internal sealed class GlimmetResultContent : GlimmetContent<GlimmetResultUiElements>
{
    protected override void Fill(IWindow window, GlimmetResultUiElements ui, ITranslator texts)
    {
        // The board decides how many rounds there are. In each one, lines are hidden, time runs
        // out without a spot from anybody, and the result is counted; RoundResult has to move the
        // phase on, or the loop wouldn't end.
        while (Board.Phase != Phase.GameResult)
        {
            Hide();
            Board.TimeUp();
            Board.RoundResult();
        }
        new GameScene.Glimmet.Window.ResultWindow(Room, Board, Match.Seats, SampleGame.Closing)
            .LoadAsync(window, ui, texts.GetTranslator<UiText>()).Detach();
    }
}

/*
 * Brings Pindle boards into chosen states and opens the game's own windows on them. The base class
 * supplies the match with its board; a subclass's Fill drives that board by direct calls and loads
 * a window over it. The in-game pages share FaceContent.Fill, which looks for a round with the
 * wanted face maker and then starts Show; subclasses that add to Show await the base version
 * first. The two result pages play complete rounds with PlayRound instead.
 */
using System.Numerics;
using Game;
using Game.Pindle;
using GameScene;
using GameScene.Pindle;
using GameScene.Pindle.Text;
using GameScene.Pindle.Window;
using Ludaro.Engine;
using R3;
using Ui.Text;
using VelkCore;
using VelkUi;
using ZaboCore;
using Match = GameScene.Pindle.Match;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>A window of Pindle with eight players who guess while the face grows; this device's user has the first seat.</summary>
internal abstract class PindleContent<TUi>(string? page = null)
    : MatchContent<TUi, Match>(GameTitle.Pindle, new SampleRoom(people: 8, computers: 0), (setup, model) => new Match(setup, model, model), page)
    where TUi : IWindowUiElements
{
    /// <summary>
    /// The with expression copies the rule and replaces the mode alone, so the other settings stay
    /// as they came in.
    /// </summary>
    protected override GameRule Change(GameRule rule) => rule with { PindleGameMode = PindleGameMode.QuickAnswer };

    /// <summary>Everybody guesses; two are right.</summary>
    protected static void Guess(Board board)
    {
        // With eight seats seven players guess, at places 0 to 6. Places 0 and 1 take the correct
        // card, 2 and 3 divide to 0 and take wrong[0], 4 to 6 divide to 1 and take wrong[1]. The
        // board must therefore offer at least two wrong cards, and a ninth guesser would need a
        // third.
        var wrong = board.Options.Where(card => card != board.CorrectCard).ToArray();
        foreach (var (place, player) in board.PlayerOrder.Where(player => player != board.FaceMaker).Index())
            board.Guess(player.Id, place < 2 ? board.CorrectCard : wrong[place / 4]);
    }

    /// <summary>
    /// Takes the board through one round, from setting up to points. Guess reads the options, the
    /// correct card and the face maker, so SetUp has to come first; the points are gained once
    /// guessing is closed.
    /// </summary>
    protected static void PlayRound(Board board)
    {
        board.SetUp();
        Guess(board);
        board.MakeFace(board.FaceMaker.Id);
        board.CloseGuessing();
        board.GainPoints();
    }
}

/// <summary>While somebody lays a face.</summary>
internal abstract class FaceContent(string page, bool isMaker) : PindleContent<InGameUiElements>(page)
{
    protected override void Fill(IWindow window, InGameUiElements ui, ITranslator texts)
    {
        var (board, text) = (Match.Board, texts.GetTranslator<PindleText>());
        // Reads as (FaceMaker.Id == Own) != isMaker: rounds are set up until this user's part is
        // the wanted one. At round 0 there is nothing to skip yet, so the first pass just sets up.
        // If a maker page starts with somebody else's turn, that round is skipped and the next one
        // is looked at.
        while (board.Round == 0 || board.FaceMaker.Id == Own != isMaker)
        {
            if (board.Round > 0)
                board.SkipThisRound();
            board.SetUp();
        }
        var game = new InGameWindow(Match, Room, Room, new SpotLightAsset());
        // Fill returns void and can't await, so the load and Show run on by themselves. SetPlayer
        // follows as soon as LoadAsync ends or first has to wait.
        game.LoadAsync(window, ui, text).Detach();
        game.SetPlayer(board);
        Show(game, ui, text).Detach();
    }

    /// <summary>The cards lie there, and everybody knows what to do.</summary>
    protected virtual async Task Show(InGameWindow game, InGameUiElements ui, ICategoryTranslator<PindleText> text)
    {
        var skip = SkipToken.Always;
        await game.ShowPlayers(isShown: true, default, skip);
        await game.TurnStart(Match.Board, default, skip);
        await game.ShowCards(Match.Board, () => { }, default, skip);
        await game.MakePhaseStart(Match.Board, default, skip);
        game.ShowThinking(Match.Board);
    }
}

/// <summary>With the hand of a pointer, or that of a controller.</summary>
internal abstract class HandContent(string page, CursorNaviType type) : FaceContent(page, isMaker: true)
{
    protected override async Task Show(InGameWindow game, InGameUiElements ui, ICategoryTranslator<PindleText> text)
    {
        await base.Show(game, ui, text);
        // The offsets are multiplied by the root's scale so that they grow with the window: at a
        // scale of 2 the second point lies 80 and 40 from the middle, and 110 becomes 220.
        var (middle, unit) = (new Vector2(ui.Root.Rect.Position.X, ui.Root.Rect.Position.Y), ui.Root.Rect.Scale.X);
        game.Edit.Show(type, middle, middle + new Vector2(40, 20) * unit, (middle, 110 * unit), canGrab: true);
    }
}

internal sealed class PointerHandContent() : HandContent("Pointer", CursorNaviType.TouchWaiting);

internal sealed class KeyHandContent() : HandContent("Keys", CursorNaviType.ControllerHolding);

/// <summary>Seven have guessed, and it has been found out who was right.</summary>
internal sealed class AnswerContent() : FaceContent("Answer", isMaker: false)
{
    protected override async Task Show(InGameWindow game, InGameUiElements ui, ICategoryTranslator<PindleText> text)
    {
        await base.Show(game, ui, text);
        // Fill has stopped at a round with another face maker, so this user is among those who
        // guess here. The guesses must be on the board before VoteResult gets it.
        Guess(Match.Board);
        await game.VoteResult(Match.Board, default, SkipToken.Always);
        var answer = ui.AnswerResult;
        (answer.Correct.Active, answer.Score.Active) = (true, true);
        answer.CorrectText.Text = text.Get(PindleText.AnswerCorrectFirst, 7);
        PindleText[] lines =
            [PindleText.ScoreLineCorrect, PindleText.ScoreLineNumOfIncorrect, PindleText.ScoreLineFirst, PindleText.ScoreLineTotal];
        // The four lines share the fixed text "+7"; nothing here is taken from the board's points.
        answer.SetScore(text.Get(PindleText.ScoreTitleCommon), [.. lines.Select(line => (text.Get(line), "+7"))]);
    }
}

internal sealed class PindleRoundResultContent : PindleContent<PindleRoundResultUiElements>
{
    protected override void Fill(IWindow window, PindleRoundResultUiElements ui, ITranslator texts)
    {
        // Two rounds, so that the last gain comes on top of points from an earlier one.
        PlayRound(Match.Board);
        PlayRound(Match.Board);
        new RoundResultWindow(Room, Match.Board, Match.Seats)
            .LoadAsync(window, ui, texts.GetTranslator<UiText>()).Detach();
        foreach (var row in ui.Players.Elements)
            row.Delta.Active = true;
    }
}

internal sealed class PindleResultContent : PindleContent<PindleResultUiElements>
{
    protected override void Fill(IWindow window, PindleResultUiElements ui, ITranslator texts)
    {
        // The board decides how many rounds this takes; the loop relies on PlayRound bringing it
        // to Phase.Result in the end.
        while (Match.Board.Phase != Phase.Result)
            PlayRound(Match.Board);
        new GameScene.Pindle.Window.ResultWindow(Room, Match.Board, Match.Seats, SampleGame.Closing)
            .LoadAsync(window, ui, texts.GetTranslator<UiText>()).Detach();
    }
}

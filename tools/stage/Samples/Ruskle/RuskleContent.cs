/*
 * Opens the windows of Ruskle, filled for chosen moments of the game. The base class turns the
 * general translator into the game's own texts and a TitleMaster, and passes both to the Fill that
 * subclasses write. In-game pages go through StudioContent, which loads the crayon texture, has
 * SampleSketch play a board to the page's phase and then starts Show; the others fill their
 * elements or window directly. Several pages put the longest word in place of the one a window has
 * set, so the order of those steps matters.
 */
using Ui.Text;
using Game;
using Game.Ruskle;
using GameScene;
using GameScene.Ruskle;
using GameScene.Ruskle.Text;
using GameScene.Ruskle.Window;
using Ludaro.Engine;
using R3;
using Ui;
using VelkCore;
using VelkUi;
using ZaboCore;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>A window of Ruskle with eight players; this device's user is the first of them.</summary>
internal abstract class RuskleContent<TUi>(string? page = null) : WindowContent<TUi>
    where TUi : IWindowUiElements
{
    protected SampleRoom Room { get; } = new(people: 8, computers: 0);

    /// <summary>
    /// Built anew at each read, with the seat number as the id: the first seat gets 0, the second
    /// 1. Room.InGamePlayers must be set by then, as null would throw.
    /// </summary>
    protected IReadOnlyDictionary<PlayerId, IPlayer> Players =>
        Room.InGamePlayers!.Index().ToDictionary(seat => new PlayerId(seat.Index), seat => seat.Item);

    protected override string? Page => page;

    /// <summary>
    /// Answers the base class's Fill once for the whole family, so subclasses write the one with
    /// four parameters below and share the way texts and words are made.
    /// </summary>
    protected override void Fill(IWindow window, TUi ui, ITranslator texts) =>
        Fill(window, ui, texts.GetTranslator<RuskleText>(), new TitleMaster(texts));

    protected abstract void Fill(IWindow window, TUi ui, ICategoryTranslator<RuskleText> text, TitleMaster words);

    /// <summary>The longest ones of all categories.</summary>
    protected static string[] LongestWords(TitleMaster words, int count) =>
    [
        .. words.Categories.SelectMany(category => words.GetTitles(category).Select(title => words.GetText(category, title)))
            .OrderByDescending(word => word.Length).Take(count),
    ];
}

/// <summary>In the middle of the game.</summary>
internal abstract class StudioContent(string page, Phase phase) : RuskleContent<InGameUiElements>(page)
{
    /// <summary>
    /// Null until Load has run. Fill makes a sprite of it, so Load has to be finished first.
    /// </summary>
    private Texture crayon = null!;

    protected override async Task Load(AssetStore assets) =>
        crayon = (await assets.Load<Texture>(GameScene.Ruskle.AddressableAssets.Crayon)).Value;

    protected override void Fill(IWindow window, InGameUiElements ui, ICategoryTranslator<RuskleText> text, TitleMaster words)
    {
        // The board gets as many players as the room has, since pages look up Players by ids that
        // the board hands out, such as TurnPlayer.Id.
        var board = SampleSketch.Until(words, Players.Count, phase);
        var game = new InGameWindow(Room, Room, Players, BrushColorExtensions.Choose(Players), words, new Sprite(crayon));
        game.LoadAsync(window, ui, text).Detach();
        game.SetPlayer(board);
        game.ShowPlayers(default, SkipToken.Always).Detach();
        Show(game, board, ui, words).Detach();
    }

    /// <summary>
    /// Brings the window to the page's moment. Fill starts it last, when the game has its board,
    /// and doesn't wait for it.
    /// </summary>
    protected abstract Task Show(InGameWindow game, Board board, InGameUiElements ui, TitleMaster words);
}

internal sealed class OwnLineContent() : StudioContent("Draw", Phase.Drawing)
{
    protected override async Task Show(InGameWindow game, Board board, InGameUiElements ui, TitleMaster words)
    {
        // The page treats the board's current drawer as its own player: the line is shown for that
        // seat, and CallDrawer is told that the turn is its own.
        game.Line.Show(Players[board.TurnPlayer.Id]);
        game.TurnStart(board.TurnPlayer);
        game.CallDrawer(isOwn: true, default, SkipToken.Always);
        await game.ShowWord(board, Role.Artist, canLook: false, isShared: false, RuskleText.NaviDrawArtist, default, SkipToken.Always);
        // Written after ShowWord has been awaited, so that these texts replace what it wrote. The
        // longest title and the longest category name are picked separately and needn't belong
        // together.
        ui.Title.Text.Text = LongestWords(words, 1)[0];
        ui.Category.Text.Text = words.Categories.Select(words.GetText).MaxBy(category => category.Length)!;
    }
}

internal sealed class SuspectContent() : StudioContent("Vote", Phase.Voting)
{
    protected override async Task Show(InGameWindow game, Board board, InGameUiElements ui, TitleMaster words)
    {
        game.Line.Show(Players[new(0)]);
        await game.ShowVoteTitle(RuskleText.TitleVotePlayer, default, SkipToken.Always);
        game.ShowThinking(board.Players.Keys);
        // Seats whose Self mark is on are passed over, so this user gets no button to vote for
        // themselves. The marks are read after Fill has started ShowPlayers.
        foreach (var seat in ui.PlayersLeft.Elements.Concat(ui.PlayersRight.Elements).Where(seat => !seat.Self.Active))
            seat.VoteButton.Root.Active = true;
    }
}

/// <summary>
/// The sketch gets to Phase.AnswerTitle by way of the voting, so its board already holds the votes:
/// with eight players, seven against the last seat and one against the first.
/// </summary>
internal sealed class VotesContent() : StudioContent("Votes", Phase.AnswerTitle)
{
    protected override async Task Show(InGameWindow game, Board board, InGameUiElements ui, TitleMaster words)
    {
        await game.ShowVoteTitle(RuskleText.TitleVotePlayerResult, default, SkipToken.Always);
        await game.ShowVotes(board, default, SkipToken.Always);
    }
}

internal sealed class CategoryVoteContent : RuskleContent<CategoryVoteUiElements>
{
    protected override void Fill(IWindow window, CategoryVoteUiElements ui, ICategoryTranslator<RuskleText> text, TitleMaster words)
    {
        var vote = new CategoryVoteWindow(Room, words, isShared: true);
        vote.LoadAsync(window, ui, text).Detach();
        // Sorted by the length of the translated name, not of the key, so the widest labels are
        // the ones shown. Take gives fewer if there aren't enough categories.
        vote.Show([.. words.Categories.OrderByDescending(category => words.GetText(category).Length).Take(Constant.CategoryOptions)], default, SkipToken.Always)
            .Detach();
        vote.Ask(default).Detach();
    }
}

/// <summary>What the impostor sees.</summary>
internal sealed class SecretContent : RuskleContent<IntroUiElements>
{
    /// <summary>
    /// No window class takes part here; the texts go straight into the elements.
    /// </summary>
    protected override void Fill(IWindow window, IntroUiElements ui, ICategoryTranslator<RuskleText> text, TitleMaster words)
    {
        ui.PhaseTitle.Show(text.Get(RuskleText.TitleCheckTitle), default, SkipToken.Always).Detach();
        ui.Word.Set(text.Get(RuskleText.UiTargetTitle), LongestWords(words, 1)[0]);
        ui.Role.Text = text.Get(RuskleText.NaviCheckTitle, text.Get(RuskleText.RoleRuskle));
        ui.Hint.SetText(text, RuskleText.NaviCheckTitle2);
        // This text belongs to UiText, while the translator passed in is one for RuskleText, hence
        // the separate lookup.
        ui.Ok.Text = Texts.Of<UiText>().Get(UiText.SecretSeen);
        foreach (var shown in new[] { ui.Word.Root, ui.Ok.Root })
            shown.Active = true;
    }
}

/// <summary>The longest words there are.</summary>
internal sealed class TitleVoteContent : RuskleContent<TitleVoteUiElements>
{
    protected override void Fill(IWindow window, TitleVoteUiElements ui, ICategoryTranslator<RuskleText> text, TitleMaster words)
    {
        var (board, vote) = (SampleSketch.Until(words, Players.Count, Phase.AnswerTitle), new TitleVoteWindow(Room, words));
        vote.LoadAsync(window, ui, text).Detach();
        vote.Show(board, isHere: true, default, SkipToken.Always).Detach();
        // Replaces the labels after Show has been started. Zip stops at the shorter side, so spare
        // buttons keep their text and spare words are dropped.
        foreach (var (button, word) in ui.Titles.Zip(LongestWords(words, board.TitleOptions.Count)))
            button.Text = word;
    }
}

internal sealed class GalleryContent : RuskleContent<RuskleResultUiElements>
{
    protected override void Fill(IWindow window, RuskleResultUiElements ui, ICategoryTranslator<RuskleText> text, TitleMaster words)
    {
        // The sketch plays on to Phase.Result with strokes that have no points, so there are no
        // lines to show in the pictures.
        var result = new ResultWindow(Room, Room, SampleSketch.Until(words, Players.Count, Phase.Result), Players, words, SampleGame.Closing);
        result.LoadAsync(window, ui, text).Detach();
        result.Show(default, SkipToken.Always).Detach();
        // Set after Show has been started, so the longest title replaces a word written up to
        // then.
        ui.Word.Text.Text = LongestWords(words, 1)[0];
    }
}

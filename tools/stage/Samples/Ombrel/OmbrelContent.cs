/*
 * Fills the windows of an Ombrel game with boards that SampleAuction has played. The generic base
 * provides the room, the seats, their colours and the loaded pictures. AuctionContent builds the
 * in-game window, brings it to the start of a round and then hands it to Arrange, where each page
 * sets its own moment. The result window needs no such steps and gets a finished game at once.
 */
using Game;
using Game.Ombrel;
using GameScene;
using GameScene.Ombrel;
using GameScene.Ombrel.Text;
using GameScene.Ombrel.Window;
using Ludaro.Engine;
using R3;
using Ui.Text;
using VelkCore;
using VelkUi;
using ZaboCore;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>A window of Ombrel with four players; this device's user is the first of them.</summary>
internal abstract class OmbrelContent<TUi> : WindowContent<TUi>
    where TUi : IWindowUiElements
{
    /// <summary>
    /// Three people and a computer make four seats; the boards must be played with the same number,
    /// as their player ids are looked up in Players.
    /// </summary>
    protected SampleRoom Room { get; } = new(people: 3, computers: 1);

    /// <summary>
    /// The seat's index becomes the player id, which ties the room to the board. A new dictionary
    /// is built at each reading.
    /// </summary>
    protected IReadOnlyDictionary<PlayerId, IPlayer> Players =>
        Room.InGamePlayers!.Index().ToDictionary(seat => new PlayerId(seat.Index), seat => seat.Item);

    protected IReadOnlyDictionary<PlayerId, Color> Colors => CupColors.Choose(Players);

    /// <summary>
    /// Null until Load has finished, so Fill may only run after it.
    /// </summary>
    protected Pictures Pictures { get; private set; } = null!;

    protected override async Task Load(AssetStore assets) =>
        Pictures = (await assets.Load<Pictures>(GameScene.Ombrel.AddressableAssets.Pictures)).Value;
}

/// <summary>What lies over the table, at one moment of a game.</summary>
internal abstract class AuctionContent(string page, Func<Board> play) : OmbrelContent<InGameUiElements>
{
    protected static SkipToken Skip => SkipToken.Always;

    protected override string? Page => page;

    protected override void Fill(IWindow window, InGameUiElements ui, ITranslator texts)
    {
        // Played anew for each filling, so Arrange may change the board without touching another
        // window's.
        var board = play();
        var game = new InGameWindow(board, Players, [new(0)], board.Players[new(0)], Room, Room, Pictures);
        game.LoadAsync(window, ui, texts.GetTranslator<OmbrelText>()).Detach();
        game.SetPlayer(Colors);
        Show().Detach();

        // Runs detached, so Fill returns at the first step that really waits; the steps themselves
        // still follow one another.
        async Task Show()
        {
            await game.ShowPlayers(default, Skip);
            await game.RoundStart(default, Skip);
            foreach (var player in board.Players.Values)
                await game.UpdateCoin(player, default, Skip);
            await Arrange(game, board);
        }
    }

    protected abstract Task Arrange(InGameWindow game, Board board);
}

/// <summary>Three stones are chosen, and the prize would be too much of a good thing.</summary>
internal sealed class BiddingContent() : AuctionContent("Bidding", () => SampleAuction.Tempting(4))
{
    protected override async Task Arrange(InGameWindow game, Board board)
    {
        await game.AuctionStart(default, Skip);
        game.TellBidding([.. Players.Keys]);
        // Not awaited: the stones below would otherwise be selected only after the choice had
        // ended.
        game.Input.Choose(default).Detach();
        // The query is lazy, so each button is asked whether it is interactable after the earlier
        // stones have been selected.
        foreach (var stone in game.Hand.Order.Select(id => game.Hand[id]).Where(stone => stone.Button.Interactable).Take(3))
            stone.Button.Select();
    }
}

/// <summary>
/// The first seat has bid no stones, and seats 2 and 3 are named as still bidding.
/// </summary>
internal sealed class WaitingContent() : AuctionContent("Waiting", () => SampleAuction.Tempting(4))
{
    protected override async Task Arrange(InGameWindow game, Board board)
    {
        board.BidAtAuction(new(0), []);
        await game.AuctionStart(default, Skip);
        game.Bid(new(0), default, Skip);
        game.TellBidding([new(2), new(3)]);
    }
}

/// <summary>All hands are scored.</summary>
internal sealed class CardsContent() : AuctionContent("Cards", () => SampleAuction.Finish(4, isGameOver: false))
{
    protected override async Task Arrange(InGameWindow game, Board board)
    {
        game.Headline.Hide();
        await game.RoundResultWillStart(default, Skip);
        await game.RoundResultStart(default, Skip);
        await game.Counter.Show(default, Skip);
        // The board stopped on reaching its result phase, before its own RoundResult ran, so these
        // are the hands still to be scored.
        var stones = board.Players.Values.SelectMany(player => player.Stones);
        await game.Counter.Update([.. stones.Select(stone => stone.Color)], default, Skip);
        await game.Counter.TellTie(default, Skip);
        foreach (var player in board.Players.Values)
            await game.ShowScoreDelta(player, board.CalculateStoneValues(), default, Skip);
    }
}

internal sealed class OmbrelResultContent : OmbrelContent<OmbrelResultUiElements>
{
    protected override void Fill(IWindow window, OmbrelResultUiElements ui, ITranslator texts)
    {
        new GameScene.Ombrel.Window.ResultWindow(Room, SampleAuction.Finish(4, isGameOver: true), Players, SampleGame.Closing, Colors, Pictures)
            .LoadAsync(window, ui, texts.GetTranslator<UiText>()).Detach();
    }
}

/*
 * Shows windows of an Oskary game at moments that SampleCase has played to. The generic base
 * provides five seats, their chips and the loaded pictures. CaseContent builds the in-game window
 * and replays the steps of a round until a detective thinks; its two heirs only choose whose turn
 * that is. The two result windows take a board played further, to the end of a round or of the
 * game.
 */
using Game;
using Game.Oskary;
using GameScene;
using GameScene.Oskary;
using GameScene.Oskary.Text;
using GameScene.Oskary.Window;
using Ludaro.Engine;
using R3;
using Ui.Text;
using VelkCore;
using VelkUi;
using ZaboCore;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>A window of Oskary with five detectives; this device's user is the first of them.</summary>
internal abstract class OskaryContent<TUi> : WindowContent<TUi>
    where TUi : IWindowUiElements
{
    /// <summary>
    /// Four people and a computer make five seats, the number each board here is played with; a
    /// player id without a seat would fail in the lookup of Players.
    /// </summary>
    protected SampleRoom Room { get; } = new(people: 4, computers: 1);

    protected IReadOnlyDictionary<PlayerId, IPlayer> Players =>
        Room.InGamePlayers!.Index().ToDictionary(seat => new PlayerId(seat.Index), seat => seat.Item);

    protected IReadOnlyDictionary<PlayerId, DetectiveChip> Colors => DetectiveChipExtensions.Choose(Players);

    /// <summary>
    /// Null until Load has finished, so Fill may only run after it.
    /// </summary>
    protected Pictures Pictures { get; private set; } = null!;

    protected override async Task Load(AssetStore assets) =>
        Pictures = (await assets.Load<Pictures>(GameScene.Oskary.AddressableAssets.Pictures)).Value;
}

/// <summary>In the middle of a round, when a detective thinks.</summary>
internal abstract class CaseContent(string page, int chips) : OskaryContent<InGameUiElements>
{
    protected override string? Page => page;

    /// <summary>
    /// The window is given its players, tiles and scores before Show starts, which runs detached
    /// and passes the skip token to each step.
    /// </summary>
    protected override void Fill(IWindow window, InGameUiElements ui, ITranslator texts)
    {
        var (board, skip) = (SampleCase.Until(5, round: 2, chips), SkipToken.Always);
        var game = new InGameWindow(Room, Room, Players, Colors, Pictures);
        game.LoadAsync(window, ui, texts.GetTranslator<OskaryText>()).Detach();
        game.SetPlayer(board);
        game.SetUseTiles(board.AllTiles);
        game.UpdateScore(board);
        Show().Detach();

        async Task Show()
        {
            await game.AlibiStart(board, default, skip);
            await game.UpdateAlibi(0, board, new PlayerId(0), default, skip);
            await game.UpdateAlibi(1, board, new PlayerId(0), default, skip);
            await game.HidePhase(default, skip);
            await game.RoundStart(default, skip);
            // Those who have already declared, and the one who thinks now, have looked at the
            // tiles: with two chips that makes three players.
            foreach (var player in board.PlayerOrder.Take(chips + 1))
                await game.LookTile(player, default, skip);
            game.Line.Show(Players[board.TurnPlayer.Id]);
            await game.TurnStart(board.TurnPlayer.Id, default, skip);
            // Own only if seat 0 is to move, which is this device's user.
            await game.ThinkingStart(board.TurnPlayer.Id, isOwn: board.TurnPlayer.Id.Value == 0, default, skip);
        }
    }
}

/// <summary>
/// The game is played once here just to find the user's place in the order of round 2, and again in
/// Fill. That works because SampleCase uses a fixed seed. If the order were 3, 4, 0, 1, 2, the
/// index 2 would mean two chips lie before the user's turn.
/// </summary>
internal sealed class OwnTurnContent() : CaseContent(
    "Own Turn", SampleCase.Until(5, round: 2, chips: 0).PlayerOrder.Index().First(player => player.Item.Id.Value == 0).Index);

/// <summary>Of the player with the longest name.</summary>
internal sealed class OtherTurnContent() : CaseContent(
    "Other Turn", SampleCase.Until(5, round: 2, chips: 0).PlayerOrder.Index().First(player => player.Item.Id.Value == 3).Index);

/// <summary>
/// The board waits for the set-up of round 2 or later, unless the game has ended before that.
/// </summary>
internal sealed class RoundResultContent : OskaryContent<RoundResultUiElements>
{
    protected override void Fill(IWindow window, RoundResultUiElements ui, ITranslator texts) =>
        new RoundResultWindow(Room, SampleCase.Finish(5, isGameOver: false), Players, Colors, Pictures)
            .LoadAsync(window, ui, texts.GetTranslator<OskaryText>()).Detach();
}

/// <summary>
/// Plays on through all rounds until the board reaches its game result.
/// </summary>
internal sealed class OskaryResultContent : OskaryContent<OskaryResultUiElements>
{
    protected override void Fill(IWindow window, OskaryResultUiElements ui, ITranslator texts)
    {
        new GameScene.Oskary.Window.ResultWindow(Room, SampleCase.Finish(5, isGameOver: true), Players, SampleGame.Closing, Colors, Pictures)
            .LoadAsync(window, ui, texts.GetTranslator<UiText>()).Detach();
    }
}

using Game;
using GameScene;
using Ludaro.Engine;
using Multiplay;
using VelkUi;
using ZaboCore;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>A window of a game that people sit at; this device's user has the first seat.</summary>
/// <param name="create">Makes the match, with all but its table.</param>
internal abstract class MatchContent<TUi, TMatch>(
    GameTitle title, SampleRoom room, Func<GameSetupParams, RoomModel, TMatch> create, string? page = null) : WindowContent<TUi>
    where TUi : IWindowUiElements
    where TMatch : class, IMatch
{
    protected SampleRoom Room => room;

    protected TMatch Match { get; private set; } = null!;

    protected override string? Page => page;

    /// <summary>The seat of this device's user.</summary>
    protected PlayerId Own => Match.MyPlayerIds[0];

    protected virtual GameRule Change(GameRule rule) => rule;

    protected override async Task Load(AssetStore assets)
    {
        var (setup, model) = await SampleGame.Sit(room, title, room.InGamePlayers!, change: Change);
        Match = create(setup, model);
    }
}

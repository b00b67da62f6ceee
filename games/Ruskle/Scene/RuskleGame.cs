using GameScene.Ruskle.Window;

namespace GameScene.Ruskle;

/// <summary>All draw one picture, and one of them doesn't know of what.</summary>
public sealed class RuskleGame() : Game<IGameInputEvent>(GameTitle.Ruskle)
{
    public override void Provide(AssetStore assets)
    {
        AddressableAssets.Provide(assets);
        WindowLayouts.Add(InGameUiElements.Address, InGameLayout.Make);
        WindowLayouts.Add(CanvasUiElements.Address, CanvasLayout.Make);
        WindowLayouts.Add(CategoryVoteUiElements.Address, CategoryVoteLayout.Make);
        WindowLayouts.Add(IntroUiElements.Address, IntroLayout.Make);
        WindowLayouts.Add(TitleVoteUiElements.Address, TitleVoteLayout.Make);
        WindowLayouts.Add(RuskleResultUiElements.Address, GalleryLayout.Make);
    }

    public override IMatch CreateMatch(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections) =>
        new Match(setup, model, connections);

    public override IMainFlow CreateFlow(GameSetupParams setup, ITransition transition) => new MainFlow(setup, transition);

    /// <summary>Who was the impostor lately is one less often, and who was it twice even less.</summary>
    public override TitleSpecificParameter? CreateParameter(IRoomModel room)
    {
        var recent = RuskleRoleMemory.Current.Get(room.RoomId);
        if (room is ILobbyModel lobby)
        {
            var seated = lobby.LobbyPlayerList.CurrentValue.Players.Select(seat => seat.Player.InRoomUniquePlayerId).ToHashSet();
            recent = [.. recent.Where(seated.Contains)];
        }
        return new RuskleTitleSpecificParameter(recent);
    }
}

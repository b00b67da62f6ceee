/*
 * Builds the table for a match: SetTable loads the assets, opens the windows, and then creates the
 * view and, for somebody who plays, the controllers. The windows field is set only there, so
 * TellTimeRanOut has to come later.
 */
using GameScene.Ombrel.Window;

namespace GameScene.Ombrel;

/// <summary>A game of Ombrel with its table.</summary>
public sealed class MainFlow(GameSetupParams setup, ITransition transition) : MainFlow<Match>
{
    private OmbrelWindows windows = null!;

    protected override Match CreateMatch(IRoomModel model, IInGameConnectionFactory connections) => new(setup, model, connections);

    protected override async Task SetTable(ILobbyModel model, IChatModel chatModel)
    {
        var scene = new SceneElements(await LoadScene(AddressableAssets.Scene));
        var components = await Load<ComponentAsset>(AddressableAssets.Component);
        var fx = await Load<FxAsset>(AddressableAssets.Fx);
        var sounds = (await AddressableAssets.LoadSounds()).AddTo(this);
        // Chosen once and given to windows and view, so that a player has the same colour in both.
        var colors = CupColors.Choose(Match.Seats);
        windows = new OmbrelWindows(Match, model, chatModel, colors, await Load<Pictures>(AddressableAssets.Pictures)).AddTo(this);
        await windows.Open(transition);
        new View(Match, scene, components, fx, windows, sounds, colors).AddTo(this);
        // Somebody who only watches has no seat on this device and gets no controller.
        if (Match.MyPlayerIds.Count > 0)
            new ControllerRunner(Match, windows.InGame.Input, windows.Time.CountdownFinished).AddTo(this);
    }

    protected override void TellTimeRanOut(ILobbyModel model, PlayerId? late)
    {
        // Stones still selected decide which of the two texts is shown.
        var hasChosen = windows.InGame.Input.Selecting.CurrentValue.Length > 0;
        Ui.Window.AlertWindow.Open(model, Texts.Of<OmbrelText>().Get(hasChosen ? OmbrelText.TimeOverBid : OmbrelText.TimeOverPass));
    }
}

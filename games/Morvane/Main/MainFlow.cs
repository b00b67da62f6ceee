/*
 * Builds the parts of one game in a fixed order and afterwards only forwards to the match. Setup
 * has to finish before Run is called or Outcome is read, since both go through the match that
 * Setup creates. What is created or loaded on the way is attached to this object, so that it ends
 * together with it.
 */
namespace GameScene.Morvane;

/// <summary>Everything that one game of Morvane needs on this device, from the setting of the table to the record of the result.</summary>
public sealed class MainFlow(UserId userId, GameSetupParams setup, ITransition transition) : DisposableDisposer, IMainFlow
{
    private Match match = null!;

    public Task<(ICommitCommand<PlayRecordStorage>? PlayRecord, GameAchievement[] Achievements)> Outcome => match.Outcome;

    public async Task Setup(ILobbyModel model, IChatModel chatModel, IInGameConnectionFactory inGameConnectionFactory)
    {
        match = new Match(setup, model, inGameConnectionFactory).AddTo(this);
        var scene = await SetTable();
        var components = await Load<ComponentAsset>(AddressableAssets.Component);
        var dice = await Load<DiceAnimationAsset>(AddressableAssets.DiceAnimation);
        var sounds = (await TableSounds.Load()).AddTo(this);
        var windows = (await GameWindows.Open(match, model, transition, CancellationToken.None)).AddTo(this);
        // Comes before the computer players, because both subscribe to the same view events and
        // the order of construction decides the order of subscription.
        new View(match, match.ViewEvents, model, scene, components, dice, windows, windows.Common, sounds).AddTo(this);
        // For somebody who watches the list is empty, and no controller is built.
        if (match.MyPlayerIds.Count > 0)
        {
            new ControllerRunner(
                userId, [.. match.MyPlayerIds], match.ViewEvents, match.InputEvents, windows.InGame,
                windows.Common.Time.CountdownFinished).AddTo(this);
        }
        match.SetupNpcs();
    }

    public Task Run(Observer<InGameFlowEvent> inGameFlowEvent, CancellationToken cancellationToken) =>
        match.Run(inGameFlowEvent, cancellationToken);

    private async Task<SceneElements> SetTable()
    {
        var generator = (await Scene.Load(AddressableAssets.Scene)).AddTo(this);
        var scene = new SceneElements(generator.Instantiate());
        // The instantiated scene is separate from the loaded asset, so it is destroyed by a
        // registration of its own.
        Disposable.Create(scene.Root.Destroy).AddTo(this);
        (await Load<TableAsset>(AddressableAssets.Table)).GetTable.Instantiate(scene.TablePosition.Object);
        return scene;
    }

    private async Task<T> Load<T>(string address)
        where T : class => (await Core.LoadAddressable<T>(address)).AddTo(this).Value;
}

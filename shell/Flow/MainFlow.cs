using Ui.Text;
using UiModel;
using VelkSound;
using Zabo.Misc;

namespace Zabo.Scene;

/// <summary>
/// The whole program: it opens the title, follows the players into a room, from there into games and back, and begins again at the title
/// when the room ends. What fails on the way leads back to the title too.
/// </summary>
public sealed partial class MainFlow
{
    /// <summary>Failures in a row, before the players have seen a title, after which nothing will help.</summary>
    private const int MostFailures = 3;

    private const float SecondsToReadAboutSaves = 5;

    private static CancellationTokenSource ending = new();
    private static Task running = Task.CompletedTask;

    private bool hasToldAboutSaves;

    private readonly MainScene scene;
    private readonly CancellationTokenSource restart;
    private readonly ModelRoot modelRoot = new();
    private readonly ReactiveProperty<int> loadingCounter = new(0);
    private readonly MainFlowOperator mainFlowOperator;

    private DebugEntrance? entrance;

    private MainFlow(MainScene scene, CancellationTokenSource restart, DebugEntrance? entrance)
    {
        (this.scene, this.restart, this.entrance) = (scene, restart, entrance);
        mainFlowOperator = new MainFlowOperator(loadingCounter, modelRoot.DisableInputsCount, scene.Transition) { IsLoading = true };
    }

    /// <summary>Until the program ends. It begins at the title, unless there is an entrance.</summary>
    public static Task Run(DebugEntrance? entrance = null)
    {
        ending = new CancellationTokenSource();
        return running = Run(entrance, ending.Token);
    }

    /// <summary>Leaves whatever goes on, a game too. Done when nothing of it runs any more.</summary>
    public static Task End()
    {
        ending.Cancel();
        return running;
    }

    private static async Task Run(DebugEntrance? entrance, CancellationToken end)
    {
        for (var failures = 0; !end.IsCancellationRequested;)
        {
            using var scene = new MainScene();
            using var restart = CancellationTokenSource.CreateLinkedTokenSource(scene.Lifetime, end);
            var flow = new MainFlow(scene, restart, entrance);
            entrance = null;
            try
            {
                await flow.Start();
                flow.loadingCounter.Where(count => count == 0).Subscribe(_ => failures = 0);
                await flow.RunPasses();
            }
            catch (OperationCanceledException) when (restart.IsCancellationRequested && !scene.Lifetime.IsCancellationRequested)
            {
                // The language has changed, or the program ends.
            }
            catch (ZaboForceFinishException)
            {
                Core.Host.Quit();
                return;
            }
            catch (Exception failure) when (!scene.Lifetime.IsCancellationRequested)
            {
                MainLoop.Current.Report(failure);
                if (!Init.Initialized || ++failures >= MostFailures)
                {
                    await StartError.Show(failure, end);
                    return;
                }
                Static.Repository.Save(new AutoOpenDialog(MessageDialogText.ErrorGeneral, failure.ToResult()));
            }
        }
    }

    /// <summary>Brings in what all passes share, behind the cover.</summary>
    private async Task Start()
    {
        using var boost = Core.LoadBoost();
        Static.Repository.Unwritten = _ => TellAboutSaves().Detach();
        loadingCounter.Subscribe(count =>
        {
            if (count > 0)
                scene.Loading.CloseSoon();
            else
                scene.Loading.Object.Active = false;
        });
        var initializing = Init.Initialize();
        var processing = await MainFlowUiUtil.CreateProcessing(scene.ProcessingRoot.Transform, scene.Lifetime);
        if (!initializing.IsCompleted)
            processing.Show().Detach();
        await initializing;
        processing.Hide(animated: true).Detach();
        InputManager.ControllerConnectFlow = ConnectControllers;
        Static.Repository.Save(new TextSelectEvent((field, token) => KeyboardWindow.Write(modelRoot, field, token)));
        modelRoot.DisableInputsCount.Subscribe(count => scene.Animating.Active = count > 0);
        modelRoot.ProcessingCount.Select(count => count > 0).DistinctUntilChanged().Skip(1).SubscribeToTask(async (isBusy, token) =>
        {
            await Frame.Delay(0.1, token);
            await (isBusy ? processing.Show() : processing.Hide(animated: true));
        }).AddTo(scene);
        await LoadFlatviews();
        LoadBehindTitle().Detach();
        ControllerManageUi.WatchController(modelRoot).AddTo(scene);
        scene.Music.Clip = (await Core.LoadAddressable<SoundClip>("Sound/Bgm/zabo_music_menu", scene.Lifetime)).AddTo(scene).Value;
        scene.Music.Group = Sounds.Bgm.Mixer.Group;
    }

    /// <summary>Once: nobody can do much about a full disk during a game.</summary>
    private async Task TellAboutSaves()
    {
        await Frame.Until(() => loadingCounter.Value == 0, scene.Lifetime);
        if (!hasToldAboutSaves)
            AlertWindow.Open(modelRoot, AlertText.NotSaved, SecondsToReadAboutSaves);
        hasToldAboutSaves = true;
    }

    /// <summary>What the title can do without, so that it comes sooner.</summary>
    private async Task LoadBehindTitle()
    {
        var preloads = new PreloadWindowResourceLoader();
        Static.Repository.Save(new CombineWindowResourceLoader(preloads, new DefaultWindowResourceLoader()).AddTo(scene));
        await loadingCounter.FirstAsync(count => count == 0, scene.Lifetime);
        await Init.LoadEmotes();
        foreach (var address in Layouts.Addresses)
        {
            await Frame.Delay(0.05, scene.Lifetime);
            await preloads.Preload(address);
        }
    }

    private static async Task LoadFlatviews()
    {
        if (Static.Repository.TryLoad(Tag<GameFlatviewCache>.Type, out var old))
            old.Dispose();
        var fronts = new GameFlatviewCache();
        await fronts.Load(TextManager.Language);
        Static.Repository.Save(fronts);
    }

    /// <summary>Shows the choice of controllers above everything else, whatever holds the inputs back.</summary>
    private async Task<(ControllerId[] Ids, bool IsBack)> ConnectControllers(IControllerConnectOptions options)
    {
        var window = await modelRoot.OpenWhenPossible(
            new ControllerConnectWindow(modelRoot, options), WindowLayer.Controllers, scene.Lifetime);
        using (modelRoot.ReduceDisableInputs())
            await window.OnCloseAsync();
        return (window.View.ControllerIds, window.View.ClickBack);
    }
}

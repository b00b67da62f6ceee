namespace Ui.Window;

/// <summary>Frames the shelf of games with the name of the program and its version, and catches flicks along the shelf.</summary>
public sealed class MenuBaseWindow(ITitleModel model, ReadOnlyReactiveProperty<GameTitleInfo> boxInfo)
    : DisposableDisposer, IWindowView<MenuBaseUiElements, UiText>, INoBarrier
{
    private MenuBaseUiElements ui = null!;

    public FlickDetector FlickDetector { get; private set; } = null!;

    public Task<IEventReceiver?> LoadAsync(IWindow window, MenuBaseUiElements elements, ICategoryTranslator<UiText> translator)
    {
        ui = elements;
        boxInfo.SubscribeToTask(window.Root.GetOrAdd<UiGroup>().OpenBoxDetailUiAnimation).AddTo(this);
        model.OnlineRegion.Subscribe(region =>
        {
            var version = translator.Get(UiText.Version, ZaboCore.Version.MatchingVersion());
            ui.Version.Text = region == null ? version : $"{version} ({OnlineServerRegionText.GetName(translator, region)})";
        }).AddTo(this);
        var cover = new SceneObject("FlickCover", ui.Root, ui: true);
        cover.Rect.Fill();
        FlickDetector = cover.Add<FlickDetector>();
        ui.Logo.Setup();
        return Task.FromResult<IEventReceiver?>(null);
    }

    /// <summary>The lobby has no room for the logo.</summary>
    public void SetState(IOutGameMenuState? state) => ui.Logo.Root.Active = state is not LobbyState;
}

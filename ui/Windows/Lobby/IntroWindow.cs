using System.Numerics;

namespace Ui.Window;

/// <summary>Says during the opening of a game whose turn it is, so that a shared device can be handed over.</summary>
/// <param name="enabled">False where nobody has to be told, as only one person plays here.</param>
public sealed class IntroWindow(bool enabled) : DisposableDisposer, IWindowView<IntroUiElements, UiText>, INoBarrier
{
    private IntroUiElements ui = null!;
    private ICategoryTranslator<UiText> texts = null!;

    public Task<IEventReceiver?> LoadAsync(IWindow window, IntroUiElements elements, ICategoryTranslator<UiText> translator)
    {
        (ui, texts) = (elements, translator);
        Hide();
        return Task.FromResult<IEventReceiver?>(null);
    }

    /// <summary>Nobody hides the banner.</summary>
    public void Show(IPlayer? player)
    {
        ui.Root.Active = enabled && player != null;
        if (!enabled || player == null)
            return;
        ui.Text.Text = texts.Get(UiText.InGameYourTurnGuest, player.Name);
        ui.Icon.Icon = UserIcon.Get(player.Icon, player.Color);
        ui.Indicator.Set(player);
        var place = ui.Text.Transform;
        place.LocalPosition = new Vector3(place.LocalPosition.X, ui.Indicator.Enabled ? ui.DefaultTextY : 0, 0);
    }

    public void Hide() => ui.Root.Active = false;
}

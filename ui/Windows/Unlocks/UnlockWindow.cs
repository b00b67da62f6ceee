/*
 * Carries the shared life of an unlock notice: loaded hidden, popped up with a sound, held, then
 * slid away. LoadAsync must come first, as it stores the elements and translator that the rest
 * relies on. Setup turns the light on its own loop, independent of Show, which can run repeatedly,
 * once per item.
 */
using System.Numerics;

namespace Ui.Window;

/// <summary>A notice over the lobby about something won: it pops up, can be read for a while, and leaves to the right.</summary>
public abstract class UnlockWindow<TUi> : DisposableDisposer, IWindowView<TUi, UiText>, INoBarrier
    where TUi : class, IWindowUiElements, IUnlockItemUiElements
{
    private const float PopSeconds = 0.4f;
    private const float ShownSeconds = 4;
    private const float LeaveSeconds = 0.5f;
    private const float Away = 500;
    private const float DegreesInSecond = 30;

    protected TUi Ui { get; private set; } = null!;

    protected ICategoryTranslator<UiText> Translator { get; private set; } = null!;

    public Task<IEventReceiver?> LoadAsync(IWindow window, TUi ui, ICategoryTranslator<UiText> translator)
    {
        (Ui, Translator) = (ui, translator);
        ui.Root.Active = false;
        return Task.FromResult<IEventReceiver?>(null);
    }

    /// <summary>Lets the light behind the picture turn until it is cancelled.</summary>
    public void Setup(CancellationToken cancellationToken) => TurnLight(cancellationToken).Detach();

    protected async Task Show(Se se, CancellationToken cancellationToken)
    {
        var notice = Ui.NoticeRoot.Rect;
        // An earlier notice ended 500 units to the right, so the position is put back before the
        // root becomes visible.
        notice.AnchoredPosition = Ui.DefaultPosition;
        SoundHolder.Play(se);
        Ui.Root.Active = true;
        // Each Pop sets its scale to zero before its first wait, so nothing appears at full size.
        // The delays overlap: the light ends last, at 0.3 + 0.4 = 0.7 seconds, and only then do
        // the 4 seconds of reading begin.
        await Task.WhenAll(
            Pop(notice, 0, cancellationToken), Pop(Ui.IconRoot, 0.2f, cancellationToken), Pop(Ui.Light, 0.3f, cancellationToken));
        await Frame.Delay(ShownSeconds, cancellationToken);
        await notice.SlideTo(Ui.DefaultPosition + new Vector2(Away, 0), LeaveSeconds, Ease.InBack, cancellationToken);
        Ui.Root.Active = false;
    }

    private static async Task Pop(Transform item, float delay, CancellationToken cancellationToken)
    {
        item.LocalScale = Vector3.Zero;
        await Frame.Delay(delay, cancellationToken);
        await item.ScaleTo(1, PopSeconds, Ease.OutBack, cancellationToken);
    }

    private async Task TurnLight(CancellationToken cancellationToken)
    {
        while (Ui.Light.Exists)
        {
            // Scaling by the frame time keeps the speed at 30 degrees a second at any frame rate,
            // a full turn in 12 seconds.
            Ui.Light.LocalEuler -= new Vector3(0, 0, DegreesInSecond * Core.DeltaTime);
            await Frame.Next(cancellationToken);
        }
    }
}

using Ui.Text;

namespace GameScene.Ferrow;

/// <summary>Which of the four ways a controller works in; the usual one is quieter.</summary>
public sealed class ControlTypeUiElements(UiMapper mapper) : ElementSet(mapper)
{
    /// <summary>It stays within its card.</summary>
    private const float Largest = 1.07f;

    public VelkText Text { get; } = mapper.Get<VelkText>("./Text");
    public VelkImage Base { get; } = mapper.Get<VelkImage>("./Base");

    /// <summary>Shows a player's way until that is disposed.</summary>
    /// <param name="isLasting">It has a place of its own; otherwise it is there only for a moment after each change.</param>
    public IDisposable Follow(
        ReadOnlyReactiveProperty<FerrowControllerControlType> type, ICategoryTranslator<FerrowText> text, bool isLasting)
    {
        var isFirst = true;
        return type.SubscribeToTask(async (chosen, token) =>
        {
            var (name, color) = chosen switch
            {
                FerrowControllerControlType.DefaultNormal => (FerrowText.ControllerControlTypeNormalA, Palette.Mist),
                FerrowControllerControlType.DefaultSwap => (FerrowText.ControllerControlTypeNormalB, Color.Hex("9CD3F5")),
                FerrowControllerControlType.QuickNormal => (FerrowText.ControllerControlTypeQuickA, Color.Hex("FFC98A")),
                FerrowControllerControlType.QuickSwap => (FerrowText.ControllerControlTypeQuickB, Color.Hex("A8E0A2")),
                _ => throw new ArgumentOutOfRangeException(nameof(type), chosen, null),
            };
            Text.Text = isLasting ? Texts.Of<UiText>().Get(UiText.LabelAndValue, text.Get(FerrowText.ControlTypeTitle), text.Get(name)) : text.Get(name);
            Base.Color = color;
            Root.Transform.LocalScale = Vector3.One;
            var isUsual = chosen == FerrowControllerControlType.DefaultNormal;
            Root.Active = isLasting || !isFirst || !isUsual;
            if (!isFirst && !isUsual)
                await Pulse(token);
            isFirst = false;
            if (isLasting)
                return;
            await Tween.Wait(2, token);
            Root.Active = false;
        });
    }

    private async Task Pulse(CancellationToken token)
    {
        var root = Root.Transform;
        await root.ScaleTo(Largest, 0.1f, Ease.OutExpo, token);
        await root.ScaleTo(1.03f, 0.4f, Ease.OutSine, token);
        await root.ScaleTo(Largest, 0.4f, Ease.OutSine, token);
        await root.ScaleTo(1, 0.3f, Ease.OutQuart, token);
    }
}

/*
 * Shows the logo that fits the language, with the version, and keeps it moving. LoadAsync stores
 * the elements first, because the two loops it then starts read them. Both loops are detached and
 * endless, so the lifetime token of the logo is what stops them. Bounce changes the vertical scale
 * of five letters, and Follow reads the scale of the second one to carry the figure that sits on
 * it.
 */
namespace Ui.Window;

/// <summary>The logo of the title, whose letters stretch now and then.</summary>
public sealed class TitleWindow : DisposableDisposer, IWindowView<TitleUiElements, UiText>, INoBarrier
{
    private const float Stretch = 0.4f;

    private TitleUiElements ui = null!;

    public Task<IEventReceiver?> LoadAsync(IWindow window, TitleUiElements elements, ICategoryTranslator<UiText> translator)
    {
        ui = elements;
        ui.Version.Text = translator.Get(UiText.Version, ZaboCore.Version.DisplayVersion());
        var language = LanguageMemo.Language;
        ui.TypeJa.Active = language == Language.Japanese;
        // On for any language but the two Chinese ones, so Japanese shows this together with
        // TypeJa.
        ui.TypeEn.Active = language is not (Language.SimplifiedChinese or Language.TraditionalChinese);
        ui.TypeZhCn.Active = language == Language.SimplifiedChinese;
        ui.TypeZhTw.Active = language == Language.TraditionalChinese;
        Bounce(ui.Logo.Lifetime).Detach();
        Follow(ui.Logo.Lifetime).Detach();
        return Task.FromResult<IEventReceiver?>(null);
    }

    private async Task Bounce(CancellationToken token)
    {
        SceneObject[] letters = [ui.LogoA, ui.LogoB, ui.LogoC, ui.LogoD, ui.LogoE];
        // Adds to the wait inside the loop: the first round starts after 3 seconds, later ones 1.5
        // seconds after the slowest letter has come to rest.
        await Tween.Wait(1.5f, token);
        while (true)
        {
            await Tween.Wait(1.5f, token);
            await Task.WhenAll(letters.Select(letter => Bounce(letter.Transform, token)));
        }
    }

    /// <summary>
    /// A random delay below 0.12 seconds keeps the letters out of step. Three stretches of 0.4
    /// seconds up and 0.4 down then take 2.4 seconds, each to a height from 1.08 to just under
    /// 1.18, and end at 1 again.
    /// </summary>
    private static async Task Bounce(Transform letter, CancellationToken token)
    {
        var random = Core.Host.Random;
        await Tween.Wait(random.NextSingle() * 0.12f, token);
        for (var i = 0; i < 3; i++)
        {
            var high = 1.08f + random.NextSingle() * 0.1f;
            await Tween.Run(1, high, Stretch, Ease.OutSine, Put, token);
            await Tween.Run(high, 1, Stretch, Ease.OutSine, Put, token);
        }

        void Put(float scale) => letter.LocalScale = letter.LocalScale with { Y = scale };
    }

    /// <summary>One figure sits on the second letter.</summary>
    private async Task Follow(CancellationToken token)
    {
        var (figure, letter) = (ui.LogoF.Transform, ui.LogoB.Rect);
        // The resting height is read once, before the loop moves the figure; otherwise the offsets
        // would add up from frame to frame.
        var (floor, height) = (figure.LocalPosition.Y, letter.SizeDelta.Y);
        while (true)
        {
            await Frame.LastUpdate(token);
            // With a letter 100 high and stretched to 1.1, the figure rises by 0.1 * 100 * 0.65 =
            // 6.5 above its floor.
            figure.LocalPosition = figure.LocalPosition with { Y = floor + (letter.LocalScale.Y - 1) * height * 0.65f };
            figure.LocalScale = letter.LocalScale;
        }
    }
}

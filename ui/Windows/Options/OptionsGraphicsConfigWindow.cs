/*
 * Edits the drawing settings on a copy. Three states are kept apart: stored is what the repository
 * gave, before is what counts as unchanged, and specific takes the player's choices. Each choice
 * renames the back button by comparing specific with before, and Save commits the difference on
 * the way back or on disposal. A window size made by dragging needs care, as it is shown but was
 * never chosen.
 */
using System.Globalization;

namespace Ui.Window;

/// <summary>How this device draws. The player changes a copy, which is stored, and so applied, when the page goes.</summary>
public sealed class OptionsGraphicsConfigWindow(ITitleModel model) : OptionsWindowBase(model)
{
    /// <summary>
    /// Goes into MaxFps like a real rate, and is offered where the resolution can be changed.
    /// </summary>
    private const int NoLimit = -1;

    public override ListType OptionListType => ListType.Element;

    private static Vector2Int SizeOfWindow => new((int)Core.Host.Screen.Size.X, (int)Core.Host.Screen.Size.Y);

    protected override Task<IEventReceiver?> DoLoadAsync(
        IWindow window, OptionsUiElements ui, ICategoryTranslator<UiText> translator)
    {
        var platform = PlatformUtil.GetPlatform();
        var stored = Static.Repository.LoadOrDefault(Tag<ZaboDeviceSpecific>.Type, () => ZaboDeviceSpecific.Default);
        // A default resolution means that none was chosen. The nearest supported one is then just
        // shown; before keeps the default, so opening the page isn't a change.
        var (before, size) = (stored.DeepCopy(), stored.Resolution == default ? ZaboDeviceSpecific.GetNearestSupportResolution() : stored.Resolution);
        // Set when a windowed game has another size than the settings say: with 1280x720 stored
        // and a window of 1400x800 it is 1400x800. Otherwise it stays default, which means not
        // dragged.
        var dragged = stored.WindowMode == ZaboWindowMode.Windowed && SizeOfWindow != size ? SizeOfWindow : default;
        // The real size becomes the starting point, so the page opens without a change, while
        // picking the stored 1280x720 again counts as one.
        if (dragged != default)
            before.Resolution = size = dragged;
        // Copied after the dragged size is in, or the two would differ from the start.
        var specific = before.DeepCopy();
        SetFrame(window, translator, translator.Get(UiText.MenuGraphicsConfig), Save);
        Disposable.Create(() => Save().Detach()).AddTo(this);
        ui.ElementList.View.Enabled = false;
        List<OptionButton> buttons = [];
        using (var rows = ui.ElementList.Edit())
        {
            Add(
                UiText.MenuConfigQuality,
                [
                    (translator.Get(UiText.MenuConfigQualityLow), ZaboQualitySettings.Low),
                    (translator.Get(UiText.MenuConfigQualityMedium), ZaboQualitySettings.Medium),
                    (translator.Get(UiText.MenuConfigQualityHigh), ZaboQualitySettings.High),
                ],
                specific.QualitySettings, value => specific.QualitySettings = value);
            Add(UiText.MenuConfigFps, FrameRates(platform, translator), specific.MaxFps, value => specific.MaxFps = value);
            if (PlatformUtil.EnableChangeResolution(platform))
            {
                (string Text, ZaboWindowMode Value)[] modes =
                [
                    (translator.Get(UiText.MenuConfigWindowModeWindowed), ZaboWindowMode.Windowed),
                    (translator.Get(UiText.MenuConfigWindowModeWindowedFullScreen), ZaboWindowMode.WindowedFullScreen),
                    (translator.Get(UiText.MenuConfigWindowModeFullScreen), ZaboWindowMode.FullScreen),
                ];
                Add(UiText.MenuConfigWindowMode, modes, specific.WindowMode, value => specific.WindowMode = value, showTitle: false);
                // Must be taken right after the window mode row is added, while that is still the
                // last button.
                var shown = buttons[^1];

                // A key switches it, too.
                Static.Repository.GetObservable(Tag<ZaboDeviceSpecific>.Type).Subscribe(now =>
                {
                    // Set on both sides, so a switch from outside isn't taken for the player's
                    // change. It also replaces a mode picked here but not yet applied.
                    specific.WindowMode = before.WindowMode = (now.Value ?? ZaboDeviceSpecific.Default).WindowMode;
                    shown.Current = Array.FindIndex(modes, choice => choice.Value == specific.WindowMode);
                    shown.UpdateText(translator);
                    NameBack();
                }).AddTo(this);
                // Takes size and not specific.Resolution, which may still be default and would
                // match no choice.
                Add(
                    UiText.MenuConfigResolution, Resolutions(size), size, value => specific.Resolution = value, showTitle: false);
                Add(UiText.MenuConfigVSync, OptionsRows.OnOff(translator), specific.VSync, value => specific.VSync = value);
            }

            void Add<T>(UiText title, (string Text, T Value)[] choices, T current, Action<T> set, bool showTitle = true) =>
                buttons.Add(rows.AddChoice(
                    title, choices, current,
                    value =>
                    {
                        set(value);
                        // Comes after set, because the label depends on the value just written:
                        // choosing the old value again turns Apply back into Back.
                        NameBack();
                    },
                    showTitle));
        }
        var receiver = CreateReceiver(window, ui.ElementList);
        OptionSelector.SetupInOption(this, window, Model, translator, receiver, [.. buttons]);
        return Task.FromResult<IEventReceiver?>(receiver);

        void NameBack() => ui.Back.Text = translator.Get(HasChanged() ? UiText.ButtonApply : UiText.ButtonBack);

        bool HasChanged() => ZaboDeviceSpecific.Diff(specific, before);

        async Task Save()
        {
            if (!HasChanged())
                return;
            var (last, next) = (before, specific.DeepCopy());
            // Moved on before the first wait, so the save on disposal sees no change while this
            // one is still writing. The old state lives on in last.
            before = specific.DeepCopy();

            // A size that nobody has chosen isn't kept, and one that is chosen again must be seen to be another.
            if (dragged != default && next.Resolution == dragged)
                next.Resolution = stored.Resolution;
            else if (dragged != default)
                await Static.Repository.Commit(Command.Save(last));
            // With 1280x720 stored and a window dragged to 1400x800, picking 1280x720 commits
            // 1400x800 first and then 1280x720; alone, the second would equal what is stored. If
            // just the quality was changed, one commit keeps 1280x720 as the resolution.
            await Static.Repository.Commit(Command.Save(next));
        }
    }

    private static (string Text, int Value)[] FrameRates(Platform platform, ICategoryTranslator<UiText> translator)
    {
        // 30 and 60 are offered on all platforms; the others depend on what the platform allows.
        List<(string Text, int Value)> rates = [("30", 30), ("60", 60)];
        if (PlatformUtil.Enable120Fps(platform))
            rates.Add(("120", 120));
        if (PlatformUtil.EnableChangeResolution(platform))
            rates.Add((translator.Get(UiText.MenuConfigFpsUnlimited), NoLimit));
        return [.. rates];
    }

    /// <param name="present">Also one that the window was dragged to.</param>
    private static (string Text, Vector2Int Value)[] Resolutions(Vector2Int present)
    {
        (string Text, Vector2Int Value)[] known = [.. ZaboDeviceSpecific.SupportedResolutions.Select(row =>
            (string.Create(CultureInfo.InvariantCulture, $"{row.Size.X}x{row.Size.Y}({row.Aspect})"), row.Size))];
        // A size outside the supported list, such as 1400x800, is put first without an aspect, so
        // the row has a choice that matches the present one.
        return Array.Exists(known, row => row.Value == present)
            ? known
            : [(string.Create(CultureInfo.InvariantCulture, $"{present.X}x{present.Y}"), present), .. known];
    }
}

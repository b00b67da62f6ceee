/*
 * Gathers the scene objects that a menu animation moves and fixes their order: title first, then
 * buttons or list rows, then the way back. CommonUiAnimation walks Elements to place, show or hide
 * them, and runs the three extra delegates for whatever a window moves besides. Title and back are
 * held as given, while the buttons come from a delegate that runs at each read.
 */
using Ui.UiElements;

namespace Ui;

/// <summary>The parts of a menu that come and go one after the other: its title, its buttons, its way back.</summary>
public sealed class AnimationUiElements
{
    private readonly SceneObject? title;
    private readonly SceneObject? back;
    private readonly Func<IEnumerable<SceneObject>>? buttons;

    public AnimationUiElements(TitleComponentUiElements title, KeymapTextButtonUiElements back, TextButtonUiElements[] buttons)
        : this(buttons, back) => this.title = title.Root;

    public AnimationUiElements(TextButtonUiElements[] buttons, KeymapTextButtonUiElements back)
    {
        this.back = back.Root;
        // Runs at each read of Elements, so a button switched on or off later is taken in or left
        // out then; null entries are skipped.
        this.buttons = () => buttons.Select(button => button?.Root).OfType<SceneObject>().Where(button => button.Active);
    }

    public AnimationUiElements(KeymapTextButtonUiElements back) => this.back = back.Root;

    public AnimationUiElements(SceneObject[] elements) => buttons = () => elements;

    private AnimationUiElements(SceneObject title, SceneObject back, Func<IEnumerable<SceneObject>> buttons) =>
        (this.title, this.back, this.buttons) = (title, back, buttons);

    /// <summary>What a window moves besides.</summary>
    public Action ResetExtra { get; set; } = () => { };

    public Func<SkipToken, CancellationToken, Task> ShowExtra { get; set; } = (_, _) => Task.CompletedTask;

    public Func<SkipToken, CancellationToken, Task> HideExtra { get; set; } = (_, _) => Task.CompletedTask;

    public IReadOnlyList<SceneObject> Elements =>
        [.. new[] { title }.OfType<SceneObject>(), .. buttons?.Invoke() ?? [], .. new[] { back }.OfType<SceneObject>()];

    /// <summary>With the rows of a list that are in sight, from the top.</summary>
    public static AnimationUiElements Create<T>(TitleComponentUiElements title, KeymapTextButtonUiElements back, UiList<T> list)
        where T : class, IMappedObject
    {
        list.View.Stop();
        // The index in Elements sets the delay of a slide, so the rows are sorted from the top:
        // after the title at 0 s, rows at heights 300, 200 and 100 start at 0.03, 0.06 and 0.09 s.
        return new(title.Root, back.Root, () =>
            list.InSight.Select(entry => entry.Row.Mapper.Root).OrderByDescending(row => row.Transform.Position.Y));
    }
}

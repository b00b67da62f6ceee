/*
 * Pops an explanation in, keeps it for a time and takes it away. The static methods work on any
 * object and keep no record of who showed it. The instance Show numbers its calls in shown, so
 * that only the latest may take the text away, and keeps the running departure in leaving. Its
 * duration counts from when the text has popped in.
 */
namespace GameScene;

/// <summary>Explains a situation for a while. The static forms do the same with any other object.</summary>
public sealed class DescriptionUiElements : LabelElementSet
{
    private const float Seconds = 0.4f;

    private int shown;
    private Task leaving = Task.CompletedTask;

    public DescriptionUiElements(UiMapper mapper)
        : base(mapper)
    {
        Text.VerticalAlignment = VerticalAlignment.Middle;
    }

    public static async Task Show(
        SceneObject root, float duration, CancellationToken cancellationToken = default, SkipToken skipToken = default)
    {
        await ShowOnly(root, cancellationToken, skipToken);
        await Tween.Wait(duration, cancellationToken, skipToken);
        await HideOnly(root, cancellationToken, skipToken);
    }

    /// <summary>
    /// An active object counts as shown, even while it is still growing, and isn't popped in again.
    /// </summary>
    public static Task ShowOnly(SceneObject root, CancellationToken cancellationToken = default, SkipToken skipToken = default) =>
        root.Active ? Task.CompletedTask : root.PopIn(Seconds, Ease.OutBack, cancellationToken, skipToken);

    public static Task HideOnly(SceneObject root, CancellationToken cancellationToken = default, SkipToken skipToken = default) =>
        root.Active ? root.PopOut(Seconds, cancellationToken, skipToken) : Task.CompletedTask;

    public static void HideSoon(SceneObject root) => root.Active = false;

    public Task Show(CancellationToken cancellationToken = default, SkipToken skipToken = default) =>
        Show(2.5f, cancellationToken, skipToken);

    /// <summary>What is said meanwhile stays for its own time, also when this is just going.</summary>
    public async Task Show(float duration, CancellationToken cancellationToken = default, SkipToken skipToken = default)
    {
        // If a second call of 2.5 seconds comes one second after the first, the first wakes to
        // find own 1 against shown 2 and does nothing; the second takes the text away at about 3.5
        // seconds.
        var own = ++shown;
        // A text that is just shrinking is still active, so ShowOnly would leave it at its reduced
        // size. Deactivating it makes ShowOnly pop it in afresh.
        if (!leaving.IsCompleted)
            HideSoon();
        await ShowOnly(Root, cancellationToken, skipToken);
        await Tween.Wait(duration, cancellationToken, skipToken);
        if (own == shown && Root.Active)
            await (leaving = Leave(own, cancellationToken, skipToken));
    }

    public void HideSoon() => HideSoon(Root);

    private async Task Leave(int own, CancellationToken cancellationToken, SkipToken skipToken)
    {
        // PopOut would go on scaling and then deactivate the object even after a newer Show. Here
        // each step checks the number first.
        await Tween.Run(1, 0, Seconds, Ease.InBack, Shrink, cancellationToken, skipToken);
        if (own == shown)
            HideSoon();

        void Shrink(float scale)
        {
            if (own == shown)
                Root.Transform.LocalScale = new Vector3(scale);
        }
    }
}

/// <summary>The same for a text that is made as small as it takes.</summary>
public sealed class RichBestFitDescriptionUiElements : LabelElementSet
{
    public RichBestFitDescriptionUiElements(UiMapper mapper)
        : base(mapper)
    {
        (Text.VerticalAlignment, Text.RichBestFit) = (VerticalAlignment.Middle, true);
    }
}

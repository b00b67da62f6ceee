
/*
 * Slides the answer buttons and the back button in from 90 units below their places, and out
 * again. Show notes where each one belongs and Hide works from that list, so Hide moves nothing
 * before the first Show.
 */
namespace GameScene;

/// <summary>Answers rise from below the screen, one after the other, and sink again.</summary>
internal sealed class AnswerAnimation(AnswersUiElements ui)
{
    private const float Stagger = 0.03f;

    private static readonly Vector2 Below = new(0, -90);

    /// <summary>
    /// Read once, before anything moves: after Hide the back button stands below its place, and
    /// reading it then would push it lower with each question.
    /// </summary>
    private readonly Vector2 backHome = ui.Back.LayoutRect.AnchoredPosition;
    private (RectTransform Rect, Vector2 Home)[] rising = [];

    public Task Show(RectTransform[] buttons, CancellationToken cancellationToken, SkipToken skipToken)
    {
        rising = [.. buttons.Select(button => (button, button.AnchoredPosition)), (ui.Back.LayoutRect, backHome)];
        foreach (var (rect, home) in rising)
            rect.AnchoredPosition = home + Below;
        return Move(Vector2.Zero, 0.4f, Ease.OutBack, cancellationToken, skipToken);
    }

    /// <summary>Quickly: what comes next only begins then.</summary>
    public Task Hide(CancellationToken cancellationToken, SkipToken skipToken) =>
        Move(Below, 0.12f, Ease.InBack, cancellationToken, skipToken);

    private Task Move(Vector2 away, float seconds, Ease ease, CancellationToken cancellationToken, SkipToken skipToken)
    {
        // The back button is last in the list: with three answers it starts after 3 * 0.03 = 0.09
        // seconds, so Hide takes 0.21 in all.
        return Task.WhenAll(rising.Select((answer, i) => Slide(answer.Rect, answer.Home + away, i * Stagger)));

        async Task Slide(RectTransform rect, Vector2 place, float delay)
        {
            await Tween.Wait(delay, cancellationToken, skipToken);
            await rect.SlideTo(place, seconds, ease, cancellationToken, skipToken);
        }
    }
}

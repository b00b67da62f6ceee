using System.Numerics;

namespace Ludaro.Engine;

/// <summary>
/// Knows presses that were meant for something before. Whoever presses the same key or place twice in a row doesn't answer what the first
/// press has brought; and what appears by itself must be there for a moment before anybody can mean it.
/// </summary>
public sealed class HastyPresses(MainLoop loop, Screen screen)
{
    /// <summary>
    /// For what only the games know: so long after an answer its player awaits the next question, which then doesn't appear by itself, and
    /// others who wanted to answer the same one still press.
    /// </summary>
    public const float SecondsToFollow = 1;

    /// <summary>Nobody sees something new and answers it sooner.</summary>
    private const float SecondsToSee = 0.3f;

    /// <summary>Between presses that are one to whoever makes them.</summary>
    private const float QuickSeconds = 0.6f;

    /// <summary>Of the picture's height.</summary>
    private const float SamePlace = 0.06f;

    /// <summary>The latest of each device: what others press meanwhile changes nothing.</summary>
    private readonly Dictionary<object, Press> presses = [];
    private Press? latest;

    /// <summary>How long nobody can mean what appears by itself now: longer while somebody presses again and again.</summary>
    public float SecondsToNotice => presses.Values.Any(press => Now < press.Time + QuickSeconds) ? QuickSeconds : SecondsToSee;

    private double Now => loop.Time.Elapsed;

    /// <param name="with">The device.</param>
    /// <param name="place">Of a pointer, in pixels; the same for each confirming key, and none for a key that leads elsewhere.</param>
    public void Note(object with, Vector2? place)
    {
        presses.Remove(with, out var last);
        latest = null;
        if (place is not { } here)
            return;
        var isSame = last != null && Vector2.Distance(here, last.Place) < SamePlace * screen.Size.Y;
        var began = isSame && Now < last!.Time + QuickSeconds ? last.Began : Now;
        var paused = isSame && Now < last!.Time + SecondsToSee ? last.Paused : Now;
        presses[with] = latest = new Press(Now, here, began, paused);
    }

    /// <summary>Whether the latest press came too soon to answer a question.</summary>
    public bool IsHasty(double askedAt) => latest is { } press && press.Time > press.Began && askedAt >= press.Began
        && press.Paused < askedAt + SecondsToSee && press.Time < askedAt + QuickSeconds;

    /// <param name="Began">When the first of the latest quick presses was made.</param>
    /// <param name="Paused">The first since a pause in which something new could be seen.</param>
    private sealed record Press(double Time, Vector2 Place, double Began, double Paused);
}

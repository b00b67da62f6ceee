using System.Numerics;

namespace Ludaro.Engine;

/// <summary>
/// Knows presses that were meant for something before. The second half of a double press doesn't answer what the first one has brought, what
/// appears by itself must be there for a moment before anybody can mean it, and a friend who presses late doesn't answer the next question.
/// Whoever answers question after question in a quick rhythm loses nothing.
/// </summary>
public sealed class HastyPresses(MainLoop loop, Screen screen)
{
    /// <summary>
    /// So long after an answer its player awaits the next question, which then doesn't appear by itself, and others who wanted to answer the
    /// same one still press.
    /// </summary>
    public const float SecondsToFollow = 1;

    /// <summary>Nobody sees something new and answers it sooner.</summary>
    private const float SecondsToSee = 0.3f;

    /// <summary>Whoever awaits a question answers it sooner, but not before it is there.</summary>
    private const float SecondsToExpect = 0.1f;

    /// <summary>Only a double press is so quick; a rhythm of answers has four in a second at most.</summary>
    private const float DoubleSeconds = 0.22f;

    /// <summary>Between presses of somebody who presses again and again.</summary>
    private const float QuickSeconds = 0.6f;

    /// <summary>A screen that somebody's answer has brought is there by then.</summary>
    private const float SecondsToChange = 3;

    /// <summary>Of the picture's height.</summary>
    private const float SamePlace = 0.06f;

    /// <summary>The latest of each device.</summary>
    private readonly Dictionary<object, Press> presses = [];
    private Press? latest;

    /// <summary>How long nobody can mean what appears by itself now: longer while somebody presses again and again.</summary>
    public float SecondsToNotice =>
        presses.Values.Any(press => press.Place != null && Now < press.Time + QuickSeconds) ? QuickSeconds : SecondsToSee;

    /// <summary>With what somebody has pressed last.</summary>
    public object? LatestDevice => latest?.With;

    /// <summary>How often presses are held back only because something has just appeared.</summary>
    public int Holds { get; set; }

    private double Now => loop.Time.Elapsed;

    /// <param name="with">The device.</param>
    /// <param name="place">Of a pointer, in pixels; one of its own for each key that does something, and none for a direction.</param>
    public void Note(object with, Vector2? place)
    {
        var last = presses.GetValueOrDefault(with);
        var isSame = place is { } here && last?.Place is { } there && Vector2.Distance(here, there) < SamePlace * screen.Size.Y;
        var isDouble = isSame && Now < last!.Time + DoubleSeconds;
        var isMeaningless = isSame && Now < last!.Time + QuickSeconds && last.Answered < last.Time;
        var before = isDouble || isMeaningless ? last!.Before : last?.Time ?? double.MinValue;
        presses[with] = latest = new Press(with, Now, place, before, last?.Answered ?? double.MinValue)
        {
            Began = isDouble ? last!.Began : Now,
            Repeated = isSame && Now < last!.Time + QuickSeconds ? last.Time : null,
        };
    }

    /// <summary>A pointer clicks when it is let go: that is the latest press then, whatever others have pressed meanwhile.</summary>
    public void NoteRelease(object with) => latest = presses.GetValueOrDefault(with, latest!);

    /// <summary>The latest press has answered something: whoever made it awaits what comes next.</summary>
    public void NoteAnswer()
    {
        if (latest != null)
            presses[latest.With] = latest = latest with { Answered = Now };
    }

    /// <summary>Whether the latest press repeats one that was made for something else, too soon to answer a question.</summary>
    public bool IsHasty(double askedAt)
    {
        if (latest is not { } press)
            return false;
        if (press.Time > press.Began)
            return askedAt >= press.Began && press.Time < askedAt + QuickSeconds;
        return askedAt >= press.Repeated && press.Time < askedAt + (press.Awaits(askedAt) ? SecondsToExpect : QuickSeconds);
    }

    /// <summary>The same for a key, which needs no aim: whether whoever made it can't have seen what has appeared.</summary>
    /// <param name="isForAll">Everybody may press it, so that somebody else's answer may have brought it.</param>
    public bool IsBlind(double askedAt, bool isForAll)
    {
        // Whoever has used the device since then has seen it; what came with that press is what it led to.
        if (latest is not { } press || press.Before >= askedAt)
            return false;
        if (press.Time < askedAt || IsHasty(askedAt))
            return true;
        var isBroughtByAnother = isForAll && presses.Values.Any(
            other => other != press && ((other.Place != null && HasBrought(other.Time)) || HasBrought(other.Answered)));
        return press.Time < askedAt + (isBroughtByAnother ? SecondsToFollow : press.Awaits(askedAt) ? 0 : SecondsToSee);

        bool HasBrought(double time) => time <= askedAt && time > Math.Max(press.Before, askedAt - SecondsToChange);
    }

    /// <param name="Before">When the same device was used before, quick repetitions that have answered nothing aside.</param>
    /// <param name="Answered">When it has answered something.</param>
    private sealed record Press(object With, double Time, Vector2? Place, double Before, double Answered)
    {
        /// <summary>The first of the presses that are one to whoever makes them.</summary>
        public double Began { get; init; }

        /// <summary>The one before, if it was made at the same place and shortly before.</summary>
        public double? Repeated { get; init; }

        public bool Awaits(double askedAt) => askedAt >= Answered && askedAt < Answered + SecondsToFollow;
    }
}

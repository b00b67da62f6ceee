using System.Numerics;

namespace Ludaro.Engine;

/// <summary>A press of anybody, with whatever they hold.</summary>
/// <param name="With">The device.</param>
/// <param name="Key">Which of its keys; none for a direction, which only looks around.</param>
/// <param name="Place">Of a pointer, in pixels.</param>
/// <param name="IsAnswer">It confirms; other keys lead out, or to something that can be left again.</param>
/// <param name="Began">The first of the presses that are one to whoever makes them: a double press, or more in the same haste.</param>
/// <param name="Before">When the same device was used before these.</param>
/// <param name="Answered">When the device has answered something.</param>
/// <param name="Awaits">When it had before this press: its player awaits what comes after that.</param>
/// <param name="IsAsked">Who was asked at the table then, by device.</param>
/// <param name="WakesFocus">A pointer was used until now, so that nobody could see where the focus is.</param>
public sealed record Press(
    object With, double Time, int? Key, Vector2? Place, bool IsAnswer, double Began, double Before, double Answered, double Awaits,
    Func<object, bool> IsAsked, bool WakesFocus)
{
    /// <summary>Whoever has just used a mouse can't hold it: others do.</summary>
    public bool IsPad { get; init; }

    /// <summary>It has brought a question, and not only something else to press.</summary>
    public bool HasAsked { get; init; }
}

/// <summary>What becomes of a press.</summary>
public enum Verdict
{
    Counts,

    /// <summary>It was meant for something before.</summary>
    TooSoon,

    /// <summary>Others are asked.</summary>
    Others,

    /// <summary>It only shows where the focus is.</summary>
    WakesFocus,
}

/// <summary>Who can press what lies below it; where there is none, everybody can.</summary>
public sealed class Addressee : Component
{
    /// <summary>Otherwise only whoever is asked at the table.</summary>
    public bool IsEverybody { get; set; }
}

/// <summary>
/// The door through which every press goes. The second half of a double press doesn't answer what the first one has brought, what appears by itself
/// must be there for a moment before anybody can mean it, and a friend who presses late doesn't answer the next question. Whoever answers question after
/// question in a quick rhythm loses nothing.
/// </summary>
public sealed class Presses
{
    /// <summary>
    /// So long after an answer its player awaits the next question, which then doesn't appear by itself, and others who wanted to answer the
    /// same one still press.
    /// </summary>
    private const float SecondsToFollow = 1;

    /// <summary>Nobody sees something new and answers it sooner.</summary>
    private const float SecondsToSee = 0.3f;

    /// <summary>Whoever awaits a question answers it sooner, but not before it is there.</summary>
    private const float SecondsToExpect = 0.1f;

    /// <summary>Only a double press is so quick; a rhythm of answers has three in a second.</summary>
    private const float DoubleSeconds = 0.315f;

    /// <summary>Between presses of somebody who presses again and again.</summary>
    private const float QuickSeconds = 0.6f;

    /// <summary>A screen that somebody's answer has brought is there by then.</summary>
    private const float SecondsToChange = 3;

    /// <summary>Of the picture's height.</summary>
    private const float SamePlace = 0.06f;

    private readonly MainLoop loop;
    private readonly Screen screen;

    /// <summary>The latest of each device.</summary>
    private readonly Dictionary<object, Press> presses = [];

    /// <summary>The device that was used last; none while the program itself presses.</summary>
    private object? latest;
    private Press? refused;
    private double changedAt = double.MinValue;
    private double uncoveredAt = double.MinValue;
    private double movedAt = double.MinValue;
    private double noticedAt = double.MinValue;

    public Presses(MainLoop loop, InputSystem input, Screen screen)
    {
        (this.loop, this.screen) = (loop, screen);
        loop.Add(FramePhase.DeviceEvents, () =>
        {
            TellRefused();
            foreach (var device in input.Devices)
            {
                if (device is Pointer pointer)
                    Follow(pointer);
            }
        });
    }

    /// <summary>Somebody has pressed what others are asked.</summary>
    public event Action<Press>? Refused;

    public Press? Latest => latest == null ? null : presses[latest];

    /// <summary>The latest of those who are asked now, whatever friends have pressed since.</summary>
    public Press? LatestOfAsked => presses.Values.Where(press => IsAsked(press.With)).MaxBy(press => press.Time);

    /// <summary>Which kind of pointer has pressed last, of those who were asked then.</summary>
    internal PointerKind? LatestPointer { get; private set; }

    /// <summary>What the latest press was made for is asked of others.</summary>
    public bool IsInVain { get; private set; }

    /// <summary>Whether whoever holds a device is asked at the table now. Each time when others are asked it is another function.</summary>
    public Func<object, bool> IsAsked { get; set; } = static _ => true;

    /// <summary>How long nobody can mean what appears by itself now: longer while somebody presses again and again.</summary>
    public float SecondsToNotice =>
        presses.Values.Any(press => press.Key != null && Now < press.Time + QuickSeconds) ? QuickSeconds : SecondsToSee;

    /// <summary>The table has just asked something that nobody here awaited.</summary>
    public bool IsSurprise => Now < noticedAt;

    internal double Now => loop.Time.Elapsed;

    /// <summary>Whether the latest press counts for what lies under it.</summary>
    /// <param name="pressed">None for a piece on the table.</param>
    /// <param name="since">When it could be seen, or began to ask something else.</param>
    /// <param name="with">The device, where others may have pressed after it.</param>
    /// <param name="byFocus">Pressed is what has the focus; other keys and pointers aim by themselves.</param>
    public Verdict Judge(SceneObject? pressed, double since = double.MinValue, object? with = null, bool byFocus = false)
    {
        if ((with == null ? Latest : presses.GetValueOrDefault(with)) is not { } press)
            return Verdict.Counts;
        var isForAll = pressed != null && pressed.GetAbove<Addressee>() is not { IsEverybody: false };
        if (isForAll || IsAsked(press.With))
        {
            return press.Key != null && IsTooSoon(press, since, isForAll) ? Verdict.TooSoon
                : byFocus && press.WakesFocus ? Verdict.WakesFocus
                : Verdict.Counts;
        }

        IsInVain = true;

        // The second half of a double press that has answered asks for nothing.
        if (press.Key != null && (press.Began == press.Time || press.Awaits < press.Began))
            refused = press;
        return Verdict.Others;
    }

    /// <summary>Whether the latest press was made by somebody who could see what had changed then, or has changed it.</summary>
    public bool CouldSee(double change) => Latest is not { } press || press.Before >= change || press.Time >= change + SecondsToSee;

    /// <param name="with">The device.</param>
    /// <param name="key">Which of its keys; none for a direction.</param>
    /// <param name="place">Of a pointer, in pixels.</param>
    /// <param name="isAnswer">The key confirms.</param>
    /// <param name="wakesFocus">A pointer was used until now.</param>
    /// <param name="isPad">It is made with a gamepad.</param>
    public void Note(object with, int? key, Vector2? place = null, bool isAnswer = true, bool wakesFocus = false, bool isPad = false)
    {
        IsInVain = false;
        var last = presses.GetValueOrDefault(with);
        var isSame = key != null && key == last?.Key
            && Vector2.Distance(place.GetValueOrDefault(), last!.Place.GetValueOrDefault()) < SamePlace * screen.Size.Y;
        var goesOn = isSame && Now < last!.Time + DoubleSeconds;
        var answered = last?.Answered ?? double.MinValue;
        presses[with] = new Press(
            with, Now, key, place, isAnswer, goesOn ? last!.Began : Now, goesOn ? last!.Before : last?.Time ?? double.MinValue, answered, answered,
            IsAsked, wakesFocus) { IsPad = isPad };
        latest = with;
    }

    /// <summary>Whoever goes on holding a direction has pressed nothing new: once it is told, the latest press is again the one before.</summary>
    public void NoteHeld(Press? before)
    {
        if (before != null)
            latest = before.With;
    }

    /// <summary>What is pressed now is pressed by the program itself, whatever anybody has pressed before.</summary>
    public void NoteNobody() => latest = null;

    /// <summary>The latest press has answered something: whoever made it awaits what comes next.</summary>
    public void NoteAnswer() => NoteAnswer(Latest);

    /// <summary>The latest press has brought a question, whatever key it was: a friend who presses just then meant what was there before.</summary>
    public void NoteAsking()
    {
        if (Latest is { } press)
            presses[press.With] = press with { IsAnswer = true, HasAsked = true };
    }

    /// <summary>The people of this device have answered the table, and await its next question.</summary>
    public void NoteMove()
    {
        movedAt = Now;

        // Friends who weren't asked may have pressed at the same moment.
        NoteAnswer(presses.Values.Where(press => press.IsAsked(press.With)).MaxBy(press => press.Time) ?? Latest);
    }

    /// <summary>The table asks the people of this device. If they don't await it, whoever is just pressing meant something else.</summary>
    /// <param name="isRace">Several have just pressed for the same thing, or are about to.</param>
    public void NoteQuestion(bool isRace = false)
    {
        if (isRace || Now > movedAt + SecondsToFollow)
            noticedAt = Now + (isRace ? SecondsToFollow : SecondsToSee);
    }

    /// <summary>Another window lies before everybody, or what was below one: all of it is new.</summary>
    public void NoteChange(bool isUncovered = false)
    {
        changedAt = Now;
        if (isUncovered)
            uncoveredAt = Now;
    }

    private void NoteAnswer(Press? press)
    {
        if (press != null)
            presses[press.With] = press with { Answered = Now };
    }

    /// <summary>A pointer clicks when it is let go: that is the latest press then, whatever others have pressed meanwhile.</summary>
    private void Follow(Pointer pointer)
    {
        if (pointer.Buttons.WasPressed(PointerButton.Main))
        {
            if (IsAsked(pointer.Kind))
                LatestPointer = pointer.Kind;
            Note(pointer.Kind, (int)PointerButton.Main, pointer.Position);
        }
        else if (pointer.Buttons.WasReleased(PointerButton.Main) && presses.ContainsKey(pointer.Kind))
            latest = pointer.Kind;
    }

    /// <summary>Once it is known that nothing else has taken the press.</summary>
    private void TellRefused()
    {
        if (refused is { } press && presses[press.With].Answered < press.Time)
            loop.Guard((Refused, press), static told => told.Refused?.Invoke(told.press));
        refused = null;
    }

    private bool IsTooSoon(Press press, double since, bool isForAll)
    {
        if (!isForAll && press.Time < noticedAt)
            return true;
        var newest = Math.Max(since, changedAt);
        if (press.Began < press.Time && press.Before < newest && press.Began <= newest)
            return press.Time < Math.Max(newest + SecondsToSee, press.Began + DoubleSeconds);

        // Who points at something has seen it.
        if (press.Place != null)
            return false;

        // Who wants out needn't have seen it, but two who do the same at the same moment mean the same. At the table each key answers.
        if (!press.IsAnswer && isForAll)
            return press.Time < changedAt + SecondsToFollow && presses.Values.Any(HasDoneThat);
        if (presses.Values.Any(HasBrought))
            return press.Time < newest + SecondsToFollow;
        var isAwaited = Follows(press.Awaits) || (!isForAll && presses.Values.Any(other => Follows(other.Answered)));

        // Whoever has used the device since then may have brought it by that: a direction that leads somewhere shows what is there.
        return press.Before < since && press.Time < since + (isAwaited ? SecondsToExpect : SecondsToSee);

        // At the table everybody awaits what comes after the answer of somebody else.
        bool Follows(double answer) => since >= answer && since < answer + SecondsToFollow;

        // Only whoever could answer it, too, and only for somebody who was asked together with them and may have meant what was there before. A mouse
        // mostly belongs to whoever goes on with keys, but a question that it has brought takes no gamepad by mistake.
        bool HasBrought(Press other) => CanHaveBrought(other, newest) && other.IsAnswer && (other.Place == null || (other.HasAsked && press.IsPad))
            && (isForAll || IsAsked(other.With)) && other.IsAsked(press.With);

        bool HasDoneThat(Press other) => CanHaveBrought(other, changedAt) && (other.Place == null || press.IsPad)
            && (other.Key == press.Key || (changedAt == uncoveredAt && other.IsAnswer));

        // A friend has answered something shortly before, and this device was last used before that.
        bool CanHaveBrought(Press other, double change) =>
            other != press && other.Answered <= change && other.Answered > Math.Max(press.Before, change - SecondsToChange);
    }
}

namespace Ludaro.Engine;

/// <summary>What a hand does at the table, one step after the other. A double press is one step, and whoever has done one awaits the next.</summary>
public sealed class HandSteps(Presses presses)
{
    private double latest = double.MinValue;

    /// <summary>Whether the latest press counts for the next step; the hand decides whether it becomes one.</summary>
    /// <param name="with">The controller, as friends may press in the same frame; none for a pointer.</param>
    public bool Allows(object? with) => presses.Judge(null, latest, with ?? presses.LatestPointer) == Verdict.Counts;

    /// <summary>A step is done.</summary>
    public void Note()
    {
        latest = presses.Now;
        presses.NoteAnswer();
    }
}

using System.Numerics;

namespace Zabo.Scene;

/// <summary>
/// Covers the screen with dots that grow from the lower left to the upper right, and uncovers it in the same direction. Several requests
/// wait for each other.
/// </summary>
public sealed class TransitionDots : Component, ITransition, IUpdate
{
    private const float Seconds = 0.5f;

    /// <summary>Dots in rows that are shifted against each other, in the units of the canvas.</summary>
    private const float Spacing = 44;
    private const float RowHeight = Spacing * 0.866f;
    private const float FullRadius = Spacing * 0.62f;

    /// <summary>How much longer the last dot waits than the first, as a part of the time that one dot takes.</summary>
    private const float Sweep = 1.6f;

    private static readonly Color[] Colors = [Color.Hex("FFC233"), Color.Hex("FFB92B"), Color.Hex("FFCB47")];

    private (Vector2 Size, float Alpha, bool Invert) shown;

    public bool IsOpen { get; private set; } = true;

    public bool IsAnimating { get; private set; }

    private Dots Cover => field ??= Object.GetOrAdd<Dots>();

    public Task Open(IModel model) => Run(model, async token =>
    {
        await Tween.Wait(0.1f, token);
        await Tween.Run(1, 0, Seconds, Ease.OutSine, alpha => Show(alpha, invert: true), token);
        Object.Active = false;
        IsOpen = true;
    });

    public Task Close(IModel model) => Run(model, async token =>
    {
        Object.Active = true;
        await Tween.Run(0, 1.1f, Seconds, Ease.OutSine, alpha => Show(alpha, invert: false), token);
        IsOpen = false;
    });

    public void CloseSoon()
    {
        if (IsAnimating)
            return;
        Show(1.1f, invert: false);
        Object.Active = true;
        IsOpen = false;
    }

    /// <summary>Covers all of a window that has changed its size.</summary>
    public void Update()
    {
        if (shown.Size != Object.Rect.Size)
            Show(shown.Alpha, shown.Invert);
    }

    protected override void OnCreated() => Object.Active = false;

    private async Task Run(IModel model, Func<CancellationToken, Task> animation)
    {
        var token = Object.Lifetime;
        do
            await Frame.Next(token);
        while (IsAnimating);
        IsAnimating = true;
        var busy = model.DisableInputs();
        try
        {
            await animation(token);
        }
        finally
        {
            busy.Dispose();
            IsAnimating = false;
        }
    }

    /// <param name="alpha">From 0, clear, to 1, covered.</param>
    /// <param name="invert">The dots that came first also go first.</param>
    private void Show(float alpha, bool invert)
    {
        var size = Object.Rect.Size;
        shown = (size, alpha, invert);
        var (columns, rows) = ((int)(size.X / Spacing) + 2, (int)(size.Y / RowHeight) + 2);
        Cover.Circles.Clear();

        // Once all dots meet, nothing below them needs to be drawn.
        Cover.Ground = alpha >= 1 ? Colors[0] : Color.Clear;
        for (var row = 0; row < rows; row++)
        {
            for (var column = 0; column < columns; column++)
            {
                var place = new Vector2((column + row % 2 * 0.5f) * Spacing, row * RowHeight);
                var order = (place.X / size.X + place.Y / size.Y) / 2;
                var wait = Math.Clamp(invert ? 1 - order : order, 0, 1) * Sweep;
                var grown = Math.Clamp(alpha * (1 + Sweep) - wait, 0, 1);
                Cover.Circles.Add((place, grown * FullRadius, Colors[(column + row % 2 * 2) % Colors.Length]));
            }
        }
    }
}

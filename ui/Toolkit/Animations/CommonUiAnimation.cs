using System.Numerics;

namespace Ui;

/// <summary>Remembers where an element stands before it is ever moved, from its anchors on: a window may change its shape.</summary>
public sealed class UiAnimationMemo : Component
{
    public Vector2 DefaultPosition { get; set; }
}

/// <summary>Menus come in from the right and leave to the right, one element after the other.</summary>
public static class CommonUiAnimation
{
    private const float LeastAway = 500;
    private const float Shadow = 10;
    private const float Stagger = 0.03f;

    /// <summary>Then it is nearly in its place, and can be read.</summary>
    private const float SecondsToArrive = 0.12f;

    /// <summary>Puts everything where it comes in from.</summary>
    public static void ResetButtons(AnimationUiElements elements)
    {
        elements.ResetExtra();
        foreach (var element in elements.Elements)
        {
            Put(element, AwayFrom(element));
            SetArrival(element, double.MaxValue);
        }
    }

    public static async Task ShowButtons(
        AnimationUiElements elements, SkipToken skipToken = default, CancellationToken cancellationToken = default)
    {
        if (!skipToken.IsRequested)
            await Frame.Next(cancellationToken);
        await Task.WhenAll([
            elements.ShowExtra(skipToken, cancellationToken),
            .. elements.Elements.Select((element, i) => Slide(element, i, isAway: true, 0.4f, Ease.OutBack, skipToken, cancellationToken))]);
    }

    public static Task HideButtons(
        AnimationUiElements elements, SkipToken skipToken = default, CancellationToken cancellationToken = default) =>
        Task.WhenAll([
            elements.HideExtra(skipToken, cancellationToken),
            .. elements.Elements.Select((element, i) => Slide(element, i, isAway: false, 0.3f, Ease.InBack, skipToken, cancellationToken))]);

    private static async Task Slide(
        SceneObject element, int index, bool isAway, float seconds, Ease ease, SkipToken skip, CancellationToken token)
    {
        if (element.IsDestroyed)
            return;
        var way = AwayFrom(element);
        SetArrival(element, !isAway ? double.MaxValue
            : Core.Host.Loop.Time.Elapsed + (skip.IsRequested ? 0 : index * Stagger + SecondsToArrive));
        await Tween.Wait(index * Stagger, token, skip);
        await Tween.Run(isAway ? way : 0, isAway ? 0 : way, seconds, ease, aside => Put(element, aside), token, skip);
    }

    /// <summary>What is pressed before it can be seen in its place isn't meant for it.</summary>
    private static void SetArrival(SceneObject element, double time)
    {
        element.Get<VelkSelectable>()?.Since = time;
        foreach (var child in element.Children)
            SetArrival(child, time);
    }

    /// <summary>Beyond the right edge, wherever it stands and however wide the window is.</summary>
    private static float AwayFrom(SceneObject element)
    {
        if (element.GetAbove<Canvas>()?.Object.Rect is not { } screen)
            return LeastAway;
        var (rect, home) = (element.Rect, Home(element));
        var left = screen.ToLocal(rect.Position).X + home - rect.AnchoredPosition.X - rect.Size.X * rect.Pivot.X;
        return MathF.Max(LeastAway, screen.Size.X * (1 - screen.Pivot.X) - left + Shadow);
    }

    private static float Home(SceneObject element)
    {
        if (element.Get<UiAnimationMemo>() is { } memo)
            return memo.DefaultPosition.X;
        var position = element.Rect.AnchoredPosition;
        element.Add(new UiAnimationMemo { DefaultPosition = position with { Y = 0 } });
        return position.X;
    }

    /// <summary>So far beside where it belongs now.</summary>
    private static void Put(SceneObject element, float aside)
    {
        if (!element.IsDestroyed)
            element.Rect.AnchoredPosition = element.Rect.AnchoredPosition with { X = Home(element) + aside };
    }
}

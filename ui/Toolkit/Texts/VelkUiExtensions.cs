using R3;
using Ui.UiElements;

namespace Ui;

public static class VelkUiExtensions
{
    /// <summary>Gives the button a sound and something to do.</summary>
    public static IDisposable OnClickEvent(this VelkButton button, IModel model, Se se, Action action)
    {
        button.ClickSe = SoundHolder.Get(se);
        return button.OnClickEvent(model, action);
    }

    public static IDisposable OnClickEvent(this VelkButton button, IModel model, Se se, Func<Task> action)
    {
        button.ClickSe = SoundHolder.Get(se);
        return button.OnClickEvent(model, action);
    }

    /// <summary>Shows a text with its readings above the words, as <c>&lt;ruby=reading&gt;word&lt;/ruby&gt;</c>.</summary>
    public static void SetTextWithRuby(this VelkText text, string marked)
    {
        text.Raw.Markup = true;
        text.Text = marked;
    }

    public static void SetTextWithRuby(this ActiveTextButtonUiElements button, string marked) =>
        button.TextObject.SetTextWithRuby(marked);
}

public static class LayoutRectExtensions
{
    /// <summary>An empty object that keeps the place and the size of another.</summary>
    public static RectTransform Duplicate(this RectTransform rect)
    {
        var mark = new SceneObject($"{rect.Object.Name} Position", rect.Object.Parent, ui: true).Rect;
        (mark.AnchorMin, mark.AnchorMax, mark.Pivot) = (rect.AnchorMin, rect.AnchorMax, rect.Pivot);
        (mark.AnchoredPosition, mark.SizeDelta) = (rect.AnchoredPosition, rect.SizeDelta);
        return mark;
    }
}

/*
 * Holds two complete looks, each with its own text and plate, under one root, and shows one at a
 * time. SetText picks the side and hands over to SetSelfText or SetOtherText. Both activate their
 * side, write the translated text and fit the plate to it.
 */
namespace GameScene;

/// <summary>A balloon that looks different to the player it speaks to and to the others.</summary>
public sealed class SelfOtherNaviUiElements : BalloonElementSet
{
    public SelfOtherNaviUiElements(UiMapper mapper)
        : base(mapper)
    {
        (SelfRoot, OtherRoot) = (mapper.Get("Self"), mapper.Get("Other"));
        (SelfText, OtherText) = (Centered(mapper.Get<VelkText>("Self/Text")), Centered(mapper.Get<VelkText>("Other/Text")));
        (SelfBase, OtherBase) = (Centered(mapper.Get<VelkImage>("Self/Base")), Centered(mapper.Get<VelkImage>("Other/Base")));
        (SelfBaseMaxWidth, OtherBaseMaxWidth) = (SelfBase.LayoutRect.Size.X, OtherBase.LayoutRect.Size.X);
    }

    public SceneObject SelfRoot { get; }
    public VelkText SelfText { get; }
    public VelkImage SelfBase { get; }
    public SceneObject OtherRoot { get; }
    public VelkText OtherText { get; }
    public VelkImage OtherBase { get; }
    /// <summary>
    /// The plate's width as built, read before Fit first changes it. Taking the present width as
    /// the limit instead would let a plate shrink for a short text but never widen again.
    /// </summary>
    public float SelfBaseMaxWidth { get; }
    public float OtherBaseMaxWidth { get; }

    /// <summary>
    /// Only the text for the chosen side is translated, and without arguments; texts with arguments
    /// go through the two methods below.
    /// </summary>
    public void SetText<T>(ICategoryTranslator<T> translator, bool self, T selfText, T otherText)
    {
        if (self)
            SetSelfText(translator, selfText);
        else
            SetOtherText(translator, otherText);
    }

    public void SetSelfText<T>(ICategoryTranslator<T> translator, T selfText, params object?[] args)
    {
        ShowSide(self: true);
        Write(SelfText, translator.Get(selfText, args));
        Fit(SelfBase, SelfText, SelfBaseMaxWidth);
    }

    public void SetOtherText<T>(ICategoryTranslator<T> translator, T otherText, params object?[] args)
    {
        ShowSide(self: false);
        Write(OtherText, translator.Get(otherText, args));
        Fit(OtherBase, OtherText, OtherBaseMaxWidth);
    }

    /// <summary>
    /// Sets both sides on each call, so a balloon used before for the other side doesn't show two
    /// texts.
    /// </summary>
    private void ShowSide(bool self) => (Root.Active, SelfRoot.Active, OtherRoot.Active) = (true, self, !self);
}

namespace GameScene;

/// <summary>A balloon that looks different to the player it speaks to and to the others.</summary>
public sealed class SelfOtherNaviUiElements : BalloonElementSet
{
    public SceneObject SelfRoot { get; private set; } = null!;
    public VelkText SelfText { get; private set; } = null!;
    public VelkImage SelfBase { get; private set; } = null!;
    public SceneObject OtherRoot { get; private set; } = null!;
    public VelkText OtherText { get; private set; } = null!;
    public VelkImage OtherBase { get; private set; } = null!;
    public float SelfBaseMaxWidth { get; private set; }
    public float OtherBaseMaxWidth { get; private set; }

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        (SelfRoot, OtherRoot) = (mapper.Get("Self"), mapper.Get("Other"));
        (SelfText, OtherText) = (Centered(mapper.Get<VelkText>("Self/Text")), Centered(mapper.Get<VelkText>("Other/Text")));
        (SelfBase, OtherBase) = (Centered(mapper.Get<VelkImage>("Self/Base")), Centered(mapper.Get<VelkImage>("Other/Base")));
        (SelfBaseMaxWidth, OtherBaseMaxWidth) = (SelfBase.LayoutRect.Size.X, OtherBase.LayoutRect.Size.X);
    }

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

    private void ShowSide(bool self) => (Root.Active, SelfRoot.Active, OtherRoot.Active) = (true, self, !self);
}

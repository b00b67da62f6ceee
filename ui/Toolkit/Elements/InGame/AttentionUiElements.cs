/*
 * Maps the plate and the text of a help balloon. Both are null until Initialize has run, so it
 * must come first.
 */
namespace Ui.UiElements;

/// <summary>A balloon that explains something.</summary>
public sealed class AttentionUiElements : ElementSet
{
    public VelkImage Base { get; private set; } = null!;
    public VelkText Text { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Base = mapper.Get<VelkImage>("Base");
        Text = mapper.Get<VelkText>("Text");
    }
}

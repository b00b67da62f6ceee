/*
 * Finds its image and its text in Initialize instead of a constructor, so both properties are null
 * until that call has been made.
 */
namespace Ui.UiElements;

/// <summary>Tells the host that the game can start.</summary>
public sealed class GameStartAttentionUiElements : ElementSet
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

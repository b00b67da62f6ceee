/*
 * Holds the two pictures that MedalLayout lays over each other; its user shows one.
 */
namespace Ui.UiElements;

/// <summary>A medal, won or not.</summary>
public sealed class PlayerMedalUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkImage Owned { get; } = mapper.Get<VelkImage>("Owned");
    public VelkImage NotOwned { get; } = mapper.Get<VelkImage>("Not Owned");
}

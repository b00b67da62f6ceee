/*
 * Binds the role and turn-order window to its scene objects: each lookup runs once, while the
 * object is constructed, and the results stay fixed. The window part holds the mission, the
 * question and a layout of cards, and each card is a button with its own texts, icon and marks.
 * Nothing is filled in here; code that holds these elements sets texts and switches parts on.
 */
namespace GameScene.Tessaly;

/// <summary>The choice of roles and of the order of play.</summary>
public sealed class CrewUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Tessaly Role";

    public VelkText Title { get; } = mapper.Get<VelkText>("Mission/Title");
    public VelkText Text { get; } = mapper.Get<VelkText>("Mission/Text");
    public MissionUiElements Mission { get; } = mapper.Child<MissionUiElements>("Mission");
    public VelkText Question { get; } = mapper.Get<VelkText>("Question");
    /// <summary>
    /// Starts hidden, so whoever offers passing has to switch it on.
    /// </summary>
    public KeymapTextButtonUiElements Pass { get; } = mapper.Child<KeymapTextButtonUiElements>("Pass").Hidden();
    public GrowingGrid Grid { get; } = mapper.Get<GrowingGrid>("Cards");
    /// <summary>
    /// The template lies inside the object that Grid wraps, and no layouter is given here.
    /// </summary>
    public UiLayout<CrewCardUiElements> Cards { get; } = mapper.Layout<CrewCardUiElements>("Cards/Card");
}

/// <summary>A role, or a place in the order of play.</summary>
public sealed class CrewCardUiElements(UiMapper mapper) : ButtonUiElements(mapper)
{
    public Panel Base { get; } = mapper.Get<Panel>("./Base");
    public VelkText Name { get; } = mapper.Get<VelkText>("./Name");
    public VelkText Text { get; } = mapper.Get<VelkText>("./Text");
    /// <summary>Good for a first game.</summary>
    public SceneObject Star { get; } = mapper.Get("Star");
    public SceneObject Die { get; } = mapper.Get("Die");
    public UserIconUiElements Icon { get; } = mapper.Child<UserIconUiElements>("Avatar");
    public SceneObject Active { get; } = mapper.Get("Active");
}

using System.Numerics;

namespace GameScene;

/// <summary>One of the things that a player is choosing from.</summary>
public sealed class ChoicePatternAlphaUiElements(UiMapper mapper) : LabelElementSet(mapper)
{
    /// <summary>Where it rests. Whoever has placed it sets this.</summary>
    public Vector3 DefaultLocalPosition { get; set; }
}

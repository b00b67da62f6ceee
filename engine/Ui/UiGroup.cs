namespace Ludaro.Engine;

/// <summary>Opacity and use of an object and all below it.</summary>
public sealed class UiGroup : Component
{
    public float Alpha { get; set; } = 1;

    public bool Interactable { get; set; } = true;

    /// <summary>When false, pointers go through to what lies below.</summary>
    public bool BlocksPointers { get; set; } = true;
}

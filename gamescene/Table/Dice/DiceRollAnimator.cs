namespace GameScene.StageComponent;

/// <summary>One way for dice to fall. Each die hangs below an anchor; turned there, it shows another face at the end.</summary>
public sealed class DiceRollAnimator : Component
{
    /// <summary>Switched off, the dice rest in the air where the throw begins.</summary>
    public Animator Animator { get; set; } = null!;

    public Transform[] Anchors { get; set; } = [];
}

namespace GameScene.Ferrow;

/// <summary>A finger, a pen or the mouse on the table.</summary>
/// <param name="Place">In pixels; where it let go, once it has.</param>
/// <param name="IsNew">It begins in this frame, whether or not another one was down before.</param>
/// <param name="IsDown">False in the frame in which it lets go. A tap that was shorter than a frame lets go in the next one.</param>
public readonly record struct Touch(Vector2 Place, bool IsNew, bool IsDown);

using System.Numerics;

namespace GameScene.StageComponent;

public enum PressState
{
    None,
    PressNow,
    Pressing,
}

/// <summary>What a game does with a free cursor. Local positions run from (0, 0), lower left in its range, to (1, 1).</summary>
public interface ICursorController : IDisposable
{
    /// <summary>Whose controller moves it; without one, the controller that was used last.</summary>
    Operator? Operator { get; }

    /// <summary>In place of what the player holds.</summary>
    InputMode? FixedInputMode { get; }

    /// <summary>In units of the canvas, for a second.</summary>
    float CursorSpeed { get; }

    RectTransform CursorRange { get; }

    Vector2 DefaultGamepadCursorPosition { get; }

    /// <summary>Presses outside the range count too.</summary>
    bool AllowAutoOfRange { get; }

    /// <summary>The cursor goes with a mouse that nobody presses, so that one click is enough.</summary>
    bool FollowsMouse => false;

    /// <summary>In every frame.</summary>
    /// <param name="time">Seconds since the cursor came.</param>
    void Update(
        float time, InputMode inputMode, Vector2 localPosition, Vector2 screenPosition, PressState state, ICursorSelectorUtility utility);

    void Deactivate();
}

public interface ICursorSelectorUtility
{
    void SetCursorPosition(Vector2 localPosition);
}

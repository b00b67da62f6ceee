namespace PhysicsSimulator;

/// <summary>When a simulation ends, and what counts as fallen.</summary>
public static class PhysicsSimulationConfig
{
    public const float DeltaTime = 1f / 120;

    /// <summary>Half a minute: whatever still moves then moves for ever.</summary>
    public const int MaxStep = 3600;

    /// <summary>A look ahead: enough to see whether something falls, too little to keep anybody waiting.</summary>
    public const int TrialSteps = 210;

    /// <summary>A longer look, before a drum roll.</summary>
    public const int DrumRollSteps = 300;

    /// <summary>So many steps in a row all pieces have to lie still.</summary>
    public const int StableFrameCount = 20;

    public const float DropThresholdY = -4;

    /// <summary>Farther than that within those steps is a movement, in units and in degrees.</summary>
    public const float StableVelocityThreshold = 0.1f;
    public const float StableAngularVelocityThreshold = 0.5f;
}

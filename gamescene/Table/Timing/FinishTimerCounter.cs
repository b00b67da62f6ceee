namespace GameScene;

/// <summary>
/// Measures how long a control is held down to finish something. <paramref name="ui"/> shows how much of <paramref name="target"/> seconds
/// is done; who lets go for less than <paramref name="resetTime"/> seconds goes on from there.
/// </summary>
public sealed class FinishTimerCounter(ReactiveProperty<float> ui, float target, double resetTime)
{
    private double lastHoldingTime;
    private float holdingTime;

    /// <summary>It was held long enough.</summary>
    public bool Leached { get; set; }

    /// <summary>Call it in every frame in which the control is held. The first sound begins, the others divide the way to the end.</summary>
    public void Pressing(InGameSoundPlayer soundPlayer, Se[] ses)
    {
        var now = GameTime.Time;
        if (lastHoldingTime < now - resetTime)
        {
            holdingTime = 0;
            if (ses.Length > 0)
                soundPlayer.Play(ses[0]);
        }
        var before = holdingTime;
        holdingTime += GameTime.DeltaTime;
        lastHoldingTime = now;
        ui.Value = holdingTime / target;

        var steps = ses.Length - 1;
        for (var step = steps; step > 0; step--)
        {
            var threshold = target / steps * step;
            if (before >= threshold || holdingTime < threshold)
                continue;
            soundPlayer.Play(ses[step]);
            break;
        }
        Leached |= holdingTime > target;
    }

    public void Release()
    {
        ui.Value = 0;
        Leached = false;
    }
}

namespace GameScene.Pindle;

/// <summary>A chip swells below the hand that could take it, more in the hand, and gives way when it is let go.</summary>
internal sealed class ChipSprings(IReadOnlyDictionary<ChipId, Transform> chips)
{
    private const float Pointed = 1.07f;
    private const float Held = 1.14f;
    private const float Strength = 420;
    private const float Damping = 19;

    /// <summary>A longer frame is counted in steps: a stiff spring would fly away in one.</summary>
    private const float LongestStep = 1 / 60f;

    /// <summary>Those that are not at rest: how large they are, and how fast they grow.</summary>
    private readonly Dictionary<ChipId, (float Size, float Speed)> moving = [];

    public void Update(ChipId? pointed, ChipId? held)
    {
        Wake(pointed);
        Wake(held);
        if (moving.Count == 0)
            return;
        foreach (var (chip, (size, speed)) in moving.ToArray())
        {
            var wanted = chip == held ? Held : chip == pointed ? Pointed : 1;
            var next = Follow(size, speed, wanted);
            if (wanted == 1 && MathF.Abs(next.Size - 1) < 0.002f && MathF.Abs(next.Speed) < 0.02f)
                Rest(chip);
            else
                chips[chip].LocalScale = new Vector3((moving[chip] = next).Size);
        }
    }

    /// <summary>All are as large as they are.</summary>
    public void Rest()
    {
        foreach (var chip in moving.Keys.ToArray())
            Rest(chip);
    }

    private static (float Size, float Speed) Follow(float size, float speed, float wanted)
    {
        var steps = (int)Math.Clamp(MathF.Ceiling(GameTime.DeltaTime / LongestStep), 1, 30);
        var seconds = MathF.Min(GameTime.DeltaTime / steps, LongestStep);
        for (var i = 0; i < steps; i++)
        {
            speed += ((wanted - size) * Strength - speed * Damping) * seconds;
            size += speed * seconds;
        }
        return (size, speed);
    }

    private void Wake(ChipId? chip)
    {
        if (chip is { } awake)
            moving.TryAdd(awake, (1, 0));
    }

    private void Rest(ChipId chip)
    {
        moving.Remove(chip);
        chips[chip].LocalScale = Vector3.One;
    }
}

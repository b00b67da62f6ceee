using System.Numerics;

namespace Ludaro.Engine;

/// <summary>Throws a handful of soft spots, or of small pictures, that fly, fall and fade.</summary>
public sealed class ParticleBurst : EffectRenderer, IUpdate
{
    private readonly List<Particle> particles = [];

    public Color[] Colors { get; set; } = [Color.White];

    /// <summary>Shown by each particle in its colour; without one it is a soft spot.</summary>
    public Texture? Picture { get; set; }

    /// <summary>The particles lie level and turned as their object is, instead of facing the camera.</summary>
    public bool Level { get; set; }

    /// <summary>How far a particle turns while it lives, one way or the other, in degrees.</summary>
    public float Spin { get; set; }

    public float Life { get; set; } = 0.6f;

    public float Speed { get; set; } = 1;

    /// <summary>How much higher than wide the spray is.</summary>
    public float Lift { get; set; } = 1;

    public float Gravity { get; set; } = 3;

    /// <summary>Half a particle's width when it appears.</summary>
    public float Size { get; set; } = 0.03f;

    /// <summary>What becomes of its size until it is gone: below 1 it shrinks, above it grows.</summary>
    public float Growth { get; set; } = 0.4f;

    public bool IsPlaying => particles.Count > 0;

    public void Emit(int count, Random random)
    {
        for (var i = 0; i < count; i++)
        {
            var angle = random.NextSingle() * MathF.Tau;
            var direction = new Vector3(MathF.Cos(angle), Lift * (0.5f + random.NextSingle()), MathF.Sin(angle));
            particles.Add(new Particle(
                Transform.Position,
                direction * Speed * (0.4f + 0.6f * random.NextSingle()),
                Colors[random.Next(Colors.Length)],
                0,
                Life * (0.6f + 0.4f * random.NextSingle()),
                Spin == 0 ? 0 : (random.NextSingle() * 2 - 1) * Spin * MathF.PI / 180));
        }
    }

    public void Update()
    {
        var passed = Tree.Loop.Time.Delta;
        for (var i = particles.Count - 1; i >= 0; i--)
        {
            var particle = particles[i];
            var age = particle.Age + passed;
            if (age >= particle.Life)
            {
                particles.RemoveAt(i);
                continue;
            }
            var speed = particle.Speed - new Vector3(0, Gravity * passed, 0);
            particles[i] = particle with { Age = age, Speed = speed, Position = particle.Position + speed * passed };
        }
    }

    internal override void Build(Camera camera, EffectBuffer buffer)
    {
        var (right, up) = Level ? (Transform.Right, Transform.Forward) : (camera.Transform.Right, camera.Transform.Up);
        foreach (var particle in particles)
        {
            var left = 1 - particle.Age / particle.Life;
            var size = Size * (Growth + (1 - Growth) * left);
            var (sin, cos) = MathF.SinCos(particle.Spin * (1 - left));
            buffer.Spot(
                particle.Position, (right * cos + up * sin) * size, (up * cos - right * sin) * size,
                particle.Color.WithAlpha(particle.Color.A * MathF.Min(left * 2, 1)), Picture);
        }
    }

    private readonly record struct Particle(Vector3 Position, Vector3 Speed, Color Color, float Age, float Life, float Spin);
}

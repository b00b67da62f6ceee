using System.Numerics;

namespace Ludaro.Engine;

/// <summary>Throws a handful of soft spots that fly, fall and fade.</summary>
public sealed class ParticleBurst : EffectRenderer, IUpdate
{
    private readonly List<Particle> particles = [];

    public Color[] Colors { get; set; } = [Color.White];

    public float Life { get; set; } = 0.6f;

    public float Speed { get; set; } = 1;

    /// <summary>How much higher than wide the spray is.</summary>
    public float Lift { get; set; } = 1;

    public float Gravity { get; set; } = 3;

    public float Size { get; set; } = 0.03f;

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
                Life * (0.6f + 0.4f * random.NextSingle())));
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
        var (right, up) = (camera.Transform.Right, camera.Transform.Up);
        foreach (var particle in particles)
        {
            var left = 1 - particle.Age / particle.Life;
            var size = Size * (0.4f + 0.6f * left);
            buffer.Spot(particle.Position, right * size, up * size, particle.Color.WithAlpha(particle.Color.A * MathF.Min(left * 2, 1)));
        }
    }

    private readonly record struct Particle(Vector3 Position, Vector3 Speed, Color Color, float Age, float Life);
}

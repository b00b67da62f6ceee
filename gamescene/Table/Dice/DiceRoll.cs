/*
 * Copies one recorded fall to the table and hangs the dice below its anchors, so that the
 * recording moves the anchors while each die's own rotation decides its face. Spin turns the dice
 * at random each frame until Throw stops it, sets the faces and starts the recording.
 */
namespace GameScene;

/// <summary>Two dice that tumble in the air until they are thrown, and land with the given faces up.</summary>
public sealed class DiceRoll : IDisposable
{
    /// <summary>From the hand until they lie still.</summary>
    private const float Seconds = 0.75f;

    /// <summary>Turns each of the six faces up.</summary>
    private static readonly Vector3[] FaceAngles =
        [new(0, 0, 0), new(-90, 0, 90), new(180, 90, 0), new(0, 0, 90), new(90, 0, 90), new(0, 0, -90)];

    private readonly DiceRollAnimator fall;
    private readonly Transform[] dice;
    private readonly CancellationTokenSource spinning = new();

    /// <param name="way">Chooses the way in which they fall.</param>
    public DiceRoll(DiceAnimationAsset throws, SceneObject[] dice, SceneObject place, uint way)
    {
        var ways = throws.GetDiceRoll;
        // The remainder is taken unsigned, so a large number can't give a negative index: of 4
        // ways, 7 chooses index 3.
        fall = ways[(int)(way % (uint)ways.Count)].Object.Instantiate(place).Get<DiceRollAnimator>()!;
        // A clip of 1.5 seconds runs at speed 2 and so fills 0.75.
        fall.Animator.Speed = fall.Animator.Clip!.Seconds / Seconds;
        fall.Animator.Apply();
        this.dice = [.. fall.Anchors.Zip(dice).Select(pair => pair.Second.Instantiate(pair.First.Object).Transform)];
    }

    public static Quaternion FaceUp(int face) => face is >= 0 and < 6
        ? Rotation.Euler(FaceAngles[face])
        : throw new ArgumentOutOfRangeException("dice", face, "A die has the faces 0 to 5.");

    public async Task Spin(Random random)
    {
        using var over = CancellationTokenSource.CreateLinkedTokenSource(spinning.Token, fall.Object.Lifetime);
        while (!over.IsCancellationRequested)
        {
            foreach (var die in dice)
                die.LocalRotation = Rotation.Random(random);
            await Frame.Next(over.Token);
        }
    }

    /// <summary>Ends when the dice lie still.</summary>
    public Task Throw(int[] faces, CancellationToken cancellationToken = default, SkipToken skipToken = default)
    {
        // Before the faces are set, or Spin would turn the dice away again.
        spinning.Cancel();
        foreach (var (die, face) in dice.Zip(faces))
            die.LocalRotation = FaceUp(face);
        fall.Animator.Enabled = true;
        return Frame.Until(IsStill, cancellationToken);

        bool IsStill()
        {
            // A skip, even in mid-fall, jumps to the clip's last pose.
            if (skipToken.IsRequested && !fall.Object.IsDestroyed)
            {
                fall.Animator.Time = fall.Animator.Clip!.Seconds;
                fall.Animator.Apply();
            }
            // Destroyed counts as still, so Dispose also ends a waiting Throw.
            return fall.Object.IsDestroyed || fall.Animator.IsFinished;
        }
    }

    public void Dispose()
    {
        spinning.Cancel();
        fall.Object.Destroy();
    }
}

/*
 * Shows a throw of dice by hanging copies of the die on the anchors of a prepared fall animation.
 * Spin turns them at random each frame until Throw or Dispose stops it. Throw then sets the wanted
 * faces and lets the animation run, so the result is known before the dice fall.
 */
using System.Numerics;
using GameScene.StageComponent;
using Ludaro.Engine;

namespace Ludaro.Games.Morvane.Table;

/// <summary>Two dice that tumble in the air until they are thrown, and land with the given faces up.</summary>
public sealed class DiceRoll : IDisposable
{
    /// <summary>Turns each of the six faces up.</summary>
    private static readonly Vector3[] FaceAngles =
        [new(0, 0, 0), new(-90, 0, 90), new(180, 90, 0), new(0, 0, 90), new(90, 0, 90), new(0, 0, -90)];

    private readonly DiceRollAnimator fall;
    private readonly Transform[] dice;
    private readonly CancellationTokenSource spinning = new();

    public DiceRoll(TablePieces pieces, SceneObject place, int way)
    {
        var ways = pieces.DiceThrows.GetDiceRoll;
        // The remainder keeps any way from 0 up within the list: with 3 throws, way 7 takes the
        // one at index 1.
        fall = ways[way % ways.Count].Object.Instantiate(place).Get<DiceRollAnimator>()!;
        fall.Animator.Apply();
        dice = [.. fall.Anchors.Select(anchor => pieces.Die.Instantiate(anchor.Object).Transform)];
    }

    public static Quaternion FaceUp(int face) => face is >= 0 and < 6
        ? Rotation.Euler(FaceAngles[face])
        : throw new ArgumentOutOfRangeException(nameof(face), face, "A die has the faces 0 to 5.");

    public async Task Spin(Random random)
    {
        // Spinning also ends when the fall object itself goes away.
        using var over = CancellationTokenSource.CreateLinkedTokenSource(spinning.Token, fall.Object.Lifetime);
        while (!over.IsCancellationRequested)
        {
            foreach (var die in dice)
                die.LocalRotation = Rotation.Random(random);
            await Frame.Next(over.Token);
        }
    }

    /// <summary>Ends when the dice lie still.</summary>
    public Task Throw(params int[] faces)
    {
        // Stopped first, or the next frame of Spin would turn the dice away from their faces.
        spinning.Cancel();
        // There must be a face for every die; faces beyond that are ignored.
        for (var i = 0; i < dice.Length; i++)
            dice[i].LocalRotation = FaceUp(faces[i]);
        fall.Animator.Enabled = true;
        return Frame.Until(() => fall.Animator.IsFinished, fall.Object.Lifetime);
    }

    public void Dispose()
    {
        spinning.Cancel();
        fall.Object.Destroy();
    }
}

/*
 * Animates a busy sign through Show and Hide, which may interrupt each other. On creation it
 * copies the template pawn three times and hides itself at once. Show brings the sign in and then
 * starts Hop, an endless loop that runs detached; Hide, the next Show or destruction ends it by
 * cancelling the shared token source. The pawn list is kept in slot order, left to right, and
 * every movement takes its target from the index there.
 */
using System.Numerics;

namespace Zabo.Scene;

/// <summary>Says that the program is busy: three pawns in a row, of which the last one keeps jumping over the others.</summary>
public sealed class Processing : Component
{
    private const float Floor = -19;

    private readonly List<SceneObject> pawns = [];
    private readonly ReusableCancellationToken running = new();
    /// <summary>
    /// Starts as true so that the Hide in OnCreated passes its check and really puts the sign away.
    /// </summary>
    private bool visible = true;

    /// <summary>Darkens what lies behind.</summary>
    public Image Bg { get; set; } = null!;

    public SceneObject Container { get; set; } = null!;

    public SceneObject Pawn { get; set; } = null!;

    /// <summary>One for each pawn.</summary>
    public Sprite[] Faces { get; set; } = [];

    /// <summary>Ends when it has come, or at once when it is there.</summary>
    public async Task Show()
    {
        if (visible)
            return;
        visible = true;
        // Stops what the last Hide may still be running, as both change the same scale and alpha.
        // The new token is taken only after this.
        running.Cancel();
        var token = running.Token;
        Object.Active = true;
        // A jump may have been cut off in mid-air, so each pawn goes upright to its slot: x is
        // -48.3, -12.3 and 23.7 for slots 0, 1 and 2.
        for (var i = 0; i < pawns.Count; i++)
            (pawns[i].Transform.LocalPosition, pawns[i].Transform.LocalRotation) = (PositionFor(i), Quaternion.Identity);
        await Task.WhenAll(
            Tween.Run(0, 1, 0.4f, Ease.OutBack, Scale, token),
            Tween.Run(0, 0.2f, 0.3f, Ease.OutQuart, Darken, token));
        Hop(token).Detach();
    }

    /// <summary>Ends when it has gone.</summary>
    public async Task Hide(bool animated)
    {
        if (!visible)
            return;
        visible = false;
        running.Cancel();
        var (token, skip) = (running.Token, animated ? default : SkipToken.Always);
        // Starts from the present scale and alpha, so hiding a half-shown sign doesn't make it
        // leap to full size first.
        await Task.WhenAll(
            Tween.Run(Container.Transform.LocalScale.X, 0, 0.4f, Ease.InBack, Scale, token, skip),
            Tween.Run(Bg.Color.A, 0, 0.3f, Ease.OutQuart, Darken, token, skip));
        Object.Active = false;
    }

    protected override void OnCreated()
    {
        for (var i = 0; i < 3; i++)
        {
            var pawn = Pawn.Instantiate(Pawn.Parent);
            pawn.Transform.LocalPosition = PositionFor(i);
            // With fewer than three faces, the remaining pawns keep the template's picture.
            if (i < Faces.Length)
                pawn.Get<Image>()!.Sprite = Faces[i];
            pawns.Add(pawn);
        }
        // Switched off only after the copying, so that the copies are active.
        Pawn.Active = false;
        Hide(animated: false).Detach();
    }

    protected override void OnDestroyed() => running.Cancel();

    /// <summary>From the left.</summary>
    private static Vector3 PositionFor(int slot) => new((slot - 1) * 36 - 12.3f, Floor, 0);

    private void Scale(float scale) => Container.Transform.LocalScale = new Vector3(scale);

    private void Darken(float alpha) => Bg.Color = Bg.Color.WithAlpha(alpha);

    private async Task Hop(CancellationToken token)
    {
        var random = Core.Host.Random;
        while (true)
        {
            // Moves the last pawn to the front: a, b, c becomes c, a, b. Then c jumps to slot 0
            // while a and b each step one slot to the right.
            pawns.Insert(0, pawns[^1]);
            pawns.RemoveAt(pawns.Count - 1);
            await Task.WhenAll(Jump(pawns[0].Transform, token), StepAside(1, token), StepAside(2, token));
            await Tween.Wait(0.3f + random.NextSingle() * 0.9f, token);
        }
    }

    private async Task StepAside(int slot, CancellationToken token)
    {
        // A small random delay for each pawn, so the two don't move in lockstep.
        await Tween.Wait(Core.Host.Random.NextSingle() * 0.1f, token);
        await pawns[slot].Transform.MoveLocalTo(PositionFor(slot), 0.6f, Ease.InOutQuart, token);
    }

    private static Task Jump(Transform pawn, CancellationToken token)
    {
        var random = Core.Host.Random;
        // The three parts run together and the longest decides the end: 0.8 seconds across, 1.2 up
        // and down, 1.34 for the tumbling. Across writes only X and MoveTo only Y, so they don't
        // overwrite each other.
        return Task.WhenAll(Across(), UpAndDown(), Tumble());

        Task Across() => Tween.Run(
            pawn.LocalPosition.X, PositionFor(0).X, 0.8f, Ease.InOutQuart, x => pawn.LocalPosition = pawn.LocalPosition with { X = x }, token);

        async Task UpAndDown()
        {
            await MoveTo(Floor + 50, Ease.OutQuart);
            await MoveTo(Floor, Ease.OutBounce);
        }

        Task MoveTo(float height, Ease ease) => Tween.Run(
            pawn.LocalPosition.Y, height, 0.6f, ease, y => pawn.LocalPosition = pawn.LocalPosition with { Y = y }, token);

        async Task Tumble()
        {
            await Turn(-25 + random.NextSingle() * 10, 0.1f, Ease.OutQuart);
            await Tween.Wait(0.3f, token);
            await Turn(0, 0.38f, Ease.OutBack);
            await Turn(10 + random.NextSingle() * 10, 0.16f, Ease.OutExpo);
            await Turn(0, 0.4f, Ease.OutExpo);
        }

        Task Turn(float angle, float seconds, Ease ease) => pawn.TurnLocalTo(Rotation.Euler(0, 0, angle), seconds, ease, token);
    }
}

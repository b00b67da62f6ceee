namespace GameScene.Ombrel;

/// <content>Cups come out over what was bid, and are lifted.</content>
public sealed partial class View
{
    private const int Many = 5;
    private const float LiftSeconds = 0.4f;

    /// <summary>Then the cup is high enough for its stones.</summary>
    private const float RoomSeconds = 0.26f;

    /// <summary>From one stone to the next, about the middle: the angle at which none hides another.</summary>
    private const float Spiral = 2.4f;

    /// <summary>Few stones lie close together; many need the whole pad to be counted.</summary>
    private static readonly Vector2 WidestPile = new(0.24f, 0.17f);

    private async Task CupHoldOut(PlayerId player, CancellationToken token)
    {
        var (cup, place) = (cups[player], positions[player]);
        cup.Active = true;
        cup.Transform.Position = place.CupStart;
        Play(match.IsHere(player) ? Se.OmbrelCupMoveMine : Se.OmbrelCupMoveOthers);
        await Move(cup.Transform, place.Cup.Position, 1, Ease.OutQuart, token);
    }

    /// <summary>The cup goes up, and its stones grow and fall onto the pad.</summary>
    private async Task CupOpen(PlayerId player, StoneObject[] stones, Se se, CancellationToken token)
    {
        var cup = cups[player];
        var place = cup.Transform.Position;
        Play(se);
        SoundHolder.PlayDelay(0.2f, stones.Length switch
        {
            0 => Se.OmbrelCupJewelsZero,
            < Many => Se.OmbrelCupJewelsFew,
            _ => Se.OmbrelCupJewelsMany,
        }, SkipToken);
        var size = stones.Length switch { <= 3 => 1.6f, <= 5 => 1.3f, <= 7 => 1.1f, _ => 1 };
        var spread = stones.Length == 1 ? default : WidestPile * 0.85f;
        await Task.WhenAll([Lift(), .. stones.Select(Appear)]);

        async Task Lift()
        {
            await Rise(cup.Transform, 1, LiftSeconds, Ease.InQuart, token);
            cup.Active = false;
        }

        async Task Appear(StoneObject stone, int i)
        {
            stone.Size = size;
            var (sin, cos) = MathF.SinCos(i * Spiral + Scatter(0.3f));
            var far = MathF.Sqrt((i + 0.5f) / stones.Length);
            stone.Transform.Position = place + new Vector3(cos * far * spread.X, 0.05f + i * 0.05f, sin * far * spread.Y);
            stone.Transform.LocalRotation = Rotation.Euler(0, Scatter(180), Scatter(6));
            await Wait(RoomSeconds + i * 0.011f, token);

            // Also for who is in a hurry: put down at once, so many would lie all over the table.
            stone.Piece.Drop();
            await stone.Transform.ScaleTo(size, LiftSeconds, Ease.OutQuart, token, SkipToken);
        }
    }
}

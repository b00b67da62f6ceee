namespace GameScene.Krandel;

/// <content>The Krandel card on its throne, and the card that the player of this device holds.</content>
public sealed partial class View
{
    private const float KrandelScale = 1.65f;

    /// <summary>While it is turned up it comes near. The camera stays: it would cut off who sits at the sides.</summary>
    private const float NearKrandelScale = 1.25f * KrandelScale;

    private const float HeldScale = 1.12f;

    /// <summary>From the middle of the throne to the oldest card that was covered, and from there to the youngest at most.</summary>
    private static readonly Vector3 Covered = new(-0.53f, 0, 0.22f);
    private const float CoveredRoom = 0.54f;
    private const float CoveredPitch = 0.28f;

    /// <summary>Of a card that is out of play.</summary>
    private const float CrossHeight = 0.014f;

    private static readonly Vector3 ThroneTop = TableScene.Throne with { Y = ComponentAsset.ThroneHeight + 0.006f };

    private static Place FaceDown(Vector3 place) => new(place, Rotation.About(Vector3.UnitZ, 180));

    private static Place FaceUp(Vector3 place) => new(place, Quaternion.Identity);

    /// <summary>The next card of the pile becomes the Krandel card, and covers the one before it.</summary>
    private async Task TurnUpKrandel(Board board, CancellationToken token)
    {
        var card = CardOf(board.Krandel.Top);
        await Rise(card, card.Position.Y + 0.1f, 0.2f, Ease.OutQuart, token);
        ShowPileCount(pileCount - 1);
        Play(Se.KrandelCardKrandelPick);

        // Seen at the same place, and so below the far plate.
        var over = ThroneTop - 0.8f * scene.Camera.Forward;
        await Task.WhenAll(
            Move(card, over, 0.5f, Ease.InOutQuart, token), card.ScaleTo(NearKrandelScale, 0.5f, Ease.InOutQuart, token, SkipToken),
            CoverKrandel(board, token));
        Play(Se.KrandelCardKrandelTurn);
        await Turn(card, Quaternion.Identity, 0.7f, Ease.OutBack, token);
        await Wait(0.4f, token);
        if (board.Krandel.Count > 1)
            Play(Se.KrandelCardPlyOverwriteKrandel);
        var place = ThroneTop + new Vector3(0, CrossHeight * (board.Krandel.Count - 1), 0);
        await Task.WhenAll(
            Move(card, place, 0.3f, Ease.OutBounce, token), card.ScaleTo(KrandelScale, 0.3f, Ease.OutQuart, token, SkipToken));
    }

    /// <summary>They stay on the throne, and stick out at the left, where their numbers are. Each leaves that of the one before it in sight.</summary>
    private Task CoverKrandel(Board board, CancellationToken token)
    {
        Card[] covered = [.. board.Krandel.Skip(1).Reverse()];
        var pitch = MathF.Min(CoveredPitch, CoveredRoom / Math.Max(covered.Length - 1, 1));
        return Task.WhenAll(covered.Select((card, i) =>
        {
            var (piece, place) = (CardOf(card), ThroneTop + Covered + new Vector3(0, CrossHeight * i, -pitch * i));
            cards[card.Id].IsOut = true;
            return Task.WhenAll(
                Move(piece, place, 0.4f, Ease.InOutQuart, token), piece.ScaleTo(1, 0.4f, Ease.InOutQuart, token, SkipToken));
        }).ToArray());
    }

    /// <param name="aside">To the right; two cards are held side by side.</param>
    private Place Held(float aside)
    {
        var camera = scene.Camera;
        return new(arrangement.Hand + camera.Right * aside, Rotation.Look(camera.Up, -camera.Forward));
    }

    /// <summary>
    /// Peeks at the own card: it curls up, comes near, and then stands before us until the showdown. The camera stays, so that no plate comes to lie
    /// on the Krandel card.
    /// </summary>
    private async Task MyHandBend(Card card, CancellationToken token)
    {
        if (!match.MaySee(viewPlayer))
            return;
        Play(Se.KrandelCardCheckMyCard);
        using (var bending = new CardBend.Start(PieceOf(card)))
        {
            bending.Curl(new Vector3(0.35f, 0, 1), 0.1f, 0.2f);
            await bending.To(0.8f, 0.5f, Ease.OutQuart, token, SkipToken);
            var near = Held(0) with { Position = Held(0).Position + scene.Camera.Up * 0.22f };
            await Task.WhenAll(Hold(card, near, 1.4f * HeldScale, 0.5f, token), bending.To(0, 0.5f, Ease.InOutQuart, token, SkipToken));
        }
        await Wait(0.6f, token);
        await Hold(card, Held(0), HeldScale, 0.3f, token);
    }

    private Task Hold(Card card, Place place, float scale, float seconds, CancellationToken token)
    {
        var piece = CardOf(card);
        return Task.WhenAll(
            Move(piece, place.Position, seconds, Ease.InOutQuart, token), Turn(piece, place.Rotation, seconds, Ease.InOutQuart, token),
            piece.ScaleTo(scale, seconds, Ease.InOutQuart, token, SkipToken));
    }

    /// <summary>Before its player, where nobody sees it.</summary>
    /// <param name="number">Each lies a little different.</param>
    private Task LayHidden(Transform card, SeatPlace seat, int number, float seconds, CancellationToken token)
    {
        var place = FaceDown(seat.Card + new Vector3(0, CrossHeight, 0)).Askew(number, 4);
        return Task.WhenAll(
            Move(card, place.Position, seconds, Ease.InOutQuart, token), Turn(card, place.Rotation, seconds, Ease.InOutQuart, token),
            card.ScaleTo(seat.CardScale, seconds, Ease.InOutQuart, token, SkipToken));
    }
}

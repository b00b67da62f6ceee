/*
 * Plays the face maker for a simulated seat. Next works out the whole face for the round and
 * returns the first chip that isn't laid yet, or the finish when none is left. Lay shows the hand
 * that carries this chip, as temporary events only; it doesn't change the face itself. Nothing is
 * remembered between calls, as the plan comes out the same each time from the seed and the round.
 */
using VelkCore.Random;

namespace GameScene.Pindle;

/// <summary>Lays believable faces, and lets the others see the hand that does it.</summary>
internal sealed class SimulatedHand(Match match)
{
    private const int PointsPerSecond = 6;
    private const float Seconds = 1;

    private readonly Board board = match.Board;

    /// <summary>The next chip of the face, or its end.</summary>
    public IGameInputEvent Next(PlayerId maker)
    {
        // Chips are compared by number alone, so one that already lies elsewhere on the face isn't
        // laid again.
        var left = new Queue<ChipLayout>(Plan().Where(layout => match.Face.All(laid => laid.Id != layout.Id)));
        return left.TryDequeue(out var next)
            ? new InputMakeFaceParts(match.InputEvents.GetUniqueCommandCode(), maker, next)
            : new InputMakeFaceFinish(maker);
    }

    /// <summary>Takes the chip over to the face, and turns it over if it shows the wrong side.</summary>
    public async Task Lay(PlayerId maker, ChipLayout layout, CancellationToken cancellationToken)
    {
        var up = new Vector3(0, ChipPlaces.Held, 0);
        var from = (ChipPlaces.Waiting[layout.Id] + up) * ChipPlaces.Scale;
        // The position of a layout is already the way from the waiting place. Its height is
        // dropped so that the hand moves level.
        var way = (layout.Position with { Y = 0 }) * ChipPlaces.Scale;
        var degrees = ChipPlaces.DegreesOf(layout.Rotate);
        var isTurnedAtFirst = ChipPlaces.TurnedAtFirst(match.RandomSeed, board.Round).Contains(layout.Id);
        Send(new GrabChip(maker, layout.Id));
        // Sends seven points, from 0 to 6, so that both the start and the end of the way are
        // included.
        for (var i = 0; i <= PointsPerSecond; i++)
        {
            var part = i / (float)PointsPerSecond;
            // Eases in and out, with the speed as the derivative of the place: at part 0.5 the
            // place is 0.5 and the speed 1.5, and at both ends the speed is 0.
            var (place, speed) = (part * part * (3 - 2 * part), 6 * part * (1 - part) / Seconds);
            Send(new MoveChip(maker, layout.Id, i, [new(part * Seconds, from + way * place, way * speed)], i == 0 ? 0 : degrees));
            // Halfway, at point 3, and only if the side that the layout wants isn't the one that
            // shows since the round began.
            if (i == PointsPerSecond / 2 && ChipPlaces.IsFlipped(layout.Rotate) != isTurnedAtFirst)
                Send(new FlipChip(maker, layout.Id));
            await Frame.Delay(Seconds / PointsPerSecond, cancellationToken);
        }
        await Frame.Delay(0.3f, cancellationToken);
        Send(new ReleaseChip(maker, layout.Id, OnBoard: true));
    }

    /// <summary>Nobody lays a chip exactly straight.</summary>
    private IEnumerable<ChipLayout> Plan()
    {
        // The fixed seed makes each call draw the same values. Another number or order of draws
        // would shift all that follow.
        var random = new SystemRandom(new System.Random(unchecked(match.RandomSeed * 31 + board.Round)));
        var free = Constant.FaceParts.GroupBy(chip => chip.Value, chip => chip.Key)
            .ToDictionary(chips => chips.Key, chips => new Queue<ChipId>(chips));
        foreach (var (number, part) in FaceRecipe.Of(Constant.CardEmotions[board.CorrectCard]).Index())
        {
            // Throws if a recipe needs more chips of a shape than there are. Low numbers come
            // first, and of a shape with two chips the lower one waits at the left, where Both
            // puts its first part.
            var chip = free[part.Shape].Dequeue();
            // Each part lies a little higher than the one before: 0.0065 for the first, 0.0070 for
            // the second.
            var height = ChipPlaces.Lying + ChipPlaces.OnFace + number * ChipPlaces.OnNext;
            var place = new Vector3(part.X + Askew(0.001f), height, part.Z + Askew(0.001f));
            yield return new ChipLayout(
                chip, place - ChipPlaces.Waiting[chip], ChipPlaces.Turned(part.Degrees + Askew(3), part.IsFlipped));
        }

        float Askew(float most) => random.NextRange(-most, most);
    }

    private void Send(IHandEvent seen) => match.InputEvents.Queue(new InputViewTemporaryEvent(seen));
}

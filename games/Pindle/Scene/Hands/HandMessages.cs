using GameScene.Spline;

namespace GameScene.Pindle;

/// <summary>Tells the others what the face maker of this device does: what is only to be seen, and what counts.</summary>
internal sealed class HandMessages(EventQueue<IGameInputEvent> events, PlayerId player)
{
    private readonly HashSet<ChipId> named = [];
    private PartsControllerViewer? moving;
    private double began;
    private StrokeRecorder3 recorder = null!;
    private SplinePointController3 thinner = null!;

    /// <summary>Whether it was said where the chip is.</summary>
    public bool HasNamed(ChipId chip) => named.Contains(chip);

    public void Grab(ChipId chip) => Pass(new GrabChip(player, chip));

    public void Flip(ChipId chip) => Pass(new FlipChip(player, chip));

    /// <summary>The way of the chosen chip, a few points a second. Call it in every frame.</summary>
    public void Move(PartsControllerViewer chip)
    {
        if (chip != moving)
        {
            (moving, began, recorder) = (chip, GameTime.Time, new StrokeRecorder3());
            thinner = new SplinePointController3(recorder, new HermiteSpline3(), PartsController.SplineSamplingRate);
        }
        var before = recorder.Points.Count;
        thinner.AddPoint((float)(GameTime.Time - began), chip.ChipObject.Position, holding: true);
        if (recorder.Points.Count > before)
            Pass(new MoveChip(player, chip.ChipId, before, [.. recorder.Points.Skip(before)], chip.Rotation));
    }

    /// <param name="onFace">Otherwise the chip is no part of the face any more.</param>
    public void Release(ChipId chip, bool onFace)
    {
        Pass(new ReleaseChip(player, chip, onFace));
        if (!onFace)
            events.Queue(new InputMakeFacePartsRelease(NewCode(chip), player, chip));
    }

    /// <summary>The chip counts where it lies.</summary>
    public void Lay(PartsControllerViewer chip)
    {
        var place = chip.ChipObject;
        events.Queue(new InputMakeFaceParts(NewCode(chip.ChipId), player, new(chip.ChipId, place.LocalPosition, place.LocalRotation)));
    }

    private CommandCode NewCode(ChipId chip)
    {
        named.Add(chip);
        return events.GetUniqueCommandCode();
    }

    private void Pass(IHandEvent seen) => events.Queue(new InputViewTemporaryEvent(seen));
}

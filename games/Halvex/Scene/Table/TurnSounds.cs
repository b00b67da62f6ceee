namespace GameScene.Halvex;

/// <summary>What is heard while somebody tries out a move. For as long as cards are being marked, suspense takes the place of the music.</summary>
public sealed class TurnSounds : IDisposable
{
    private IDisposable? marking;
    private int marked;
    private Orientation? held;

    /// <param name="isOwn">Of what players choose themselves they hear their own press.</param>
    public void Follow(TurnState turn, ITurnAction? step, bool isOwn, SkipToken skipToken)
    {
        if (!turn.IsShowing || skipToken.IsRequested)
            Dispose();
        else
            marking ??= Disposable.Combine(
                SoundHolder.Get(Se.HalvexShowCardsSelecting)?.PlayLoops() ?? Disposable.Empty,
                InGameSoundPlayer.BgmVolumeDown());
        var isTurned = held is { } before && turn.Taken is { } taken && taken.Orientation != before;
        foreach (var sound in isTurned && step is IThinkingAction ? [Se.HalvexCommonCardRotation] : SoundsOf(step, isOwn, turn.Shown.Length - marked))
            SoundHolder.Play(sound, skipToken);
        (marked, held) = (turn.Shown.Length, turn.Taken?.Orientation);
    }

    /// <summary>Nothing is marked any more.</summary>
    public void Dispose()
    {
        marking?.Dispose();
        (marking, marked) = (null, 0);
    }

    private static Se[] SoundsOf(ITurnAction? step, bool isOwn, int change) => step switch
    {
        SelectAction or RevertSelectAction when isOwn => [],
        SelectAction => [Se.HalvexVsPlayOptionsChosen],
        RevertSelectAction => [Se.HalvexVsPlayOptionsDisplay],
        HalvexDrawCardAction => [Se.HalvexCommonExecute, Se.HalvexGetFieldCardsNormal, Se.HalvexCommonChipsPut],
        HalvexThinkingInsertAction => [Se.HalvexCommonCardMove],
        HalvexSubmitAction => [Se.HalvexCardIn, Se.HalvexCommonChipsRemove],
        IThinkingAction => change > 0 ? [Se.HalvexShowCardsRise] : change < 0 ? [Se.HalvexShowCardsBack] : [],
        _ => [Se.HalvexCommonUndo],
    };
}

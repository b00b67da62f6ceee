namespace GameScene.Halvex;

/// <summary>What is heard while somebody tries out a move. For as long as cards are being marked, suspense takes the place of the music.</summary>
public sealed class TurnSounds : IDisposable
{
    private IDisposable? marking;
    private int marked;
    private Orientation? held;

    public void Follow(TurnState turn, ITurnAction? step, SkipToken skipToken)
    {
        if (!turn.IsShowing || skipToken.IsRequested)
            Dispose();
        else
            marking ??= Disposable.Combine(
                SoundHolder.Get(Se.HalvexShowCardsSelecting)?.PlayLoops() ?? Disposable.Empty,
                InGameSoundPlayer.BgmVolumeDown());
        var isTurned = held is { } before && turn.Taken is { } taken && taken.Orientation != before;
        foreach (var sound in isTurned ? [Se.HalvexCommonCardRotation] : SoundsOf(step, turn.Shown.Length - marked))
            SoundHolder.Play(sound, skipToken);
        (marked, held) = (turn.Shown.Length, turn.Taken?.Orientation);
    }

    /// <summary>Nothing is marked any more.</summary>
    public void Dispose()
    {
        marking?.Dispose();
        (marking, marked) = (null, 0);
    }

    private static Se[] SoundsOf(ITurnAction? step, int change) => step switch
    {
        SelectAction => [Se.HalvexVsPlayOptionsChosen],
        HalvexDrawCardAction => [Se.HalvexGetFieldCardsNormal, Se.HalvexCommonChipsPut],
        HalvexThinkingInsertAction => [Se.HalvexCommonCardMove],
        HalvexSubmitAction => [Se.HalvexCardIn, Se.HalvexCommonChipsRemove],
        IThinkingAction => change > 0 ? [Se.HalvexShowCardsRise] : change < 0 ? [Se.HalvexShowCardsBack] : [],
        _ => [Se.HalvexCommonUndo],
    };
}

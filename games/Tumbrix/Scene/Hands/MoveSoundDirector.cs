namespace GameScene.Tumbrix;

/// <summary>What is heard of a piece that is moved and turned.</summary>
internal sealed class MoveSoundDirector : IDisposable
{
    /// <summary>A short pause between two movements isn't heard.</summary>
    private const float Pause = 0.1f;

    private readonly (Se Sound, SerialDisposable Playing)[] loops = [(Se.None, new()), (Se.None, new())];
    private float sinceMove = Pause;
    private float sinceTurn = Pause;
    private bool wasPlank;

    public void Update(PutObjectState step, bool isMoving, bool isTurning)
    {
        sinceMove = isMoving ? 0 : sinceMove + GameTime.DeltaTime;
        sinceTurn = isTurning ? 0 : sinceTurn + GameTime.DeltaTime;
        var isPlank = step == PutObjectState.PutLumber;
        var moved = Play(0, sinceMove < Pause ? isPlank ? Se.TumbrixEditBoardMoveB : Se.TumbrixEditPiecesMove : Se.None);
        if (moved && sinceMove >= Pause && wasPlank)
            SoundHolder.Play(Se.TumbrixEditBoardMoveBEnd);
        wasPlank = isPlank;
        Play(1, sinceTurn < Pause ? Se.TumbrixEditPiecesRot : Se.None);
    }

    public void Dispose()
    {
        foreach (var (_, playing) in loops)
            playing.Dispose();
    }

    /// <summary>Whether it has changed.</summary>
    private bool Play(int loop, Se sound)
    {
        if (loops[loop].Sound == sound)
            return false;
        loops[loop].Sound = sound;
        loops[loop].Playing.Disposable = SoundHolder.Get(sound)?.PlayLoops();
        return true;
    }
}

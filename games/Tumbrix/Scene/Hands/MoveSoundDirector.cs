namespace GameScene.Tumbrix;

/// <summary>What is heard of a piece that is moved and turned: the faster it is moved, the louder.</summary>
internal sealed class MoveSoundDirector : IDisposable
{
    /// <summary>A short pause between two movements isn't heard.</summary>
    private const float Pause = 0.1f;

    /// <summary>In a frame, in units of the pile: less is no movement.</summary>
    private const float Least = 0.001f;

    /// <summary>Units a second. From then on it gets no louder.</summary>
    private const float Fast = 6;

    private readonly (Se Sound, SerialDisposable Playing)[] loops = [(Se.None, new()), (Se.None, new())];
    private float sinceMove = Pause;
    private float sinceTurn = Pause;
    private float loudest;
    private bool wasPlank;

    /// <param name="distance">Since the last frame.</param>
    public void Update(PutObjectState step, float distance, bool isTurning)
    {
        var isMoving = distance > Least;
        sinceMove = isMoving ? 0 : sinceMove + GameTime.DeltaTime;
        sinceTurn = isTurning ? 0 : sinceTurn + GameTime.DeltaTime;
        var isPlank = step == PutObjectState.PutLumber;
        var moved = Play(0, sinceMove < Pause ? isPlank ? Se.TumbrixEditBoardMoveB : Se.TumbrixEditPiecesMove : Se.None);
        if (isMoving)
            SetVolume(Math.Min(distance / (Fast * GameTime.DeltaTime), 1));
        if (moved && sinceMove >= Pause)
        {
            if (wasPlank)
                SoundHolder.Play(Se.TumbrixEditBoardMoveBEnd, loudest);
            loudest = 0;
        }
        wasPlank = isPlank;
        Play(1, sinceTurn < Pause ? Se.TumbrixEditPiecesRot : Se.None);
    }

    public void Dispose()
    {
        foreach (var (_, playing) in loops)
            playing.Dispose();
    }

    private void SetVolume(float volume)
    {
        (loops[0].Playing.Disposable as IPlayLoopsDisposer)?.Source?.Volume = volume;
        loudest = Math.Max(loudest, volume);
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

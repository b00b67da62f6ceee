/*
 * Loads two pieces of music and the sound effects together, and switches from the normal music to
 * the danger music.
 */
namespace GameScene.Morvane;

/// <summary>The music and the sounds of the table, loaded until disposed.</summary>
public sealed class TableSounds(BgmClip normal, BgmClip danger, IDisposable effects) : IDisposable
{
    /// <summary>
    /// Keeps repeated calls of PlayDanger from starting the music over; PlayMusic clears it again.
    /// </summary>
    private bool inDanger;

    public static async Task<TableSounds> Load(CancellationToken cancellationToken = default)
    {
        // Started before the effects and awaited after them. The clips come back in the order
        // named here: normal first, then danger.
        var music = Task.WhenAll(
            Sounds.Bgm.Load("zabo_music_ingame_mrv", Lifespan.Manage, cancellationToken),
            Sounds.Bgm.Load("zabo_music_ingame_mrv_danger", Lifespan.Manage, cancellationToken));
        var effects = await SoundHolder.Load(AddressableAssets.SeList, AddressableAssets.JingleList);
        var clips = await music;
        return new TableSounds(clips[0], clips[1], effects);
    }

    public void PlayMusic(float fadeTime = 0)
    {
        normal.Play(fadeTime);
        inDanger = false;
    }

    /// <summary>Once in a round, when the air runs out.</summary>
    public void PlayDanger()
    {
        if (!inDanger)
            danger.Play(1f);
        inDanger = true;
    }

    public void Dispose()
    {
        normal.Dispose();
        danger.Dispose();
        effects.Dispose();
    }
}

namespace ZaboCore;

/// <summary>The two pictures that cover a game's box.</summary>
public sealed record GameBoxMaterial(Texture Inner, Texture Outer) : IDisposable
{
    public void Dispose()
    {
        Inner.Dispose();
        Outer.Dispose();
    }
}

/// <summary>The front of a game's box, for lists.</summary>
public sealed record GameFlatviewAsset(Sprite FlatView) : IDisposable
{
    public void Dispose() => FlatView.Texture.Dispose();
}

/// <summary>Puts the pictures of a game together when their address is asked for.</summary>
public static class GameAssets
{
    public static void Provide(GameHost host)
    {
        foreach (var box in Master.MainMaster.GameAll.SelectMany(game => new[] { game.GameBox + "Ja", game.GameBox + "En" }))
        {
            host.Assets.Provide($"GameBox/{box}", () => Task.Run(() =>
                new GameBoxMaterial(Read($"GameBox/{box}Inner"), Read($"GameBox/{box}Outer"))));
            host.Assets.Provide($"GameFlatview/{box}", () => Task.Run(() =>
                new GameFlatviewAsset(new Sprite(Read($"GameFlatview/{box}")))));
        }

        Texture Read(string name) => Texture.Decode(name, host.Files.Read(name + ".png"), mipmaps: true);
    }
}

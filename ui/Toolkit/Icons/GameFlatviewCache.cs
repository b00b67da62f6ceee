using Master;

namespace Ui;

/// <summary>The fronts of all game boxes in one language.</summary>
public sealed class GameFlatviewCache : DisposableDisposer, IStorable<GameFlatviewCache, VolatileStorage>
{
    private Dictionary<GameTitle, GameFlatviewAsset> assets = [];

    public async Task Load(Language language)
    {
        var loaded = await Task.WhenAll(MainMaster.GameAll.Select(async game =>
            (game.Title, (await game.LoadFlatviewAsset(language, CancellationToken.None)).AddTo(this).Value)));
        assets = loaded.ToDictionary(game => game.Title, game => game.Value);
    }

    public Sprite Get(GameTitle title) => assets[title].FlatView;
}

/// <summary>The language of the texts, for pictures that contain words.</summary>
public static class LanguageMemo
{
    public static Language Language { get; set; } = Language.English;
}

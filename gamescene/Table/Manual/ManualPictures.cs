namespace GameScene;

/// <summary>Reads a game's manual: its film, and chapters of pages. A page's text and its picture have the same name.</summary>
public static class ManualPictures
{
    /// <param name="game">As its folder below "Manual" is named.</param>
    public static async Task<ManualAsset> Load(
        AssetStore assets, string game, params (string Chapter, string[] Pages)[] chapters)
    {
        return new ManualAsset
        {
            IntroMovieAddress = game,
            IntroMovieLengthJa = await FilmSeconds("Ja"),
            IntroMovieLengthEn = await FilmSeconds("En"),
            IntroMovieThumbnailJa = await Picture("FilmJa"),
            IntroMovieThumbnailEn = await Picture("FilmEn"),
            Categories = await Task.WhenAll(chapters.Select(async chapter => new ManualCategoryAsset(
                chapter.Chapter, await Task.WhenAll(chapter.Pages.Select(page => Page(chapter.Chapter, page)))))),
        };

        async Task<int> FilmSeconds(string edition)
        {
            using var film = await assets.Load<Film>($"ManualMovie/{game}{edition}");
            return (int)Math.Round(film.Value.FrameCount / film.Value.FrameRate);
        }

        async Task<ManualPageAsset> Page(string chapter, string page) => new(page, await Picture(chapter + page), [], 0);

        async Task<Sprite> Picture(string name) => new((await assets.Load<Texture>($"Manual/{game}/{name}")).Value);
    }
}

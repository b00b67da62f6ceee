/*
 * Lists the manual's chapters and loads them, with the film's thumbnails, into one asset. Picture
 * names are put together from chapter and page, so renaming either means renaming the texture too.
 */
namespace GameScene.Morvane;

/// <summary>The chapters and pages of the manual. A page's text and its picture have the same name.</summary>
internal static class ManualPictures
{
    private const string Folder = "Manual/Morvane";
    private const int FilmSeconds = 19;

    private static readonly (string Chapter, string[] Pages)[] Chapters =
    [
        ("Dive", ["Goal", "Air"]),
        ("Turn", ["Air", "Way", "Dice", "Jump", "Search"]),
        ("Home", ["Safe", "Lost", "Piles"]),
        ("Treasure", ["Points"]),
    ];

    public static async Task<ManualAsset> Load(AssetStore assets)
    {
        // The thumbnails load one after the other, then the pages all at once; Task.WhenAll still
        // returns them in the order of the table.
        return new ManualAsset
        {
            IntroMovieAddress = "Morvane",
            IntroMovieLengthJa = FilmSeconds,
            IntroMovieLengthEn = FilmSeconds,
            IntroMovieThumbnailJa = await Picture("FilmJa"),
            IntroMovieThumbnailEn = await Picture("FilmEn"),
            Categories = await Task.WhenAll(Chapters.Select(async chapter => new ManualCategoryAsset(
                chapter.Chapter, await Task.WhenAll(chapter.Pages.Select(page => Page(chapter.Chapter, page)))))),
        };

        // The chapter in front keeps equal page names apart: "DiveAir" and "TurnAir" are two
        // pictures.
        async Task<ManualPageAsset> Page(string chapter, string page) => new(page, await Picture(chapter + page), [], 0);

        async Task<Sprite> Picture(string name) => new((await assets.Load<Texture>($"{Folder}/{name}")).Value);
    }
}

/*
 * Supplies a small manual for a game by standing in for the translator and by providing a manual
 * asset. Provide wraps the stored translator in this class and registers the asset; requests for
 * the one category are then answered here and the rest are passed on to the wrapped translator.
 * Words feeds both the texts in All and the structure of the asset, so chapters and pages stay in
 * step.
 */
using Ludaro.Engine;
using Ui;
using VelkCore;
using VelkCore.Repository;
using ZaboCore;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>A manual with some pages, for games that bring none yet.</summary>
public sealed class SampleManual(ITranslator texts) : ITranslator, IWindowTextTranslator
{
    private const string Category = "ManualMorvane";

    /// <summary>
    /// Chapter names also serve as keys, so they must differ from each other.
    /// </summary>
    private static readonly (string Chapter, string[] Pages)[] Words =
    [
        ("The dive", ["All share one tank of air.", "Roll two dice and dive, or turn back."]),
        ("Treasure", ["Where you land you may take what lies there.", "Each piece makes you slower.", "Deep ones are worth more."]),
        ("Company", ["A table \"[PUBLIC]\" can be joined at any time."]),
    ];

    /// <summary>
    /// Gives each chapter its title under a key of one hash, followed by its pages under the
    /// chapter's hash plus that of the page index as text. "Company" yields two entries: the title,
    /// and page "0". PageOf names its pages with the same index text.
    /// </summary>
    public IEnumerable<(uint[] Key, string Text)> All => Words.SelectMany(chapter => chapter.Pages
        .Select((text, page) => (new[] { HashedId.ToHash(chapter.Chapter), HashedId.ToHash($"{page}") }, text))
        .Prepend(([HashedId.ToHash(chapter.Chapter)], chapter.Chapter)));

    /// <param name="film">The stem of an address below "ManualMovie/", for a film of four seconds.</param>
    public static void Provide(GameHost host, string? film = null)
    {
        // The stored translator is loaded before the new one is saved, so the wrapper holds the
        // previous one. A second call would wrap the first wrapper.
        Static.Repository.Save<ITranslator, VolatileStorage>(new SampleManual(Static.Repository.Load(Tag<ITranslator>.Type)));
        host.Assets.Provide("Manual/Morvane", () => Task.FromResult(new ManualAsset
        {
            IntroMovieAddress = film,
            IntroMovieLengthEn = 4,
            Categories =
            [
                .. Words.Select(chapter => new ManualCategoryAsset(chapter.Chapter, [.. chapter.Pages.Select((_, i) => PageOf(i))])),
            ],
        }));
    }

    /// <summary>
    /// Only a lookup by category name can reach this manual; the typed lookups below go straight to
    /// the wrapped translator.
    /// </summary>
    public IWindowTextTranslator GetTranslator(string category) => category == Category ? this : texts.GetTranslator(category);

    public ICategoryTranslator<T> GetTranslator<T>(ITag<IEnumWrapper>? tag)
        where T : IEnumWrapper, new() => texts.GetTranslator<T>(tag);

    public ICategoryTranslator<T> GetTranslator<T>(ITag<IHashedId>? tag)
        where T : IHashedId => texts.GetTranslator<T>(tag);

    /// <summary>The first page of a chapter moves.</summary>
    private static ManualPageAsset PageOf(int number) => number == 0
        ? new("0", null, [.. Enumerable.Range(0, 3).Select(PictureOf)], 4)
        : new($"{number}", PictureOf(number), [], 0);

    /// <summary>
    /// Borrows a person's icon as the illustration, so page 1 shows the icon of person 1.
    /// </summary>
    private static Sprite PictureOf(int number) => UserIcon.Get(SamplePeople.Get(number).Icon)!;
}

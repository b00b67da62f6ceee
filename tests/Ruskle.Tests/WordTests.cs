/*
 * Checks that the word list read from the translator has the same categories and titles as the
 * plain-number one, and that gaps in the texts are handled. The first test loads the translator
 * from the repository while a MenusProgram is alive. The second builds a TitleMaster on the Texts
 * stub, which hands out one of two small dictionaries, depending on whether the id type asked for
 * is RuskleCategory.
 */
using Game.Ruskle;
using GameScene.Ruskle;

namespace Ludaro.Ruskle.Tests;

public sealed class WordTests
{
    /// <summary>A game that nobody reads is the same as one with its words.</summary>
    [Fact]
    public void ThereAreAsManyWordsAsNumbers()
    {
        using var program = new MenusProgram();
        var (words, numbers) = (new TitleMaster(Static.Repository.Load(Tag<ITranslator>.Type)), new WordNumbers());
        Assert.Equal(numbers.Categories, words.Categories);
        Assert.All(words.Categories, category => Assert.Equal(numbers.GetTitles(category), words.GetTitles(category)));
        Assert.Equal("Elephant", words.GetText(new(0), new(0)));
    }

    [Fact]
    public void ACategoryWithoutWordsIsLeftOut()
    {
        // Key 0 is a full category, 1 has a name but no titles, 8 has titles but no name, and 100
        // has both yet is still expected to be left out.
        var words = new TitleMaster(new Texts(
            new() { ["0"] = "Fruit", ["1"] = "Nothing", ["7"] = "Trees", ["100"] = "Too many" },
            new() { ["0"] = "  apple\nbanana\n\ncherry\n ", ["7"] = "oak", ["8"] = "lost", ["100"] = "x" }));
        Assert.Equal([new(0), new(7)], words.Categories);
        // The outer blanks go, but the empty line inside stays a title, so cherry keeps number 3.
        Assert.Equal(["apple", "banana", "", "cherry"], words.GetTitles(new(0)).Select(title => words.GetText(new(0), title)));
        Assert.Throws<KeyNotFoundException>(() => words.GetTitles(new(1)));
    }

    private sealed class Texts(Dictionary<string, string> categories, Dictionary<string, string> titles) : ITranslator
    {
        public IWindowTextTranslator GetTranslator(string category) => throw new NotSupportedException();

        public ICategoryTranslator<T> GetTranslator<T>(ITag<IEnumWrapper>? tag)
            where T : IEnumWrapper, new() => throw new NotSupportedException();

        public ICategoryTranslator<T> GetTranslator<T>(ITag<IHashedId>? tag)
            where T : IHashedId => new Category<T>(this, typeof(T) == typeof(RuskleCategory) ? categories : titles);

        private sealed class Category<T>(Texts all, Dictionary<string, string> texts) : ICategoryTranslator<T>
            where T : IHashedId
        {
            /// <summary>
            /// Keys are hashed so that Get can look them up by an id's value; an unknown id throws.
            /// </summary>
            private readonly Dictionary<uint, string> byHash = texts.ToDictionary(text => HashedId.ToHash(text.Key), text => text.Value);

            public string Get(T text, params object?[] args) => byHash[text.Value];

            public ICategoryTranslator<T2> GetTranslator<T2>(ITag<IEnumWrapper>? tag)
                where T2 : IEnumWrapper, new() => all.GetTranslator<T2>(tag);

            public ICategoryTranslator<T2> GetTranslator<T2>(ITag<IHashedId>? tag)
                where T2 : IHashedId => all.GetTranslator<T2>(tag);
        }
    }
}

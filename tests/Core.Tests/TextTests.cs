/*
 * Checks the way of the texts from tab-separated tables to translators. TextTables parses rows and
 * collects faults, TextMemoryDatabase writes one language as bytes, and TextMasterLoader loads
 * them and puts the translator into Static.Repository, where it replaces the last one. Some tests
 * build small tables through Text and Load, others read the shipped tables through Shipped and
 * compare languages or look for glyphs.
 */
using System.Text.RegularExpressions;
using Ludaro.Texts;
using Master;
using SkiaSharp;
using VelkCore;
using VelkCore.Repository;
using VelkTextMaster;
using VelkTextMaster.Definition;

namespace Ludaro.Core.Tests;

public sealed class TextTests
{
    /// <summary>
    /// Cake has no row in the test table, which makes it the missing key of a category that exists.
    /// </summary>
    private enum Dish
    {
        Soup,
        Cake,
    }

    /// <summary>
    /// No row has this category, so its translator is obtained without trouble and throws when a
    /// text is asked for.
    /// </summary>
    private enum Absent
    {
        Nothing,
    }

    [Fact]
    public void TheFileOfALanguageHasItsExactBytes()
    {
        // The larger category comes first, and 0x80000000 is one above int.MaxValue, so a signed
        // comparison or a file in the order of input would show in the bytes.
        TextMaster[] rows = [new(0x80000000, [new([1, 300], "ä")]), new(5, [])];
        var file = TextMemoryDatabase.Write(rows);
        Assert.Equal("81A4546578749200149292059092CE8000000091929201CD012CA2C3A4", Convert.ToHexString(file));

        var table = new TextMemoryDatabase(file).TextMasterTable;
        Assert.True(table.TryFindByCategory(0x80000000, out var found));
        Assert.Equal("ä", found.Values[0].Value);
        Assert.False(table.TryFindByCategory(6, out _));
        // A file without the table still opens, and the search answers false instead of throwing.
        Assert.False(new TextMemoryDatabase(Convert.FromHexString("80")).TextMasterTable.TryFindByCategory(5, out _));
    }

    [Fact]
    public void ALoadedLanguageAnswersForEnumerationsIdsAndWindows()
    {
        using var program = new TestProgram();
        Load(
            Text("Dish", "Soup", "{0} soups, {{hot}}"),
            Text("DishId", "Soup", "The soup"),
            Text("Menu", "Panel/Title", "Today"),
            Text("Menu", "Panel", "Dishes"));
        var texts = Static.Repository.Load(Tag<ITranslator>.Type);

        var dishes = texts.GetTranslator<Dish>();
        // The text is a format string: {0} takes the 3, and the doubled braces come out as single
        // ones.
        Assert.Equal("3 soups, {hot}", dishes.Get(Dish.Soup, 3));
        Assert.Equal("Cake is not found", Assert.Throws<KeyNotFoundException>(() => dishes.Get(Dish.Cake)).Message);
        Assert.Equal("The soup", dishes.GetTranslator<DishId>(Tag<IHashedId>.Type).Get(new DishId(HashedId.ToHash("Soup"))));
        var absent = texts.GetTranslator<Absent>();
        Assert.Equal("Absent EmptyCategoryTranslator Called", Assert.ThrowsAny<Exception>(() => absent.Get(Absent.Nothing)).Message);

        // A key is split at its slashes and each part is hashed, so Panel/Title becomes a path of
        // two ids and Panel a path of one.
        Assert.Equal(
            [([HashedId.ToHash("Panel"), HashedId.ToHash("Title")], "Today"), ([HashedId.ToHash("Panel")], "Dishes")],
            texts.GetTranslator("Menu").All);
        // By name, a missing category gives an empty list rather than an exception.
        Assert.Empty(texts.GetTranslator("Dessert").All);
    }

    [Fact]
    public void EveryLanguageShipsAndTakesThePlaceOfTheLast()
    {
        using var program = new TestProgram();
        foreach (var language in TextTables.Languages)
        {
            var loaded = program.Await(() => TextMasterLoader.Load("TextMaster_Release_" + language));
            Assert.Same(loaded, Static.Repository.Load(Tag<ITranslator>.Type));
            Assert.NotEmpty(loaded.GetTranslator("GameTitle").All);
        }
    }

    [Fact]
    public void TheFontsHaveEveryCharacterOfTheTexts()
    {
        var fonts = Directory.GetFiles(Path.Combine(TestHost.AssetFolder, "fonts"), "*-heavy.otf")
            .Select(file => SKTypeface.FromFile(file)).ToArray();
        // Runes keep surrogate pairs whole. Line feeds and word joiners need no glyph, and for the
        // rest one font that has the character is enough.
        var missing = TextTables.Languages.SelectMany(Shipped().In).SelectMany(row => row.Values)
            .SelectMany(text => text.Value.EnumerateRunes())
            .Where(rune => rune.Value is not ('\n' or '\u2060') && !fonts.Any(font => font.ContainsGlyph(rune.Value)));
        // Comparing with an empty string makes a failure list the missing characters themselves.
        Assert.Equal("", string.Concat(missing.Distinct()));
    }

    [Fact]
    public void TheWordsToDrawAreAsManyInEveryLanguage()
    {
        var words = TextTables.Languages
            .Select(language => Shipped().In(language).Single(row => row.Category == HashedId.ToHash("RuskleTitle")))
            .Select(row => string.Join(' ', row.Values.Select(text => text.Value.Split('\n').Distinct().Count())));
        Assert.Single(words.Distinct());
    }

    [Theory]
    [InlineData("A\tB\t1\t2\t3\t4\t5\t6\t7\t8\t9", "columns")]
    [InlineData("A\tB\t1\t2\t3\t4\t5\t6\t \t8\t9\t10", "'B' lacks a translation in ja")]
    [InlineData("A\tB\t{0}\t{0}{0}\t{0}\t{1}\t{0}\t{0}\t{0}\t{0}\t{0}\t{0}", "other placeholders in fr")]
    [InlineData("A\tB\t1\t2\t3\t4\t5\t6\t7\t8\t9\t10}", "unbalanced brace in pt")]
    [InlineData("A\tK\t1\t2\t3\t4\t5\t6\t7\t8\t9\t10", "'A' has 'K' already")]
    [InlineData("A\tK/\t1\t2\t3\t4\t5\t6\t7\t8\t9\t10", "without a name")]
    public void AFaultyRowIsNamed(string row, string fault)
    {
        var tables = new TextTables();
        tables.Add("Some.tsv", $"{TextTables.Header}\nA\tK\t1\t2\t3\t4\t5\t6\t7\t8\t9\t10\n{row}\n");
        Assert.StartsWith("Some.tsv(3): error", Assert.Single(tables.Faults));
        Assert.Contains(fault, tables.Faults[0]);
    }

    /// <summary>Here _ is a space that no line breaks at, and | a place between letters where one may.</summary>
    [Theory]
    [InlineData("en", "Prêt ? « Oui » : bravo !", "Prêt ? « Oui » : bravo !")]
    [InlineData("fr", "Prêt ? « Oui » : bravo !", "Prêt_? «_Oui_»_: bravo_!")]
    [InlineData("ko", "모두 봐도 돼요!", "모두 봐도 돼요!")]
    [InlineData("ja", "カードにぴったりの顔を作ろう！", "カードに|ぴったりの|顔を|作ろう！")]
    [InlineData("ja", "さいふをとどけてくれた", "さいふを|とどけてくれた")]
    [InlineData("ja", "<ruby=くら>暗</ruby>やみでお題を見た", "<ruby=くら>暗</ruby>やみでお題を|見た")]
    [InlineData("zh_CN", "看你", "看|你")]
    public void NoLineBreaksWhereItWouldBeHardToRead(string language, string written, string shown)
    {
        var tables = new TextTables();
        tables.Add("Some.tsv", $"{TextTables.Header}\nA\tK\t{string.Join('\t', TextTables.Languages.Select(_ => written))}\n");
        var text = tables.In(language).Single().Values.Single().Value.Replace('\u00A0', '_');
        // A mark goes between two characters from kana to Hangul, also across ruby tags, unless a
        // word joiner stands there or the place is inside a tag. The joiners are removed
        // afterwards, so a missing mark in the result means that the line is held together.
        var marked = Regex.Replace(text, @"(?<!<[^>]*)(?<=[\u3041-\uD7A3](</ruby>)?)(?=(<ruby=[^>]*>)?[\u3041-\uD7A3])(?<!\u2060)", "|");
        Assert.Equal(shown, marked.Replace("\u2060", ""));
    }

    private static TextTables Shipped()
    {
        var tables = new TextTables();
        foreach (var file in Directory.GetFiles(Path.Combine(TestHost.AssetFolder, "../texts"), "*.tsv"))
            tables.Add(file, File.ReadAllText(file));
        return tables;
    }

    /// <summary>
    /// The same text fills the column of every language, so the row has the full number of columns.
    /// </summary>
    private static string Text(string category, string key, string text) =>
        string.Join('\t', [category, key, .. Enumerable.Repeat(text, TextTables.Languages.Length)]);

    /// <summary>
    /// Loads the rows as English. Faults are asserted first, so that a mistake in a test's own rows
    /// fails here and not later as a missing text.
    /// </summary>
    private static void Load(params string[] rows)
    {
        var tables = new TextTables();
        tables.Add("Test.tsv", string.Join('\n', [TextTables.Header, .. rows]));
        Assert.Empty(tables.Faults);
        TextMasterLoader.Load(new BinaryObject(TextMemoryDatabase.Write(tables.In("en"))));
    }

    /// <summary>
    /// Its name is that of the category whose row the test finds through it, and its value is the
    /// hash of the key.
    /// </summary>
    private readonly record struct DishId(uint Value) : IHashedId;
}

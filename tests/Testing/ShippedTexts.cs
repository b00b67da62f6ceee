using Master;
using VelkCore;
using VelkTextMaster;

namespace Ludaro.Testing;

/// <summary>Tells whether the texts that ship are complete. The build sees to it that each has all its translations.</summary>
public static class ShippedTexts
{
    private static readonly object[] AnyArguments = [1, 2, 3];

    public static ITranslator English { get; } = new TextMasterTranslator(
        new TextMemoryDatabase(File.ReadAllBytes(Path.Combine(TestHost.AssetFolder, "TextMaster_Release_en.bin"))));

    /// <summary>Fails unless every value of an enumeration has its text.</summary>
    public static void Cover<T>()
        where T : struct, Enum => Cover(English.GetTranslator<T>(), Enum.GetValues<T>());

    /// <inheritdoc cref="Cover{T}()"/>
    public static void Cover(Type enumeration) => new Action(Cover<DayOfWeek>).Method.GetGenericMethodDefinition()
        .MakeGenericMethod(enumeration).CreateDelegate<Action>()();

    /// <summary>Fails unless every one of these ids has its text.</summary>
    public static void Cover<T>(IEnumerable<T> ids)
        where T : IHashedId => Cover(English.GetTranslator<T>(Tag<IHashedId>.Type), ids);

    private static void Cover<T>(ICategoryTranslator<T> texts, IEnumerable<T> keys) =>
        Assert.All(keys, key => texts.Get(key, AnyArguments));
}

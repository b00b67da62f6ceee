/*
 * Reads a text file, builds a translator from it and saves that in the shared repository, from
 * which Texts.Of takes its translator.
 */
using Master;
using VelkCore;
using VelkCore.Repository;

namespace VelkTextMaster;

/// <summary>Makes the texts of one language those of the program.</summary>
public static class TextMasterLoader
{
    public static async Task<TextMasterTranslator> Load(string address, CancellationToken cancellationToken = default)
    {
        // Held until the inner Load has returned, so the database is built while the asset is
        // still open.
        using var asset = await Core.LoadAddressable<BinaryObject>(address, cancellationToken);
        return Load(asset.Value);
    }

    public static TextMasterTranslator Load(BinaryObject binaryObject)
    {
        var translator = new TextMasterTranslator(new TextMemoryDatabase(binaryObject.Data));
        Static.Repository.Save(translator);
        return translator;
    }
}

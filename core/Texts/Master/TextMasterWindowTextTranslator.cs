/*
 * Pairs the keys and texts of a window lazily, anew whenever All is enumerated.
 */
using VelkCore;
using VelkTextMaster.Definition;

namespace VelkTextMaster;

public sealed class TextMasterWindowTextTranslator(LocalizeKeyValue[] uiLocalizeKeyValues) : IWindowTextTranslator
{
    public IEnumerable<(uint[] Key, string Text)> All => uiLocalizeKeyValues.Select(text => (text.Key, text.Value));
}

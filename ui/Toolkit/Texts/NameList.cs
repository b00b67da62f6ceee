/*
 * Joins player names into one line with the translated list text, two at a time.
 */
using Ui.Text;

namespace Ui;

/// <summary>Several players in one line.</summary>
public static class NameList
{
    /// <summary>
    /// A, B and C become (A, B), then that result with C; an empty sequence throws.
    /// </summary>
    public static string List(this ICategoryTranslator<UiText> texts, IEnumerable<string> names) =>
        names.Select(RichMarkup.Unbroken).Aggregate((listed, name) => texts.Get(UiText.ListOfNames, listed, name));
}

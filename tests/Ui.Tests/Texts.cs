/*
 * Serves a fixed list of texts as the translator of one window category. Other categories get an
 * empty translator, and so do the typed lookups, whatever tag they are given.
 */
using VelkCore;

namespace Ludaro.Ui.Tests;

/// <summary>Texts of one window, by path.</summary>
internal sealed class Texts(string window, params (string Path, string Text)[] texts) : ITranslator, IWindowTextTranslator
{
    /// <summary>
    /// Each path becomes one hash per segment, in order: "Back Button/Text" gives a key of two
    /// numbers.
    /// </summary>
    public IEnumerable<(uint[] Key, string Text)> All =>
        texts.Select(text => (text.Path.Split('/').Select(HashedId.ToHash).ToArray(), text.Text));

    public IWindowTextTranslator GetTranslator(string category) => category == window ? this : new EmptyWindowTextTranslator();

    public ICategoryTranslator<T> GetTranslator<T>(ITag<IEnumWrapper>? tag)
        where T : IEnumWrapper, new() => new EmptyCategoryTranslator<T>(typeof(T).Name);

    public ICategoryTranslator<T> GetTranslator<T>(ITag<IHashedId>? tag)
        where T : IHashedId => new EmptyCategoryTranslator<T>(typeof(T).Name);
}

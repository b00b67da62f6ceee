/*
 * Holds the texts of the guide sample in three languages and serves them through the translator
 * interface that the game's own elements expect. Get looks a key up in a fixed table, picks the
 * language given at construction and fills in the arguments.
 */
using VelkCore;
using VelkCore.Repository;

namespace Ludaro.Stage.Samples;

/// <summary>
/// A new value needs an entry in the table of GuideTexts, or Get throws for it.
/// </summary>
internal enum GuideText
{
    Phase,
    PhaseDescription,
    Description,
    Everybody,
    Mine,
    Others,
    About,
    Raise,
    Fold,
    Think,
}

/// <summary>An auction in a short, a long and a wide language.</summary>
internal sealed class GuideTexts(string language) : ICategoryTranslator<GuideText>
{
    private static readonly Dictionary<GuideText, (string English, string German, string Japanese)> All = new()
    {
        [GuideText.Phase] = ("Auction", "Die große Versteigerung", "オークション"),
        [GuideText.PhaseDescription] = (
            "Hide gems in your cup. Who hides the most gets the prize.",
            "Versteckt Edelsteine in euren Bechern. Wer die meisten hineinlegt, bekommt den ausgestellten Preis.",
            "カップに宝石をかくします。いちばん多くかくした人が賞品をもらえます。"),
        [GuideText.Description] = (
            "All gems in the cups are gone afterwards.",
            "Alle Edelsteine in den Bechern sind danach verloren, auch die der anderen Mitspielerinnen und Mitspieler.",
            "宝石は勝っても負けてもなくなります。"),
        [GuideText.Everybody] = ("Look at the prize!", "Schaut euch den ausgestellten Preis genau an!", "賞品をよく見てね！"),
        [GuideText.Mine] = ("Fill your cup!", "Lege deine Edelsteine in deinen Becher!", "カップに宝石を入れてね！"),
        [GuideText.Others] = ("Wait for the others", "Die anderen überlegen noch, was sie bieten", "ほかの人を待っています"),
        [GuideText.About] = ("{0} is thinking", "{0} überlegt noch einen Augenblick", "{0}さんが考えています"),
        [GuideText.Raise] = ("Raise", "Noch einmal mitbieten", "もっと入れる"),
        [GuideText.Fold] = ("Fold", "Aussteigen", "おりる"),
        [GuideText.Think] = ("Look again", "Preis noch einmal ansehen", "もう一度見る"),
    };

    public string Get(GuideText text, params object?[] args)
    {
        var (english, german, japanese) = All[text];
        // A language other than "de" and "ja" gets English. With "de", About and "Otto" give "Otto
        // überlegt noch einen Augenblick". Texts without a placeholder ignore arguments, while
        // About without one throws a FormatException, and a literal brace in a text would have to
        // be doubled.
        return string.Format(null, language switch { "de" => german, "ja" => japanese, _ => english }, args);
    }

    /// <summary>
    /// This translator knows a single category, so asking it for another one, here or below,
    /// throws.
    /// </summary>
    public ICategoryTranslator<T> GetTranslator<T>(ITag<IEnumWrapper>? tag)
        where T : IEnumWrapper, new() => throw new NotSupportedException();

    public ICategoryTranslator<T> GetTranslator<T>(ITag<IHashedId>? tag)
        where T : IHashedId => throw new NotSupportedException();
}

/*
 * Puts the phrase of every card, in every language, into the three labels that show it and
 * measures whether it fits. Fonts and texts are switched to a language before its translator is
 * loaded, since both decide how wide a phrase becomes.
 */
using Game.Pindle;
using GameScene;
using GameScene.Pindle;
using GameScene.Pindle.Text;
using Ludaro.Ui.Pieces;
using Zabo.Misc;

namespace Ludaro.Pindle.Tests;

public sealed class PhraseTests
{
    /// <summary>On a card, and beside the picture of a face.</summary>
    [Fact]
    public void EveryPhraseCanBeReadInEveryLanguage()
    {
        using var program = new TestProgram();
        Static.Repository.Save(new VelkTextDefaultSettings(null, RichText: true));
        var window = program.Canvas.Cover("Window");
        InGameLayout.Make(window);
        // Faults are gathered instead of asserted at once, so that one run names all phrases that
        // don't fit.
        List<string> faults = [];
        foreach (var language in Enum.GetValues<Language>())
        {
            program.Host.Fonts.Language = language.ToLanguageCode();
            program.Await(() => TextManager.Load(language));
            var phrases = Static.Repository.Load(Tag<ITranslator>.Type).GetTranslator<PindleCardId>(Tag<IHashedId>.Type);
            foreach (var place in (string[])["Cards/Card/Text", "Result Text/Text", "Own Card/Card/Text"])
            {
                var label = window.Find<Label>(place);
                foreach (var card in Constant.CardEmotions.Keys)
                {
                    label.Object.Get<VelkText>()!.SetPhrase(phrases.Get(new PindleCardId(card.GetTranslateKey())));
                    // A label may shrink its letters to fit, but not below 11.5: 11.5 itself
                    // passes.
                    if (label.BreaksWords || label.BreaksPhrases || label.Overflows || label.ShownLetters < 11.5f)
                        faults.Add($"{language} {place}: {label.Text} ({label.ShownLetters:0.0})");
                }
            }
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}

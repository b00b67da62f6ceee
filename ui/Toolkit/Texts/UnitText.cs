/*
 * Puts points, seconds and ranks into words through the translator. Decimals and ranks without a
 * name are formatted with the invariant culture first, so the device's own settings don't leak
 * into the text.
 */
using System.Globalization;
using Ui.Text;

namespace Ui;

/// <summary>Numbers with their unit.</summary>
public static class UnitText
{
    private static readonly UiText[] Ranks =
    [
        UiText.Rank01, UiText.Rank02, UiText.Rank03, UiText.Rank04, UiText.Rank05,
        UiText.Rank06, UiText.Rank07, UiText.Rank08, UiText.Rank09, UiText.Rank10,
    ];

    /// <summary>
    /// Both 1 and -1 take the first form of the unit; 0 and the rest take the second.
    /// </summary>
    public static string Point(ICategoryTranslator<UiText> translator, int point) =>
        translator.Get(point is 1 or -1 ? UiText.RulePointUnit1 : UiText.RulePointUnit2, point);

    public static string Point(ITranslatorBase translator, int point) => Point(translator.GetTranslator<UiText>(), point);

    public static string SecondShort(ICategoryTranslator<UiText> translator, int second) =>
        translator.Get(UiText.RuleTimeLimitUnitShort, second);

    /// <summary>With two decimals, never rounded up.</summary>
    public static string CentiSecondSecondShort(ICategoryTranslator<UiText> translator, long milliSecond) =>
        translator.Get(UiText.RuleTimeLimitUnitShort, Decimal(translator, milliSecond / 10 / 100.0, "0.00"));

    /// <summary>
    /// The invariant culture writes the decimal sign as a point, so the point can be swapped for
    /// the translated sign. CentiSecondSecondShort cuts 12349 ms to 1234 hundredths and hands in
    /// 12.34.
    /// </summary>
    public static string Decimal(ICategoryTranslator<UiText> translator, double number, string format) =>
        number.ToString(format, CultureInfo.InvariantCulture).Replace(".", translator.Get(UiText.DecimalSign));

    /// <summary>
    /// Rank 1 reads index 0 and rank 10 index 9; 0, 11 or a negative rank comes out as plain
    /// digits.
    /// </summary>
    public static string Rank(ICategoryTranslator<UiText> translator, int rank) => rank >= 1 && rank <= Ranks.Length
        ? translator.Get(Ranks[rank - 1])
        : rank.ToString(CultureInfo.InvariantCulture);
}

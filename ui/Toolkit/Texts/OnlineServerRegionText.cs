using Ui.Text;

namespace Ui;

public static class OnlineServerRegionText
{
    /// <summary>The name of a region; one without a name shows its code.</summary>
    public static string GetName(ICategoryTranslator<UiText> translator, string? code) => code switch
    {
        null => translator.Get(UiText.RegionAuto),
        "eu" => translator.Get(UiText.RegionEu),
        "jp" => translator.Get(UiText.RegionJp),
        "us" => translator.Get(UiText.RegionUs),
        _ => code,
    };
}

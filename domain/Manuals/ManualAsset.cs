using Ludaro.Engine;

namespace ZaboCore;

/// <summary>The pictures and the film of a game's manual. There are two editions of the film, Japanese and English.</summary>
public sealed record ManualAsset
{
    public IReadOnlyList<SpriteAtlas> SpriteAtlases { get; init; } = [];

    /// <summary>The stem of the film's address; blank without one.</summary>
    public string? IntroMovieAddress { get; init; }

    public int IntroMovieLengthJa { get; init; }

    public int IntroMovieLengthEn { get; init; }

    public Sprite? IntroMovieThumbnailJa { get; init; }

    public Sprite? IntroMovieThumbnailEn { get; init; }

    public float IntroMovieVolumeJa { get; init; } = 1;

    public float IntroMovieVolumeEn { get; init; } = 1;

    public IReadOnlyList<ManualCategoryAsset> Categories { get; init; } = [];

    public string IntroMovieAddressJa => IntroMovieAddress + "Ja";

    public string IntroMovieAddressEn => IntroMovieAddress + "En";

    public bool HasIntroMovie => !string.IsNullOrWhiteSpace(IntroMovieAddress);
}

public sealed record ManualCategoryAsset(string LocalizeKey, IReadOnlyList<ManualPageAsset> Pages);

/// <summary>A page with a still picture, or with several that follow each other.</summary>
public sealed record ManualPageAsset(string LocalizeKey, Sprite? Image, IReadOnlyList<Sprite> Animation, double Fps);

namespace GameScene.Zentro;

/// <summary>How people know a company: by the name that stands on its cards in every language, and by its colour.</summary>
public static class Companies
{
    private static readonly (string Name, string Color)[] All =
    [
        ("Pelican Cider", "F1831D"), ("Badger Toys", "0958A8"), ("Otter Ware", "EC7085"), ("Squid Tea", "755842"), ("Rhino Volt Works", "5DAE22"),
        ("Walrus Moon Tours", "E11137"),
    ];

    public static string NameOf(Company company) => All[(int)company].Name;

    /// <summary>The animal alone.</summary>
    public static string ShortNameOf(Company company) => NameOf(company).Split(' ')[0];

    public static Color ColorOf(Company company) => Color.Hex(All[(int)company].Color);
}

namespace GameScene.Ruskle;

/// <summary>A card with the word in the middle, and who may look at it now.</summary>
internal static class IntroLayout
{
    private static readonly Vector2 CardSize = new(320, 150);

    public static void Make(SceneObject window)
    {
        window.AddDark();
        window.PhaseTitle("Phase Title", new(0.5f, 1), new(0, -50));
        window.Text("Category", 24, Palette.Paper, new(0.5f, 1), new(0, -104), new(400, 34)).Outlined().Hidden();
        window.AddPlayerCall("Navi");
        window.AddShowButton("Show Button");
        window.GuideBalloon("Splash", Build.Middle, new(0, -4));
        AddCard(window);
        window.GuideBalloon("Hint", new(0.5f, 0), new(0, 84));
        window.TextButton("OK Button", ButtonLook.Blue, new(0.5f, 0), new(0, 22), new(160, 46)).WithKey().Hidden();
    }

    /// <summary>Its lower part says who the player is: dark, with a mask, for the impostor.</summary>
    private static void AddCard(SceneObject window)
    {
        var card = window.Box("Word", Build.Middle, new(0, -6), CardSize).With(Build.Paper(20));
        card.Text("Title", 13, Palette.Quiet, new(0.5f, 1), new(0, -10), new(CardSize.X - 30, 18));
        card.Text("Text", 34, Palette.Ink, new(0.5f, 1), new(0, -32), new(CardSize.X - 30, 50));
        card.Picture("Cross", Signs.Close, new(0.5f, 1), new(0, -32), new(50), Palette.Red.Upper);
        var role = card.Box("Role", new(0.5f, 0), new(0, 12), new(CardSize.X - 24, 42));
        role.Base("Base", Build.Flat(Palette.Blue.Lower, 14));
        role.Text("Text", 18, Palette.Paper, Build.Middle, default, new(CardSize.X - 122, 30));
        role.Picture("Mask", Signs.Mask, new(0, 0.5f), new(12, 0), new(34));
        card.Hidden();
    }
}

public sealed class IntroUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Ruskle Intro";

    public PhaseTitleUiElements PhaseTitle { get; } = mapper.Child<PhaseTitleUiElements>("Phase Title");
    public VelkText Category { get; } = mapper.Get<VelkText>("Category");

    /// <summary>While those who share this device learn their roles.</summary>
    public SceneObject Dark { get; } = mapper.Get("Dark");

    /// <summary>Calls a player to the device.</summary>
    public AvatarNaviUiElements Navi { get; } = mapper.Child<AvatarNaviUiElements>("Navi");

    /// <summary>Warns everybody at a device of their own.</summary>
    public NaviUiElements Splash { get; } = mapper.Child<NaviUiElements>("Splash");

    public WordUiElements Word { get; } = mapper.Child<WordUiElements>("Word");
    public VelkText Role { get; } = mapper.Get<VelkText>("Role/Text");
    public Panel RoleBase { get; } = mapper.Get<Panel>("Role/Base");
    public SceneObject Mask { get; } = mapper.Get("Role/Mask");
    public NaviUiElements Hint { get; } = mapper.Child<NaviUiElements>("Hint");

    /// <summary>Uncovers the word, elsewhere than <see cref="Ok"/>, which covers it again.</summary>
    public KeymapTextButtonUiElements Show { get; } = mapper.Child<KeymapTextButtonUiElements>("Show Button");

    public KeymapTextButtonUiElements Ok { get; } = mapper.Child<KeymapTextButtonUiElements>("OK Button");
}

namespace GameScene;

/// <summary>A player's secret, over everything else, for as long as its owner looks at it.</summary>
public sealed class SecretCardUiElements(UiMapper mapper) : ElementSet(mapper)
{
    private const float SecondsToLookAway = 1.3f;

    private readonly SceneObject warning = mapper.Get("Warning");
    private readonly SceneObject card = mapper.Get("Card");
    private readonly VelkText phrase = mapper.Get<VelkText>("Card/Text");

    public string Warning
    {
        set => warning.Get<VelkText>()!.Text = value;
    }

    /// <summary>Over the secret.</summary>
    public string Marker
    {
        set => Mapper.Get<VelkText>("Card/Marker/Text").Text = value;
    }

    /// <param name="secret">None to hide it.</param>
    /// <param name="isShared">Whoever sits at the same device has to look away first.</param>
    public async Task Show(string? secret, bool isShared, CancellationToken cancellationToken)
    {
        (Root.Active, card.Active, warning.Active) = (secret != null, false, isShared);
        if (secret == null)
            return;
        phrase.SetPhrase(secret);
        if (isShared)
            await Tween.Wait(SecondsToLookAway, cancellationToken);
        await card.PopIn(0.4f, Ease.OutBack, cancellationToken, default);
    }
}

public static class SecretCard
{
    /// <summary>At the lower left: shows the secret for as long as it is held.</summary>
    public static SceneObject AddPeekButton(this SceneObject window, float bottom)
    {
        var peek = window.TextButton("Peek Button", ButtonLook.Blue, Vector2.Zero, new(7, bottom), new(SeatLayout.Size.X, 42), 15);
        peek.Add(new TouchImage());
        return peek.WithKey().Hidden();
    }

    public static void AddSecretCard(this SceneObject window, Shade plate)
    {
        var own = window.Cover("Own Card", -2000).With(Build.Flat(Color.Hex("0B1130").WithAlpha(0.93f), 0));
        own.Text("Warning", 24, Palette.Paper, Build.Middle, new(0, 124), new(640, 40));
        var card = own.Box("Card", Build.Middle, default, new(360, 150)).Centered().With(Build.Plate(plate, 22));
        card.Text("Text", 32, Palette.Ink, Build.Middle, new(0, -6), new(320, 110)).AsPhrase();
        card.Box("Marker", new(0.5f, 1), new(0, 17), new(190, 36)).With(Build.Plate(Palette.Title))
            .Text("Text", 19, Palette.Paper, Build.Middle, default, new(170, 28));
        own.Hidden();
    }
}

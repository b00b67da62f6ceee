namespace GameScene.Tessaly;

/// <summary>A place on the track to choose, and what choosing it means.</summary>
public sealed record PlaceOffer<T>(TrackPlace Place, T Value);

/// <summary>Signs at the places of the track where something can be done. The places themselves can be pressed, too.</summary>
public sealed class PlaceButtons(
    InGameUiElements ui, SceneElements scene, Guide guide, ICategoryTranslator<TessalyText> texts, MenuEventReceiver receiver, Choices choices)
{
    /// <summary>Of a space, in the world.</summary>
    private static readonly Vector2 SpaceSize = new(0.27f, 0.23f);

    private readonly List<PlaceUiElements> shown = [];
    private readonly List<SpotUiElements> spots = [];

    /// <param name="sign">What is done there, where no cost is shown.</param>
    /// <param name="from">Where the one stands who goes or acts.</param>
    /// <param name="player">Whose points show what a place costs.</param>
    /// <returns>Nothing when the player goes back.</returns>
    public async Task<PlaceOffer<T>?> Ask<T>(
        IReadOnlyList<PlaceOffer<T>> offers, Sprite sign, int from, IPlayer profile, bool canGoBack, CancellationToken cancellationToken,
        Player? player = null)
    {
        PlaceOffer<T>[] ordered = [.. offers.OrderBy(offer => offer.Place.HalfSteps)];
        foreach (var offer in ordered)
            AddSpot(offer.Place);
        Show([.. ordered.Select(offer => offer.Place)], sign, isOwn: true);
        Choice<PlaceOffer<T>?>? back = null;
        if (canGoBack)
        {
            (ui.Guide.Back.Text, ui.Guide.Back.Root.Active) = (texts.Get(TessalyText.ButtonBack), true);
            back = new Choice<PlaceOffer<T>?>(ui.Guide.Back.Button, null);
        }
        guide.Arrange();
        try
        {
            var ahead = Array.FindIndex(ordered, offer => offer.Place.HalfSteps > 2 * from);
            ButtonUiElements[] buttons = [.. shown, .. spots];
            var asking = choices.Ask(
                all => new PictureSelector(all[..ordered.Length], ahead < 0 ? ordered.Length - 1 : ahead),
                [.. buttons.Select((button, i) => new Choice<PlaceOffer<T>?>(button.Button, ordered[i % ordered.Length]))], profile,
                cancellationToken, back);
            using var looks = Looks.Follow(receiver, [.. buttons.Select(button => button.Button)], number =>
            {
                if (player != null)
                    guide.ShowPoints(player, number < 0 ? 0 : ordered[number % ordered.Length].Place.Cost ?? 0);
            });
            return await asking;
        }
        finally
        {
            Hide();
            if (!ui.Root.IsDestroyed)
                ui.Guide.Back.Root.Active = false;
        }
    }

    /// <param name="isOwn">Or this device only watches.</param>
    public void Show(IReadOnlyList<TrackPlace> places, Sprite sign, bool isOwn)
    {
        HideSigns();
        foreach (var place in places)
        {
            var button = (place.Cost != null ? ui.Move : place.IsGap ? ui.Gap : ui.Place).Duplicate();
            shown.Add(button);
            button.Base.Paint(isOwn ? Palette.Blue : Palette.Paper);
            button.Tip.Color = isOwn ? Palette.Blue.Lower : Palette.Paper;
            button.Cost.Color = button.Sign.Color = isOwn ? Palette.Paper : Palette.Ink;
            (button.Cost.Text, button.Sign.Picture, button.Sign.Object.Active) = ($"{place.Cost}", sign, place.Cost == null);
            button.Interactable = isOwn;
            button.LayoutRect.Follow3dPosition(scene.PlaceOf(place), new Vector2(0, place.IsGap ? -27 : 22), new Vector3(0, place.IsPerson ? 0.3f : 0.03f, 0));
            button.Root.Active = true;
        }
    }

    public void Hide()
    {
        HideSigns();
        Remove(spots);
    }

    private void HideSigns() => Remove(shown);

    private static void Remove<T>(List<T> buttons)
        where T : ButtonUiElements
    {
        foreach (var button in buttons.Where(button => !button.Root.IsDestroyed))
            button.Root.Destroy();
        buttons.Clear();
    }

    /// <summary>Unseen over the space itself, and below all signs.</summary>
    private void AddSpot(TrackPlace place)
    {
        var spot = ui.Spot.Duplicate();
        spots.Add(spot);
        spot.LayoutRect.Size = SpaceSize * (place.HalfSteps == 2 * SceneElements.Base ? 2 : 1)
            * (ui.Root.Rect.Size.Y / scene.Camera.HeightAt(TableScene.CameraDistance));
        spot.LayoutRect.Follow3dPosition(scene.PlaceOf(place));
        spot.Root.Active = true;
    }
}

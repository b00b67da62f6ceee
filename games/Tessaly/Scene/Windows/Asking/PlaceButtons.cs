namespace GameScene.Tessaly;

/// <summary>A place on the track to choose, and what choosing it means.</summary>
public sealed record PlaceOffer<T>(TrackPlace Place, T Value);

/// <summary>Buttons over the places of the track where something can be done.</summary>
public sealed class PlaceButtons(
    InGameUiElements ui, SceneElements scene, Guide guide, ICategoryTranslator<TessalyText> texts, MenuEventReceiver receiver, Choices choices)
{
    private readonly List<PlaceUiElements> shown = [];

    /// <param name="from">Where the one stands who goes or acts.</param>
    /// <param name="player">Whose points show what a place costs.</param>
    /// <returns>Nothing when the player goes back.</returns>
    public async Task<PlaceOffer<T>?> Ask<T>(
        IReadOnlyList<PlaceOffer<T>> offers, int from, IPlayer profile, bool canGoBack, CancellationToken cancellationToken, Player? player = null)
    {
        PlaceOffer<T>[] ordered = [.. offers.OrderBy(offer => offer.Place.HalfSteps)];
        Show(ordered.Select(offer => offer.Place), isOwn: true);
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
            var behind = Array.FindLastIndex(ordered, offer => offer.Place.HalfSteps < 2 * from);
            var asking = choices.Ask(
                all => new PlaceUiSelector(ahead < 0 ? ordered.Length - 1 : ahead, Math.Max(behind, 0), all),
                [.. ordered.Zip(shown, (offer, place) => new Choice<PlaceOffer<T>?>(place.Button, offer))], profile, cancellationToken, back);
            using var looks = Looks.Follow(receiver, [.. shown.Select(place => place.Button)], number =>
            {
                if (player != null)
                    guide.ShowPoints(player, number < 0 ? 0 : ordered[number].Place.Cost ?? 0);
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
    public void Show(IEnumerable<TrackPlace> places, bool isOwn)
    {
        Hide();
        foreach (var place in places)
        {
            var button = (place.Cost != null ? ui.Move : ui.Place).Duplicate();
            shown.Add(button);
            button.Base.Paint(isOwn ? Palette.Blue : Palette.Paper);
            button.Tip.Color = isOwn ? Palette.Blue.Lower : Palette.Paper;
            button.Cost.Color = button.Sign.Color = isOwn ? Palette.Paper : Palette.Ink;
            (button.Cost.Text, button.Sign.Object.Active) = ($"{place.Cost}", place.Cost == null);
            button.Interactable = isOwn;
            button.LayoutRect.Follow3dPosition(scene.PlaceOf(place), new Vector2(0, 22), new Vector3(0, 0.03f, 0));
            button.Root.Active = true;
        }
    }

    public void Hide()
    {
        foreach (var place in shown.Where(place => !place.Root.IsDestroyed))
            place.Root.Destroy();
        shown.Clear();
    }
}

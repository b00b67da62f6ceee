namespace GameScene.Krandel;

/// <summary>The plate of a player, with what they hold and have bet, and above it what they are about.</summary>
public sealed class PlayerUiElements : SeatUiElements
{
    private bool isDark;
    private Color light;

    public PlayerUiElements(UiMapper mapper)
        : base(mapper)
    {
        BetValue = mapper.Get("Bet Value");
        Voted = mapper.Get("Player Vote");
        Choices = [mapper.Child<PillUiElements>("Choice 1"), mapper.Child<PillUiElements>("Choice 2")];
        VoteButton = mapper.Child<TextButtonUiElements>("Vote Button");
    }

    public SceneObject BetValue { get; }

    /// <summary>This device's player has put medals on this one.</summary>
    public SceneObject Voted { get; }

    /// <summary>What the player is choosing between; later what came of it, and what that brought.</summary>
    public PillUiElements[] Choices { get; }

    public TextButtonUiElements VoteButton { get; }

    /// <summary>The plate of whoever has passed is darker until the round is settled.</summary>
    public bool HasPassed
    {
        set
        {
            var plate = Base.Get<VelkImage>()!;
            if (value != isDark)
                (isDark, light, plate.Color) = value ? (true, plate.Color, Color.Mix(plate.Color, Palette.Title.Upper, 0.38f)) : (false, light, light);
        }
    }

    /// <summary>Where something is said of the player, only half of the room is left.</summary>
    public void ShowVoteButton(string text)
    {
        var (button, words, said) = (VoteButton.Root.Rect, VoteButton.TextObject.LayoutRect, Choices[0].Root);
        var (x, width) = said.Active ? (-said.Rect.AnchoredPosition.X, said.Rect.Size.X) : (0, InGameLayout.StripSize.X);
        words.Size += new Vector2(width - button.Size.X, 0);
        (button.AnchoredPosition, button.Size) = (button.AnchoredPosition with { X = x }, button.Size with { X = width });
        VoteButton.Text = text;
        VoteButton.SetActive(true);
    }

    /// <summary>What is said of a player stands above the plate, but at the own one the card is there.</summary>
    public void TurnTo(SeatPlace place)
    {
        (Forward, ForwardScale) = (new(-5 * place.Side, 0), place.Side == 0 ? 1 : 1.04f);
        var height = place.Side == 0 ? -InGameLayout.Strip.Y : InGameLayout.Strip.Y;
        foreach (var said in Choices.Select(choice => choice.Root).Append(VoteButton.Root))
            said.Rect.AnchoredPosition = said.Rect.AnchoredPosition with { Y = height };
    }

    /// <param name="bet">None for none.</param>
    public void ShowBet(int? bet)
    {
        BetValue.Active = bet > 0;
        foreach (var (i, medal) in BetValue.Children.Index())
            medal.Active = i < bet;
    }
}

namespace GameScene.Tessaly;

/// <summary>Says below the table what is asked, and shows the points of the turn player with those that would be spent.</summary>
public sealed class Guide(GuideUiElements ui)
{
    private const float Margin = 14;
    private static readonly Color Spent = Palette.Paper.WithAlpha(0.22f);

    public void Say(string text)
    {
        ui.Root.Active = true;
        ui.Text.Text = text;
        Arrange();
    }

    /// <param name="cost">Of what the player looks at.</param>
    /// <param name="counted">While points come in: so many are there.</param>
    public void ShowPoints(Player player, int cost, int? counted = null)
    {
        var left = counted ?? player.ActionPoint;
        (ui.Root.Active, ui.Points.Active) = (true, true);
        (ui.Left.Text, ui.Total.Text) = ($"{left}", $"/ {player.ActionPointsAtTurnStarting}");
        using (var dots = ui.Dots.Edit())
        {
            for (var dot = 0; dot < player.ActionPointsAtTurnStarting; dot++)
            {
                dots.Create().Image.Color = dot >= left ? Spent
                    : dot >= left - cost ? Palette.Orange.Upper : Palette.Mine;
            }
        }
        Arrange();
    }

    /// <summary>With those that an action would take; a move says so at each space.</summary>
    public void ShowCost(Player player, ActionType? action) =>
        ShowPoints(player, action is { } known and not ActionType.Move ? player.CostOf(known) : 0);

    public void Hide()
    {
        ui.Text.Text = "";
        (ui.Root.Active, ui.Points.Active) = (false, false);
    }

    /// <summary>The text has what the points and the way back leave free.</summary>
    internal void Arrange()
    {
        var left = ui.Points.Active ? 134 : Margin;
        var right = ui.Back.Root.Active ? GuideLayout.BackWidth + 18 : Margin;
        (ui.Text.LayoutRect.AnchoredPosition, ui.Text.LayoutRect.Size) = (new(left, 0), new(GuideLayout.Width - left - right, 38));
    }
}

namespace GameScene.Halvex.Window;

/// <content>Whose turn it is, and what everybody is about to do.</content>
public sealed partial class InGameWindow
{
    /// <summary>Whether to turn one's hand over depends on it, too.</summary>
    public void MarkStart(PlayerId? player)
    {
        foreach (var (seat, panel) in panels)
        {
            panel.StartPlayer.Active = seat == player;
            if (seat == player)
                panel.StartPlayer.PopIn(0.4f, Ease.OutBack, default, skipToken()).Detach();
        }
    }

    public void TurnStart(PlayerId player) => Seats.TurnStart(player, default, skipToken()).Detach();

    /// <summary>The round ends with this turn if nothing is shown.</summary>
    public async Task Warn(PlayerId player, Board board)
    {
        var canBeat = board.CanShow(player) || board.CanHalvexAndShow(player);
        Ui.Warning.Text.Text = !players[player].IsHere(Model) ? Text.Get(HalvexText.WarningHalvexOther, players[player].Name)
            : Text.Get(canBeat ? HalvexText.WarningHalvex : HalvexText.WarningTakingEnds);
        await Ui.Warning.Root.PopIn(0.4f, Ease.OutBack, Ui.Root.Lifetime, skipToken());
        ShowWarning(Ui.Warning.Root.Active);
    }

    /// <summary>It breathes, so that nobody overlooks it. It lies over the hand, so it makes way for whoever has chosen what to do.</summary>
    public void ShowWarning(bool isShown)
    {
        Ui.Warning.Root.Active = isShown;
        Ui.Warning.Root.SetActiveAnimation(isShown);
    }

    public void TurnEnd()
    {
        Seats.RoundFinish();
        ShowWarning(false);
    }

    /// <summary>
    /// Shows the others what a player could do. Whether the cards are strong enough to be shown stays a secret.
    /// </summary>
    public void ShowOptions(PlayerId player, Board board)
    {
        Mark(player, null);
        var (options, canTake) = (panels[player].Options, board.CanHalvex(player));
        if (!players[player].IsHere(Model))
            options.PopIn(0.4f, Ease.OutBack, default, skipToken()).Detach();
        Light(NaviSelect.Halvex, canTake);
        Light(NaviSelect.HalvexAndShow, canTake && board.PlayerOf(player).CanUseHalvexAndShow);

        void Light(NaviSelect select, bool isPossible) =>
            options.Find($"./{select}").Get<Image>()!.Color = Palette.Paper.WithAlpha(isPossible ? 1 : 0.3f);
    }

    /// <summary>Tells the others what a player is about to do, or has done last. What we did ourselves we know.</summary>
    public void Mark(PlayerId player, HalvexText? mark)
    {
        var balloon = panels[player].Mark;
        panels[player].Options.Active = false;
        if (mark is { } said && !players[player].IsHere(Model))
        {
            balloon.SetText(Text, said);
            balloon.Navi!.Show(isSelf: false, skipToken: skipToken()).Detach();
        }
        else
        {
            balloon.Navi!.Hide(skipToken: skipToken()).Detach();
        }
    }
}

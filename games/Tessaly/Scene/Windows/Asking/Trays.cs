/*
 * Lays out the cards and supplies of one or two players and lets somebody choose among them.
 * AskForOne asks once, while AskForSwap asks in a loop, where each press marks or unmarks a thing
 * until the swap is confirmed or given up. Fill pairs each element with its Held key, and Share
 * turns the marked keys into a ContainerSharing. The trays and the back button are shared, so both
 * questions clear them in a finally, whatever ends the question.
 */
namespace GameScene.Tessaly;

/// <summary>Lays out what people carry, so that something of it can be chosen.</summary>
public sealed class Trays(InGameUiElements ui, Guide guide, ICategoryTranslator<TessalyText> texts, Choices choices)
{
    /// <summary>How much is seen of what can't be chosen.</summary>
    private const float Faint = 0.35f;

    /// <summary>One of the things that somebody carries.</summary>
    /// <param name="latest">What was chosen before: the focus begins there.</param>
    /// <returns>Nothing when the player goes back.</returns>
    public async Task<Held?> AskForOne(
        Player player, IPlayer profile, Func<Held, bool> canBeChosen, Held? latest, bool canGoBack, CancellationToken cancellationToken)
    {
        try
        {
            var carried = Fill(ui.OwnTray, player, profile).ToLookup(thing => canBeChosen(thing.Held));
            // Barred things stay in view but get no choice below, so they can't be pressed or
            // focused as one.
            foreach (var (barred, _) in carried[false])
                barred.Root.GetOrAdd<UiGroup>().Alpha = Faint;
            var things = carried[true].ToArray();
            // FindIndex gives -1 when nothing was chosen before or it can't be chosen now; Max
            // makes the first thing of it.
            var focus = Math.Max(Array.FindIndex(things, thing => thing.Held == latest), 0);
            return await choices.Ask(
                all => new HorizontalSelector(all, focus, DirectionalSelectorOption.Loop),
                [.. things.Select(thing => new Choice<Held?>(thing.Ui.Button, thing.Held))], profile, cancellationToken,
                canGoBack ? ShowBack<Held?>(null) : null);
        }
        finally
        {
            Hide();
        }
    }

    /// <summary>What two people swap, until both have room for it and the player agrees.</summary>
    /// <param name="changed">Hears what is marked.</param>
    /// <returns>Nothing when the player goes back.</returns>
    public async Task<ContainerSharing?> AskForSwap(
        Board board, Player other, (IPlayer Own, IPlayer Other) profiles, Action<ContainerSharing> changed, CancellationToken cancellationToken)
    {
        try
        {
            var own = Fill(ui.OwnTray, board.TurnPlayer, profiles.Own);
            var others = Fill(ui.OtherTray, other, profiles.Other);
            (HeldThingUiElements Ui, Held Held)[] things = [.. own, .. others];
            // Has to come after Fill, which sets half of this offset for a tray that stands alone.
            ui.OwnTray.LayoutRect.AnchoredPosition = ui.OwnTray.LayoutRect.AnchoredPosition with { X = GuideLayout.TrayWidth - GuideLayout.Width };
            ui.Swap.Root.Active = true;
            ui.Swap.Text = texts.Get(TessalyText.ButtonOk);
            var marked = new List<Held>();
            var focus = 0;
            while (true)
            {
                var sharing = Share(other.Id, marked, [.. own.Select(thing => thing.Held)]);
                // An obstacle bars the swap button in each case, but the guide names it only once
                // something is marked. Before that it says what to do.
                var barred = board.FindObstacle(sharing) is { } obstacle ? texts.Get(obstacle.ToText()) : null;
                ui.Swap.Mapper.Get<Panel>("Base").Paint(barred == null ? Palette.Blue : Palette.Quiet);
                guide.Say(marked.Count > 0 && barred != null ? barred : texts.Get(TessalyText.NaviContainerSharingItemSelf));
                // Three kinds of answers: null is the back button, default(Held) is the swap
                // button, and all else is a thing to mark or unmark. This needs default(Held) to
                // differ from the key of each carried thing.
                var pressed = await choices.Ask(
                    all => new HorizontalSelector(all, focus, DirectionalSelectorOption.Loop),
                    [
                        .. own.Select(thing => new Choice<Held?>(thing.Ui.Button, thing.Held)), new Choice<Held?>(ui.Swap.Button, default(Held), barred),
                        .. others.Select(thing => new Choice<Held?>(thing.Ui.Button, thing.Held)),
                    ],
                    profiles.Own, cancellationToken, ShowBack<Held?>(null));
                if (pressed == null)
                    return null;
                if (pressed == default(Held))
                    return sharing;
                // Remove returns false for a thing that wasn't marked, so the same press marks and
                // unmarks.
                if (!marked.Remove(pressed.Value))
                    marked.Add(pressed.Value);
                foreach (var thing in things)
                    thing.Ui.Chosen.Active = marked.Contains(thing.Held);
                var index = Array.FindIndex(things, thing => thing.Held == pressed);
                // The swap button sits between the two groups of choices but not in things, so the
                // other player's things move up by one. With three own things the button is choice
                // 3, and things[3] is choice 4.
                focus = index < own.Length ? index : index + 1;
                changed(Share(other.Id, marked, [.. own.Select(thing => thing.Held)]));
            }
        }
        finally
        {
            Hide();
        }
    }

    /// <summary>
    /// Splits the marks by owner: what is in own is sent, the rest is received. With own A and B,
    /// marking B and X sends B and receives X.
    /// </summary>
    private static ContainerSharing Share(PlayerId other, List<Held> marked, HashSet<Held> own)
    {
        var (sent, received) = (marked.Where(own.Contains).ToArray(), marked.Where(thing => !own.Contains(thing)).ToArray());
        return new ContainerSharing(other, Cards(sent), Cards(received), Supplies(sent), Supplies(received));

        static CardId[] Cards(Held[] things) => [.. things.Where(thing => thing.Card != null).Select(thing => thing.Card!.Value)];

        static SupplyChipId[] Supplies(Held[] things) => [.. things.Where(thing => thing.Supply != null).Select(thing => thing.Supply!.Value)];
    }

    /// <summary>
    /// Cards come before supplies, and callers build their choices and focus indices on this order.
    /// </summary>
    private (HeldThingUiElements Ui, Held Held)[] Fill(TrayUiElements tray, Player player, IPlayer profile)
    {
        tray.Root.Active = true;
        tray.LayoutRect.AnchoredPosition = tray.LayoutRect.AnchoredPosition with
        {
            X = tray == ui.OwnTray ? (GuideLayout.TrayWidth - GuideLayout.Width) / 2 : 0,
        };
        tray.Icon.Icon = UserIcon.Get(profile.Icon, profile.Color);
        // The array is complete before edit is disposed; a lazy sequence would call Create only
        // afterwards.
        using var edit = tray.Things.Edit();
        return
        [
            .. player.OxygenCards.Select(card =>
            {
                var thing = edit.Create();
                thing.Show(card);
                return (thing, (Held)card.Id);
            }),
            .. player.SupplyChips.Select(chip =>
            {
                var thing = edit.Create();
                thing.Show(chip, chip.IsFacedUp);
                return (thing, (Held)chip.Id);
            }),
        ];
    }

    /// <summary>
    /// The button is switched on before the guide arranges itself, so that the guide can count it
    /// in.
    /// </summary>
    private Choice<T> ShowBack<T>(T value)
    {
        (ui.Guide.Back.Text, ui.Guide.Back.Root.Active) = (texts.Get(TessalyText.ButtonBack), true);
        guide.Arrange();
        return new Choice<T>(ui.Guide.Back.Button, value);
    }

    private void Hide()
    {
        // Runs from a finally, possibly after the UI was destroyed; nothing may be touched then.
        if (ui.Root.IsDestroyed)
            return;
        foreach (var item in (SceneObject[])[ui.OwnTray.Root, ui.OtherTray.Root, ui.Swap.Root, ui.Guide.Back.Root])
            item.Active = false;
        guide.Arrange();
    }
}

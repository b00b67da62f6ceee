/*
 * Shows a dice throw and the move that follows it. RollDiceAndMove runs its steps one after the
 * other: the throw, the number popping up over the explorer, SlowDown for the carried stacks, Walk
 * along the positions that Path yields, and last the searches. The board it gets already holds the
 * result of the move, so the way is rebuilt from PrevPosition to player.Position. The number in
 * window.Dice is shared: RollDiceAndMove shows it, SlowDown and Walk count it down, and Walk hides
 * it.
 */
namespace GameScene.Morvane;

/// <content>A diver moves as far as the dice say, less one space for each stack it carries.</content>
public sealed partial class View
{
    private const int GreatThrow = 9;
    private const int AmazedEmote = 77;

    private static readonly Quaternion HalfTurn = Rotation.About(Vector3.UnitY, 180);
    private static readonly Se[] Footsteps = [Se.MrvFootstep1, Se.MrvFootstep2, Se.MrvFootstep3, Se.MrvFootstep4];

    private async Task RollDiceAndMove(RollDiceAndMove roll, CancellationToken token)
    {
        using var pause = windows.Time.Pause(token);
        var (board, player) = (roll.Board, roll.Board.PlayerOf(roll.Player));
        playerUis[player.Id].NamePlate.MoveToFront();
        await ThrowDice(roll.Random, roll.Input.Dice, token);

        var number = window.Dice.Root;
        number.Active = true;
        number.Transform.MoveToFront();
        // The number sticks to the explorer while it hops. The using ends that when the method is
        // left, after Walk has hidden the number.
        using var follow = number.Rect.Follow3dObject(explorers[player.Id], new Vector2(0, -20));
        window.Dice.Text.Text = $"{roll.DiceNumber}";
        Play(roll.DiceNumber == GreatThrow ? Se.ZaboDice9 : Se.ZaboDiceNormal);
        number.Transform.LocalScale = Vector3.Zero;
        await number.Transform.ScaleTo(2, 0.1f, Ease.OutQuart, token, SkipToken);
        await number.Transform.ScaleTo(1, 0.5f, Ease.OutBack, token, SkipToken);
        // Once a skip is requested, no emotes go to the chat.
        if (roll.DiceNumber == GreatThrow && !SkipToken.IsRequested)
            Amaze(player.Id);
        await SlowDown(player, roll.DiceNumber, token);
        await Walk(board, player, roll.PrevPosition, roll.DiceNumber - player.TakenChips.Count, token);
        await windows.ShowSearches(board, player, token, SkipToken);
    }

    /// <summary>The computers at the table can't believe it.</summary>
    private void Amaze(PlayerId luckyOne)
    {
        foreach (var npc in match.Seats.Where(seat => seat.Key != luckyOne).Select(seat => seat.Value).OfType<NpcPlayer>())
            match.Model.SendChatLocal(new NpcEmoteChatBody(npc.InRoomUniquePlayerId, AmazedEmote));
    }

    /// <summary>Each carried stack jumps and takes one off the number.</summary>
    private async Task SlowDown(IReadOnlyPlayer player, int number, CancellationToken token)
    {
        const float Jump = 10.5f;
        if (player.TakenChips.Count > 0)
            await Wait(0.1f, token);
        // A 4 with two stacks counts 3, 2. A 1 with three stacks shows 0 each time, since Math.Max
        // stops the shown number at zero while the count itself goes on.
        foreach (var stack in player.TakenChips)
        {
            var icons = heldChips[player.Id].IconsAtName(stack);
            await Task.WhenAll(icons.Select(icon => Lift(icon, Jump, 1.1f, Ease.InQuart)));
            Play(Se.MrvSubMoveSteps);
            window.Dice.Text.Text = $"{Math.Max(--number, 0)}";
            window.Dice.Root.Transform.LocalScale = new Vector3(1.3f);
            await Task.WhenAll([window.Dice.Root.Transform.ScaleTo(1, 0.3f, Ease.OutQuart, token, SkipToken), .. icons.Select(Lower)]);
        }

        async Task Lower(RectTransform icon)
        {
            await Wait(0.05f, token);
            await Lift(icon, -Jump, 1, Ease.OutQuart);
        }

        // Moves the icon from where it is now, so Lower brings it back to its old place only
        // because the jump up is awaited first.
        Task Lift(RectTransform icon, float way, float scale, Ease ease) => Task.WhenAll(
            icon.MoveLocalTo(icon.LocalPosition + new Vector3(0, way, 0), 0.3f, ease, token, SkipToken),
            icon.ScaleTo(scale, 0.3f, ease, token, SkipToken));
    }

    /// <summary>
    /// Here number is what the stacks have left of the throw. From 2 to 5 with somebody on 4, the
    /// diver hops to 3 and 5, and a number of 2 shows 1, then 0: the skipped space costs nothing.
    /// </summary>
    private async Task Walk(IReadOnlyBoard board, IReadOnlyPlayer player, int from, int number, CancellationToken token)
    {
        // HideNumber is called on reaching the submarine and again after the loop. This flag lets
        // only the first call wait and shrink the number.
        var numberIsShown = true;
        foreach (var position in Path(from, player.Position))
        {
            // Nobody counts the spaces where others are.
            if (position >= 0 && board.Players.Values.Any(other => other.Id != player.Id && other.Position == position))
                continue;
            await HopTo(board, player, position, token);

            playerUis[player.Id].NameIsShown = HasRoomForName(position);
            if (position == InSubmarine)
                playerUis[player.Id].Return();
            if (position >= InSubmarine)
                window.Dice.Text.Text = $"{--number}";
            Play(position == InSubmarine ? Se.MrvReturnToSubmarine : Footsteps[Core.Host.Random.Next(Footsteps.Length)]);
            await Wait(position == InSubmarine ? 0.3f : 0.05f, token);
            if (position == InSubmarine)
                await HideNumber();
        }
        await HideNumber();

        async Task HideNumber()
        {
            if (!numberIsShown)
                return;
            numberIsShown = false;
            await Wait(0.5f, token);
            await window.Dice.Root.Transform.ScaleTo(0, 0.3f, Ease.InBack, token, SkipToken);
        }
    }

    /// <summary>The positions after the first. Who gets home lines up with the others.</summary>
    private static IEnumerable<int> Path(int from, int to)
    {
        // The sign is the step: 2 to 5 yields 3, 4, 5, and 5 to 3 yields 4, 3. Equal ends yield
        // nothing, and Walk then only hides the number.
        var way = Math.Sign(to - from);
        for (var position = from; position != to;)
            yield return position += way;
        if (from != to && to == InSubmarine)
            yield return BackAboard;
    }

    private Task HopTo(IReadOnlyBoard board, IReadOnlyPlayer player, int position, CancellationToken token)
    {
        var explorer = explorers[player.Id].Transform;
        // On the track, a diver that no longer looks forward gets a half turn on top of the
        // rotation of its place. At negative positions that rotation counts as it is.
        var (place, rotation) = PlaceOf(board, player.Id, position);
        return Task.WhenAll(
            Glide(explorer, place, 0.3f, Ease.InOutQuart, token),
            Turn(explorer, player.LookForward || position < 0 ? rotation : rotation * HalfTurn, 0.3f, Ease.InOutQuart, token), Hop());

        async Task Hop()
        {
            await Rise(explorer, place.Y + 0.3f, 0.15f, Ease.OutSine, token);
            // The shadow changes its ground at the top of the hop, between two halves of 0.15
            // seconds that together last as long as the glide.
            shadows[player.Id].GroundHeight = place.Y;
            await Rise(explorer, place.Y, 0.15f, Ease.InSine, token);
        }
    }
}

/*
 * Plays the end of a round on the beach. PointCalculation runs the whole course: it tells why the
 * round ends, places the camera, lets LineUp bring the explorers and their chips, settles one
 * diver after the other with BringHome or with FallOver and Sink, and then crowns the leaders.
 * ResultPlace and ChipPlace fix where everything stands, and camera, scores and chips rely on
 * them. The beach and the camera stay as they are at the end, and the carried chips are noted in
 * lastRoundTakenChips; RoundStart uses these and puts the scene back.
 */
namespace GameScene.Morvane;

/// <content>A round ends: on the beach the explorers show what they brought home, or fall over.</content>
public sealed partial class View
{
    /// <summary>In the columns before the explorers.</summary>
    private const float ChipGap = 0.3f;

    /// <summary>All scores stand that long, and longer for each diver.</summary>
    private const float SecondsToRead = 1.5f;
    private const float SecondsToReadEach = 0.4f;

    /// <summary>Lost treasures lie that deep in the sand.</summary>
    private const float SunkDepth = 0.024f;

    private static readonly Color Dusk = Color.Hex("FF9A8A");

    private static readonly Quaternion Flip = Rotation.About(Vector3.UnitX, 180);

    private async Task PointCalculation(PointCalculation points, CancellationToken token)
    {
        var board = points.Board;
        // Seeded from the match and the round, so the same round of the same match gives the same
        // sequence. Round 1 multiplies the seed by 98 and by 110; unchecked lets a large product
        // wrap around instead of throwing.
        var random = new Random(unchecked(match.RandomSeed * (board.Round + 97) * 110));
        Play(Music.Calm, fadeTime: 1);
        Play(Se.MrvResultStart);
        window.RoundFinish();
        windows.Time.Hide();
        await ShowWhyItEnds(points, token);
        scene.Beach.Active = true;

        // Nobody needs it on the beach.
        window.AirRoot.Object.Active = false;
        // The empty list of leaders takes the crowns off while the camera moves.
        await Task.WhenAll(
            Move(scene.CameraPivot, ResultCameraPlace(points), 0.4f, Ease.InOutQuart, token), ShowCrowns([], token));

        var seats = board.Players.Count;
        // Begins with the start player and goes once around the table: with 4 seats and start
        // player 2 the range is 2, 3, 4, 5 and the order 2, 3, 0, 1.
        var order = Enumerable.Range(board.RoundStartPlayer.Value, seats).Select(seat => new PlayerId(seat % seats)).ToArray();
        // The scores are made at scale zero and grow only when it is their diver's turn. They are
        // destroyed further down, after they have shrunk again.
        var scores = order.ToDictionary(player => player, player => AddScore(ResultPlace(player)));
        await LineUp(order, points, token);
        await Wait(0.3f, token);
        foreach (var player in order)
        {
            var (returned, stacks) = points.TakenChips[player];
            // A diver that did not return brings an empty list, so its score reads 0. Lost counts
            // single chips, not stacks, and is 0 for those who returned.
            var brought = returned ? stacks.SelectMany(stack => stack).ToArray() : [];
            var lost = returned ? 0 : stacks.Sum(stack => stack.Length);
            await Task.WhenAll(
                window.ShowFate(player, lost, returned, token, SkipToken),
                returned ? BringHome(brought, random, token) : Task.WhenAll(FallOver(player, token), Sink(stacks, token)));
            // The board already holds the new points, but the panel is updated only now, so that
            // it doesn't tell the outcome before the animation does.
            heldChips[player].Update(board.PlayerOf(player));
            playerUis[player].Score.Text = $"{board.PlayerOf(player).GetScore().Point}";
            scores[player].GetBelow<TextSign>()!.Text = $"{brought.Sum(chip => chip.Point)}";
            await scores[player].Transform.ScaleTo(1, 0.4f, Ease.OutBack, token, SkipToken);
            await Wait(lost > 0 ? 1.3f : 0.5f, token);
        }
        await window.HideFate(token, SkipToken);
        // Crowns and reading time run side by side. With 4 divers the scores stand at least 3.1
        // seconds, 1.5 and four times 0.4, unless skipped.
        await Task.WhenAll(ShowCrowns(Leaders(board), token), Wait(SecondsToRead + SecondsToReadEach * seats, token));
        await Task.WhenAll(scores.Values.Select(score => score.Transform.ScaleTo(0, 0.3f, Ease.OutQuart, token, SkipToken)));
        foreach (var score in scores.Values)
            score.Destroy();
        // Groups the carried chips by whether their diver returned. A lookup gives an empty
        // sequence for a missing key, so carried[true] also works when nobody came home.
        var carried = points.TakenChips.Values.ToLookup(taken => taken.Returned, taken => taken.Chips.SelectMany(stack => stack));
        if (!board.GameFinished)
        {
            // What was brought home leaves the table for the rounds to come. After the last round
            // it stays in sight.
            foreach (var chip in carried[true].SelectMany(home => home))
                chips[chip.Id].Active = false;
        }
        // Both groups go in, returned or not. Lay looks here to decide which chips hop to their
        // new places.
        lastRoundTakenChips = [.. carried.SelectMany(group => group).SelectMany(stack => stack).Select(chip => chip.Id)];
    }

    /// <summary>Without air the light turns red, before anything else happens.</summary>
    private async Task ShowWhyItEnds(PointCalculation points, CancellationToken token)
    {
        // One diver that did not return is enough to tell that the air ran out; otherwise everyone
        // is home.
        var airIsGone = points.TakenChips.Values.Any(diver => !diver.Returned);
        // The colour is kept before the light changes, so that the finally block can restore it
        // even when a cancellation breaks off the dusk halfway.
        var (sun, day) = (scene.Sun, scene.Sun.Color);
        try
        {
            if (airIsGone)
                await Shine(day, Dusk);
            await window.ShowRoundEnd(airIsGone ? MorvaneText.EndAirGone : MorvaneText.EndEveryoneHome, token, SkipToken);
            if (airIsGone)
                await Shine(Dusk, day);
        }
        finally
        {
            sun.Color = day;
        }

        Task Shine(Color from, Color to) =>
            Tween.Run(0.3f, Ease.OutQuad, way => sun.Color = Color.Mix(from, to, way), token, SkipToken);
    }

    /// <summary>Nobody leads without points, and at the end of the game the result tells.</summary>
    private static PlayerId[] Leaders(IReadOnlyBoard board)
    {
        // With 5, 5 and 3 points the first two both lead, as a tie crowns everyone who has the
        // best score. Max needs at least one player on the board.
        var best = board.Players.Values.Max(player => player.GetScore().Point);
        return best < 1 || board.GameFinished
            ? []
            : [.. board.Players.Values.Where(player => player.GetScore().Point == best).Select(player => player.Id)];
    }

    private Task ShowCrowns(PlayerId[] leaders, CancellationToken token) => UiAnimation.CrownAnimation(
        playerUis.Select(ui => (ui.Value.Crown, leaders.Contains(ui.Key))), token, SkipToken);

    /// <summary>Far enough away to see all treasures, however many somebody brings and however many dive.</summary>
    private Vector3 ResultCameraPlace(PointCalculation points)
    {
        const float Farthest = 4;
        var camera = Core.Host.Scene.MainCamera!;
        // The way from the middle of the beach to the usual camera place. Multiplying it moves the
        // camera back along the same line.
        var way = scene.ResultCameraPosition - scene.ResultCenter;
        // For each diver with chips, the outer corner of the last chip in its column, half a gap
        // to the side and half a gap nearer. Divers without chips are left out, since their last
        // number would be -1.
        Vector3[] outermost = [.. points.TakenChips.Where(taken => taken.Value.Chips.Length > 0).Select(taken =>
            ChipPlace(taken.Key, taken.Value.Chips.Sum(stack => stack.Length) - 1) + new Vector3(ChipGap / 2, 0, -ChipGap / 2))];
        var farther = 1f;
        // Goes back in steps of a twentieth until each corner is inside the right and lower edges,
        // or until about four times the distance. IsInPicture reads the current value of farther,
        // so each round tests a new place. Without chips there is nothing to test and the factor
        // stays 1.
        while (farther < Farthest && !outermost.All(IsInPicture))
            farther += 0.05f;
        return scene.ResultCenter + way * farther;

        // The camera keeps its direction, and only its place changes.
        bool IsInPicture(Vector3 corner) =>
            camera.WorldToViewport(corner - scene.ResultCenter - way * farther + camera.Transform.Position) is { X: < 1, Y: > 0 };
    }

    /// <summary>Side by side, as the panels stand below each other.</summary>
    private Vector3 ResultPlace(PlayerId player)
    {
        // Counts from the middle, so the row is centred for any number of explorers: four stand at
        // -1.5, -0.5, 0.5 and 1.5, which is 0.6 and 0.2 to either side.
        var fromLeft = Array.IndexOf(match.OrderedPlayers, player) - (explorers.Count - 1) / 2f;
        return scene.ResultCenter + new Vector3(0.4f * fromLeft, 0, 0);
    }

    /// <summary>In a column before their diver.</summary>
    private Vector3 ChipPlace(PlayerId player, int number) => ResultPlace(player) + new Vector3(0, 0.01f, -ChipGap * (number + 2));

    /// <summary>
    /// The score lies 0.3 before the diver. ChipPlace leaves that room free, as its first chip lies
    /// two gaps, 0.6, away.
    /// </summary>
    private SceneObject AddScore(Vector3 place)
    {
        var score = components.GetScore.Instantiate(scene.World.Object);
        (score.Transform.Position, score.Transform.LocalScale) = (place + new Vector3(0, 0.01f, -0.3f), Vector3.Zero);
        return score;
    }

    /// <summary>One after the other, each with its chips in a column before it.</summary>
    private Task LineUp(PlayerId[] order, PointCalculation points, CancellationToken token)
    {
        // All tasks start at once, and each waits out its own delay. If the first diver has two
        // chips, it comes at 0, the chips at 0.5 and 0.65, and the next diver at 1.3 seconds.
        var arriving = new List<Task>();
        var delay = 0f;
        foreach (var player in order)
        {
            var place = ResultPlace(player);
            arriving.Add(Arrive(player, place, delay));
            delay += 0.5f;
            // The stacks are flattened before they are numbered, so the column runs on from one
            // stack to the next without a break.
            foreach (var (number, chip) in points.TakenChips[player].Chips.SelectMany(stack => stack).Index())
            {
                arriving.Add(Drop(chips[chip.Id].Transform, ChipPlace(player, number), delay));
                delay += 0.15f;
            }
            delay += 0.5f;
        }
        return Task.WhenAll(arriving);

        async Task Arrive(PlayerId player, Vector3 place, float after)
        {
            var explorer = explorers[player].Transform;
            await Wait(after, token);
            await Task.WhenAll(
                Move(explorer, place + new Vector3(0, 0.5f, 0), 0.5f, Ease.OutQuart, token),
                Turn(explorer, scene.BoardPosition.Rotation, 0.5f, Ease.OutQuart, token));
            // The explorer hangs over the beach by now, so its shadow can change to the ground
            // there before it drops.
            shadows[player].GroundHeight = 0;
            await Move(explorer, place, 0.4f, Ease.OutBounce, token);
        }

        // Everything up to the first await happens during the call, so the chips all vanish from
        // their old places as soon as LineUp starts, not when their turn comes.
        async Task Drop(Transform chip, Vector3 place, float after)
        {
            // What still waits throws no shadow.
            chip.Object.Active = false;
            (chip.Position, chip.Rotation) = (place + new Vector3(0, DropHeight, 0), Quaternion.Identity);
            await Wait(after, token);
            chip.Object.Active = true;
            await Move(chip, place, 1, Ease.OutQuart, token);
        }
    }

    /// <summary>The chips turn over and show what they are worth.</summary>
    private async Task BringHome(Chip[] brought, Random random, CancellationToken token)
    {
        // Each chip starts up to half a second late, so they don't turn in step. The score sound
        // comes after the last one, and also when a diver brought nothing.
        await Task.WhenAll(brought.Select(chip => TurnOver(chips[chip.Id].Transform, random.NextSingle() / 2)));
        Play(Se.MrvResultScore);

        async Task TurnOver(Transform chip, float after)
        {
            await Wait(after, token);
            Play(Se.MrvResultChipTurn);

            // It lies on what was its upper side.
            var place = chip.Position + new Vector3(0, ChipHeight, 0);
            // The chip rises while it turns over and comes down only when both are done, the turn
            // being the longer one.
            await Task.WhenAll(
                Move(chip, place + new Vector3(0, 0.3f, 0), 0.3f, Ease.InQuart, token),
                Turn(chip, chip.Rotation * Flip, 0.4f, Ease.InQuart, token));
            await Move(chip, place, 0.3f, Ease.OutQuart, token);
        }
    }

    /// <summary>
    /// Goes down from where each chip lies now, so LineUp must have finished with them.
    /// </summary>
    private Task Sink(Chip[][] stacks, CancellationToken token) => Task.WhenAll(stacks.SelectMany(stack => stack).Select(chip =>
    {
        var place = chips[chip.Id].Transform;
        return Move(place, place.Position - new Vector3(0, SunkDepth, 0), 1, Ease.InOutQuart, token);
    }));

    private Task FallOver(PlayerId player, CancellationToken token)
    {
        var explorer = explorers[player].Transform;
        Play(Se.MrvResultPlayerDead);
        // Lifts the explorer a little while it tips over by 90 degrees, as it then lies on its
        // side and no longer stands on its foot.
        return Task.WhenAll(
            Move(explorer, explorer.Position + new Vector3(0, 0.04f, 0), 0.3f, Ease.OutQuart, token),
            Turn(explorer, scene.BoardPosition.Rotation * Rotation.About(Vector3.UnitX, 90), 0.6f, Ease.OutBounce, token));
    }
}

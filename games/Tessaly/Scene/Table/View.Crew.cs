/*
 * Leads from the bare scene to the first turn: ground, dome and explorers are set up, the mission
 * is told while the supplies rain down, and then players pick roles and order in the crew window.
 * Setup has to run first, because it fills pieces.Explorers, which Rain reads. DecideOrderEnd
 * clears away the clock, the line, the music and the crew window.
 */
namespace GameScene.Tessaly;

/// <content>Before the game: the mission, the roles, and the order of play.</content>
public sealed partial class View
{
    private async Task Setup(Setup setup, CancellationToken token)
    {
        components.GetGround.Instantiate(scene.TablePosition.Object);
        var dome = components.GetBoard.Instantiate(scene.World).Transform;
        dome.Position = scene.DomePosition.Position;
        // The colours are listed in the order of GetExplorers, and the choice for each player is
        // used below as an index into GetExplorers. Both must keep the same order, or players get
        // an explorer of another colour.
        var choice = PieceColors.Choose(
            match.Seats, [.. components.GetExplorers.Select(template => ComponentAsset.ColorOf(template))], Color.Hex("E8693A"), Color.Hex("D9582F"));
        foreach (var player in match.OrderedPlayers)
        {
            var (template, profile) = (components.GetExplorers[choice[player]], match.Seats[player]);
            pieces.Explorers[player] = pieces.Add(template);
            Portrait.Add(pieces.Explorers[player], profile, height: 0.198f, distance: 0.1f, size: 0.17f);
            window.SetPlayer(player, profile, ComponentAsset.ColorOf(template));
        }
        window.SetAudience();
        await Frame.Next(token);
    }

    private async Task AssignRoleStart(AssignRoleStart start, CancellationToken token)
    {
        Play(Music.Meeting);
        // The rain and the notice run together inside the delegate, so one press covers both.
        await ShowUntilPressed(() => Task.WhenAll(
            Rain(start.Board, token), window.ShowNotice(TessalyText.TellMission, 3.5f, token, SkipToken)));
        window.OfferManual();
        Play(Se.TessalyMissionDisplay);
        await windows.OpenCrew(start.Board, token, SkipToken);

        // Everybody reads the mission first, and the press that goes on chooses no role.
        await ShowUntilPressed(() => Wait(2, token));
        await Wait(0.3f, token);
    }

    private async Task AskCrew(Board board, CancellationToken token)
    {
        var player = board.TurnPlayer.Id;
        windows.Time.Start(match.TimeLimit, match.IsHere(player), SkipToken);
        window.Line.Show(match.Seats[player]);
        windows.Common.ControllerVibration(match.Seats[player], SkipToken);
        // Counts on a crew window being there, so AssignRoleStart has to have opened it before
        // anybody is asked.
        windows.Crew!.Show(board);
        await window.Seats.TurnStart(player, token, SkipToken, match.Seats[player]);
    }

    private void AssignRoleSelect(AssignRoleSelect select)
    {
        // A selection without a role makes no sound and changes nothing in the window.
        if (select.Input.Role is { } role)
        {
            Play(Se.TessalyAssignRole);
            window.ShowRole(select.Input.Player, role);
        }
    }

    private void DecideOrderSelect(DecideOrderSelect select) => Play(Se.TessalyAssignRole);

    private async Task DecideOrderEnd(DecideOrderEnd end, CancellationToken token)
    {
        windows.Time.Hide();
        window.Seats.TurnFinish();
        window.Seats.RoundFinish();
        window.Line.Hide();
        sounds.Stop(fadeTime: 1);
        window.OfferHelp(match.Seats, end.Board, roleOnly: false);
        // The window closes while the seats move into the order of play that the board now holds.
        await Task.WhenAll(
            windows.CloseCrew(token, SkipToken),
            window.Seats.Sort([.. end.Board.PlayerOrder.Select(player => player.Id)], token, SkipToken));
    }
}

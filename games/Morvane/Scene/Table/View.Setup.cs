/*
 * Creates the pieces once, before the first round. Setup adds the submarine with its air marker,
 * then a piece and a blank for each chip, then the explorers with shadows and panels. Chips,
 * blanks and explorers wait at ChipSpawnPosition until RoundStart or a later event moves them. The
 * dictionaries filled here are what the other animations look their pieces up in.
 */
namespace GameScene.Morvane;

/// <content>Everything that lies on the table or waits above it.</content>
public sealed partial class View
{
    private async Task Setup(Setup setup, CancellationToken token)
    {
        var board = setup.Board;
        // Comes first, as the air display further down follows the marker that is made with the
        // submarine.
        AddSubmarine();
        scene.Beach.Active = false;
        // Blends the two camera places by the shape of the screen. It reads CameraPivot as one
        // end, so it must run before the next line moves the pivot. RoundStart returns to this
        // place.
        cameraHome = Vector3.Lerp(scene.CameraPivotIpad.Position, scene.CameraPivot.Position, ScreenUtility.CalcAspectRate());
        scene.CameraPivot.Position = cameraHome;
        foreach (var chip in board.BoardChips.SelectMany(stack => stack))
        {
            chips.Add(chip.Id, Add(components.GetChip(chip.Point)));
            waitingBlanks.Enqueue(Add(components.GetBlankChip).Transform);
        }
        AddExplorers();
        window.Dice.Root.Active = false;
        window.SetAudience();
        window.SetAir(board.Air);
        window.Seats.ChatFromPieces.Value = false;
        (windows.Common.Round.Current, windows.Common.Round.Total) = (board.Round, Constant.Rounds);
        window.AirRoot.Follow3dObject(airMarker.Object, offset3d: new Vector3(0, 0.1f, 0));
        await Frame.Next(token);
    }

    private void AddSubmarine()
    {
        submarine = new BoardElements(components.GetBoard.Instantiate(scene.BoardPosition.Object));
        submarine.Root.Transform.LocalPosition = Vector3.Zero;
        submarine.Root.Transform.Position = new Vector3(0, BoardWaitHeight, 0);
        // Made under the submarine's root, so it goes up and down with it.
        airMarker = components.GetAir.Instantiate(submarine.Root).Transform;
        RefillAir();
    }

    private void RefillAir() => airMarker.Position = AirPlace(Constant.AirTankCapacity);

    /// <summary>
    /// Reads where the point is at this moment. Points needs an entry for each amount of air, the
    /// full tank included.
    /// </summary>
    private Vector3 AirPlace(int air) => submarine.Points[air].Position;

    private SceneObject Add(SceneObject template)
    {
        var piece = template.Instantiate(scene.World.Object);
        piece.Transform.Position = scene.ChipSpawnPosition.Position;
        return piece;
    }

    private void AddExplorers()
    {
        var choice = PieceColors.Choose(
            match.Seats, [.. components.GetExplorers.Select(template => ComponentAsset.ColorOf(template))], TableAsset.GroundColors);
        // The choice holds an index for each player. The colours were listed in the order of
        // GetExplorers, so the index fits both.
        foreach (var (player, kind) in choice)
        {
            explorers.Add(player, Add(components.GetExplorers[kind]));
            Portrait.Add(explorers[player], match.Seats[player], height: 0.068f, distance: 0.063f, size: 0.13f);
            var shadow = components.GetCircleShadow.Instantiate(scene.World.Object).Add<CircleShadow>();
            shadow.Followee = explorers[player].Transform;
            shadows.Add(player, shadow);
        }
        // Needs the explorers from the loop above. The panels are made in the order of
        // OrderedPlayers, and ResultPlace lines the divers up in the same order.
        foreach (var player in match.OrderedPlayers)
        {
            var color = ComponentAsset.ColorOf(components.GetExplorers[choice[player]]);
            var ui = window.SetPlayer(player, match.Seats[player], color, explorers[player]);
            ui.Score.Text = "0";
            playerUis.Add(player, ui);
            heldChips.Add(player, new HeldChips(ui));
        }
    }
}

/*
 * Checks that a latecomer gets a chip which was laid with the mouse but can still be turned.
 * Toni's device runs the real lobby and game flow on a screen, the others are simulated seats of a
 * GameTable, and both share one host, so that stepping the table also carries Toni's moves.
 */
using System.Numerics;
using Game.Pindle;
using GameScene;
using GameScene.Pindle;
using Ludaro.Stage.Samples.Windows;
using R3;
using UiModel;

namespace Ludaro.Pindle.Tests;

public sealed class NewcomerTests
{
    /// <summary>Toni lays it with the mouse, and can still turn it.</summary>
    [Fact]
    public void WhoeverComesWhileAFaceIsMadeSeesTheChipThatWasLaidLast()
    {
        using var program = new MenusProgram();
        using var table = new GameTable(program.Host, GameTitle.Pindle, seed: 1) { SecondsToThink = 400 };
        table.Sit("Mira");
        var toni = table.Sit("Toni");
        table.Sit("Ada");
        // Toni's connection is driven by the lobby and the flow below, so the table must no longer
        // play this seat.
        table.Seats.Remove(toni);
        using var lobby = program.Do(
            () => new LobbyModel(new ModelRoot(), toni.Connection, () => Task.CompletedTask, true, null, Language.English));
        table.Begin(players: 3);
        table.PassUntil(() => lobby.Game.CurrentValue != null);
        using var flow = program.Do(() => new PindleGame().CreateFlow(lobby.Game.CurrentValue!, new SampleRoom(people: 1, computers: 0)));
        program.Await(() => flow.Setup(lobby, lobby, lobby));
        program.Do(() => flow.Run(new Subject<InGameFlowEvent>().AsObserver(), default).Detach());
        table.PassUntil(() => flow.Match.Awaited.CurrentValue != null);
        program.Pass(5);

        var (camera, chip) = (program.Scene.MainCamera!, program.Scene.Root.Find("Chip04").Transform);
        // Pressing on the chip and letting go elsewhere is one drag.
        Put(chip.Position, true);
        Put(new(-0.2f, 0, 0.1f), false);
        var late = table.Sit("Late");
        table.Play(late);
        table.PassUntil(() => late.HasCaughtUp);
        program.Pass(1);
        Assert.Equal([new ChipId(4)], ((Match)late.Match).Face.Select(laid => laid.Id));
        Assert.True(program.Canvas.Find("Flip Button").ActiveInTree);

        // Frames pass between moving and pressing, so that the press falls on the place already
        // reached.
        void Put(Vector3 place, bool isDown)
        {
            program.Do(() => program.Mouse.Move(camera.WorldToScreen(place)));
            program.Frames(3);
            program.Do(() => program.Mouse.Set(PointerButton.Main, isDown));
            program.Frames(3);
        }
    }
}

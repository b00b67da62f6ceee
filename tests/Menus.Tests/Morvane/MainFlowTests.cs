/*
 * Lets computers play whole games while the test steps the host's loop, and closes the result when
 * its button appears. Objects and loaded assets are counted before the game and after its
 * disposal, and both numbers have to agree. DebugSkipAnimation is static, so Dispose resets it.
 */
using GameScene;
using Ludaro.Stage.Samples.Windows;
using R3;

namespace Ludaro.Menus.Tests.Morvane;

/// <summary>A whole game with its table and all its windows.</summary>
public sealed class MainFlowTests : IDisposable
{
    private readonly MenusProgram program = new();
    private readonly SampleRoom room = new(people: 1, computers: 0);

    public MainFlowTests() => Debug.DebugSkipAnimation = true;

    public void Dispose()
    {
        Debug.Reset();
        program.Dispose();
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(6, true)]
    public void ComputersPlayToTheResultAndNothingIsLeft(int players, bool expansion)
    {
        var (objects, assets) = (program.Scene.Root.Children.Count, program.Host.Assets.LoadedCount);
        program.Do(() => GameScene.Morvane.AddressableAssets.Provide(program.Host.Assets));
        using var game = program.Await(() => SampleGame.Begin(
            room, new SampleRoom(people: 0, players).InGamePlayers!, expansion ? DiceMorvane.ExpansionDie : DiceMorvane.Normal));
        var over = program.Do(() => game.Run(new Subject<InGameFlowEvent>().AsObserver(), default));
        for (var steps = 0; !over.IsCompleted; steps++)
        {
            // At 0.1 seconds a step this allows 3000 seconds of game time, so a stuck game fails
            // instead of looping forever.
            Assert.True(steps < 30000, "The game does not end.");
            program.Host.Loop.Step(0.1);
            Assert.Empty(program.Failures);
            // The pattern wants exactly one such button, already active; until then the loop just
            // goes on.
            if (program.Canvas.FindAll("MRV Result/Back Button") is [{ ActiveInTree: true } button])
                program.Click(button);
        }
        // The task is complete here; awaiting it brings out an exception that ended the game.
        program.Await(() => over);
        Assert.Null(program.Await(() => game.Outcome).PlayRecord);
        program.Do(game.Dispose);

        // The music of the result goes on until there is another.
        program.Await(() => VelkSound.Sounds.Bgm.Stop(0));
        program.Pass(2);
        Assert.Equal((objects, assets), (program.Scene.Root.Children.Count, program.Host.Assets.LoadedCount));
    }
}

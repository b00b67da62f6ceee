/*
 * Checks how a development mode is split into a game, a title mode and a lobby mode, and what the
 * shift keys do while held. The first test calls DebugEnterModeManager directly. The second puts
 * an InputManager and a DebugTimeScaleManager into a scene and resets ZaboCore.Debug before and
 * after, because those switches are static and would carry over into other tests.
 */
using Development;
using Zabo.Input;

namespace Ludaro.Shell.Tests;

public sealed class DevelopmentTests
{
    /// <summary>
    /// Pindle is also the fallback given to GetGameTitle, so the Pindle rows show modes that keep
    /// the given game, and the others show modes that replace it.
    /// </summary>
    [Theory]
    [InlineData(DebugEnterMode.Default, GameTitle.Pindle, DebugEnterModeTitle.Default, DebugEnterModeLobby.Default)]
    [InlineData(DebugEnterMode.RestoreDump9, GameTitle.Pindle, DebugEnterModeTitle.RestoreDump, DebugEnterModeLobby.Default)]
    [InlineData(DebugEnterMode.UnlockIconTest, GameTitle.Pindle, DebugEnterModeTitle.Offline, DebugEnterModeLobby.Default)]
    [InlineData(DebugEnterMode.OnlinePrivateLobby, GameTitle.Pindle, DebugEnterModeTitle.SkipOnlinePrivate, DebugEnterModeLobby.Default)]
    [InlineData(DebugEnterMode.GhostHalvex, GameTitle.Halvex, DebugEnterModeTitle.SkipOnlinePublic, DebugEnterModeLobby.Default)]
    [InlineData(DebugEnterMode.OfflineZentro, GameTitle.Zentro, DebugEnterModeTitle.OfflineGame, DebugEnterModeLobby.Skip)]
    [InlineData(DebugEnterMode.DebugTumbrix, GameTitle.Tumbrix, DebugEnterModeTitle.OfflineGame, DebugEnterModeLobby.Skip)]
    public void AModeSaysWhatItSkips(DebugEnterMode mode, GameTitle game, DebugEnterModeTitle title, DebugEnterModeLobby lobby) =>
        Assert.Equal(
            (game, title, lobby),
            (DebugEnterModeManager.GetGameTitle(mode, GameTitle.Pindle), DebugEnterModeManager.GetEnterModeTitle(mode),
                DebugEnterModeManager.GetEnterModeLobby(mode)));

    [Fact]
    public void AHeldKeyHurriesTheGameOrSkipsItsAnimations()
    {
        using var program = new TestProgram();
        ZaboCore.Debug.Reset();
        program.Do(() => new SceneObject("Input", program.Scene.Root).Add<InputManager>().Object.Add<DebugTimeScaleManager>());
        program.Frames();
        Hold(Key.RightShift, true);
        Assert.Equal(10, Core.TimeScale);
        // This switch turns the key's meaning round: held now gives 1, released gives 10.
        program.Do(() => ZaboCore.Debug.DebugSpeedUpAnimationReactiveProperty.Value = true);
        Assert.Equal(1, Core.TimeScale);
        Hold(Key.RightShift, false);
        Assert.Equal(10, Core.TimeScale);

        Hold(Key.LeftShift, true);
        Assert.True(ZaboCore.Debug.DebugSkipAnimation);
        Hold(Key.LeftShift, false);
        Assert.False(ZaboCore.Debug.DebugSkipAnimation);
        ZaboCore.Debug.Reset();

        void Hold(Key key, bool isDown)
        {
            program.Keyboard.Set(key, isDown);
            // The frames let the components notice the changed key before anything is asserted.
            program.Frames(2);
        }
    }
}

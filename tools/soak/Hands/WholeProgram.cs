using Ludaro.Engine;
using Ludaro.Games;
using Ludaro.Testing;
using Multiplay;
using VelkCore.Repository;
using VelkUi;
using Zabo.Scene;
using ZaboCore;

namespace Ludaro.Soak;

/// <summary>The program as players have it, from any entrance on, without a way to the network.</summary>
internal sealed class WholeProgram : TestProgram
{
    public WholeProgram()
    {
        OnlineSettings.Current = new OnlineSettings { Regions = new Dictionary<string, Uri[]>() };
        VelkMultiplay.Ble.NetworkCards.OnlyThisComputer = true;
        Static.Repository.Save(new RequireVersionCache("", DateTime.MaxValue));
        Host.Quit = () => { };
    }

    /// <summary>All texts that can be seen.</summary>
    public string Texts => string.Join(" | ", MenusProgram.Below(Scene.Root).Where(item => item.ActiveInTree)
        .Select(item => item.Get<Label>()?.Text).Where(text => !string.IsNullOrEmpty(text)));

    public void Open(DebugEntrance? entrance) => Do(() =>
    {
        AllGames.Add(Host.Assets);
        MainFlow.Run(entrance).Detach();
    });

    protected override void Close()
    {
        // Wherever a run ends, a player may close the window.
        App.Start.Finish(Host);
        ZaboCore.Debug.Reset();
        base.Close();
    }
}

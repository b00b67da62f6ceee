using System.Diagnostics;
using Ludaro.Games;
using Multiplay;
using Ui;

namespace Ludaro.Shell.Tests;

/// <summary>The whole program as a player goes through it, only without a window.</summary>
public sealed class ProgramTests : IDisposable
{
    private readonly TestProgram program = new();

    public ProgramTests()
    {
        ZaboCore.Debug.DebugSkipAnimation = true;
        program.Do(() => AllGames.Add(program.Host.Assets));
    }

    public void Dispose()
    {
        ZaboCore.Debug.Reset();
        program.Dispose();
    }

    [Fact]
    public void AGameIsPlayedToItsResultAndTheLobbyComesBack()
    {
        Start();
        Click("Offline");
        Click("Just me");
        Click("Playing");
        Click("Add NPC Button");
        Click("Add NPC Button");
        Click("Start");
        Click("MRV Result/Back Button");
        Click("Watching");
        Assert.Equal(GameTitle.Morvane, Static.Repository.Load(Tag<PlayRecordCommon>.Type).LastPlay);
        Click("Leave table");
        Click("Yes");
        Click("Together");
    }

    [Fact]
    public void AnEntranceLeadsIntoAGameOnce()
    {
        Start(new DebugEntrance(DebugEnterMode.OfflineMorvane) { Computers = 6, IsWatching = true });
        Click("MRV Result/Back Button");
        Click("Leave table");
        Click("Yes");
        Click("Just me");
    }

    [Fact]
    public void AFinishedGameIsSavedBeforeItsResultIsClosed()
    {
        Start(new DebugEntrance(DebugEnterMode.OfflineMorvane) { Computers = 2, IsWatching = true });
        WaitFor("MRV Result/Back Button");
        program.Await(() => Frame.Until(() => Static.Repository.Exists(Tag<PlayCountForReview>.Type)));
        Assert.NotNull(Find("MRV Result/Back Button"));
    }

    [Theory]
    [InlineData(DebugEnterMode.OfflineLobby, "House rules")]
    [InlineData(DebugEnterMode.OfflineMorvane, "Place your diver")]
    public void ALostConnectionLeadsToTheTitleWhichSaysSo(DebugEnterMode mode, string seen)
    {
        var table = new SimulatedTable(new SimulatedNetwork(program.Host.Loop, seed: 3));
        Connection? connection = null;
        Start(new DebugEntrance(mode) { Computers = 1, Room = async () => connection = await table.Sit("Mira") });
        WaitFor(seen);
        program.Do(() => table.CutOff(connection!));
        Click("No");
        Click("Offline");
        Click("Just me");
        Click("Leave table");
    }

    [Fact]
    public void AGameThatIsNotThereLeadsBackToTheLobby()
    {
        GameScene.GameList.Clear();
        Start();
        Click("Offline");
        Click("Just me");
        Click("Start");
        Click("Yes");
        Click("Close");
        Click("Leave table");
    }

    [Fact]
    public void TablesOnOtherDevicesAreOfferedButCantBeReachedYet()
    {
        Start();
        Click("Online");
        Click("With friends");
        Click("Create");
        Click("Create");
        Click("Close");
        Click("Back");
        Click("Back");
        Click("With anyone");
        Click("Close");
        Click("Back");
        Click("Nearby");
        Click("Create");
        Click("Close");
    }

    [Fact]
    public void SavesThatCannotBeReadEndTheProgramAndStayAsTheyAre()
    {
        var file = Path.Combine(program.SaveFolder, "google", "Sync", "SaveData_v1.bin");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, "no save");
        var (hasEnded, reported) = (false, new List<Exception>());
        program.Host.Quit = () => hasEnded = true;
        program.Host.Loop.Failed = reported.Add;
        Start();
        Click("OK Button");
        program.Pass(2);
        Assert.True(hasEnded);
        Assert.Contains("SaveData_v1.bin", Assert.Single(reported).Message);
        Assert.Equal("no save", File.ReadAllText(file));
    }

    private void Start(DebugEntrance? entrance = null) => program.Do(() => Zabo.Scene.MainFlow.Run(entrance).Detach());

    /// <summary>By its text, or by the end of its path. It may take a while until it can be pressed.</summary>
    private void Click(string name)
    {
        program.Pass(1);
        var item = WaitFor(name);
        program.Pass(1);
        program.Click(item);
    }

    private SceneObject WaitFor(string name)
    {
        // Pictures and texts are read in real time.
        for (var patience = Stopwatch.StartNew(); patience.Elapsed.TotalSeconds < 100;)
        {
            program.Host.Loop.Step(0.1);
            Assert.Empty(program.Failures);
            if (Find(name) is { } found)
                return found;
        }
        throw new TimeoutException($"'{name}' does not come.");
    }

    private SceneObject? Find(string name) => Below(program.Scene.Root)
        .Where(item => item.ActiveInTree && (item.Get<Label>()?.Text == name || item.FullPath.EndsWith(name, StringComparison.Ordinal)))
        .FirstOrDefault(item =>
        {
            var middle = item.Rect.ToWorld(new(item.Rect.Corner + item.Rect.Size / 2, 0));
            var target = program.Host.Ui.HitAt(new(middle.X, middle.Y))?.GetAbove<IPointerClick>();
            return target != null && item.GetAbove<IPointerClick>() == target;
        });

    private static IEnumerable<SceneObject> Below(SceneObject item) => item.Children.SelectMany(child => Below(child).Prepend(child));
}

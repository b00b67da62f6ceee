/*
 * Opens the manual window in a headless program and drives it by keys, clicks and passing time,
 * then reads the texts, pictures and film state back from its tree. The tests provide sample
 * content to the host before they call Open, because the window takes its chapters and film from
 * there. Three tests follow the introductory film through its start, stop and restart, and the
 * last one walks through the chapters in all languages. Program and model belong to one test,
 * since xUnit makes a new instance of the class per case.
 */
using Ludaro.Stage.Samples.Windows;

namespace Ludaro.Menus.Tests;

public sealed class ManualTests : IDisposable
{
    private readonly MenusProgram program = new();
    private readonly TestModel model = new();

    public void Dispose() => program.Dispose();

    [Fact]
    public void TheFocusOpensAChapterAndAPressTurnsItsPages()
    {
        SampleManual.Provide(program.Host);
        var manual = Open();
        Assert.Equal("Morvane", manual.Find<VelkText>("Title/Text").Text);
        AssertPage("All share one tank of air.", "1/2");
        // The picture is kept to compare it by reference: 0.3 seconds later another one has to
        // stand there, though the page is still 1/2.
        var picture = manual.Find<VelkImage>("Image Container/Image").Picture;
        program.Pass(0.3);
        Assert.NotSame(picture, manual.Find<VelkImage>("Image Container/Image").Picture);
        program.Press(UiControlInput.Right);
        AssertPage("Roll two dice and dive, or turn back.", "2/2");
        // The pages wrap round: from 2/2 the next press leads to 1/2 again.
        program.Press(UiControlInput.Submit);
        AssertPage("All share one tank of air.", "1/2");
        program.Press(UiControlInput.Down);
        program.Press(UiControlInput.Submit);
        // Down opens the next chapter at its first page, so two presses lead from 1/3 to 3/3.
        program.Press(UiControlInput.Submit);
        AssertPage("Deep ones are worth more.", "3/3");
        program.Click(manual.FindAll("Element/Button").Last(button => button.ActiveInTree));
        AssertPage("A table \"With anyone\" can be joined at any time.", "1/1");

        void AssertPage(string text, string number) => Assert.Equal(
            (text, number), (manual.Find<VelkText>("Desc/Text").Text, manual.Find<VelkText>("Pager/Value").Text));
    }

    [Fact]
    public void AFilmIntroducesTheGameWhenNobodyDoesAnything()
    {
        SampleManual.Provide(program.Host, "Dive");
        program.Host.Assets.Provide("ManualMovie/DiveEn", () => Task.FromResult(TestFilm.Grey(40)));
        var manual = Open();
        var (player, time) = (manual.Get<MoviePlayer>()!, manual.Find<VelkText>("Video/Time"));
        // The film of 40 frames shows as four seconds, and its length is known before the player
        // has loaded it.
        Assert.Equal("0:00/0:04", time.Text);
        program.Pass(4.4);
        // After 4.4 idle seconds nothing is loaded yet; the film starts by itself only later, so
        // the next line waits for the state and not for a fixed time.
        Assert.False(player.Loaded);
        program.Await(() => Frame.Until(() => player.IsPlaying.CurrentValue));
        Assert.StartsWith("0:0", time.Text);

        // Whoever wants to start it just now doesn't stop it.
        program.Press(UiControlInput.Submit);
        Assert.True(player.IsPlaying.CurrentValue);
        program.Press(UiControlInput.Down);
        // Moving the focus away has to stop the film and hide its picture as well.
        Assert.False(player.IsPlaying.CurrentValue || manual.Find("Help UI/Video").Active);
        program.Press(UiControlInput.Up);
        program.Press(UiControlInput.Submit);
        Assert.True(player.IsPlaying.CurrentValue);
        program.Press(UiControlInput.Square);
        // Square also rewinds: the time is back at its beginning.
        Assert.Equal("0:00/0:04", time.Text);
        Assert.False(player.IsPlaying.CurrentValue);
    }

    /// <summary>Whoever has gone there has seen it.</summary>
    [Fact]
    public void AKeyCountsAtOnceWhereADirectionHasLed()
    {
        SampleManual.Provide(program.Host, "Dive");
        program.Host.Assets.Provide("ManualMovie/DiveEn", () => Task.FromResult(TestFilm.Grey(40)));
        var player = Open().Get<MoviePlayer>()!;
        program.Press(UiControlInput.Down);
        program.Pass(2);
        program.Press(UiControlInput.Up);
        // Only 0.15 seconds lie between the direction and the key, yet the key has to start the
        // film.
        program.Pass(0.15);
        program.Press(UiControlInput.Submit);
        program.Frames(10);
        Assert.True(player.IsPlaying.CurrentValue);
    }

    [Fact]
    public void AFilmThatWasStoppedStaysSo()
    {
        SampleManual.Provide(program.Host, "Dive");
        program.Host.Assets.Provide("ManualMovie/DiveEn", () => Task.FromResult(TestFilm.Grey(40)));
        var player = Open().Get<MoviePlayer>()!;
        program.Press(UiControlInput.Submit);
        program.Await(() => Frame.Until(() => player.IsPlaying.CurrentValue));
        program.Press(UiControlInput.Square);
        // Eight seconds are well beyond the 4.4 after which the film test begins to wait for a
        // start without any key.
        program.Pass(8);
        Assert.False(player.IsPlaying.CurrentValue);
    }

    [Theory]
    [InlineData(GameTitle.Morvane, 12)]
    [InlineData(GameTitle.Ruskle, 10)]
    [InlineData(GameTitle.Ferrow, 10)]
    [InlineData(GameTitle.Glimmet, 10)]
    public void EveryPageHasAPictureAndCanBeReadInAllLanguages(GameTitle game, int pagesInAll)
    {
        foreach (var language in Enum.GetValues<Language>())
        {
            program.Host.Fonts.Language = language.ToLanguageCode();
            program.Await(() => WindowContent.Prepare(program.Host));
            var manual = Open(game);
            // Equal texts count once in the set, so a page that repeats another one's text makes
            // the number of pages too small.
            HashSet<string> read = [];
            foreach (var row in manual.FindAll("Element/Button").Where(button => button.ActiveInTree).TakeLast(4).ToArray())
            {
                program.Click(row);
                var pager = manual.Find<VelkText>("Pager/Value");
                // The number behind the slash is the count of pages, 3 in "1/3". Because pages
                // wrap round, that many clicks on the row read them all, whichever page comes
                // first.
                for (var pages = int.Parse(pager.Text.Split('/')[1]); pages > 0; pages--)
                {
                    var text = manual.Find<VelkText>("Desc/Text");
                    Assert.True(text.Raw.ShownLetters >= 12, $"{language}: '{text.Text}' is too long");
                    Assert.NotNull(manual.Find<VelkImage>("Image Container/Image").Picture);
                    read.Add(text.Text);
                    program.Click(row);
                }
            }
            Assert.Equal(pagesInAll, read.Count);
            program.Press(UiControlInput.Cancel);
            program.Pass(1);
        }
    }

    private SceneObject Open(GameTitle game = GameTitle.Morvane) => program.Await(() => WindowManager.Instance.OpenAsync(
        model, new ManualWindow(model, game, forDebug: false), WindowLayer.Menu)).Root;
}

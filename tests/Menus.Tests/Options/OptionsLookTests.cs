/*
 * Lays out fourteen options pages in each Language and gathers the texts that Readability.Faults
 * reports on the canvas. The language is set and its content prepared before any page is built,
 * then the pages are opened, checked and closed one at a time. The save data is chosen to give
 * long texts, such as a name of ten wide letters.
 */
using Ludaro.Stage.Samples.Windows;
using Master;

namespace Ludaro.Menus.Tests;

/// <summary>Every page in every language, with texts as long as they get.</summary>
public sealed class OptionsLookTests : OptionsHand
{
    [Fact]
    public void AllPagesCanBeRead()
    {
        Keep(
            Command.Save(new UserProfile(new("mira"), new("WWWWWWWWWW"), MainMaster.UserIconAll[0].Id, MainMaster.UserColorAll[0].Id)),
            Command.Save(new UnlockedItems([], [], null)));
        Keep(Command.Save(new TumbrixPlayRecord { HighScore = [new(default, default, default, 99999, 0, 0)] }));
        // These are factories because a window has to be built after its language is prepared. The
        // Select in the loop is lazy, so make() runs just before that page is opened.
        Func<IWindowView>[] pages =
        [
            () => new OptionsTopWindow(Model), () => new OptionsEditNameWindow(Model), () => new OptionsEditColorWindow(Model),
            () => new OptionsGameConfigWindow(Model, true, false), () => new OptionsGraphicsConfigWindow(Model),
            () => new OptionsLanguageWindow(Model), () => new OptionsServerWindow(Model), () => new OptionsBlockWindow(Model),
            () => new OptionsBlockListWindow(Model, OptionsBlockListWindow.List.Blocked, UiText.MenuBlockList, UiText.MenuBlockListDescription),
            () => new OptionsRecordGameWindow(Model), () => new OptionsRecordModeWindow(Model, GameTitle.Tumbrix),
            () => new OptionsRecordDetailWindow(Model, GameTitle.Morvane, RecordMode.Offline),
            () => new OptionsRecordDetailWindow(Model, GameTitle.Ferrow, RecordMode.TimeAttack),
            () => new OptionsRecordDetailWindow(Model, GameTitle.Tumbrix, RecordMode.SinglePlay),
        ];
        // Faults are gathered over the whole run, so one failure names every language and page
        // concerned.
        List<string> faults = [];
        foreach (var language in Enum.GetValues<Language>())
        {
            Program.Host.Fonts.Language = language.ToLanguageCode();
            Program.Await(() => WindowContent.Prepare(Program.Host));
            foreach (var page in pages.Select(make => make()))
            {
                Open(page);
                Program.Pass(0.5);
                faults.AddRange(Readability.Faults(Program.Canvas).Select(fault => $"{language} {page.GetType().Name}: '{fault.Text}' {fault.Place}"));
                // The open page has to go before the next one comes, or both would be on the
                // canvas when it is checked.
                WindowManager.Instance.Windows.CurrentValue[0].Window.CloseImmediate();
                Program.Frames();
            }
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}

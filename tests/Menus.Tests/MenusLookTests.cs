/*
 * Opens the windows around a table one after another in all languages and collects the texts that
 * Readability finds fault with. The local function Check does this for one window: open, wait,
 * gather, close. Faults are asserted only at the end, so one run names them all. Since
 * UserProfile.Mock is static, the constructor sets it and Dispose has to clear it for other tests.
 */
using Ludaro.Stage.Samples.Windows;
using R3;
using Ui.UiElements;

namespace Ludaro.Menus.Tests;

/// <summary>The windows around a table in every language, with texts as long as they get.</summary>
public sealed class MenusLookTests : IDisposable
{
    private const int LongMessages = 4;

    private readonly MenusProgram program = new();
    private readonly SampleRoom room = new(people: 5, computers: 3) { RoomType = new ReactiveProperty<RoomType>(RoomType.WithAnyone) };

    public MenusLookTests() => UserProfile.Mock = SamplePeople.Get(0);

    public void Dispose()
    {
        UserProfile.Mock = null;
        program.Dispose();
    }

    [Fact]
    public void AllTextsCanBeRead()
    {
        List<string> faults = [];
        foreach (var language in Enum.GetValues<Language>())
        {
            program.Host.Fonts.Language = language.ToLanguageCode();
            program.Await(() => WindowContent.Prepare(program.Host));
            var texts = Texts.Of<MessageDialogText>();
            // Messages are ranked by their length with empty arguments, anew in each language, as
            // the longest ones differ between languages.
            var longest = Enum.GetValues<MessageDialogText>().OrderByDescending(text => texts.Get(text, "", "", "").Length).Take(LongMessages);
            // Ten wide letters stand for a name, so that the line gets about as long as a name can
            // make it.
            foreach (var text in longest)
                Check($"{text}", () => MessageDialogWindow.Open(room, DialogType.JoinPublic, text, ["WWWWWWWWWW", 8, 8]));
            Check("controllers", () => Open(new ControllerConnectWindow(room, new DefaultControllerConnectOptions(8))));
            Check("menu", () => Open(new InGameMenuWindow(room, room, null)));
            foreach (var game in Enum.GetValues<GameTitle>())
            {
                // The rule has to be set before the window opens, for the room is what the window
                // is given.
                room.UpdateGameRule(GameRule.DefaultOnline(game));
                Check($"rules of {game}", () => Open(new LobbyOptionWindow(room)));
            }
            Check("lobby", () => Open(new LobbyWindow(
                room, new ReactiveProperty<GameTitle>(GameTitle.Halvex), new ReactiveProperty<GameTitleInfo>(), new(), room, default)));
            Check("mute", () => Open(new ChatMuteWindow(room)));
            Check("banner", async () =>
            {
                var header = await Open(new CommonInGameWindow(room, room, room, true, TimeUiElements.CountdownRedNormal, null));
                var player = new GuestPlayer(room.UserId, new("WWWWWWWWWW"), SamplePeople.Get(0).Icon, default, 1, ConvertFromNpcIndex: 1);
                // The banner is started but not awaited, so Check looks at it while 1.2 seconds of
                // it have passed.
                header.View.TurnStart(player, header.View.Time, default, default).Detach();
                return header;
            });

            void Check<TView>(string name, Func<Task<Window<TView>>> open)
                where TView : IWindowView
            {
                var window = program.Await(open);
                program.Pass(1.2);
                // The whole canvas is searched, not just this window. That is why the window is
                // closed and frames pass before the next one opens; otherwise its texts would be
                // reported under the wrong name.
                faults.AddRange(Readability.Faults(program.Canvas).Select(fault => $"{language} {name}: '{fault.Text}' {fault.Place}"));
                window.CloseImmediate();
                program.Frames();
            }
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private Task<Window<TView>> Open<TView>(TView view)
        where TView : IWindowView => WindowManager.Instance.OpenAsync(room, view, WindowLayer.Menu);
}

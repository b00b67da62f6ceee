/*
 * Checks how names and room codes are written, with a gamepad on the on-screen keyboard and with a
 * real keyboard straight into the field. `Push` sends pad input and `Type` sends keys together
 * with the text they produce, both leaving time between presses. The pad test first has to save a
 * `TextSelectEvent`, which hands a selected field to `KeyboardWindow`.
 */
using Master;
using R3;
using Ui.Window.TitleMenu;
using VelkMultiplay;

namespace Ludaro.Menus.Tests;

public sealed class KeyboardTests : OptionsHand
{
    /// <summary>
    /// `Single` throws unless exactly one field is active, so this can only be read while a page
    /// with one visible field is on top.
    /// </summary>
    private static string Written => Page.FindAll("InputField").Single(item => item.ActiveInTree).Get<VelkInputField>()!.Text;

    [Fact]
    public void AGamepadWritesWhatTheFieldAllows()
    {
        Keep(Command.Save(new UserProfile(new("mira"), new("Mira"), MainMaster.UserIconAll[0].Id, MainMaster.UserColorAll[2].Id)));
        Static.Repository.Save(new TextSelectEvent((field, token) => KeyboardWindow.Write(Model, field, token)));
        Open(new OptionsEditNameWindow(Model));
        Push(UiControlInput.Submit);
        Assert.Equal("Keyboard", Page.Name);
        Push(UiControlInput.Submit, UiControlInput.Right, UiControlInput.Submit, UiControlInput.Triangle, UiControlInput.Submit);
        Push(UiControlInput.Square, UiControlInput.Start);
        Assert.Equal("Qw ", Written);

        // Start has taken the text over into the field. Leaving with Cancel keeps what was there.
        Push(UiControlInput.Submit, UiControlInput.Square, UiControlInput.Cancel);
        Assert.Equal("Qw ", Written);
        // The first round needs two presses, one to open the keyboard and one for the first
        // letter. In all that makes two letters more than a name may have, so the length checked
        // below is the limit at work.
        for (var i = 0; i < UserName.MaxLength + 2; i++)
            Push(i == 0 ? [UiControlInput.Submit, UiControlInput.Submit] : [UiControlInput.Submit]);
        Push(UiControlInput.Start);
        Assert.Equal(UserName.MaxLength, Written.Length);
        Assert.Equal(0, Model.DisableInputsCount.Value);
    }

    /// <summary>The letters are keys of the game, too.</summary>
    [Fact]
    public void WithAKeyboardTheNewNameIsWrittenAtOnce()
    {
        Keep(Command.Save(new UserProfile(new("mira"), new("Mira"), MainMaster.UserIconAll[0].Id, MainMaster.UserColorAll[2].Id)));
        Open(new OptionsTopWindow(Model));
        Type(Key.Enter);
        Program.Pass(1);
        // No Submit on the field comes first: letters count as text as soon as the window is open,
        // even those that are also keys of the game.
        Type(Key.M, Key.A, Key.X);
        Assert.Equal("MAX", Written);
        Type(Key.Enter);
        Program.Pass(5);
        Assert.Equal(("Options", "MAX"), (Title, UserProfile.Get().Name.ToString()));

        // One press leaves, whatever was written.
        Type(Key.Enter);
        Program.Pass(1);
        // E is both a letter and a key of the game. Escape leaves at the first press and the name
        // stays "MAX".
        Type(Key.E, Key.Escape);
        Program.Pass(1);
        Assert.Equal(("Options", "MAX"), (Title, UserProfile.Get().Name.ToString()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ACodeIsWrittenWhereTheFocusIs(bool hasMouse)
    {
        var menu = new EnterCodeWindow(Model, new(PlayMode.Online));
        Open(menu);
        // Waits for the operation before anything is typed, since an event sent earlier would be
        // missed.
        var answer = menu.Operation.FirstAsync();
        if (hasMouse)
            Program.Click(Page.Find("Find Title"));
        else
            Type(Key.Down);
        Type(Key.X, Key.E, Key.A, Key.D2, Key.K, Key.S, Key.Enter);
        Assert.Equal(new RoomId("XEA2KS"), Assert.IsType<JoinOnlineRoomOperation>(Program.Await(() => answer)).RoomId);
    }

    private void Type(params Key[] keys)
    {
        foreach (var key in keys)
        {
            // A real key press arrives twice, as a key and as text, and both are imitated here.
            // The last character of the key's name is its text, so `M` gives "M" and `D2` gives
            // "2". Without a field that takes text, `TextTarget` is null and just the key is sent.
            Program.Do(() => Program.Keyboard.Set(key, isDown: true));
            if (key is >= Key.A and <= Key.D9)
                Program.Do(() => Program.Host.Input.TextTarget?.OnText($"{key}"[^1..]));
            Program.Frames(3);
            Program.Keyboard.Set(key, isDown: false);
            Program.Pass(0.2);
        }
    }

    private void Push(params UiControlInput[] inputs)
    {
        foreach (var input in inputs)
        {
            Program.Press(input);
            Program.Pass(0.4);
        }
    }
}

/*
 * Changes sound, graphics, language and server on their options pages and checks when each change
 * takes effect and when it reaches its file. Sound preferences apply at once and are written on
 * leaving, while graphics wait for Apply. Language and server are handed to the model, whose Asked
 * list shows the requests. Some tests close windows without the Back button, and these call
 * PendingWrites.Finish before Stored, which reads the files themselves. The last tests on
 * languages follow the focus when the list scrolls or the window changes its shape.
 */
using System.Globalization;
using Master;
using R3;
using VelkSound;

namespace Ludaro.Menus.Tests;

public sealed class OptionsSettingsTests : OptionsHand
{
    /// <summary>
    /// One test puts another culture in place, so the one found at the start is given back in
    /// Dispose.
    /// </summary>
    private readonly CultureInfo culture = CultureInfo.CurrentCulture;

    public override void Dispose()
    {
        CultureInfo.CurrentCulture = culture;
        base.Dispose();
    }

    [Fact]
    public void VolumesAreHeardAtOnceAndKeptOnTheWayOut()
    {
        Open(new OptionsGameConfigWindow(Model, changeableChatState: true, barrier: false));
        Program.Pass(1);
        Assert.Equal(["Music: 3", "Sound effects: 3", "Vibration: On", "Text chat: On"], Rows);
        Press("Back");
        // Nothing was changed on the page, so leaving it writes no file entry.
        Assert.Null(Stored(Tag<VelkSoundPreferences>.Type, "Preference"));

        Open(new OptionsGameConfigWindow(Model, changeableChatState: false, barrier: true));
        Program.Pass(1);
        Press("Music: 3");
        // The result is dropped on purpose: this empties the sounds noted so far, so that the next
        // check sees those of the click alone.
        Program.Heard();
        Program.Click(Page.Find("Selection/Scroll/Content").Children[^1]);
        // The sound of the choice isn't there right at the click, but within the next three
        // frames.
        Assert.Empty(Program.Heard());
        Program.Frames(3);
        Assert.Equal([Se.Submit], Program.Heard());
        // Step 5 is a volume of 1.6. Step 3 is a volume of 1, as the stored sound effects show
        // below.
        Assert.Equal((1.6f, true), (Sounds.Preferences.BgmVolume.Value, Sounds.Preferences.EnableBgm.Value));
        Program.Pass(1);
        Assert.Equal(["Music: 5", "Sound effects: 3", "Vibration: On"], Rows);

        Program.Press(UiControlInput.Down);
        // Right on the highest step goes round to the lowest, from 5 to 0, and step 0 also
        // switches the music off.
        Program.Press(UiControlInput.Right);
        Assert.Equal("Music: 0", Rows[0]);
        Assert.False(Sounds.Preferences.EnableBgm.Value);
        Press("Back");
        var stored = Stored(Tag<VelkSoundPreferences>.Type, "Preference")!;
        Assert.Equal((0, false, 1, true), (stored.BgmVolume, stored.EnableBgm, stored.SeVolume, stored.EnableSe));
        // Vibration and chat are kept in a record of their own, which stays unwritten when just
        // the volume changes.
        Assert.Null(Stored(Tag<ZaboPreferences>.Type, "Preference"));
    }

    [Fact]
    public void AGameThatEndsUnderThePageLosesNothing()
    {
        Open(new OptionsGameConfigWindow(Model, changeableChatState: true, barrier: false));
        Program.Pass(1);
        Press("Vibration: On", "Off");
        // The window is taken away without Back, so the change has to be written as the page goes.
        WindowManager.Instance.Windows.CurrentValue[0].Window.CloseImmediate();
        Program.Frames(2);
        // The write may still be under way, and Stored would read the file too early without this.
        PendingWrites.Finish(TestHost.Patience);
        Assert.False(Stored(Tag<ZaboPreferences>.Type, "Preference")!.VibrationEnabled);
    }

    [Fact]
    public void WhoClosesTheProgramOnAPageLosesNothingOfIt()
    {
        var mira = new UserProfile(new("mira"), new("Mira"), MainMaster.UserIconAll[0].Id, MainMaster.UserColorAll[0].Id);
        var won = MainMaster.UserIconForPlayer(new([], [], null))[2].Id;
        Keep(Command.Save(mira), Command.Save(new UnlockedItems([], [won], null)));
        Open(new OptionsGraphicsConfigWindow(Model));
        Program.Pass(1);
        Press("V-Sync: On", "Off");
        Close();
        Open(new OptionsTopWindow(Model));
        Program.Pass(1);
        Press("Change color");
        Program.Click(Page.Find("Icons/Scroll/Content").Children[2]);
        Close();
        Open(new OptionsTopWindow(Model));
        Program.Pass(1);
        Press("Change avatar");
        Program.Click(Page.Find("Icons/Scroll/Content").Children[0].Children[2]);
        Close();
        // The list of recent players needs someone in it, so a second profile is made from Mira's
        // with another id and name.
        Keep(Command.Save(new PlayedTogether { Recently = [mira with { UserId = new("rude"), Name = new("Rude") }] }));
        Open(new OptionsBlockWindow(Model));
        Program.Pass(1);
        Press("Recent players", "Rude", "Yes");
        Close();
        Assert.Single(Stored(Tag<PlayedTogether>.Type, "Records")!.Blocked);
        Assert.False(Stored(Tag<ZaboDeviceSpecific>.Type, "Device")!.VSync);
        var after = Stored(Tag<UserProfile>.Type, "Save")!;
        Assert.Equal(MainMaster.UserColorAll[2].Id, after.Color);
        Assert.NotEqual(mira.Icon, after.Icon);
        Assert.Empty(Stored(Tag<UnlockedItems>.Type, "Save")!.IconsUnchecked);

        // Ends the windows the way the main flow does, without Back. The frames let them go and
        // start their writes, and Finish waits for those before the next page opens.
        void Close()
        {
            Program.Do(Zabo.Scene.MainFlow.CloseWindows);
            Program.Frames(3);
            PendingWrites.Finish(TestHost.Patience);
        }
    }

    [Fact]
    public void GraphicsAreChangedTogether()
    {
        // A system that writes numbers in another way.
        var foreign = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        (foreign.NumberFormat.NegativeSign, foreign.NumberFormat.NumberDecimalSeparator) = ("~", ",");
        // Minus signs and decimal commas of this kind must not find their way into the rows or the
        // file.
        CultureInfo.CurrentCulture = foreign;
        Program.Host.Screen.Display = new(1920, 1080);
        Open(new OptionsGraphicsConfigWindow(Model));
        Program.Pass(1);
        Assert.Equal(["Quality: Medium", "Frame rate: 60", "Borderless window", "1920x1080(16:9)", "V-Sync: On"], Rows);
        Assert.Equal("Back", Back);
        Press("Quality: Medium", "High");
        Assert.Equal("Apply", Back);
        Press("Quality: High", "Medium");
        // With Medium chosen again nothing differs from the start, so the button offers Back
        // instead of Apply.
        Assert.Equal("Back", Back);
        Press("1920x1080(16:9)", "1680x1050(16:10)");
        // A choice alone doesn't reach the repository; that takes Apply.
        Assert.Null(Static.Repository.LoadOrDefault(Tag<ZaboDeviceSpecific>.Type));
        Press("Apply");
        var expected = ZaboDeviceSpecific.Default;
        expected.Resolution = new(1680, 1050);
        // Diff is false when both are alike, so the resolution is the one thing that may have
        // changed from the defaults.
        Assert.False(ZaboDeviceSpecific.Diff(expected, Stored(Tag<ZaboDeviceSpecific>.Type, "Device")!));
    }

    /// <summary>The size of a window that was dragged is seen, but only a chosen one is kept.</summary>
    [Fact]
    public void GraphicsNameTheSizeThatTheWindowHas()
    {
        var settings = ZaboDeviceSpecific.Default;
        (settings.WindowMode, settings.Resolution) = (ZaboWindowMode.Windowed, new(1366, 768));
        Program.Await(() => Static.Repository.Commit(Command.Save(settings)));
        Program.Host.Screen.Size = new(1111, 700);
        List<Vector2Int> applied = [];
        // The first value is the one already stored when the subscription begins. Skipping it
        // leaves the commits made from here on.
        using var applying = Static.Repository.GetObservable(Tag<ZaboDeviceSpecific>.Type).Skip(1).Subscribe(stored => applied.Add(stored.Value!.Resolution));
        Open(new OptionsGraphicsConfigWindow(Model));
        Program.Pass(1);
        Press("Quality: Medium", "High");
        Press("Apply");
        // The page showed 1111x700, but only the quality was chosen, so the stored 1366x768 is
        // committed again.
        Assert.Equal([new(1366, 768)], applied);

        Open(new OptionsGraphicsConfigWindow(Model));
        Program.Pass(1);
        Press("1111x700", "1366x768(16:9)");
        Press("Apply");
        // The chosen 1366x768 equals what is stored, though the window is 1111x700. The present
        // size is committed first and the chosen one after it, so whoever follows the settings
        // sees a change.
        Assert.Equal([new(1366, 768), new(1111, 700), new(1366, 768)], applied);
    }

    [Fact]
    public void GraphicsFollowTheKeyThatSwitchesTheFullScreen()
    {
        Open(new OptionsGraphicsConfigWindow(Model));
        Program.Pass(1);
        Press("Borderless window", "Full screen");
        var switched = ZaboDeviceSpecific.Default;
        switched.WindowMode = ZaboWindowMode.Windowed;
        // This commit takes the part of the key. It comes while "Full screen" is chosen but not
        // applied, and the page must drop that choice and show the new mode.
        Program.Await(() => Static.Repository.Commit(Command.Save(switched)));
        Assert.Equal(("Window", "Back"), (Rows[2], Back));
        Press("Quality: Medium", "High");
        Press("Apply");
        // Applying another setting afterwards must not bring the dropped "Full screen" back.
        Assert.Equal(ZaboWindowMode.Windowed, Stored(Tag<ZaboDeviceSpecific>.Type, "Device")!.WindowMode);
    }

    [Fact]
    public void AnotherLanguageIsAskedForFirst()
    {
        Open(new OptionsLanguageWindow(Model));
        Program.Pass(1);
        Assert.True(Page.Find("Selection/Scroll/Content").Children[0].Find("Current").Active);
        Press("English", "No");
        Assert.Empty(Model.Asked);
        Press("English", "Yes");
        Assert.Equal(["language English"], Model.Asked);
        // Both questions have been answered, so no input may still be held back.
        Assert.Equal(0, Model.DisableInputsCount.Value);
    }

    [Fact]
    public void AWheelTakesTheFocusOutOfSightAndNotToAnotherLanguage()
    {
        Open(new OptionsLanguageWindow(Model));
        Program.Pass(1);
        Program.Press(UiControlInput.Down);
        Program.Press(UiControlInput.Down);
        // This scrolls as a wheel would, without moving the focus, which now lies on a row out of
        // sight.
        Page.Find<ScrollView>("Selection/Scroll").Offset = new(0, 9999);
        Program.Frames();
        Program.Press(UiControlInput.Submit);
        Program.Pass(1);
        // Submit on a row that can't be seen opens no question, so the language page is still on
        // top.
        Assert.Equal("Language", Title);
        Program.Press(UiControlInput.Up);
        Program.Pass(1);
        Program.Press(UiControlInput.Submit);
        Program.Pass(1);
        // Up brings the focus back to a row in sight, and Submit then asks about that one.
        Assert.Contains("Deutsch", Page.Find<VelkText>("Content/Text").Text);
    }

    [Fact]
    public void AWindowThatBecomesLowerKeepsTheFocusInSight()
    {
        Program.Host.Screen.Size = new(900, 700);
        Open(new OptionsLanguageWindow(Model));
        Program.Pass(1);
        for (var row = 0; row < 6; row++)
            Program.Press(UiControlInput.Down);
        Program.Pass(1);
        // The window gets 20 pixels taller but much wider: from 900x700 to 1280x720 the ratio goes
        // from about 1.29 to 1.78, so it is lower for its width.
        Program.Host.Screen.Size = new(1280, 720);
        Program.Pass(1);
        var focus = ((ICursorSelector)WindowManager.Instance.Windows.CurrentValue[0].Receiver!).Selecting.CurrentValue!.Object.Rect;
        // Y grows upwards, so the lower edge of the focused row may not lie beneath that of the
        // list, nor above the window's height of 720.
        Assert.InRange(BottomOf(focus), BottomOf(Page.Find("Selection/Scroll").Rect), 720);

        static float BottomOf(RectTransform item) => item.ToWorld(new(item.Corner, 0)).Y;
    }

    [Fact]
    public void AnotherServerEndsTheConnectionAndIsKept()
    {
        Open(new OptionsServerWindow(Model));
        Program.Pass(1);
        Press("Europe");
        Assert.Equal(["disconnect"], Model.Asked);
        Assert.Equal("eu", Stored(Tag<ZaboPreferences>.Type, "Preference")!.ServerSelect);
        // Choosing a server closes the page by itself, without Back.
        Assert.Empty(WindowManager.Instance.Windows.CurrentValue);
    }
}

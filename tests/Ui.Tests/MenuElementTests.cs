/*
 * Tests the element sets that give menus access to their layouts: whether parts that slide away
 * really leave the screen, which logo a language shows, and how rows are switched and emptied for
 * reuse. Each test opens a set through Open<T>, and the row tests work on duplicates of a
 * template. Check<T> does the measuring for the first test.
 */
using System.Numerics;
using Ui;
using Ui.UiElements;
using VelkCore;
using VelkCore.Repository;
using ZaboCore;

namespace Ludaro.Ui.Tests;

public sealed class MenuElementTests : IDisposable
{
    /// <summary>How far to the right menus leave.</summary>
    private const float Away = 500;

    private readonly TestProgram program = new();
    private readonly TestModel model = new();

    /// <summary>
    /// xUnit creates the class anew for each test case, so each case starts with a new SoundHolder
    /// in the static repository.
    /// </summary>
    public MenuElementTests() => Static.Repository.Save(new SoundHolder());

    public void Dispose() => program.Dispose();

    [Fact]
    public void WhatHasLeftAMenuCantBeSeenOnAnyScreen()
    {
        // At 21:9 the screen is very wide, which makes it harder for a fixed distance to carry
        // something past the edge. The frame lets the new size take effect before anything is
        // measured.
        program.Host.Screen.Size = new Vector2(1680, 720);
        program.Frames();
        Check<TitleCommonUiElements>("Title", "Scroll/Element", "Back Button");
        Check<CreateTableUiElements>("Title", "Max Players Button", "Text Chat Button", "Create Button", "Back Button");
        Check<EnterCodeUiElements>(
            "Create Title", "Create Button", "Find Title", "Code InputField", "Enter Button", "Note", "Back Button");
        Check<PublicMatchingUiElements>(
            "Title", "Join Button", "How To Play Button", "Button Stack/Line", "Multiple Select Button", "Back Button");
        Check<OnlinePublicMenuUiElements>("Table List Button", "Table List Text", "Back Button");
        Check<TableListUiElements>("Title", "Tables/Table", "Back Button");
        Check<OptionsUiElements>(
            "Title", "Selection/Scroll/Element", "Icons/Scroll/Avatar Button", "Users/Scroll/Button", "Back Button");
        Check<MessageDialogUiElements>("Dialog/Content", "OK Button", "Cancel Button");
        Check<UnlockIconUiElements>("New Icon Notice");
        Check<UnlockMedalUiElements>("New Medal Notice");
    }

    /// <summary>
    /// Korean has no logo of its own among the four and shows the English one.
    /// </summary>
    [Theory]
    [InlineData(Language.Japanese, "Logo")]
    [InlineData(Language.Korean, "Logo EN")]
    [InlineData(Language.SimplifiedChinese, "Logo Simplified Chinese")]
    [InlineData(Language.TraditionalChinese, "Logo Traditional Chinese")]
    public void EachLanguageHasItsLogoInTheSameColor(Language language, string shown)
    {
        var logo = program.Open<MenuBaseUiElements>().Logo;
        // The language is set before Setup, which switches on the one logo that fits it. SetColor
        // must reach the three hidden logos as well.
        LanguageMemo.Language = language;
        logo.Setup();
        logo.SetColor(ColorPalette.Mine);
        SceneObject[] all = [logo.LogoJa, logo.LogoEn, logo.LogoZhTw, logo.LogoZhCn];
        Assert.Equal([shown], all.Where(one => one.Active).Select(one => one.Name));
        Assert.All(all, one => Assert.Equal(ColorPalette.Mine, one.Get<VelkImage>()!.Color));
    }

    [Fact]
    public void ARowOfTheOptionsShowsOneThingAndForgetsItsEntry()
    {
        var options = program.Open<OptionsUiElements>();
        Assert.False(options.ColorListRoot.Active);
        var row = options.ElementList.Original.Duplicate();
        program.Do(() => row.Root.Active = true);
        VelkSelectable[] all = [row.Button.Button, row.InputField];
        // Compares three things with one expected control: what the row offers for selection,
        // which controls are active, and whether the plain text shows. For null both lists must be
        // empty and the text visible.
        void Check(VelkSelectable? shown)
        {
            Assert.Equal(all.Where(control => control == shown), row.GetSelectables());
            Assert.Equal(all.Where(control => control == shown), all.Where(control => control.Object.Active));
            Assert.Equal(shown == null, row.TextRoot.Active);
        }
        Check(row.Button.Button);
        Assert.False(row.Current.Active || row.NewBadge.Active);
        // The types are visited in turn and back to the first, because each change must also hide
        // what the former type showed.
        row.Type = OptionsElementType.InputField;
        Check(row.InputField);
        row.Type = OptionsElementType.Text;
        Check(null);
        row.Type = OptionsElementType.Button;
        Check(row.Button.Button);

        var pressed = 0;
        var player = options.PlayerList.Original.Duplicate();
        program.Do(() => player.Root.Active = true);
        // Handlers are added between Activate and Deactivate, the time in which a row belongs to
        // one entry. Afterwards nothing may reach them, or a reused row would act for its old
        // entry; hence the count of 0.
        row.Activate();
        player.Activate();
        row.Button.OnClickEvent(model, Se.None, () => pressed++);
        player.Button.OnClickEvent(model, Se.None, () => pressed++);
        row.Deactivate();
        player.Deactivate();
        row.Button.Select();
        player.Button.Select();
        Assert.Equal(0, pressed);
    }

    [Fact]
    public void ATableFindsItsFirstGuestWhateverThePlacesAreCalled()
    {
        var original = program.Open<TableListUiElements>().TableList.Original;
        // The template is renamed and given a second place before it is copied. The copy must take
        // the first of the two as its Icons, whatever its name.
        original.Icons.Root.Name = "Avatar0";
        original.Icons.Duplicate().Root.Name = "Avatar1";
        var row = original.Duplicate();
        Assert.Equal(("Avatar0", 2), (row.Icons.Root.Name, row.IconsRoot.Children.Count));
        Assert.False(row.Root.Find("Allow Text").Active);
    }

    [Fact]
    public void ALineOfAvatarsBeginsEmptyEachTime()
    {
        var line = program.Open<UserIconSelectUiElements>().IconList.Original.Duplicate();
        Assert.Empty(line.GetSelectables());
        line.Activate();
        // Two icons made in one edit must be distinct, and the line must then offer their buttons
        // in the order of creation.
        using (var icons = line.Buttons.Edit())
            Assert.NotEqual(icons.Create(), icons.Create());
        Assert.Equal(line.Buttons.Elements.Select(icon => icon.Button), line.GetSelectables());
        // Deactivating empties the line, so that its next use doesn't begin with the old icons.
        line.Deactivate();
        Assert.Empty(line.GetSelectables());
    }

    /// <summary>
    /// Opens the window and asserts that each item, moved to the right by Away, lies beyond the
    /// visible edge. Away is in the layout's units and the corners are in pixels, so the distance
    /// is scaled: at a scale of 1.5 it is 750 pixels. The edge is the screen's width or, if nearer,
    /// the right side of a mask above the item.
    /// </summary>
    private void Check<T>(params string[] paths)
        where T : IWindowUiElements
    {
        var root = program.Open<T>().Mapper.Root;
        var corners = new Vector3[4];
        foreach (var item in paths.Select(root.Find))
        {
            item.Rect.GetCorners(corners);
            var left = corners[0].X + Away * item.Transform.Scale.X;
            var edge = program.Host.Screen.Size.X;
            // The search starts at the parent, since a mask on the item itself would move along
            // with it. The corners array is reused here, so left has to be computed before.
            if (item.Parent!.GetAbove<Mask>() is { } mask)
            {
                mask.Object.Rect.GetCorners(corners);
                edge = MathF.Min(edge, corners[2].X);
            }
            Assert.True(left >= edge, $"{item.FullPath} still sticks out by {edge - left} pixels.");
        }
    }
}

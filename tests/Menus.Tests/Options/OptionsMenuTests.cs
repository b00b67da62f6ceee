/*
 * Plays through the options menu and the pages for name, color and avatar that open from it. The
 * tests press buttons by their text, then compare the window on top with what Stored reads back
 * from the save file. Stored loads a fresh repository, so it tells what was written and not what
 * is merely in memory. Most of the tests first keep Mira's profile, which the edits are measured
 * against.
 */
using Master;
using Master.Definition;

namespace Ludaro.Menus.Tests;

public sealed class OptionsMenuTests : OptionsHand
{
    private static readonly UserProfile Mira =
        new(new("mira"), new("Mira"), MainMaster.UserIconAll[0].Id, MainMaster.UserColorAll[0].Id);

    [Fact]
    public void PagesTakeTheMenusPlaceAndGiveItBack()
    {
        Keep(Command.Save(Mira));
        Open(new OptionsTopWindow(Model));
        Program.Pass(1);
        // Page is looked up anew at each read, so the menu is held here. Place() can then still
        // measure it while the color page lies on top.
        var menu = Page;
        var home = Place();
        Press("Change color");
        Assert.Equal("Change color", Title);
        Assert.True(Place() > home + 100);
        Press("Back");
        Assert.Equal((menu, home, 0), (Page, Place(), Model.DisableInputsCount.Value));
        Press("Back");
        Assert.Empty(WindowManager.Instance.Windows.CurrentValue);

        float Place() => menu.Find("Title").Transform.LocalPosition.X;
    }

    [Fact]
    public void APageThatFailsToOpenGivesTheMenuItsButtonsBack()
    {
        List<Exception> failures = [];
        Program.Host.Loop.Failed = failures.Add;
        Open(new OptionsTopWindow(Model));
        Program.Pass(1);
        var home = Page.Find("Title").Transform.LocalPosition;
        // No profile was kept in this test, and opening the page ends in a KeyNotFoundException.
        // It reaches Failed through the loop, and the menu must then be back in place with no
        // inputs disabled.
        Press("Change name");
        Assert.IsType<KeyNotFoundException>(Assert.Single(failures));
        Assert.Equal(("Options", home, 0), (Title, Page.Find("Title").Transform.LocalPosition, Model.DisableInputsCount.Value));
        Press("Game settings");
        Assert.Equal("Settings", Title);
    }

    [Fact]
    public void WhatHasNoAddressIsNotOffered()
    {
        try
        {
            Assert.DoesNotContain("Official website", LastRows());
            WebsiteSettings.Official = "https://ludaro.example";
            Assert.Contains("Official website", LastRows());
            Press("Official website");
            Assert.Equal(["website"], Model.Asked);

            WebsiteSettings.Contact = "https://ludaro.example";
            Assert.DoesNotContain("Contact us", LastRows());
        }
        finally
        {
            // The addresses are static and would otherwise be carried into later tests, even when
            // an assertion fails halfway.
            WebsiteSettings.Official = WebsiteSettings.Contact = null;
        }

        string[] LastRows()
        {
            Open(new OptionsTopWindow(Model));
            Program.Pass(1);
            // Rows reads active items, so the list is scrolled far past its end to bring the last
            // ones up.
            Page.Find<ScrollView>("Selection/Scroll").Offset = new(0, 9999);
            Program.Frames();
            return Rows;
        }
    }

    [Fact]
    public void ANameIsCleanedCutAndKept()
    {
        Keep(Command.Save(Mira));
        Open(new OptionsEditNameWindow(Model));
        // Without its tags and spaces this name is empty, so it is refused and the stored profile
        // stays as it was.
        Write("  <b></b>");
        Assert.Equal("Write a name first.", Page.Find<VelkText>("Text").Text);
        Program.Pass(3);
        Assert.Equal(Mira, Stored(Tag<UserProfile>.Type, "Save"));
        Write("<b>Otto</b> the Great");
        Assert.Equal("Name changed!", Page.Find<VelkText>("Text").Text);
        // Without tags the text is "Otto the Great", and its first ten characters are "Otto the
        // G".
        Assert.Equal(Mira with { Name = new("Otto the G") }, Stored(Tag<UserProfile>.Type, "Save"));

        void Write(string name)
        {
            Page.GetBelow<VelkInputField>()!.Text = name;
            Press("OK");
        }
    }

    [Fact]
    public void AColorAndAnAvatarAreKeptWhenThePlayerLeaves()
    {
        var won = MainMaster.UserIconGameRewardAll()[0].Id;
        Keep(Command.Save(Mira), Command.Save(new UnlockedItems([won], [], null)));
        Open(new OptionsTopWindow(Model));
        Program.Pass(1);
        Press("Change color");
        Program.Click(Page.Find("Icons/Scroll/Content").Children[2]);
        // A click on a color isn't written yet. Going back is what stores it.
        Assert.Equal(Mira, Stored(Tag<UserProfile>.Type, "Save"));
        Press("Back", "Change avatar");
        // Avatars lie one level deeper than colors: this is the third item of the first group.
        Program.Click(Page.Find("Icons/Scroll/Content").Children[0].Children[2]);
        Press("Back");
        var after = Stored(Tag<UserProfile>.Type, "Save")!;
        Assert.Equal((Mira.Name, MainMaster.UserColorAll[2].Id), (after.Name, after.Color));
        Assert.NotEqual(Mira.Icon, after.Icon);

        // The one that Mira has had is no longer new.
        var icons = Stored(Tag<UnlockedItems>.Type, "Save")!;
        Assert.Equal((won, 0), (Assert.Single(icons.IconsChecked), icons.IconsUnchecked.Length));
    }
}

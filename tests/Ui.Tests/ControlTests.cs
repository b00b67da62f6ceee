/*
 * Checks text fitting, markup, plate colours, text entry, gauges and the safe area through the
 * controls that wrap the plain Label, Panel and InputField. Each test builds its boxes on a fresh
 * TestProgram, sets properties and reads the resulting sizes, colours or events. MakeText and
 * MakeField put the plain component on the box first and the wrapper after it; the wrapper then
 * gives access to the plain one through Raw.
 */
using System.Numerics;
using R3;
using VelkCore.Repository;
using ZaboCore;

namespace Ludaro.Ui.Tests;

public sealed class ControlTests : IDisposable
{
    private readonly TestProgram program = new();

    public void Dispose() => program.Dispose();

    [Fact]
    public void ATextFitsItsBox()
    {
        var text = MakeText("Text", 60);
        text.FastBestFit = true;
        text.Text = "Dive";
        Assert.Equal(Vector3.One, text.Transform.LocalScale);
        text.Text = "Dive deeper and deeper";
        // The whole transform is scaled by box width over text width: a text 120 wide in this box
        // of 60 would get 0.5. One that fits, or an empty one, stays at 1.
        Assert.Equal(60 / text.PreferredWidth, text.Transform.LocalScale.X, 0.001f);
        text.Text = "";
        Assert.Equal(Vector3.One, text.Transform.LocalScale);
        text.RichBestFit = true;
        text.Text = "Dive deeper and deeper";
        // Turning on RichBestFit turns FastBestFit off. What is rendered shrinks to the box, while
        // PreferredWidth still tells the width at full size.
        Assert.True(text.GetRenderedValues().X <= 60 && text.PreferredWidth > 100 && !text.FastBestFit);
    }

    [Fact]
    public void WhatOthersWroteIsNeverReadAsTags()
    {
        NgWordFilter.Init(new NgWordFilterNone());
        Static.Repository.Save(new VelkTextDefaultSettings(null, RichText: true));
        var (rich, plain) = (MakeText("Rich", 400), MakeText("Plain", 400));
        // With markup off the width is that of the characters as they stand, so an equal width in
        // the other text shows that no tag was taken out of it.
        plain.Raw.Markup = false;
        foreach (var name in (string[])["<size=9>B", "<sprite=3>", "<b>Red</b>", "a<b", "</size>"])
        {
            plain.Text = name;
            rich.Text = RichMarkup.Literal(name);
            Assert.Equal(plain.PreferredWidth, rich.PreferredWidth, 0.01f);
            // A UserName needs no call to Literal: put into a string, it must already come out as
            // plain words.
            rich.Text = $"{new UserName(name)}";
            Assert.Equal(plain.PreferredWidth, rich.PreferredWidth, 0.01f);
        }
        // Markup written by the program itself still works. The plain text holds the last name of
        // the loop at this point, so that is the width compared with.
        rich.Text = "<size=2>Big</size>";
        Assert.NotEqual(plain.PreferredWidth, rich.PreferredWidth);
    }

    [Fact]
    public void APlateKeepsItsShadeInAnotherColour()
    {
        var plate = program.Box("Plate", 0, 0, 50, 20).Add(new Panel { Color = Color.Hex("63BBF6"), LowerColor = Color.Hex("3A90E0") });
        var image = plate.Object.Add<VelkImage>();
        // The multiplier changes neither colour as read back; the expected values below are
        // without it.
        image.MultipleColor = new Color(0.5f, 0.5f, 0.5f);
        image.Color = image.Color.WithAlpha(0.5f);
        Assert.Equal(Color.Hex("3A90E0").WithAlpha(0.5f), plate.LowerColor);
        // The lower colour follows the new one but stays darker, as it was against the old. Alpha
        // is carried over as it is, so it returns to 1.
        image.Color = Color.White;
        Assert.Equal(Color.White, image.Color);
        Assert.True(plate.LowerColor is { R: < 0.9f, A: 1 });
        // Now both colours are white, so there is no shade left to keep, and black gives black on
        // both.
        plate.LowerColor = Color.White;
        image.Color = Color.Black;
        Assert.Equal(Color.Black, plate.LowerColor);
    }

    /// <summary>
    /// A limit of 0 means none. Wide characters count two: with a limit of 4, "a日本b" takes a (1)
    /// and 日 (3), passes over 本 because it would make 5, and still takes b (4). CodeOnly raises
    /// letters to capitals and turns o, i and z into 0, 1 and 2, while UpperAlphanumericOnly keeps
    /// them as letters. Without validation the combining accent, the emoji and the escape character
    /// are still dropped.
    /// </summary>
    [Theory]
    [InlineData(TextValidation.None, 0, "Aé日<b>-e\u0301\U0001F98A\u001b", "Aé日<b>-e")]
    [InlineData(TextValidation.AlphanumericOnly, 0, "ab-Cé日1", "abC1")]
    [InlineData(TextValidation.UpperAlphanumericOnly, 0, "ab-io1", "ABIO1")]
    [InlineData(TextValidation.CodeOnly, 0, "a1oiz-", "A1012")]
    [InlineData(TextValidation.None, 10, "abcdefghijk", "abcdefghij")]
    [InlineData(TextValidation.None, 10, "日本日本ab日c", "日本日本ab")]
    [InlineData(TextValidation.None, 3, "a日本b", "a日")]
    [InlineData(TextValidation.None, 4, "a日本b", "a日b")]
    public void AFieldTakesOnlyWhatItMay(TextValidation validation, int limit, string written, string taken)
    {
        var field = MakeField();
        (field.Validation, field.CharacterSpecialLengthLimit) = (validation, limit);
        List<string> told = [];
        field.OnSelect.Subscribe(_ => told.Add("select"));
        field.OnEndEdit.Subscribe(_ => told.Add($"end {field.Text}"));
        field.OnSubmit.Subscribe(_ => told.Add("submit"));
        field.Select();
        field.Raw.OnText(written);
        Assert.Equal((taken, taken), (field.Text, field.OnValueChanged.CurrentValue));
        // Text set by the program passes through the same rules as typed text.
        field.Text = written;
        field.Raw.OnKey(Key.Enter, shift: false, control: false);
        Assert.Equal(taken, field.Text);
        // Enter ends the edit before it submits, and the text told at the end is already the
        // filtered one.
        Assert.Equal(["select", $"end {taken}", "submit"], told);
        Assert.False(field.Raw.HasFocus);
    }

    [Fact]
    public void AnotherWayToEnterATextTakesThePlaceOfTheField()
    {
        var field = MakeField();
        field.Validation = TextValidation.CodeOnly;
        var submitted = 0;
        field.OnSubmit.Subscribe(_ => submitted++);
        ((bool, string?) Answer, bool Focus)[] cases = [((true, "a-b"), false), ((true, null), false), ((false, null), true)];
        // The cases share one field, so each starts from what the last one left. An answer of
        // "a-b" is filtered to "AB" and submitted; a null text leaves both the text and the count
        // alone; false means that nobody else took over, so the field gets the focus itself.
        foreach (var (answer, focus) in cases)
        {
            Static.Repository.Save(new TextSelectEvent((_, _) => Task.FromResult(answer)));
            program.Host.Loop.Do(field.Select);
            Assert.Equal(("AB", focus, 1), (field.Text, field.Raw.HasFocus, submitted));
        }
    }

    [Fact]
    public void AGaugeFillsFromTheLeft()
    {
        var gauge = program.Box("Gauge", 0, 0, 300, 20);
        foreach (var name in (string[])["Base", "Fill"])
        {
            var bar = program.Box(name, 0, 0, 0, 0, gauge);
            // Insets of 60 on the left and 40 on the right leave 200 of the gauge's 300, which is
            // the width for a value of 1.
            bar.Rect.Fill(60, 5, 40, 5);
            bar.Add<Panel>();
            bar.Add<VelkImage>();
        }
        var elements = UiMapper.Map<HorizontalGaugeUiElements>(gauge);
        (float Value, float Width)[] cases = [(1, 200), (0.25f, 50), (1.5f, 300)];
        foreach (var (value, width) in cases)
        {
            elements.Value = value;
            var fill = elements.Fill.LayoutRect;
            // The width is 200 times the value and is not capped, so 1.5 gives 300. The left edge
            // stays at -90, which is 60 in from the gauge's left edge at -150.
            Assert.Equal((new Vector2(width, 10), -90), (fill.Size, fill.LocalPosition.X + fill.Corner.X));
        }
    }

    [Theory]
    [InlineData(0, 2400, 1920, 1080)]
    [InlineData(60, 2340, 1980, 1080)]
    public void TheCanvasStaysInTheSafeArea(float left, float width, float wide, float high)
    {
        var canvas = program.Canvas.Get<Canvas>()!;
        canvas.ReferenceSize = new Vector2(1920, 1080);
        program.Host.Screen.Size = new Vector2(2400, 1080);
        program.Host.Screen.SafeArea = (new Vector2(left, 0), new Vector2(width, 1080));
        var inside = program.Box("Inside", 0, 0, 10, 10);
        program.Canvas.Add(new CanvasSafeArea { SafeAreaRect = inside.Rect });
        program.Frames(2);
        // The reference grows by what the safe area leaves out: 2400 - 2340 = 60, so 1920 becomes
        // 1980. With nothing left out it stays as set.
        Assert.Equal(new Vector2(wide, high), canvas.ReferenceSize);
        Span<Vector3> corners = stackalloc Vector3[4];
        inside.Rect.GetCorners(corners);
        // Corner 0 is the lower left and corner 2 the upper right. The box made 10 by 10 now spans
        // the safe area exactly.
        Assert.Equal((left, left + width), (corners[0].X, corners[2].X));

        // The full screen has a notch above what was the window.
        program.Host.Screen.Size = new Vector2(2400, 1140);
        program.Host.Screen.SafeArea = (new Vector2(left, 0), new Vector2(width, 1080));
        program.Frames();
        inside.Rect.GetCorners(corners);
        // Heights count upwards from the bottom, so the top edge stays at 1080 and the 60 above it
        // are left free.
        Assert.Equal(1080, corners[2].Y, 0.01f);
    }

    private VelkText MakeText(string name, float width)
    {
        var box = program.Box(name, 0, 0, width, 20);
        box.Add<Label>();
        return box.Add<VelkText>();
    }

    private VelkInputField MakeField()
    {
        var box = program.Box("Field", 0, 0, 100, 20);
        // The field shows its text through a Label that has to be handed to it; here it sits in a
        // box of its own.
        box.Add(new InputField { Label = MakeText("Text", 100).Raw });
        return box.Add<VelkInputField>();
    }
}

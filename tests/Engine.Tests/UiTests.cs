/*
 * Tests the user interface from layout and pointer input to the shapes that are painted. host.Box
 * makes rectangles in canvas units, while the mouse and world positions are in screen pixels, 1.6
 * to a unit on the 1280 by 720 screen most numbers here rest on. Input is queued on host.Mouse and
 * takes effect when frames run. Painting is checked without a graphics card: a UiPainter collects
 * vertices, four to a shape, and a PaintAtlas holds what has been painted on its pages.
 */
using System.Numerics;

namespace Ludaro.Engine.Tests;

public sealed class UiTests : IDisposable
{
    private readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void AWindowAnswersToAClickAndHalfAMinutePassesInMilliseconds()
    {
        var window = host.Box("Window", 0, 0, 400, 300);
        var button = host.Box("Start Button", 50, 20, 120, 40, window);
        button.Add<HitArea>();
        var result = "";
        async Task Answer()
        {
            // Waits by the loop's clock, so the test passes 30 seconds without spending them.
            // After 29.9 the answer must still be missing, after 30.1 it is there.
            await Frame.Delay(30);
            result = "done";
        }
        button.Add<Button>().Clicked += () => Answer().Detach();

        host.Click(host.Scene.Root.Find("Window/Start Button"));
        host.Pass(29.9);
        Assert.Equal("", result);
        host.Pass(0.2);
        Assert.Equal("done", result);
    }

    [Theory]
    [InlineData(1280, 720, 800, 450)]
    [InlineData(2560, 1080, 1066.667f, 450)]
    [InlineData(1024, 768, 800, 600)]
    public void TheCanvasFitsAnyScreen(float width, float height, float unitsWide, float unitsHigh)
    {
        var corner = host.Box("Corner", 0, 0, 50, 20);
        corner.Rect.Put(Vector2.One, new Vector2(-10, -10), new Vector2(50, 20));
        host.Host.Screen.Size = new Vector2(width, height);
        host.Frames();
        // One unit is the smaller of width / 800 and height / 450 in pixels, so at least 800 by
        // 450 units are visible. For 2560 by 1080 that is min(3.2, 2.4) = 2.4, which gives
        // 1066.667 by 450. For 1024 by 768 it is 1.28, which gives 800 by 600.
        Assert.Equal(unitsWide, host.Canvas.Rect.Size.X, 0.01f);
        Assert.Equal(unitsHigh, host.Canvas.Rect.Size.Y, 0.01f);
        Span<Vector3> corners = stackalloc Vector3[4];
        corner.Rect.GetCorners(corners);
        var unit = width / unitsWide;
        // Corner 2 is the upper right and corner 0 the lower left. The box ends 10 units from the
        // right and upper edges and is 20 high, so its lower edge is 30 below the top: at 1280 by
        // 720, X is 1264 and Y is 672.
        Assert.Equal(width - 10 * unit, corners[2].X, 0.01f);
        Assert.Equal(height - 30 * unit, corners[0].Y, 0.01f);
    }

    [Fact]
    public void AnchorsAndPivotsHoldARectangleToItsParent()
    {
        var parent = host.Box("Parent", 0, 0, 200, 100);
        var child = host.Box("Child", 0, 0, 10, 10, parent).Rect;
        // The margins are left, bottom, right and top. The width is 200 - 10 - 30 = 160 and the
        // height 100 - 20 - 40 = 40. Measured from the parent's centre, the child spans -90 to 70
        // and -30 to 10, which puts its own centre at (-10, -10).
        child.Fill(10, 20, 30, 40);
        Assert.Equal(new Vector2(160, 40), child.Size);
        Assert.Equal(new Vector3(-10, -10, 0), child.LocalPosition);
        child.Pivot = new Vector2(0, 1);
        child.AnchoredPosition = default;
        // With the pivot at the upper left and no offset, the child's origin falls on that corner
        // of the parent.
        Assert.Equal(new Vector3(-100, 50, 0), child.LocalPosition);
        parent.Rect.SizeDelta = new Vector2(400, 100);
        // Fill ties the child to both sides, so it grows along with the parent: 400 less the
        // margins of 10 and 30.
        Assert.Equal(360, child.Size.X);
        child.LocalPosition = new Vector3(7, 8, 0);
        Assert.Equal(new Vector3(7, 8, 0), child.LocalPosition);
    }

    [Fact]
    public void PointersHitWhatLiesAboveAndCanBeUsed()
    {
        var low = Target("Low", 0);
        var high = Target("High", 20);
        // 16 pixels are 10 units. Low spans -30 to 30 and High -10 to 50, so both lie under the
        // point and their order decides.
        var at = new Vector2(640 + 16, 360);
        Assert.Same(high, host.Host.Ui.HitAt(at));
        low.Transform.MoveToFront();
        Assert.Same(low, host.Host.Ui.HitAt(at));
        // A group that doesn't block pointers lets them through to whatever lies beneath, even
        // from the front.
        low.Add(new UiGroup { BlocksPointers = false });
        Assert.Same(high, host.Host.Ui.HitAt(at));
        high.Active = false;
        Assert.Null(host.Host.Ui.HitAt(at));

        var mask = host.Box("Mask", 0, 0, 20, 20);
        mask.Add<Mask>();
        host.Box("Inside", 0, 0, 100, 100, mask).Add(new HitArea { HitPadding = new Vector4(5) });
        Assert.NotNull(host.Host.Ui.HitAt(new Vector2(640, 360)));
        // 40 pixels are 25 units: within the child, which reaches 50, but beyond the mask, which
        // ends at 10.
        Assert.Null(host.Host.Ui.HitAt(new Vector2(640 + 40, 360)));
    }

    [Fact]
    public void AClickNeedsBothPressAndReleaseOnAUsableButton()
    {
        var clicks = 0;
        var item = Target("Button", 0);
        var button = item.Add<Button>();
        button.Clicked += () => clicks++;
        host.Click(item);
        Assert.Equal(1, clicks);

        // Pressed on the button but released elsewhere, which must not count as a click.
        host.Mouse.Set(PointerButton.Main, true);
        host.Frames();
        host.Mouse.Move(new Vector2(5, 5));
        host.Mouse.Set(PointerButton.Main, false);
        host.Frames();
        Assert.Equal(1, clicks);

        // In one long frame the hand has clicked three times, the last time elsewhere, and gone on.
        var middle = new Vector2(640, 360);
        host.Mouse.Move(middle);
        host.Frames();
        // Each move comes after the release, so the presses happen at the middle, again at the
        // middle and at (5, 5). Two of them hit the button, and 1 + 2 = 3.
        foreach (var next in (Vector2[])[middle, new(5, 5), new(7, 7)])
        {
            host.Mouse.Set(PointerButton.Main, true);
            host.Mouse.Set(PointerButton.Main, false);
            host.Mouse.Move(next);
        }
        host.Frames(4);
        Assert.Equal((3, new Vector2(7, 7)), (clicks, host.Mouse.Position));
        clicks = 1;

        // A group on the canvas switches off the button far below it, for pointers and for a call
        // of Click alike. Afterwards the button's own switch must do the same with the group on
        // again.
        var group = host.Canvas.Add(new UiGroup { Interactable = false });
        host.Click(item);
        button.Click();
        group.Interactable = true;
        button.Interactable = false;
        host.Click(item);
        Assert.Equal(1, clicks);

        button.Interactable = true;
        button.Clicked += () => throw new InvalidOperationException("A handler failed.");
        // The counting handler still runs first, then the failing one throws. The exception must
        // arrive at the loop's Failed, which sets 100 last, and must not break out of host.Click.
        host.Host.Loop.Failed = _ => clicks = 100;
        host.Click(item);
        Assert.Equal(100, clicks);
    }

    [Fact]
    public void AllThatListenOnAnObjectAreTold()
    {
        var item = host.Box("Button", 0, 0, 100, 30);
        item.Add<HitArea>();
        var told = new List<string>();
        foreach (var name in (string[])["one", "two"])
        {
            var button = item.Add<Button>();
            button.Down += _ => told.Add($"{name} down");
            button.Up += _ => told.Add($"{name} up");
            button.Clicked += () => told.Add($"{name} clicked");
        }
        host.Click(item);
        // Each stage reaches both buttons, in the order they were added, before the next stage
        // begins.
        Assert.Equal(["one down", "two down", "one up", "two up", "one clicked", "two clicked"], told);
    }

    [Fact]
    public void ALayoutFollowsItsChildren()
    {
        var group = host.Box("Group", 0, 0, 100, 300);
        group.Add(new LayoutGroup { Spacing = 5, Padding = new Vector4(10), FitsContent = true });
        var rows = Enumerable.Range(0, 3).Select(i => host.Box($"Row{i}", 0, 0, 50, 20 + i * 10, group).Rect).ToArray();
        host.Frames();
        // Three rows, two gaps of 5 and a padding of 10 at either end make 120.
        Assert.Equal(20 + 30 + 40 + 10 + 20, group.Rect.Size.Y);
        // The group's top is at 60 and the first row starts at 50 because of the padding, so its
        // centre is 40. The next starts at 50 - 20 - 5 = 25, centre 10, and the last at -10,
        // centre -30. Across, -50 + 10 + 25 = -15.
        Assert.Equal([40, 10, -30], rows.Select(row => row.LocalPosition.Y));
        Assert.All(rows, row => Assert.Equal(-15, row.LocalPosition.X));
        rows[0].Object.Active = false;
        host.Frames();
        // Without the first row the group is 95 high. Its rows start at 37.5 and 2.5, which puts
        // their centres at 22.5 and -17.5.
        Assert.Equal([22.5f, -17.5f], rows[1..].Select(row => row.LocalPosition.Y));
    }

    [Fact]
    public void ALongListKeepsOnlyWhatCanBeSeenAndScrollsWithoutGarbage()
    {
        var view = host.Box("View", 0, 0, 200, 300);
        view.Add(new HitArea());
        var content = host.Box("Content", 0, 0, 200, 0, view);
        content.Rect.Put(new Vector2(0, 1), default, new Vector2(200, 0));
        var scroll = view.Add(new ScrollView { Content = content });
        var template = host.Box("Row", 0, 0, 200, 30, content);
        template.Rect.Put(new Vector2(0, 1), default, new Vector2(200, 30));
        var filled = new int[10_000];
        // The template gives each row's height of 30. Of 10,000 rows, about ten fill the view of
        // 300, and a couple more may be alive at the edges.
        using var list = new RecycledList<SceneObject>(scroll, template, row => row);
        list.Show(filled.Length, (_, index) => filled[index]++);
        Assert.Equal(300_000, content.Rect.Size.Y);
        Assert.InRange(list.AliveCount, 10, 12);

        list.ScrollTo(5000);
        Assert.True(list.TryGet(5000, out var shown) && !list.TryGet(4980, out _));
        Assert.True(view.Rect.Contains(new Vector2(640, shown.Rect.Position.Y)));

        host.Point(view);
        // A first stretch of scrolling gets one-time allocations out of the way before the count
        // begins.
        Scroll(50);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Scroll(2000);
        // 2000 frames may take at most 2000 bytes together, so even one small object per frame
        // would fail.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 2000);
        Assert.InRange(list.AliveCount, 10, 12);
        // Shows that the wheel really moved the list: it went some 1500 rows beyond the place
        // ScrollTo had chosen.
        Assert.True(filled[6500] > 0);

        void Scroll(int steps)
        {
            for (var i = 0; i < steps; i++)
            {
                host.Mouse.Turn(new Vector2(0, -1));
                host.Frames();
            }
        }
    }

    [Fact]
    public void DraggingMovesTheListAndClicksNothing()
    {
        var view = host.Box("View", 0, 0, 200, 300);
        var content = host.Box("Content", 0, 0, 200, 900, view);
        content.Rect.Put(new Vector2(0, 1), default, new Vector2(200, 900));
        content.Add<HitArea>();
        var clicked = false;
        content.Add<Button>().Clicked += () => clicked = true;
        var scroll = view.Add(new ScrollView { Content = content });
        host.Mouse.Move(new Vector2(640, 300));
        host.Mouse.Set(PointerButton.Main, true);
        host.Frames();
        host.Mouse.Move(new Vector2(640, 380));
        host.Frames();
        host.Mouse.Move(new Vector2(640, 460));
        host.Frames();
        // The pointer went up by 160 pixels, which are 100 units, and the content follows it one
        // to one.
        Assert.Equal(160 / 1.6f, scroll.Offset.Y, 0.1f);
        host.Mouse.Set(PointerButton.Main, false);
        host.Pass(3);
        // The list glides on after the release. The press began on the button and ended as a drag,
        // so it is no click.
        Assert.True(scroll.Offset.Y > 100 && !clicked);
        scroll.Offset = new Vector2(0, 5000);
        // The offset is held to what the content has beyond the view: 900 - 300 = 600. Once the
        // view is 500 high, the next frame pulls it back to 400.
        Assert.Equal(600, scroll.Offset.Y);

        view.Rect.Size = new Vector2(200, 500);
        host.Frames();
        Assert.Equal(400, scroll.Offset.Y);
    }

    /// <summary>A finger tells sixty times a second where it is, however many pictures the screen shows.</summary>
    [Theory]
    [InlineData(60)]
    [InlineData(360)]
    public void AListGlidesAsFarOnAnyScreenAndStaysWhereTheFingerRests(int rate)
    {
        var view = host.Box("View", 0, 0, 200, 300);
        view.Add<HitArea>();
        var content = host.Box("Content", 0, 0, 200, 9000, view);
        content.Rect.Put(new Vector2(0, 1), default, new Vector2(200, 9000));
        var scroll = view.Add(new ScrollView { Content = content });
        Assert.InRange(Glide(secondsOfRest: 0), 100, 300);
        Assert.InRange(Glide(secondsOfRest: 0.5f), 0, 1);

        float Glide(float secondsOfRest)
        {
            host.Mouse.Move(new Vector2(640, 300));
            host.Mouse.Set(PointerButton.Main, true);
            Pass(0.1f, _ => { });
            // The pointer jumps 15 pixels every sixtieth of a second at either rate. At 360 frames
            // a second, five frames out of six see no movement, so a speed taken from the last
            // frame alone would be wrong.
            Pass(0.2f, time => host.Mouse.Move(new Vector2(640, 300 + 15 * MathF.Floor(time * 60))));
            Pass(secondsOfRest, _ => { });
            // Read before the release, so that the result is the glide without the drag. After
            // half a second of rest hardly any speed may be left.
            var dragged = scroll.Offset.Y;
            host.Mouse.Set(PointerButton.Main, false);
            Pass(4, _ => { });
            return scroll.Offset.Y - dragged;
        }

        void Pass(float seconds, Action<float> move)
        {
            for (var frame = 1; frame <= seconds * rate; frame++)
            {
                move((float)frame / rate);
                host.Host.Loop.Step(1.0 / rate);
            }
        }
    }

    [Fact]
    public void AListGlidesAfterAPushWithinOneFrame()
    {
        var view = host.Box("View", 0, 0, 200, 300);
        view.Add<HitArea>();
        var content = host.Box("Content", 0, 0, 200, 9000, view);
        content.Rect.Put(new Vector2(0, 1), default, new Vector2(200, 9000));
        var scroll = view.Add(new ScrollView { Content = content });
        Assert.InRange(Push(() => { }), 100, 300);

        // A wheel ends it in the same frame, and a list that was hidden meanwhile doesn't fly away when it is seen again.
        Assert.Equal(0, Push(() => host.Mouse.Turn(new Vector2(0, -1))));
        Assert.Equal(0, Push(() => view.Active = false));

        float Push(Action meanwhile)
        {
            host.Mouse.Move(new Vector2(640, 300));
            host.Mouse.Set(PointerButton.Main, true);
            host.Host.Loop.Step(0.06);
            host.Mouse.Move(new Vector2(640, 330));
            host.Mouse.Set(PointerButton.Main, false);
            // Runs after the release but before the frame that sees it, so push, release and
            // interruption all fall into one frame.
            meanwhile();
            host.Host.Loop.Step(0.06);
            // Taken after that frame, so what the push itself moved doesn't count, and the
            // difference is the glide alone.
            var pushed = scroll.Offset.Y;
            view.Active = true;
            host.Pass(2);
            return scroll.Offset.Y - pushed;
        }
    }

    [Theory]
    [InlineData(640, 360, 7)]
    [InlineData(3840, 2160, 20)]
    public void AFingerThatSlipsALittleStillTapsInAList(float width, float height, float slip)
    {
        host.Host.Screen.Size = new Vector2(width, height);
        var view = host.Box("View", 0, 0, 200, 300);
        var (row, clicked) = (host.Box("Row", 0, 0, 200, 300, view), false);
        row.Add<HitArea>();
        row.Add<Button>().Clicked += () => clicked = true;
        view.Add(new ScrollView { Content = row });
        host.Pass(1);
        host.Point(row);
        host.Mouse.Set(PointerButton.Main, true);
        host.Frames();
        // 7 pixels on the small screen are 8.75 units, and 20 on the large one are 4.17. A slack
        // of, say, 10 pixels for every screen would pass the first case and fail the second.
        host.Mouse.Move(host.Mouse.Position + new Vector2(slip, 0));
        host.Frames();
        host.Mouse.Set(PointerButton.Main, false);
        host.Frames();
        Assert.True(clicked);
    }

    [Fact]
    public void BestFitShrinksATextUntilItFits()
    {
        var label = host.Box("Label", 0, 0, 100, 30).Add(new Label { Text = "Dive deeper and deeper", Size = 24, BestFit = true });
        // The text must fit but not shrink further than it has to, hence the lower bound of 90.
        Assert.True(label.ShownSize.X <= 100 && label.ShownSize.X > 90);
        // PreferredSize is that of the text at its full size, before any shrinking.
        Assert.True(label.PreferredSize.X > 200 && !label.Overflows);
        label.Text = "Dive";
        Assert.Equal(label.PreferredSize, label.ShownSize);
        label.BestFit = false;
        label.Text = "Dive deeper and deeper";
        Assert.True(label.Overflows);

        // A word goes on in the next line only where it would become too small to be read.
        (label.BestFit, label.Wrap, label.Object.Rect.Size) = (true, true, new Vector2(100, 150));
        label.Text = "Now underwater!";
        Assert.True(label.ShownLetters < 20 && !label.BreaksWords);
        label.Text = "Now " + new string('w', 14);
        Assert.True(label.ShownLetters > 20 && label.BreaksWords);
        label.Text = new string('潜', 6);
        // Six characters of 24 need 144 units and have 100. A line may break between such
        // characters, so the text wraps at full size and no word counts as broken.
        Assert.True(label.ShownLetters == 24 && !label.BreaksWords);
    }

    [Fact]
    public void ALabelKeepsPaceWithItsPieceAndTheCamera()
    {
        var camera = new SceneObject("Camera", host.Scene.Root).Add<Camera>();
        var piece = new SceneObject("Piece", host.Scene.Root).Transform;
        var label = host.Box("Label", 0, 0, 50, 20);
        camera.Object.Add(new Swing());
        piece.MoveTo(new Vector3(1, 0, 5), 1, Ease.InOutSine).Detach();
        async Task Follow()
        {
            while (true)
            {
                label.Transform.Position = new Vector3(camera.WorldToScreen(piece.Position), 0);
                // Resumes after LateUpdate, in which Swing moves the camera. Resuming earlier
                // would place the label by the camera's position of the frame before, and it would
                // lag.
                await Frame.LastUpdate(label.Lifetime);
            }
        }
        Follow().Detach();
        for (var i = 0; i < 50; i++)
        {
            host.Frames();
            var wanted = camera.WorldToScreen(piece.Position);
            Assert.True(Vector3.Distance(new Vector3(wanted, 0), label.Transform.Position) < 0.01f, $"Frame {i}: the label lags.");
        }
    }

    [Theory]
    [InlineData(1, 3)]
    [InlineData(0, 0)]
    public void APanelFadesAsAWhole(float alpha, int shapes)
    {
        host.Box("Panel", 0, 0, 90, 40).Add(new Panel { Color = Color.White.WithAlpha(alpha), RimWidth = 2, ShadowDrop = 2 });
        using var atlas = new PaintAtlas();
        var painter = new UiPainter(host.Scene, atlas);
        painter.Run();
        // Shadow, rim and ground are a shape each. With an alpha of 0 for the panel, none of the
        // three may remain, or a shadow would stand there alone.
        Assert.Equal(shapes, painter.Vertices.Length / 4);
    }

    [Theory]
    [InlineData(0, 800, 1, 0, 2)]
    [InlineData(0, 800, 0.99f, 0, 4)]
    [InlineData(1, 800, 1, 0, 4)]
    [InlineData(0, 800, 1, 10, 4)]
    public void OnlyASolidGroundOverTheWholeScreenSparesWhatLiesBelow(float left, float width, float alpha, float radius, int shapes)
    {
        host.Box("Below", 10, 10, 90, 40).Add(new Panel());
        host.Box("Picture", 10, 60, 90, 40).Add(new Image { Sprite = new Sprite(new Texture("Picture", 8, 8)) });
        host.Box("Ground", left, 0, width, 450).Add(new Panel { Radius = radius, Color = Color.White.WithAlpha(alpha) });
        host.Box("Above", 10, 10, 90, 40).Add(new Panel());
        using var atlas = new PaintAtlas();
        var painter = new UiPainter(host.Scene, atlas);
        painter.Run();
        // All four boxes give a shape each. When the ground covers the whole canvas, Below and
        // Picture drop out and two are left. A gap of one unit, a little transparency or round
        // corners let something show through, so all four stay.
        Assert.Equal(shapes, painter.Vertices.Length / 4);
        Assert.Equal(shapes, painter.Batches.Sum(batch => batch.QuadCount));
    }

    /// <summary>Its shadow and rim are frames then, and the scene isn't drawn there.</summary>
    [Theory]
    [InlineData(200, 1, 9, 1)]
    [InlineData(200, 0.99f, 3, 0)]
    [InlineData(40, 1, 3, 0)]
    public void WhatALargeSolidPanelHidesIsLeftOut(float height, float alpha, int shapes, int solids)
    {
        var list = host.Box("List", 100, 50, 300, 150);
        list.Add(new Mask());
        host.Box("Panel", 0, 0, 400, height, list).Add(new Panel { Color = Color.White.WithAlpha(alpha), Radius = 20, RimWidth = 2, ShadowDrop = 2 });
        using var atlas = new PaintAtlas();
        var painter = new UiPainter(host.Scene, atlas);
        painter.Run();
        // If the ground stays one shape, nine leave eight for shadow and rim, four sides to each
        // frame. A low or slightly transparent panel keeps its three plain shapes and adds no
        // solid.
        Assert.Equal((shapes, solids), (painter.Vertices.Length / 4, painter.Solids.Count));

        // Neither beyond the mask nor in the round corners.
        var unit = host.Canvas.Get<Canvas>()!.UnitPixels;
        Span<Vector3> mask = stackalloc Vector3[4];
        list.Rect.GetCorners(mask);
        // X and Z are a solid's left and right, Y and W its bottom and top, in pixels. The panel
        // is wider than the mask, so the solid has to end at the mask's sides or up to 10 units
        // within.
        foreach (var solid in painter.Solids)
        {
            Assert.InRange(solid.X, mask[0].X, mask[0].X + 10 * unit);
            Assert.InRange(solid.Z, mask[2].X - 10 * unit, mask[2].X);
            Assert.InRange(solid.Y, mask[0].Y, mask[2].Y);
            Assert.InRange(solid.W, solid.Y, mask[2].Y);
        }
    }

    [Fact]
    public void APictureThatChangesIsShownAsItIsNow()
    {
        var film = new Texture("Film", 8, 8);
        host.Box("Screen", 0, 0, 90, 40).Add(new Image { Sprite = new Sprite(film) });
        using var atlas = new PaintAtlas();
        var painter = new UiPainter(host.Scene, atlas);
        painter.Run();
        // The first run has shown the old state. After Apply, the batch must refer to the texture
        // itself, since a copy on an atlas page would be out of date.
        film.Apply();
        painter.Run();
        Assert.Same(film, painter.Batches[0].Picture);
    }

    [Fact]
    public void WhatBeatsIsPaintedOnceAndWhatIsGoneMakesRoom()
    {
        var label = host.Box("Label", 0, 0, 400, 100).Add(new Label { Text = "Your turn", Size = 60 });
        using var atlas = new PaintAtlas();
        var painter = new UiPainter(host.Scene, atlas);
        Beat();
        var page = painter.Batches[0].Picture!;
        var painted = page.Revision;
        Beat();
        // The first beat has painted the label for both scales. The second finds them on the page
        // again, so the page's revision stays the same.
        Assert.Equal(painted, page.Revision);
        for (var i = 0; i < 200; i++)
        {
            label.Text = $"Turn {i}";
            painter.Run();
        }
        // 200 different texts share one page, which works because the room of those no longer
        // shown is used again.
        Assert.Equal(1, atlas.PageCount);

        void Beat()
        {
            foreach (var scale in (float[])[1, 1.3f])
            {
                label.Transform.LocalScale = new Vector3(scale);
                painter.Run();
            }
        }
    }

    /// <summary>A long line and a long page of text, a flat picture and a high one.</summary>
    [Fact]
    public void WhatIsLargerThanAPageIsShownOnTheFinestScreensToo()
    {
        host.Host.Screen.Size = new(7680, 4320);
        var text = string.Join(' ', Enumerable.Repeat("You win together!", 90));
        host.Box("Wide", 0, 0, 790, 30).Add(new Label { Text = text[..100] });
        host.Box("High", 0, 30, 90, 400).Add(new Label { Text = text, Wrap = true, Size = 9 });
        host.Box("Flat", 0, 0, 790, 2).Add(new Image { Sprite = new Sprite(new Texture("Line", 8, 8)) });
        host.Box("Post", 0, 0, 2, 440).Add(new Image { Sprite = new Sprite(new Texture("Post", 8, 8)) });
        host.Frames();
        using var atlas = new PaintAtlas();
        var painter = new UiPainter(host.Scene, atlas);
        painter.Run();
        // At 9.6 pixels to a unit, the widest box is 7584 pixels wide and the highest 4224 high.
        // Each must still come out as one shape.
        Assert.Equal(4, painter.Vertices.Length / 4);
    }

    [Fact]
    public void WhatCantBePaintedIsLeftOutAndTheRestIsThere()
    {
        var failures = new List<Exception>();
        host.Host.Loop.Failed = failures.Add;
        host.Box("Broken", 0, 0, 100, 30).Add(new Unpaintable());
        host.Box("Whole", 0, 30, 100, 30).Add(new Label { Text = "Go on" });
        host.Frames();
        using var atlas = new PaintAtlas();
        var painter = new UiPainter(host.Scene, atlas);
        painter.Run();
        // The failure is reported once, and the label behind the broken graphic still gives its
        // one shape of four vertices.
        Assert.Single(failures);
        Assert.Equal(4, painter.Vertices.Length);
    }

    /// <summary>What stood there before may still be on the graphics card's copy of the page.</summary>
    [Fact]
    public void WhatFailsWhileItIsPaintedIsNotTriedAgainAndKeepsNoPlace()
    {
        using var atlas = new PaintAtlas();
        for (var number = 0; number < 5; number++)
        {
            var painting = new Painting($"{number}", Vector2.One);
            Assert.Throws<InvalidOperationException>(() => atlas.Add(painting, 2000, 500, _ => throw new InvalidOperationException()));
            // The slot exists although painting threw, so the same painting is found next time and
            // not tried again.
            var slot = atlas.Find(painting)!;
            // The changed area reaches past the slot's right edge, so a border around it is sent
            // along with it.
            Assert.True(slot.Texture.Changed.Right > slot.X + slot.Width);
            atlas.Free(slot);
        }
        // Five slots of 2000 by 500 went through one page, because each was freed before the next
        // was added.
        Assert.Equal(1, atlas.PageCount);
    }

    [Fact]
    public void WhatStoodOnAPageBeforeNeverShowsBesideAPicture()
    {
        using var atlas = new PaintAtlas();
        var page = atlas.Add(20, 40, Filled(20, 40)).Texture;
        // Stands for the graphics card's copy: it receives just the areas that the page reports as
        // changed.
        var screen = new byte[page.Pixels.Length];
        Send();
        var before = atlas.Add(20, 60, Filled(20, 60));
        Send();
        // The freed slot's opaque pixels are still in the copy. The two smaller pictures that
        // follow reuse the room, and the border between them has to be sent as empty.
        atlas.Free(before);
        atlas.Add(20, 6, Filled(20, 6));
        Send();
        var last = atlas.Add(20, 20, Filled(20, 20));
        Send();
        // Byte 3 of a pixel is its alpha. The row just before the picture must be clear and the
        // picture's own first row opaque.
        for (var x = last.X; x < last.X + last.Width; x++)
            Assert.Equal((0, 255), (screen[((last.Y - 1) * page.Width + x) * 4 + 3], screen[(last.Y * page.Width + x) * 4 + 3]));

        static byte[] Filled(int width, int height) => [.. Enumerable.Repeat((byte)255, width * height * 4)];

        void Send()
        {
            // Right and bottom are exclusive. Rows are copied one by one, as the area is narrower
            // than the page, and Changed is then reset so that the next call sends nothing twice.
            var (left, top, right, bottom) = page.Changed;
            for (var y = top; y < bottom; y++)
                page.Pixels.AsSpan((y * page.Width + left) * 4, (right - left) * 4).CopyTo(screen.AsSpan((y * page.Width + left) * 4));
            page.Changed = default;
        }
    }

    private SceneObject Target(string name, float x)
    {
        var item = host.Box(name, x, 0, 60, 60);
        item.Add<HitArea>();
        return item;
    }

    /// <summary>
    /// Moves the camera in LateUpdate, after the frame's updates, so that whoever reads its
    /// position too early gets an old one.
    /// </summary>
    private sealed class Swing : Component, ILateUpdate
    {
        public void LateUpdate() => Transform.Position = new Vector3(MathF.Sin((float)Tree.Loop.Time.Elapsed * 9), 1, -3);
    }

    private sealed class Unpaintable : Graphic
    {
        internal override void Paint(UiPainter painter) => throw new InvalidOperationException("It can't be painted.");
    }
}

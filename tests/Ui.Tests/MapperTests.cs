/*
 * Tests how user interface objects are found and copied: UiMapper finds them by path or by hashed
 * names, UiLayout places copies of a template, and UiList shows many entries with few rows. Each
 * test builds a small tree of boxes in its own TestProgram. The layout and list tests share Row,
 * which counts its activations and deactivations to show whether the two stay in balance.
 */
using System.Numerics;
using Ui.UiElements;
using VelkCore;

namespace Ludaro.Ui.Tests;

public sealed class MapperTests : IDisposable
{
    private readonly TestProgram program = new();

    public void Dispose() => program.Dispose();

    [Fact]
    public void APathNamesExactlyOneObject()
    {
        var window = program.Box("Window", 0, 0, 400, 300);
        // Both buttons get a Text and an Image of the same name, so those names alone are
        // ambiguous. Only the keymaps differ, as name[..4] gives "Back" or "Next".
        foreach (var name in (string[])["Back Button", "Next Button"])
        {
            var button = program.Box(name, 0, 0, 80, 30, window);
            program.Box("Text", 0, 0, 80, 30, button).Add<Label>();
            program.Box("Image", 0, 0, 10, 10, program.Box($"{name[..4]} Keymap", 0, 0, 20, 20, button));
        }
        var title = program.Box("Text", 0, 0, 80, 30, window).Add<Label>();
        var mapper = new UiMapper(window);

        // A dot means the root itself, and "./" allows only its direct children, which singles out
        // the window's own Text among three.
        Assert.Same(window, mapper.Get("."));
        Assert.Same(title, mapper.Get<Label>("./Text"));
        Assert.Equal("Canvas/Window/Back Button/Back Keymap/Image", mapper.Get("Back Keymap/Image").FullPath["Scene/".Length..]);
        var text = mapper.Get<Label>([HashedId.ToHash("Next Button"), HashedId.ToHash("Text")]);
        Assert.Same(mapper.Get("Next Button"), text.Object.Parent);
        // Text exists three times, Window is the root and so not part of a path, Image is no
        // direct child, "Back button" differs in case, and Nothing doesn't exist. Each must throw
        // instead of returning some match.
        foreach (var path in (string[])["Text", "Window/Text", "./Image", "Back button/Text", "Nothing"])
            Assert.Throws<ObjectPathException>(() => mapper.Get(path));
        Assert.Throws<ObjectPathException>(() => mapper.Get<Label>([HashedId.ToHash("Text")]));
        // The name is unique here, but the object can't supply the requested type, which gives the
        // same exception.
        Assert.Throws<ObjectPathException>(() => mapper.Get<Button>("Back Button"));
        Assert.Throws<ObjectPathException>(() => mapper.Child<TextButtonUiElements>("Back Button"));
    }

    [Fact]
    public void ALayoutPlacesItsCopies()
    {
        var window = program.Box("Window", 0, 0, 400, 300);
        var group = program.Box("Grid", 0, 0, 300, 40, window).Add(new LayoutGroup { Spacing = 4 });
        program.Box("Item", 10, 20, 30, 40, group.Object);
        // Expected places start from the item's (10, 20) and add steps of its size plus spacing:
        // 40 + 4 = 44 down, 30 + 6 = 36 across. Centering two copies among four places skips one
        // step of 34. Eight among eight skip none, and their step is 40 + 4 + 1 = 45.
        var mapper = new UiMapper(window);
        (ILayouter Layouter, int Count, Vector2 First, Vector2 Last)[] cases =
        [
            (new VerticalLayouter(group), 3, new(10, 20), new(10, 20 - 88)),
            (new HorizontalLayouter(6), 3, new(10, 20), new(10 + 72, 20)),
            (new HorizontalCenteringLayouter(group, 4), 2, new(10 + 34, 20), new(10 + 68, 20)),
            (new VerticalCenteringLayouter(group, 8, 1), 8, new(10, 20), new(10, 20 - 7 * 45)),
        ];
        foreach (var (layouter, count, first, last) in cases)
        {
            var layout = new UiLayout<Row>(mapper.Child<Row>("./Grid/Item"), layouter);
            using (var edit = layout.Edit())
            {
                for (var i = 0; i < count; i++)
                    edit.Create();
            }
            Vector2 Place(int index) => layout.Elements[index].Root.Rect.AnchoredPosition;
            Assert.Equal((first, last), (Place(0), Place(count - 1)));
            var row = layout.Elements[0];
            // An edit starts from nothing instead of adding to the former rows, so an empty one
            // removes them: they are deactivated by its end and destroyed once a frame has passed.
            using (layout.Edit())
            {
            }
            Assert.Equal((1, 1), (row.Activated, row.Deactivated));
            program.Frames();
            Assert.True(row.Root.IsDestroyed);
            Assert.False(layout.Original.Root.Active);
        }
    }

    [Fact]
    public void AListFillsItsRowsForOneEntryAfterTheOther()
    {
        var list = MakeList();
        var names = Enumerable.Range(0, 50).Select(i => $"Entry {i}").ToArray();
        using (var edit = list.Edit())
        {
            foreach (var name in names)
                edit.Add(row => row.Name = name);
        }
        // Rows begin at 8, 38, 68 and 98 in a view 100 high, so the fourth is just in sight.
        Assert.Equal(names[..4], list.InSight.Select(entry => entry.Row.Name));
        Assert.Equal(50 * 30 - 5 + 8, list.View.Content!.Rect.Size.Y);

        // Row 20 spans 608 to 633. With the margin of 10 its end must be at 643, and 643 less the
        // view's 100 gives an offset of 543.
        list.ScrollTo(20, ListPlace.Nearest, 10);
        Assert.Equal(8 + 20 * 30 + 25 + 10 - 100, list.View.Offset.Y);
        Assert.True(list.TryGet(20, out var shown) && shown.Name == "Entry 20");
        Assert.All(list.InSight, entry => Assert.Equal(1, entry.Row.Activated - entry.Row.Deactivated));
        // Too little follows the last entry for it to reach the top, so the offset stops at the
        // farthest possible.
        list.ScrollTo(49, ListPlace.Start);
        Assert.Equal(list.View.Farthest, list.View.Offset);

        var rows = list.InSight.Select(entry => entry.Row).ToArray();
        // Rows still in sight must get their closing Deactivate when the view is destroyed, not
        // only when they scroll away.
        list.View.Object.Destroy();
        program.Frames();
        Assert.All(rows, row => Assert.Equal(row.Activated, row.Deactivated));
    }

    [Fact]
    public void TenThousandRowsScrollAndTakeTheFocusWithoutGarbage()
    {
        var list = MakeList();
        string[] names = ["Mira", "Otto", "Pip"];
        list.Show(10_000, (row, index) => row.Text!.Text = names[index % names.Length]);
        // The first 200 moves are a warm-up, so that compiling and growing buffers don't count in
        // the measurement.
        for (var i = 0; i < 200; i++)
            Focus(i);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 200; i < 10_000; i++)
            Focus(i);
        // 2000 bytes for 9800 moves leave no room for even one small object per move. The texts
        // come from a fixed array for the same reason: building strings would allocate.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 2000);
        Assert.InRange(list.AliveCount, 4, 8);

        void Focus(int index)
        {
            list.ScrollTo(index, ListPlace.Nearest, 20);
            program.Frames();
            Assert.True(list.TryGet(index, out var row) && row.Text!.Text == names[index % names.Length]);
        }
    }

    /// <summary>
    /// Builds a view 100 high, an empty content box at its top and a template row of height 25. The
    /// tests' numbers rest on these sizes, the spacing of 5 and the padding of 8.
    /// </summary>
    private UiList<Row> MakeList()
    {
        var window = program.Box("Window", 0, 0, 400, 300);
        var view = program.Box("Scroll", 0, 0, 200, 100, window);
        var content = program.Box("Content", 0, 0, 200, 0, view);
        content.Rect.Put(new(0, 1), default, new(200, 0));
        content.Add(new LayoutGroup { Spacing = 5, Padding = new(0, 0, 0, 8) });
        view.Add(new ScrollView { Content = content });
        var row = program.Box("Element", 0, 0, 0, 0, view);
        row.Rect.Put(new(0, 1), default, new(200, 25));
        row.Add<HitArea>();
        row.Add<VelkButton>();
        var text = program.Box("Text", 0, 0, 180, 20, row);
        text.Add<Label>();
        text.Add<VelkText>();
        return new UiMapper(window).List<Row>("Scroll", "Scroll/Element");
    }

    private sealed class Row(UiMapper mapper) : IMappedObject, IListItem
    {
        public UiMapper Mapper { get; } = mapper;

        public SceneObject Root => Mapper.Root;

        /// <summary>
        /// Null in the layout test, whose Item has no text below it; MakeList adds one, so the
        /// scrolling test can rely on it.
        /// </summary>
        public VelkText? Text { get; } = mapper.Root.GetBelow<VelkText>();

        public string Name { get; set; } = "";

        public int Activated { get; private set; }

        public int Deactivated { get; private set; }

        public void Activate() => Activated++;

        public void Deactivate() => Deactivated++;
    }
}

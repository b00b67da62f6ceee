/*
 * Fills one window with pieces to look at and to try. Show makes the window and passes it to each
 * Add method, which places its pieces at fixed offsets; they share nothing else, but the offsets
 * must be kept from overlapping. The pictures load in their own time, while the shapes, the list,
 * the field and the button are built without waiting for them.
 */
using Ludaro.Engine;
using Ludaro.Ui.Pieces;

namespace Ludaro.Stage.Samples;

/// <summary>Shapes, pictures, buttons, a long list and a text field.</summary>
internal static class ControlSample
{
    /// <summary>
    /// Far more than can be seen: the view is 400 - 2 * 8 = 384 high and a row takes 34 + 6 = 40,
    /// so about ten fit.
    /// </summary>
    private const int Rows = 10_000;

    public static void Show(GameHost host)
    {
        var window = Sample.Window(host, "Controls");
        AddShapes(window);
        // Not awaited, as Show isn't asynchronous; the window may be there before its pictures.
        AddPictures(host, window).Detach();
        AddList(window);
        AddField(host, window);
        var button = window.Box("Try Button", new(0, 0), new(20, 20), new(173, 52))
            .With(Build.Plate(Palette.Orange, 18)).With(new HitArea()).With(new Button());
        button.Text("Title", "Press me", 18, Palette.Paper, new(0.5f, 1), new(0, -6), new(153, 26));
        button.Text("Subtitle", "not yet", 11.5f, Palette.Paper, new(0.5f, 0), new(0, 7), new(153, 15));
        // The handler captures this variable, so it lives on after Show returns, and each window
        // counts from 0. It is raised before it is shown: the first press says 1.
        var pressed = 0;
        button.Get<Button>()!.Clicked += () => button.Find<Label>("Subtitle").Text = $"{++pressed} times";
    }

    private static void AddShapes(SceneObject window)
    {
        window.Box("Pill", new(0, 1), new(20, -20), new(120, 36)).With(Build.Paper());
        window.Box("Card", new(0, 1), new(155, -20), new(60, 60)).With(Build.Paper(12));
        window.Box("Ring", new(0, 1), new(235, -26), new(48, 48)).With(new Panel { Hollow = true, RimWidth = 4, RimColor = Palette.Mine });
        var tilted = window.Box("Tilted", new(0, 1), new(310, -24), new(60, 50))
            .With(new Panel { Color = Palette.Blue.Upper, LowerColor = Palette.Blue.Lower, Radius = 10, RimWidth = 3, ShadowDrop = 4 });
        tilted.Transform.LocalRotation = Rotation.Euler(0, 0, 20);
        tilted.Text("Text", "Tilt", 18, Palette.Paper, Build.Middle, default, new(56, 30));
        var group = window.Box("Group", new(0, 1), new(20, -75), new(120, 36)).With(new UiGroup { Alpha = 0.45f }).With(Build.Paper());
        group.Text("Text", "Half there", 14, Palette.Ink, Build.Middle, default, new(100, 20));
    }

    /// <summary>
    /// Awaits both textures before it makes the first box, so a failed load leaves out all the
    /// pictures rather than some.
    /// </summary>
    private static async Task AddPictures(GameHost host, SceneObject window)
    {
        var icon = new Sprite((await host.Assets.Load<Texture>("Texture/Icon/fox")).Value);
        var wood = (await host.Assets.Load<Texture>("Texture/Wood")).Value;
        // A radius of 35 on a box of 70 makes a circle. The image inside is 90 wide and moved off
        // the middle, so it has parts for the mask to cut.
        var round = window.Box("Masked", new(0, 1), new(20, -130), new(70, 70))
            .With(new Panel { Color = Palette.Mine }).With(new Mask { Radius = 35 });
        round.Box("Image", Build.Middle, new(8, -12), new(90, 90)).With(new Image { Sprite = icon });
        // Gives fills of 0.25, 0.55 and 0.85 at 105, 160 and 215; with a width of 50 that leaves
        // gaps of 5.
        for (var i = 0; i < 3; i++)
        {
            window.Box($"Fill{i}", new(0, 1), new(105 + i * 55, -135), new(50, 50))
                .With(new Image { Radius = 25, Fill = 0.25f + i * 0.3f, Color = Palette.Blue.Upper });
        }
        // Two borders of 40 would need 80, more than the height of 50; at a scale of 0.3 they come
        // to 24.
        window.Box("Slices", new(0, 1), new(20, -215), new(250, 50))
            .With(new Image { Sprite = new Sprite(wood, new(0, 0, 256, 256), new(40, 40, 40, 40)), BorderScale = 0.3f });
        window.Box("Large", new(0, 1), new(285, -130), new(80, 135)).With(new Image { Sprite = new Sprite(wood), Radius = 14 });
    }

    private static void AddList(SceneObject window)
    {
        var frame = window.Box("List", new(1, 1), new(-20, -20), new(230, 400)).With(Build.Paper(16));
        var view = frame.Cover("View").With(new Mask { Radius = 12, Softness = 6 }).With(new HitArea());
        view.Rect.Fill(8, 8, 8, 8);
        // The width is the frame's 230 less the 8 at either side. The height starts at 0, before
        // the list has any entries.
        var content = view.Box("Content", new(0, 1), default, new(214, 0));
        var scroll = new ScrollView { Content = content };
        view.Add(scroll);
        // Serves as the pattern for the list's rows. The list looks up the label by the name
        // "Text", so the two must be changed together.
        var row = content.Box("Row", new(0, 1), default, new(214, 34)).With(new Panel { Color = Color.Hex("E6EEF9"), Radius = 10 });
        row.Text("Text", "", 14, Palette.Ink, Build.Middle, default, new(190, 22));
        var list = new RecycledList<Label>(scroll, row, item => item.Find<Label>("Text")) { Spacing = 6 };
        // The index starts at 0, so the entries read 1 to 10000.
        list.Show(Rows, (label, index) => label.Text = $"Entry {index + 1}");
    }

    private static void AddField(GameHost host, SceneObject window)
    {
        var field = window.Box("Field", new(0, 0), new(210, 28), new(190, 36)).With(Build.Paper()).With(new HitArea());
        // The mask lies 14 inside the field's sides, so a long text is cut there and not at the
        // rounded edge. Text and hint cover the same area.
        var inside = field.Cover("Inside").With(new Mask());
        inside.Rect.Fill(14, 2, 14, 2);
        var text = inside.Cover("Text").With(new Label { Size = 16, Color = Palette.Ink, Horizontal = HorizontalAlignment.Left });
        var hint = inside.Cover("Placeholder").With(new Label { Size = 16, Color = Palette.Quiet, Horizontal = HorizontalAlignment.Left });
        hint.Get<Label>()!.Text = "Your name";
        // Comes last because it needs both labels. Events and clipboard are the host's, which is
        // why this method takes the host.
        field.Add(new InputField
        {
            Events = host.Ui,
            Clipboard = host.Clipboard,
            Label = text.Get<Label>(),
            Placeholder = hint.Get<Label>(),
        });
    }
}

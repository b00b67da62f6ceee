using System.Numerics;
using Ludaro.Engine;
using VelkCore;
using VelkUi;

namespace Ludaro.Ui.Pieces;

/// <summary>What windows are made of.</summary>
public static class Sheets
{
    /// <summary>Darkens what lies below the window.</summary>
    public static SceneObject Veil(this SceneObject window) => window.Cover("Veil", -2000).With(Build.Flat(Palette.Veil, 0));

    /// <summary>Hides what lies below the window, and beside it.</summary>
    public static void Ground(this SceneObject window) => window.Band("Ground").With(new Panel
    {
        Radius = 0, Color = Palette.Night.Upper, LowerColor = Palette.Night.Lower, RimWidth = 2000, RimColor = Palette.Night.Upper,
    });

    /// <summary>As high as the window, and as wide as any screen.</summary>
    public static SceneObject Band(this SceneObject window, string name)
    {
        var band = window.Cover(name);
        band.Rect.Fill(left: -2000, right: -2000);
        return band;
    }

    /// <summary>A large sheet of paper in the middle of the screen.</summary>
    public static SceneObject Sheet(this SceneObject window, Vector2 offset, Vector2 size) =>
        window.Box("Sheet", Build.Middle, offset, size).With(Build.Paper(24)).With(new HitArea());

    /// <summary>
    /// A sheet of paper with all around it darkened, in one piece: when the panel's colour fades, everything does.
    /// </summary>
    public static Panel PaperOnVeil() => new() { Radius = 24, RimWidth = 2000, RimColor = Palette.Veil };

    /// <summary>Paper over the height of the screen, for a long list without an end to be seen. It leaves room at the right.</summary>
    public static SceneObject LongPage(this SceneObject window, string name, float width)
    {
        var paper = window.Cover("Paper").With(Build.Paper(0));
        paper.Rect.Fill(right: 200);
        var page = paper.Cover(name);
        (page.Rect.AnchorMin, page.Rect.AnchorMax, page.Rect.SizeDelta) = (new(0.5f, 0), new(0.5f, 1), new(width, -12));
        return page;
    }

    /// <summary>A window's title, on a dark plate.</summary>
    public static SceneObject Title(this SceneObject parent, Vector2 at, Vector2 offset, float width = 240)
    {
        var title = parent.Box("Title", at, offset, new(width, 38)).With(Build.Plate(Palette.Title));
        title.Text("Text", 18, Palette.Paper, Build.Middle, default, new(width - 36, 28));
        return title;
    }

    /// <summary>
    /// A view over a list, with the template of its rows beside its content. At its edges, outside the rows, things fade.
    /// </summary>
    public static SceneObject Scroll(
        this SceneObject parent, LayoutAxis axis, float spacing, Vector4 padding = default, string name = "Scroll")
    {
        const float Edge = 6;
        var view = parent.Cover(name, -Edge).With(new Mask { Softness = Edge }).With(new HitArea());
        var vertical = axis == LayoutAxis.Vertical;
        var content = new SceneObject("Content", view, ui: true);
        content.Rect.Put(new(0, 1), default, default);
        if (vertical)
            content.Rect.AnchorMax = Vector2.One;
        else
            content.Rect.AnchorMin = Vector2.Zero;
        content.Add(new LayoutGroup { Axis = axis, Spacing = spacing, Padding = padding + new Vector4(Edge) });
        return view.With(new ScrollView { Content = content, Vertical = vertical, Horizontal = !vertical });
    }

    /// <summary>The template of a row as wide as its list, or of a column as high.</summary>
    public static SceneObject Row(this SceneObject scroll, string name, Vector2 size) => scroll.Box(name, new(0, 1), default, size);

    /// <summary>A field to write in.</summary>
    public static SceneObject Field(
        this SceneObject parent, string name, Vector2 at, Vector2 offset, Vector2 size,
        HorizontalAlignment alignment = HorizontalAlignment.Left, Color? plate = null)
    {
        var field = parent.Box(name, at, offset, size).With(Build.Flat(plate ?? Palette.Mist)).With(new HitArea());
        var inside = field.Cover("Inside").With(new Mask());
        inside.Rect.Fill(size.Y / 2, 2, size.Y / 2, 2);
        var hint = Line("Placeholder", Palette.Quiet);
        var text = Line("Text", Palette.Ink);
        field.Add(new InputField { Events = Core.Host.Ui, Clipboard = Core.Host.Clipboard, Label = text, Placeholder = hint });
        return field.With(new VelkInputField());

        Label Line(string line, Color color)
        {
            var label = new Label { Size = size.Y * 0.42f, Color = color, Horizontal = alignment };
            inside.Cover(line).With(label).With(new VelkText());
            return label;
        }
    }
}

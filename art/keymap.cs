/*
 * Draws a sheet of 5 rows and 10 columns, one row for each set and one cell for each key, and
 * writes it as a single file: a line of text, then the PNG. The main loop moves the canvas to a
 * cell and calls Draw, which paints the body and hands the label to Write for letters or to Shape
 * for a name in angle brackets. These functions share the canvas, the typeface and the ink, which
 * must be set before the loop. Two arguments are needed, the output path and the font.
 */
#:package SkiaSharp
#:package SkiaSharp.NativeAssets.Linux.NoDependencies

// The pictures of keys and gamepad buttons. Run: dotnet run art/keymap.cs OUT.atlas FONT
using System.Text;
using SkiaSharp;

// The bodies in Draw and the lines in Shape are measured for 96, so another size needs those
// numbers changed too.
const int Size = 96;
// Each row of labels must have this many entries: a shorter one ends the loop with an index error,
// and what is beyond is not drawn.
const int Columns = 10;
string[] sets = ["Keyboard", "GamepadCommon", "GamepadSwitch", "GamepadPs", "GamepadXbox"];

// In the order in which the program numbers them: submit, cancel, upper, left, right and left shoulder, menu, both shoulders, stick, and
// cancel where Escape means something else.
// A dot and a direction stand for a button by its place; a name in angle brackets for a shape.
string[][] labels =
[
    ["<enter>", "Esc", "S", "A", "W", "Q", "E", "Q W", "D", "X"],
    ["<south>", "<east>", "<north>", "<west>", "R", "L", "<menu>", "L R", "<stick>", "<east>"],
    ["A", "B", "X", "Y", "R", "L", "<plus>", "L R", "<stick>", "B"],
    ["<cross>", "<circle>", "<triangle>", "<square>", "R1", "L1", "<menu>", "L1 R1", "<stick>", "<circle>"],
    ["A", "B", "Y", "X", "RB", "LB", "<menu>", "LB RB", "<stick>", "B"],
];
var ink = SKColor.Parse("262A45");
// Key 9 repeats the colour of key 1, since both are cancel. Pairs that are missing turn white in
// Colour; row 0 needs none, because Draw writes on keys in ink.
var colours = new Dictionary<(int Set, int Key), string>
{
    [(3, 0)] = "7FB2FF",
    [(3, 1)] = "FF7B86",
    [(3, 9)] = "FF7B86",
    [(3, 2)] = "58DDB0",
    [(3, 3)] = "F49AE0",
    [(4, 0)] = "8BE05C",
    [(4, 1)] = "FF7A6B",
    [(4, 9)] = "FF7A6B",
    [(4, 2)] = "FFD94A",
    [(4, 3)] = "6FB6FF",
};

using var typeface = SKTypeface.FromFile(args[1]);
using var sheet = new SKBitmap(Size * Columns, Size * sets.Length);
using var canvas = new SKCanvas(sheet);
for (var set = 0; set < sets.Length; set++)
{
    for (var key = 0; key < Columns; key++)
    {
        canvas.Save();
        // Lets Draw count from 0, 0 in each cell: set 2, key 3 lands at 288, 192. Without Restore
        // the shifts would add up.
        canvas.Translate(key * Size, set * Size);
        // The shoulder buttons 4, 5 and 7 are wide; the menu, 6, lies between them and stays
        // round. For the keyboard Draw doesn't use this.
        Draw(labels[set][key], isKey: set == 0, isWide: key is >= 4 and <= 7 && key != 6, Colour(set, key));
        canvas.Restore();
    }
}

using var png = sheet.Encode(SKEncodedImageFormat.Png, 100);
// Row by row, as drawn, so the place of a name gives its cell: name 13, counted from 0, is row 1,
// column 3.
var names = from set in sets from key in Enumerable.Range(0, Columns) select $"{set}{key}";
using var file = File.Create(args[0]);
// Must be written before the picture: the PNG begins right behind the line break, so the first
// line has to be read off before decoding.
file.Write(Encoding.UTF8.GetBytes($"{Size} {string.Join(' ', names)}\n"));
png.SaveTo(file);

SKColor Colour(int set, int key) => colours.TryGetValue((set, key), out var hex) ? SKColor.Parse(hex) : SKColors.White;

void Draw(string label, bool isKey, bool isWide, SKColor colour)
{
    using var fill = new SKPaint { IsAntialias = true, Color = isKey ? SKColors.White : ink };
    using var edge = new SKPaint { IsAntialias = true, Color = isKey ? SKColor.Parse("B9BED3") : SKColor.Parse("12152A") };
    // The edge lies 7 lower than the body, so the round one, with its bottom at 89, just reaches
    // 96. A larger one would run into the row below.
    var body = isWide && !isKey ? new SKRect(3, 18, 93, 72) : isKey ? new SKRect(8, 6, 88, 82) : new SKRect(5, 3, 91, 89);
    // 43 is half of the round body's width and height of 86, which makes it a circle.
    var radius = isKey ? 18 : isWide ? 22 : 43;
    canvas.DrawRoundRect(new SKRect(body.Left, body.Top + 7, body.Right, body.Bottom + 7), radius, radius, edge);
    canvas.DrawRoundRect(body, radius, radius, fill);
    using var pen = new SKPaint
    {
        IsAntialias = true,
        Color = isKey ? ink : colour,
        StrokeWidth = 8,
        StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round,
        Style = SKPaintStyle.Stroke,
    };
    var (x, y) = (body.MidX, body.MidY);
    if (label[0] != '<')
        Write(label, body, pen.Color);
    else
        Shape(label, x, y, pen);
}

void Write(string label, SKRect body, SKColor colour)
{
    using var paint = new SKPaint { IsAntialias = true, Color = colour, Typeface = typeface, TextSize = 56, TextAlign = SKTextAlign.Center };
    // Shrinks but never enlarges: a key leaves 80 - 18 = 62, so a label that measures 124 at size
    // 56 is drawn at 28.
    paint.TextSize *= Math.Min(1, (body.Width - 18) / paint.MeasureText(label));
    var bounds = default(SKRect);
    // Measured after the shrinking, and with H whatever the label, so that a Q with its tail keeps
    // the line of the other letters. The bounds lie above the baseline and are negative;
    // subtracting their middle moves the text down to the centre.
    paint.MeasureText("H", ref bounds);
    canvas.DrawText(label, body.MidX, body.MidY - bounds.MidY, paint);
}

void Shape(string label, float x, float y, SKPaint pen)
{
    switch (label)
    {
        case "<enter>":
            canvas.DrawPoints(SKPointMode.Polygon, [new(x + 20, y - 18), new(x + 20, y + 8), new(x - 20, y + 8)], pen);
            canvas.DrawPoints(SKPointMode.Polygon, [new(x - 8, y - 5), new(x - 21, y + 8), new(x - 8, y + 21)], pen);
            break;
        case "<menu>":
            for (var line = -1; line <= 1; line++)
                canvas.DrawLine(x - 18, y + line * 15, x + 18, y + line * 15, pen);
            break;
        case "<plus>":
            canvas.DrawLine(x - 18, y, x + 18, y, pen);
            canvas.DrawLine(x, y - 18, x, y + 18, pen);
            break;
        case "<cross>":
            canvas.DrawLine(x - 17, y - 17, x + 17, y + 17, pen);
            canvas.DrawLine(x - 17, y + 17, x + 17, y - 17, pen);
            break;
        case "<circle>":
            canvas.DrawCircle(x, y, 21, pen);
            break;
        case "<triangle>":
            using (var path = new SKPath())
            {
                path.AddPoly([new(x, y - 23), new(x + 22, y + 14), new(x - 22, y + 14)]);
                canvas.DrawPath(path, pen);
            }
            break;
        case "<square>":
            canvas.DrawRect(x - 18, y - 18, 36, 36, pen);
            break;
        case "<stick>":
            canvas.DrawCircle(x, y, 24, pen);
            // The pen is made anew in each Draw, so it needn't be set back.
            pen.Style = SKPaintStyle.Fill;
            canvas.DrawCircle(x, y, 12, pen);
            break;
        // Four places around the middle, with y growing downwards; the one that the label names is
        // filled and larger. An unknown name would give four empty rings.
        default:
            (string Name, float X, float Y)[] places = [("<north>", 0, -22), ("<east>", 22, 0), ("<south>", 0, 22), ("<west>", -22, 0)];
            foreach (var place in places)
            {
                pen.Style = place.Name == label ? SKPaintStyle.Fill : SKPaintStyle.Stroke;
                pen.StrokeWidth = 4;
                canvas.DrawCircle(x + place.X, y + place.Y, place.Name == label ? 14 : 9, pen);
            }
            break;
    }
}

/*
 * Carries out the steps "press", "move" and "release", which leave something down from one step to
 * the next. Each takes the device off the front of its text, then reads a control, points and a
 * time from the rest. The dictionary of held places links the steps: pressing a pointer enters it,
 * moving updates it and releasing removes it, while a gamepad's entry is the tilt of its stick.
 * Keys and pad buttons aren't entered there. All input goes out through the virtual hands and
 * pads.
 */
using System.Globalization;
using System.Numerics;
using Ludaro.Engine;

namespace Ludaro.Stage;

/// <content>Presses that last over several steps: "press pen Paper 0.2,0.5", "move pen Paper 0.8,0.5 in 2", "release pen".</content>
public sealed partial class StageRun
{
    /// <summary>
    /// Used when a move names no time with "in".
    /// </summary>
    private const double MoveSeconds = 1;

    /// <summary>Where pointers are that are down, and how gamepads are tilted.</summary>
    private readonly Dictionary<string, Vector2> held = [];

    private void Hold(string rest)
    {
        var device = TakeDevice(ref rest);
        if (IsPointer(device))
        {
            var (points, _) = ReadWay(rest);
            // A pen has to be near before it can move or touch.
            if (device == "pen")
                hands.BringPen(true);
            if (device is "mouse" or "pen")
            {
                // Mouse and pen arrive first and a frame passes, so the program sees them over the
                // place before the press. A finger has no place until it touches.
                PutPointer(device, points[0]);
                Frames(1);
            }
            // Must come before SetPointer, which reads the place from here.
            held[device] = points[0];
            SetPointer(device, true);
        }
        else
        {
            SetButton(device, rest, true);
        }
    }

    private void Release(string rest)
    {
        var device = TakeDevice(ref rest);
        if (IsPointer(device))
        {
            // Only for its check: it throws if the pointer isn't down.
            _ = PlaceOf(device);
            // Lifts at the held place, so the entry is removed afterwards. The frame that follows
            // lets the program see the pen lifted before it is taken away.
            SetPointer(device, false);
            held.Remove(device);
            Frames(1);
            if (device == "pen")
                hands.BringPen(false);
        }
        else
        {
            SetButton(device, rest, false);
        }
    }

    /// <summary>Moves what is down, or tilts the stick of a gamepad, at an even pace.</summary>
    private void MoveHeld(string rest)
    {
        var device = TakeDevice(ref rest);
        if (device == "key")
            throw new StageException("a key can't be moved");
        // Keys are ruled out above, so what isn't a pointer is a pad.
        var isStick = !IsPointer(device);
        var (points, seconds) = isStick ? ReadTilts(rest) : ReadWay(rest);
        // A stick that hasn't been moved yet starts from 0,0; a pointer must be down already.
        var from = isStick ? held.GetValueOrDefault(device) : PlaceOf(device);
        // The sum of all legs. From 0,0 by 3,4 to 3,10 it is 5 + 6 = 11.
        var length = points.Prepend(from).Zip(points, Vector2.Distance).Sum();
        var start = host.Loop.Time.Elapsed;
        for (var way = 0d; way < 1;)
        {
            Frames(1);
            // The share of the way done by now: half a second into 2 seconds is 0.25, on a way of
            // 8 a length of 2. A time of 0 gets there in a single frame.
            way = seconds > 0 ? Math.Min((host.Loop.Time.Elapsed - start) / seconds, 1) : 1;
            // The end is taken as written, not worked out, so no rounding is left in it. A stick
            // keeps this tilt until another move.
            held[device] = way < 1 ? Along(from, points, (float)way * length) : points[^1];
            if (isStick)
                PadOf(device).TiltLeft(held[device]);
            else
                PutPointer(device, held[device]);
        }
    }

    /// <summary>
    /// Walks the legs and uses up the length. From 0,0 with points 4,0 and 4,4 and a length of 6,
    /// the first leg takes 4, and 2 of the next 4 give 4,2. A leg of no length is passed over, so
    /// nothing is divided by zero; a length beyond the end gives the last point.
    /// </summary>
    private static Vector2 Along(Vector2 from, Vector2[] points, float length)
    {
        foreach (var point in points)
        {
            var leg = Vector2.Distance(from, point);
            if (length < leg)
                return Vector2.Lerp(from, point, length / leg);
            (length, from) = (length - leg, point);
        }
        return from;
    }

    /// <summary>"mouse", "pen", "finger 1", "key" or "pad 1"; what follows stays in the text.</summary>
    private static string TakeDevice(ref string rest)
    {
        var words = rest.Split(' ', 3, StringSplitOptions.RemoveEmptyEntries);
        var name = words.FirstOrDefault() ?? "";
        var length = name switch
        {
            "mouse" or "pen" or "key" => 1,
            "finger" or "pad" when words.Length > 1 && int.TryParse(words[1], out _) => 2,
            _ => throw new StageException("only mouse, pen, finger 1, key and pad 1 can do that, and others by their numbers"),
        };
        // Split into one part more than the device has words, so the rest stays whole: "finger 1
        // Paper 0.2,0.5" gives "finger 1" and leaves "Paper 0.2,0.5". With nothing after the
        // device it is empty.
        rest = rest.Split(' ', length + 1, StringSplitOptions.RemoveEmptyEntries).ElementAtOrDefault(length) ?? "";
        return string.Join(' ', words.Take(length));
    }

    private static bool IsPointer(string device) => device != "key" && !device.StartsWith("pad");

    /// <summary>
    /// Counts on TakeDevice having made sure of the number in "finger 1" or "pad 1".
    /// </summary>
    private static int NumberOf(string device) => int.Parse(device.Split(' ')[1], CultureInfo.InvariantCulture);

    /// <summary>
    /// Points of a control, from its lower left corner 0,0 to the upper right 1,1; without any its middle, or a piece on the table; without
    /// a name points of the screen.
    /// </summary>
    private (Vector2[] Points, double Seconds) ReadWay(string rest)
    {
        var (name, points, seconds) = ReadPoints(rest);
        if (name.Length == 0 && points.Length == 0)
            throw new StageException("it needs a control or a point");
        // Shares of the screen, not pixels: 0.5,0.5 on 800 by 600 is 400,300.
        if (name.Length == 0)
            return ([.. points.Select(point => point * host.Screen.Size)], seconds);
        // Only without points, and an active control of the same name goes before the piece.
        // Whatever is neither yet falls through to MiddleOf, which waits for a control.
        if (points.Length == 0 && FindActive(name) == null && FindPiece(name) is { } piece)
            return ([PixelOf(piece)], seconds);
        var (rect, middle) = MiddleOf(name);
        return (points.Length == 0 ? [middle] : [.. points.Select(point => PixelOf(rect, point))], seconds);
    }

    private static (Vector2[] Points, double Seconds) ReadTilts(string rest)
    {
        var (name, points, seconds) = ReadPoints(rest);
        return name.Length == 0 && points.Length > 0
            ? (points, seconds)
            : throw new StageException("a stick is tilted to points from -1,-1 to 1,1");
    }

    private static (string Name, Vector2[] Points, double Seconds) ReadPoints(string rest)
    {
        // Read from the back, because a name may have spaces: "Paper 0.2,0.5 0.8,0.5 in 2" gives 2
        // seconds, then two points, and "Paper" is left.
        var words = rest.Split(' ', StringSplitOptions.RemoveEmptyEntries).ToList();
        var seconds = MoveSeconds;
        if (words is [.., "in", var time])
        {
            seconds = Number(time);
            words.RemoveRange(words.Count - 2, 2);
        }
        var points = new List<Vector2>();
        while (words.Count > 0 && words[^1].Split(',') is [var x, var y] && IsNumber(x) && IsNumber(y))
        {
            // Put in front, since the last point is read first; the points keep their written
            // order.
            points.Insert(0, new Vector2(Number(x), Number(y)));
            words.RemoveAt(words.Count - 1);
        }
        return (string.Join(' ', words), [.. points], seconds);

        static bool IsNumber(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out _);
    }

    private Vector2 PlaceOf(string device) =>
        held.TryGetValue(device, out var place) ? place : throw new StageException($"{device} isn't down");

    private void PutPointer(string device, Vector2 at)
    {
        if (device == "mouse")
            hands.Move(at);
        else if (device == "pen")
            hands.MovePen(at);
        else
            hands.MoveFinger((ulong)NumberOf(device), at);
    }

    /// <summary>
    /// The pointer must have its entry in held, on the way down as on the way up.
    /// </summary>
    private void SetPointer(string device, bool isDown)
    {
        if (device == "mouse")
            hands.Press(held[device], isDown);
        else if (device == "pen")
            hands.Pen(held[device], isDown);
        else
            hands.Touch((ulong)NumberOf(device), held[device], isDown);
    }

    /// <summary>
    /// One name serves both, as Inputs gives a key and a pad button for each.
    /// </summary>
    private void SetButton(string device, string name, bool isDown)
    {
        if (device == "key")
            hands.Key(CodeOf(name), isDown);
        else
            PadOf(device).Set(InputOf(name).Button, isDown);
    }

    private VirtualPad PadOf(string device) => PadOf(NumberOf(device));
}

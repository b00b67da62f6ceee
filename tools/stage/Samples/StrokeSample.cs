/*
 * Draws a stroke twice: live on the left sheet, then on the right one from the recorded points
 * alone. Pen hands the pointer's place to a SplinePointController at each update while it is
 * pressed; on release, Finish ends the recording and Replay builds a new spline from its points.
 * The replay runs on the same clock as the recording, which keeps the pace of the stroke.
 */
using System.Numerics;
using Game;
using GameScene.Spline;
using Ludaro.Engine;
using Ludaro.Ui.Pieces;

namespace Ludaro.Stage.Samples;

/// <summary>
/// A paper to draw on, and beside it what another player sees of it: the same lines at the same pace, made of the few points that are sent.
/// </summary>
internal static class StrokeSample
{
    private static readonly Vector2 Size = new(370, 380);

    public static void Show(GameHost host)
    {
        var window = Sample.Window(host, "Strokes");
        // The copy comes first because the pen needs its Dots. Both sheets have the same Size, so
        // a place on one fits the other.
        var copy = AddSheet(window, "Copy", new(1, 0.5f), new(-20, 0)).Get<Dots>()!;
        AddSheet(window, "Paper", new(0, 0.5f), new(20, 0)).With(new HitArea()).With(new Pen(copy));
    }

    private static SceneObject AddSheet(SceneObject window, string name, Vector2 at, Vector2 offset) =>
        window.Box($"{name} Sheet", at, offset, Size).With(Build.Paper(16)).Cover(name).With(new Dots());

    /// <summary>The line that is being drawn follows the pointer; the copy begins when it is finished.</summary>
    private sealed class Pen(Dots copy) : Component, IPointerPress, IPointerDrag, IUpdate
    {
        private const int Rate = 12;

        /// <summary>
        /// Null while nothing is being drawn; Update and Finish return at once then.
        /// </summary>
        private Pointer? pointer;
        private StrokeRecorder recorder = new();
        private HermiteSpline line = new();
        private SplinePointController controller = null!;

        private static float Now => (float)MainLoop.Current.Time.Elapsed;

        /// <summary>
        /// Each stroke gets a new recorder and spline, so a replay that is still running keeps its
        /// own points.
        /// </summary>
        public void PointerDown(PointerEvent pressed)
        {
            (pointer, recorder, line) = (pressed.Pointer, new StrokeRecorder(), new HermiteSpline());
            controller = new SplinePointController(recorder, line, Rate);
        }

        public void PointerUp(PointerEvent released)
        {
            // After a drag it is DragEnd that finishes the stroke.
            if (!released.IsDrag)
                Finish();
        }

        /// <summary>
        /// Empty, since Update reads the place by itself, also while the pointer rests.
        /// </summary>
        public void Drag(PointerEvent moved)
        {
        }

        public void DragEnd(PointerEvent ended) => Finish();

        public void Update()
        {
            if (pointer == null)
                return;
            controller.AddPoint(Now, Place(), holding: true);
            Object.Get<Dots>()!.Circles.Add((Place(), 1.5f, Palette.Quiet));
        }

        private void Finish()
        {
            if (pointer == null)
                return;
            // Has to come before the pointer is cleared, as Place reads it.
            controller.AddPoint(Now, Place(), holding: false);
            pointer = null;
            Replay(recorder.Points).Detach();
        }

        private async Task Replay(IReadOnlyList<StrokePoint> sent)
        {
            var received = new HermiteSpline();
            received.AddPoints(sent);
            var (begin, drawn) = (Now, 0f);
            while (drawn < received.MaxTime)
            {
                await Frame.Next();
                // Fills the time since the last frame with dots 0.002 apart. From 0 to 0.005 they
                // lie at 0, 0.002 and 0.004, then drawn is cut to 0.005. The cap at MaxTime lets
                // the outer loop end exactly there.
                for (var until = MathF.Min(Now - begin, received.MaxTime); drawn < until; drawn = MathF.Min(drawn + 0.002f, until))
                    copy.Circles.Add((received.GetSplinePoint(drawn), 3, Palette.Number));
            }
            copy.Circles.AddRange(sent.Select(point => (point.Position, 2f, Palette.Orange.Lower)));
        }

        /// <summary>
        /// Measures the pointer's position from the sheet's corner. Needs a pointer, so callers
        /// check for null first.
        /// </summary>
        private Vector2 Place() => Object.Rect.ToLocal(pointer!.Position) - Object.Rect.Corner;
    }
}

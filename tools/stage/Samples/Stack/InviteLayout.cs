/*
 * Builds a veil, a sheet with the question and two buttons, under the names that InviteUiElements
 * looks up.
 */
using Ludaro.Engine;
using Ludaro.Ui.Pieces;

namespace Ludaro.Stage.Samples.Stack;

/// <summary>A question with two answers.</summary>
internal static class InviteLayout
{
    public static void Make(SceneObject window)
    {
        window.Veil();
        var sheet = window.Sheet(default, new(380, 190));
        sheet.Text("Question", 19, Palette.Ink, new(0.5f, 1), new(0, -28), new(320, 60));
        // Two buttons of 158 and two margins of 24 leave 16 between them on a sheet 380 wide.
        sheet.TextButton("Yes Button", ButtonLook.Blue, new(0, 0), new(24, 22), new(158, 46)).Ring("Active", 23, 3).Hidden();
        sheet.TextButton("No Button", ButtonLook.Mist, new(1, 0), new(-24, 22), new(158, 46)).Ring("Active", 23, 3).Hidden();
    }
}

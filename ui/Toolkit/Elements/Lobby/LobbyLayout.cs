/*
 * Builds the lobby in three independent parts, then adds the balloon for the host and the back
 * button. AddPlayers extends the shared player list with the box for computer players, AddGame
 * makes the title and the rules, and AddMenu stacks the buttons. LobbyUiElements finds the results
 * by path, so both names and nesting matter to it.
 */
using System.Numerics;

namespace Ui.UiElements;

/// <summary>Seats on the left, the game and its rules in the middle, what can be done on the right.</summary>
internal static class LobbyLayout
{
    /// <summary>
    /// LobbyOptionLayout takes this width for its own title, so that both titles are equally wide.
    /// </summary>
    public const float MenuWidth = 214;
    private const float ButtonStep = 46;

    private static readonly Vector2 ButtonSize = new(MenuWidth, 39);

    public static void Make(SceneObject window)
    {
        AddPlayers(window);
        AddGame(window);
        AddMenu(window);
        window.HelpBalloon(
            "Game Start Attention", new(1, 0.5f), new(-278, 0), new(200, 60), new(1, 0.5f), 90, 11, VerticalAlignment.Bottom);
        window.BackButton();
    }

    private static void AddPlayers(SceneObject window)
    {
        var players = PlayerListLayout.Make(window);
        // Built inside the list's root, because LobbyUiElements looks for it under Players.
        var computers = players.Box("NPC", Vector2.Zero, new(70, 20), new(190, 42)).With(Build.Paper());
        computers.Text("Text", 13, Palette.Ink, new(0, 0.5f), new(16, 0), new(92, 24), HorizontalAlignment.Left);
        AddCount(computers, "Add NPC Button", Signs.Plus, -42);
        AddCount(computers, "Remove NPC Button", Signs.Minus, -5);

        var waiting = window.Box("In Progress", new(0, 0.5f), new(14, 0), new(164, 26));
        waiting.Text("Text", 14, Palette.Paper, Build.Middle, default, new(164, 26)).Outlined();
    }

    /// <summary>
    /// X is measured from the box's right edge. The two calls use -42 and -5, which are 37 apart
    /// and so leave 5 between buttons of 32.
    /// </summary>
    private static void AddCount(SceneObject computers, string name, Sprite sign, float x) =>
        computers.SignButton(name, sign, ButtonLook.Blue, new(1, 0.5f), new(x, 0), 32).Ring("Active", 16);

    private static void AddGame(SceneObject window)
    {
        var game = window.Cover("Content").Box("Game", new(0.5f, 0.5f), new(0, -152), new(256, 122));
        var title = game.Box("Title", new(0.5f, 1), default, new(240, 34)).With(Build.Paper());
        title.Text("Text", 17, Palette.Ink, Build.Middle, default, new(214, 26));
        game.Text("Settings", 12.5f, Palette.Paper, new(0.5f, 0), default, new(256, 76)).Wrapped().Outlined();
    }

    private static void AddMenu(SceneObject window)
    {
        // The title and the buttons have separate roots, so that either can be shown or hidden
        // without the other.
        window.Cover("Menu").Title(new(1, 1), new(-20, -14), MenuWidth);
        var stack = window.Cover("Button Stack");
        AddLabel(stack);
        CodeButton.AddEye(AddButton(stack, "Code Button", 0, ButtonLook.White));
        AddButton(stack, "How To Play Button", 1, ButtonLook.White);
        AddButton(stack, "Invite Button", 2, ButtonLook.White);
        AddButton(stack, "Option Button", 3, ButtonLook.White).NewMark();
        AddButton(stack, "Enter Button", 4, ButtonLook.Blue);
        // Has the same offset as the Enter Button at place 4, -90 - 4 * 46 = -274, because only
        // one of the two is meant to be seen at a time.
        stack.Text("Wait For Host", 13, Palette.Paper, new(1, 1), new(-20, -90 - 4 * ButtonStep), new(MenuWidth, 52))
            .Wrapped(VerticalAlignment.Middle).Outlined();
    }

    /// <summary>Who can find the room: looks like a button to the program, but only tells.</summary>
    private static void AddLabel(SceneObject stack)
    {
        // The spelling of this name is repeated in the path that LobbyUiElements uses, so the two
        // must stay the same.
        var label = stack.Press("Visiblity Button", new(1, 1), new(-20, -58), new(MenuWidth, 24));
        label.Base("Base", Build.Plate(Palette.Ink));
        label.Text("Text", 13, Palette.Paper, Build.Middle, default, new(MenuWidth - 20, 22));
    }

    /// <summary>
    /// Place 0 is the top button. Each further place is 46 lower, which leaves 7 between buttons
    /// that are 39 high.
    /// </summary>
    private static SceneObject AddButton(SceneObject stack, string name, int place, ButtonLook look) =>
        stack.TextButton(name, look, new(1, 1), new(-20, -90 - place * ButtonStep), ButtonSize);
}

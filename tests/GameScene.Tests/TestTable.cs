/*
 * Sets up a scene for tests on top of TestProgram: the constructor connects a gamepad, makes a
 * canvas child for windows, adds the managers and the camera, and runs Frames before a test goes
 * on. The helpers then place pieces and labels, or press and release a button with Frames in
 * between.
 */
using System.Numerics;

namespace Ludaro.GameScene.Tests;

/// <summary>A camera that looks down on a table, windows over it, and a gamepad.</summary>
internal sealed class TestTable : TestProgram
{
    public TestTable()
    {
        Host.Input.Connect(Pad);
        NgWordFilter.Init(new NgWordFilterNone());
        Static.Repository.Save(new SoundHolder());
        Windows = new SceneObject("Windows", Canvas, ui: true);
        Windows.Rect.Fill();
        Do(() =>
        {
            Windows.Add<WindowManager>();
            new SceneObject("InputManager", Scene.Root).Add<InputManager>();
            Camera = new SceneObject("Camera", Scene.Root).Add<Camera>();
        });
        // Three up and three back, so the camera looks down at 45 degrees on the origin. Piece
        // puts its objects at height 0, the height it looks at.
        Camera.Transform.Position = new Vector3(0, 3, -3);
        Camera.Transform.LookAt(Vector3.Zero);
        Frames();
    }

    public SceneObject Windows { get; }

    /// <summary>
    /// Set within a lambda of the constructor, which a property without a setter wouldn't allow.
    /// </summary>
    public Camera Camera { get; private set; } = null!;

    public Gamepad Pad { get; } = new(7, "Pad", GamepadFamily.Other);

    public SceneObject Piece(float x, float z = 0)
    {
        var piece = new SceneObject("Piece", Scene.Root);
        piece.Transform.Position = new Vector3(x, 0, z);
        return piece;
    }

    public RectTransform Label(float width = 60, SceneObject? parent = null)
    {
        var label = Box("Label", 0, 0, width, 20, parent ?? Windows);
        label.Add(new Panel());
        return label.Rect;
    }

    public void Press(PadButton button)
    {
        Pad.Set(button, true);
        // Without frames between the two calls the button would be up again before a frame could
        // see it down.
        Frames();
        Pad.Set(button, false);
        Frames();
    }

    public void Touch(Vector2 place)
    {
        Mouse.Move(place);
        Mouse.Set(PointerButton.Main, true);
        Frames();
        Mouse.Set(PointerButton.Main, false);
        Frames();
    }
}

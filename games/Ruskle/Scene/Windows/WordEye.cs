using System.Numerics;

namespace GameScene.Ruskle;

/// <summary>Shows the secret word, or hides it from those who shall guess.</summary>
public sealed class WordEyeUiElements : KeymapButtonUiElements
{
    private SceneObject open = null!;
    private SceneObject closed = null!;

    /// <summary>How the word is now: the button offers the other way.</summary>
    public bool IsWordShown
    {
        set => (open.Active, closed.Active) = (!value, value);
    }

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        (open, closed) = (mapper.Get("./Visible"), mapper.Get("./Invisible"));
        Set(UiControlInput.Square);
    }
}

internal static class WordEye
{
    public static void AddWordEye(this SceneObject window, Vector2 at, Vector2 offset, ButtonLook look, float size)
    {
        var eye = window.Press("Visibility", at, offset, new(size));
        eye.Base("Base", Build.Plate(look.Plate));
        eye.Picture("Visible", Signs.Eye, Build.Middle, default, new(size * 0.56f), look.Ink);
        eye.Picture("Invisible", Signs.EyeClosed, Build.Middle, default, new(size * 0.56f), look.Ink);
        eye.WithKey().Hidden();
    }
}

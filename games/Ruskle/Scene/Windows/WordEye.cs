using System.Numerics;

namespace GameScene.Ruskle;

/// <summary>Shows the secret word, or hides it from those who shall guess.</summary>
public sealed class WordEyeUiElements : KeymapButtonUiElements
{
    private readonly SceneObject open;
    private readonly SceneObject closed;

    public WordEyeUiElements(UiMapper mapper)
        : base(mapper)
    {
        (open, closed) = (mapper.Get("./Visible"), mapper.Get("./Invisible"));
        Set(UiControlInput.Square);
    }

    /// <summary>How the word is now: the button offers the other way.</summary>
    public bool IsWordShown
    {
        set => (open.Active, closed.Active) = (!value, value);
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
        eye.WithKey().ForEverybody().Hidden();
    }
}

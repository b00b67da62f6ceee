namespace GameScene;

/// <summary>The words of a card, in lines about equally long.</summary>
public static class Phrases
{
    public static SceneObject AsPhrase(this SceneObject text) =>
        text.Wrapped(VerticalAlignment.Middle).With(new BalancedLines { Widest = text.Rect.Size.X });

    public static void SetPhrase(this VelkText text, string phrase)
    {
        text.Text = phrase;
        text.Object.Get<BalancedLines>()!.Balance();
    }
}

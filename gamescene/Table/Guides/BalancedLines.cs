namespace GameScene;

/// <summary>Makes the lines of a text about equally long, so that no word stands alone.</summary>
public sealed class BalancedLines : Component
{
    /// <summary>The most room that the text has.</summary>
    public float Widest { get; set; }

    /// <summary>Finds the narrowest box in which the text needs no more lines and no smaller letters, and breaks no phrase.</summary>
    public void Balance()
    {
        var text = Object.Get<Label>()!;
        SetWidth(Widest);
        var (height, letters, isBroken) = (text.ShownSize.Y, text.ShownLetters, text.BreaksPhrases);
        var (narrow, wide) = (0f, Widest);
        while (wide - narrow > 2)
        {
            var middle = (narrow + wide) / 2;
            SetWidth(middle);
            if (text.ShownSize.Y <= height && text.ShownLetters >= letters && (isBroken || !text.BreaksPhrases))
                wide = middle;
            else
                narrow = middle;
        }
        SetWidth(wide);
    }

    private void SetWidth(float width) => Object.Rect.Size = Object.Rect.Size with { X = width };
}

using System.Numerics;

namespace GameScene;

/// <summary>Keeps its plate as large as the text beside it takes.</summary>
public sealed class FittedPlate : Component, ILateUpdate
{
    private Label text = null!;
    private (string Text, int Fonts) fitted;

    /// <summary>How much larger than the text.</summary>
    public Vector2 Margins { get; set; }

    public void LateUpdate()
    {
        var shown = (text.Text, Tree.Fonts.Revision);
        if (shown == fitted)
            return;
        fitted = shown;
        text.Object.Get<BalancedLines>()?.Balance();
        Object.Rect.Size = text.ShownSize + Margins;
    }

    protected override void OnCreated() => text = Object.Parent!.Find("./Text").Get<Label>()!;

    protected override void OnEnabled() => LateUpdate();
}

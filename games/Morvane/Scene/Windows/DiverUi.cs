namespace GameScene.Morvane;

/// <summary>A seat and the label over its explorer, as the table changes them.</summary>
public sealed class DiverUi(PlayerUiElements panel, PlayerNameUiElements label)
{
    public VelkText Score => panel.Score;

    public SceneObject Crown => panel.Crown;

    /// <summary>What the carried chips at the seat are copied from.</summary>
    public RectTransform PanelChip => panel.OwnedChip.RectTransform;

    /// <summary>How much room they take there: the tag gives way to the fifth.</summary>
    public float PanelChipsWidth
    {
        set => panel.Self.Transform.LocalScale = new Vector3(value > DiverLayout.ChipRoomBesideSelf ? 0 : 1);
    }

    public RectTransform NamePlate => label.RectTransform;

    public VelkText Name => label.Name;

    /// <summary>Only over whose turn it is: the others have their portraits.</summary>
    public bool NameIsShown
    {
        set => label.Name.Object.Active = value;
    }

    public float NameInitY => label.NameInitY;

    /// <summary>What the carried chips at the name are copied from.</summary>
    public RectTransform NameChip => label.OwnedChip.RectTransform;

    /// <summary>The explorer is on its way down.</summary>
    public void Reset() => panel.Reset();

    /// <summary>It has turned round.</summary>
    public void Back() => panel.Back();

    /// <summary>It is home.</summary>
    public void Return() => panel.Return();
}

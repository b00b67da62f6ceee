namespace GameScene.Ombrel;

/// <summary>A seat, with the stones and the coins of its player.</summary>
public sealed class PlayerUiElements : SeatUiElements
{
    public PlayerUiElements(UiMapper mapper)
        : base(mapper)
    {
        ScoreMax = mapper.Get<VelkText>("Score Max");
        (StonesCount, StonesCountRoot) = (mapper.Get<VelkText>("Jewels/Text"), mapper.Get("Jewels"));
        (CoinsCount, CoinsCountRoot) = (mapper.Get<VelkText>("Coins/Text"), mapper.Get("Coins"));
        (Forward, ForwardScale) = (new Vector2(0, 9), 1.02f);
    }

    /// <summary>Whoever reaches it ends the game.</summary>
    public VelkText ScoreMax { get; }

    public VelkText StonesCount { get; }
    public SceneObject StonesCountRoot { get; }

    /// <summary>Auctions won in this round.</summary>
    public VelkText CoinsCount { get; }

    /// <summary>Shown only while there are coins.</summary>
    public SceneObject CoinsCountRoot { get; }

    /// <summary>The own name makes room for the tag beside it.</summary>
    public void MakeRoomForSelf()
    {
        if (Self.Active)
            Name.LayoutRect.Size -= new Vector2(5, 0);
    }

    public void SetPictures(Pictures pictures)
    {
        Mapper.Get<VelkImage>("Jewels/Picture").Picture = pictures.Stones;
        Mapper.Get<VelkImage>("Coins/Picture").Picture = pictures.Medal;
    }
}

namespace Master.Definition;

/// <summary>A guest's default name is the text of its id.</summary>
public sealed record GuestMaster(GuestMasterId Id);

/// <summary>A colour that a player can have; some are never given by chance.</summary>
public sealed record UserColorMaster(ColorId Id, Color32 Color, bool Random);

public enum UserIconType
{
    Default,
    GameReward,
}

/// <summary>An icon: everybody's, or won by playing.</summary>
public sealed record UserIconMaster(IconId Id, string Sprite, UserIconType Type, bool UnlockedForV3);

namespace Ui.Window;

/// <summary>A guest while the players are chosen. A change makes a new profile.</summary>
public sealed record EditableGuestProfile(UserName Name, IconId Icon, Color32 Color);

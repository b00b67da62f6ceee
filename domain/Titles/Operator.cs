namespace ZaboCore;

/// <summary>Who acts for a seat: a device, and the player there; 0 is its user, the guests follow.</summary>
public sealed record Operator(UserId Id, int LocalIndex);

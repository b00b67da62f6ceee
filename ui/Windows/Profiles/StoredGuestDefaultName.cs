namespace Ui.Window;

/// <summary>A guest without a colour: that belongs to the seat.</summary>
public sealed record StoredGuestProfile(UserName Name, IconId Icon);

/// <summary>Who sat on each guest's seat last, until the program ends.</summary>
public sealed record StoredGuestDefaultName(StoredGuestProfile[] Stored) : IStorable<StoredGuestDefaultName, VolatileStorage>
{
    /// <summary>The most guests that one device can have.</summary>
    public const int Seats = 7;
}

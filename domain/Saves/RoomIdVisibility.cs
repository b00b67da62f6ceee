using MessagePack;

namespace ZaboCore;

/// <summary>Whether the room's code is shown; forgotten when the program ends.</summary>
[MessagePackObject]
public sealed class RoomIdVisibility : IStorable<RoomIdVisibility, VolatileStorage>
{
    public static bool Show
    {
        get => !Static.Repository.TryLoad(Tag<RoomIdVisibility>.Type, out var visibility) || visibility.Saved;
        set => Static.Repository.Save(new RoomIdVisibility { Saved = value });
    }

    [Key(0)]
    public bool Saved { get; set; }
}

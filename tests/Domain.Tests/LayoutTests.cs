/*
 * Pins the exact bytes of records that are saved or sent, so that a reordered, added or retyped
 * member is noticed. RecordsHaveTheirExactBytes runs once for each row of Records, writes the
 * value, compares the hex and then checks that reading and writing again gives the same bytes. The
 * other tests cover values written through an interface, and data that is unknown, broken or
 * shorter than the present layout. All of them go through VelkCore.Records or its options, as
 * other options could give other bytes.
 */
using MessagePack;
using VelkCore;
using VelkMultiplay;
using ZaboCore;

namespace Ludaro.Domain.Tests;

/// <summary>Saves and other players know the records by these bytes.</summary>
public sealed class LayoutTests
{
    private static readonly UserProfile Profile = new(new("ab"), new("M"), new(5), new(200));

    /// <summary>
    /// A row is a name, a value and its expected hex, split with + along the parts of the value.
    /// Nested records look as they do alone: the 9105 of the id row comes back inside the profile
    /// row. A new record needs a row here.
    /// </summary>
    public static TheoryData<string, object, string> Records => new()
    {
        { "id", new IconId(5), "9105" },
        { "profile", Profile, "9491A26162" + "91A14D" + "9105" + "91CCC8" },
        { "text", new TextChatBody(null), "91C0" },
        { "emote", new EmoteChatBody(200), "91CCC8" },
        { "seats", new LobbyPlayerList([
            new(new UserPlayer(new("ab"), new("M"), new(5), new(1, 2, 3), true), LobbyPlayerState.Play),
            new(new NpcPlayer(new("N"), new(6), new(1, 2, 3), new(7), 1), LobbyPlayerState.Audience)]),
            "9192" + "9292D200000000" + "9591A2616291A14D9105" + "94010203CCFF" + "C3" + "00"
            + "9292D200000002" + "9591A14E9106" + "94010203CCFF" + "910701" + "01" },
        { "rule", GameRule.DefaultOffline(GameTitle.Morvane),
            "DC0010" + "010F0F010001" + "8B" + "0000" + "0100" + "0200" + "0300" + "0403" + "0500" + "0600" + "0700" + "0903" + "0A00" + "0B00"
            + "1EC3000000" + "03000503" },
        { "preferences", ZaboPreferences.Default, "97C3C2C0C3C0C0C0" },
        { "device", new ZaboDeviceSpecific { MaxFps = 60, Resolution = new(1280, 720) }, "95003CC20092D200000500D2000002D0" },
        { "play record", new ZentroPlayRecord
            {
                Mode = new() { [PlayMode.Online] = new() { Players = new() { [4] = new() { RankCount = new() { [1] = 2 } } } } },
            },
            "91" + "8100" + "91" + "8104" + "91" + "810102" },
        { "Morvane's record", new MorvanePlayRecordPerMode { Alive = 2, Dead = 1 }, "93C00201" },
        { "high score", new TumbrixPlayRecordHighScore(new("M"), new(5), new(1, 2, 3, 4), 300, 1, 2), "9691A14D910594010203" + "04CD012C0102" },
        { "won icons", new UnlockedItems([new(1)], [], null), "9391910190C0" },
        { "invitation", new Invitation(new("M"), null, new("KQA407"), "9.0"), "9491A14DC091A64B5141343037A3392E30" },
    };

    [Theory]
    [MemberData(nameof(Records))]
    public void RecordsHaveTheirExactBytes(string name, object value, string bytes)
    {
        // The value arrives as object, so its own type is passed along; a record is thus written
        // without the key that an interface adds.
        var written = MessagePackSerializer.Serialize(value.GetType(), value, VelkCore.Records.Options);
        // The name stands on both sides only so that a failure tells which row it was.
        Assert.Equal((name, bytes), (name, Convert.ToHexString(written)));
        var read = MessagePackSerializer.Deserialize(value.GetType(), written, VelkCore.Records.Options);
        // Comparing bytes instead of objects also works for records that hold dictionaries or lack
        // an equality of their own.
        Assert.Equal(written, MessagePackSerializer.Serialize(value.GetType(), read, VelkCore.Records.Options));
    }

    [Fact]
    public void AUnionHasItsKeyInFiveBytesAndSkipsWhatItDoesNotKnow()
    {
        // Written as IChatBody, the same body as in the emote row ends in the same 91CCC8 but has
        // its key in front.
        Assert.Equal("92D20000000191CCC8", Convert.ToHexString(VelkCore.Records.Write<IChatBody>(new EmoteChatBody(200))));
        var setup = new GameSetupParams(GameRule.DefaultOnline(GameTitle.Ruskle), [], 1, new Dictionary<UserId, ulong>(),
            new Dictionary<string, string>(), new RuskleTitleSpecificParameter([]));
        // Only the end is compared, where the parameter of the title is written.
        Assert.EndsWith("01808092D2000000009190", Convert.ToHexString(VelkCore.Records.Write(setup)));

        // A body of a later version, then an ordinary one.
        var bodies = VelkCore.Records.Read<IChatBody?[]>(Convert.FromHexString("929207920102" + "920091A14D"));
        // An unknown key gives null and its content is skipped whole, or the body after it could
        // not be read.
        Assert.Equal([null, new TextChatBody("M")], bodies);
        var failure = Assert.ThrowsAny<Exception>(() => VelkCore.Records.Read<IPlayer>(Convert.FromHexString("93000000")));
        // Data that does not have the shape of a union is an error and not null. The serializer
        // wraps its exceptions, so the innermost one is compared.
        Assert.Equal("Invalid Union data was detected. Type:global::ZaboCore.IPlayer", failure.GetBaseException().Message);
    }

    [Fact]
    public void AShorterRecordLeavesTheRestAtNothing()
    {
        var preferences = VelkCore.Records.Read<ZaboPreferences>(Convert.FromHexString("92C3C2"));
        // A missing member gets the default of its type, so a member added later starts at false
        // or zero in old saves.
        Assert.False(preferences.VibrationEnabled);
        var profile = VelkCore.Records.Read<UserProfile>(Convert.FromHexString("9391A2616291A14D9105"));
        // The record ends before the colour, and the members ahead of it keep their values.
        Assert.Equal(Profile with { Color = default }, profile);
        Assert.Equal(GameTitle.Zentro, VelkCore.Records.Read<PlayRecordCommon>(Convert.FromHexString("90")).LastPlay);
    }
}

using VelkCore.Random;

namespace ZaboCore;

/// <summary>The pictures that players send to each other, by number.</summary>
public static class Emote
{
    private static readonly Se[] Claps = [Se.EmoteClap0, Se.EmoteClap1, Se.EmoteClap2, Se.EmoteClap3];

    /// <summary>Those to choose from, in the order in which they are offered.</summary>
    public static int[] All() =>
    [
        .. Range(48, 56), .. Range(58, 79), .. Range(8, 47), 0, 1, .. Range(80, 82), 97, .. Range(100, 110), .. Range(83, 96),
        .. Range(2, 7),
    ];

    /// <summary>Also those that only the program itself sends.</summary>
    public static bool Exists(int emote) => emote is >= 0 and <= 110 and not 57;

    public static Se GetChatSe(int emote) => emote switch
    {
        31 => Se.EmoteBomb,
        33 or 34 => Se.EmoteShock,
        59 => Claps.Sample(),
        69 => Se.EmoteCracker,
        70 => Se.EmoteBless,
        74 => Se.EmoteExclamationDouble,
        75 => Se.EmoteQuestionDouble,
        76 => Se.EmoteQuestion,
        77 => Se.EmoteExclamation,
        98 => Se.EmoteMemberJoin,
        99 => Se.EmoteMemberLeave,
        _ => Se.CommonChatReceive,
    };

    /// <summary>The markup of the picture.</summary>
    public static string CreateRawString(int emote) => $"<sprite={emote}>";

    private static IEnumerable<int> Range(int first, int last) => Enumerable.Range(first, last - first + 1);
}

/*
 * Maps sound keys to asset addresses and builds the address of a language's texts. The
 * dictionaries have the shape that SoundHolder.Load takes, which files each loaded clip under its
 * key. They share no key, and that must stay so if both are loaded at a time: SoundHolder uses
 * Dictionary.Add, which throws on a key that is there already.
 */
namespace ZaboCore;

/// <summary>Where the sounds that all games share are found, and the texts.</summary>
public static class AddressableAssets
{
    /// <summary>
    /// Addresses are relative: SeChannel.Load puts "Sound/Se/" in front, so Se.Submit is looked for
    /// at "Sound/Se/szabo_com_exe". The spelling is part of the address.
    /// </summary>
    public static IReadOnlyDictionary<Se, string> SeList { get; } = new Dictionary<Se, string>
    {
        [Se.Submit] = "szabo_com_exe",
        [Se.SubmitFailed] = "szabo_com_select_failed",
        [Se.Cancel] = "szabo_com_cansel",
        [Se.Cursor] = "szabo_com_cursol",
        [Se.CommonChangeGame] = "szabo_com_game_change",
        [Se.CommonBoxTurn] = "szabo_com_game_box_turn",
        [Se.CommonGameStart] = "szabo_com_game_start",
        [Se.CommonLobbyJoin] = "szabo_com_ply_you_in",
        [Se.CommonMemberJoin] = "szabo_com_ply_in_b",
        [Se.CommonMemberLeave] = "szabo_com_ply_out",
        [Se.CommonChatReceive] = "szabo_com_chat_receive",
        [Se.CommonChatSend] = "szabo_com_chat_send",
        [Se.CommonTurnMe] = "szabo_com_turn_me",
        [Se.CommonTurnOthers] = "szabo_com_turn_others",
        [Se.CommonCountdown] = "szabo_com_game_count_down",
        [Se.CommonScore] = "szabo_com_game_score",
        [Se.CommonManualPage] = "szabo_com_manual_page",
        [Se.CommonWinner] = "szabo_result_winner",
        [Se.CommonUnlockIcon] = "szabo_com_achieve",
        [Se.CommonUnlockMedal] = "szabo_com_achieve_b",
        [Se.CommonGamepadConnected] = "szabo_sys_pad_connected",
        [Se.CommonGamepadPing] = "szabo_sys_check_maypad",
        [Se.CommonGamepadDisconnected] = "szabo_sys_pad_disconnected",
    };

    /// <summary>
    /// A key written twice here wouldn't fail: with this form of initializer the later line wins.
    /// </summary>
    public static IReadOnlyDictionary<Se, string> EmoteSeList { get; } = new Dictionary<Se, string>
    {
        [Se.EmoteCracker] = "szabo_com_chat_emoji_cracker",
        [Se.EmoteClap0] = "szabo_com_chat_emoji_clap_00",
        [Se.EmoteClap1] = "szabo_com_chat_emoji_clap_01",
        [Se.EmoteClap2] = "szabo_com_chat_emoji_clap_02",
        [Se.EmoteClap3] = "szabo_com_chat_emoji_clap_03",
        [Se.EmoteBless] = "szabo_com_chat_emoji_bless",
        [Se.EmoteExclamation] = "szabo_com_chat_emoji_excl",
        [Se.EmoteExclamationDouble] = "szabo_com_chat_emoji_excl_dbl",
        [Se.EmoteQuestion] = "szabo_com_chat_emoji_question",
        [Se.EmoteQuestionDouble] = "szabo_com_chat_emoji_question_b",
        [Se.EmoteShock] = "szabo_com_chat_emoji_shock",
        [Se.EmoteBomb] = "szabo_com_chat_emoji_bomb",
        [Se.EmoteMemberJoin] = "szabo_com_ply_in_b_for_emote",
        [Se.EmoteMemberLeave] = "szabo_com_ply_out_for_emote",
    };

    /// <summary>
    /// Only the language code differs: a code of "en" would give "TextMaster_Release_en".
    /// </summary>
    public static string GetTextMasterAddress(Language language) => "TextMaster_Release_" + language.ToLanguageCode();
}

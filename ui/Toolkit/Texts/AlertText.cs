namespace Ui.Text;

/// <summary>The texts of short notices.</summary>
public enum AlertText
{
    ChatLimit,
    OptionsEditName,
    NameMissing,
    TimeOver,
    GameEnded,
    Watching,
    SeatsTaken,
    NotSaved,
}

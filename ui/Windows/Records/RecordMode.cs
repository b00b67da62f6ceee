namespace Ui.Window;

/// <summary>How games were played, as the player looks them up.</summary>
public enum RecordMode
{
    Online,
    Offline,
    Local,
    BleLocal,
    TimeAttack,
    SinglePlay,
}

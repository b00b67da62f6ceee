namespace ZaboCore;

/// <summary>Short tunes, for which the music steps back.</summary>
public enum Jingle
{
    None,
    MrvGameStart,
    TessalyGameStart,
    TessalyPlayerDead,
    TessalyResultStart,
    TessalyResultSuccess,
    TessalyResultFailure,
    TessalyReturnBase,
    OmbrelResultEnd,
    FerrowInfoGameResult,
    FerrowInfoGameResultTimeAttack,
}

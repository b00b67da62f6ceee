namespace Game.Zentro;

/// <summary>The animals and what they sell. The first has the fewest cards.</summary>
public enum Company
{
    PelicanCider,
    BadgerToys,
    OtterWare,
    SquidTea,
    RhinoVoltWorks,
    WalrusMoonTours,
}

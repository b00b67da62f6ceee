using Master;
using VelkCore;
using ZaboCore;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>The people in all samples.</summary>
public static class SamplePeople
{
    /// <summary>One of them has the widest name there can be, one tries to write tags.</summary>
    public static string[] Names { get; } = ["Mira", "Otto", "ゆきんこ", "WWWWWWWWWW", "<b>Bento", "Sage", "潜水艦だいすき号丸", "Pip"];

    public static UserProfile Get(int number) => new(
        new UserId($"{number}"), new UserName(Names[number % Names.Length]), MainMaster.UserIconAll[number].Id,
        MainMaster.UserColorAll[number % MainMaster.UserColorAll.Length].Id);
}

using Master;
using VelkCore;
using ZaboCore;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>The people in all samples.</summary>
public static class SamplePeople
{
    /// <summary>For pictures that players see.</summary>
    public static readonly string[] Friends = ["Mira", "Otto", "Pip", "Sage", "Bento", "Yuki", "Ada", "Toni"];

    /// <summary>One of them has the widest name there can be, one tries to write tags.</summary>
    public static string[] Names { get; set; } = ["Mira", "Otto", "ゆきんこ", "WWWWWWWWWW", "<b>Bento", "Sage", "潜水艦だいすき号丸", "Pip"];

    public static UserProfile Get(int number) => new(
        new UserId($"{number}"), new UserName(Names[number % Names.Length]), MainMaster.UserIconAll[number].Id,
        MainMaster.UserColorAll[number % MainMaster.UserColorAll.Length].Id);
}

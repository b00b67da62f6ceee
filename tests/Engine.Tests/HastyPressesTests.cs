using System.Numerics;

namespace Ludaro.Engine.Tests;

/// <summary>A press brings a question, and another press follows.</summary>
public sealed class HastyPressesTests : IDisposable
{
    private readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    /// <param name="presses">With what and after which time: clicks Here, Near and There, the confirming key of a Pad or of Another, and a direction.</param>
    /// <param name="askedAfter">When the question appears.</param>
    [Theory]
    [InlineData("Here 0, Here 0.2", 0.1, true)]
    [InlineData("Here 0, Near 0.2", 0.1, true)]
    [InlineData("Here 0, There 0.2", 0.1, false)]
    [InlineData("Here 0, Here 0.2, Here 0.45", 0.1, true)]
    [InlineData("Here 0, Here 0.2, Here 0.55", 0.1, false)]
    [InlineData("Here 0, Here 0.2, Here 0.4, Here 0.6, Here 0.8", 0.1, false)]
    [InlineData("Here 0, Here 0.45, Here 0.6", 0.1, false)]
    [InlineData("Here 0, Here 0.9", 0.8, false)]
    [InlineData("Here 0.1, Here 0.2", 0, false)]
    [InlineData("Pad 0, Pad 0.2", 0.1, true)]
    [InlineData("Pad 0, Direction 0.15, Pad 0.2", 0.1, false)]
    [InlineData("Pad 0, Another 0.2", 0.1, false)]
    [InlineData("Pad 0, Another 0.15, Pad 0.2", 0.1, true)]
    [InlineData("Here 0, Pad 0.2", 0.1, false)]
    public void OnlyARepeatedPressIsHasty(string presses, double askedAfter, bool isHasty)
    {
        host.Pass(1);
        var start = host.Host.Loop.Time.Elapsed;
        foreach (var press in presses.Split(", ").Select(press => press.Split(' ')))
        {
            host.Pass(start + double.Parse(press[1], System.Globalization.CultureInfo.InvariantCulture) - host.Host.Loop.Time.Elapsed);
            var x = press[0] switch { "Here" => 100, "Near" => 110, "There" => 300, _ => 0 };
            var isDirection = press[0] == "Direction";
            host.Host.Presses.Note(x > 0 ? PointerKind.Mouse : isDirection ? "Pad" : press[0], isDirection ? null : new Vector2(x, 100));
        }
        Assert.Equal(isHasty, host.Host.Presses.IsHasty(start + askedAfter));
    }
}

/*
 * Tests how card values become sets: splitting a hand into segments, ranking sets by strength, and
 * changing a set at its ends. SingleSet, which reads a whole row of values as one set, is the
 * measure that the other ways to a set are compared with.
 */
using Game.Halvex;

namespace Ludaro.Halvex.Tests;

public sealed class SetTests
{
    /// <summary>
    /// Segments are written as index:length, then + for rising, - for falling or = for equal and
    /// single cards, then the lowest number. They may share a card: in 3 4 5 5 5 the card at index
    /// 2 ends the run and begins the equal ones.
    /// </summary>
    [Theory]
    [InlineData("3 4 5 5 5", "0:3+3 2:3=5")]
    [InlineData("5 6 5", "0:2+5 1:2-5")]
    [InlineData("2 2 3 3", "0:2=2 1:2+2 2:2=3")]
    [InlineData("1 4 7", "0:1=1 1:1=4 2:1=7")]
    [InlineData("7 6 5", "0:3-5")]
    [InlineData("9 3 4", "0:1=9 1:2+3")]
    [InlineData("", "")]
    public void AHandFallsIntoItsLongestSets(string values, string segments)
    {
        var collection = new SegmentCollection(Parse(values));
        Assert.Equal(segments, string.Join(' ', collection.RepresentativeSegments.Select(Describe)));
        Assert.Equal(Parse(values), collection.GetAllSingleSegments().Select(segment => segment.Set.Number));
        Assert.All(collection.EnumerateAllSubSegments(), part => Assert.Equal(
            part.Set, SegmentCollection.SingleSet(Parse(values)[part.Index..(part.Index + part.Length)])));
    }

    [Fact]
    public void MoreCardsThenEqualOnesThenHigherOnesWin()
    {
        string[] fromWeakest = ["1", "10", "2 1", "9 10", "1 1", "10 10", "1 2 3", "8 7 6", "2 2 2", "4 3 2 1"];
        var strengths = fromWeakest.Select(values => SegmentCollection.SingleSet(Parse(values)).Strength).ToArray();
        Assert.Equal(strengths.Order(), strengths);
        // Being sorted would still allow two equal strengths side by side; being distinct as well
        // makes the order strict.
        Assert.Equal(strengths.Length, strengths.Distinct().Count());
        Assert.All(new[] { "", "4 6", "5 6 5" }, values => Assert.Equal(SetStrength.Invalid, SegmentCollection.SingleSet(Parse(values)).Strength));
        Assert.Equal((65792 + 7, "Cards:3, Type:Consecutive, Number:6"), (SegmentCollection.SingleSet([7]).Strength.EncodedValue, $"{strengths[7]}"));
    }

    /// <summary>Whatever is added to a set or taken from its ends, it is the set of its values.</summary>
    [Fact]
    public void SetsGrowAndShrinkLikeTheirValues()
    {
        foreach (var values in new[] { "4 5 6", "6 5 4", "5 5 5", "5 4", "4 5", "7 7", "3" }.Select(Parse))
        {
            var set = SegmentCollection.SingleSet(values);
            // From 5 4 this leaves what 4 alone gives, and from the single 3 what no values give.
            Assert.Equal(SegmentCollection.SingleSet(values[1..]), set.RemovedSet(0));
            Assert.Equal(SegmentCollection.SingleSet(values[..^1]), set.RemovedSet(values.Length - 1));
            for (var value = 1; value <= 10; value++)
            {
                // Most values don't fit, and then the result has to equal what SingleSet makes of
                // a row that is no set.
                Assert.Equal(SegmentCollection.SingleSet([value, .. values]), set.AddedSet(0, value));
                Assert.Equal(SegmentCollection.SingleSet([.. values, value]), set.AddedSet(values.Length, value));
            }
        }
        // Index 1 is the middle of 1 2 3; cards leave a set only at its ends.
        Assert.Throws<IndexOutOfRangeException>(() => SegmentCollection.SingleSet([1, 2, 3]).RemovedSet(1));
    }

    /// <summary>
    /// Without RemoveEmptyEntries an empty text would split into one empty piece, and int.Parse
    /// would throw on it.
    /// </summary>
    private static int[] Parse(string values) => [.. values.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)];

    private static string Describe(Segment segment) =>
        $"{segment.Index}:{segment.Length}{segment.Relation switch { > 0 => '+', < 0 => '-', _ => '=' }}{segment.Set.Number}";
}

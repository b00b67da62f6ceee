/*
 * Fixes the numbers the generator gives, how many of them each operation uses, and the results for
 * a seed. Counting wraps the generator and counts its calls; Drawn sets the count to zero, runs
 * one operation and compares.
 */
using VelkCore.Random;

namespace Ludaro.Core.Tests;

/// <summary>Players who share a seed stay in step only if every operation draws as often as here.</summary>
public sealed class RandomTests
{
    private readonly Counting random = new(new XorShiftRandom(1));

    [Fact]
    public void TheSourceIsTheSameEverywhere()
    {
        var source = new XorShiftRandom(1);
        // Shifts of 13, 17 and 5 take the state from 1 to 8193 and then to 270369; the result is
        // one less, divided by 2^32 - 1. A state of 0 would stay 0 forever, so that seed is
        // refused.
        Assert.Equal(270368 / 4294967295.0, source.Next());
        Assert.Equal(270369u, source.State);
        Assert.Throws<ArgumentException>(() => new XorShiftRandom(0));
    }

    [Fact]
    public void OperationsDrawAFixedNumberOfTimes()
    {
        int[] list = [.. Enumerable.Range(0, 9)];
        var sequence = list.Where(_ => true);
        Drawn(1, () => random.NextRange(0));
        Drawn(1, () => random.NextRange(5, 5));
        Drawn(1, () => random.NextRange(2f, 3f));
        // One draw for each weight, also for those of 0.
        Drawn(4, () => random.LotIndex([0, 0, 3, 1]));
        Drawn(1, () => random.Sample(list));
        // A sequence costs a draw per element, a list only one. Three samples with replacement
        // therefore take 3 * 9 = 27 draws below.
        Drawn(9, () => random.Sample(sequence));
        Drawn(9, () => random.Sample(Enumerable.Range(0, 9)));
        Drawn(3, () => random.SampleWithReplacement(list, 3));
        Drawn(27, () => random.SampleWithReplacement(sequence, 3));
        // Taking 3 of 9 draws 9 - 3 = 6 times, and taking all 9 draws nothing.
        Drawn(6, () => list.ShuffleTake(3, random));
        Drawn(0, () => list.ShuffleTake(9, random));
        Drawn(8, () => list.Shuffle(random));
        Drawn(0, () => new[] { 1 }.Shuffle(random));
    }

    [Fact]
    public void ASeedGivesTheseResults()
    {
        int[] list = [.. Enumerable.Range(0, 8)];
        var source = new XorShiftRandom(12345);
        // The calls share one source and run from left to right, so changing their order changes
        // the results.
        Assert.Equal("51407326 764 3 0 757", string.Join(' ', [
            string.Concat(source.Shuffle(list)), string.Concat(list.ShuffleTake(3, source)),
            source.LotIndex([1, 2, 3, 4]), source.Sample(list), source.NextRange(10, 1000)]));
    }

    [Fact]
    public void ChancesFollowTheWeights()
    {
        var counts = new int[4];
        for (var i = 0; i < 40000; i++)
            counts[random.LotIndex([1, 0, -3, 3])]++;
        // Index 0 has 1 of 4 parts, about 10000 of 40000. The weight of -3 counts as 0.
        Assert.InRange(counts[0], 9600, 10400);
        Assert.Equal(0, counts[1] + counts[2]);
        Assert.Throws<ArgumentException>(() => random.LotIndex([0, -2]));
    }

    private void Drawn(int times, Func<object> operation)
    {
        random.Draws = 0;
        operation();
        Assert.Equal(times, random.Draws);
    }

    private sealed class Counting(IRandom source) : IRandom
    {
        public int Draws { get; set; }

        public double Next()
        {
            Draws++;
            return source.Next();
        }
    }
}

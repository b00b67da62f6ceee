namespace Ludaro.Soak;

/// <summary>Where a <see cref="RandomHand"/> presses.</summary>
internal interface IPlace : IDisposable
{
    RandomHand Hand { get; }

    /// <summary>Lets a frame pass; false at the end. What fails or stands still is thrown.</summary>
    bool Step();
}

namespace Game.Pindle;

[Flags]
public enum Emotions
{
    Joy = 1,
    Trust = 2,
    Fear = 4,
    Surprise = 8,
    Sadness = 16,
    Disgust = 32,
    Anger = 64,
    Anticipation = 128,
}

public static class EmotionsExtensions
{
    /// <summary>How many feelings only one of the two has.</summary>
    public static int DistanceTo(this Emotions one, Emotions other) => BitOperations.PopCount((uint)(one ^ other));
}

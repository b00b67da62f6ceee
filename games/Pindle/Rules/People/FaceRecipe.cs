/*
 * Turns the feelings of a card into a list of chip shapes with their places on the face. Of sorts
 * the feelings by Strongest, takes eyes and brows from the first and the mouth from the last, and
 * joins the two lists. SimulatedHand.Plan then picks real chips for the shapes, in the order of
 * the list.
 */
using static Game.Pindle.FaceChipShapes;

namespace GameScene.Pindle;

/// <summary>A chip of a face, seen from the middle of the face.</summary>
/// <param name="Degrees">Clockwise.</param>
public sealed record FacePart(FaceChipShapes Shape, bool IsFlipped, float X, float Z, float Degrees = 0);

/// <summary>How simulated people show a feeling: eyes and brows for the strongest, the mouth for the other.</summary>
public static class FaceRecipe
{
    /// <summary>
    /// Z grows from the mouth up to the brows, with the middle of the face at 0, so the mouth is
    /// negative.
    /// </summary>
    private const float EyeX = 0.02f;
    private const float EyeZ = 0.0115f;
    private const float BrowZ = 0.0275f;
    private const float MouthZ = -0.0235f;

    /// <summary>The eyes tell these more clearly than any mouth.</summary>
    private static readonly Emotions[] Strongest =
    [
        Emotions.Anger, Emotions.Fear, Emotions.Surprise, Emotions.Sadness, Emotions.Disgust, Emotions.Anticipation, Emotions.Trust,
        Emotions.Joy,
    ];

    public static IReadOnlyList<FacePart> Of(Emotions feeling)
    {
        // Joy | Anger gives Anger, Joy: the eyes of Anger over the mouth of Joy. A single feeling
        // is both first and last. At least one must be set, or the index below throws on an empty
        // array.
        Emotions[] feelings = [.. Strongest.Where(one => feeling.HasFlag(one))];
        return [.. Eyes(feelings[0]), .. Mouth(feelings[^1])];
    }

    /// <summary>
    /// The last case is Anticipation. Eyes and mouths use different shapes, so any pair of them can
    /// be laid together; a new recipe must also keep to the number of chips that CountOf gives for
    /// each shape.
    /// </summary>
    private static FacePart[] Eyes(Emotions feeling) => feeling switch
    {
        Emotions.Joy => [.. Both(F, false, EyeX, EyeZ), .. Both(L, false, 0.035f, -0.008f)],
        Emotions.Trust => [.. Both(C, false, EyeX, EyeZ), .. Both(F, true, EyeX, BrowZ + 0.002f, 180)],
        Emotions.Fear => [.. Both(C, true, EyeX, EyeZ), .. Both(E, false, EyeX, BrowZ, 20), new(K, false, 0.044f, 0.016f)],
        Emotions.Surprise => [.. Both(C, true, EyeX, EyeZ), .. Both(F, true, EyeX, BrowZ + 0.006f, 180)],
        Emotions.Sadness => [.. Both(D, false, EyeX, EyeZ, 14), .. Both(K, false, 0.027f, -0.006f)],
        Emotions.Disgust => [.. Both(D, true, EyeX, EyeZ), new(I, false, 0, -0.003f)],
        Emotions.Anger => [.. Both(D, false, EyeX, EyeZ, -16), .. Both(E, false, EyeX, BrowZ - 0.003f, -24), new(J, true, 0.036f, 0.033f)],
        _ =>
        [
            .. Both(C, false, EyeX, EyeZ), new(E, false, -EyeX, BrowZ), new(E, false, EyeX, BrowZ + 0.005f, -12),
            new(J, false, 0.038f, 0.03f),
        ],
    };

    /// <summary>
    /// Fear and Disgust share the shape H and differ by its side. The last case is Anger, which
    /// comes here only when it stands alone, because Strongest puts it first.
    /// </summary>
    private static FacePart[] Mouth(Emotions feeling) => feeling switch
    {
        Emotions.Joy => [new(A, false, 0, MouthZ)],
        Emotions.Trust or Emotions.Anticipation => [new(B, false, 0, MouthZ)],
        Emotions.Fear or Emotions.Disgust => [new(H, feeling == Emotions.Fear, 0, MouthZ)],
        Emotions.Surprise => [new(G, false, 0, MouthZ)],
        Emotions.Sadness => [new(B, true, 0, MouthZ)],
        _ => [new(A, true, 0, MouthZ)],
    };

    /// <summary>The same at both sides, mirrored.</summary>
    private static FacePart[] Both(FaceChipShapes shape, bool isFlipped, float x, float z, float degrees = 0) =>
        [new(shape, isFlipped, -x, z, -degrees), new(shape, isFlipped, x, z, degrees)];
}

using Ui.Text;

namespace Ui;

/// <summary>A dialog that the title shows when it opens next.</summary>
public sealed record AutoOpenDialog(MessageDialogText Text, Result? DevelopmentResult = null) : IStorable<AutoOpenDialog, VolatileStorage>;

/// <summary>Minutes of play since the player was last asked for a review: the chance, in percent, to ask again.</summary>
public sealed class PlayCountForReview : IStorable<PlayCountForReview, VolatileStorage>
{
    public static PlayCountForReview Default => new();

    public int Count { get; set; }
}

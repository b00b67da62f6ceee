/*
 * Sets up two spectator places for one side of the screen layout. The base constructor maps both
 * and gives balloon, name and plate the same side, then hides them; the sealed classes only choose
 * that side and the type of place.
 */
namespace Ui.UiElements;

/// <summary>Places for those who watch and say something.</summary>
public interface IAudiencesUiElements
{
    IAudienceUiElements[] Audiences { get; }
}

/// <summary>Two places, hidden until somebody speaks; their balloons grow away from one side.</summary>
public abstract class AudiencesUiElements<TAudience> : ElementSet, IAudiencesUiElements
    where TAudience : IAudienceUiElements, IMappedObject
{
    protected AudiencesUiElements(UiMapper mapper, ChatBalloonPivot side)
        : base(mapper)
    {
        // Found by these exact names, so they must match the layout letter for letter.
        Audiences = [mapper.Child<TAudience>("Audiecne 1"), mapper.Child<TAudience>("Audiecne 2")];
        foreach (var audience in Audiences)
        {
            // Replaces the side that the balloon chose from its own position when it was mapped.
            audience.ChatBalloon.Pivot = side;
            audience.Name.RichBestFit = false;
            audience.Name.HorizontalAlignment = side == ChatBalloonPivot.Right ? HorizontalAlignment.Right : HorizontalAlignment.Left;
            audience.Root.Active = false;
            // With the pivot on the left edge a change of width moves only the right one; places
            // without a plate skip this.
            audience.Base?.LayoutRect.SetPivotWithKeepingPosition(0, 0.5f);
        }
    }

    public IAudienceUiElements[] Audiences { get; }
}

public sealed class AudiencesPivotRightUiElements(UiMapper mapper)
    : AudiencesUiElements<AudienceUiElements>(mapper, ChatBalloonPivot.Right);

public sealed class AudiencesPivotLeftUiElements(UiMapper mapper)
    : AudiencesUiElements<AudienceUiElements>(mapper, ChatBalloonPivot.Left);

public sealed class AudiencesPivotLeftWithBaseUiElements(UiMapper mapper)
    : AudiencesUiElements<AudienceWithBaseUiElements>(mapper, ChatBalloonPivot.Left);

namespace Ui.UiElements;

/// <summary>Somebody who watches, with what they say.</summary>
public interface IAudienceUiElements
{
    SceneObject Root { get; }

    VelkText Name { get; }

    UserIconUiElements Icon { get; }

    ChatBalloonUiElements ChatBalloon { get; }

    /// <summary>The plate behind the name, where there is one.</summary>
    VelkImage? Base { get; }
}

public class AudienceUiElements : ElementSet, IAudienceUiElements
{
    public VelkText Name { get; private set; } = null!;
    public UserIconUiElements Icon { get; private set; } = null!;
    public ChatBalloonUiElements ChatBalloon { get; private set; } = null!;
    public VelkImage? Base { get; protected set; }

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Name = mapper.Get<VelkText>("Name");
        Icon = mapper.Child<UserIconUiElements>("Avatar");
        ChatBalloon = mapper.Child<ChatBalloonUiElements>("Chat Message");
        LayoutRect.SetAnchorWithKeepingPosition(0.5f, 0.5f, 0.5f, 0.5f);
        Name.LayoutRect.SetAnchorWithKeepingPosition(0.5f, 0.5f, 0.5f, 0.5f);
    }
}

public sealed class AudienceWithBaseUiElements : AudienceUiElements
{
    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Base = mapper.Get<VelkImage>("./Base");
    }
}

namespace Ui.UiElements;

/// <summary>Somebody who watches, with what they say.</summary>
public interface IAudienceUiElements
{
    SceneObject Root { get; }

    VelkText Name { get; }

    UserIconUiElements Icon { get; }

    ChatBalloonUiElements ChatBalloon { get; }

    /// <summary>It stays there; otherwise it stands beside the name, however long that is.</summary>
    bool IsBalloonOverFace { get; }

    /// <summary>The plate behind the name, where there is one.</summary>
    VelkImage? Base { get; }
}

public class AudienceUiElements : ElementSet, IAudienceUiElements
{
    public AudienceUiElements(UiMapper mapper)
        : base(mapper)
    {
        Name = mapper.Get<VelkText>("Name");
        Icon = mapper.Child<UserIconUiElements>("Avatar");
        ChatBalloon = mapper.Child<ChatBalloonUiElements>("Chat Message");
        LayoutRect.SetAnchorWithKeepingPosition(0.5f, 0.5f, 0.5f, 0.5f);
        Name.LayoutRect.SetAnchorWithKeepingPosition(0.5f, 0.5f, 0.5f, 0.5f);
        var face = Icon.LayoutRect;
        var tip = ChatBalloon.LayoutRect.LocalPosition.X - face.LocalPosition.X - face.Corner.X;
        IsBalloonOverFace = tip >= 0 && tip <= face.Size.X;
    }

    public VelkText Name { get; }
    public UserIconUiElements Icon { get; }
    public ChatBalloonUiElements ChatBalloon { get; }
    public bool IsBalloonOverFace { get; }
    public virtual VelkImage? Base => null;
}

public sealed class AudienceWithBaseUiElements(UiMapper mapper) : AudienceUiElements(mapper)
{
    public override VelkImage Base { get; } = mapper.Get<VelkImage>("./Base");
}

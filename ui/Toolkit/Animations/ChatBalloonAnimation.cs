using System.Numerics;

namespace Ui;

/// <summary>Lets a chat balloon pop up and shrink away; the last request wins.</summary>
public sealed class ChatBalloonAnimation : Component
{
    private const float Seconds = 0.4f;

    /// <summary>A message that arrived in an earlier frame simply stands there.</summary>
    public static Task Show(SceneObject balloon, int frame)
    {
        var skip = new SkipSource();
        if (frame != Core.FrameCount)
            skip.Request();
        return GetSelf(balloon).ShowAsync(skip.Token);
    }

    public static Task Hide(SceneObject balloon) => GetSelf(balloon).HideAsync();

    public static ChatBalloonAnimation GetSelf(SceneObject balloon) => balloon.GetOrAdd<ChatBalloonAnimation>();

    public Task ShowAsync(SkipToken skipToken)
    {
        Object.Active = true;
        return Scale(0, 1, Ease.OutBack, skipToken);
    }

    public async Task HideAsync()
    {
        await Scale(Transform.LocalScale.X, 0, Ease.InBack, default);
        Object.Active = false;
    }

    private Task Scale(float from, float to, Ease ease, SkipToken skipToken) =>
        Tween.Run(from, to, Seconds, ease, scale => Transform.LocalScale = new Vector3(scale), Tween.Renew(this), skipToken);
}

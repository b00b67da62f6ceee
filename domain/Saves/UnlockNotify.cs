namespace ZaboCore;

public interface IUnlockNotifyItem;

public sealed record UnlockIconNotifyItem(IconId Icon) : IUnlockNotifyItem;

public sealed record UnlockGameAchievementNotifyItem(GameAchievement Achievement) : IUnlockNotifyItem;

/// <summary>What the last game won, until the lobby has shown it.</summary>
public sealed record UnlockNotify(IUnlockNotifyItem[] Items) : IStorable<UnlockNotify, VolatileStorage>;

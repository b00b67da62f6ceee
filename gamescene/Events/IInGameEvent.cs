namespace GameScene;

/// <summary>A record that drives a game.</summary>
public interface IInGameEvent
{
    /// <summary>Under which code it travels, or that it stays here: see <see cref="EventCode"/>.</summary>
    CommandCode Code { get; }
}

/// <summary>One user's answer where everyone must answer.</summary>
public interface IUserEvent
{
    UserId User { get; }
}

/// <summary>The host's word that everyone has answered.</summary>
public interface IEveryoneChoiceFinishEvent
{
    /// <summary>Whose answers count.</summary>
    UserId[] Users { get; }
}

/// <summary>What a game tells the program while it runs.</summary>
public enum InGameFlowEvent
{
    LoadingFinished,
}

namespace GameScene;

/// <summary>Opens the way on which the records of one game travel.</summary>
public interface IInGameConnectionFactory
{
    /// <param name="startingUser">This member was there when the game began.</param>
    /// <param name="syncedCommand">Given to the own game where everything that happened before ends.</param>
    IInGameConnection<T> GetInGameConnection<T>(bool startingUser, T syncedCommand)
        where T : class;
}

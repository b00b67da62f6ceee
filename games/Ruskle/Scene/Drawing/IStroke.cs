namespace GameScene.Ruskle;

/// <summary>A stroke that is being drawn.</summary>
internal interface IStroke : IDisposable
{
    /// <summary>Where the crayon is, once somebody holds it.</summary>
    Vector2? Place { get; }

    void Update();
}

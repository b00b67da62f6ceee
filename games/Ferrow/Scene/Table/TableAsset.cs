/*
 * Hangs the sky under one table object, which lives until the asset is disposed of.
 */
namespace GameScene.Ferrow;

/// <summary>What lies below the trays.</summary>
public sealed class TableAsset : IDisposable
{
    public TableAsset() => new SceneObject("Sky", GetTable).Add(new Sky());

    public SceneObject GetTable { get; } = new("Table");

    public void Dispose() => GetTable.Destroy();
}

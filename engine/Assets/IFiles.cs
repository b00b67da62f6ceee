namespace Ludaro.Engine;

/// <summary>The disk as the program sees it.</summary>
public interface IFiles
{
    bool Exists(string path);

    byte[] Read(string path);
}

/// <summary>The files below a folder.</summary>
public sealed class FolderFiles(string root) : IFiles
{
    public string Root { get; } = root;

    public bool Exists(string path) => File.Exists(Path.Combine(Root, path));

    public byte[] Read(string path) => File.ReadAllBytes(Path.Combine(Root, path));
}

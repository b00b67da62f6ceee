namespace VelkCore;

/// <summary>Something that has to stay in one line where it stands in a sentence.</summary>
public interface IUnbroken
{
    string Unbroken { get; }
}

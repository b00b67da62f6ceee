using System.Globalization;

namespace VelkTextMaster;

public sealed record HashToName(uint Hash, string? Name);

/// <summary>Tells which names the hashes of the texts stand for.</summary>
public sealed class TextMasterDebugInfo
{
    public HashToName[] HashToNames { get; set; } = [];

    public string FindName(uint hash) =>
        Array.Find(HashToNames, row => row.Hash == hash)?.Name ?? hash.ToString(CultureInfo.InvariantCulture);
}

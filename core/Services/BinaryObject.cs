namespace VelkCore;

/// <summary>An asset of plain bytes.</summary>
public sealed record BinaryObject(byte[] Data);

using Ludaro.Engine;
using MessagePack;

namespace VelkCore;

/// <summary>A colour as records carry it: four channels from 0 to 255.</summary>
[MessagePackObject]
public readonly record struct Color32([property: Key(0)] byte R, [property: Key(1)] byte G, [property: Key(2)] byte B, [property: Key(3)] byte A = 255)
{
    public static implicit operator Color(Color32 color) => new(color.R / 255f, color.G / 255f, color.B / 255f, color.A / 255f);
}

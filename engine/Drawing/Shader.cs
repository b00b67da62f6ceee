namespace Ludaro.Engine;

/// <summary>
/// How a surface looks, as two pieces of GLSL that are built into the renderer's own program. <paramref name="vertex"/> may
/// move <c>vec3 position</c> and <c>vec3 normal</c> (object space); <paramref name="surface"/> may change <c>vec4 color</c>,
/// <c>vec3 normal</c>, <c>float gloss</c>, <c>float light</c> (0: unlit) and <c>vec3 glow</c>. The names in
/// <paramref name="values"/>, eight at the most, are floats that every object can set for itself; both pieces can read them,
/// <c>uv</c>, <c>world</c> and <c>time</c>.
/// </summary>
public sealed class Shader(string name, string surface = "", string vertex = "", params string[] values) : GraphicsResource
{
    public const int MostValues = 8;

    public static Shader Standard { get; } = new("Standard");

    public string Name { get; } = name;

    public string Surface { get; } = surface;

    public string Vertex { get; } = vertex;

    public string[] Values { get; } = values.Length <= MostValues
        ? values
        : throw new ArgumentException($"{name} names {values.Length} values; there is room for {MostValues}.", nameof(values));

    /// <summary>The same look whose corners then move on, with further values behind its own.</summary>
    public Shader With(string name, string vertex, params string[] values) =>
        new(name, Surface, $"{Vertex}\n{vertex}", [.. Values, .. values]);

    public int IndexOf(string value)
    {
        var index = Array.IndexOf(Values, value);
        return index >= 0 ? index : throw new ArgumentException($"The shader {Name} has no value '{value}'.", nameof(value));
    }
}

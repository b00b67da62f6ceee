/*
 * Builds shader programs on demand and keeps them by shader, use and lamp count. Get puts a
 * shader's own pieces into the shared GLSL through Fill and adds defines for the quality and
 * lamps. Only one quality is held at a time.
 */
using Silk.NET.OpenGL;

namespace Ludaro.Engine;

internal enum ProgramUse
{
    Lit,
    Shadow,
    Flat,
}

/// <summary>The programs built from each <see cref="Shader"/>, made when first needed.</summary>
internal sealed class ProgramCache(GL gl) : IDisposable
{
    private readonly Dictionary<(Shader, ProgramUse, int), GlProgram> programs = [];
    private RenderQuality? quality;

    /// <param name="lamps">How many there are. The software renderer works all of them out at every point, also those that are off.</param>
    public GlProgram Get(Shader shader, ProgramUse use, RenderQuality wanted, int lamps = 0)
    {
        // Quality is not part of the key, so a change throws out all programs. A program fetched
        // earlier must not be used after that.
        if (quality != wanted)
        {
            Dispose();
            quality = wanted;
        }
        if (programs.TryGetValue((shader, use, lamps), out var program))
            return program;
        var fragment = use switch
        {
            ProgramUse.Lit => GlShaders.SceneFragment,
            ProgramUse.Shadow => GlShaders.ShadowFragment,
            _ => GlShaders.FlatFragment,
        };
        var defines = $"#define TAPS {wanted.ShadowTaps}\n#define LAMPS {lamps}\n";
        if (wanted.Reflections)
            defines += "#define REFLECTIONS\n";
        // Every use shares the vertex source, so a shader that moves vertices moves them in the
        // shadow pass too.
        program = new GlProgram(gl, shader.Name, Fill(GlShaders.SceneVertex, shader), Fill(fragment, shader), defines);
        programs.Add((shader, use, lamps), program);
        return program;
    }

    /// <summary>
    /// Leaves the cache empty but usable, which Get relies on when the quality changes.
    /// </summary>
    public void Dispose()
    {
        foreach (var program in programs.Values)
            program.Dispose();
        programs.Clear();
    }

    private static string Fill(string source, Shader shader)
    {
        // Declares each named value as a local read from two vectors: the sixth, i = 5, becomes
        // values1[1].
        var values = string.Concat(shader.Values.Select((name, i) => $"float {name} = values{i / 4}[{i % 4}];\n"));
        return source
            .Replace(GlShaders.ValuesMark, values)
            .Replace(GlShaders.VertexMark, shader.Vertex)
            .Replace(GlShaders.SurfaceMark, shader.Surface);
    }
}

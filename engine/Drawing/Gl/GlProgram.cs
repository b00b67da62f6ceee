/*
 * Builds a shader program from two sources and hands it values by uniform name. The constructor
 * compiles, links and throws with the driver's log if either fails. Callers must run Use before
 * Set, because OpenGL writes uniforms to the program that is current.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Ludaro.Engine;

/// <summary>A linked program and its uniforms by name.</summary>
internal sealed class GlProgram : IDisposable
{
    private readonly GL gl;
    private readonly uint program;
    /// <summary>
    /// Locations don't change after linking, so the driver is asked only once for each name.
    /// </summary>
    private readonly Dictionary<string, int> places = [];

    public GlProgram(GL gl, string name, string vertex, string fragment, string defines = "")
    {
        this.gl = gl;
        program = gl.CreateProgram();
        uint[] shaders =
        [
            Compile(name, ShaderType.VertexShader, vertex, defines),
            Compile(name, ShaderType.FragmentShader, fragment, defines),
        ];
        foreach (var shader in shaders)
            gl.AttachShader(program, shader);
        gl.LinkProgram(program);
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0)
            throw new PlatformNotSupportedException($"The shader {name} does not link: {gl.GetProgramInfoLog(program)}");
        // Shaders still attached are only marked here, and go when the program is deleted.
        foreach (var shader in shaders)
            gl.DeleteShader(shader);
    }

    public void Use() => gl.UseProgram(program);

    public void Set(string name, float value) => gl.Uniform1(Place(name), value);

    public void Set(string name, int value) => gl.Uniform1(Place(name), value);

    public void Set(string name, Vector2 value) => gl.Uniform2(Place(name), value.X, value.Y);

    public void Set(string name, Vector3 value) => gl.Uniform3(Place(name), value.X, value.Y, value.Z);

    public unsafe void Set(string name, in Matrix4x4 value)
    {
        // System.Numerics stores rows and puts the vector on the left; OpenGL reads the same
        // floats as columns. Without transposing, matrix * vector in the shader therefore gives
        // the same result.
        fixed (Matrix4x4* first = &value)
            gl.UniformMatrix4(Place(name), 1, false, (float*)first);
    }

    public void Dispose() => gl.DeleteProgram(program);

    private int Place(string name)
    {
        // A name that the linked program doesn't use gives -1, which is kept as well; OpenGL
        // ignores values sent there.
        if (!places.TryGetValue(name, out var place))
            places.Add(name, place = gl.GetUniformLocation(program, name));
        return place;
    }

    private uint Compile(string name, ShaderType type, string source, string defines)
    {
        var shader = gl.CreateShader(type);
        // The version line has to come before everything else, so the defines go after it.
        gl.ShaderSource(shader, $"#version 330 core\n{defines}\n{source}");
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new PlatformNotSupportedException($"The shader {name} does not compile: {gl.GetShaderInfoLog(shader)}");
        return shader;
    }
}

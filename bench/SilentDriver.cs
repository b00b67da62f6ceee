/*
 * Hands out native function pointers by name, so that code which loads a graphics API can call it
 * without a driver. Find picks one of four static stubs: three answer queries with a fixed result,
 * and one returns zero for every other name, so no lookup fails.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Ludaro.Bench;

/// <summary>A graphics driver that says yes to everything and does nothing: what remains is the program's own work.</summary>
public static unsafe class SilentDriver
{
    private const int Complete = 0x8CD5;

    /// <summary>
    /// Allocated once and not freed here, so the pointer that SayName hands out stays readable
    /// between calls.
    /// </summary>
    private static readonly nint Name = Marshal.StringToHGlobalAnsi("Silent");

    public static nint Find(string function) => function switch
    {
        "glGetShaderiv" or "glGetProgramiv" => (nint)(delegate* unmanaged[Cdecl]<uint, uint, int*, void>)&SayYes,
        "glCheckFramebufferStatus" => (nint)(delegate* unmanaged[Cdecl]<uint, int>)&SayComplete,
        "glGetString" => (nint)(delegate* unmanaged[Cdecl]<uint, nint>)&SayName,
        _ => (nint)(delegate* unmanaged[Cdecl]<nint>)&DoNothing,
    };

    /// <summary>
    /// Writes 1 whatever the question: a compile or link status reads as success, and a log length
    /// reads as 1.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void SayYes(uint item, uint question, int* answer) => *answer = 1;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int SayComplete(uint target) => Complete;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static nint SayName(uint question) => Name;

    /// <summary>
    /// Serves functions with other parameter lists too: under Cdecl the caller clears the
    /// arguments, so a stub that declares none can ignore them.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static nint DoNothing() => 0;
}

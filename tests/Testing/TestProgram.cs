using VelkCore;
using VelkCore.Repository;

namespace Ludaro.Testing;

/// <summary>A <see cref="TestHost"/> as the running program, with an empty repository. One at a time: the program is shared.</summary>
public class TestProgram : TestHost
{
    public TestProgram()
    {
        Host.Loop.Do(() => Core.Start(Host));
        Static.InitializeOnLoadMethod();
    }
}

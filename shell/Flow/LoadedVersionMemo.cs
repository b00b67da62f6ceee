namespace Zabo.Scene;

/// <summary>The versions that had first and last used the save data when the program started.</summary>
public sealed record LoadedVersionMemo(string Init, string Last) : IStorable<LoadedVersionMemo, VolatileStorage>;

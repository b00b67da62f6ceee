using VelkCore.Repository;

namespace VelkCore;

/// <summary>What a player has chosen, on whatever device.</summary>
public sealed class PreferenceStorage : FileStorage<PreferenceStorage>;

namespace ZaboCore;

/// <summary>What belongs to this device alone.</summary>
public sealed class DeviceSpecificStorage : FileStorage<DeviceSpecificStorage>;

/// <summary>The player's profile and what it has won.</summary>
public sealed class SaveDataStorage : FileStorage<SaveDataStorage>;

/// <summary>The games that were played here, and with whom.</summary>
public sealed class PlayRecordStorage : FileStorage<PlayRecordStorage>;

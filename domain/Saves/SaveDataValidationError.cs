namespace ZaboCore;

/// <summary>Why the save data can't be used.</summary>
public sealed record SaveDataValidationError(SaveDataValidationError.ErrorType Type) : IStorable<SaveDataValidationError, VolatileStorage>
{
    public enum ErrorType
    {
        NewVersionOfSavedData,
        LoadError,
        ValidationError,
    }
}

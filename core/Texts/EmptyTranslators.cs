namespace VelkCore;

/// <summary>Stands for a category that has no texts and fails when one is asked for.</summary>
public sealed class EmptyCategoryTranslator<T>(string name) : ICategoryTranslator<T>
{
    public string Get(T text, params object?[] args) => throw Missing();

    public ICategoryTranslator<T2> GetTranslator<T2>(ITag<IEnumWrapper>? tag)
        where T2 : IEnumWrapper, new() => throw Missing();

    public ICategoryTranslator<T2> GetTranslator<T2>(ITag<IHashedId>? tag)
        where T2 : IHashedId => throw Missing();

    private InvalidOperationException Missing() => new($"{name} EmptyCategoryTranslator Called");
}

/// <summary>A window without texts of its own.</summary>
public sealed class EmptyWindowTextTranslator : IWindowTextTranslator
{
    public IEnumerable<(uint[] Key, string Text)> All => [];
}

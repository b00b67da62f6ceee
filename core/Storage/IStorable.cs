namespace VelkCore.Repository;

/// <summary>Names the storage of a record, and the type under which it is kept there.</summary>
public interface IStorable<TSaveAs, TStorage>;

public interface IReadableStorage;

/// <summary>Records are saved and removed one at a time, at once.</summary>
public interface ISyncModifiableStorage;

/// <summary>Records change only in committed batches.</summary>
public interface ICommitModifiableStorage;

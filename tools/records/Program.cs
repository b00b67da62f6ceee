using System.Text;
using Ludaro.RecordTool;
using VelkCore;
using VelkCore.Repository;
using ZaboCore;

const string Usage = """
    Prints saved or sent bytes as named fields.
      records FILE                      a save file with all its records
      records --as TYPE [FILE | HEX]    one record; it reads its input when nothing is given
      records HEX                       values as they stand
    """;

if (args is not (["--as", _] or ["--as", _, _] or [not "--help"]))
{
    Console.Error.WriteLine(Usage);
    return 2;
}
try
{
    var (type, bytes) = args switch
    {
        ["--as", var name] => (FindType(name), ReadInput()),
        ["--as", var name, var source] => (FindType(name), File.Exists(source) ? File.ReadAllBytes(source) : FromHex(source)),
        _ when File.Exists(args[0]) => (typeof(FileStorageBinaryStructure), File.ReadAllBytes(args[0])),
        _ => (null, FromHex(args[0])),
    };
    var reader = new RecordReader();
    Console.Write(reader.Read(bytes, type));
    foreach (var fault in reader.Faults)
        Console.Error.WriteLine(fault);
    if (reader.Faults.Count > 0)
        return 1;
    if (type != typeof(FileStorageBinaryStructure) || Records.Read<FileStorageBinaryStructure?>(bytes) is not { Hash: not null } save
        || save.CheckHash(ZaboFileStorage.DamageSalt))
        return 0;
    Console.Error.WriteLine("The hash doesn't fit: the file was changed after it was written.");
    return 1;
}
catch (Exception failure) when (failure is ArgumentException or FormatException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(failure.Message);
    return 1;
}

static Type FindType(string name) => RecordTypes.Find(name) switch
{
    [] => throw new ArgumentException($"No record is named {name}."),
    [var type] => type,
    var types => throw new ArgumentException($"{name} may be {string.Join(" or ", types.Select(type => type.FullName))}."),
};

static byte[] FromHex(string text) =>
    Convert.FromHexString(string.Concat(text.Where(letter => !char.IsWhiteSpace(letter) && letter != '-')));

// Bytes, or the same as hexadecimal text.
static byte[] ReadInput()
{
    using var input = new MemoryStream();
    Console.OpenStandardInput().CopyTo(input);
    var bytes = input.ToArray();
    return bytes.All(letter => char.IsAsciiHexDigit((char)letter) || letter is (byte)'-' or (byte)' ' or (byte)'\r' or (byte)'\n')
        ? FromHex(Encoding.ASCII.GetString(bytes))
        : bytes;
}

using Ludaro.Texts;
using Master;

// Makes the file of each language from the tables in a folder: texts FOLDER OUT. The build shows what is wrong with them.
var tables = new TextTables();
foreach (var file in Directory.EnumerateFiles(Path.GetFullPath(args[0]), "*.tsv").Order(StringComparer.Ordinal))
    tables.Add(file, File.ReadAllText(file));
foreach (var fault in tables.Faults)
    Console.Error.WriteLine(fault);
if (tables.Faults.Count > 0)
    return 1;
foreach (var language in TextTables.Languages)
    Replace(Path.Combine(args[1], $"TextMaster_Release_{language}.bin"), TextMemoryDatabase.Write(tables.In(language)));
return 0;

// At once, and only when it differs: another build may be reading or making the same file.
static void Replace(string path, byte[] bytes)
{
    if (File.Exists(path) && File.ReadAllBytes(path).AsSpan().SequenceEqual(bytes))
        return;
    var temporary = $"{path}.{Environment.ProcessId}";
    File.WriteAllBytes(temporary, bytes);
    File.Move(temporary, path, overwrite: true);
}

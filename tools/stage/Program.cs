/*
 * Runs the steps of a file through StageRun and exits with 0 when done, 1 after a StageException,
 * and 2 for a wrong number of arguments.
 */
using Ludaro.Stage;

if (args.Length != 2)
{
    Console.Error.WriteLine("Usage: stage FILE OUT");
    Console.Error.WriteLine("Does the steps of FILE with the real program and writes its pictures to the folder OUT.");
    return 2;
}
try
{
    using var run = new StageRun(args[1]);
    run.Run(File.ReadLines(args[0]));
    return 0;
}
catch (StageException failed)
{
    Console.Error.WriteLine($"{args[0]}: {failed.Message}");
    return 1;
}

/*
 * Runs the one script named; exits with 0 on success, 1 on failure, 2 on wrong arguments.
 */
using Quarrowfall.Play;

if (args is not [var script])
{
    Console.Error.WriteLine($"Usage: dotnet run --project tools/Play -- SCRIPT\nIts lines begin with one of these; tools/Play/Commands.cs says what each does:\n{Commands.Known}");
    return 2;
}
return new ScriptRunner(new Session()).Run(script) ? 0 : 1;

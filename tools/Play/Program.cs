using Quarrowfall.Play;

if (args is not [var script])
{
    Console.Error.WriteLine("Usage: dotnet run --project tools/Play -- SCRIPT");
    return 2;
}
return new ScriptRunner(new Session()).Run(script) ? 0 : 1;

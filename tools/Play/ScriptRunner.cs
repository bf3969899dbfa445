namespace Quarrowfall.Play;

/// <summary>Runs a script's commands one after another and stops at the first that fails.</summary>
internal sealed class ScriptRunner(Session session)
{
    /// <summary>True when every command did what it says and nothing else went wrong meanwhile.</summary>
    public bool Run(string script)
    {
        bool hasPassed = RunLines(script);
        session.Dispose();
        Console.WriteLine(session.Figures);
        foreach (string fault in session.Faults)
            Console.WriteLine($"fault: {fault}");
        return hasPassed && session.Faults.Count == 0;
    }

    private bool RunLines(string script)
    {
        if (!File.Exists(script))
        {
            Console.WriteLine($"there is no script {script}");
            return false;
        }
        int number = 0;
        foreach (string line in File.ReadLines(script))
        {
            number++;
            string command = line.Split('#')[0].Trim();
            if (command == "")
                continue;
            string[] words = Split(command);
            if (words is ["include", var part])
            {
                // A way that scripts take more than once stands in a file beside them.
                Console.WriteLine($"{number}: {command}:");
                if (!RunLines(Path.Combine(Path.GetDirectoryName(script)!, part)))
                    return false;
                continue;
            }
            string result;
            try
            {
                if (!Commands.All.TryGetValue(words[0], out Func<Session, string[], string?>? run))
                    throw new PlayException($"there is no command {words[0]}; known are {Commands.Known}");
                result = run(session, words[1..]) ?? "ok";
            }
            catch (Exception error)
            {
                Console.WriteLine($"{number}: {command}: failed: {(error is IndexOutOfRangeException ? "too few arguments" : error.Message)}");
                return false;
            }
            Console.WriteLine($"{number}: {command}: {result}");
        }
        return true;
    }

    /// <summary>Words are parted by blanks; quotes keep some together.</summary>
    private static string[] Split(string command)
    {
        List<string> words = [];
        string[] parts = command.Split('"');
        for (int i = 0; i < parts.Length; i++)
            if (i % 2 == 1)
                words.Add(parts[i]);
            else
                words.AddRange(parts[i].Split(' ', StringSplitOptions.RemoveEmptyEntries));
        return [.. words];
    }
}

/// <summary>A command couldn't do, or didn't find, what it says.</summary>
internal sealed class PlayException(string message) : Exception(message);

using Quarrowfall.Kit.Storage;

namespace Quarrowfall.Play;

/// <summary>Several installations of the game on this machine, with one server for all.</summary>
internal static class ServerCommands
{
    /// <summary>From now on each start of the game connects to it.</summary>
    public static string? Serve(Session session, string[] words)
    {
        session.StartServer();
        return null;
    }

    /// <summary>The next start is one of this installation, as it was left the last time: installation NAME.</summary>
    public static string? Choose(Session session, string[] words)
    {
        session.ChooseInstallation(words[0]);
        return null;
    }

    /// <summary>With whom the installation can sign in, and who his friends are: account USER FRIEND...</summary>
    public static string? NameAccount(Session session, string[] words)
    {
        Table account = new() { ["user"] = words[0], ["friends"] = words.Skip(1).ToList<object?>() };
        File.WriteAllText(Path.Combine(session.DataFolder!, "services.json"), JsonHelper.Write(new Table { ["social"] = account }));
        return null;
    }
}

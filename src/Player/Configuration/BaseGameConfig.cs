namespace Game;

/// <summary>
/// A configuration in JSON. The one that comes with the game can be replaced by one that was downloaded for an A/B test;
/// if that can't be read, the game's own counts.
/// </summary>
public abstract class BaseGameConfig
{
    /// <summary>The name of its file, without folder and extension.</summary>
    protected abstract string GetName();

    public string Name => GetName();

    /// <summary>A test's file need not name everything: what it leaves out keeps the game's own value.</summary>
    protected virtual bool IsLaidOverOwn => false;

    /// <summary>Takes over the values, or throws and leaves the configuration as it was.</summary>
    protected abstract void ParseJsonData(string json);

    /// <summary>For configurations of which there is one: reads it when it is first asked for.</summary>
    protected static T Load<T>() where T : BaseGameConfig, new()
    {
        if (Remembered<T>.Value is { } known)
            return known;
        T loaded = new();
        loaded.LoadInGame();
        return Remembered<T>.Value = loaded;
    }

    public void LoadInGame()
    {
        if (IsLaidOverOwn)
            LoadOwn();
        if (Services.Server.GetConfig(GetName()) is { Length: > 0 } remote && TryParse(remote, $"{GetName()} of the server"))
            return;
        string test = ABTestingData.PathOfConfig(GetName());
        try
        {
            if (TryRead(test))
                return;
            if (File.Exists(test))
                File.Move(test, test + ".damaged", overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // A virus scanner looks into it. It may be whole, and counts again at the next start.
            Log.Warning($"{test} is left out: {error.Message}");
        }
        if (!IsLaidOverOwn)
            LoadOwn();
    }

    /// <summary>Takes over a file of the data folder. False when it isn't there or is damaged.</summary>
    protected bool TryRead(string file)
    {
        if (!File.Exists(file))
            return false;
        if (SealedText.Read(file) is { } json)
            return TryParse(json, file);
        Log.Warning($"{file} is damaged.");
        return false;
    }

    /// <summary>A newer one may have come with a download. If that is damaged, the one before counts.</summary>
    private void LoadOwn()
    {
        string path = $"configs/{GetName()}";
        if (!Resources.LoadVersions<string>(path).Any(json => TryParse(json, path)))
            throw new InvalidDataException($"The game's configuration {path} is missing or damaged.");
    }

    /// <summary>The text that was read last.</summary>
    protected string Text { get; private set; } = "";

    private bool TryParse(string json, string where)
    {
        try
        {
            ParseJsonData(json);
            Text = json;
            return true;
        }
        catch (Exception error)
        {
            Log.Exception(error, where);
            return false;
        }
    }
}

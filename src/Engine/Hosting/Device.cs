using System.Net.NetworkInformation;
using System.Reflection;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Graphics.Pictures;
using Quarrowfall.Engine.Text;

namespace Quarrowfall.Engine.Hosting;

/// <summary>What the game may know of the machine it runs on.</summary>
public static class Device
{
    private const string IdKey = "device", SecretKey = "secret";
    private const int SecretLength = 32;

    private static readonly Assembly Program = Assembly.GetEntryAssembly() ?? typeof(Device).Assembly;

    private static string? dataFolder;
    private static bool? isNetworkReachable;

    /// <summary>Made once on this device and kept. Others may see it.</summary>
    public static string Id => Kept(IdKey, static () => Guid.NewGuid().ToString("n"));

    /// <summary>
    /// Proves to the game's server that a request comes from this device. It is told to nobody else, and never a part of what others can load.
    /// Without it the player's progress on the server would belong to a stranger, so a second file keeps it too. A server may repeat in a
    /// refusal what it was asked, so the log knows it as soon as anybody has it.
    /// </summary>
    public static string Secret
    {
        get
        {
            string file = Path.Combine(DataFolder, SecretKey);
            string secret = Kept(SecretKey, () => SafeFile.Read(file, ReadSecret, out _) ?? RandomNumberGenerator.GetHexString(SecretLength, lowercase: true));
            if (!File.Exists(file))
                SafeFile.Write(file, Encoding.ASCII.GetBytes(secret));
            PrivateWords.Add(secret);
            return secret;
        }
    }

    public static string Model => RuntimeInformation.OSDescription;

    /// <summary>"Windows", "Mac" or "Linux".</summary>
    public static string Platform { get; } = OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "Mac" : "Linux";

    /// <summary>Whether the game lies in a bundle, as players with Macs get it. Only from there does a Mac know its icon, and bring its window to the front.</summary>
    internal static bool IsInMacBundle { get; } = AppContext.BaseDirectory.Contains(".app/Contents/");

    /// <summary>The language that the system speaks, as "ru-RU" or "de"; empty where it doesn't tell.</summary>
    public static string Language { get; set; } = "";

    /// <summary>The year in whose machines this one would be usual: a measure for how much it can draw.</summary>
    public static int YearClass { get; set; } = GuessYear();

    public static string GameVersion { get; } = Program.GetName().Version!.ToString(3);

    /// <summary>What draws the game: "vulkan" or the like.</summary>
    internal static string Renderer { get; set; } = "no window yet";

    /// <summary>The game and the machine, for the log: "1.4.0+COMMIT, Microsoft Windows 10.0.26100, X64, direct3d11".</summary>
    internal static string Description => $"{Program.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion}, {Model}, {RuntimeInformation.ProcessArchitecture}, {Renderer}";

    /// <summary>Whether there is any network; a server may still be out of reach. Tests can say what they like.</summary>
    public static bool IsNetworkReachable
    {
        get => isNetworkReachable ?? NetworkInterface.GetIsNetworkAvailable();
        set => isNetworkReachable = value;
    }

    /// <summary>How fine the display is; 0 where it isn't known.</summary>
    public static float PixelsAnInch { get; internal set; }

    /// <summary>Where the game keeps what must last.</summary>
    public static string DataFolder => dataFolder ?? throw new InvalidOperationException("No data folder was chosen.");

    /// <summary>Where the game keeps what it can make anew.</summary>
    public static string CacheFolder { get; private set; } = "";

    /// <summary>Where the player keeps his pictures; without a window, or where the system has no such place, a folder among the game's data.</summary>
    public static string PicturesFolder
    {
        get
        {
            string own = GameHost.HasWindow ? Environment.GetFolderPath(Environment.SpecialFolder.MyPictures) : "";
            return Directory.Exists(own) ? own : Directory.CreateDirectory(Path.Combine(DataFolder, "pictures")).FullName;
        }
    }

    /// <summary>The folder in which this user's programs keep their data.</summary>
    public static string UserFolder(string program) =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), program);

    /// <summary>
    /// Chooses where the game's data stand. If nothing can be written there the player is told, and goes on this time with a copy in a temporary
    /// folder. Where there is no room for that either his own serves as it is: he hears of it when the first file can't be saved, and the game
    /// saves there again as soon as it can.
    /// </summary>
    public static void UseDataFolder(string folder)
    {
        Use(folder);
        Exception? error = WhyUnusable(DataFolder);

        // On a full disk the pictures that can be painted anew make room.
        if (error is IOException && PictureCache.MakeRoom())
            error = WhyUnusable(DataFolder);
        if (error is not null && TryUseCopy())
        {
            // The game's folder is chosen before anything else, but the player wants to be told in his language.
            Resources.AddBuiltIn();
            SystemMessage.Show(Localization.Translate("folder_unusable"), $"{error.Message}\n\n{Localization.Translate("folder_unusable_text")}");
        }
        LogFile.Open(DataFolder);
    }

    /// <summary>Takes back an id that the preferences have lost.</summary>
    public static void RestoreId(string id)
    {
        if (id != "")
            Kept(IdKey, () => id);
    }

    /// <summary>Begins under another id, because the one before belongs to somebody else by now.</summary>
    public static void ChangeId()
    {
        Preferences.Delete(IdKey);
        _ = Id;
    }

    /// <summary>Null for a damaged file.</summary>
    private static string? ReadSecret(byte[] content) => content.Length == SecretLength && content.All(static letter => char.IsAsciiHexDigitLower((char)letter)) ? Encoding.ASCII.GetString(content) : null;

    private static string Kept(string key, Func<string> make)
    {
        if (!Preferences.Has(key))
            Preferences.Set(key, make());
        return Preferences.GetText(key);
    }

    private static void Use(string folder)
    {
        dataFolder = Path.GetFullPath(folder);
        CacheFolder = Path.Combine(dataFolder, "cache");
    }

    /// <summary>What keeps the game from writing in a folder, or null.</summary>
    private static Exception? WhyUnusable(string folder)
    {
        string probe = Path.Combine(folder, $"probe-{Environment.ProcessId}");
        try
        {
            Directory.CreateDirectory(Path.Combine(folder, "cache"));

            // Nobody else can open it, so no virus scanner keeps it from being deleted.
            File.Create(probe, 1, FileOptions.DeleteOnClose).Dispose();
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return error;
        }
    }

    /// <summary>False where temporary files have no room either.</summary>
    private static bool TryUseCopy()
    {
        try
        {
            string copy = Directory.CreateTempSubdirectory("quarrowfall-").FullName;
            if (SafeFile.TryCopyAll(DataFolder, copy) && WhyUnusable(copy) is null)
            {
                Use(copy);
                return true;
            }

            // With half of his files the player would be somebody else.
            Directory.Delete(copy, recursive: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"There is no temporary folder: {error.Message}");
        }
        return false;
    }

    private static int GuessYear()
    {
        long memory = GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20;
        return Environment.ProcessorCount <= 2 || memory < 2500 ? 2013 : memory < 6000 ? 2016 : 2020;
    }
}

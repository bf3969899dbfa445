namespace Quarrowfall.Engine.Hosting;

/// <summary>Small values that stay on this device, written at once.</summary>
public static class Preferences
{
    public static bool Has(string key) => false;
    public static int GetInt(string key, int missing = 0) => missing;
    public static float GetFloat(string key, float missing = 0) => missing;
    public static string GetText(string key, string missing = "") => missing;
    public static void Set(string key, int value) { }
    public static void Set(string key, float value) { }
    public static void Set(string key, string value) { }
    public static void Delete(string key) { }
    public static void DeleteAll() { }
}

using System.Buffers;

namespace Quarrowfall.Town.Server;

/// <summary>How values are written into addresses and forms.</summary>
public static class ServerUtils
{
    /// <summary>The server has always got the plus sign as it stands and takes it for a blank; who reads texts back has to know.</summary>
    private static readonly SearchValues<char> Plain =
        SearchValues.Create("ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789'()*+,-.!\"_\u007f");

    /// <summary>Only texts are sent, and no empty ones.</summary>
    public static string BuildQueryString(Table parameters) => string.Join('&', parameters
        .Where(static parameter => parameter.Value is string { Length: > 0 })
        .Select(static parameter => $"{Uri.EscapeDataString((string)parameter.Key)}={Uri.EscapeDataString((string)parameter.Value!)}"));

    /// <summary>For the values of forms; all of them are ASCII.</summary>
    public static string EscapeURL(string text) => string.Concat(text.Select(static letter =>
        Plain.Contains(letter) ? letter.ToString() : letter == ' ' ? "+" : $"%{(int)letter:X2}"));

    /// <summary>A player's state, ready for a form; "empty" stands for none.</summary>
    public static string ToForm(Table? values) => values == null ? "empty=true" : $"state={EscapeURL(StateText.Write(values))}";
}

/*
 * Reads and extends the first column of one tab through the service's web interface, with one
 * HttpClient that carries the token in every request and lives until Dispose. Read leaves out the
 * heading, while Insert counts it as row 0, so the key at index i of Read's answer stands in row i
 * + 1.
 */
using System.Net.Http.Headers;
using System.Net.Http.Json;
using System.Text.Json.Nodes;

namespace Quarrowfall.Operator;

/// <summary>The table in its online service, for somebody who may write into it.</summary>
/// <param name="service">The service's address, with a stroke at its end.</param>
/// <param name="tab">The number of the tab "ByClick".</param>
public sealed class OnlineSheet(Uri service, string id, int tab, string token) : ITermSheet, IDisposable
{
    private const string Range = "ByClick!A2:A";

    private readonly HttpClient client = new() { BaseAddress = service, DefaultRequestHeaders = { Authorization = new AuthenticationHeaderValue("Bearer", token) } };

    private string Address => $"v4/spreadsheets/{Uri.EscapeDataString(id)}";

    public async Task<IReadOnlyList<string>> Read()
    {
        JsonNode? answer = await client.GetFromJsonAsync<JsonNode>($"{Address}/values/{Uri.EscapeDataString(Range)}");
        // A row without cells becomes an empty text instead of being dropped, or all later keys
        // would move up and Insert would get wrong rows. A table without values gives an empty
        // list.
        return [.. (answer?["values"]?.AsArray() ?? []).Select(static row => row is JsonArray { Count: > 0 } cells ? $"{cells[0]}" : "")];
    }

    public async Task Insert(int row, int count, IReadOnlyList<string> keys)
    {
        // The rows must be inserted before the keys are pasted, or the keys would overwrite what
        // stands there. The end is exclusive: row 5 and count 3 make rows 5 to 7, and two keys
        // fill 5 and 6.
        JsonArray requests =
        [
            new JsonObject { ["insertDimension"] = new JsonObject { ["range"] = new JsonObject { ["sheetId"] = tab, ["dimension"] = "ROWS", ["startIndex"] = row, ["endIndex"] = row + count } } },
            .. keys.Select((key, index) => new JsonObject
            {
                ["pasteData"] = new JsonObject { ["coordinate"] = new JsonObject { ["sheetId"] = tab, ["rowIndex"] = row + index, ["columnIndex"] = 0 }, ["data"] = key, ["delimiter"] = "," },
            }),
        ];
        using HttpResponseMessage answer = await client.PostAsJsonAsync($"{Address}:batchUpdate", new JsonObject { ["requests"] = requests });
        answer.EnsureSuccessStatusCode();
    }

    public void Dispose() => client.Dispose();
}

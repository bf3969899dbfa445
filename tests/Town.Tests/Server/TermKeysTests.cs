/*
 * Checks where TermKeys.Send puts new keys in a sheet and which of the sent keys it reports as
 * already there. The theory runs on Sheet, which builds its column from a short text and records
 * the insertion. The other test runs OnlineSheet against a local HTTP server and compares the
 * requests, first the read and then the update.
 */
using System.Text;
using Quarrowfall.Engine.Tests.Net;
using Quarrowfall.Operator;

namespace Quarrowfall.Town.Tests.Server;

public sealed class TermKeysTests
{
    /// <summary>A table with keys in some rows, which notes what is inserted.</summary>
    private sealed class Sheet(int rows, string keys) : ITermSheet
    {
        public string Inserted { get; private set; } = "";

        public Task<IReadOnlyList<string>> Read()
        {
            string[] column = [.. Enumerable.Repeat("", rows)];
            // Each entry is row:key with rows counted from 1, so 5:loc01_a fills index 4; a row
            // beyond the column throws.
            foreach (string[] key in keys.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static key => key.Split(':')))
                column[int.Parse(key[0]) - 1] = key[1];
            return Task.FromResult<IReadOnlyList<string>>(column);
        }

        public Task Insert(int row, int count, IReadOnlyList<string> added)
        {
            Inserted = $"{count} rows at {row}: {string.Join(' ', added)}";
            return Task.CompletedTask;
        }
    }

    /// <summary>
    /// With no loc09 key in 20 rows, the new one lands past the end, at 22. A key that stands twice
    /// counts as known and inserts nothing.
    /// </summary>
    [Theory]
    [InlineData(9, "5:loc01_a 9:loc01_b", "loc01_c loc01_d", "", "3 rows at 11: loc01_c loc01_d")]
    [InlineData(9, "7:loc02_x", "loc02_x loc02_new", "loc02_x", "1 rows at 8: loc02_new")]
    [InlineData(20, "3:loc01_a", "loc09_a", "", "1 rows at 22: loc09_a")]
    [InlineData(9, "5:loc01_a 8:loc01_a", "loc01_a", "loc01_a", "")]
    public async Task NewKeysComeBesideThoseOfTheirPlace(int rows, string keys, string sent, string known, string inserted)
    {
        Sheet sheet = new(rows, keys);
        Assert.Equal(known, string.Join(' ', await TermKeys.Send(sheet, sent.Split(' '))));
        Assert.Equal(inserted, sheet.Inserted);
    }

    [Fact]
    public async Task TheServiceIsAskedInItsOwnWords()
    {
        List<string> asked = [];
        using LocalServer service = new(async context =>
        {
            using StreamReader body = new(context.Request.InputStream);
            asked.Add($"{context.Request.HttpMethod} {context.Request.Url!.AbsolutePath} {context.Request.Headers["Authorization"]} {await body.ReadToEndAsync()}");
            // Both requests get this answer. Rows differ in length, and the empty one still
            // counts, which puts loc01_b in row 3.
            await context.Response.OutputStream.WriteAsync(Encoding.UTF8.GetBytes("""{"values":[["loc01_a"],[],["loc01_b","text"]]}"""));
            context.Response.Close();
        });
        using OnlineSheet sheet = new(new(service.Address), "table", 7, "token");
        Assert.Equal(["loc01_b"], await TermKeys.Send(sheet, ["loc01_b", "loc01_c"]));
        Assert.StartsWith("GET /v4/spreadsheets/table/values/ByClick", asked[0], StringComparison.Ordinal);
        Assert.StartsWith("POST /v4/spreadsheets/table:batchUpdate Bearer token", asked[1], StringComparison.Ordinal);
        // Indexes count from 0 and the end is exclusive: 4 to 5 is one new row, the fifth, and the
        // key is written to that same index.
        Assert.Contains("""{"sheetId":7,"dimension":"ROWS","startIndex":4,"endIndex":5}""", asked[1]);
        Assert.Contains("""{"sheetId":7,"rowIndex":4,"columnIndex":0},"data":"loc01_c""", asked[1]);
    }
}

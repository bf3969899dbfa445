using System.Text;

namespace Quarrowfall.Engine.Text;

/// <summary>
/// The lines of a comma-separated file, whose fields may stand in quotes. .NET's own reader takes a tenth of a second for the game's texts,
/// and whoever starts the game waits for them.
/// </summary>
internal sealed class CsvLines(string content)
{
    private readonly StringBuilder quoted = new();
    private int at;

    /// <summary>The number of the line that was read last; one with quotes may go over several.</summary>
    public int Number { get; private set; }

    private int next = 1;

    /// <summary>The next line that isn't empty, null at the end. Throws a <see cref="FormatException"/> where quotes don't match, and goes on behind that line.</summary>
    public List<string>? Read()
    {
        while (at < content.Length && content[at] is '\r' or '\n')
            EndLine();
        if (at >= content.Length)
            return null;
        Number = next;
        int start = at;
        List<string> fields = [];
        while (true)
        {
            string? field = at < content.Length && content[at] == '"' ? ReadQuoted() : ReadPlain();
            if (field is null)
            {
                (at, next) = (start, Number);
                ReadToLineEnd();
                throw new FormatException("the quotes don't match");
            }
            fields.Add(field);
            if (at >= content.Length || content[at] != ',')
                return fields;
            at++;
        }
    }

    private string ReadPlain()
    {
        int length = content.AsSpan(at).IndexOfAny(",\r\n");
        string field = length < 0 ? content[at..] : content.Substring(at, length);
        at += field.Length;
        return field;
    }

    /// <summary>Null when the quotes don't end, or end before the field does.</summary>
    private string? ReadQuoted()
    {
        quoted.Clear();
        for (at++; at < content.Length; at++)
        {
            if (content[at] == '\n')
                next++;
            if (content[at] != '"')
                quoted.Append(content[at]);
            else if (at + 1 < content.Length && content[at + 1] == '"')
                quoted.Append(content[at++]);
            else
                return ++at == content.Length || content[at] is ',' or '\r' or '\n' ? quoted.ToString() : null;
        }
        return null;
    }

    private void ReadToLineEnd()
    {
        while (at < content.Length && content[at] != '\n')
            at++;
    }

    private void EndLine()
    {
        if (content[at++] == '\n')
            next++;
    }
}

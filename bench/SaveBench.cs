using BenchmarkDotNet.Attributes;
using Quarrowfall.Kit.Numbers;
using Quarrowfall.Kit.Storage;

namespace Quarrowfall.Bench;

/// <summary>The state of a player who has built the whole town, written after each of his actions and read at the start.</summary>
[MemoryDiagnoser]
public class SaveBench
{
    private readonly Table state = [];
    private byte[] message = [];

    [GlobalSetup]
    public void Fill()
    {
        for (int i = 0; i < 150; i++)
            state[$"value-{i}"] = i % 3 == 0 ? new SafeInt(i).ToString() : i % 3 == 1 ? i * 1000 : i * 0.5;
        List<object?> objects = [];
        for (int i = 0; i < 1500; i++)
            objects.Add(new Table { ["id"] = $"b_house{i % 90}", ["x"] = i % 64, ["y"] = i / 64, ["level"] = 3, ["built"] = 1.5e9 + i, ["broken"] = false });
        state["map"] = new Table { ["objects"] = objects };
        state["quests"] = new Table(Enumerable.Range(0, 800).Select(i => KeyValuePair.Create<object, object?>($"{i / 20}q{i % 20}", i % 5)));
        message = BinMsg.Encode(state);
    }

    [Benchmark]
    public byte[] Write() => BinMsg.Encode(state, message.Length);

    [Benchmark]
    public object? Read() => BinMsg.Decode(message);
}

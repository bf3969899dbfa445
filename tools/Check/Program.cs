using Quarrowfall.Check;

List<string> mistakes = [.. Checker.Run()];
mistakes.ForEach(Console.WriteLine);
Console.WriteLine(mistakes.Count == 0 ? "All data files fit together." : $"{mistakes.Count} mistakes");
return mistakes.Count == 0 ? 0 : 1;

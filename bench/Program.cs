using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Running;

// Run by hand: dotnet run -c Release --project bench -- --filter "*"
// Each run builds the whole game once more. A slow machine needs longer for it than the two minutes it would get, and nothing would be measured.
BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args, ManualConfig.Create(DefaultConfig.Instance).WithBuildTimeout(TimeSpan.FromMinutes(15)));

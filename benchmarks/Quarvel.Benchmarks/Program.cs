using BenchmarkDotNet.Running;

// `--filter "*FullField*"` runs one of them; without arguments it asks which.
BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);

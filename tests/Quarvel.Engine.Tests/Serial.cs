using Xunit.Sdk;
using Xunit.v3;

// The engine has one running game at a time.
[assembly: Parallelization(Mode = ParallelMode.None)]

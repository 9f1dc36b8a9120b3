namespace Quarvel.Client.App;

/// Hands out a scheduler whose tasks outlive scenes and screens.
public sealed class MyCommonTiming : PersistentSingleton<MyCommonTiming>
{
    private readonly Scheduler _commonTiming = new();

    public Scheduler GetCommonTiming() => _commonTiming;
}

/*
 * Queues joiners and blanks the slots of leavers, so that a step may call Add or Remove while Run
 * walks the members by index; Tidy applies both when the next Run begins.
 */
namespace Quarvel.Engine;

/// Components in the order in which they run. Who joins during a run waits for the next; who leaves is skipped at once.
internal sealed class StepList(Action<Component> step)
{
    private readonly List<(Component? Component, int Order)> _members = [];
    private readonly List<(Component Component, int Order)> _joining = [];
    private bool _holes;

    public void Add(Component component, int order) => _joining.Add((component, order));

    public void Remove(Component component)
    {
        if (_joining.RemoveAll(j => j.Component == component) > 0) return;
        var at = _members.FindIndex(m => m.Component == component);
        if (at < 0) return;
        // Blanked, not taken out: removal would shift the indexes under a Run in progress.
        _members[at] = default;
        _holes = true;
    }

    public void Run()
    {
        Tidy();
        for (var i = 0; i < _members.Count; i++)
            if (_members[i].Component is { IsStarted: true } component) step(component);
    }

    private void Tidy()
    {
        if (_holes) _members.RemoveAll(m => m.Component is null);
        _holes = false;
        foreach (var (component, order) in _joining)
        {
            // Walks back only past greater orders, so equals keep their order of joining: into 0,
            // 5, 5 a new 3 goes to index 1, a new 5 to index 3.
            var at = _members.Count;
            while (at > 0 && _members[at - 1].Order > order) at--;
            _members.Insert(at, (component, order));
        }
        _joining.Clear();
    }
}

namespace Quarvel.Client.Kit;

public interface IGUIEffect
{
    void OnEffect();
    void OnEffectDone();
}

/// A short movement that marks a change, started with one call.
public class BaseGUIEffect : Component, IGUIEffect
{
    public virtual void OnEffect() { }
    public virtual void OnEffectDone() { }
}

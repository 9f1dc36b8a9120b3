/*
 * Keeps the status effects of one unit, at most one active effect per type. TakeEffect merges or
 * adds, and Update ages the effects, drops the finished ones and rebuilds the unit's ccFlags.
 */
namespace Quarvel.Simulation;

public class EffectController(BaseGameEntity entity)
{
    // Made at the first effect: most units never feel one.
    private List<BaseControlEffect>? listCC;
    /// <summary>
    /// Falls when Update removes a hard effect, not at the moment the effect ends.
    /// </summary>
    private int hardCCCount;
    private bool updateFlag;

    public void TakeEffect(BaseControlEffect newEffectAdded)
    {
        if (GetCC(newEffectAdded.GetEffectType()) is { } active)
        {
            active.OnStackCC(newEffectAdded);
            // The newcomer took hold in its constructor, for example by raising freezeCount, so it
            // must let go or that hold would stay for good.
            newEffectAdded.OnExit();
        }
        else
        {
            (listCC ??= []).Add(newEffectAdded);
            updateFlag = true;
            if (newEffectAdded.IsHardCC())
                hardCCCount++;
        }
        if (hardCCCount > 0)
            entity._fsmController.OnTakeHardCc();
    }

    public BaseControlEffect? GetCC(EVisualEffect ccType)
    {
        // Ended effects stay listed until the next Update, so they are passed over here.
        for (var i = (listCC?.Count ?? 0) - 1; i >= 0; i--)
            if (listCC![i].isActive && listCC[i].GetEffectType() == ccType)
                return listCC[i];
        return null;
    }

    public bool HasHardCcActive() => hardCCCount > 0;

    public bool ContainCC(EVisualEffect type) => GetCC(type) is not null;

    public void Update(float dt)
    {
        if (listCC is null)
            return;
        // Backwards, so that RemoveAt does not make the loop skip an effect.
        for (var i = listCC.Count - 1; i >= 0; i--)
        {
            var effect = listCC[i];
            effect.OnUpdate(dt);
            if (effect.isActive)
                continue;
            if (effect.IsHardCC())
                hardCCCount--;
            listCC.RemoveAt(i);
            updateFlag = true;
        }
        // A new effect therefore reaches ccFlags at the next Update, not inside TakeEffect.
        if (!updateFlag)
            return;
        updateFlag = false;
        entity.ccFlags = 0;
        for (var i = listCC.Count - 1; i >= 0; i--)
            entity.SetCC(listCC[i].GetEffectType(), true);
    }
}

using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Springs open: everybody sees what jumps out, even through the fog. Who is called back just goes.
public class Troop1015ViewController : BaseTroopMeleeViewController
{
    private const float SeenFor = 3;

    public override void DestroyView()
    {
        if (HasFallen)
        {
            CreateDefog(false, SeenFor, cardConfig?.Viewrange ?? 0);
            Burst();
        }
        base.DestroyView();
    }

    /// Then nothing is left that could fall over.
    protected virtual bool GoesToPieces => true;

    protected override void SayFarewell()
    {
        if (!HasFallen || !GoesToPieces) base.SayFarewell();
    }

    protected virtual void Burst()
    {
        EffectCasterSystem.Existing?.Cast(VFXId.Explode_1015, BodyPosition, haveDuration: true);
        PlaySFX(TroopSoundId.Attack);
    }
}

/// The mice that lived in his boots carry on.
public sealed class Troop1027ViewController : Troop1015ViewController
{
    protected override void Burst() => poolService.Spawn("Prefabs/FX/NutcrackerBreaks", null, Position);
}

/// Two halves fly apart, and there is another one.
public sealed class Troop1044ViewController : Troop1015ViewController
{
    protected override void Burst() => poolService.Spawn("Prefabs/FX/DollOpens", null, Position);
}

/// The firework that he carried is still lit.
public sealed class Troop1043ViewController : Troop1015ViewController
{
    private const float timeBombDelay = 1;

    protected override bool GoesToPieces => false;

    protected override void Burst() => EffectCasterSystem.Existing?.CreateDeployProgressBar(IsAlly, Position.AsVector2(), timeBombDelay, false, 0);
}

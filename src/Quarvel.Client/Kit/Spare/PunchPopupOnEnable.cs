/*
 * Plays the punch effect on each enabling, looking the block up once if none was assigned.
 */
namespace Quarvel.Client.Kit;

/// Swells whenever it appears.
public sealed class PunchPopupOnEnable : Component
{
    public PunchScaleBlock? punchScaleBlock;

    protected override void OnEnabled() => (punchScaleBlock ??= Get<PunchScaleBlock>())?.OnEffect();
}

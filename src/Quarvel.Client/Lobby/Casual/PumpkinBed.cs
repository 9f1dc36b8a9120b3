using System.Collections;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

/// The pumpkin in its bed. Each casual win is a can of water.
public sealed class PumpkinBed : Component
{
    private const int Drops = 5;
    private const float TipSeconds = 0.25f, FallSeconds = 0.36f, BetweenDrops = 0.07f, GrowSeconds = 0.5f, HarvestSeconds = 0.45f;

    private static readonly Vector2 Spout = new(196, 1012), Ground = new(244, 860), Root = new(252, 820), Basket = new(566, 860);

    private readonly Image[] _drops = new Image[Drops];
    private Image _pumpkin = null!, _can = null!;

    /// What is shown, or will be when the can is empty; null while nobody looks.
    private int? _wins;

    public void Show(int wins, int most)
    {
        if (_wins == wins) return;
        _wins = wins;
        StopRoutines();
        Rest();
        _pumpkin.Sprite = Pumpkin.Picture(wins, most);
    }

    public void Water(int before, int wins, int most)
    {
        Show(before, most);
        _wins = wins;
        Run(Pour(wins, most));
    }

    /// It jumps into the basket.
    public void Harvest(Action then) => Run(Jump(then));

    protected override void OnDisabled()
    {
        _wins = null;
        Rest();
    }

    private void Rest()
    {
        Tweens.Kill(this);
        (_pumpkin.RectTransform.AnchoredPosition, _pumpkin.Transform.LocalScale) = (Root, Vector3.One);
        _can.Owner.SetActive(false);
        foreach (var drop in _drops) drop.Owner.SetActive(false);
    }

    private IEnumerator Pour(int wins, int most)
    {
        var sounds = GameSingleton.Instance.SoundToolManager;
        yield return Wait.Seconds(0.4f);
        _can.Owner.SetActive(true);
        _can.Transform.LocalAngles = Vector3.Zero;
        _can.Transform.RotateTo(new(0, 0, -38), TipSeconds).Eased(Ease.OutBack).Named(this);
        yield return Wait.Seconds(TipSeconds);
        for (var i = 0; i < Drops; i++)
        {
            var drop = _drops[i];
            drop.Owner.SetActive(true);
            drop.RectTransform.AnchoredPosition = Spout;
            drop.RectTransform.MoveAnchoredTo(Ground + new Vector2((i * 2 % Drops - 2) * 16, 0), FallSeconds).Eased(Ease.InQuad).Named(this).OnComplete(() => drop.Owner.SetActive(false));
            yield return Wait.Seconds(BetweenDrops);
        }
        yield return Wait.Seconds(FallSeconds - BetweenDrops);

        sounds.PlayEffect("mana");
        _pumpkin.Sprite = Pumpkin.Picture(wins, most);
        _pumpkin.Transform.LocalScale = new(0.9f, 0.74f, 1);
        _pumpkin.Transform.ScaleTo(Vector3.One, GrowSeconds).Eased(Ease.OutBack).Named(this);
        _can.Transform.RotateTo(Vector3.Zero, TipSeconds).Named(this);
        yield return Wait.Seconds(GrowSeconds);
        _can.Owner.SetActive(false);
        if (wins < most) yield break;
        sounds.PlayEffect("emote-yeah");
        _pumpkin.Transform.JumpLocalTo(_pumpkin.Transform.LocalPosition, 40, 2, GrowSeconds).Named(this);
    }

    private IEnumerator Jump(Action then)
    {
        GameSingleton.Instance.SoundToolManager.PlayEffect("emote-yeah");
        _pumpkin.Transform.JumpLocalTo(_pumpkin.Transform.LocalPosition + new Vector3(Basket - Root, 0), 170, 1, HarvestSeconds).Named(this);
        _pumpkin.Transform.ScaleTo(0.5f, HarvestSeconds).Eased(Ease.InQuad).Named(this);
        yield return Wait.Seconds(HarvestSeconds);
        then();
        // Behind the pack that opens now nobody sees it come back.
        yield return Wait.Seconds(1);
        Rest();
    }

    internal static PumpkinBed Build(SceneObject screen)
    {
        screen.Picture("Bed", "GUI/Kit/Bed_Garden", 252, 858);
        var bed = screen.Add<PumpkinBed>();
        bed._pumpkin = screen.Picture("Pumpkin", "GUI/CasualMode/Pumpkin_0", Root.X, Root.Y, new(250, 250));
        // It grows out of the ground.
        bed._pumpkin.RectTransform.Pivot = new(0.5f, 0.164f);
        for (var i = 0; i < Drops; i++)
        {
            bed._drops[i] = screen.Picture("Drop", "GUI/Kit/Glow", Spout.X, Spout.Y, new(50, 66));
            bed._drops[i].Color = Color.Hex("#7FDCFF");
        }
        bed._can = screen.Icon("WateringCan", 132, 1020, 150);
        bed.Rest();
        return bed;
    }
}

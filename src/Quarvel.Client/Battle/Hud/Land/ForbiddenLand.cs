using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Lies dark over all land where the chosen card can't be played.
public sealed class ForbiddenLand : Component
{
    private const byte Darkness = 120;
    private const int Never = -1;
    private const float FadeSeconds = 0.15f;

    /// In cells: where one looks how much of the land is open.
    private static readonly Vector2[] Around = [.. from x in Steps from y in Steps select new Vector2(x, y)];

    private static float[] Steps => [-1.5f, -0.5f, 0.5f, 1.5f];

    public SpriteRenderer shade = null!;

    private readonly Bag _disposable = new();
    private CardConfigData? chosen;
    private Texture? texture;
    private int painted;

    protected override void OnStart()
    {
        MessageBus.Subscribe<CardSenderData>(sender => Show(sender.cardConfigData)).AddTo(_disposable);
        MessageBus.Subscribe<ChooseCardData>(choice =>
        {
            if (!choice.isSelected) Show(null);
        }).AddTo(_disposable);
        shade.Color = Color.Clear;
    }

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        texture?.Dispose();
    }

    /// Buildings come and fall while a card is held.
    protected override void OnUpdate()
    {
        if (chosen is null || Contexts.sharedInstance.game.battlefield.value is not { } field || painted == field.LandChanges) return;
        painted = field.LandChanges;
        Paint(chosen, field);
    }

    private void Show(CardConfigData? card)
    {
        var isBound = card is { TROOPTYPE: not (TroopType.Spell or TroopType.HeroSkill) };
        if (isBound == chosen is not null && card == chosen) return;
        chosen = isBound ? card : null;
        painted = Never;
        Tweens.Kill(shade);
        shade.FadeTo(isBound ? 1 : 0, FadeSeconds);
    }

    /// One pixel a cell, and a clear one around them. At the rings around the buildings half of the land nearby is forbidden: there the shade begins, softly.
    private void Paint(CardConfigData card, BattleFieldManager field)
    {
        var (wide, high) = (field.Cells.GetLength(0), field.Cells.GetLength(1));
        if (wide == 0 || GameSingleton.Instance.GameConfigManager.GetDeployRuleConfigsData(card.Id)?.DEPLOYRULES is not { } rule) return;
        var (first, last) = (field.Cells[0, 0].Center.AsVector2(), field.Cells[wide - 1, high - 1].Center.AsVector2());
        var (row, column, cellSize) = (wide + 2, high + 2, (last - first) / new Vector2(wide - 1, high - 1));
        var pixels = new byte[row * column * 4];
        foreach (var cell in field.Cells)
        {
            var forbidden = 0;
            foreach (var aside in Around)
                if (!field.IsOpen(cell.Center.AsVector2() + aside * cellSize, BattleSetup.Now.Team, rule)) forbidden++;
            pixels[((high - cell.y) * row + cell.x + 1) * 4 + 3] = (byte)(Darkness * Math.Max(0, 2 * forbidden - Around.Length) / Around.Length);
        }
        var old = texture;
        texture = new(row, column, pixels);
        (shade.Sprite, shade.Size) = (new(texture, 1), cellSize * new Vector2(row, column));
        shade.Transform.Position = new((first + last) / 2, 0);
        old?.Dispose();
    }
}

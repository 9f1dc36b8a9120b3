using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Lies dark over all land where the chosen card can't be played.
public sealed class ForbiddenLand : Component
{
    private const byte Darkness = 120;
    private const float FadeSeconds = 0.15f, LookAgain = 0.4f;

    public SpriteRenderer shade = null!;

    private readonly Bag _disposable = new();
    private CardConfigData? chosen;
    private Texture? texture;
    private float untilNextLook;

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
        if (chosen is null || (untilNextLook -= Time.Delta) > 0) return;
        untilNextLook = LookAgain;
        Paint(chosen);
    }

    private void Show(CardConfigData? card)
    {
        var isBound = card is { TROOPTYPE: not (TroopType.Spell or TroopType.HeroSkill) };
        if (isBound == chosen is not null && card == chosen) return;
        chosen = isBound ? card : null;
        untilNextLook = 0;
        Tweens.Kill(shade);
        shade.FadeTo(isBound ? 1 : 0, FadeSeconds);
    }

    /// One pixel a cell, and a clear one around them: drawn large, all edges are soft.
    private void Paint(CardConfigData card)
    {
        var field = Contexts.sharedInstance.game.battlefield.value;
        var (wide, high) = (field.Cells.GetLength(0), field.Cells.GetLength(1));
        if (wide == 0 || GameSingleton.Instance.GameConfigManager.GetDeployRuleConfigsData(card.Id)?.DEPLOYRULES is not { } rule) return;
        var (row, column) = (wide + 2, high + 2);
        var pixels = new byte[row * column * 4];
        foreach (var cell in field.Cells)
            if (!BattleFieldManager.IsCellValid(cell, BattleSetup.Now.Team, rule)) pixels[((high - cell.y) * row + cell.x + 1) * 4 + 3] = Darkness;
        var (first, last, old) = (field.Cells[0, 0].Center, field.Cells[wide - 1, high - 1].Center, texture);
        texture = new(row, column, pixels);
        var cellSize = new Vector2(last.X - first.X, last.Y - first.Y) / new Vector2(wide - 1, high - 1);
        (shade.Sprite, shade.Size) = (new(texture, 1), cellSize * new Vector2(row, column));
        shade.Transform.Position = (first + last) / 2;
        old?.Dispose();
    }
}

using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Lies dark over all land where the chosen card can't be played.
public sealed class ForbiddenLand : Component
{
    private const byte Darkness = 120;
    private const int Never = -1;
    private const float FadeSeconds = 0.15f;

    /// So many corners of cells, each way, tell how dark a cell is.
    private const int Near = 4;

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
        var isForbidden = new bool[wide + Near - 1, high + Near - 1];
        for (var x = 0; x < wide + Near - 1; x++)
            for (var y = 0; y < high + Near - 1; y++)
                isForbidden[x, y] = !field.IsOpen(first + new Vector2(x - 1.5f, y - 1.5f) * cellSize, BattleSetup.Now.Team, rule);
        var pixels = new byte[row * column * 4];
        foreach (var cell in field.Cells)
        {
            var forbidden = 0;
            for (var corner = 0; corner < Near * Near; corner++)
                if (isForbidden[cell.x + corner % Near, cell.y + corner / Near]) forbidden++;
            pixels[((high - cell.y) * row + cell.x + 1) * 4 + 3] = (byte)(Darkness * Math.Max(0, 2 * forbidden - Near * Near) / (Near * Near));
        }
        var old = texture;
        texture = new(row, column, pixels);
        (shade.Sprite, shade.Size) = (new(texture, 1), cellSize * new Vector2(row, column));
        shade.Transform.Position = new((first + last) / 2, 0);
        old?.Dispose();
    }
}

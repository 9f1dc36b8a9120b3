using System.Numerics;

namespace Quarvel.Client.Battle;

/// How often a workshop can still send somebody out: a cell each.
public sealed class SpawnSummonBarController : Component
{
    private const float baseCellSizeY = 0.08f;

    /// From left to right; as many as a workshop can ever need.
    public List<SummonBarItem> listSummonBarItems = [];

    public void Init(HpBarType type, Transform target, Vector2 healthBarLocalPosition, int totalUnit, bool isAlly)
    {
        SetBarTransform(type, target, healthBarLocalPosition, totalUnit);
        SetBarLayer(isAlly);
    }

    public void SetBarTransform(HpBarType type, Transform target, Vector2 healthBarLocalPosition, int totalUnit)
    {
        Transform.Position = BarPlace.Under(type, target, healthBarLocalPosition, baseCellSizeY);
        ReArrange(totalUnit, GameplayGeneralVariables.GetHpBarValue(type));
    }

    public void SetBarLayer(bool isAlly) => BarPlace.Hide(Owner, isAlly);

    public void ReArrange(int numberOfUnit, float totalCellSizeX)
    {
        var wide = totalCellSizeX / Math.Max(1, numberOfUnit);
        for (var i = 0; i < listSummonBarItems.Count; i++)
        {
            var cell = listSummonBarItems[i];
            cell.Show(i < numberOfUnit);
            if (i >= numberOfUnit) continue;
            cell.SetStatus(true);
            cell.Transform.LocalPosition = new(wide * (i + 0.5f), 0, 0);
            cell.SetSize(new(wide, baseCellSizeY));
        }
    }

    public void OnChange(int unitRemaining)
    {
        for (var i = 0; i < listSummonBarItems.Count; i++)
            if (listSummonBarItems[i].IsEnable()) listSummonBarItems[i].SetStatus(i < unitRemaining);
    }

    public void ReturnPool() => Pool.Recycle(Owner);
}

public sealed class SummonBarItem : Component
{
    public SpriteRenderer statusImage = null!;
    public Sprite? grayStatus, greenStatus;

    public void Show(bool isEnable) => Owner.SetActive(isEnable);
    public void SetSize(Vector2 newSize) => statusImage.Size = newSize;
    public bool IsEnable() => Owner.ActiveSelf;
    public void SetStatus(bool isOn) => statusImage.Sprite = isOn ? greenStatus : grayStatus;
}

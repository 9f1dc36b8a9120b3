namespace Quarvel.Client.Battle;

/// How much of a player's hall still stands.
public sealed class PlayerHealthInfor : Component
{
    public Label healthText = null!;
    public Image bar = null!;

    public void Init(float currentHealth)
    {
        if (currentHealth < BattleConfigs.minHpPercent) currentHealth = 0;
        healthText.Text = $"{currentHealth:0.0%}";
        bar.FillAmount = currentHealth;
    }

    public void Pulse() => Transform.PunchScale(new(0.12f), 0.4f, 2, 0.3f);
}

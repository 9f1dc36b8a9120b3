namespace Quarvel.Simulation;

public class CooldownCardData
{
    private readonly float _maxCooldownTime;
    private readonly float _initCoolDownTime;
    private float _cooldownTime;

    public CooldownCardData(int cardIndex, float maxCooldownTime, float initCoolDownTime)
    {
        CardIndex = cardIndex;
        _maxCooldownTime = maxCooldownTime;
        _cooldownTime = _initCoolDownTime = initCoolDownTime;
    }

    public int CardIndex { get; }

    /// Still in the first cooldown of the battle, which has a length of its own.
    public bool InitPhase { get; private set; } = true;

    public bool RunCooldown { get; set; } = true;

    public void OnUpdate(float seconds)
    {
        if (!RunCooldown)
            return;
        if (_cooldownTime <= 0)
            InitPhase = false;
        else
            _cooldownTime -= seconds;
    }

    public void SetCoolDownTime() => _cooldownTime = _maxCooldownTime;

    public float GetCooldownTime() => _cooldownTime;

    public bool IsCooldown() => RunCooldown && _cooldownTime > 0;

    public float GetCooldownPercent() => _cooldownTime / (InitPhase ? _initCoolDownTime : _maxCooldownTime);
}

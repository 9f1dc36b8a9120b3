using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// The row of flames above the hand: the mana that is left after everything on its way.
public sealed class UiMana : Component
{
    private const int maxUnit = 10;

    // Pieces of the template
    public List<UIManaUnit> manaFillBarList = [];
    public Label manaValueText = null!;
    public SceneObject manaBoostFx = null!;
    public SceneObject manaDoubleBoostFx = null!;
    public SceneObject fxFullFill = null!;
    public UiManaStroke UiManaStroke = null!;
    public DummyManaSlider dummyManaSlider = null!;

    private readonly Bag _disposable = new();
    private ManaOutputProfile currentManaprofile = new();
    private int _currentValue, _currentMaxValue, numberOfUnit;

    protected override void OnCreated()
    {
        MessageBus.Subscribe<GameplayPhaseData>(OnEventPhaseChangeReceiver).AddTo(_disposable);
        MessageBus.Subscribe<ChooseCardData>(OnChooseCardData).AddTo(_disposable);
        MessageBus.Subscribe<OnClientManaValueUpdated>(OnClientManaValueUpdated).AddTo(_disposable);
    }

    protected override void OnStart()
    {
        var game = Contexts.sharedInstance.game;
        UseProfile((int)GameTime.GetCurrentGamePhase(game.hasGameFrame ? game.gameFrame.value : 0));
        UiManaStroke.HideAll();
        UpdateManaBar();
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    public void OnEventPhaseChangeReceiver(GameplayPhaseData data)
    {
        if (data.currentPhase > GamePhases.Burndown) return;
        UseProfile((int)data.currentPhase);
        if (data.currentPhase == GamePhases.Burndown) return;
        manaBoostFx.SetActive(data.currentPhase == GamePhases.MidGame);
        manaDoubleBoostFx.SetActive(data.currentPhase == GamePhases.LateGame);
    }

    public void OnChooseCardData(ChooseCardData chosen) => UiManaStroke.Init(chosen.isSelected, chosen.manaCost);

    public void OnClientManaValueUpdated(OnClientManaValueUpdated update) => UpdateClientMana(update.manaValue);

    public void UpdateClientMana(int value)
    {
        if (value != _currentValue)
        {
            _currentValue = value;
            UpdateManaBar();
            manaValueText.Text = value.ToString();
        }
        dummyManaSlider.Show(_currentValue, _currentMaxValue);
    }

    public void UpdateManaBar()
    {
        numberOfUnit = _currentMaxValue > 0 ? Math.Min(maxUnit, maxUnit * _currentValue / _currentMaxValue) : 0;
        for (var i = 0; i < manaFillBarList.Count; i++)
        {
            var unit = manaFillBarList[i];
            unit.ShowUnitFillBar(i < numberOfUnit);
            if (i == numberOfUnit) unit.StartProgressBar(currentManaprofile.manaOutputDelay);
            if (numberOfUnit < maxUnit) unit.ShowUnitProgressBar(i == numberOfUnit);
        }
        fxFullFill.SetActive(numberOfUnit == maxUnit);
    }

    private void UseProfile(int phase)
    {
        currentManaprofile = GameSingleton.Instance.GameConfigManager.GetManaOutputProfile(phase);
        _currentMaxValue = currentManaprofile.maxMana;
    }
}

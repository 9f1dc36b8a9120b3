/*
 * Checks and takes a card's cost from a team's mana, adds mana up to the current phase's maximum,
 * and moves to the next phase as battle time passes.
 */
namespace Quarvel.Simulation;

public partial class BattleSimulator
{
    public bool ValidateManaCost(int teamId, int manaCost, int troopCount) =>
        _playerResourceses[teamId].Mana - manaCost * troopCount >= 0;

    /// A card costs the same however many units it brings.
    public void ComsumeMana(int teamId, int manaCost, int troopCount) => _playerResourceses[teamId].Mana -= manaCost;

    public void AddMana(int teamId, float value)
    {
        if (value > 0)
            _playerResourceses[teamId].Mana = Math.Min(_playerResourceses[teamId].Mana + value, curManaOutputProfile.maxMana);
    }

    /// <summary>
    /// Moves on by one phase at most per frame, and the last phase stays; each profile's phaseId
    /// has to equal its index in manaOutputProfiles.
    /// </summary>
    private void AdvanceManaPhase()
    {
        var next = curManaOutputProfile.phaseId + 1;
        if (GetBattleTimeElapsedInSecond() >= curManaOutputProfile.nextStartPhaseTime && next < ConfigManager.manaOutputProfiles.Length)
            curManaOutputProfile = ConfigManager.manaOutputProfiles[next];
    }
}

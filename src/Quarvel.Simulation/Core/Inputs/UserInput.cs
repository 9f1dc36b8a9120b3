/*
 * Carries an input's kind and team; without arguments it is None for team 0.
 */
namespace Quarvel.Simulation;

public class UserInput(UserInputType inputType, int teamId)
{
    public UserInputType InputType { get; set; } = inputType;
    public int TeamId { get; set; } = teamId;

    public UserInput() : this(UserInputType.None, 0)
    {
    }
}

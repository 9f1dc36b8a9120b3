/*
 * Names the means of payment that a special offer carries in CURRENCYTYPE; None is 0 and so the
 * value of an unset field.
 */
namespace Quarvel.Simulation;

public enum CurrencyType
{
    None,
    Gold,
    Gem,
    IAP,
    Key,
    Trophy,
}

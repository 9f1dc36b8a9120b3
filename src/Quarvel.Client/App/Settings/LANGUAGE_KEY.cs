namespace Quarvel.Client.App;

/// The languages of the text sheet, by the number that is stored.
public enum LANGUAGE_KEY
{
    EN,
    VI,
    PT,
    PTBR,
    KO,
    RU,
    ESES,
    FR,
    ID,
    JP,
}

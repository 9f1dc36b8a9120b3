namespace Quarvel.Protocol;

/// Why the server refused; the low byte of an error answer's return code.
public enum ErrorCode : byte
{
    Ok,
    InvalidParameters,
    NameIsExist,
    RequestNotImplement,
    PlayerInvalid,
    TableCancel,
    NameError,
    OpenSlot,
    UpgradeCard,
    BuyGold,
    LinkedAcc,
    LinkedAccSameId,
    IdError,
    CheckNewUser,
    LoginOtherDevice,
    ChangeName,
    BuyDailyDeal,
    IdTokenFail = 18,
    VerifyTokenFail,
    FreeSpinFailed,
    InsufficientGem,
    RoadMap,
    BuyQuest,
    Mail,
    TooManyRequest,
    TooManyFriend,
    SameRequest,
    IsFriend,
    ChallengeOffline,
    UserNotFound,
    UserInBattle,
    InvalidRequest,
    SeasonReset,
    BuyOffer,
    DailyDeal,

    /// The disk is full, or the database away.
    NothingStored,
}

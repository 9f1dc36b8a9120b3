/*
 * Carries the sign-in exchange. Bus messages set off the requests for login data, account links,
 * names, country and hero, and OnAnswer sends each reply to its handler by operation code.
 * PayingConnector sees each answer first and settles what was waiting for it before OnAnswer runs.
 * What the server tells unasked comes in through OnEvent instead.
 */
using Quarvel.Client.App;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Online;

/// Takes a new link to a player who is signed in: versions, sheets, account.
public sealed partial class LoginConnector : PayingConnector
{
    private readonly Scheduler timing = MyCommonTiming.Instance.GetCommonTiming();

    public LoginConnector(TCPServer server) : base(server)
    {
        MessageBus.Subscribe<OnSendUserLoginData>(_ => SendUserLoginData()).AddTo(_disposable);
        MessageBus.Subscribe<LinkAccountData>(LinkAccount).AddTo(_disposable);
        MessageBus.Subscribe<ChangeNameData>(ChangeName).AddTo(_disposable);
        MessageBus.Subscribe<OnRegionSettingChange>(_ => SendCountry()).AddTo(_disposable);
        MessageBus.Subscribe<PickHeroEvent>(PickHero).AddTo(_disposable);
    }

    public override bool Sends(OperationsCode code) => code is OperationsCode.ConfigVersion or OperationsCode.Config;

    protected override void OnAnswer(Message response)
    {
        switch (response.Operation)
        {
            case OperationsCode.ConfigVersion: CheckVersions(response); break;
            // Handed to the scheduler and not finished in place, so code after this switch must
            // not count on the sheets being there.
            case OperationsCode.Config: timing.Run(TakeSheets(response)); break;
            // Must stand above the plain Login case, or it would never be reached. With the test
            // flag on, the answer is logged and dropped and LoginComplete does not run.
            case OperationsCode.Login when TestConfig.Instance.TestConnectionSuck: LogMessage.Log("TEST 1: connection suck, cant get any login response from server!"); break;
            case OperationsCode.Login: LoginComplete(response); break;
            case OperationsCode.ChangeName: OnNameChanged(); break;
            case OperationsCode.LinkAccountSocial or OperationsCode.LinkAccountGamesService: OnLinked(); break;
            case OperationsCode.LinkAccountFail: OfferSwitch(response); break;
            case OperationsCode.TutorialOperation: CheckHero(response); break;
        }
    }

    public override void OnEvent(Message eventData)
    {
        switch (eventData.Event)
        {
            case EventCode.LevelUp: OnLevelUp(eventData); break;
            case EventCode.UserLevel: OnUserLevel(eventData); break;
            case EventCode.Maintenance: OnMaintenance(eventData); break;
        }
    }
}

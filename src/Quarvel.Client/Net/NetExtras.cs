using Quarvel.Client.App;

namespace Quarvel.Client.Net;

/// What this room adds to the hubs that everybody uses.
public static class NetExtras
{
    extension(GameSingleton game)
    {
        public TutorialManager TutorialManager => Run.Get<TutorialManager>();
    }
}

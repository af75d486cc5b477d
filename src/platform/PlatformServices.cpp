/*
 * Builds the platform side of the game and hands SDKManager its ordered start-up steps.
 * StartPlatform creates the singletons and hangs the components on one scene object; LocalService
 * is both such a component and the second step. Accounts passes what the saves ask on to the
 * account services and to DiamondServiceManager. It fetches the balance at logins until one fetch
 * has succeeded, and a routine of its own goes on asking while the game runs.
 */
#include "platform/PlatformServices.h"

#include "data/common/AppEventManager.h"
#include "framework/TimeUtils.h"
#include "framework/net/ServiceChoice.h"
#include "persistence/RecordManager.h"
#include "platform/LocalNotificationManager.h"
#include "platform/LocalService.h"
#include "platform/SaveCopies.h"
#include "platform/account/AccountServiceManager.h"
#include "platform/account/ThirdAccountManager.h"
#include "platform/ads/BannerAdManager.h"
#include "platform/ads/RewardVideoAdManager.h"
#include "platform/ads/SDKAdMediation.h"
#include "platform/events/AppEventDispatcherTavo.h"
#include "platform/start/SDKAntiAddiction.h"
#include "platform/start/SDKAutoLogin.h"
#include "platform/start/SDKCheckChineseIp.h"
#include "platform/start/SDKCheckVersion.h"
#include "platform/start/SDKConfigRecruit.h"
#include "platform/start/SDKConfigUploadLog.h"
#include "platform/start/SDKGlobalInfo.h"
#include "platform/start/SDKIDFA.h"
#include "platform/start/SDKLocation.h"
#include "platform/start/SDKManager.h"
#include "platform/start/SDKOnlineTick.h"
#include "platform/start/SDKRequestPrivacy.h"
#include "platform/start/SDKRequireNetwork.h"
#include "platform/start/SDKThirdPart.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "platform/wallet/DiamondServiceServer.h"
#include "platform/wallet/IAPManager.h"

namespace Kickvale {

namespace {

// SDKGlobalInfo alone may take 40 seconds, SDKCheckChineseIp a minute.
constexpr float LongestStart = 120;

// Answers what the saves ask about the player's account.
class Accounts : public engine::Component, public PlatformPort {
public:
    std::string GetAccountId() override { return AccountServiceManager::Instance().Local().AccountId(); }

    std::optional<BoundAccount> GetBoundAccount() override {
        auto binding = ThirdAccountManager::GetBinding(ThirdAccountManager::GetLastBindThirdType());
        if (!binding) return {};
        return BoundAccount{binding->user.name, binding->user.info};
    }

    // An account's first login opens its wallet.
    void OnNewLogin(const std::string& accountId, bool firstLogin) override {
        AppEventManager::OnNewLogin(accountId, firstLogin);
        Start(DiamondServiceManager::Instance().CheckDiamondReplace());
        if (RecordManager::Instance().DiamondHasSynced()) return;
        GetDiamond([](int error) {
            // With any other error the flag stays unset, so the next login asks again.
            if (error == DiamondServiceManager::Error::Succ) RecordManager::Instance().SaveDiamondHasSynced();
        });
    }
    void OnNewRegister(const std::string& accountId) override { AppEventManager::OnNewRegister(accountId); }

    void GetDiamond(std::function<void(int)> done) override { DiamondServiceManager::Instance().Get(std::move(done)); }

protected:
    void OnCreate() override { Start(AskForDiamonds()); }

private:
    // Asks for the balance on every new day, which brings diamonds, also when the game runs past midnight. Asks again until
    // it is known: on a full disk the service cannot tell it. While no service runs there is nobody to ask.
    static engine::Routine<> AskForDiamonds() {
        constexpr int OftenEnough = 10; // seconds
        DiamondServiceManager& wallet = DiamondServiceManager::Instance();
        for (int64_t last = Tavo::TimeUtils::TimeOfToday();;) {
            co_await engine::Seconds(OftenEnough);
            // This comes before the days are compared, so `last` keeps the old day: if midnight
            // passes while no service runs, the first round with a service still notices it.
            if (Tavo::ServiceChoice::Backend("").empty()) continue;
            int64_t today = Tavo::TimeUtils::TimeOfToday();
            // The exchange stores today in any case, so a new day counts once. With `last` on day
            // 5 and today day 6 it returns 5, which differs, and the balance is fetched. Ten
            // seconds later it returns 6, and only an unknown balance leads to another fetch.
            if (std::exchange(last, today) != today || !wallet.IsKnown()) wallet.Get();
        }
    }
};

} // namespace

void StartPlatform() {
    engine::SceneObject& services = engine::SceneObject::Create("platform");
    LocalService& service = services.Add<LocalService>();
    AccountServiceManager::Instance();
    AppEventManager::Instance().AddDispatcher(std::make_unique<AppEventDispatcherTavo>());
    DiamondServiceServer::Instance();
    IAPManager::Instance();
    services.Add<Accounts>();
    services.Add<LocalNotificationManager>();
    services.Add<SaveCopies>();

    // Each step may rely on those before it.
    SDKManager& start = services.Add<SDKManager>();
    SDKThirdPart& others = services.Add<SDKThirdPart>();
    // The two slow steps can take 40 + 60 = 100 seconds together, which leaves 20 for the others.
    start.timeout = LongestStart;
    // The order in the braces is the order of the steps, and the language also evaluates it from
    // left to right, so the components are created in this order. `service` and `others` exist
    // already and just take their places.
    start.tasks = {&services.Add<SDKRequestPrivacy>(), &service,
                   &services.Add<SDKRequireNetwork>(), &services.Add<SDKGlobalInfo>(),
                   &services.Add<SDKCheckVersion>(),   &services.Add<SDKCheckChineseIp>(),
                   &services.Add<SDKAutoLogin>(),      &services.Add<SDKAntiAddiction>(),
                   &services.Add<SDKIDFA>(),           &services.Add<SDKLocation>(),
                   &services.Add<SDKOnlineTick>(),     &services.Add<RewardVideoAdManager>(),
                   &services.Add<BannerAdManager>(),   &others};
    // The list above holds a pointer to `others`, so what is added to it now still belongs to the
    // last step.
    others.AddThirdPartSDK(services.Add<SDKConfigRecruit>());
    others.AddThirdPartSDK(services.Add<SDKConfigUploadLog>());
    others.AddThirdPartSDK(services.Add<SDKAdMediation>());
}

} // namespace Kickvale

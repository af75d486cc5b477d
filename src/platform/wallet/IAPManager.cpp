#include "platform/wallet/IAPManager.h"

#include "data/common/ScreenProperties.h"
#include "data/common/Tips.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "framework/Codecs.h"
#include "framework/EventManager.h"
#include "persistence/RecordManager.h"
#include "persistence/SaveFolder.h"
#include "platform/Ports.h"
#include "platform/wallet/DiamondServiceManager.h"

namespace Kickvale {

using engine::Routine;
using Tavo::EventManager;

namespace {

constexpr const char* OperationNames[] = {
    // clang-format off
    "SKILL_EXP_DOUBLE", "SKILL_SPEED_UP", "EXP_MEDICINE_BOUGHT_LOW", "EXP_MEDICINE_BOUGHT_MEDIUM",
    "EXP_MEDICINE_BOUGHT_HIGH", "EXP_COUNT_ADD", "EXP_UPGRADE_MEDIUM", "EXP_UPGRADE_HIGH", "TREATMENT",
    "ADVOCATE_LOW", "ADVOCATE_MEDIUM", "ADVOCATE_HIGH", "COACH_POWER", "USER_POWER", "SEASON_CD",
    "VERSUS_REFRESH_SCOUT", "VERSUS_SPONSOR", "BEGIN_SKILL_SPEED_UP"
    // clang-format on
};
static_assert(std::size(OperationNames) == static_cast<size_t>(IAPOperation::_Max));

constexpr double _delay = 0.5;     // seconds before the wait panel opens
constexpr double DiskPatience = 3; // seconds

std::string GetOperationId(IAPOperation operation) {
    return fmt::format("{}_{}", OperationNames[static_cast<size_t>(operation)], Tavo::CodecUtils::NewGuid());
}

// The purchases that were sent and not yet delivered. They lie with the saves: what is bought and the end of its
// purchase are written together.
class Journal {
public:
    static std::string Find(IAPOperation operation) {
        Content content = Read();
        const std::string* id = Tavo::Find(content.operationDic, static_cast<int>(operation));
        return id ? *id : "";
    }
    static void Set(IAPOperation operation, const std::string& id) {
        Content content = Read();
        if (id.empty()) content.operationDic.erase(static_cast<int>(operation));
        else content.operationDic[static_cast<int>(operation)] = id;
        RecordLogic::SaveData("", File, content);
    }

    static Routine<bool> IsOnDisk() {
        double end = engine::Clock::RealTime() + DiskPatience;
        while (!SaveFolder::Instance().IsFlushed()) {
            if (engine::Clock::RealTime() > end) co_return false;
            co_await engine::NextFrame();
        }
        co_return true;
    }

private:
    static constexpr const char* File = "operate_ids";

    struct Content {
        std::string accountId;
        Tavo::OrderedMap<int, std::string> operationDic;

        void Describe(auto& record) { record(0, accountId)(1, operationDic); }
    };

    // Another account knows nothing of these purchases.
    static Content Read() {
        std::string account = RecordManager::Instance().GetAccountId();
        try {
            auto content = RecordLogic::GetData<Content>("", File);
            if (content && content->accountId == account) return *content;
        } catch (const std::exception& error) {
            engine::LogError("The open purchases cannot be read: {}", error.what());
        }
        return {account, {}};
    }
};

} // namespace

void IAPManager::Buy(IAPOperation operation, int cost, std::function<void()> success, std::function<void()> failed) {
    _purchases.Start(Purchase(operation, cost, std::move(success), std::move(failed)));
}

void IAPManager::GiveBack(IAPOperation operation, int cost) {
    DiamondServiceManager::Instance().Add(static_cast<int>(operation), Journal::Find(operation) + "_BACK", cost);
    if (GamePort* game = GamePort::Find()) game->OnDiamondsSpent(-cost);
}

void IAPManager::LeaveCareer() {
    _purchases.End();
    if (!std::exchange(_running, {}).empty())
        EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::NetworkDelayUI);
}

Routine<> IAPManager::Purchase(IAPOperation operation, int cost, std::function<void()> success,
                               std::function<void()> failed) {
    int career = RecordManager::Instance().RecordId;
    co_await engine::NextFrame(); // nobody expects an answer before his question has ended
    bool isPaid = false;
    if (cost > 0 && _running.insert(operation).second) {
        isPaid = co_await Pay(operation, cost);
        _running.erase(operation);
    }
    if (!isPaid) {
        if (failed) failed();
        co_return;
    }
    while (AutoSave::IsHeld()) co_await engine::NextFrame(); // a turn that is interrupted is lost, and this would be too
    // Whoever has left the career meanwhile gets it with his next purchase.
    if (career != RecordManager::Instance().RecordId) co_return;
    if (success) success();
    if (GamePort* game = GamePort::Find()) game->OnDiamondsSpent(cost);
    Journal::Set(operation, "");
    RecordManager::Instance().SaveRecord();
}

Routine<bool> IAPManager::Pay(IAPOperation operation, int cost) {
    using Error = DiamondServiceManager::Error;
    const DiamondServiceManager& wallet = DiamondServiceManager::Instance();
    std::string id = Journal::Find(operation);
    bool isNew = id.empty();
    if (isNew && wallet.IsKnown() && !wallet.CanCost(cost)) {
        ErrorTips::DiamondNotEnoughError();
        co_return false;
    }
    if (isNew) Journal::Set(operation, id = GetOperationId(operation));
    if (!co_await Journal::IsOnDisk()) co_return false; // he has heard that nothing can be saved

    int error = co_await Charge(id, operation, cost);
    if (error == Error::NoEnougnDiamond) {
        if (isNew) Journal::Set(operation, ""); // an older one may have been paid, for less
        ErrorTips::DiamondNotEnoughError();
    } else if (error != Error::Succ) {
        ErrorTips::Show(LangID::ErrorNetWork);
    }
    co_return error == Error::Succ;
}

Routine<int> IAPManager::Charge(std::string operationId, IAPOperation operation, int cost) {
    engine::RoutineId panel = _purchases.Start(PrepareShowNetworkDelayUI());
    int error = co_await DiamondServiceManager::Instance().Cost(operationId, cost, static_cast<int>(operation));
    if (_purchases.IsRunning(panel)) _purchases.Stop(panel);
    else EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::NetworkDelayUI);
    co_return error;
}

Routine<> IAPManager::PrepareShowNetworkDelayUI() {
    co_await engine::Seconds(_delay);
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::NetworkDelayUI, NetworkDelayProperties{false, true});
}

} // namespace Kickvale

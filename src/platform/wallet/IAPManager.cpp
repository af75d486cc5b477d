#include "platform/wallet/IAPManager.h"

#include "data/common/ScreenProperties.h"
#include "data/common/Tips.h"
#include "data/constants/IAPConst.h"
#include "data/constants/LangID.h"
#include "engine/Log.h"
#include "framework/Codecs.h"
#include "framework/Waiting.h"
#include "persistence/RecordManager.h"
#include "persistence/SaveFolder.h"
#include "platform/Ports.h"
#include "platform/wallet/DiamondServiceManager.h"

namespace Kickvale {

using engine::Routine;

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

constexpr double _delay = 0.5; // seconds before the wait panel opens

std::string GetOperationId(IAPOperation operation) {
    return fmt::format("{}_{}", OperationNames[static_cast<size_t>(operation)], Tavo::CodecUtils::NewGuid());
}

// The purchases that were sent and not yet delivered, and those that are to be paid back. This file lies with the
// saves, so that it is written together with what was bought, and a purchase becomes a refund in one step.
class Journal {
public:
    struct Refund {
        int operation = 0, cost = 0;
        void Describe(auto& record) { record(0, operation)(1, cost); }
    };
    using Refunds = Tavo::OrderedMap<std::string, Refund>; // by the purchase's id

    static std::string Find(IAPOperation operation) {
        Content content = Read();
        const std::string* id = Tavo::Find(content.operationDic, static_cast<int>(operation));
        return id ? *id : "";
    }
    static int CostOf(IAPOperation operation) {
        Content content = Read();
        const int* cost = Tavo::Find(content.costs, static_cast<int>(operation));
        return cost ? *cost : 0;
    }
    static void Begin(IAPOperation operation, const std::string& id, int cost) {
        Change([&](Content& content) {
            content.operationDic[static_cast<int>(operation)] = id;
            content.costs[static_cast<int>(operation)] = cost;
        });
    }
    static void End(IAPOperation operation) {
        Change([=](Content& content) { content.Forget(static_cast<int>(operation)); });
    }

    static Refunds OpenRefunds() { return Read().refunds; }
    static void BeginRefund(IAPOperation operation, int cost) {
        Change([=](Content& content) { content.GiveBack(static_cast<int>(operation), cost); });
    }
    static void EndRefund(const std::string& id) {
        Change([&](Content& content) { content.refunds.erase(id); });
    }

    // Leaves out those that still run. Purchases of earlier versions have no price here, so they stay open for the next
    // purchase of their kind.
    static void GiveAllBack(const std::set<IAPOperation>& running) {
        Content content = Read();
        for (const auto& [operation, cost] : Tavo::OrderedMap(content.costs))
            if (!running.contains(static_cast<IAPOperation>(operation))) content.GiveBack(operation, cost);
        if (!content.refunds.empty()) RecordLogic::SaveData("", File, content);
    }

private:
    static constexpr const char* File = "operate_ids";

    struct Content {
        std::string accountId;
        Tavo::OrderedMap<int, std::string> operationDic;
        Tavo::OrderedMap<int, int> costs; // of the purchases in operationDic
        Refunds refunds;

        void Describe(auto& record) { record(0, accountId)(1, operationDic)(2, costs)(3, refunds); }

        void Forget(int operation) {
            operationDic.erase(operation);
            costs.erase(operation);
        }
        void GiveBack(int operation, int cost) {
            if (const std::string* id = Tavo::Find(operationDic, operation)) refunds[*id] = {operation, cost};
            Forget(operation);
        }
    };

    // Purchases of another account are left out.
    static Content Read() {
        std::string account = RecordManager::Instance().GetAccountId();
        try {
            auto content = RecordLogic::GetData<Content>("", File);
            if (content && content->accountId == account) return *content;
        } catch (const std::exception& error) {
            engine::LogError("The open purchases cannot be read: {}", error.what());
        }
        return {account, {}, {}, {}};
    }
    static void Change(const std::function<void(Content&)>& change) {
        Content content = Read();
        change(content);
        RecordLogic::SaveData("", File, content);
    }
};

} // namespace

void IAPManager::Buy(IAPOperation operation, int cost, std::function<void()> success, std::function<void()> failed) {
    _purchases.Start(MakePurchase(operation, cost, std::move(success), std::move(failed)));
}

// The refund is sent once it is on the disk, so that the player neither loses diamonds nor keeps what was paid back
// when the game is killed in between.
void IAPManager::GiveBack(IAPOperation operation, int cost) {
    Journal::BeginRefund(operation, cost);
    _refunds.Start(SendRefunds());
    if (GamePort* game = GamePort::Find()) game->OnDiamondsSpent(-cost);
}

Routine<> IAPManager::SendRefunds() {
    bool isNoted = co_await SaveFolder::IsOnDisk();
    if (!isNoted) co_return;
    using Error = DiamondServiceManager::Error;
    for (const auto& [id, refund] : Journal::OpenRefunds()) {
        int error = co_await DiamondServiceManager::Instance().GiveBack(id, refund.cost, refund.operation);
        if (error == Error::Succ || error == Error::AlreadyAdded) Journal::EndRefund(id);
    }
}

// The versus mode delivers these purchases now, so the next one of the same kind needs an id of its own.
Routine<std::vector<WalletPort::Purchase>> IAPManager::FindUndelivered(int club) {
    std::vector<Purchase> purchases = co_await DiamondServiceManager::Instance().FindUndelivered(club);
    for (const Purchase& purchase : purchases)
        if (!_running.contains(purchase.operation) && Journal::Find(purchase.operation) == purchase.id)
            Journal::End(purchase.operation);
    co_return purchases;
}

void IAPManager::SetDelivered(const std::string& id) { DiamondServiceManager::Instance().SetDelivered(id); }

std::string IAPManager::IdOf(IAPOperation operation) { return Journal::Find(operation); }

void IAPManager::EnterCareer() {
    Journal::GiveAllBack(_running);
    _refunds.Start(SendRefunds());
}

void IAPManager::LeaveCareer() {
    _purchases.End();
    _running.clear();
}

Routine<> IAPManager::MakePurchase(IAPOperation operation, int cost, std::function<void()> success,
                                   std::function<void()> failed) {
    int career = RecordManager::Instance().RecordId;
    co_await engine::NextFrame(); // callers expect the answer after Buy has returned
    bool isFirst = cost > 0 && _running.insert(operation).second, isPaid = false;
    if (isFirst) {
        engine::RoutineId panel = _purchases.Start(PrepareShowNetworkDelayUI());
        isPaid = co_await Pay(operation, cost);
        _purchases.Stop(panel);
    }
    if (!isPaid) {
        if (isFirst) _running.erase(operation);
        if (failed) failed();
        co_return;
    }
    while (AutoSave::IsHeld())
        co_await engine::NextFrame(); // an interrupted turn is not saved, and the purchase would be lost with it
    if (career != RecordManager::Instance().RecordId) { // another one is open now, or this one has got a new id
        _running.erase(operation);
        Journal::BeginRefund(operation, cost);
        _refunds.Start(SendRefunds());
        if (failed) failed();
        co_return;
    }
    if (success) success();
    if (GamePort* game = GamePort::Find()) game->OnDiamondsSpent(cost);
    Journal::End(operation);
    _running.erase(operation);
    RecordManager::Instance().SaveRecord();
}

Routine<bool> IAPManager::Pay(IAPOperation operation, int cost) {
    using Error = DiamondServiceManager::Error;
    const DiamondServiceManager& wallet = DiamondServiceManager::Instance();
    if (int dearer = Journal::CostOf(operation); dearer > cost) { // it may have been paid, and this is another purchase
        Journal::BeginRefund(operation, dearer);
        co_await SendRefunds();
    }
    std::string id = Journal::Find(operation);
    bool isNew = id.empty();
    if (isNew && wallet.IsKnown() && !wallet.CanCost(cost)) {
        ErrorTips::DiamondNotEnoughError();
        co_return false;
    }
    if (isNew) id = GetOperationId(operation);
    Journal::Begin(operation, id, cost);
    if (!co_await SaveFolder::IsOnDisk()) co_return false; // the player has been told that nothing can be saved

    bool isForClub = operation == IAPOperation::VERSUS_SPONSOR || operation == IAPOperation::VERSUS_REFRESH_SCOUT;
    int error =
        co_await DiamondServiceManager::Instance().Cost(id, cost, static_cast<int>(operation), isForClub ? Club : 0);
    if (error == Error::NoEnougnDiamond) {
        if (isNew) Journal::End(operation); // an older one may have been paid, at a lower price
        ErrorTips::DiamondNotEnoughError();
    } else if (error != Error::Succ) {
        // It was paid back, or another device has delivered it, so the next purchase needs a new id.
        if (error == Error::AlreadyAdded) Journal::End(operation);
        ErrorTips::Show(LangID::ErrorNetWork);
    }
    co_return error == Error::Succ;
}

Routine<> IAPManager::PrepareShowNetworkDelayUI() {
    co_await engine::Seconds(_delay);
    Tavo::Waiting panel(NetworkDelayProperties{false, true});
    co_await engine::Later<bool>(); // MakePurchase stops this routine
}

} // namespace Kickvale

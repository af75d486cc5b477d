/*
 * Derives each permission from two facts: whether the game uses another machine, and whether the
 * player has agreed. The settings hold the agreement, and Ask writes it there. Work holds the
 * start-up until Ask has called back.
 */
#include "platform/start/SDKRequestPrivacy.h"

#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "engine/Log.h"
#include "engine/Settings.h"
#include "framework/EventManager.h"
#include "framework/net/ServiceChoice.h"
#include "persistence/RecordLogic.h"
#include "persistence/records/SaveConfig.h"

namespace Kickvale {

using Tavo::EventManager;
using Tavo::ServiceChoice;

namespace {

bool UsesAnotherMachine() {
    std::string joined = ServiceChoice::JoinedService();
    return ServiceChoice::HasOtherHost() || (!joined.empty() && !ServiceChoice::IsHere(joined));
}

// The saves keep the consent too. It counts when the settings lack it.
bool HasAgreedBefore() {
    // It stays empty when nothing could be read, which counts as no consent.
    std::optional<SaveConfig> config;
    engine::Guarded("Reading the consent", [&] { config = RecordLogic::GetData<SaveConfig>("", "SaveConfig", true); });
    return config && config->privacy;
}

} // namespace

bool SDKRequestPrivacy::HasAgreed() { return engine::Settings::GetInt(UserPrefKey) != 0; }

bool SDKRequestPrivacy::MustAsk() { return UsesAnotherMachine() && !HasAgreed(); }

bool SDKRequestPrivacy::MayShare() { return HasAgreed() || !ServiceChoice::HasOtherHost(); }

// With the game's own service and none joined elsewhere this is false even after consent, whereas
// MayShare is true even without it.
bool SDKRequestPrivacy::MayAskOthers() { return UsesAnotherMachine() && HasAgreed(); }

void SDKRequestPrivacy::Ask(std::function<void()> agreed) {
    if (!MustAsk()) return agreed();
    auto agree = [agreed = std::move(agreed)] {
        // Stored before the callback runs, so that code called from there already finds HasAgreed
        // true.
        engine::Settings::SetInt(UserPrefKey, 1);
        agreed();
    };
    // Copies the consent from the saves into the settings, so the panel stays closed and later
    // calls need not read the saves.
    if (HasAgreedBefore()) return agree();
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::UserPrivacyUI, UserPrivacyUIProperties{agree});
}

engine::Routine<> SDKRequestPrivacy::Work() {
    if (!MustAsk()) co_return;
    engine::Later<bool> answer;
    Ask([answer] { answer.Resolve(true); });
    // The answer may be there already, when Ask found the consent in the saves.
    co_await WaitForPlayer(answer);
}

} // namespace Kickvale

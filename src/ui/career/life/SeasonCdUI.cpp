/*
 * Shows the rest after a season with a countdown, and ends it early for free or for diamonds. The
 * price depends on the time left when the page was opened, not on the running countdown. Both ways
 * of ending go through EndRest, which differs only in the method of Person it is given.
 */
#include "ui/career/life/SeasonCdUI.h"

#include "career/person/Person.h"
#include "career/turn/Calendar.h"
#include "data/common/AppEventManager.h"
#include "data/common/PlatformPorts.h"
#include "data/constants/IAPConst.h"
#include "platform/ads/RewardVideoAdManager.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/Faces.h"

#include <cmath>

namespace Kickvale {

namespace {

Person& Me() { return *Person::Current(); }
const CareerMode::Words& Words() { return CareerMode::Current().words; }

// Season 99 is not in the table, so its rest can only be ended with diamonds.
auto Rest(int season, int seconds) {
    // Copies season and seconds, because the function runs after Rest has returned. It also
    // changes the rest of the current person.
    return [=] {
        int64_t now = TrustedTimePort::Now();
        Me().GetSeasonRest().SeasonEndRoundId = season;
        Me().GetSeasonRest().SeasonCdEndTime = now + seconds;
        return SeasonCdUIProperties{now};
    };
}

// At 144 seconds for a diamond, these rests cost 1 and 25.
const ScreenEntry<SeasonCdUI> entry{ScreenIds::SeasonCdUI, Rest(1, 120), Rest(99, 3600)};

} // namespace

SeasonCdUI::SeasonCdUI() {
    clearBtn.OnClick([this] { OnClear(); });
    diamondBtn.OnClick([this] { OnDiamond(); });
    waitBtn.OnClick([this] { Hide(); });
    showListBtn.OnClick([] { EventManager::Dispatch(EventConfig::UIOpenPanel, Words().restList); });
    Listen(DiamondServiceManager::DiamondChanged, [this] { ShowCost(); });
}

void SeasonCdUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    Set("himself", OwnBust());
    Set("season", Me().GetSeasonRest().SeasonEndRoundId);
    bool isFree = Me().CanClearSeasonCd();
    // Reported only if the free way is really offered.
    if (isFree) AppEventManager::RewardVideoAdButtonShowed(VideoId::SeasonCd);
    Set("free", isFree);
    showListBtn.SetActive(!Words().restList.empty());
    ShowCost();
    _countdown.Start(Me().GetSeasonRest().SeasonCdEndTime);
}

// Counts from the moment when the screen was opened. 0 if the rest was over by then.
int SeasonCdUI::GetCost() const {
    constexpr float SecondsPerDiamond = 144;
    int64_t left = Me().GetSeasonRest().SeasonCdEndTime - Properties().NowTime;
    // Rounds up, so a started diamond counts in full: 144 seconds cost 1 and 145 cost 2.
    return left <= 0 ? 0 : int(std::ceil(static_cast<float>(left) / SecondsPerDiamond));
}

void SeasonCdUI::ShowCost() {
    // At a cost of 0 the button keeps its earlier price.
    if (int cost = GetCost()) diamondBtn.SetPrice(cost);
}

void SeasonCdUI::OnClear() { EndRest(&Person::ClearSeasonCd); }

void SeasonCdUI::OnDiamond() {
    int cost = GetCost();
    // The rest was already over when the page opened, so there is nothing to sell.
    if (cost == 0) return;
    Me().Buy(IAPOperation::SEASON_CD, cost, [this, cost] {
        // The rest can run out between opening the page and the end of the purchase. The diamonds
        // are then given back, and the rest is ended all the same.
        if (Me().GetSeasonRest().SeasonCdEndTime <= TrustedTimePort::Now())
            Me().GiveBack(IAPOperation::SEASON_CD, cost);
        EndRest(&Person::ForceClearSeasonCd);
    });
}

// The reminder is cancelled first, since the rest it announces will be over. Saving comes after
// `end`, so that the stored state has no rest left.
void SeasonCdUI::EndRest(void (Person::*end)()) {
    if (NotificationPort* notices = NotificationPort::Find()) notices->Cancel(std::string(Words().restNotice));
    (Me().*end)();
    Me().SaveData();
    Hide();
}

} // namespace Kickvale

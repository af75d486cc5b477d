#pragma once

#include "data/common/XShake.h"
#include "data/constants/LangID.h"

namespace Kickvale {

// Several wordings of a message that comes dozens of times in a career. The first one has a name in LangID; the others
// stand one after the other in cfg_lang, from row `next` on. A new one gets the row after them, and `count` rises; if
// another message has that row, move them all to free rows.
struct Wordings {
    LangID first;
    int next, count; // without the first

    LangID Get(int index) const { return index == 0 ? first : static_cast<LangID>(next + index - 1); }
    LangID Draw() const { return Get(XShake::GetPoint(count)); }
};

constexpr Wordings OfferWordings = {LangID::ContractMessage3, 5430, 8};
constexpr Wordings TreatmentOverWordings = {LangID::RecoveryConservativeMessage, 5400, 5};
constexpr Wordings TrainLevelUpWordings = {LangID::TrainLevelUpMessage, 5460, 9};
constexpr Wordings TrainNotLevelUpWordings = {LangID::TrainNotLevelUpMessage, 5530, 15};
constexpr Wordings TrainerGoneWordings = {LangID::StopPTMessage, 5305, 5};
constexpr Wordings FormationUpgradeWordings = {LangID::FormationUpgrade, 5410, 5};
constexpr Wordings YellowBanWordings = {LangID::CoachBanMessage2, 5415, 15};
constexpr Wordings UnrestSettledWordings = {LangID::LockerRoomRiotResultMessage, 5479, 4};
constexpr Wordings TalkHeldWordings = {LangID::CollectiveTalkResultMessage, 5483, 2};
constexpr Wordings NewPlayerWordings = {LangID::NewPlayerComeMessage, 5485, 2};

} // namespace Kickvale

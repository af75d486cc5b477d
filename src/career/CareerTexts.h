#pragma once

#include "data/common/Lang.h"

namespace Kickvale {

// Texts of cfg_lang that only careers tell. They are not in LangID.h, which half of the game includes.
struct CareerText {
    // Letters about contracts.
    static constexpr LangID ContractOver{5440}, CoachContractOver{5441}, NewTrainingPlan{5442}, ContractEndsOn{5451};

    // Questions and remarks on their screens.
    static constexpr LangID HireTrainer{5443}, StayAtClub{5444}, RankNow{5445}, RankLastSeason{5446}, OfferUntil{5447},
        OneRival{5448}, RivalCount{5449}, TargetMissed{5450};
};

} // namespace Kickvale

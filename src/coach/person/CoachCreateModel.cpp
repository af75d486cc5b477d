/*
 * Loads and saves the coach's fixed data as one record and works out his age.
 */
#include "coach/person/CoachCreateModel.h"

#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"
#include "data/constants/GameConst.h"
#include "data/constants/Vocabulary.h"

#include <algorithm>

namespace Kickvale {

// Counted up to the game's date, and never below USER_BEGIN_AGE.
int CoachCreateModel::GetAge() const {
    return std::max(TimeStamp::GetAge(Birthday, GameTime::NowTime), CoachConst::USER_BEGIN_AGE);
}

bool CoachCreateModel::LoadData() {
    std::optional<CoachCreateSave> save = ILoadExtension::LoadData<CoachCreateSave>();
    if (!save) return false;
    static_cast<CoachCreateSave&>(*this) = std::move(*save);
    // A coach without a SourceName is the first of his line.
    if (SourceName.empty()) SourceName = Name;
    // Replaces one stored country value by its country code.
    if (Country == CountryType::Holand) Country = CountryCodeConst::Holand;
    return true;
}

void CoachCreateModel::Save() { ILoadExtension::SaveData<CoachCreateSave>(*this, true); }

} // namespace Kickvale

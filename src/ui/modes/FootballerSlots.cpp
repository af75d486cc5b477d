/*
 * Offers the footballers' saved careers to the save list. Ids, counts, deletion and unlocking go
 * straight to RecordManager, and entering a career goes to GameManager's login. Rows, details and
 * radar are built from the summary that RecordManager gives for an id; the three methods check it
 * for null, so that a career without one still yields a result.
 */
#include "data/common/GlobalizationResource.h"
#include "data/common/Lang.h"
#include "data/common/Names.h"
#include "data/common/StringUtil.h"
#include "data/constants/LangID.h"
#include "data/constants/ResPath.h"
#include "data/tables/ClubConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "framework/TimeUtils.h"
#include "persistence/RecordManager.h"
#include "shell/GameManager.h"
#include "ui/modes/SaveSlots.h"

namespace Kickvale {

namespace {

RecordManager& Records() { return RecordManager::Instance(); }

class FootballerSlots : public SaveSlots {
public:
    int LastPlayed() const override { return Records().GetLastPlayerId(); }
    SaveDetails DetailsOf(int recordId) const override;
    std::array<float, 6> RadarOf(int recordId) const override;
    void Delete(int recordId) const override { Records().DeleteRecord(recordId); }
    void UnlockSlot() const override { Records().UnlockByVideo(); }
    engine::Routine<bool> Enter(int recordId) const override { return GameManager::Instance().Login(recordId); }

protected:
    const std::vector<int>& Ids() const override { return Records().GetRecords(); }
    int Unlocked() const override { return Records().GetUnlockedCount(); }
    SaveModel RowOf(int recordId) const override;
};

SaveModel FootballerSlots::RowOf(int recordId) const {
    const UserMiniSaveData* mini = Records().GetPlayerMiniSaveData(recordId);
    // The row keeps its id, so that it still counts as a career and not as a free place, whose id
    // is 0.
    if (!mini) return {.recordId = recordId, .name = Lang::Get(LangID::CareerUnreadable), .about = {}, .picture = {}};
    // A position that the table does not have drops its name and the dot, which leaves the age
    // alone; the icon's path needs only the number.
    const auto* position = FindConfig<PositionConfigTable>(mini->Position);
    return {.recordId = recordId,
            .name = mini->Name,
            .about = (position ? position->name() + " · " : std::string()) + Lang::Count(LangID::YearOld, mini->Age),
            .picture = std::string(ResPath::POSITION_ICON) + std::to_string(mini->Position)};
}

std::array<float, 6> FootballerSlots::RadarOf(int recordId) const {
    const UserMiniSaveData* mini = Records().GetPlayerMiniSaveData(recordId);
    // Six zeros: an empty list sets each element of the array to 0.
    if (!mini) return {};
    return {mini->SpeedP, mini->PowerP, mini->TechP, mini->DefP, mini->AtkP, mini->StrengthP};
}

SaveDetails FootballerSlots::DetailsOf(int recordId) const {
    const UserMiniSaveData* mini = Records().GetPlayerMiniSaveData(recordId);
    if (!mini) return {};
    SaveDetails details{.portrait = mini->Icon,
                        .name = mini->Name,
                        .country = NationalLogic::GetName(mini->Country),
                        .clubName = mini->ClubName,
                        .clubIcon = mini->ClubIcon,
                        .money = StringUtil::MoneyToString(mini->Money),
                        .honours = ColorString::GetGainString(mini->GainHonorCount, mini->TotalHonorCount),
                        .level = std::to_string(mini->AbilityTotalLevel),
                        .created = GlobalizationResource::GetDayString(Tavo::TimeUtils::ToDateTime(mini->CreateTime)),
                        .fans = StringUtil::MoneyToString(mini->Fans),
                        .version = mini->Version};
    // Club id 0 means no club and replaces whatever name is stored. Otherwise a stored name wins,
    // and the club table is asked only when that name is empty; name and icon then both come from
    // the table, or stay as stored if it has no such club.
    if (mini->ClubId == 0) details.clubName = Lang::Get(LangID::FreePlayer);
    else if (const auto* club = details.clubName.empty() ? FindConfig<ClubConfigTable>(mini->ClubId) : nullptr) {
        details.clubName = club->name();
        details.clubIcon = std::to_string(club->icon);
    }
    return details;
}

} // namespace

const SaveSlots& SaveSlots::OfFootballers() {
    // Made on the first call and kept until the program ends, so callers may hold on to the
    // reference.
    static const FootballerSlots slots;
    return slots;
}

} // namespace Kickvale

/*
 * Presents the saved coaches for the choice of a slot, from their files alone and without loading
 * a career. CoachFiles reads one save at a time and puts a default in place of one that cannot be
 * read, so a single damaged file does not spoil the rest. CoachSlots builds the row, the details
 * and the radar from these, and takes an empty name as the sign of an unreadable coach. Slot
 * counts, deletion and unlocking go to RecordManager, and entering goes to GameManager.
 */
#include "data/common/GlobalizationResource.h"
#include "data/common/Lang.h"
#include "data/common/Names.h"
#include "data/common/StringUtil.h"
#include "data/common/TimeStamp.h"
#include "data/constants/GameConst.h"
#include "data/constants/LangID.h"
#include "data/constants/ResPath.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/HonorConfig.h"
#include "engine/Log.h"
#include "framework/TimeUtils.h"
#include "persistence/RecordManager.h"
#include "persistence/records/CoachClubSaveData.h"
#include "persistence/records/CoachSaveData.h"
#include "persistence/records/CoachWorldSaveData.h"
#include "shell/GameManager.h"
#include "ui/modes/CoachRadar.h"
#include "ui/modes/SaveSlots.h"

namespace Kickvale {

namespace {

RecordManager& Records() { return RecordManager::Instance(); }

// Reads the files of a coach without opening his career; a damaged one counts as missing.
struct CoachFiles {
    explicit CoachFiles(int id) : id(id) {}

    template <class Save>
    Save Read() const {
        // Stays empty if the guarded read does not finish; the default save then takes its place.
        // Callers get no error, so they must recognize a default by its content, such as an empty
        // name.
        std::optional<Save> save;
        engine::Guarded("Reading a coach",
                        [&] { save = RecordManager::GetCoachRecord<Save>(id, Save().GetFileName()); });
        return save.value_or(Save());
    }

    // Counts from his birthday to the date within his career, not to today, and needs a second
    // file for that. The lower limit also holds when that file is missing and the date is only a
    // default.
    std::string Age(const CoachCreateSave& coach) const {
        int years = TimeStamp::GetAge(coach.Birthday, Read<CoachTimeSave>().NowTime);
        return Lang::Count(LangID::YearOld, std::max(CoachConst::USER_BEGIN_AGE, years));
    }

    int id;
};

// Keeps nothing between calls: each one gets the record id and reads the files again, so it shows
// their present state.
class CoachSlots : public SaveSlots {
public:
    int LastPlayed() const override { return Records().GetLastPlayedCoachId(); }
    SaveDetails DetailsOf(int recordId) const override;
    std::array<float, 6> RadarOf(int recordId) const override;
    void Delete(int recordId) const override { Records().DeleteCoachRecord(recordId); }
    void UnlockSlot() const override { Records().UnlockCoachByVideo(); }
    engine::Routine<bool> Enter(int recordId) const override { return GameManager::Instance().LoginCoach(recordId); }

protected:
    const std::vector<int>& Ids() const override { return Records().GetCoachRecords(); }
    int Unlocked() const override { return Records().GetUnlockedCoachCount(); }
    SaveModel RowOf(int recordId) const override;
};

SaveModel CoachSlots::RowOf(int recordId) const {
    CoachFiles files(recordId);
    auto coach = files.Read<CoachCreateSave>();
    auto club = files.Read<CoachUserClubManagerSaveData>();
    // An unreadable coach keeps his row, with a notice in place of the name and no age, so that
    // his slot does not vanish from the list.
    bool isReadable = !coach.Name.empty();
    // Without a club icon the picture named "0" is used, so the path never ends at the folder.
    return {.recordId = recordId,
            .name = isReadable ? coach.Name : Lang::Get(LangID::CareerUnreadable),
            .about = isReadable ? files.Age(coach) : std::string(),
            .picture = std::string(ResPath::CLUB_ICON) + (club.ClubIcon.empty() ? "0" : club.ClubIcon)};
}

SaveDetails CoachSlots::DetailsOf(int recordId) const {
    CoachFiles files(recordId);
    auto coach = files.Read<CoachCreateSave>();
    // Empty details tell the caller that there is nothing to show.
    if (coach.Name.empty()) return {};
    auto club = files.Read<CoachUserClubManagerSaveData>();
    auto user = files.Read<CoachUserSave>();
    auto abilities = files.Read<CoachAbilityManagerSave>();
    SaveDetails details{.portrait = coach.Icon,
                        .name = coach.Name,
                        .country = NationalLogic::GetName(coach.Country),
                        .clubName = club.ClubId == 0 ? Lang::Get(LangID::FreeCoach) : club.ClubName,
                        .clubIcon = club.ClubIcon,
                        .money = StringUtil::MoneyToString(user.Money),
                        .honours =
                            ColorString::GetGainString(user.Honor, int(ConfigList<CoachHonorConfigTable>().size())),
                        .created = GlobalizationResource::GetDayString(Tavo::TimeUtils::ToDateTime(coach.CreateTime)),
                        .age = files.Age(coach),
                        .version = coach.Version};
    // The level shown is the sum over all his abilities: levels 3, 5 and 2 give "10".
    int level = 0;
    for (const auto& [id, ability] : abilities.Abilitys) level += ability.Level;
    details.level = std::to_string(level);
    return details;
}

std::array<float, 6> CoachSlots::RadarOf(int recordId) const {
    auto abilities = CoachFiles(recordId).Read<CoachAbilityManagerSave>();
    // CoachRadar asks for the abilities in the order of its axes, and one that the save lacks
    // counts as 0. It draws the cube root of the share of the highest level, so an eighth of it
    // reaches half way out.
    return CoachRadar([&](int id) {
        const auto* ability = Tavo::Find(abilities.Abilitys, id);
        return ability ? ability->Level : 0;
    });
}

} // namespace

// Created at the first call, so other source files can use it without depending on the order of
// static initialization.
const SaveSlots& SaveSlots::OfCoaches() {
    static const CoachSlots slots;
    return slots;
}

} // namespace Kickvale

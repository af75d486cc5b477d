/*
 * Collects what can be told about saved careers without opening them: a row for each, the details
 * of one, and the free places after them. The public methods ask PlayModel::Type at each call and
 * then turn to the records of footballers or of coaches, so the same id means another career once
 * the mode changes. A footballer comes from one small summary, while a coach is put together from
 * several files. A career that cannot be read still gets a row.
 */
#include "ui/start/SaveSlots.h"

#include "data/common/Lang.h"
#include "data/common/Names.h"
#include "data/common/PlayModel.h"
#include "data/common/StringUtil.h"
#include "data/common/TimeStamp.h"
#include "data/constants/ResPath.h"
#include "data/tables/ClubConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/HonorConfig.h"
#include "data/tables/PlayerConfig.h"
#include "engine/core/Log.h"
#include "persistence/RecordManager.h"
#include "persistence/records/CoachClubSaveData.h"
#include "persistence/records/CoachSaveData.h"
#include "persistence/records/CoachWorldSaveData.h"

#include <algorithm>

namespace Kickvale {

namespace {

constexpr std::string_view Day = "yyyy/MM/dd";

RecordManager& Records() { return RecordManager::Instance(); }
bool IsCoach() { return PlayModel::Type == PlayModelType::Coach; }

std::string Years(int age) { return std::to_string(age) + Lang::Get(LangID::YearOld); }

// --- Footballers -----------------------------------------------------------------------------------------------

SaveModel FootballerRow(int id) {
    const UserMiniSaveData* mini = Records().GetPlayerMiniSaveData(id);
    // The id is kept, so that the row of an unreadable career is not taken for a free place, which
    // has id 0.
    if (!mini) return {.recordId = id, .name = Lang::Get(LangID::CareerUnreadable), .about = {}, .picture = {}};
    // A position that the table does not know leaves only the age in the text.
    const auto* position = FindConfig<PositionConfigTable>(mini->Position);
    return {.recordId = id,
            .name = mini->Name,
            .about = (position ? position->name() + " · " : std::string()) + Years(mini->Age),
            .picture = std::string(ResPath::POSITION_ICON) + std::to_string(mini->Position)};
}

// Leaves the age empty, just as Coach leaves the fans empty.
SaveDetails Footballer(int id) {
    const UserMiniSaveData* mini = Records().GetPlayerMiniSaveData(id);
    if (!mini) return {};
    SaveDetails details{.portrait = mini->Icon,
                        .name = mini->Name,
                        .country = NationalLogic::GetName(mini->Country),
                        .clubName = mini->ClubName,
                        .clubIcon = mini->ClubIcon,
                        .money = StringUtil::MoneyToString(mini->Money),
                        .honours = ColorString::GetGainString(mini->GainHonorCount, mini->TotalHonorCount),
                        .begun = TimeStamp::GetUnixTimeString(mini->CreateTime, Day),
                        .level = std::to_string(mini->AbilityTotalLevel),
                        .fans = StringUtil::MoneyToString(mini->Fans),
                        .abilities = {mini->SpeedP, mini->PowerP, mini->TechP, mini->DefP, mini->AtkP, mini->StrengthP},
                        .version = mini->Version};
    // Club id 0 wins over any stored club name. A stored name is otherwise kept, and only an empty
    // one is looked up in the table, together with its icon. If the table has no such club either,
    // both stay as they were saved.
    if (mini->ClubId == 0) details.clubName = Lang::Get(LangID::FreePlayer);
    else if (const auto* club = details.clubName.empty() ? FindConfig<ClubConfigTable>(mini->ClubId) : nullptr) {
        details.clubName = club->name();
        details.clubIcon = std::to_string(club->icon);
    }
    return details;
}

// --- Coaches ---------------------------------------------------------------------------------------------------

// The five files that tell of a coach before he is opened; a damaged one counts as missing.
struct CoachFiles {
    explicit CoachFiles(int id) : id(id) {}

    // Save needs a default constructor, both to ask for its file name and to stand in for a file
    // that could not be read. Callers thus need no check, but they cannot tell a missing file from
    // one that holds default values.
    template <class Save>
    Save Read() const {
        std::optional<Save> save;
        engine::Guarded("Reading a coach",
                        [&] { save = RecordManager::GetCoachRecord<Save>(id, Save().GetFileName()); });
        return save.value_or(Save());
    }

    int id;
};

// Nobody becomes a coach below 36.
int AgeOf(const CoachCreateSave& coach, const CoachTimeSave& clock) {
    constexpr int Youngest = 36;
    constexpr int64_t Year = 365 * 86400;
    // Counts whole years of 365 days in seconds: 40 such years give 40, and 30 give 36. Leap days
    // are not taken out, so the age rises some days before the birthday, about ten at 40. The
    // lower limit also catches a negative difference.
    return int(std::max<int64_t>(Youngest, (clock.NowTime - coach.Birthday) / Year));
}

// An empty name is the sign that the coach could not be read. A coach without a club icon gets
// picture 0.
SaveModel CoachRow(int id) {
    CoachFiles files(id);
    auto coach = files.Read<CoachCreateSave>();
    auto club = files.Read<CoachUserClubManagerSaveData>();
    return {.recordId = id,
            .name = coach.Name.empty() ? Lang::Get(LangID::CareerUnreadable) : coach.Name,
            .about = Years(AgeOf(coach, files.Read<CoachTimeSave>())),
            .picture = std::string(ResPath::CLUB_ICON) + (club.ClubIcon.empty() ? "0" : club.ClubIcon)};
}

SaveDetails Coach(int id) {
    constexpr float HighestLevel = 150;
    constexpr int Axes[] = {1, 2, 6, 4, 3, 5}; // abilities, as the radar goes round
    CoachFiles files(id);
    auto coach = files.Read<CoachCreateSave>();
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
                        .begun = TimeStamp::GetUnixTimeString(coach.CreateTime, Day),
                        .age = Years(AgeOf(coach, files.Read<CoachTimeSave>())),
                        .version = coach.Version};
    int level = 0;
    // Adds up all abilities, also those that have no axis on the radar. The id here is that of an
    // ability and hides the record id.
    for (const auto& [id, ability] : abilities.Abilitys) level += ability.Level;
    details.level = std::to_string(level);
    // Axis 2, for example, takes ability 6, and level 75 of 150 becomes 0.5. An ability that was
    // not saved leaves its axis at 0.
    for (size_t axis = 0; axis < std::size(Axes); ++axis)
        if (const auto* ability = Tavo::Find(abilities.Abilitys, Axes[axis]))
            details.abilities[axis] = float(ability->Level) / HighestLevel;
    return details;
}

} // namespace

// --- The slots of the mode -------------------------------------------------------------------------------------

int SaveSlots::LastPlayed() { return IsCoach() ? Records().GetLastPlayedCoachId() : Records().GetLastPlayerId(); }

std::vector<SaveModel> SaveSlots::All(int selectedId) {
    std::vector<int> careers = IsCoach() ? Records().GetCoachRecords() : Records().GetRecords();
    // Only the career played last moves; the others keep their order. With 7 played last, 3, 5, 7,
    // 9 becomes 7, 3, 5, 9. If that id is not among them, nothing moves.
    std::ranges::stable_partition(careers, [last = LastPlayed()](int id) { return id == last; });
    // Counts all places that are open, including those that careers already take.
    int free =
        SaveConst::InitialSaveCount + (IsCoach() ? Records().GetUnlockedCoachCount() : Records().GetUnlockedCount());
    std::vector<SaveModel> slots;
    for (int id : careers) {
        slots.push_back(IsCoach() ? CoachRow(id) : FootballerRow(id));
        slots.back().isSelected = id == selectedId;
    }
    // With three places open and two careers, one free row is added. More careers than open places
    // add none, and no career is dropped.
    while (int(slots.size()) < std::min(free, SaveConst::MaxSaveCount))
        slots.push_back({.name = Lang::Get(LangID::CreateUser), .about = {}, .picture = {}});
    // The row for one more place is offered only below the maximum. It has id 0 like a free place,
    // so isExtra must be asked to tell them apart.
    if (int(slots.size()) < SaveConst::MaxSaveCount)
        slots.push_back({.isExtra = true, .name = Lang::Get(LangID::OneMoreSlot), .about = {}, .picture = {}});
    return slots;
}

SaveDetails SaveSlots::DetailsOf(int recordId) { return IsCoach() ? Coach(recordId) : Footballer(recordId); }

// The id is taken as one of the current mode, so the mode must still be the one whose list it came
// from.
void SaveSlots::Delete(int recordId) {
    if (IsCoach()) Records().DeleteCoachRecord(recordId);
    else Records().DeleteRecord(recordId);
}

void SaveSlots::MakeRoom() {
    if (IsCoach()) Records().UnlockCoachByVideo();
    else Records().UnlockByVideo();
}

} // namespace Kickvale

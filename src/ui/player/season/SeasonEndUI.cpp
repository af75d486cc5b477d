#include "ui/player/season/SeasonEndUI.h"

#include "competitions/LeagueManager.h"
#include "data/common/GameTime.h"
#include "data/common/GlobalizationResource.h"
#include "data/constants/LangID.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserModel.h"
#include "player/person/UserStatisticsManager.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/Faces.h"
#include "ui/widgets/SeasonEndAbilityData.h"

namespace Kickvale {

namespace {

// What differs from one competition to another.
struct Kind {
    int type;
    std::string_view place;
    GameDataManager StatisticsSaveData::*figures;
    LangID title;
    bool isOneYear; // its season lies within one calendar year, and shows no abilities
};
constexpr Kind kinds[] = {
    {LeagueType::NORMAL, "league", &StatisticsSaveData::NormalLeagueGameDataManager, LangID::SeasonEndTitle, false},
    {LeagueType::CHAMPIONS_LEAGUE, "continental", &StatisticsSaveData::ChampionsLeagueGameDataManager,
     LangID::CLSeasonTitle, false},
    {LeagueType::WORLD_CUP, "world_cup", &StatisticsSaveData::WCLGameDataManager, LangID::WorldCupTitleWithYear, true},
};

const Kind& KindOf(int type) {
    auto kind = std::ranges::find(kinds, type, &Kind::type);
    return kind == std::end(kinds) ? kinds[0] : *kind;
}

const StatisticsSaveData& Statistics() { return User::Instance().StatisticsManager->PackData(); }

// Sample: the last season in which the footballer has played in such a competition, or an empty one.
template <int Type>
SeasonEndProperties LastSeason() {
    const auto& years = (Statistics().*KindOf(Type).figures).Years;
    return {Type, years.empty() ? GameTime::GetYearForStatistics() : years.back().first};
}

const ScreenEntry<SeasonEndUI> entry{ScreenIds::SeasonEndUI, LastSeason<LeagueType::NORMAL>,
                                     LastSeason<LeagueType::CHAMPIONS_LEAGUE>, LastSeason<LeagueType::WORLD_CUP>};

} // namespace

SeasonEndUI::SeasonEndUI() {}

void SeasonEndUI::OnPropertiesSet() {
    const Kind& kind = KindOf(Properties().Type);
    int year = Properties().BeginYear;
    std::string years = kind.isOneYear ? std::to_string(year) : GlobalizationResource::GetSeasonString(year);
    titleText.SetText(Lang::Get(kind.title, {{"Season", years}}));
    Set("competition", kind.place);
    AudioManager::Instance().PlaySound(SoundId::OTHER_BATTLE_RESULT_UI_1);
    const ClubBase* club = User::Instance().ClubManager->Club;
    portrait.SetPicture(
        BustOf(User::Instance().Model->Icon,
               kind.isOneYear ? fmt::format("{}{}", ResPath::NATIONALTEAM_ICON, User::Instance().Model->NationTeamId)
               : club         ? BadgePath(club->Icon)
                              : std::string()));
    nameText.SetText(User::Instance().Name());
    ShowCounts();
    abilityGo.SetActive(!kind.isOneYear);
    if (!kind.isOneYear) ShowAbilities();
}

void SeasonEndUI::ShowCounts() {
    enum Who { All, Keeper, Others };
    struct Row {
        const char* id;
        int GameData::*count;
        Who who = All;
    };
    static constexpr Row rows[] = {{"playingCountText", &GameData::PlayingCount},
                                   {"mvpCountText", &GameData::MvpCount},
                                   {"goalText", &GameData::GoalCount, Others},
                                   {"assistsText", &GameData::AssistsCount, Others},
                                   {"stealsStlsText", &GameData::StealsStlsCount, Others},
                                   {"blockText", &GameData::BlockCount, Keeper},
                                   {"zeroKeeperText", &GameData::ZeroKeeperCount, Keeper},
                                   {"substituteCountText", &GameData::SubstituteCount},
                                   {"yellowCardText", &GameData::YellowCardCount},
                                   {"redCardText", &GameData::RedCardCount},
                                   {"hurtCountText", &GameData::HurtCount}};
    GameData season = (Statistics().*KindOf(Properties().Type).figures).GetYearAllRecord(Properties().BeginYear);
    Who he = User::Instance().Model->GetPositionType() == PlayerPositionType::GOAL_KEEPER ? Keeper : Others;
    Set("idle", season.PlayingCount == 0);
    for (const Row& row : rows) {
        Text text(*this, row.id);
        text.SetActive(row.who == All || row.who == he);
        text.SetText(season.*row.count);
    }
}

void SeasonEndUI::ShowAbilities() {
    std::vector<SeasonEndAbilityData> year;
    for (const AbilityMin& before : Statistics().NewYearLogData.AbilityList)
        year.push_back({before.Id, before.Level, User::Instance().AbilityManager->GetAbilityLevel(before.Id)});
    abilities.SetData(GrowthOf(year));
}

} // namespace Kickvale

/*
 * Turns the stored match statistics into one record per season, and shows them by tab. The first
 * tab adds up all competitions for each year; each later tab takes one competition and splits its
 * years by club. SetInfoData builds the records for the chosen tab, adds them up for the sum row,
 * shows the last one large and lists the others in reverse order. Every row is drawn by
 * PersonalSummaryRow::Show, which looks up names and pictures from the ids in the record.
 */
#include "ui/player/profile/PersonalSummaryUI.h"

#include "data/common/GameTime.h"
#include "data/common/GlobalizationResource.h"
#include "data/common/StringUtil.h"
#include "data/common/TimeStamp.h"
#include "data/constants/GameConst.h"
#include "data/constants/LangID.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ClubConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameTables.h"
#include "data/tables/LeagueConfig.h"
#include "data/tables/WorldCupConfig.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"
#include "player/person/UserStatisticsManager.h"
#include "ui/widgets/Faces.h"
#include "world/CareerPort.h"

#include <ranges>

namespace Kickvale {

namespace {

const ScreenEntry<PersonalSummaryUI> entry{ScreenIds::PersonalSummaryUI};

using Competition = GameDataManager StatisticsSaveData::*;

// The competitions of the second tab and those after it. The first tab counts all of them together.
constexpr Competition competitions[] = {&StatisticsSaveData::NormalLeagueGameDataManager,
                                        &StatisticsSaveData::ChampionsLeagueGameDataManager,
                                        &StatisticsSaveData::WCLGameDataManager};

const StatisticsSaveData& Statistics() { return User::Instance().StatisticsManager->PackData(); }

// Names the club for which the footballer played in the league, with its division, or all clubs when he changed.
void AddClubs(PersonalSummaryData& summary) {
    // Only the league decides the club. A year without league matches leaves clubId at 0 and clubs
    // empty, even if other competitions were played.
    const YearGameData* season = Tavo::Find(Statistics().NormalLeagueGameDataManager.Years, summary.yearId);
    if (!season || season->Clubs.empty()) return;
    if (season->Clubs.size() == 1) {
        summary.clubId = season->Clubs.begin()->first;
        // A missing division becomes 0, for which SideOf falls back on the league in the club's
        // own config.
        const int* league = Tavo::Find(season->Leagues, summary.clubId);
        summary.leagueId = league ? *league : 0;
        return;
    }
    // With several clubs clubId stays 0 and the row shows the joined names instead. Clubs without
    // a config are left out of the list.
    std::vector<std::string> names;
    for (const auto& [id, counts] : season->Clubs)
        if (const auto* club = FindConfig<ClubConfigTable>(id)) names.push_back(club->name());
    summary.clubs = StringUtil::List(names);
}

// All seasons, also those without a match.
std::vector<PersonalSummaryData> AllSeasons() {
    std::vector<PersonalSummaryData> seasons;
    // The first year comes from the version of the data tables, and the current year is included:
    // from 2020 to 2022 there are three seasons.
    int first = TimeStamp::GetDateTime(GameConst::FIRST_DAY_TICK(GameTables::Csv_Version)).year;
    for (int year = first; year <= GameTime::GetYearInt(); ++year) {
        GameData counts;
        for (Competition competition : competitions)
            counts = counts + (Statistics().*competition).GetYearAllRecord(year);
        seasons.push_back({.yearId = year, .counts = counts});
        // The season must be in the vector before this call, since AddClubs reads its yearId and
        // writes the club into that same element.
        AddClubs(seasons.back());
    }
    return seasons;
}

// Gives one record for each club in each year, so a footballer who changed clubs during a season
// has two records with the same yearId. Years without an entry are missing here, unlike in
// AllSeasons.
std::vector<PersonalSummaryData> SeasonsOf(const GameDataManager& competition) {
    std::vector<PersonalSummaryData> seasons;
    for (const auto& [year, season] : competition.Years)
        for (const auto& [club, counts] : season.Clubs) {
            const int* league = Tavo::Find(season.Leagues, club);
            seasons.push_back({year, club, counts, league ? *league : 0});
        }
    return seasons;
}

// Name and picture path of a club or national team. Both are empty when the id belongs to neither.
struct Side {
    std::string name, icon;
};

// Clubs are looked up before national teams, so an id found in both tables counts as a club. The
// division of that season goes before the name, rather than the club's present one, when it is
// known.
Side SideOf(int id, int leagueId) {
    if (const auto* club = FindConfig<ClubConfigTable>(id)) {
        const auto* league = FindConfig<LeagueConfigTable>(leagueId != 0 ? leagueId : club->league);
        return {(league ? league->ShortName() + " · " : std::string()) + club->name(), BadgePath(club->icon)};
    }
    const auto* nation = FindConfig<WorldCupNationalTeamConfigTable>(id);
    return nation ? Side{nation->Name(), fmt::format("{}{}", ResPath::NATIONALTEAM_ICON, id)} : Side();
}

// A world cup is named after its year, any other season after the two years in which it is played.
std::string SeasonName(const PersonalSummaryData& season) {
    if (FindConfig<WorldCupNationalTeamConfigTable>(season.clubId))
        return Lang::Get(LangID::WorldCupTitleWithYear, {{"Season", std::to_string(season.yearId)}});
    return Lang::Get(LangID::SeasonTitle, {{"Season", GlobalizationResource::GetSeasonString(season.yearId)}});
}

bool IsKeeper() { return User::Instance().Model->Position == PositionId::GK; }

} // namespace

void PersonalSummaryRow::Show(const PersonalSummaryData& season, int) {
    // Pairs the id of each text with the figure it shows. A new figure needs an entry here and a
    // text of that id in the layout.
    static constexpr std::pair<const char*, int GameData::*> counts[] = {
        {"gameText", &GameData::PlayingCount},   {"substituteText", &GameData::SubstituteCount},
        {"mvpText", &GameData::MvpCount},        {"goalText", &GameData::GoalCount},
        {"assistText", &GameData::AssistsCount}, {"stealText", &GameData::StealsStlsCount},
        {"blockText", &GameData::BlockCount},    {"zeroKeeperText", &GameData::ZeroKeeperCount}};
    Side side = SideOf(season.clubId, season.leagueId);
    Set("keeper", IsKeeper());
    // The sum row has yearId 0 and keeps whatever text is already there.
    if (season.yearId != 0) yearText.SetText(SeasonName(season));
    clubText.SetText(season.clubs.empty() ? side.name : season.clubs);
    clubIcon.SetPicture(side.icon);
    for (auto [id, count] : counts) Text(*this, id).SetText(season.counts.*count);
}

PersonalSummaryUI::PersonalSummaryUI() {
    tabs.OnSelect([this](int tab) { SetInfoData(tab); });
}

void PersonalSummaryUI::OnPropertiesSet() {
    Set("side", OwnClubBadge());
    Set("portrait", CareerPort::Current().Icon());
    Set("name", CareerPort::Current().Name());
    tabs.Select(0);
    // Called directly, so that the page is filled whether or not Select reports the choice to the
    // handler.
    SetInfoData(0);
}

void PersonalSummaryUI::SetInfoData(int tab) {
    // A negative tab stands for no selection. Tab 1 reads competitions[0], so the highest tab
    // allowed is 3.
    if (tab < 0) return;
    std::vector<PersonalSummaryData> seasons = tab == 0 ? AllSeasons() : SeasonsOf(Statistics().*competitions[tab - 1]);
    Set("keeper", IsKeeper());
    top.SetActive(!seasons.empty());
    emptyText.SetActive(seasons.empty());
    // With a single season the table would only repeat the large row.
    table.SetActive(seasons.size() > 1);
    // Returns before back() and pop_back(), which need at least one season.
    if (seasons.empty()) return list.SetData({});
    PersonalSummaryData all;
    // The sum has to be taken before the last season is removed below. With 3, 5 and 4 goals in
    // 2021, 2022 and 2023, the sum row shows 12, the large row shows 2023, and the list shows 2022
    // and then 2021.
    for (const PersonalSummaryData& season : seasons) all.counts = all.counts + season.counts;
    sum.Show(all, 0);
    top.Show(seasons.back(), 0);
    seasons.pop_back();
    std::ranges::reverse(seasons);
    list.SetData(seasons);
}

} // namespace Kickvale

#include "ui/career/season/ClubSeasonEndUI.h"

#include "competitions/LeagueManager.h"
#include "competitions/worldcup/NationalTeam.h"
#include "data/tables/LeagueConfig.h"
#include "data/world/CareerPort.h"
#include "engine/core/Number.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/Faces.h"
#include "ui/widgets/LeagueLines.h"

#include <cmath>

namespace Kickvale {

namespace {

constexpr int CupPlaces = 4;

// His club in the league that it plays in, or in a cup.
template <int Cup>
std::optional<ClubSeasonEndProperties> In() {
    const ClubBase* club = CareerMode::Current().Clubs().GetClub();
    const LeagueBase* league = club ? FindLeague(Cup ? Cup : club->LeagueId) : nullptr;
    return league && league->GetNowSeason() ? std::optional(ClubSeasonEndProperties{league->Lid, club->Id})
                                            : std::nullopt;
}

const ScreenEntry<ClubSeasonEndUI> footballer{ScreenIds::ClubSeasonEndUI, In<0>, In<LeagueType::CHAMPIONS_LEAGUE>,
                                              In<LeagueType::WORLD_CUP>},
    coach{ScreenIds::CoachClubSeasonEndUI, In<0>, In<LeagueType::CHAMPIONS_LEAGUE>};

// What a side did in a kind of competition.
struct Record {
    int type;
    LangID title, place;
    int ClubBase::*won, ClubBase::*drawn, ClubBase::*lost, ClubBase::*scored, ClubBase::*conceded;
};
constexpr Record records[] = {
    {LeagueType::NORMAL, LangID::SeasonTitle, LangID::LeagueRank, &ClubBase::WinCount, &ClubBase::DrawCount,
     &ClubBase::LoseCount, &ClubBase::TotalGetGoal, &ClubBase::TotalLoseGoal},
    {LeagueType::CHAMPIONS_LEAGUE, LangID::CLSeasonTitle, LangID::CLLeagueRank, &ClubBase::CLWinCount,
     &ClubBase::CLDrawCount, &ClubBase::CLLoseCount, &ClubBase::CLTotalGetGoal, &ClubBase::CLTotalLoseGoal},
    {LeagueType::WORLD_CUP, LangID::WorldCupTitleWithYear, LangID::WorldCupRank, &ClubBase::WCLWinCount,
     &ClubBase::WCLDrawCount, &ClubBase::WCLLoseCount, &ClubBase::WCLTotalGetGoal, &ClubBase::WCLTotalLoseGoal},
};

const Record& RecordOf(const LeagueBase& league) {
    auto record = std::ranges::find(records, league.Type, &Record::type);
    return record == std::end(records) ? records[0] : *record;
}

const ClubBase* SideIn(const LeagueBase& league, int clubId) {
    if (league.Type != LeagueType::WORLD_CUP) return CareerMode::Current().World().FindClub(clubId);
    const CupTeam* team = dynamic_cast<const CupBase&>(league).GetUserTeam();
    return team ? team->Club : nullptr;
}

// The most first, and of equals the lower id.
std::vector<RankingLine> Best(std::vector<PlayerStatisticsMin> counts, const ClubBase& club, const std::string& icon) {
    constexpr size_t Shown = 3;
    std::ranges::sort(counts, {}, [](const PlayerStatisticsMin& man) { return std::pair(-man.Count, man.Id); });
    counts.resize(std::min(counts.size(), Shown));
    std::vector<RankingLine> lines;
    for (const PlayerStatisticsMin& man : counts)
        lines.push_back({.name = club.GetPlayer(man.Id)->Name(),
                         .face = FaceOf(man.Id, icon),
                         .count = man.Count,
                         .own = man.Id == CareerPort::Current().GetID()});
    return lines;
}

} // namespace

ClubSeasonEndUI::ClubSeasonEndUI(std::string_view id) : QueuePanel(id, "ClubSeasonEndUI") {}

void ClubSeasonEndUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::OTHER_BATTLE_RESULT_UI_2);
    const LeagueBase* league = FindLeague(Properties().LeagueId);
    const ClubBase* club = league && league->GetNowSeason() ? SideIn(*league, Properties().ClubId) : nullptr;
    if (!club) return;
    std::string years = SeasonYearsOf(*league);
    bool isWorldCup = league->Type == LeagueType::WORLD_CUP;
    LangID title = RecordOf(*league).title;
    titleText.SetText(isWorldCup ? Lang::Get(title, {{"Year", years}}) : years + Lang::Get(title));
    Set("competition", BackdropOf(*league));
    clubIcon.SetPicture(isWorldCup ? ResPath::NATIONALTEAM_ICON : ResPath::CLUB_ICON, club->Icon);
    clubName.SetText(club->Name);
    ShowStanding(*league, *club);
    ShowFigures(*league, *club);
}

void ClubSeasonEndUI::ShowStanding(const LeagueBase& league, const ClubBase& club) {
    const Record& record = RecordOf(league);
    rankName.SetText(Lang::Get(record.place));
    if (auto* team = dynamic_cast<const NationalTeam*>(&club)) rankText.SetText(team->GetRankName());
    else if (league.Type == LeagueType::CHAMPIONS_LEAGUE)
        rankText.SetText(CareerMode::Current().World().MakeChampionsLeagueRank(club));
    else rankText.SetText(Lang::Get(LangID::RankText, {{"Rank", std::to_string(club.Rank)}}));

    const LeagueConfig* row = league.GetConfig();
    bool isDomestic = &record == &records[0];
    bool hasPlace = row && row->Level == LeagueLevel::S && club.Rank > 0 && club.Rank <= CupPlaces;
    championsLeagueRankText.SetActive(isDomestic);
    championsLeagueRankText.SetText(Lang::Get(hasPlace ? LangID::Get : LangID::NoGet));
    championsLeagueRankText.SetColor(hasPlace ? "#31BF70" : "#B6C8E4");

    int won = club.*record.won, drawn = club.*record.drawn, lost = club.*record.lost, all = won + drawn + lost;
    winRatioText.SetText(fmt::format("{}%", all ? std::lround(100.0 * won / all) : 0));
    resultText.SetText(fmt::format("{}{}{}{}{}{}", won, Lang::Get(LangID::Win), drawn, Lang::Get(LangID::Draw), lost,
                                   Lang::Get(LangID::Lose)));
}

void ClubSeasonEndUI::ShowFigures(const LeagueBase& league, const ClubBase& club) {
    const BattleStatisticsHelper& statistics = league.GetNowSeason()->StatisticsHelper;
    bool isNation = league.Type == LeagueType::WORLD_CUP;
    std::string icon = fmt::format("{}{}", isNation ? ResPath::NATIONALTEAM_ICON : ResPath::CLUB_ICON, club.Icon);
    struct Sum {
        int type;
        Several<SeasonEndRankItem>* best;
        ClubSeasonEndDataItem* total; // null: the club's own figure stands there
    };
    const Sum sums[] = {{StatisticsType::Goal, &goalRankList, nullptr},
                        {StatisticsType::Assists, &assistsRankList, &assists},
                        {StatisticsType::StealsStls, &stealsStlsRankList, &stealsStls}};
    for (const Sum& sum : sums) {
        std::vector<PlayerStatisticsMin> counts;
        int total = 0;
        for (const IPlayer* player : club.Players)
            if (int count = statistics.GetClubPlayerCount(sum.type, player->GetID(), club.Id); count > 0) {
                counts.push_back({player->GetID(), count});
                total += count;
            }
        sum.best->SetData(Best(std::move(counts), club, icon));
        if (sum.total) sum.total->SetData(total);
    }
    int cards = 0;
    for (const IPlayer* player : club.Players)
        cards += statistics.GetPlayerCount(StatisticsType::YellowCard, player->GetID());
    yellowCard.SetData(cards);
    goal.SetData(club.*RecordOf(league).scored);
    loseGoal.SetData(club.*RecordOf(league).conceded);
}

} // namespace Kickvale

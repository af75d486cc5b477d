#include "ui/versus/league/VersusLeagueAwardUI.h"

#include "data/common/RankString.h"
#include "data/constants/HonorId.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/HonorConfig.h"
#include "data/tables/VersusConfig.h"
#include "persistence/records/GameData.h"
#include "ui/versus/VersusFootballers.h"
#include "ui/versus/VersusLines.h"
#include "ui/widgets/Amount.h"
#include "versus/club/VersusFunctionHelper.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

const ScreenEntry<VersusLeagueAwardUI> entry{ScreenIds::VersusLeagueAwardUI};

// What the places bring, with the clubs that are there now.
std::vector<VersusAwardLine> OfPlaces(const VersusLeagueAwardConfig& row, const VersusSeason* season) {
    std::vector<VersusAwardLine> lines;
    std::vector<TableLine> table;
    if (season && season->CurrentRoundPlayed > 0) table = TableOf(*season);
    for (size_t i = 0; i < std::min(row.leagueRankCoinAward.size(), row.leagueRankMoneyAward.size()); ++i) {
        TableLine club = i < table.size() ? table[i] : TableLine();
        lines.push_back({.rank = static_cast<int>(i) + 1,
                         .name = club.name,
                         .icon = club.icon,
                         .coins = row.leagueRankCoinAward[i],
                         .money = row.leagueRankMoneyAward[i],
                         .own = club.own});
    }
    return lines;
}

std::vector<VersusAwardLine> OfTitles(const VersusLeagueAwardConfig& row, const VersusSeason* season) {
    struct Title {
        LangID name;
        int type, coins;
    };
    const Title titles[] = {{LangID::VersusAwardGoal, StatisticsType::Goal, row.topScorer},
                            {LangID::VersusAwardAssist, StatisticsType::Assists, row.topAssist},
                            {LangID::VersusAwardSteal, StatisticsType::StealsStls, row.topStealer},
                            {LangID::VersusAwardZeroKeeper, StatisticsType::ZeroKeeper, row.topZeroKeeper}};
    const auto* best = FindConfig<VersusHonorConfigTable>(HonorId::VERSUS_LEAGUE_MVP);
    std::vector<VersusAwardLine> lines{
        {.name = best ? best->Name() : "", .note = Lang::Get(LangID::VersusBestPlayerLater), .coins = row.bestPlayer}};
    if (const VersusClub* club = season ? season->GetVersusClub(season->BestPlayerClubId) : nullptr) {
        lines.back().note = club->GetStatisticPlayerName(season->BestPlayerId);
        lines.back().icon = FootballerOf(season->BestPlayerId, 0, BadgePath(club->Icon)).face;
        lines.back().own = club->ClubId == VersusUser::Instance().ClubId();
    }
    for (const Title& title : titles) {
        lines.push_back({.name = Lang::Get(title.name), .coins = title.coins});
        std::vector<RankingLine> ranking = season ? RankingOf(*season, title.type) : std::vector<RankingLine>();
        if (ranking.empty()) continue;
        lines.back().note = fmt::format("{} · {}", ranking.front().name, ranking.front().count);
        lines.back().icon = ranking.front().face;
        lines.back().own = ranking.front().own;
    }
    return lines;
}

} // namespace

void VersusLeagueAwardItem::Show(const VersusAwardLine& award, int) {
    Set("own", award.own);
    Set("medal", award.rank <= 3 ? award.rank : 0);
    Set("isTitle", award.rank == 0);
    rankText.SetText(award.rank);
    clubIcon.SetPicture(award.icon);
    awardName.SetText(award.name.empty() ? RankString(award.rank) : award.name);
    awardName.Set("note", award.note);
    coinText.SetText(award.coins);
    moneyText.SetText(Amount(award.money));
}

VersusLeagueAwardUI::VersusLeagueAwardUI() {
    tabs.OnSelect([this](int) { ShowAwards(); });
}

void VersusLeagueAwardUI::OnPropertiesSet() {
    tabs.Select(0);
    ShowAwards();
}

void VersusLeagueAwardUI::ShowAwards() {
    VersusUser& user = VersusUser::Instance();
    const VersusSeason* season = user.GetCurrentSeason();
    const VersusClub* club = season ? season->GetVersusClub(user.ClubId()) : nullptr;
    // Prizes depend on the club's grade in this season. After the last round its record has the next grade already.
    const auto* row = FindConfig<VersusLeagueAwardConfigTable>(club ? club->Grade : user.ClubGrade());
    if (!row) return;
    bool isOfPlaces = tabs.Selected() <= 0;
    awards.SetData(isOfPlaces ? OfPlaces(*row, season) : OfTitles(*row, season));
    if (isOfPlaces && club) awards.Reveal(PlaceOf(*season, club->ClubId) - 1);
}

} // namespace Kickvale

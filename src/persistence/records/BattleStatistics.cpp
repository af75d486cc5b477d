/*
 * Counts what footballers and coaches do in a season and answers questions about it. Each deed
 * goes into the table of its type, and one by the user's footballer also into the figures of the
 * club he did it for. Totals and rankings are read from the tables, figures for a single club from
 * the second store. A type without a table yields zero, an empty ranking or null rather than an
 * error.
 */
#include "persistence/records/BattleStatistics.h"

#include "data/common/StringUtil.h"
#include "data/constants/LangID.h"
#include "persistence/Ports.h"

namespace Kickvale {

using Tavo::Find;

namespace {

constexpr int RowsThatCount = 20;

// False as well when there is no user or he is not a footballer, so nothing is then counted by
// club.
bool IsUserPlayer(int playerId) {
    const UserPort* user = UserPort::Find();
    return user && user->IsFootballer() && user->GetID() == playerId;
}

} // namespace

void PlayerStatisticsHelper::Add(int playerId, int count) {
    // try_emplace leaves an existing row alone, so the zero row only serves a footballer's first
    // entry and later counts add up.
    Dic.try_emplace(playerId, PlayerStatisticsMin{playerId, 0}).first.value().Count += count;
}

int PlayerStatisticsHelper::GetPlayerCount(int playerId) const {
    const PlayerStatisticsMin* row = Find(Dic, playerId);
    return row ? row->Count : 0;
}

std::vector<PlayerStatisticsMin> PlayerStatisticsHelper::GetRank(int maxCount) const {
    std::vector<PlayerStatisticsMin> rows;
    rows.reserve(Dic.size());
    for (const auto& [playerId, row] : Dic) rows.push_back(row);
    // A negative maxCount gives no rows, and one beyond the table gives all of them. Only the part
    // before `end` gets sorted. With counts 7 for id 4, 7 for id 2 and 12 for id 9, a maxCount of
    // 2 returns ids 9 and 2.
    auto end = rows.begin() + std::clamp<ptrdiff_t>(maxCount, 0, std::ssize(rows));
    std::partial_sort(rows.begin(), end, rows.end(), [](const auto& a, const auto& b) {
        return a.Count != b.Count ? a.Count > b.Count : a.Id < b.Id;
    });
    rows.erase(end, rows.end());
    return rows;
}

std::optional<PlayerStatisticsMin> PlayerStatisticsHelper::GetTop() const {
    auto rows = GetRank(RowsThatCount);
    return rows.size() < 2 ? std::nullopt : std::optional(rows.front());
}

// Other types are ignored here; they are kept only in the season's tables.
void UserPlayerStatisticsData::AddData(int type, int count) {
    if (type == StatisticsType::Goal) Goal += count;
    if (type == StatisticsType::Assists) Assists += count;
    if (type == StatisticsType::StealsStls) StealsStls += count;
}

int UserPlayerStatisticsData::GetPlayerCount(int type) const {
    return type == StatisticsType::Goal         ? Goal
           : type == StatisticsType::Assists    ? Assists
           : type == StatisticsType::StealsStls ? StealsStls
                                                : 0;
}

OrderedMap<int, PlayerStatisticsHelper> BattleStatisticsHelper::EmptyTables() {
    OrderedMap<int, PlayerStatisticsHelper> tables;
    for (int type = StatisticsType::Goal; type <= StatisticsType::YellowCard; ++type)
        tables[type].Type = type;
    return tables;
}

void BattleStatisticsHelper::Add(int type, int clubId, int playerId, int count) {
    if (PlayerStatisticsHelper* table = Find(StatisticsDic, type)) table->Add(playerId, count);
    // The table above already has the count for everybody; what follows is the user's share by
    // club.
    if (!IsUserPlayer(playerId)) return;
    HaveUserPlayerData = true;
    AddUserPlayerStatistics(clubId, type, count);
}

void BattleStatisticsHelper::AddUserPlayerStatistics(int clubId, int type, int count) {
    ClubUserDic[clubId].AddData(type, count);
}

void BattleStatisticsHelper::AddUserPlayerScore(int, double score) {
    HaveUserPlayerData = true;
    UserPlayerTotalScore += score;
}

int BattleStatisticsHelper::GetPlayerCount(int type, int playerId) const {
    const PlayerStatisticsHelper* table = Find(StatisticsDic, type);
    return table ? table->GetPlayerCount(playerId) : 0;
}

int BattleStatisticsHelper::GetClubPlayerCount(int type, int playerId, int clubId) const {
    // Other footballers have no figures by club, so their season total is returned whatever clubId
    // says. If the user scored 5 for club 3 and then 2 for club 7, asking for club 7 gives 2,
    // while GetPlayerCount gives 7.
    if (!IsUserPlayer(playerId)) return GetPlayerCount(type, playerId);
    const UserPlayerStatisticsData* figures = Find(ClubUserDic, clubId);
    return figures ? figures->GetPlayerCount(type) : 0;
}

std::vector<PlayerStatisticsMin> BattleStatisticsHelper::GetRank(int type, int maxCount) const {
    const PlayerStatisticsHelper* table = Find(StatisticsDic, type);
    return table ? table->GetRank(maxCount) : std::vector<PlayerStatisticsMin>();
}

std::optional<PlayerStatisticsMin> BattleStatisticsHelper::GetRankTop(int type) const {
    const PlayerStatisticsHelper* table = Find(StatisticsDic, type);
    return table ? table->GetTop() : std::nullopt;
}

int BattleStatisticsHelper::GetMaxGoalPlayerId() const {
    // The default row has id 0, which therefore means that nobody leads.
    return GetRankTop(StatisticsType::Goal).value_or(PlayerStatisticsMin()).Id;
}

std::string BattleStatisticsHelper::GetPlayerShowString(int playerId) const {
    std::vector<std::string> deeds;
    for (auto [type, name] : {std::pair(StatisticsType::Goal, LangID::GoalCount),
                              {StatisticsType::Assists, LangID::AssistCount},
                              {StatisticsType::StealsStls, LangID::StealstlText}})
        deeds.push_back(fmt::format("{} {}", Lang::Get(name), GetPlayerCount(type, playerId)));
    return StringUtil::List(deeds);
}

// The pointer leads into this object's own table, so it must not outlive the object, and later
// calls of Add show through it.
const OrderedMap<int, PlayerStatisticsMin>* BattleStatisticsHelper::GetGoalList() const {
    const PlayerStatisticsHelper* table = Find(StatisticsDic, StatisticsType::Goal);
    return table ? &table->Dic : nullptr;
}

void BattleCoachStatisticsHelper::Add(int type, int, int coachId, int count) {
    // The row is created before the type is looked at, so a coach appears with a score of 0 even
    // if only other types were reported.
    CoachStatisticsData& coach = StatisticsDic[coachId];
    if (type == StatisticsType::Score) coach.Score += count;
}

} // namespace Kickvale

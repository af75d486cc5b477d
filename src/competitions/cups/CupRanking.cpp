/*
 * Keeps the user's cup results at three levels. A season is added to the career, the career is
 * compared with the best one stored on the device, and the season is sent to a shared board. The
 * stored records are read through Best and written through RecordManager, and both uploads go
 * through Send, which returns before the reply comes.
 */
#include "competitions/cups/CupRanking.h"

#include "competitions/LeagueBase.h"
#include "data/constants/EventConfig.h"
#include "data/constants/GameConst.h"
#include "framework/EventManager.h"
#include "framework/net/ServiceChoice.h"
#include "framework/net/TavoHttpService.h"
#include "persistence/RecordManager.h"
#include "world/CareerPort.h"

namespace Kickvale {

using Json = Tavo::TavoHttpService::Json;

namespace {

// Where the device keeps its best career in a cup.
struct BestCareer {
    int SaveConfig::*champion;
    int SaveConfig::*goal;
    int SaveConfig::*assist;
    std::string SaveConfig::*name;
};
constexpr BestCareer continentalCup = {&SaveConfig::CLChampionCount, &SaveConfig::CLGoalCount,
                                       &SaveConfig::CLAssistCount, &SaveConfig::CLPlayerName};
constexpr BestCareer worldCup = {&SaveConfig::WCLChampionCount, &SaveConfig::WCLGoalCount, &SaveConfig::WCLAssistCount,
                                 &SaveConfig::WCLPlayerName};

const SaveConfig& Best() { return RecordManager::Instance().Config(); }

template <class Value>
Value GetNative(Tavo::OrderedMap<int, Value> SaveConfig::*map, int nationTeamId) {
    // A nation without an entry gives 0 or an empty string, so its first career does not lose the
    // comparison.
    const Value* value = Tavo::Find(Best().*map, nationTeamId);
    return value ? *value : Value();
}

template <class Value>
void SetNative(Tavo::OrderedMap<int, Value> SaveConfig::*map, int nationTeamId, const Value& value) {
    // The settings can be read but not changed in place, so the map is copied, changed and stored
    // as a whole. The other nations keep their entries.
    Tavo::OrderedMap<int, Value> changed = Best().*map;
    changed[nationTeamId] = value;
    RecordManager::Instance().Set(map, changed);
}

std::string GetIcon() { return UserPort::WCProfileUri.empty() ? CareerPort::Current().Icon() : UserPort::WCProfileUri; }

void Send(std::string_view board, Json entry, std::function<void()> accepted) {
    entry["Ver"] = GameConst::RankVer;
    std::string url = Tavo::ServiceChoice::Backend("/football/rank/").append(board).append("/Sync");
    // The reply may come after Send has returned, so the callback is moved into the lambda. It
    // runs before the event, and neither happens unless the state is SUCC.
    Tavo::TavoHttpService::Request(url, std::move(entry), [accepted = std::move(accepted)](const Json& reply) {
        if (Tavo::TavoHttpService::State(reply) != Tavo::TavoHttpService::Error::SUCC) return;
        if (accepted) accepted();
        Tavo::EventManager::Dispatch(EventConfig::RankDataChanged);
    });
}

} // namespace

int CupRanking::GetScore(int rank) {
    // Must stay sorted by rank, as the first limit that is not exceeded wins: rank 3 passes 2 and
    // gets the 400 of rank 4, and rank 17 gets 0.
    static constexpr std::pair<int, int> scores[] = {{1, 10'000}, {2, 2'000}, {4, 400}, {8, 80}, {16, 16}};
    for (auto [last, score] : scores)
        if (rank <= last) return score;
    return 0;
}

void CupRanking::AddSeason(UserCupRecord& career, const UserCupRecord& season) {
    career.GoalCount += season.GoalCount;
    career.AssistCount += season.AssistCount;
    career.ChampionCount += season.ChampionCount;
    career.Score += season.Score;
    int place = season.FirstAchievement;
    // Place 0 means that the user had no result this season.
    if (place == 0) return;
    if (career.FirstAchievement < 1) career.FirstAchievement = place;
    // A better place moves the old best to second: with 8 stored, a 4 leaves 4 and 8. For a first
    // result the line above has just stored the same place, so nothing moves.
    if (place < career.FirstAchievement) career.SecondAchievement = std::exchange(career.FirstAchievement, place);
}

// Compares titles, then goals, then assists.
void CupRanking::UpdateRecord(int leagueId, const UserCupRecord& career) {
    // Any cup other than the world cup is kept with the continental record.
    const BestCareer& record = leagueId == LeagueType::WORLD_CUP ? worldCup : continentalCup;
    std::tuple best(Best().*record.champion, Best().*record.goal, Best().*record.assist);
    // Tuples compare from the left, so 2 titles without a goal beat 1 title with 30 goals. An
    // equal career is not less and replaces the stored one, together with the name.
    if (std::tuple(career.ChampionCount, career.GoalCount, career.AssistCount) < best) return;
    RecordManager& records = RecordManager::Instance();
    records.Set(record.champion, career.ChampionCount);
    records.Set(record.assist, career.AssistCount);
    records.Set(record.goal, career.GoalCount);
    records.Set(record.name, CareerPort::Current().Name());
}

void CupRanking::UpdateNativeRecord(int nationTeamId, const UserCupRecord& career) {
    std::pair best(GetNative(&SaveConfig::NativeWCScore, nationTeamId),
                   GetNative(&SaveConfig::NativeGoalCount, nationTeamId));
    // Score decides before goals: 2,400 points with 3 goals beat 2,000 with 9. The five values
    // below are replaced together, so they describe one career.
    if (std::pair(career.Score, career.GoalCount) < best) return;
    SetNative(&SaveConfig::NativeGoalCount, nationTeamId, career.GoalCount);
    SetNative(&SaveConfig::NativeFirstAchievement, nationTeamId, career.FirstAchievement);
    SetNative(&SaveConfig::NativeSecondAchievement, nationTeamId, career.SecondAchievement);
    SetNative(&SaveConfig::NativePlayerName, nationTeamId, CareerPort::Current().Name());
    SetNative(&SaveConfig::NativeWCScore, nationTeamId, career.Score);
}

void CupRanking::Upload(std::string_view board, const UserCupRecord& season, int nationTeamId,
                        std::function<void()> accepted) {
    // A season without goals, assists or a title is not sent, however far the side came, and
    // `accepted` is not called.
    if (season.GoalCount == 0 && season.AssistCount == 0 && season.ChampionCount == 0) return;
    const CareerPort& user = CareerPort::Current();
    Json entry = {{"AccountId", RecordManager::Instance().GetAccountId()}, {"RoleId", user.GetID()}};
    // The key is left out when no nation is given, so the service gets no nation 0.
    if (nationTeamId != 0) entry["Nation"] = nationTeamId;
    entry["Name"] = user.Name();
    entry["Icon"] = GetIcon();
    entry["ShootInCount"] = season.GoalCount;
    entry["AssistantCount"] = season.AssistCount;
    entry["ChampionCount"] = season.ChampionCount;
    Send(board, std::move(entry), std::move(accepted));
}

void CupRanking::UploadNative(const UserCupRecord& season, int nationTeamId) {
    if (nationTeamId != RecordManager::CHINA_TEAM_ID || season.Score < 1) return;
    Json entry = {{"AccountId", RecordManager::Instance().GetAccountId()},
                  {"Name", GetNative(&SaveConfig::NativePlayerName, nationTeamId)},
                  {"Icon", GetIcon()},
                  {"InnerScore", season.Score},
                  {"FirstAchievement", season.FirstAchievement},
                  {"SecondAchievement", 0},
                  {"ShootInCount", season.GoalCount}};
    Send("china", std::move(entry), {});
}

} // namespace Kickvale

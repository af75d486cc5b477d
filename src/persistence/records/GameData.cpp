/*
 * Keeps the user's figures by season and club. A manager passes new figures to the season they
 * belong to, which adds them to the club's record, and season totals are summed afresh on request.
 */
#include "persistence/records/GameData.h"

namespace Kickvale {

using Tavo::Find;

namespace {

// The sum and the emptiness test see only counters listed here; one left out would stay 0 in every
// sum.
constexpr int GameData::*Counters[] = {
    &GameData::PlayingCount,    &GameData::SubstituteCount, &GameData::MvpCount,
    &GameData::GoalCount,       &GameData::AssistsCount,    &GameData::RedCardCount,
    &GameData::YellowCardCount, &GameData::StealsStlsCount, &GameData::HurtCount,
    &GameData::ZeroKeeperCount, &GameData::BlockCount,      &GameData::HatTrickCount,
};

} // namespace

bool GameData::IsEmpty() const {
    return std::ranges::all_of(Counters, [this](auto counter) { return this->*counter < 1; });
}

GameData operator+(const GameData& a, const GameData& b) {
    GameData sum;
    for (auto counter : Counters) sum.*counter = a.*counter + b.*counter;
    return sum;
}

void YearGameData::AddRecord(int clubId, const GameData& data, int leagueId) {
    Clubs[clubId] = Clubs[clubId] + data;
    // 0 means the league is not known, so one noted earlier stays.
    if (leagueId != 0) Leagues[clubId] = leagueId;
}

const GameData* YearGameData::GetRecord(int clubId) const { return Find(Clubs, clubId); }

GameData YearGameData::GetSeasonAllRecord() const {
    GameData sum;
    for (const auto& [clubId, data] : Clubs) sum = sum + data;
    return sum;
}

// An existing season is left untouched, so AddRecord can call this each time.
void GameDataManager::AddYear(int yearId) { Years.try_emplace(yearId, YearGameData{yearId, {}, {}}); }

void GameDataManager::AddRecord(int yearIndex, int clubId, const GameData& data, int leagueId) {
    AddYear(yearIndex);
    Years[yearIndex].AddRecord(clubId, data, leagueId);
}

std::optional<GameData> GameDataManager::GetRecord(int yearIndex, int clubId) const {
    const YearGameData* year = Find(Years, yearIndex);
    if (!year) return GameData();
    const GameData* record = year->GetRecord(clubId);
    return record ? std::optional(*record) : std::nullopt;
}

GameData GameDataManager::GetYearAllRecord(int yearIndex) const {
    const YearGameData* year = Find(Years, yearIndex);
    return year ? year->GetSeasonAllRecord() : GameData();
}

void GameDataManager::LoadFromYearLogData(const YearLogData& log, int yearIndex, int clubId) {
    // Only the counters are taken over, and they are added: a second call would double them.
    AddRecord(yearIndex, clubId, log);
}

void ContinuousCountWithClub::Succeed(int currentClubId) {
    // Compared before clubId changes: after 2 with club 7, another with 7 gives 3, one with 9
    // gives 1.
    count = clubId == currentClubId ? count + 1 : 1;
    clubId = currentClubId;
}

} // namespace Kickvale

/*
 * Keeps one side's squad and tracks who takes part in the match. `Players` owns the footballers,
 * while `PlayingList` and the lists returned here hold pointers into it; it is a deque because
 * adding at its end leaves those pointers valid. AddToPlaying and RemoveToPlaying change
 * `PlayingList`, and the scorers, the shoot-out and extra time are worked out from it.
 */
#include "match/BattleClub.h"

#include "data/constants/Vocabulary.h"

#include <algorithm>
#include <ranges>

#include <fmt/format.h>

namespace Kickvale {

namespace {

constexpr int Kicks = 5;

// Both checks are needed: UnPackCoachBattleData restores the number of goals but not their
// minutes. Callers take the earliest or latest minute, which an empty list does not have.
bool IsScorer(const BattlePlayer* player) { return player->goal >= 1 && !player->GetGoalTime.empty(); }

} // namespace

BattleClubBase::BattleClubBase(int id, std::string name, std::string icon, const std::vector<IPlayer*>& squad)
    : _id(id), _name(std::move(name)), _icon(std::move(icon)) {
    for (IPlayer* player : squad) AddPlayer(*player);
}

BattlePlayer& BattleClubBase::AddPlayer(IPlayer& player) {
    // A footballer who is already in the squad is returned as he is, with his deeds in this match,
    // so an id stands in `Players` only once.
    if (BattlePlayer* known = GetPlayer(player.GetID())) return *known;
    return Players.emplace_back(player, *this);
}

BattlePlayer* BattleClubBase::GetPlayer(int id) {
    auto found = std::find_if(Players.begin(), Players.end(), [&](const auto& player) { return player.GetID() == id; });
    return found == Players.end() ? nullptr : &*found;
}

void BattleClubBase::AddToPlaying(BattlePlayer& player, int beginPlayingTime) {
    player.NotPlayReason = 0;
    player.BeginBattleTime = beginPlayingTime;
    // He is taken to stay until the end until somebody shortens this: coming on in minute 60 gives
    // him 93 - 60 = 33 minutes. His `state` is left to the caller.
    player.EndBattleTime = BattleTime::TOTAL_TIME;
    PlayingList.push_back(&player);
}

void BattleClubBase::RemoveToPlaying(BattlePlayer& player) {
    player.state = BattlePlayerState::NOT_PLAYING;
    // Passing his own position ends a fake one and drops the strength worked out for it.
    player.SetFakePositionId(player.GetPlayer().GetPositionId());
    player.BeginBattleTime = player.EndBattleTime = 0;
    player.NotPlayReason = Reason::NotPlayCompete;
    // This shifts the later entries, so don't call the method while looping over `PlayingList`.
    std::erase(PlayingList, &player);
}

BattleGoalInfo BattleClubBase::GetLastGoalInfo() const {
    BattleGoalInfo last;
    for (const BattlePlayer* player : PlayingList) {
        if (!IsScorer(player)) continue;
        int time = *std::max_element(player->GetGoalTime.begin(), player->GetGoalTime.end());
        // Starting from -1 lets a goal in minute 0 count. Of two goals in the same minute, the
        // footballer listed first keeps his place.
        if (time > last.goalTime) last = {player->GetID(), time};
    }
    return last;
}

int BattleClubBase::GetGoalPlayerCount() const {
    return static_cast<int>(std::count_if(PlayingList.begin(), PlayingList.end(), IsScorer));
}

std::string BattleClubBase::GetGoalPlayerNames(int startIndex) const {
    std::vector<Scorer> scorers;
    for (const BattlePlayer* player : PlayingList)
        if (IsScorer(player)) scorers.push_back({player->GetName(), player->GetGoalTime});
    return Scorer::GetNames(std::move(scorers), startIndex);
}

std::string Scorer::GetNames(std::vector<Scorer> scorers, int startIndex) {
    constexpr int Shown = 2;
    // Minutes are sorted first because the next sort takes front() as a scorer's first goal, so no
    // scorer may come with an empty list. Ann with 70 and 12 and Bob with 30 give "Ann '12  '70 "
    // and then "Bob '30 ". A `startIndex` of 2 shows the third and fourth scorer, and one past the
    // end gives an empty text; it must not be negative.
    for (Scorer& scorer : scorers) std::ranges::sort(scorer.goalTimes);
    std::ranges::stable_sort(scorers, {}, [](const Scorer& scorer) { return scorer.goalTimes.front(); });
    std::string names;
    for (const Scorer& scorer : scorers | std::views::drop(startIndex) | std::views::take(Shown)) {
        names += scorer.name;
        for (int time : scorer.goalTimes) names += fmt::format(" '{} ", time);
        names += "\n";
    }
    return names;
}

std::vector<BattlePlayer*> BattleClubBase::GetPlayingToEndList() const {
    std::vector<BattlePlayer*> list;
    std::copy_if(PlayingList.begin(), PlayingList.end(), std::back_inserter(list),
                 [](const BattlePlayer* player) { return player->IsPlayingToEnd(); });
    return list;
}

void BattleClubBase::GetShootoutPlayingList() {
    std::vector<BattlePlayer*> list = GetPlayingToEndList();
    // The sort is stable, so footballers of equal attack kick in the order in which they entered
    // the match.
    std::stable_sort(list.begin(), list.end(),
                     [](const BattlePlayer* a, const BattlePlayer* b) { return a->GetAtk() > b->GetAtk(); });
    if (list.size() > Kicks) list.resize(Kicks);
    // Entries are added behind those already there, so a second call would list the takers twice.
    // With fewer than five men left the list is shorter than five.
    for (const BattlePlayer* player : list) ShootoutResult.push_back({player->GetID(), 0});
}

std::vector<BattlePlayer*> BattleClubBase::GetShowPlayerList() {
    std::vector<BattlePlayer*> shown;
    BattlePlayer* strongest = nullptr;
    bool hasCaptain = false;
    for (BattlePlayer& player : Players) {
        if (player.state == BattlePlayerState::NOT_PLAYING) continue;
        shown.push_back(&player);
        hasCaptain |= player.IsPlaying() && player.IsCaptain;
        // Only a starter who stays until the end can become captain here; substitutes and men who
        // went off are passed over.
        bool stayed = player.state == BattlePlayerState::FIRST && player.EndBattleTime >= BattleTime::TOTAL_TIME;
        if (stayed && (!strongest || player.GetAtkAndDef() > strongest->GetAtkAndDef())) strongest = &player;
    }
    if (!hasCaptain && strongest) strongest->IsCaptain = true;
    std::stable_sort(shown.begin(), shown.end(), [](const BattlePlayer* a, const BattlePlayer* b) {
        // Comparing pairs with > puts higher states first and, within a state, higher position
        // ids.
        return std::pair(a->state, a->GetPositionId()) > std::pair(b->state, b->GetPositionId());
    });
    return shown;
}

void BattleClubBase::PlayExtraTime() {
    // A man who went off in minute 60 keeps 60, while one with 93 now gets 120 and still counts as
    // playing to the end.
    for (BattlePlayer* player : GetPlayingToEndList()) player->EndBattleTime = BattleTime::EXTRA_TIME;
}

void BattleClubBase::DoBattleSummary(int battleType) {
    for (BattlePlayer& player : Players) player.BattleSummary(battleType, ResultType);
}

std::string BattleClubBase::ToString(int attack, int defence) const {
    std::string text = fmt::format("{} Atk = {} Def = {}\n\n", Name(), attack, defence);
    for (const BattlePlayer* player : PlayingList) text += player->ToString() + "\n";
    return text;
}

} // namespace Kickvale

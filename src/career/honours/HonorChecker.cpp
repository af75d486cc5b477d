/*
 * Carries one yearly honour through its two dates. Check compares them with the span of time that
 * has just passed, and calls DoNotice and DoReward. Both work on the list that MakeNpcInList fills
 * once, so the award is drawn from the same candidates as the notice. A user who deserves the
 * honour wins without a draw; otherwise strength, rank and club decide the chances.
 */
#include "career/honours/HonorChecker.h"

#include "career/inbox/InboxMessages.h"
#include "career/results/ResultReports.h"
#include "competitions/NpcPlayerManager.h"
#include "data/common/XShake.h"
#include "engine/Settings.h"
#include "world/CareerPort.h"
#include "world/Club.h"

#include <charconv>

#include <fmt/ranges.h>

namespace Kickvale {

using engine::Settings;

namespace {

constexpr std::string_view HonorTypeKey = "_HonorTypeKey_", HonorPlayerKey = "_HonorPlayerKey_";
constexpr size_t MAX_PLAYER_IN = 3; // names on the notice

std::vector<int> ReadIds(std::string_view text) {
    std::vector<int> ids;
    while (!text.empty()) {
        std::string_view part = text.substr(0, text.find('|'));
        int id = 0;
        // Parts that do not begin with a number are skipped: "3|x|7" gives 3 and 7.
        if (std::from_chars(part.data(), part.data() + part.size(), id).ec == std::errc()) ids.push_back(id);
        // The last part has no separator behind it, so the limit keeps the removal from going past
        // the end.
        text.remove_prefix(std::min(part.size() + 1, text.size()));
    }
    return ids;
}

} // namespace

int HonorCheckerNpcPlayer::GetWeight() const {
    const Club* club = _player ? _player->Club : nullptr;
    // Players without a club and those of the user's own club get no weight in the draw.
    if (!club || club->Id == CareerPort::Current().GetClubId()) return 0;
    // The first candidate in a club ranked first gets 5 + 6 = 11, so a strength of 150 weighs
    // 1650. From rank 6 and club rank 7 on, nothing is added. Rank must have been set by
    // MakeNpcInList; its default of 99 adds nothing.
    int bonus = std::max(6 - Rank, 0) + std::max(7 - club->Rank, 0);
    return GetAtkAndDef() * bonus;
}

void HonorCheckerBase::Check(int64_t beforeTime, int64_t nowTime) {
    // Since both ends of the span count, a date equal to nowTime matches again when the next span
    // begins there; the flag stops a second notice. It is set only when the date is met, because
    // && skips the exchange otherwise. The notice stands before the reward, so a span that covers
    // both dates keeps their order.
    if (IsTimeToNotice(beforeTime, nowTime) && !std::exchange(_noticed, true)) DoNotice();
    if (IsTimeToReward(beforeTime, nowTime) && !std::exchange(_rewarded, true)) DoReward();
}

bool HonorCheckerBase::IsTimeToNotice(int64_t beforeTime, int64_t nowTime) const {
    return beforeTime <= _config.NoticeTime && _config.NoticeTime <= nowTime;
}

bool HonorCheckerBase::IsTimeToReward(int64_t beforeTime, int64_t nowTime) const {
    return beforeTime <= _config.RewardTime && _config.RewardTime <= nowTime;
}

void HonorCheckerBase::DoNotice() {
    bool userIn = IsUserIn();
    std::vector<std::string> names;
    std::vector<int> ids;
    for (const Candidate& candidate : MakeNameList(userIn)) {
        names.push_back(candidate.name);
        ids.push_back(candidate.id);
    }
    ResultReports::Instance().AddWorldHonorNotice(_config.id, userIn, std::move(names), std::move(ids));
}

void HonorCheckerBase::DoReward() {
    bool userIn = IsUserIn();
    if (userIn && IsUserGetReward()) {
        DoUserGetHonor();
        return Announce(userIn, CareerPort::Current().GetID());
    }
    XShakeBucket<int> rander;
    for (const HonorCheckerNpcPlayer& player : MakeNpcInList(userIn)) rander.AddItem(player.GetWeight(), player.Id);
    // Draws only when the bucket holds something; otherwise the table names the winner.
    Announce(userIn, rander.GetCount() > 0 ? rander.GetOne() : _config.GetCandidateOne());
}

void HonorCheckerBase::Announce(bool userIn, int winnerId) const {
    CareerPort::Current().AddMessage(WorldHonorMessage(_config.HonorId, winnerId));
    ResultReports::Instance().AddWorldHonorReward(_config.id, userIn, winnerId);
}

std::vector<HonorCheckerBase::Candidate> HonorCheckerBase::MakeNameList(bool userIn) {
    std::vector<Candidate> shown;
    // `userIn` counts as 1 here, so two others are shown beside the user, or three without him.
    for (const HonorCheckerNpcPlayer& player : MakeNpcInList(userIn))
        if (shown.size() < MAX_PLAYER_IN - userIn) shown.push_back({player.Id, player.GetName()});
    if (!userIn) return shown;
    // Puts the user at a random place, so that his position gives no hint. The limit matters when
    // few others are shown: with one name and a draw of 2 he goes to place 1, the end.
    auto place = std::min<size_t>(static_cast<size_t>(XShake::GetPoint(MAX_PLAYER_IN - 1)), shown.size());
    const CareerPort& user = CareerPort::Current();
    shown.insert(shown.begin() + static_cast<ptrdiff_t>(place), {user.GetID(), user.Name()});
    return shown;
}

const std::vector<HonorCheckerNpcPlayer>& HonorCheckerBase::MakeNpcInList(bool userIn) {
    // Once the list is filled, `userIn` no longer has any influence, even if it has changed
    // between notice and award.
    if (!_list.empty()) return _list;
    for (int id : GetCandidates(userIn)) _list.push_back({id, NpcPlayerManager::Instance().GetNpcPlayer(id)});
    std::ranges::reverse(_list); // among equals the one drawn later comes first
    std::ranges::stable_sort(_list, std::greater(), &HonorCheckerNpcPlayer::GetAtkAndDef);
    // Ranks start at 1 and follow the sorted order, so this must come after the sort; GetWeight
    // builds on them.
    for (size_t i = 0; i < _list.size(); ++i) _list[i].Rank = static_cast<int>(i) + 1;
    return _list;
}

// Keeps the candidates in the settings, so that they stay the same when the career is loaded again before the award.
std::vector<int> HonorCheckerBase::GetCandidates(bool userIn) const {
    int career = CareerPort::Current().GetID(); // each career has a world of its own
    std::string typeKey = fmt::format("{}{}_{}", HonorTypeKey, _config.HonorId, career);
    std::string playerKey = fmt::format("{}{}_{}", HonorPlayerKey, _config.HonorId, career);
    std::string year = std::to_string(_config.YearTitle);
    std::vector<int> ids;
    // The keys do not contain the year, so they are reused annually. Stored ids count only if the
    // stored year is this one; otherwise, or if none can be read, new ones are drawn.
    if (Settings::GetText(typeKey) == year) ids = ReadIds(Settings::GetText(playerKey));
    if (ids.empty()) ids = _config.GetCandidatesX(static_cast<int>(MAX_PLAYER_IN) - userIn);
    Settings::SetText(typeKey, year);
    Settings::SetText(playerKey, fmt::format("{}", fmt::join(ids, "|")));
    return ids;
}

} // namespace Kickvale

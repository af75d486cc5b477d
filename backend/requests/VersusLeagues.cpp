#include "backend/requests/Versus.h"
#include "backend/versus/League.h"

#include "data/constants/VersusConst.h"
#include "framework/StringUtils.h"
#include "versus/season/VersusFixtures.h"
#include "versus/storage/VersusBlob.h"

#include <algorithm>
#include <functional>
#include <ranges>

namespace backend {

using Kickvale::VersusBlob;
using Kickvale::VersusCourseRound;
using Kickvale::VersusFixtures;

namespace {

constexpr int CanOffer = 1; // "isNew": every device may, and the first one counts

bool IsTooOld(const Request& request) try {
    auto number = [](const std::string& version) { return Tavo::Utils::VersionToInt(version); };
    return number(request.Text("version")) < number(request.world.settings.versus_oldest_game);
} catch (const std::exception& fault) {
    throw BadInput(fault.what());
}

// Clubs wait for the next moment, so that others can join them. Without a code they begin at once, unless friends wait
// with one (whoever has forgotten it can then withdraw his club) or another owner could still enrol: he was here in the
// last day, and his club is idle or its league over.
void Enroll(World& world, const Club& club, int64_t code) {
    constexpr int64_t Day = 86'400;
    int64_t now = world.clock.Now();
    club.Enroll((club.IsBeginner() && code == 0 ? world.beginnerRounds : world.rounds).Next(now), code);
    world.versus.Run("UPDATE clubs SET due = ?1 WHERE status = ?2 AND due > ?1 AND code = 0 "
                     "AND NOT EXISTS (SELECT 1 FROM clubs WHERE status = ?2 AND due > ?1 AND code > 0) "
                     "AND NOT EXISTS (SELECT 1 FROM saves JOIN clubs ON clubs.id = club "
                     "LEFT JOIN leagues ON leagues.id = league WHERE count > ?3 AND (status = ?4 OR over))",
                     now, VersusUserStatus::ENEROLL, now - Day, VersusUserStatus::IDLE);
}

League::Schedule ReadSchedule(const std::string& blob) try {
    return VersusBlob::DecryVersusData<League::Schedule>(blob);
} catch (const std::exception& fault) {
    throw BadInput(fmt::format("this is no schedule: {}", fault.what()));
}

std::string Close(const League& league, const League::Rounds& rounds) {
    League::Schedule schedule = league.Open(rounds);
    return schedule.RoundSchedule.empty() ? "" : VersusBlob::EncryVersusData(schedule);
}

// Reads a league's rounds, which may have megabytes. One game after another does so, because all requests wait for the
// database meanwhile.
auto Read(const Request& request, const auto& read) {
    FairLock::Turn turn(request.world.readers, request.address);
    return request.world.versus.InTransaction(read);
}

} // namespace

// A game that has missed the answer may enrol its club again.
Reply EnrollClub(const Request& request) {
    Club club(request);
    if (IsTooOld(request)) throw BadInput("the game is too old", VersusErrorCode::ENROLL_VER_TOO_LOW);
    int64_t code = request.Number("pswd", 0, 2 * Kickvale::VersusConst::MinPswd - 1);
    if (code != 0 && code < Kickvale::VersusConst::MinPswd) throw BadInput("this is no code");
    if (club.Status() == VersusUserStatus::GAME && !League(request.world, club.LeagueId()).TryToRelease(club))
        return {};
    Club released(request);
    // Owners who have played a season must not be kept out by new clubs of the same address.
    if (released.IsBeginner()) request.world.shares.AddClub(request.address, released.Id());
    Enroll(request.world, released, code);
    return {.members = Club(request).Enrolment()};
}

Reply WithdrawClub(const Request& request) {
    Club club(request);
    if (club.Status() == VersusUserStatus::GAME)
        throw BadInput("the league has begun", VersusErrorCode::CLUB_ALREADY_INGAME);
    club.Withdraw();
    return {};
}

// Sends match records only of the rounds after the one that the game knows.
Reply GetSeason(const Request& request) {
    int64_t round = request.Has("round") ? request.Number("round", 0, League::LastRound) : 0;
    Json answer;
    auto [league, rounds] = Read(request, [&] {
        Club club(request);
        League league(request, club);
        answer = {{"clubId", club.Id()},
                  {"leagueId", league.Id()},
                  {"isNew", CanOffer},
                  {"seasonData", league.LoadSeason(club)}};
        return std::pair(league, league.LoadRounds(round));
    });
    answer["scheduleData"] = Close(league, rounds);
    return {.members = std::move(answer)};
}

Reply SaveSeason(const Request& request) {
    Club club(request);
    League(request, club).SaveSeason(club, request.Blob("seasonData"));
    return {};
}

// Sends no schedule that the game knows already, as it would play and count that one twice. A game that gets none does
// not wait for those that read theirs.
Reply GetSchedule(const Request& request) {
    int64_t round = request.Number("round", 0, League::LastRound);
    auto [league, rounds] = request.world.versus.InTransaction([&] {
        League league(request, Club(request));
        return std::pair(league, League::Rounds{league.LastPlayed()});
    });
    if (rounds.last > round) rounds = Read(request, [&] { return league.LoadRounds(round); });
    return {.members = {{"isNew", CanOffer},
                        {"round", rounds.last},
                        {"due", league.CountDue()},
                        {"scheduleData", Close(league, rounds)}}};
}

// The first game to save a round has played it for all, so an offer must agree with all rounds that are saved. A game
// that has missed the answer may send the same offer again.
Reply SaveSchedule(const Request& request) {
    auto find = [&] { return League(request, Club(request)); };
    // Makes sure that the sender plays in this league, before anything is unpacked.
    League league = request.world.versus.InTransaction(find);
    int64_t round = request.Number("round", 1, League::LastRound),
            known = request.Has("known") ? request.Number("known", 0, League::LastRound) : 0;
    League::Schedule offer = ReadSchedule(request.Blob("scheduleData"));
    if (offer.CurrentRoundPlayed != round || !league.Fits(offer)) throw BadInput("these are not the league's rounds");
    auto save = [&]() -> std::optional<League::Rounds> {
        League current = find();
        League::Schedule past = current.Open(current.LoadRounds(current.LastWithBattles()));
        bool isSame =
            past.RoundSchedule.empty() || VersusFixtures::HaveSamePast(past.RoundSchedule, offer.RoundSchedule);
        if (!isSame || round < past.CurrentRoundPlayed) return current.LoadRounds(known);
        if (round == past.CurrentRoundPlayed) return {};
        if (round > current.CountDue()) throw BadInput("this round is still to come", VersusErrorCode::TRY_AGAIN_LATER);
        // Without match records, the owners would get neither money nor statistics. Only when the service has no rounds of
        // the league, the first ones may come without: it may have forgotten them, and not all devices have the records.
        auto added = offer.RoundSchedule | std::views::take(round) | std::views::drop(current.LastPlayed());
        auto first = added.begin();
        if (past.RoundSchedule.empty()) first = std::ranges::find_if(added, &VersusCourseRound::HasBattles);
        if (!std::all_of(first, added.end(), std::mem_fn(&VersusCourseRound::HasBattles)))
            throw BadInput("match records are missing");
        std::ranges::move(past.RoundSchedule | std::views::take(past.CurrentRoundPlayed), offer.RoundSchedule.begin());
        if (past.RoundSchedule.empty()) current.ForgetRounds(); // rounds that no game can read may be left
        current.SaveRounds(offer);
        return {};
    };
    std::optional<League::Rounds> savedBefore = request.Change(request.world.versus, save);
    if (!savedBefore) return {.members = {{"isNew", CanOffer}}};
    return {VersusErrorCode::SCHEDULE_ALREADY_SAVED,
            {{"isNew", CanOffer}, {"scheduleData", Close(league, *savedBefore)}}};
}

} // namespace backend

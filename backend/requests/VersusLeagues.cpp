#include "backend/requests/Versus.h"
#include "backend/versus/League.h"

#include "data/constants/VersusConst.h"
#include "framework/StringUtils.h"
#include "framework/TimeUtils.h"

namespace backend {

namespace {

constexpr int CanOffer = 1; // "isNew": every device may, and the first one counts

bool IsTooOld(const Request& request) try {
    auto number = [](const std::string& version) { return Tavo::Utils::VersionToInt(version); };
    return number(request.Text("version")) < number(request.world.settings.versus_oldest_game);
} catch (const std::exception& fault) {
    throw BadInput(fault.what());
}

// Friends need time to type their code. Strangers wait for each other only while there is one who could still come.
void Enroll(World& world, const Club& club, int64_t code) {
    int64_t now = Tavo::TimeUtils::Now();
    club.Enroll((club.IsBeginner() && code == 0 ? world.beginnerRounds : world.rounds).Next(now), code);
    world.versus.Run("UPDATE clubs SET due = ?1 WHERE status = ?2 AND due > ?1 AND code = 0 "
                     "AND NOT EXISTS (SELECT 1 FROM clubs WHERE status IN (?3, ?4))",
                     now, ClubStatus::Enrolled, ClubStatus::Idle, ClubStatus::Finished);
}

} // namespace

// Who has enrolled already and asks again has not heard the answer.
Reply EnrollClub(const Request& request) {
    League::FormDue(request.world); // or he would be put behind his friends
    Club club(request);
    if (IsTooOld(request)) throw BadInput("the game is too old", VersusState::GameIsTooOld);
    int64_t code = request.Number("pswd", 0, 2 * Kickvale::VersusConst::MinPswd - 1);
    if (code != 0 && code < Kickvale::VersusConst::MinPswd) throw BadInput("this is no code");
    bool isPlaying = club.Status() == ClubStatus::Playing && !League(request.world, club.LeagueId()).IsOver();
    if (isPlaying) return {};
    Enroll(request.world, club, code);
    return {.members = {{"groupTime", Club(request).Due()}}};
}

Reply WithdrawClub(const Request& request) {
    League::FormDue(request.world);
    Club club(request);
    if (club.Status() == ClubStatus::Playing) throw BadInput("the league has begun", VersusState::IsPlaying);
    club.Withdraw();
    return {};
}

Reply GetSeason(const Request& request) {
    Club club(request);
    League league(request, club);
    return {.members = {{"clubId", club.Id()},
                        {"leagueId", league.Id()},
                        {"isNew", CanOffer},
                        {"seasonData", league.LoadSeason(club)},
                        {"scheduleData", league.LoadRounds().blob}}};
}

Reply SaveSeason(const Request& request) {
    Club club(request);
    League(request, club).SaveSeason(club, request.Blob("seasonData"));
    return {};
}

// One that the game knows already would be played and counted twice.
Reply GetSchedule(const Request& request) {
    League::Rounds known = League(request, Club(request)).LoadRounds();
    if (known.last <= request.Number("round", 0, League::LastRound)) known.blob.clear();
    return {.members = {{"isNew", CanOffer}, {"scheduleData", std::move(known.blob)}}};
}

// The first to save a round has played it for all: whoever offers several must have known all that were there. He may
// have missed the answer and offer the same again.
Reply SaveSchedule(const Request& request) {
    std::string blob = request.Blob("scheduleData");
    Schedule schedule = Schedule::Read(blob); // takes a while, for which nobody waits
    return request.world.versus.Together([&]() -> Reply {
        League league(request, Club(request));
        League::Rounds known = league.LoadRounds(),
                       offer{request.Number("round", 1, League::LastRound), schedule.Results(), std::move(blob)};
        bool follows = offer.last > known.last && offer.results.starts_with(known.results);
        if (offer.blob == known.blob) return {.members = {{"isNew", CanOffer}}};
        if (!follows) return {VersusState::SavedBefore, {{"isNew", CanOffer}, {"scheduleData", std::move(known.blob)}}};
        if (!league.IsDue(offer.last)) throw BadInput("this round is still to come", VersusState::TryLater);
        if (schedule.played != offer.last || !request.world.fixtures.Fit(schedule, league.ClubIds()))
            throw BadInput("these are not the league's rounds");
        league.SaveRounds(offer);
        return {.members = {{"isNew", CanOffer}}};
    });
}

} // namespace backend

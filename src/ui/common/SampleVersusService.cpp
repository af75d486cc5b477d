/*
 * Answers the requests of a versus session from memory. Ask picks the answer by the end of the
 * path, and keeps the club and its league as JSON that later requests extend. User joins both into
 * the player's record and works out the status from the clock, so a league begins once the clock
 * reaches its start, without a further request. The rankings are answered at once; for the rest, a
 * club has to be created first.
 */
#include "ui/common/SampleVersusService.h"

#include "data/constants/VersusConst.h"
#include "engine/Clock.h"
#include "framework/TimeUtils.h"
#include "versus/user/VersusUser.h"

#include <fmt/ranges.h>

namespace Kickvale {

namespace {

int64_t Now() { return engine::Clock::UnixMilliseconds() / 1000; }

// The usual times of a service: matches every 3 minutes for beginners, every 15 minutes for all others.
std::string Every(int minutes) {
    // Seconds since midnight, up to but without 24:00. Steps of 15 minutes give 96 times:
    // 0|900|1800 and so on to 85500.
    std::vector<int> times;
    for (int time = 0; time < 24 * 60; time += minutes) times.push_back(60 * time);
    return fmt::to_string(fmt::join(times, "|"));
}

void Add(nlohmann::ordered_json& json, const nlohmann::ordered_json& more) { json.update(more); }

} // namespace

int64_t SampleVersusService::FirstDay() {
    constexpr int64_t MondayInNovember = 1'793'613'600, Afternoon = 16 * 3'600 + 1'800;
    return Tavo::TimeUtils::TimeOfStartDate(MondayInNovember) + Afternoon;
}

VersusService::Answer SampleVersusService::Ask(const std::string& path, const Json& request) {
    auto is = [&](std::string_view end) { return path.ends_with(end); };
    if (is("/Get")) return {0, Titles(path)};
    // This path also ends in /create, so the request's own fields are laid over these defaults
    // below.
    if (is("/Club/create")) _club = {{"clubId", 205}, {"clubCreateTime", Now()}, {"clubGrade", 1}, {"userData", ""}};
    if (is("/Enroll/enroll")) Enroll(request);
    if (is("/Enroll/withdraw")) _league = {{"seasonId", 0}};
    if (is("/create") || is("/save")) Add(_club, request);
    // The end of a season may arrive late, when the club has enrolled for the next one.
    if (request.contains("clubStatus")) _isOver = VersusUser::Instance().IsInGameOverStatus();
    // Comes after the creation above, which would otherwise be refused as well.
    if (_club.empty()) return {VersusErrorCode::CLUB_NOT_EXISTS};
    if (is("/User/get") || is("/UserData/get")) return {0, User()};
    return {0, {{"isNew", 1}, {"legendData", ""}}};
}

SampleVersusService::Json SampleVersusService::User() const {
    // The test for a league comes first because NextLeague reads leagueCreateTime, which is absent
    // until Enroll has run, and again after a withdrawal.
    bool hasLeague = _league["seasonId"] != 0, hasBegun = hasLeague && NextLeague() <= Now();
    Json user = _club;
    user["clubStatus"] = _isOver     ? VersusUserStatus::GAMEOVER
                         : hasBegun  ? VersusUserStatus::GAME
                         : hasLeague ? VersusUserStatus::ENEROLL
                                     : VersusUserStatus::IDLE;
    Add(user, {{"sysTime", Now()},
               {"FirstLeagueTime", FirstDay()},
               {"isRookie", VersusUser::Instance().IsRookie},
               {"GroupTime", Every(15)},
               {"MatchTime", Every(15)},
               {"RookieTime", Every(3)}});
    // Until the league begins, the record says season 0, though the club has enrolled.
    if (hasBegun) Add(user, _league);
    else user["seasonId"] = 0;
    return user;
}

// Starts a league in which all other clubs are the computer's.
void SampleVersusService::Enroll(const Json& request) {
    // Numbers go up from the last league, 1 and then 2. A withdrawal resets them, so that 1 comes
    // again.
    int id = _league["seasonId"].get<int>() + 1, grade = _club["clubGrade"];
    constexpr int Clubs = VersusConst::LEAGUE_TEAM_NUMBER;
    std::vector<int> ids = {_club["clubId"]};
    // The own club comes first, then computer clubs numbered by grade: grade 1 starts at 1, grade
    // 2 at LEAGUE_TEAM_NUMBER + 1.
    for (int club = (grade - 1) * Clubs + 1; std::ssize(ids) < Clubs; ++club) ids.push_back(club);
    _isOver = false;
    _league = {{"seasonId", id},
               {"leagueId", id},
               {"leagueGroupId", 1},
               {"leagueGrade", grade},
               {"leagueClubIds", fmt::to_string(fmt::join(ids, "|"))},
               {"leagueCreateTime", VersusScheduleHelper::CalcNextGroupTime(Now(), request["isRookie"])}};
}

SampleVersusService::Json SampleVersusService::Titles(const std::string& path) {
    static constexpr std::string_view names[] = {
        "Mudlark Rovers", "Real Tuesday", "Dynamo Pantry",  "The Late Bus",  "AC Umbrella",
        "Bold United",    "Sporting Nap", "Fog & Sons",     "Inter Lude",    "Puddle City",
        "FC Teapot",      "Lost Socks",   "Athletic Couch", "Monday Albion", "Soggy Bottoms"};
    Json rows = Json::array();
    for (int place = 0; place < 60; ++place) {
        // Falls by one every two places, from 40 for place 0 to 11 for place 59.
        int count = 40 - place / 2;
        rows.push_back({{"ClubId", 300 + place},
                        {"Name", std::string(names[static_cast<size_t>(place) % std::size(names)])},
                        {"Icon", std::to_string(VersusConst::VERSUS_CLUB_ICONS[static_cast<size_t>(place) * 5])},
                        {"Count", count},
                        {"Time", FirstDay() - (150 - place) * 86'400}});
        // Place 0 scores 40 * 80 = 3200. Rankings with "mvp" in their path carry goals, assists
        // and blocks instead of a score.
        if (path.find("mvp") == path.npos) rows.back()["Score"] = count * (80 - place / 3);
        else Add(rows.back(), {{"Goal", count * 25}, {"Assist", count * 11}, {"Block", count * 40}});
    }
    const Json own = {{"Count", 1}, {"Score", 74}, {"Goal", 21}, {"Assist", 12}, {"Block", 36}};
    return {{"State", 0}, {"MyRankInfo", own}, {"RankList", rows}};
}

} // namespace Kickvale

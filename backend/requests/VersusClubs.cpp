#include "backend/requests/Versus.h"
#include "backend/versus/League.h"

#include "framework/Codecs.h"
#include "framework/StringUtils.h"

#include <set>

namespace backend {

namespace {

// What a game needs to know about its rounds. A league keeps the times that it was formed with.
void AddSeason(const Request& request, const Club& club, Json& answer) {
    const World& world = request.world;
    if (club.Status() == VersusUserStatus::ENEROLL) answer.update(club.Enrolment());
    answer.update({{"sysTime", world.clock.Now()},
                   {"isRookie", club.IsBeginner()},
                   {"MatchTime", world.rounds.Text()},
                   {"GroupTime", world.rounds.Text()},
                   {"RookieTime", world.beginnerRounds.Text()},
                   {"seasonId", 0}});
    if (club.LeagueId() == 0) return;
    League league(request.world, club.LeagueId());
    league.Describe(answer);
    if (club.Status() != VersusUserStatus::GAME) return;
    answer["isRookie"] = league.IsForBeginners();
    answer[league.IsForBeginners() ? "RookieTime" : "MatchTime"] = league.Times();
}

Json ClubFacts(const Club& club) {
    return {{"clubId", club.Id()}, {"clubCreateTime", club.Created()}, {"FirstLeagueTime", club.FirstLeague()}};
}

// Saves a record, unless the request is older than the last one. The game then sends the record again. When the game
// knows a later save than this service, the service was set back, and the game has to send its other records too.
Reply Save(const Request& request, const Club& club, Club::Record record, const char* name) {
    // Only a club that has played has a long history.
    bool isLong = record == Club::LegendData && !club.IsBeginner();
    std::string blob = request.Blob(name, isLong ? std::string::npos : Club::LongestClub);
    int64_t last = club.LastSave(), known = last;
    if (request.Has("after")) known = request.Number("after", 0, std::numeric_limits<int64_t>::max());
    bool isOld = club.IsSavedAfter(record, known);
    if (!isOld) club.Save(record, blob);
    return {isOld ? VersusErrorCode::SCHEDULE_ALREADY_SAVED : State::Done,
            {{"saves", club.LastSave()}, {"wasSetBack", known > last}}};
}

// Gives the club its present name and badge in the rankings. Older games tell neither, and a name that no title could have
// must not cost the owner what he has saved.
void RenameTitles(const Request& request, const Club& club) try {
    if (!request.Has("clubName")) return;
    request.world.versus.Run("UPDATE titles SET name = ?1, icon = ?2 WHERE club = ?3 AND (name <> ?1 OR icon <> ?2)",
                             request.Text("clubName"), std::to_string(request.Number("clubIcon", 0)), club.Id());
} catch (const BadInput&) {
}

// The key of the club whose key begins like this one. Games find their former clubs by these letters, so no two keys may
// begin alike.
std::optional<std::string> FindKey(Store& store, const std::string& key) {
    constexpr size_t Letters = 8;
    return store.Find<std::string>("SELECT device FROM clubs WHERE device >= ?1 AND device < ?1 || '~'",
                                   key.substr(0, Letters));
}

void CheckNewKey(const Request& request) {
    if (FindKey(request.world.versus, request.Device()).value_or(request.Device()) != request.Device())
        throw BadInput("another key begins like this one");
}

// The ids of a game's opponents: one league's at most.
std::vector<int64_t> ReadIds(const std::string& text) {
    auto ids = Tavo::StringUtils::ReadNumbers(text, ',');
    if (ids.size() > League::Clubs) throw BadInput("a league has fewer clubs");
    if (std::set(ids.begin(), ids.end()).size() < ids.size()) throw BadInput("a club is named twice");
    return ids;
}

} // namespace

Reply GetServiceTime(const Request& request) { return {.members = request.world.clock.Now()}; }

Reply GetVersusUser(const Request& request) {
    Club club = Club::Enter(request);
    Json answer = ClubFacts(club);
    answer.update({{"isBehind", club.IsBehind()},
                   {"saves", club.LastSave()},
                   {"clubGrade", club.Grade()},
                   {"clubStatus", club.Status()},
                   {"clubData", club.Load(Club::ClubData)},
                   {"userData", club.Load(Club::UserData)}});
    AddSeason(request, club, answer);
    return {.members = std::move(answer)};
}

// Proves that this service has the former club of a game, which tells only how its former key begins: a service must
// not learn keys that it does not know. The beginning has a fixed length, so that no key can be guessed letter after
// letter.
Reply FindFormerClub(const Request& request) {
    std::string question = request.Id("question", 32);
    std::optional<std::string> key = FindKey(request.world.versus, request.Id("beginning", 8));
    if (!key) throw BadInput("there is no club", VersusErrorCode::CLUB_NOT_EXISTS);
    return {.members = {{"proof", Tavo::CodecUtils::Hex(Tavo::CodecUtils::HmacSha256(*key, question))}}};
}

Reply MoveClub(const Request& request) {
    CheckNewKey(request);
    Store& store = request.world.versus;
    int moved = store.Run("UPDATE OR IGNORE clubs SET device = ?, account = ? WHERE device = ?", request.Device(),
                          request.Account("accountId"), request.Id("formerKey", 32));
    if (moved == 0) throw BadInput("there is no club", VersusErrorCode::CLUB_NOT_EXISTS);
    store.Run("UPDATE OR IGNORE seats SET name = ? WHERE name = ? AND club = (SELECT id FROM clubs WHERE device = ?)",
              request.Id("seat"), request.Id("formerSeat"), request.Device());
    return {};
}

Reply DeleteVersusUser(const Request& request) {
    Club(request).Delete();
    return {};
}

// Founds a club. A game that has missed the answer may ask again. The last room of the database is for those who play
// already.
Reply CreateClub(const Request& request) {
    request.Text("clubName");
    CheckNewKey(request);
    Store& store = request.world.versus;
    int isNew = store.Run("INSERT INTO clubs (device, account, created) VALUES (?, ?, ?) ON CONFLICT DO NOTHING",
                          request.Device(), request.Account("accountId"), request.world.clock.Now());
    if (isNew && store.IsNearlyFull())
        throw BadInput("there is no room for another club", VersusErrorCode::NOT_ENOUGH_RESOURCE);
    Club club(request);
    request.world.shares.AddClub(request.address, club.Id());
    if (club.Status() != VersusUserStatus::IDLE || !club.Load(Club::UserData).empty())
        throw BadInput("there is a club already", VersusErrorCode::CLUB_ALREADY_EXISTS);
    club.Save(Club::ClubData, request.Blob("clubData", Club::LongestClub));
    Json answer = ClubFacts(club);
    AddSeason(request, club, answer);
    return {.members = std::move(answer)};
}

Reply SaveClub(const Request& request) {
    Club club(request);
    Reply reply = Save(request, club, Club::ClubData, "clubData");
    if (reply.state != State::Done) return reply;
    club.MoveTo(request.Number("clubGrade", 1));
    RenameTitles(request, club);
    return reply;
}

// The clubs of a league as they were last saved, which a game needs to play a round. They are read one by one, so that
// other requests come in between.
Reply GetClubs(const Request& request) {
    Club asker(request);
    Json answer = {{"count", 0}};
    int count = 0;
    for (int64_t id : ReadIds(request.Text("clubs", 300)))
        for (auto& [created, grade, blob] : request.world.versus.Read<int64_t, int64_t, std::string>(
                 "SELECT created, grade, text FROM clubs JOIN records ON club = id AND kind = ? WHERE id = ?",
                 Club::ClubData, id))
            if (blob.size() <= Club::LongestClub) // an older service may have stored what no game could load
                answer[fmt::format("obj{}", count++)] = {
                    {"clubId", id}, {"clubGrade", grade}, {"clubCreateTime", created}, {"clubData", std::move(blob)}};
    answer["count"] = count;
    return {.members = std::move(answer)};
}

Reply GetUserData(const Request& request) {
    Club club(request);
    Json answer = {{"clubStatus", club.Status()}};
    if (club.Status() == VersusUserStatus::ENEROLL) answer.update(club.Enrolment());
    if (club.Status() == VersusUserStatus::GAME) {
        answer["userData"] = club.Load(Club::UserData);
        AddSeason(request, club, answer);
    }
    return {.members = std::move(answer)};
}

// The only status that a game can tell is the end of its season: the service knows first that a club has enrolled or
// plays.
Reply SaveUserData(const Request& request) {
    Club club(request);
    Reply reply = Save(request, club, Club::UserData, "userData");
    if (request.Has("clubStatus") && request.Number("clubStatus") == VersusUserStatus::GAMEOVER) club.Finish();
    return reply;
}

Reply SaveVersusUser(const Request& request) {
    Reply club = SaveClub(request);
    if (club.state != State::Done) return club;
    Reply user = SaveUserData(request);
    user.members["wasSetBack"] = club.members["wasSetBack"]; // the second save can no longer tell it
    return user;
}

Reply GetLegend(const Request& request) { return {.members = {{"legendData", Club(request).Load(Club::LegendData)}}}; }

Reply SaveLegend(const Request& request) { return Save(request, Club(request), Club::LegendData, "legendData"); }

} // namespace backend

#include "backend/requests/Versus.h"
#include "backend/versus/League.h"

#include <algorithm>

namespace backend {

namespace {

constexpr std::string_view Boards[] = {"champion", "mvp", "goal", "assist", "block", "cs"};
constexpr int64_t MostPoints = 1'000; // that count in one season, whatever they are for
constexpr int64_t LongestBoard = 1'000;

// The names of a board's scores.
std::vector<const char*> ScoresOf(const std::string& board) {
    if (std::ranges::count(Boards, board) == 0) throw BadInput("there is no such board");
    if (board == "mvp") return {"Goal", "Assist", "Block"};
    return {"Score"};
}

// Counts a title: once for a club in a league, and only after the last round. False when it was counted before, as when a
// game has missed the answer and asks again, and when another club has won the league. The service does not know who was
// the best scorer: a false claim must not take the title from him.
bool Claim(const Request& request, const Club& club) {
    Store& store = request.world.versus;
    int64_t title = 1 << (std::ranges::find(Boards, request.type) - Boards);
    auto league = store.Find<int64_t>("SELECT max(league) FROM seasons JOIN leagues ON id = league "
                                      "WHERE club = ? AND over",
                                      club.Id());
    if (*league == 0) throw BadInput("no season has ended yet");
    int needed = request.type == "champion" ? League::Won : 0;
    return store.Run("UPDATE seasons SET titles = titles | ?1 WHERE league = ?2 AND club = ?3 AND titles & ?4 = ?4 "
                     "AND NOT EXISTS (SELECT 1 FROM seasons WHERE league = ?2 AND titles & ?1 AND (?4 OR club = ?3))",
                     title, *league, club.Id(), needed) > 0;
}

using Row = std::tuple<int64_t, std::string, std::string, int64_t, int64_t, int64_t, int64_t, int64_t>;

Json ToJson(const Row& row, const std::vector<const char*>& names) {
    const auto& [club, name, icon, created, count, first, second, third] = row;
    Json json = {{"ClubId", club}, {"Name", name}, {"Icon", icon}, {"Time", created}, {"Count", count}};
    const int64_t scores[] = {first, second, third};
    for (size_t i = 0; i < names.size(); ++i) json[names[i]] = scores[i];
    return json;
}

} // namespace

Reply AddTitle(const Request& request) {
    std::vector<const char*> names = ScoresOf(request.type);
    int64_t scores[3] = {};
    for (size_t i = 0; i < names.size(); ++i) scores[i] = std::min(request.Number(names[i], 0), MostPoints);
    std::string name = request.Text("Name"), icon = std::to_string(request.Number("Icon", 0));
    Club club(request);
    if (!Claim(request, club)) return {};
    request.world.versus.Run("INSERT INTO titles VALUES (?, ?, 1, ?, ?, ?, ?, ?) ON CONFLICT DO UPDATE SET "
                             "count = count + 1, first = first + excluded.first, second = second + excluded.second,"
                             "third = third + excluded.third, name = excluded.name, icon = excluded.icon",
                             request.type, club.Id(), scores[0], scores[1], scores[2], name, icon);
    return {};
}

Reply GetTitles(const Request& request) {
    std::vector<const char*> names = ScoresOf(request.type);
    auto read = [&](std::string_view statement, int64_t value) {
        return request.world.versus
            .Read<int64_t, std::string, std::string, int64_t, int64_t, int64_t, int64_t, int64_t>(statement,
                                                                                                  request.type, value);
    };
    auto own = read("SELECT club, name, icon, created, count, first, second, third FROM titles JOIN clubs ON id = club "
                    "WHERE board = ? AND club = ?",
                    request.Number("ClubId"));
    Json list = Json::array();
    for (const Row& row : read("SELECT club, name, icon, created, count, first, second, third FROM titles "
                               "JOIN clubs ON id = club WHERE board = ? "
                               "ORDER BY count DESC, first DESC, second DESC, third DESC LIMIT ?",
                               LongestBoard))
        list.push_back(ToJson(row, names));
    return {.members = {{"MyRankInfo", own.empty() ? Json() : ToJson(own[0], names)}, {"RankList", std::move(list)}}};
}

} // namespace backend

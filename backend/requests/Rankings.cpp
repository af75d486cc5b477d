/*
 * Keeps running career totals on several boards and answers with the best of them. Both requests
 * first build an Entry, which checks the board and names one row of careers by board, account and
 * role. AddToRanking merges a season into that row inside the database; GetRanking reads the row
 * back together with the top of the board and turns both into JSON through ToJson.
 */
#include "backend/requests/Requests.h"

#include <algorithm>

namespace backend {

namespace {

// The boards of the world cup, of the continental cup, and of one nation's accounts, with points for every place.
constexpr std::string_view Boards[] = {"global", "cl", "china"};
constexpr std::string_view BoardOfAccounts = "china"; // its places belong to accounts, not to footballers

constexpr int MostGoals = 200, MostPoints = 10'000, LastPlace = 32; // of one season
constexpr int64_t LongestBoard = 1'000;
constexpr size_t LongestIcon = 500;

// Each footballer of an account has a place of his own.
struct Entry {
    // The initializers run in the order in which the members are declared, so board must stay
    // declared before role, whose value depends on it. On the accounts' board the role is 0 and
    // RoleId is not read, which leaves an account a single row there.
    explicit Entry(const Request& request)
        : board(request.type), account(request.Account("AccountId")),
          role(board == BoardOfAccounts ? 0 : request.Number("RoleId")) {
        if (std::ranges::count(Boards, board) == 0) throw BadInput("there is no such board");
    }

    std::string board, account;
    int64_t role;
};

// A statement must select eleven columns in the order of these types, as ToJson unpacks them by
// position. Neighbours share a type, so swapped columns would still compile and mix up the
// figures.
template <class... Values>
auto ReadCareers(const Request& request, std::string_view statement, const Values&... values) {
    return request.world.store.Read<std::string, int64_t, int64_t, std::string, std::string, int64_t, int64_t, int64_t,
                                    int64_t, int64_t, int64_t>(statement, values...);
}

Json ToJson(const auto& career, const Entry& asker) {
    const auto& [account, role, nation, name, icon, champions, goals, assists, score, first, second] = career;
    // Hides the ids of other accounts, as an id is enough to spend the account's diamonds.
    return {{"AccountId", account == asker.account ? account : ""},
            {"RoleId", role},
            {"Nation", nation},
            {"Name", name},
            {"Icon", icon},
            {"ChampionCount", champions},
            {"ShootInCount", goals},
            {"AssistantCount", assists},
            {"InnerScore", score},
            {"FirstAchievement", first},
            {"SecondAchievement", second}};
}

} // namespace

// Adds a season's figures to the earlier ones. `first` is the best place so far, `second` the best one before that.
Reply AddToRanking(const Request& request) {
    Entry entry(request);
    // A missing figure counts as 0. That adds nothing to the sums, but nation is overwritten, so a
    // season sent without it sets the nation to 0.
    auto figure = [&](const char* name, int64_t most) { return request.Has(name) ? request.Number(name, 0, most) : 0; };
    request.world.shares.Count(request.address, Shares::SentSeason);
    // The update's right sides see the row as it was before, so second still gets the old first.
    // With first 5 and second 8, a place of 3 gives 3 and 5; a place of 5 or 6 changes neither,
    // nor does 0, which stands for no place. A row whose first is 0 takes the new place and keeps
    // its second.
    request.world.store.Run("INSERT INTO careers VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, 0) ON CONFLICT DO UPDATE SET "
                            "nation = excluded.nation, name = excluded.name, icon = excluded.icon,"
                            "champions = champions + excluded.champions, goals = goals + excluded.goals,"
                            "assists = assists + excluded.assists, score = score + excluded.score,"
                            "second = iif(excluded.first BETWEEN 1 AND first - 1, first, second),"
                            "first = iif(first = 0 OR excluded.first BETWEEN 1 AND first - 1, excluded.first, first)",
                            entry.board, entry.account, entry.role, figure("Nation", INT32_MAX), request.Text("Name"),
                            request.Text("Icon", LongestIcon), figure("ChampionCount", 1),
                            figure("ShootInCount", MostGoals), figure("AssistantCount", MostGoals),
                            figure("InnerScore", MostPoints), figure("FirstAchievement", LastPlace));
    return {};
}

Reply GetRanking(const Request& request) {
    Entry asker(request);
    int64_t nation = request.type == "global" ? request.Number("Nation", 0) : 0; // 0: of all nations
    // Read without the nation filter, so askers get their own row even when the list is of another
    // nation or ends before it.
    auto own = ReadCareers(request,
                           "SELECT account, role, nation, name, icon, champions, goals, assists, score, first, second "
                           "FROM careers WHERE board = ? AND account = ? AND role = ?",
                           asker.board, asker.account, asker.role);
    auto best =
        nation == 0
            ? ReadCareers(request,
                          "SELECT account, role, nation, name, icon, champions, goals, assists, score, first, second "
                          "FROM careers WHERE board = ? "
                          "ORDER BY score DESC, champions DESC, goals DESC, assists DESC LIMIT ?",
                          asker.board, LongestBoard)
            : ReadCareers(request,
                          "SELECT account, role, nation, name, icon, champions, goals, assists, score, first, second "
                          "FROM careers WHERE board = ? AND nation = ? "
                          "ORDER BY score DESC, champions DESC, goals DESC, assists DESC LIMIT ?",
                          asker.board, nation, LongestBoard);
    Json list = Json::array();
    for (const auto& career : best) list.push_back(ToJson(career, asker));
    return {.members = {{"MyRankInfo", own.empty() ? Json() : ToJson(own[0], asker)}, {"RankList", std::move(list)}}};
}

} // namespace backend

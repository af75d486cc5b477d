#include "backend/requests/Versus.h"
#include "backend/versus/League.h"

#include "framework/Codecs.h"

namespace backend {

namespace {

constexpr int MostRobots = 1'000;

void CheckTest(const Request& request) {
    if (!request.world.isTest) throw Refusal(404, "nobody answers here");
}

} // namespace

// Enrols copies of the asker's club that have no owner, so that developers can try a full league.
Reply AddRobots(const Request& request) {
    CheckTest(request);
    Club model(request);
    Store& store = request.world.versus;
    for (int64_t i = request.Number("num", 1, MostRobots); i > 0; --i) {
        std::string device = Tavo::CodecUtils::Hex(Tavo::CodecUtils::RandomBytes(16));
        store.Run("INSERT INTO clubs (device, account, created, grade, beginner, status, due) "
                  "SELECT ?, '', created, grade, beginner, ?, ? FROM clubs WHERE id = ?",
                  device, VersusUserStatus::ENEROLL, request.world.rounds.Next(request.world.clock.Now()), model.Id());
        store.Run("INSERT INTO records VALUES (last_insert_rowid(), ?, ?)", Club::ClubData, model.Load(Club::ClubData));
    }
    return {};
}

Reply GroupRobots(const Request& request) {
    CheckTest(request);
    request.world.versus.Run("UPDATE clubs SET due = ? WHERE status = ?", request.world.clock.Now(),
                             VersusUserStatus::ENEROLL);
    return {};
}

Reply ClearRobots(const Request& request) {
    CheckTest(request);
    request.world.versus.Run("DELETE FROM clubs"); // and all rows that belong to them
    return {};
}

} // namespace backend

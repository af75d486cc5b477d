#include "backend/Store.h"
#include "data/tables/LeagueConfig.h"
#include "engine/Application.h"
#include "engine/Files.h"
#include "framework/net/TavoHttpService.h"
#include "tests/backend/Program.h"
#include "versus/season/VersusFixtures.h"
#include "versus/storage/VersusBlob.h"

#include <algorithm>
#include <atomic>
#include <chrono>
#include <mutex>
#include <random>
#include <sstream>
#include <thread>

#include <benchmark/benchmark.h>
#include <fmt/ranges.h>
#include <httplib.h>

using Json = Tavo::TavoHttpService::Json;

namespace {

constexpr int Games = 16; // that send requests at the same time

// Records of the same length as the game's own.
const std::string Club(5'500, 'A'), User(1'500, 'A'), Season(160'000, 'A');

// A match with statistics of all footballers. They differ, or the match would be packed into much less than a real one.
Kickvale::VersusBattle MakeBattle(int id) {
    std::minstd_rand chance(static_cast<unsigned>(id));
    auto draw = [&](int count) { return static_cast<int>(chance() % static_cast<unsigned>(count)); };
    Kickvale::VersusBattle battle;
    for (auto* side : {&battle.HomeClub, &battle.AwayClub})
        for (int i = 0; i < 14; ++i) {
            auto& player = side->PlayingList.emplace_back();
            player.Id = draw(10'000);
            player.score = draw(1'000) / 100.0;
            player.GetGoalTime = {draw(90)};
            for (int letter = 0; letter < 11; ++letter) player.name_en += static_cast<char>('a' + draw(26));
        }
    return battle;
}

// The league's schedule after round `last`, with the matches that the service does not know yet.
std::string Play(int last, int known, const std::vector<int>& clubs) {
    static const auto rules = [] {
        Kickvale::RoundBattleRuleConfigTable table;
        table.LoadData("config/cfg_roundBattleRule");
        return table.GetConfigList();
    }();
    Kickvale::VersusSeasonRoundSchedule schedule{last, Kickvale::VersusFixtures::Make(clubs, rules)};
    for (auto& round : schedule.RoundSchedule) {
        if (round.RoundId > last) break;
        round.RoundStatus = Kickvale::VersusRoundStatus::Played;
        for (auto& battle : round.BattleDic.Values()) battle.BattleEnd(1, 0, MakeBattle(battle.BattleID));
    }
    schedule.DropBattles(known);
    return Kickvale::VersusBlob::EncryVersusData(schedule);
}

struct Folder {
    Folder() { engine::WriteFile(path / "settings.json", R"({"most_clubs": 10000, "largest_address": 10000})"); }
    ~Folder() { std::filesystem::remove_all(path); }
    // The size of all databases. Ends the service, and opens and closes each database, which removes its log file.
    double MegabytesOf(Program& service) const {
        service.Kill();
        for (const char* name : {"service.db", "copies.db", "versus.db"}) backend::Store(path / name, "");
        uintmax_t size = 0;
        for (const auto& file : std::filesystem::directory_iterator(path)) size += file.file_size();
        return static_cast<double>(size) / (1 << 20);
    }
    const std::filesystem::path path =
        std::filesystem::temp_directory_path() / fmt::format("kickvale-versus-{}", getpid());
};

struct Player {
    int64_t club = 0, league = 0;
    std::vector<int> clubs;
};

// All owners of clubs at one service.
class Crowd {
public:
    Crowd(const std::string& address, size_t size) : _address(address), _players(size) {}

    // Calls `act` once for each player; `Games` threads do this at the same time.
    struct Load {
        std::vector<double> times; // milliseconds of all requests, the shortest first
        double megabytes = 0;      // of all requests and answers
    };
    Load All(const std::function<void(class Game&, Player&)>& act);

    const std::string& Address() const { return _address; }

private:
    std::string _address;
    std::vector<Player> _players;
};

class Game {
public:
    Game(const std::string& address, int number) : _client(address) {
        _client.set_interface(fmt::format("127.0.1.{}", number + 1));
        _client.set_keep_alive(true);
        _client.set_tcp_nodelay(true);
        _client.set_read_timeout(60); // seconds: many games offer a whole season at the same time
    }

    void Play(size_t player) { _device = fmt::format("{:08}{:024}", player, 0); } // no two keys begin alike

    httplib::Result Send(const std::string& path, Json members) {
        members["device_id"] = _device;
        std::string text = members.dump(),
                    body = Json{{"json", text}, {"sign", Tavo::TavoHttpService::Sign(text)}}.dump();
        auto start = std::chrono::steady_clock::now();
        auto post = [&] { return _client.Post("/versus/" + path, body, "text/plain"); };
        auto answer = post();
        if (!answer) answer = post(); // the service had closed a connection that was not used for a while
        times.push_back(std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count());
        if (!answer) throw std::runtime_error(fmt::format("{} was lost: {}", path, httplib::to_string(answer.error())));
        if (answer->status != 200) throw std::runtime_error(fmt::format("{}: {}", path, answer->status));
        megabytes += static_cast<double>(body.size() + answer->body.size()) / (1 << 20);
        return answer;
    }

    Json Ask(const std::string& path, Json members) {
        Json reply = Json::parse(Send(path, std::move(members))->body);
        std::string message = reply.value("message", "");
        return message.starts_with('{') ? Json::parse(message) : Json::object();
    }

    std::vector<double> times;
    double megabytes = 0;

private:
    httplib::Client _client;
    std::string _device;
};

Crowd::Load Crowd::All(const std::function<void(Game&, Player&)>& act) {
    std::atomic<size_t> next = 0;
    std::mutex lock;
    Load load;
    std::vector<std::jthread> games;
    for (int number = 0; number < Games; ++number)
        games.emplace_back([&, number] {
            Game game(_address, number);
            for (size_t player; (player = next++) < _players.size();) {
                game.Play(player);
                act(game, _players[player]);
            }
            std::lock_guard guard(lock);
            load.times.insert(load.times.end(), game.times.begin(), game.times.end());
            load.megabytes += game.megabytes;
        });
    games.clear();
    std::ranges::sort(load.times);
    return load;
}

void FoundClub(Game& game, Player& player) {
    std::string account(32, 'a');
    Json club = game.Ask("Club/create", {{"clubData", Club}, {"clubName", "Rovers"}, {"accountId", account}});
    player.club = club.at("clubId");
    game.Ask("UserData/save", {{"userData", User}});
}

void Enroll(Game& game, Player&) {
    game.Ask("Enroll/enroll", {{"isRookie", true}, {"version", engine::Application::Version}, {"pswd", 0}});
}

void FindLeague(Game& game, Player& player) {
    Json league = game.Ask("UserData/get", {});
    player.league = league.at("leagueId");
    player.clubs.clear();
    std::istringstream clubs(league.at("leagueClubIds").get<std::string>());
    for (std::string club; std::getline(clubs, club, '|');) player.clubs.push_back(std::stoi(club));
}

// What a device sends for a round. The first device of a league also plays the round for all others. A season's record
// goes out after the round, and once more when the footballers have recovered before the next one.
void PlayRound(Game& game, Player& player, int round) {
    std::vector<int> others;
    std::ranges::copy_if(player.clubs, std::back_inserter(others), [&](int club) { return club != player.club; });
    game.Ask("Club/getClubs", {{"clubs", fmt::format("{}", fmt::join(others, ","))}});
    Json season = {{"leagueId", player.league}, {"seasonId", player.league}, {"round", round - 1}};
    Json known = game.Ask("Season/getSchedule", season);
    if (known.at("scheduleData") == "") {
        season.update({{"round", round}, {"scheduleData", Play(round, known.at("round"), player.clubs)}});
        game.Ask("Season/saveSchedule", season);
    }
    game.Ask("User/save", {{"clubGrade", 1}, {"clubData", Club}, {"userData", User}});
    for (int time = 0; time < 2; ++time)
        game.Ask("Season/save", {{"leagueId", player.league}, {"seasonId", player.league}, {"seasonData", Season}});
}

void BeginLeagues(Crowd& crowd) {
    crowd.All(Enroll);
    Game(crowd.Address(), 0).Ask("Robot/group", {});
    crowd.All(FindLeague);
}

// Round 1, then rounds 2 to 36 at once, then round 37.
void Clubs(benchmark::State& state) {
    for (auto _ : state) {
        Folder folder;
        Program service(folder.path, false, true);
        Crowd crowd(service.address, static_cast<size_t>(state.range(0)));
        crowd.All(FoundClub);
        BeginLeagues(crowd);
        for (int round : {1, 36, 37}) {
            auto start = std::chrono::steady_clock::now();
            double computed = service.Computed();
            Crowd::Load load = crowd.All([&](Game& game, Player& player) { PlayRound(game, player, round); });
            double seconds = std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
            auto count = [&](const char* what, double value) {
                state.counters[fmt::format("{}_{}", round, what)] = value;
            };
            if (round == 36) continue;
            count("seconds", seconds);
            count("computed", service.Computed() - computed);
            count("traffic_MB", load.megabytes);
            count("requests/s", static_cast<double>(load.times.size()) / seconds);
            count("median_ms", load.times[load.times.size() / 2]);
            count("99%_ms", load.times[load.times.size() * 99 / 100]);
        }
        state.counters["memory_MB"] = service.Memory();
        state.counters["disk_MB"] = folder.MegabytesOf(service);
    }
}
BENCHMARK(Clubs)->Arg(100)->Arg(1'000)->Arg(10'000)->Iterations(1)->UseRealTime()->Unit(benchmark::kSecond);

// As many seasons as the service keeps of a club.
void TenSeasons(benchmark::State& state) {
    constexpr int AllClubs = 20, LastRound = 38;
    for (auto _ : state) {
        Folder folder;
        Program service(folder.path, false, true);
        Crowd crowd(service.address, AllClubs);
        crowd.All(FoundClub);
        for (int season = 1; season <= 10; ++season) {
            BeginLeagues(crowd);
            crowd.All([](Game& game, Player& player) { PlayRound(game, player, LastRound); });
        }
        state.counters["disk_MB_a_club"] = folder.MegabytesOf(service) / AllClubs;
    }
}
BENCHMARK(TenSeasons)->Iterations(1)->UseRealTime()->Unit(benchmark::kSecond);

// How long a player waits to hear that there is no news of his league. His address has loaded thirty seasons before.
// Strangers at forty addresses load theirs without a pause, each through as many connections as the argument says.
void NoNews(benchmark::State& state) {
    constexpr int Addresses = 40, LastRound = 38;
    Folder folder;
    Program service(folder.path, false, true);
    Crowd crowd(service.address, Addresses + 1);
    crowd.All(FoundClub);
    BeginLeagues(crowd);
    crowd.All([](Game& game, Player& player) { PlayRound(game, player, LastRound); });
    // A player enters and asks for the rounds after `known`, again and again. Returns how long each answer took.
    auto ask = [&](int number, const char* path, int known, auto isOver) {
        Game game(service.address, number);
        game.Play(static_cast<size_t>(number));
        Player player;
        FindLeague(game, player);
        while (!isOver()) game.Send(path, {{"leagueId", player.league}, {"round", known}});
        return game.times;
    };
    ask(0, "Season/get", 0, [count = 30]() mutable { return count-- == 0; });
    std::atomic<bool> isOver = false;
    std::atomic<int> loaded = 0;
    std::vector<std::jthread> strangers;
    for (int line = 0; line < Addresses * state.range(0); ++line)
        strangers.emplace_back([&, number = line % Addresses + 1] {
            ask(number, "Season/get", 0, [&] { return ++loaded, isOver.load(); });
        });
    while (loaded < Addresses) std::this_thread::yield();
    std::vector<double> times = ask(0, "Season/getSchedule", LastRound, [&] { return !state.KeepRunning(); });
    isOver = true;
    strangers.clear();
    std::ranges::sort(times);
    state.counters["median_ms"] = times[times.size() / 2];
    state.counters["longest_ms"] = times.back();
}
BENCHMARK(NoNews)->Arg(1)->Arg(8)->Iterations(30)->UseRealTime()->Unit(benchmark::kMillisecond);

} // namespace

/*
 * Plays a single league match between two clubs and prints the score, the goals and both sides.
 * PlayMatch checks its arguments before it creates the game, then plays the match, and the
 * printing functions only read the finished battle. The main figures also go into the answer
 * document.
 */
#include "Commands.h"
#include "Game.h"
#include "Terminal.h"
#include "competitions/ClubManager.h"
#include "data/tables/ConfigManger.h"
#include "match/PlayerBattle.h"

#include <algorithm>

namespace Kickvale::sim {

namespace {

// The part after the last space. Without a space rfind returns npos, and adding 1 wraps it to 0,
// so the whole name is returned.
std::string NameOf(const BattlePlayer& player) {
    std::string name = player.GetName();
    return name.substr(name.rfind(' ') + 1);
}

// Every goal with its minute and the score after it.
void PrintGoals(const PlayerBattle& battle) {
    struct Goal {
        int minute;
        bool home;
        const BattlePlayer* scorer;
    };
    std::vector<Goal> goals;
    for (const PlayerBattleClub* side : {&battle.HomeClub, &battle.AwayClub})
        for (const BattlePlayer* player : side->PlayingList)
            for (int minute : player->GetGoalTime) goals.push_back({minute, side == &battle.HomeClub, player});
    // The goals were collected player by player, but the running score needs them in order of
    // time. The stable sort keeps the home side first when both score in the same minute.
    std::ranges::stable_sort(goals, {}, &Goal::minute);

    Grid grid("goals", {">Minute", "Score", "Scorer", "Club"});
    int home = 0, away = 0;
    for (const Goal& goal : goals) {
        // Home goals in minutes 12 and 70 and an away goal in minute 30 give 1:0, 1:1 and 2:1.
        ++(goal.home ? home : away);
        grid.Add({goal.minute, fmt::format("{}:{}", home, away), NameOf(*goal.scorer), goal.scorer->Club->Name()});
    }
    if (!goals.empty()) grid.Print();
    if (!goals.empty()) Say("\n");
}

std::string Remarks(const BattlePlayer& player) {
    std::string remarks;
    auto add = [&](bool applies, std::string text) {
        if (applies) remarks += (remarks.empty() ? "" : ", ") + std::move(text);
    };
    add(player.mvp, Paint(Ink::Fair, "player of the match"));
    add(player.state == BattlePlayerState::SUBSTITUTE_PLAYING,
        fmt::format("came on in minute {}", player.BeginBattleTime));
    // A player who was sent off also leaves early, but gets only the remark about the red card.
    add(!player.IsPlayingToEnd() && !player.HaveRedCard(), fmt::format("went off in minute {}", player.EndBattleTime));
    // Exactly one: a player with a second yellow card is not listed as booked.
    add(player.yellowCard == 1, "booked");
    add(player.HaveRedCard(), Paint(Ink::Poor, "sent off"));
    add(player.hurt, Paint(Ink::Poor, "injured"));
    return remarks;
}

void PrintSide(const PlayerBattleClub& side, const char* name) {
    Grid grid(name, {"Name=" + Fit(side.Name(), 22), ">Rating", ">Goals", ">Assists", ">Steals", "Remarks="});
    // A zero is shown as an empty cell, so that the few real counts stand out, while the value of
    // the cell remains 0.
    auto orBlank = [](int count) { return count ? Cell(count) : Cell(0, ""); };
    for (const BattlePlayer* player : side.PlayingList)
        grid.Add({NameOf(*player), Cell(player->score, player->GetScoreString()), orBlank(player->goal),
                  orBlank(player->assists), orBlank(player->stealsStls), Remarks(*player)});
    grid.Print();
    Say("\n");
}

} // namespace

int PlayMatch(const Options& options) {
    if (options.arguments.size() != 2) return Refuse("Which two clubs? For example: match 105310 105311");
    for (const std::string& name : options.arguments)
        if (!FindClub(name)) return Refuse("There is no club " + name + ". The command `tables` names some.");
    // Neither is null, since the loop above has already refused a name that finds no club.
    const ClubConfig *home = FindClub(options.arguments[0]), *away = FindClub(options.arguments[1]);
    // Compares the clubs found and not the texts, so two different texts for the same club are
    // refused too.
    if (home == away) return Refuse(home->name() + " cannot play against itself.");

    Game game(options.seed);
    ClubManager& clubs = ClubManager::Instance();
    // Only the home club's league is passed on, even when the away club belongs to another.
    PlayerLeagueBattle battle(1, *clubs.GetClub(home->id), *clubs.GetClub(away->id), home->league,
                              home->league * 100 + 1, 1);
    // Must come before the output, which reads the goals and ratings of the played match.
    battle.BeginBattle();
    Say("\n  {}  {}\n\n",
        Paint(Ink::Title, fmt::format("{}  {} : {}  {}", home->name(), battle.HomeGoalTotal(), battle.AwayGoalTotal(),
                                      away->name())),
        Paint(Ink::Quiet, fmt::format("{} spectators  seed {}", battle.GetSpectatorCount(), options.seed)));
    Answer::document = {{"seed", options.seed},
                        {"home", home->name()},
                        {"away", away->name()},
                        {"homeGoals", battle.HomeGoalTotal()},
                        {"awayGoals", battle.AwayGoalTotal()},
                        {"spectators", battle.GetSpectatorCount()}};
    PrintGoals(battle);
    PrintSide(battle.HomeClub, "homeSide");
    PrintSide(battle.AwayClub, "awaySide");
    return 0;
}

} // namespace Kickvale::sim

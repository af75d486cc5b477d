#pragma once

#include "versus/market/VersusMarketPlayer.h"
#include "versus/season/VersusSeason.h"

#include <string_view>
#include <vector>

namespace Kickvale::sim {

// Who runs a versus club in the terminal. One looks in before every fourth round, one between two seasons only, and one
// has founded his club and forgotten it.
class VersusOwner {
public:
    // What he looks after when he looks in.
    enum Care { Tactics = 1, Formation = 2, Auctions = 4, Scouts = 8, Doctor = 16, Rest = 32, Words = 64, All = 127 };
    struct Character {
        std::string_view name, habit;
        int rounds; // between two looks at his club; 0 for never
        int cares;
    };
    static constexpr int Season = 38;
    static constexpr Character Characters[] = {{"keen", "looks in every hour", 4, All},
                                               {"busy", "looks in between two seasons", Season, All},
                                               {"careless", "has forgotten his club", 0, 0}};

    explicit VersusOwner(const Character& character) : _character(character) {}
    const Character& GetCharacter() const { return _character; }

    // Before a round.
    void Decide(const VersusSeason& season);

    // The formation that his men play best, and the tactic that suits it and the next opponent least.
    static void PickTeam(const VersusSeason& season, int cares = All);
    static int ChooseTactic(const VersusSeason& season, int formationId, const VersusClubBase& opponent);

    // What he did since he was asked last.
    struct Deeds {
        std::vector<VersusMarketPlayer> signings;
        int money = 0, coins = 0; // that he spent
        int treated = 0, rested = 0, encouraged = 0;
    };
    Deeds Tell() { return std::exchange(_deeds, {}); }

private:
    bool Does(Care care) const { return (_character.cares & care) != 0; }
    void Heal();
    void GoToMarket();
    void ChangeMoney();
    void AskScouts();
    void SignScouted(bool isSenior);
    bool IsBetter(const VersusMarketPlayer& player) const;
    void Bid();

    Character _character;
    Deeds _deeds;
};

} // namespace Kickvale::sim

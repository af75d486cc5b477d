#pragma once

#include "data/constants/VersusConst.h"
#include "versus/market/VersusMarketPlayer.h"
#include "versus/season/VersusSeason.h"

#include <string_view>
#include <vector>

namespace Kickvale::sim {

class VersusGame;

// An owner of a versus club in the simulation. A keen one acts before every fourth round, a busy one only between
// seasons, a careless one never.
class VersusOwner {
public:
    // What an owner can take care of.
    enum Care { Tactics = 1, Formation = 2, Auctions = 4, Scouts = 8, Doctor = 16, Rest = 32, Words = 64, All = 127 };
    struct Character {
        std::string_view name, habit;
        int rounds; // between two looks at the club; 0: never
        int cares;
    };
    static constexpr int Season = VersusConst::LEAGUE_ROUNDS;
    static constexpr Character Characters[] = {{"keen", "looks in every hour", 4, All},
                                               {"busy", "looks in between two seasons", Season, All},
                                               {"careless", "has forgotten his club", 0, 0}};

    explicit VersusOwner(const Character& character) : _character(character) {}
    const Character& GetCharacter() const { return _character; }

    // Plays the club's next season, and acts as the character would.
    const VersusSeason& PlaySeason(VersusGame& game);

    // Sets the formation that the squad plays best, and the tactic that suits it and hurts the next opponent most.
    static void PickTeam(const VersusSeason& season, int cares = All);
    static int ChooseTactic(const VersusSeason& season, int formationId, const VersusClubBase& opponent);

    // What the owner has done since the last call.
    struct Deeds {
        std::vector<VersusMarketPlayer> signings;
        int money = 0, coins = 0; // spent
        int treated = 0, rested = 0, encouraged = 0;
    };
    Deeds TakeDeeds() { return std::exchange(_deeds, {}); }

private:
    void Decide(const VersusSeason& season); // before each round
    bool Does(Care care) const { return (_character.cares & care) != 0; }
    void Heal();
    void GoToMarket();
    void MakeRoom();
    void ChangeMoney();
    void AskScouts();
    void SignScouted(bool isSenior);
    bool IsBetter(const VersusMarketPlayer& player) const;
    void Bid();

    Character _character;
    Deeds _deeds;
};

} // namespace Kickvale::sim

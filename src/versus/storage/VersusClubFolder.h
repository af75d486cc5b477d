#pragma once

#include <cstdint>
#include <string>

namespace Kickvale {

// Where this device keeps what it knows of a club: a folder, settings, and purchases in the wallet. They are named after
// the club's PrivateId, which the game makes and tells only to the club's own service, in the player's record. The
// service's number of the club would not do: each service chooses its numbers itself, so another one could name the
// number of a club that it does not have.
class VersusClubFolder {
public:
    // The service's answer.
    struct Club {
        int id = 0;
        int64_t lastSave = 0; // its number; 0 when it is unknown
        std::string userData; // the player's record
    };
    VersusClubFolder() = default;                // no club is open
    explicit VersusClubFolder(const Club& club); // takes over what earlier versions have kept of it

    const std::string& PrivateId() const { return _privateId; }
    std::string Dir() const;        // empty while no club is open
    int WalletNumber() const;       // of the club, in the wallet
    int FormerWalletNumber() const; // which an earlier version has used; 0 for none

    // Settings of the club: the round up to which the player has followed his season.
    static constexpr const char *SeenLeague = "VersusSeenLeague", *SeenRound = "VersusSeenRound",
                                *SeenRank = "VersusSeenRank";
    std::string Setting(const std::string& name) const { return name + _name; }

    // Whether the player has entered a club at the present service before.
    static bool IsKnown();
    static void Forget();

    // The other joined service at which he has a club; empty when there is none. When he has several, the latest counts.
    static std::string FindOtherService();

private:
    void TakeFormerSettings(const Club& club) const;
    void TakeFormerFolder(const Club& club) const;
    void NoteService(const Club& club) const;

    std::string _privateId, _name;
};

} // namespace Kickvale

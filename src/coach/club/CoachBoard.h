#pragma once

#include <cstdint>

namespace Kickvale {

class CoachUserClubManager;

// The board of the coach's club: it judges his seasons, and dismisses him when it has lost patience.
class CoachBoard {
public:
    explicit CoachBoard(CoachUserClubManager& clubs) : _clubs(clubs) {}

    // When a season has ended.
    void ClubSeasonTargetAchieve(bool targetAchieve);

    // After a match the board may dismiss a coach who has not won for so many matches. A short run is enough when he
    // missed the last target, or is new to the job. ClassOverLogic warns him.
    static constexpr int LongRun = 11, ShortRun = 3;
    void TriggerFire();

    // A coach who leaves with so little trust, or less, never gets another offer from this club.
    static constexpr int LittleTrust = 29;
    void AddToBlack(int clubId);

    void SellPlayerTooMuch(); // dismisses a coach who has sold too many footballers
    int64_t GetFireDamage() const;

private:
    void BeFire(int reason);
    void BeFireImpl(int64_t damages);
    void AllClubToBlack();

    CoachUserClubManager& _clubs;
};

} // namespace Kickvale

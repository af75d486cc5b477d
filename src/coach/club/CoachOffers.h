#pragma once

namespace Kickvale {

class CoachUserClubManager;

// Which clubs make the coach an offer, and when.
class CoachOffers {
public:
    explicit CoachOffers(CoachUserClubManager& clubs) : _clubs(clubs) {}

    void TriggerContractForNew();        // the first ones of a career
    void TriggerContractWeek();          // every week without a club
    void TriggerContractPoaching();      // after a match
    int TriggerContractInFree(int type); // when he looks for a club; returns the number of offers

    int GetClubGradeByLevel() const; // of the clubs that are interested; 0 for none

private:
    int TriggerContract(int type, int grade, int count);

    CoachUserClubManager& _clubs;
};

} // namespace Kickvale

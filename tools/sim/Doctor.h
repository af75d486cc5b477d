#pragma once

#include <array>
#include <string_view>

namespace Kickvale::sim {

class Purse;

// Treats the footballer's injuries. There are four ways to do it; which one is best depends on money and on the matches
// that he would miss.
class Doctor {
public:
    explicit Doctor(const Purse& purse) : _purse(purse) {}

    enum Way { Rest, Favour, Clinic, Surgeon, Count };
    static constexpr std::array<std::string_view, Count> Names = {"rest", "favour", "clinic", "surgeon"};

    void TreatAtLeastCost(); // in the way that costs least, missed matches included
    void TreatForFree();     // in any way that is free
    void RestoreStamina();   // restores stamina before the footballer is too tired to train
    const std::array<int, Count>& GetTreatments() const { return _times; }

private:
    std::array<double, Count> GetPrices() const; // in matches missed
    double GetFavourPrice() const;
    void Take(Way way);

    const Purse& _purse;
    std::array<int, Count> _times{};
};

} // namespace Kickvale::sim

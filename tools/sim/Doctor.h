#pragma once

#include <array>
#include <string_view>

namespace Kickvale::sim {

class Purse;

// An injury, and what the four ways back to the pitch are worth to a man of sense on that day.
class Doctor {
public:
    explicit Doctor(const Purse& purse) : _purse(purse) {}

    enum Way { Rest, Favour, Clinic, Surgeon, Count };
    static constexpr std::array<std::string_view, Count> Names = {"rest", "favour", "clinic", "surgeon"};

    void TreatWell();   // the cheapest way, with the matches that he would miss
    void TreatAnyhow(); // whatever is free, and be it in the summer break
    void LookAtLegs();  // before he has to train less
    const std::array<int, Count>& GetTimes() const { return _times; }

private:
    std::array<double, Count> GetPrices() const; // in matches that he would give for it
    double GetFavourPrice() const;
    void Take(Way way);

    const Purse& _purse;
    std::array<int, Count> _times{};
};

} // namespace Kickvale::sim

/*
 * Calculates with numbers beyond the range of double by keeping a value and a power of 1000 apart.
 * The operators work on both parts and build their result through the constructor, where Format
 * restores the range. Comparison relies on that range, so code that sets the public fields itself
 * must call Format afterwards.
 */
#include "framework/BigNumber.h"

#include <cmath>
#include <stdexcept>

#include <fmt/format.h>

namespace Tavo::BigNumber {

namespace {

constexpr double Interval = BigNumberConst::NUMBER_UNIT_INTERVAL;
constexpr int ForgottenUnits = 4; // when the units differ by more, a sum ignores the smaller number

} // namespace

void BigNumber::Format() {
    // Must come first: dividing infinity never makes it smaller, so the loop below would not end.
    if (std::isinf(Value)) throw std::domain_error("an infinite number");
    // Written this way to catch NaN too, which becomes 0.
    if (!(Value > 0 || Value < 0)) {
        Value = 0;
        UnitId = 0;
        return;
    }
    for (; std::abs(Value) >= Interval; ++UnitId) Value /= Interval;
    for (; std::abs(Value) < 1; --UnitId) Value *= Interval;
}

double BigNumber::ToDouble() const { return Value * std::pow(Interval, UnitId); }

std::string BigNumber::ToString() const { return fmt::format("{} {}", Value, UnitId); }

BigNumber operator+(BigNumber a, BigNumber b) {
    if (a.Value == 0 || b.Value == 0) return a.Value == 0 ? b : a;
    if (a.UnitId < b.UnitId) std::swap(a, b);
    int apart = a.UnitId - b.UnitId;
    if (apart > ForgottenUnits) return a;
    return {a.Value + b.Value / std::pow(Interval, apart), a.UnitId};
}

BigNumber operator*(const BigNumber& a, const BigNumber& b) { return {a.Value * b.Value, a.UnitId + b.UnitId}; }

BigNumber operator/(const BigNumber& a, const BigNumber& b) {
    if (b.Value == 0) throw std::domain_error("a division by zero");
    return {a.Value / b.Value, a.UnitId - b.UnitId};
}

std::partial_ordering operator<=>(const BigNumber& a, const BigNumber& b) {
    bool sameSign = (a.Value > 0 && b.Value > 0) || (a.Value < 0 && b.Value < 0);
    if (!sameSign || a.UnitId == b.UnitId) return a.Value <=> b.Value;
    // Among negative numbers the larger unit is the smaller number.
    return a.Value > 0 ? a.UnitId <=> b.UnitId : b.UnitId <=> a.UnitId;
}

BigNumber BigNumberMath::Pow(BigNumber x, int n) {
    BigNumber result = 1;
    // Goes through the bits of n: for 5 it multiplies x by x^4.
    for (; n > 0; n >>= 1) {
        if (n & 1) result = result * x;
        x = x * x;
    }
    return result;
}

double BigNumberMath::Log10(const BigNumber& x) {
    return std::log10(x.Value) + BigNumberConst::NUMBER_UNIT_10_POW * x.UnitId;
}

BigNumber BigNumberMath::Sqrt(const BigNumber& x) {
    if (x.Value < 0) return 0;
    int powerOfTen = BigNumberConst::NUMBER_UNIT_10_POW * x.UnitId;
    // Halving needs an even power, so an odd one lends a ten to the value: 2500 is 2.5 with power
    // 3, which gives sqrt(25) * 10 = 50.
    bool isOdd = powerOfTen % 2 != 0;
    int half = (powerOfTen - isOdd) / 2; // even, so nothing is cut off
    double root = std::sqrt(isOdd ? x.Value * 10 : x.Value);
    return {root * std::pow(10, half % BigNumberConst::NUMBER_UNIT_10_POW), half / BigNumberConst::NUMBER_UNIT_10_POW};
}

} // namespace Tavo::BigNumber

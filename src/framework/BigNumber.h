#pragma once

#include <compare>
#include <string>

namespace Tavo::BigNumber {

struct BigNumberConst {
    static constexpr int NUMBER_UNIT_INTERVAL = 1000; // the factor that one unit stands for
    static constexpr int NUMBER_UNIT_10_POW = 3;
};

// A number of any size: Value x 1000^UnitId, the value from 1 to below 1000. A sum ignores the smaller number when it
// is more than a million million times smaller.
class BigNumber {
public:
    BigNumber() = default;
    BigNumber(double value, int unitId = 0) : Value(value), UnitId(unitId) { Format(); }

    // Brings the value between 1 and 1000, or to 0 with the unit 0. An infinite one throws std::domain_error.
    void Format();

    double ToDouble() const;
    std::string ToString() const;

    BigNumber operator-() const { return {-Value, UnitId}; }
    friend BigNumber operator+(BigNumber a, BigNumber b);
    friend BigNumber operator-(const BigNumber& a, const BigNumber& b) { return a + -b; }
    friend BigNumber operator*(const BigNumber& a, const BigNumber& b);
    friend BigNumber operator/(const BigNumber& a, const BigNumber& b); // throws std::domain_error for 0
    friend bool operator==(const BigNumber& a, const BigNumber& b) { return (a <=> b) == 0; }
    friend std::partial_ordering operator<=>(const BigNumber& a, const BigNumber& b);

    double Value = 0;
    int UnitId = 0;
};

class BigNumberMath {
public:
    static BigNumber Pow(BigNumber x, int n); // n is not negative
    static double Log10(const BigNumber& x);
    static BigNumber Sqrt(const BigNumber& x); // 0 for a negative number
};

} // namespace Tavo::BigNumber

#include "Growth.h"

#include "Chance.h"
#include "Game.h"

namespace Kickvale::world {

namespace {

constexpr int firstAge = 16, lastAge = 60;

struct Life {
    int best;     // the best year
    double start; // percent at 16
    double fade;  // lost in the first year after it; every later year costs a little more
};
// Those who are best early, at the usual age and late; goalkeepers; and those who hardly fade.
constexpr std::array lives{Life{23, 76, 0.5}, Life{27, 70, 0.6}, Life{30, 64, 0.8}, Life{31, 66, 0.5},
                           Life{28, 72, 0.2}};
constexpr int keeperLife = 4;

int PercentAt(const Life& life, int age) {
    if (age <= life.best) {
        // Footballers learn most when they are young.
        double left = static_cast<double>(life.best - age) / (life.best - firstAge);
        return static_cast<int>(std::round(100 - (100 - life.start) * std::pow(left, 1.3)));
    }
    int years = age - life.best;
    return std::max(20, static_cast<int>(std::floor(99.9 - life.fade * years - 0.055 * years * years)));
}

} // namespace

const std::vector<PlayerGrowConfig>& GrowthCurves() {
    static const std::vector<PlayerGrowConfig> curves = [] {
        std::vector<PlayerGrowConfig> made;
        for (const Life& life : lives) {
            PlayerGrowConfig& curve = made.emplace_back();
            curve.id = static_cast<int>(made.size());
            for (int age = firstAge; age <= lastAge; ++age) curve.GrowPath.push_back(PercentAt(life, age));
        }
        return made;
    }();
    return curves;
}

int PickGrowth(int position) {
    if (position == goalkeeper) return keeperLife;
    constexpr std::array fieldLives{1, 2, 3, 5};
    return fieldLives[Weighted({22, 50, 20, 8})];
}

double Potential(double level, int growth, int age) {
    const std::vector<int>& path = At(GrowthCurves(), growth - 1).GrowPath;
    auto now = path.begin() + (age - firstAge);
    return level * *std::max_element(now, path.end()) / *now;
}

} // namespace Kickvale::world

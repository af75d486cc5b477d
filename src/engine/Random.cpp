#include "engine/Random.h"

#include <random>

namespace engine {

namespace {

std::mt19937& Generator() {
    static std::mt19937 generator{std::random_device{}()};
    return generator;
}

} // namespace

uint32_t Random::Bits() { return Generator()(); }

int Random::Range(int low, int high) {
    if (high <= low) return low;
    // The product's upper half is an even draw over the range, without a division.
    uint64_t width = static_cast<uint64_t>(int64_t{high} - low);
    return static_cast<int>(low + static_cast<int64_t>((Bits() * width) >> 32));
}

double Random::Real(double low, double high) { return low + (high - low) * (Bits() / 4294967295.0); }

void Random::Seed(uint64_t seed) {
    std::seed_seq sequence{static_cast<uint32_t>(seed), static_cast<uint32_t>(seed >> 32)};
    Generator().seed(sequence);
}

} // namespace engine

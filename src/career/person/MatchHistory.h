#pragma once

#include <algorithm>

namespace Kickvale {

// Searches in the user's last matches, the newest first. Each career keeps its own records of them.
struct MatchHistory {
    // Counts the matches that pass the test among the newest `most`, back to the user's last change of club.
    static int Count(const auto& matches, int clubId, int most, const auto& test) {
        int count = 0;
        for (int i = 0; i < std::min(most, static_cast<int>(matches.size())); ++i) {
            const auto& match = matches[static_cast<size_t>(i)];
            if (match.UserClubId != clubId) break;
            count += test(match);
        }
        return count;
    }

    // Adds up the user's ratings for this club in the newest `count` matches; matches for other clubs are skipped.
    // Returns 0 when a match for the club fails the test, or when there are fewer than `count` matches.
    static double SumRatings(const auto& matches, int clubId, int count, const auto& test) {
        if (static_cast<int>(matches.size()) < count) return 0;
        double sum = 0;
        for (int i = 0; i < count; ++i) {
            const auto& match = matches[static_cast<size_t>(i)];
            if (match.UserClubId != clubId) continue;
            if (!test(match)) return 0;
            sum += match.UserScore;
        }
        return sum;
    }
};

} // namespace Kickvale

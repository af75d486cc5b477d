/*
 * Writes places, levels and match records for the player's language; English ordinals are built
 * here, the other wording comes from Lang.
 */
#include "data/common/RankString.h"

#include "data/common/Lang.h"
#include "data/constants/LangID.h"
#include "framework/Globalizer.h"

#include <fmt/format.h>

namespace Kickvale {

std::string RankString(int rank) {
    if (rank < 1) return "–";
    if (Tavo::Globalizer::GetCurLanguageType() != Tavo::LanguageType::English)
        return Lang::Count(LangID::RankText, rank, {{"Rank", std::to_string(rank)}});
    constexpr const char* endings[] = {"th", "st", "nd", "rd"};
    // The tens digit decides about "th": 112 / 10 % 10 is 1, so "112th", but 22 gives "22nd".
    // `endings` is indexed with 0 to 3 only.
    bool isTeen = rank / 10 % 10 == 1;
    return fmt::format("{}{}", rank, isTeen || rank % 10 > 3 ? "th" : endings[rank % 10]);
}

std::string LevelString(int level) { return Lang::Get(LangID::LV, {{"Level", std::to_string(level)}}); }

std::string WinsDrawsLosses(int won, int drawn, int lost) {
    return Lang::Get(LangID::VersusLastFive,
                     {{"Win", std::to_string(won)}, {"Draw", std::to_string(drawn)}, {"Lost", std::to_string(lost)}});
}

} // namespace Kickvale

#include "data/common/RankString.h"

#include "data/common/Lang.h"
#include "data/constants/LangID.h"
#include "framework/Globalizer.h"

#include <fmt/format.h>

namespace Kickvale {

std::string RankString(int rank) {
    if (rank < 1) return "–";
    if (Tavo::Globalizer::GetCurLanguageType() != Tavo::LanguageType::English)
        return Lang::Get(LangID::RankText, {{"Rank", std::to_string(rank)}});
    constexpr const char* endings[] = {"th", "st", "nd", "rd"};
    bool isTeen = rank / 10 % 10 == 1;
    return fmt::format("{}{}", rank, isTeen || rank % 10 > 3 ? "th" : endings[rank % 10]);
}

} // namespace Kickvale

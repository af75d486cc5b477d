/*
 * Sums up the rounds played since the one named in the properties. OnPropertiesSet fetches that
 * many of the club's last battles, lets YieldOf add up their points and money, and lists the same
 * battles as rows. The rank and the players who cannot play come from the club as the season holds
 * it.
 */
#include "ui/versus/home/VersusNewsUI.h"

#include "data/common/RankString.h"
#include "data/common/StringUtil.h"
#include "framework/StringUtils.h"
#include "versus/club/VersusFunctionHelper.h"
#include "versus/season/VersusRounds.h"
#include "versus/user/VersusCare.h"
#include "versus/user/VersusUser.h"
#include "world/BattleMiniData.h"

namespace Kickvale {

namespace {

const ScreenEntry<VersusNewsUI> entry{ScreenIds::VersusNewsUI, []() -> std::optional<VersusNewsProperties> {
                                          const VersusSeason* season = VersusUser::Instance().GetCurrentSeason();
                                          // At least seven rounds are needed, so that the round
                                          // seven back is not negative: 7 played gives round 0.
                                          if (!season || season->CurrentRoundPlayed < 7) return std::nullopt;
                                          return VersusNewsProperties{season->CurrentRoundPlayed - 7, 17};
                                      }};

struct Yield {
    int points = 0, money = 0;
};

Yield YieldOf(const VersusRounds::Battles& battles, int clubId) {
    Yield yield;
    for (const VersusBattleMiniData* battle : battles) {
        yield.points += VersusFunctionHelper::GetLeagueScore(battle->DifferenceFor(clubId));
        yield.money += battle->GetReward(clubId);
    }
    return yield;
}

// Puts hard spaces into a name, so that it stays in one line.
std::string Unbroken(std::string name) {
    constexpr std::string_view NoBreak = "\u00a0";
    Tavo::StringUtils::ReplaceAll(name, " ", NoBreak);
    return name;
}

std::vector<std::string> WhoCannotPlay(const VersusClub& club) {
    std::vector<std::string> names;
    // CanPlay gives 0 for a player who can take part in a league match; any other result puts him
    // on the list.
    for (const auto& [id, player] : club.clubPlayersDic)
        if (VersusCare::AsNow(player).CanPlay(BattleType::LEAGUE) != 0) names.push_back(Unbroken(player.Name()));
    return names;
}

} // namespace

void VersusNewsUI::OnPropertiesSet() {
    const VersusSeason* season = VersusUser::Instance().GetCurrentSeason();
    const VersusClub* club = season ? season->GetVersusClub(VersusUser::Instance().ClubId()) : nullptr;
    // Without a season, or when the club is not in it, the screen stays unfilled.
    if (!club) return;
    // With 12 rounds played and round 9 in the properties, the last 3 battles are fetched.
    int rounds = season->CurrentRoundPlayed - Properties().round;
    VersusRounds::Battles battles = VersusRounds::GetLastBattle(season->RoundSchedule, club->ClubId, rounds);
    Yield yield = YieldOf(battles, club->ClubId);
    Set("rounds", rounds);
    // A smaller rank is better, so a rise from 8 to 5 gives 3 and a fall gives a negative number.
    Set("climbed", Properties().round > 0 ? Properties().rank - club->Rank : 0); // before the first round all are equal
    Image(*this, "clubIcon").SetPicture(ResPath::CLUB_ICON, club->Icon);
    rankText.SetText(RankString(club->Rank));
    pointsText.SetText(yield.points);
    moneyText.SetText(StringUtil::MoneyToString(yield.money));
    hurtText.SetText(StringUtil::List(WhoCannotPlay(*club)));

    std::vector<VersusMatchLine> lines;
    for (const VersusBattleMiniData* battle : battles) lines.push_back({season, battle, true});
    matches.SetData(std::move(lines));
    matches.ScrollTo(rounds - 1); // to the latest one
}

} // namespace Kickvale

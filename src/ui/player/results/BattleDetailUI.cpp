/*
 * Shows a match that has been played: the report, the footballer's own figures and the experience
 * he gained. OnPropertiesSet keeps the battle, passes its report to the shared match page and
 * fills the own part; ShowExperience later splits the experience of that same battle into its
 * factors. The samples play real matches until one fits, and the battle they pick is owned by this
 * code, since the page holds just a pointer to it.
 */
#include "ui/player/results/BattleDetailUI.h"

#include "competitions/LeagueManager.h"
#include "competitions/worldcup/WCLConst.h"
#include "data/common/Tips.h"
#include "data/constants/HelpTipsId.h"
#include "data/constants/IAPConst.h"
#include "engine/Number.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/person/UserBattleManager.h"
#include "player/person/UserModel.h"
#include "ui/widgets/Faces.h"
#include "ui/widgets/ScreenUtil.h"

namespace Kickvale {

namespace {

// Samples: matches of the footballer's club with something special in them. He plays them fit, and gets his former
// state back afterwards.
std::unique_ptr<PlayerBattle> sample;

std::optional<BattleDetailProperties> KeepSample(std::unique_ptr<PlayerBattle> battle) {
    UserModel& body = *User::Instance().Model;
    // Stored as one share of the whole, because ExperienceOf multiplies it by the count again.
    body.AssignedExp = battle->GetAssignedExp() / GameConst::ASSIGNED_EXP_COUNT;
    body.AssignedExpCount = GameConst::ASSIGNED_EXP_COUNT;
    // The properties carry a bare pointer, which stays valid until the next sample replaces this
    // battle.
    sample = std::move(battle);
    return BattleDetailProperties{sample.get()};
}

template <class Battle>
std::optional<BattleDetailProperties> FindMatch(int competition, bool (*isWorthIt)(PlayerBattle& battle)) {
    const User& user = User::Instance();
    const League* league = user.ClubManager->GetLeague();
    // Without a league there is no opponent to pick and no id for the match.
    if (!league) return std::nullopt;
    ClubBase &own = *user.ClubManager->Club, &other = *league->GetRankList(1).front();
    UserModel& body = *user.Model;
    const UserModel before = body;
    // Matches are random, so a fitting one is sought in up to 300 tries. If none turns up there is
    // no sample.
    for (int tries = 0; tries < 300; ++tries) {
        body.InjuredType = InjuryType::NORMAL;
        body.HP = user.GetMaxHP();
        body.RedCardBanCount = body.CLRedCardBanCount = 0;
        auto battle = std::make_unique<Battle>(1, own, other, competition ? competition : league->Lid, 0, 0);
        // Only battle types with a LastResult member get this round; for others the statement is
        // dropped at compile time.
        if constexpr (requires { battle->LastResult; }) battle->RoundType = 5;
        battle->BeginBattle();
        // Undoes what the match did to his state, before every further try. It must come before
        // KeepSample, whose experience figures would otherwise be overwritten.
        body = before;
        if (isWorthIt(*battle)) return KeepSample(std::move(battle));
    }
    return std::nullopt;
}

// Sample: a world cup final between two teams of the last cup. The footballer only watches it.
std::optional<BattleDetailProperties> WorldCupFinal() {
    const WorldCupLeague* cup = LeagueManager::Instance().GetWorldCupLeague();
    if (!cup || !cup->NowSeason || cup->NowSeason->Teams.size() < 2) return std::nullopt;
    // Takes the first two teams in the container, whatever their results. The size check above
    // ensures that the second one exists.
    auto first = cup->NowSeason->Teams.begin(), second = std::next(first);
    auto battle = std::make_unique<PlayerWCLBattle>(1, *first->second.Club, *second->second.Club, cup->Lid, 0, 0);
    battle->RoundType = WCLRoundType::FINALS;
    battle->BeginBattle();
    return KeepSample(std::move(battle));
}

// The first function gives the current match, which may be null; the page then stays unfilled. The
// others are samples.
const ScreenEntry<BattleDetailUI> entry{
    ScreenIds::BattleDetailUI,
    [] { return BattleDetailProperties{User::Instance().BattleManager->CurBattle.get()}; },
    [] {
        return FindMatch<PlayerLeagueBattle>(0, [](PlayerBattle& battle) {
            const BattlePlayer* user = battle.GetUserPlayer();
            return user->mvp && user->goal > 0;
        });
    },
    [] {
        return FindMatch<PlayerCLBattle>(LeagueType::CHAMPIONS_LEAGUE, [](PlayerBattle& battle) {
            return battle.InShootoutTime && battle.GetUserPlayer()->IsPlaying();
        });
    },
    [] { // as a substitute, or with a yellow card
        return FindMatch<PlayerLeagueBattle>(0, [](PlayerBattle& battle) {
            const BattlePlayer* user = battle.GetUserPlayer();
            return user->state == BattlePlayerState::SUBSTITUTE_PLAYING || user->yellowCard > 0;
        });
    },
    &WorldCupFinal,
    [] {
        return FindMatch<PlayerLeagueBattle>(0,
                                             [](PlayerBattle& battle) { return !battle.GetUserPlayer()->IsPlaying(); });
    }};

// The experience from a match is a product: what the footballer did, times the prestige of the competition and of his
// team.
MatchExperience ExperienceOf(const PlayerBattle& battle) {
    const User& user = User::Instance();
    const UserModel& body = *user.Model;
    double competition = battle.GetPrestige(), team = battle.GetUserSidePrestige(); // he may have left the club since
    // Both prestiges are shown doubled. With AssignedExp 90, a count of 4, prestiges of 1.5 and 2
    // and no potion, the total is 360, the base 30 and the factors 3 and 4; 30 times 3 times 4
    // gives the total again.
    MatchExperience experience{.total = (body.AssignedExp + body.MedicineExp) * body.AssignedExpCount,
                               .competition = 2 * competition,
                               .team = 2 * team,
                               .hasPotion = user.HasExpBuff(),
                               .canUpgrade = user.CanExpBuffUpgrade()};
    // A prestige of 0 would mean dividing by zero, so the base then keeps its default.
    if (competition * team > 0) experience.base = engine::ToInt(std::floor(body.AssignedExp / (competition * team)));
    // The factor appears only if the potion added experience to this match: an addition of 0.5
    // gives 1.5.
    if (const ExpMedicine* potion = IAPConst::FindMedicine(user.GetExpBuff()); potion && body.MedicineExp > 0)
        experience.potion = 1 + potion->expAddition; // also if the potion has run out with this match
    return experience;
}

} // namespace

BattleDetailUI::BattleDetailUI() : OwnMatchPage({SoundId::LOSE_GAME, SoundId::DRAW_GAME, SoundId::WIN_GAME}) {
    // Keeps the own figures in step with the minute that the sheet reports.
    sheet.onMinute = [this](int minute) { own.ShowMinute(minute); };
    own.performanceBtn.OnClick([] { HelpTips::Show(HelpTipsId::BATTLE_DETAIL_PERFOMANCE); });
    own.prestigeBtn.OnClick([] { HelpTips::Show(HelpTipsId::BATTLE_DETAIL_PRESTIGE); });
    for (const Button& potion : {own.medicineBtn, own.medicineUpgradeBtn})
        potion.OnClick([] { EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::ShopUI); });
    Listen(EventConfig::TutorialCheckForBeginner, [this](const EventArgs& args) {
        if (args.Get<TutorialId>(0) == TutorialId::BattleEnd) ShowTutorialArrow();
    });
}

void BattleDetailUI::OnPropertiesSet() {
    _battle = Properties().battleData;
    // Stopped and hidden before the null check, so that an arrow from an earlier opening never
    // stays on the page.
    _arrow.Kill();
    arrow.SetActive(false);
    if (!_battle) return;
    ShowMatch(ReportOf(*_battle));
    own.Show(_battle->GetUserPlayer(), OwnSide(_battle->Type == BattleType::WORLD_CUP));
}

void BattleDetailUI::OnHide() {
    OwnMatchPage::OnHide();
    // The arrow's animation would otherwise go on after the page is hidden.
    _arrow.Kill();
}

void BattleDetailUI::ShowExperience() { own.ShowExperience(ExperienceOf(*_battle)); }

void BattleDetailUI::ShowTutorialArrow() {
    // The tutorial event may come again while the arrow moves; a second animation on the same
    // arrow is not started.
    if (_arrow.IsRunning()) return;
    arrow.SetActive(true);
    _arrow = AnimationUtil::Arrow(arrow, 30, 10, 0.5);
}

} // namespace Kickvale

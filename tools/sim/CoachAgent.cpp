/*
 * Makes the decisions of a simulated coach and carries them out through the managers of
 * `CoachUser`. `LeadMatch` sets a line-up before each half, and `Decide` goes through health,
 * squad, offers, wage, trainers and transfers. `SetLineUp` chooses `_formation`, which the tactic
 * and the market then rely on, so buying has to wait for the first match. `_character` steers the
 * choices, while `_bought` and `_scouted` limit how often he buys and sends scouts. What he
 * decides is mostly told as a sentence through `_tell`.
 */
#include "CoachAgent.h"
#include "Tactics.h"
#include "Terminal.h"
#include "Decisions.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/competitions/CoachLeagueManager.h"
#include "coach/events/CoachGameEventManager.h"
#include "coach/market/MarketManager.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserAbilityManager.h"
#include "coach/person/CoachUserFormationManager.h"
#include "coach/person/CoachUserModel.h"
#include "coach/person/CoachUserTacticsManager.h"
#include "coach/training/CoachUserTrainManager.h"
#include "coach/world/CoachPlayerManager.h"
#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"
#include "data/common/XShake.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/TrainConfig.h"

#include <algorithm>

namespace Kickvale::sim {

namespace {

// The rows set name, ambition, newcomers and asksToLeave. The other fields keep their defaults, so
// none of these coaches has an aim, a preferred ability or a fixed tactic.
constexpr CoachCharacter characters[] = {
    {"restless", 1.05, 4, true},
    {"patient", 1.3, 3, true},
    {"loyal", 2, 3, false},
    {"content with the squad he has", 1.2, 1, false},
};

constexpr int Confident = 80; // asks for a rise from this chance on, in percent
// Above this size a spare man is sold; below it the coach may buy beyond the limit of his
// character.
constexpr int FullSquad = 25;

CoachUser& Me() { return CoachUser::Instance(); }

// What the squad is worth in a formation.
int Strength(int formationId, const CoachClub& club) {
    const auto& formation = *FindConfig<CoachFormationConfigTable>(formationId);
    int sum = 0;
    // Each man counts with his score at the position of his slot, not at his own. A slot without a
    // man adds nothing, so a formation that the squad can't fill falls behind.
    for (auto [slot, id] : club.GetFormationById(formationId))
        if (const CoachNPCPlayer* player = club.GetCoachNpcPlayer(id))
            sum += player->GetPositionAbilityScore(formation.GetIndexPosition(slot));
    return sum;
}

} // namespace

std::span<const CoachCharacter> CoachCharacter::Habits() { return characters; }

// Only a reference to the character is kept, so one that is passed in must outlive the agent.
CoachAgent::CoachAgent(std::function<void(const std::string&)> tell, const CoachCharacter* character)
    : _tell(std::move(tell)),
      _character(character ? *character : characters[XShake::GetPoint(static_cast<int>(std::size(characters)) - 1)]) {}

void CoachAgent::TakeFirstClub() {
    Me().ClubManager->Offers.TriggerContractForNew();
    AnswerOffers();
}

// The line-up is set again at half-time, which chooses the tactic anew but starts from the men
// already on the pitch.
void CoachAgent::LeadMatch() {
    SetLineUp();
    Me().BattleManager->StartCurBattleFirstHalf();
    SetLineUp();
    Me().BattleManager->StartCurBattleSecondHalf();
}

int CoachAgent::ChooseTactic(const CoachClub& opponent) const {
    // Curiosity goes before a fixed tactic. Among the tactics used least the first in the table
    // wins.
    if (_character.isCurious)
        return std::ranges::min_element(ConfigList<CoachTacticsConfigTable>(), {},
                                        [](const auto& row) { return Me().TacticsManager->GetCount(row.id); })
            ->id;
    if (_character.tactic != 0) return _character.tactic;
    // `sim::` is needed, because the plain name would find this method. `_formation` must already
    // be set here.
    return sim::ChooseTactic(_formation, opponent);
}

// The best eleven of those who are fresh, in the formation that suits them, with the tactic that hurts the opponent
// most.
void CoachAgent::SetLineUp() {
    constexpr int Tired = 80;
    constexpr size_t Enough = 14;
    CoachBattle& battle = *Me().BattleManager->CurBattle;
    CoachClub& club = *Me().GetClub();
    // The formation is compared over the whole table only once for each club and then kept, even
    // if the squad changes later.
    if (_formationClub != club.Id) {
        const auto& formations = ConfigList<CoachFormationConfigTable>();
        _formation =
            std::ranges::max_element(formations, {}, [&](const auto& row) { return Strength(row.id, club); })->id;
        _formationClub = club.Id;
    }
    bool kickOff = battle.State == BattleState::INIT;
    // A curious coach replaces that choice before every kick-off with the formation of the lowest
    // level. At half-time it stays as it is.
    if (_character.isCurious && kickOff)
        _formation = std::ranges::min_element(Me().FormationManager->FormationDic, {}, [](const auto& formation) {
                         return formation.second.Level;
                     })->first;
    std::vector<CoachNPCPlayer*> fresh;
    for (CoachNPCPlayer* player : club.CoachNpcPlayers)
        if (player->HP() > Tired && player->CanPlay(battle.Type) == 0) fresh.push_back(player);
    bool hasKeeper = std::ranges::find(fresh, PositionId::GK, &CoachNPCPlayer::GetPositionId) != fresh.end();
    // After the kick-off the last line-up is kept. Before it, the eleven comes from the fresh men
    // only if there are 14 of them with a goalkeeper among them; with 13, the whole squad is used,
    // tired men included.
    auto slots = !kickOff                              ? club.GetLastFormationPlayers()
                 : fresh.size() >= Enough && hasKeeper ? CoachClub::GetFormationById(_formation, fresh)
                                                       : club.GetFormationById(_formation);
    int tactic = ChooseTactic(battle.GetOpponentClub(club.Id)->Club);
    Me().BattleManager->SetCurBattleFormation(club.Id, _formation, tactic, slots);
}

// Raises the lowest ability, or the one that the character prefers.
void CoachAgent::AssignExperience() {
    const auto& abilities = Me().AbilityManager->AbilityDic;
    // Looked up anew before each step, since the ability just raised may no longer be the lowest.
    auto least = [&] {
        return std::ranges::min_element(abilities, {}, [](const auto& entry) { return entry.second.Level; })->first;
    };
    while (Me().CheckCanAssignExpOnce()) Me().AssignExpOnce(_character.learns != 0 ? _character.learns : least());
}

void CoachAgent::AnswerEvent() {
    CoachGameEventManager& events = CoachGameEventManager::Instance();
    if (!events.UserGameEvent) return;
    const CoachGameEventUserChooseConfig* best = FindBest(events.UserGameEvent->GetChooseList());
    // An event without a choice to make is cleared, so that it does not stay open.
    if (!best) return events.ClearUserGameEvent();
    const auto* row = FindConfig<CoachGameEventUserConfigTable>(events.UserGameEvent->ConfigId);
    // Told while the event is still open; the choice itself comes last.
    _tell(fmt::format("{}: {}.", row ? row->Name() : "", best->desc()));
    events.ChooseUserGameEvent(best->id);
}

// Offers come before the market, because they can change the club; `Trade` asks for the current
// one itself.
void CoachAgent::Decide() {
    Rest();
    TalkToSquad();
    AnswerOffers();
    LookForBetterClub();
    if (_character.asksForMoney) AskForMoney(*Me().ClubManager, Confident, _tell);
    HireTrainers();
    Trade();
}

void CoachAgent::Rest() {
    if (Me().GetHP() < GameConst::HP_CHECK_FOR_VIDEO) Me().AddHPByAD();
}

void CoachAgent::TalkToSquad() {
    if (!_character.talks) return;
    if (Me().BattleManager->GetLockerRoomRiotState() == LockerRoomRiotState::CREATE) {
        _tell("Has a word with the dressing room.");
        Me().BattleManager->DoLockerRoomRiot();
    }
    // Independent of the riot above: both can happen in the same turn, but this one is not told.
    if (Me().ClubManager->Talk.State == CollectiveTalkState::CREATE) Me().ClubManager->Talk.DoCollectiveTalk();
}

// Hires trainers who cost less than a quarter of the coach's wage.
void CoachAgent::HireTrainers() {
    CoachUserTrainManager& training = *Me().TrainManager;
    for (const CoachPersonalTrainerConfig& trainer : ConfigList<CoachPersonalTrainerConfigTable>()) {
        // The id is compared with that of the present trainer of the same type, so only one with a
        // higher id replaces him.
        int present = trainer.Type == PTType::COACH_TACTICS ? training.SkillPT : training.PowerPT;
        // A trainer who costs 100 a week needs a wage above 400 and more than 1000 in hand. The
        // 64-bit factor keeps the product from overflowing.
        bool affordable =
            4 * int64_t{trainer.WeekCost} < Me().GetWeekSalary() && Me().GetMoney() > 10.0 * trainer.WeekCost;
        if (trainer.id > present && affordable) training.BeginPT(trainer.id);
    }
}

void CoachAgent::AnswerOffers() const {
    // Hands the ambition and the aim of the character to the free function of the same name, which
    // `sim::` reaches past this method.
    sim::AnswerOffers(*Me().ClubManager, CoachLeagueManager::Instance(), _character.ambition, _character.wants, _tell);
}

// Asks to leave in June, once the coach is too good for the club. One whose club no longer fits his aim asks in June
// and July, until his club has lost patience with him.
void CoachAgent::LookForBetterClub() {
    constexpr int June = 6, July = 7, Loved = 90;
    CoachUserClubManager& clubs = *Me().ClubManager;
    if (!_character.asksToLeave || !clubs.GetClub() || clubs.CheckCanJobHopping() != 0) return;
    int month = TimeStamp::GetDateTime(GameTime::NowTime).month;
    bool isDone = _character.wants && !_character.wants(*clubs.GetClub());
    bool asked = GameTime::NowTime - clubs.LastJobHoppingTime < 2 * GameConst::MONTH;
    // A lower grade is the better one: if clubs of grade 1 want him and his own has grade 2, he is
    // too good for it, provided that the club's good feeling has reached 90.
    bool isTooGood =
        clubs.ClubGoodFeeling >= Loved && clubs.Offers.GetClubGradeByLevel() < clubs.GetClub()->GetConfig()->Grade;
    // A coach whose club fails his aim ignores `asked` and may ask every turn while the good
    // feeling stays above the limit. The others ask in June only, and not within two months of the
    // last time.
    if (isDone ? (month != June && month != July) || clubs.ClubGoodFeeling <= GoodFeelingConst::JOB_HOPPING
               : month != June || asked || !isTooGood)
        return;
    _tell("Looks for a bigger club.");
    clubs.TriggerContractJobHopping();
    // Answered at once, so that the offers just asked for do not wait for the next turn.
    AnswerOffers();
}

// Buys and sells, in the months in which footballers change clubs.
void CoachAgent::Trade() {
    constexpr int months[] = {1, 6, 7, 12};
    CoachClub* club = Me().GetClub();
    bool isWindow = std::ranges::count(months, TimeStamp::GetDateTime(GameTime::NowTime).month) > 0;
    // Reset outside the window only, so June and July share one count, and so do December and
    // January.
    if (!isWindow) _bought = 0;
    if (!club || !isWindow) return;
    MarketManager::Instance().CheckShelvePlayerList(); // fills the transfer list, as opening the market does
    SellSpareMen(*club);
    bool isShort = club->Trade.GetPlayerTotalCount() < FullSquad;
    // At most one man is bought in a turn. With `newcomers` at 3, a fourth comes only while the
    // squad has fewer than 25.
    if ((isShort || _bought < _character.newcomers) && BuyForWeakestPlace(*club)) ++_bought;
}

// Sells the worst footballer who is not needed.
void CoachAgent::SellSpareMen(CoachClub& club) {
    if (club.Trade.GetPlayerLeftCount() <= FullSquad) return;
    // Before the first line-up no formation is chosen yet, so formation 1 decides who is needed.
    auto eleven = club.GetFormationById(_formation != 0 ? _formation : 1);
    CoachNPCPlayer* worst = nullptr;
    for (CoachNPCPlayer* player : club.CoachNpcPlayers) {
        bool plays = std::ranges::any_of(eleven, [&](const auto& slot) { return slot.second == player->GetID(); });
        // Goalkeepers and men with a deal already marked stay, as does the eleven.
        if (plays || player->MarkerDealId != 0 || player->GetPositionId() == PositionId::GK) continue;
        if (!worst || player->GetPositionAbilityScore() < worst->GetPositionAbilityScore()) worst = player;
    }
    if (!worst) return;
    _tell(fmt::format("Puts {} on the list.", worst->Name()));
    Me().ClubManager->Transfers.SellPlayer(worst->GetID(), worst->GetSystemSellPrice());
}

// Buys a better footballer for the weakest position of the eleven, for up to half of the budget.
bool CoachAgent::BuyForWeakestPlace(CoachClub& club) {
    constexpr int Better = 3;
    // Stops five men short of the largest squad allowed, which leaves room for others to join.
    if (_formation == 0 || club.Trade.GetPlayerTotalCount() >= PlayerDealConst::CLUB_PLAYER_MAX - 5) return false;
    const auto& formation = *FindConfig<CoachFormationConfigTable>(_formation);
    int position = 0, weakest = 999;
    for (auto [slot, id] : club.GetFormationById(_formation))
        if (const CoachNPCPlayer* player = club.GetCoachNpcPlayer(id)) {
            int score = player->GetPositionAbilityScore(formation.GetIndexPosition(slot));
            // On equal scores the first slot stays the weakest. Slots without a man are not
            // considered.
            if (score < weakest) std::tie(weakest, position) = std::pair(score, formation.GetIndexPosition(slot));
        }
    PlayerDeal* best = nullptr;
    // With a weakest score of 70 this starts at 72, so a man needs at least 73, and each later one
    // must beat the best so far.
    int bestScore = weakest + Better - 1;
    for (PlayerDeal* deal : MarketManager::Instance().GetDealList()) {
        const CoachNPCPlayer* player = CoachPlayerManager::Instance().GetNpcPlayer(deal->PlayerId);
        if (!player || player->Club == &club || deal->Price > club.GetAsset() / 2) continue;
        int score = player->GetPositionAbilityScore(position);
        if (score > bestScore) std::tie(best, bestScore) = std::pair(deal, score);
    }
    // If the market has nobody good enough, scouts look for the same position and the same least
    // score.
    if (!best) return SendScouts(club, position, weakest + Better);
    // Name and price are copied before the deal, so that the sentence does not depend on what the
    // deal changes.
    std::string name = CoachPlayerManager::Instance().GetNpcPlayer(best->PlayerId)->Name();
    int64_t price = best->Price;
    Me().ClubManager->Transfers.DoPlayerDeal(*best);
    // The buyer's id shows whether the deal came about. If not, nothing is told or counted.
    if (best->BuyerClubId != club.Id) return false;
    _tell(fmt::format("Buys {} for {}.", name, Money(static_cast<double>(price))));
    return true;
}

// Sends scouts once a month. They find footballers who are not for sale. Makes an offer to the likeliest.
bool CoachAgent::SendScouts(const CoachClub& club, int position, int score) {
    CoachUserClubManager& clubs = *Me().ClubManager;
    // The date is checked first, so no money is taken within a month of the last search. If he
    // can't pay five weekly wages, `_scouted` stays and he tries again next turn.
    if (GameTime::NowTime - _scouted < GameConst::MONTH || !Me().DelMoney(5 * int64_t{Me().GetWeekSalary()}, true))
        return false;
    _scouted = GameTime::NowTime;
    clubs.Transfers.DoScoutsSearch(position, score, 0, club.GetAsset() / 2, 0);
    PlayerDeal* best = nullptr;
    int chance = 0;
    for (PlayerDeal* deal : MarketManager::Instance().GetScoutsList()) {
        const CoachNPCPlayer* player = CoachPlayerManager::Instance().GetNpcPlayer(deal->PlayerId);
        // The chance is asked for the same price that is offered below, the generous multiple
        // included.
        int p = clubs.Transfers.GetMarketTalkSuccessP(player,
                                                      _character.generosity * player->GetCalculationTalkSuccessPrice());
        bool isHard =
            clubs.Transfers.GetMarketTalkSuccessProbabilityType(player) == MarketTalkSuccessProbabilityType::ONE;
        // A generous coach goes only for men who are hard to get.
        if (_character.generosity > 1 && !isHard) continue;
        // Starting from a chance of 0, a man who would surely refuse is never picked.
        if (deal->State == PlayerDealState::SHELVES && p > chance) std::tie(best, chance) = std::pair(deal, p);
    }
    if (!best) return false;
    const CoachNPCPlayer* player = CoachPlayerManager::Instance().GetNpcPlayer(best->PlayerId);
    int64_t price = _character.generosity * player->GetCalculationTalkSuccessPrice();
    // Drawn against the chance in percent: at 30, about three talks in ten succeed.
    bool agrees = XShake::PercentageResult(chance);
    if (agrees) clubs.Transfers.MarketTalkSuccess(*best, price);
    else clubs.Transfers.MarketTalkFail(*best);
    _tell(fmt::format("The scouts find {}: {}.", player->Name(),
                      agrees ? "he comes for " + Money(static_cast<double>(price)) : "he would rather stay"));
    // Only a man who agrees counts as bought in `Trade`; the search is paid for either way.
    return agrees;
}

} // namespace Kickvale::sim

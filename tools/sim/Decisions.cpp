/*
 * Puts event answers and club offers on a scale of plain numbers and acts on the outcome. An
 * answer is worth the sum of its effects: ids from COACH_MONEY_ABSOLUTE up are weighted by a
 * table, lower ones by the footballer's present state, so the same effect can change in value
 * between turns. Offers are compared by the standing of their clubs, and the chosen one is
 * accepted through the ClubRelation.
 */
#include "Decisions.h"
#include "Terminal.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserModel.h"

namespace Kickvale::sim {

namespace {

// What an effect is worth to a footballer: stamina more when he is tired, the club's trust more when it leaves him out,
// and experience by the share of a level that it makes.
double WorthToFootballer(const ThingBase& thing) {
    using Type = ThingType;
    constexpr double Level = 12, Stamina = 1, Week = 4, Fan = 0.002, Trust = 0.4, Missed = 4;
    const User& me = User::Instance();
    double missing = 1 - me.GetHP() / std::max(me.GetMaxHP(), 1);
    switch (thing.Id) {
    // Money counts in weeks of wages: 1000 at a salary of 2000 gives 4 * 1000 / 2000 = 2. The
    // floor of 1000 keeps a tiny or zero salary from inflating the result.
    case Type::MONEY_ABSOLUTE: return Week * thing.Num / std::max<double>(me.Model->Salary, 1000);
    case Type::SALARY_RATIO: return Week * thing.Num;
    case Type::HP_ABSOLUTE: return Stamina * missing * thing.Num;
    case Type::HP_RATIO: return Stamina * missing * thing.Num * me.GetMaxHP() / 100;
    case Type::FANS: return Fan * thing.Num;
    case Type::CLUB_GOOD_FEELING:
        return thing.Num * (me.ClubManager->ClubGoodFeeling <= UserModel::GoodFeelingToPlay + 5 ? Missed : Trust);
    }
    double needed = 0;
    // Whatever no case caught is taken as experience and measured against the average need of an
    // ability. With needs of 100, 200 and 300, a reward of 50 gives 12 * 50 * 3 / 600 = 3.
    for (const auto& [id, ability] : me.AbilityManager->AbilityDic) needed += ability.GetUpExp();
    return Level * thing.Num * static_cast<double>(me.AbilityManager->AbilityDic.size()) / std::max(needed, 1.0);
}

// What an effect is worth to the user, in either career.
double Worth(const ThingBase& thing) {
    struct Row {
        int type;
        double each;
    };
    using Type = ThingType;
    static constexpr Row rows[] = {
        {Type::COACH_MONEY_ABSOLUTE, 0.0005},     {Type::COACH_SALARY_RATION, 5},
        {Type::COACH_HP_ABSOLUTE, 0.6},           {Type::COACH_HP_RATIO, 1.2},
        {Type::COACH_CLUB_PLAYER_HP_ABSOLUTE, 2}, {Type::COACH_CLUB_PLAYER_HP_RATIO, 3},
        {Type::COACH_CLUB_PLAYER_STATE, 60},      {Type::COACH_CLUB_BUDGET, 0.00001},
        {Type::COACH_CLUB_GOOD_FEELING, 3},
    };
    if (thing.Id < Type::COACH_MONEY_ABSOLUTE) return WorthToFootballer(thing);
    for (const Row& row : rows)
        if (row.type == thing.Id) return row.each * thing.Num;
    return 0.1 * thing.Num; // experience
}

// How good a club is: the prestige of its league times its own.
double Standing(const ClubBase* club) {
    const LeagueConfig* league = club ? FindConfig<LeagueConfigTable>(club->LeagueId) : nullptr;
    return league ? league->Prestige * club->GetPrestige() : 0;
}

} // namespace

double Worth(const GameEventChoose& choice) {
    double worth = 0;
    for (const auto& thing : choice.GetRewardList()) worth += Worth(*thing);
    // A cost that fails its Check counts 1000, which pushes the answer below payable ones;
    // FindBest can still return it when nothing better is there.
    for (const auto& thing : choice.GetCostList()) worth -= thing->Check() ? Worth(*thing) : 1000;
    return worth;
}

double Price(const GameEventChoose& choice) {
    double price = 0;
    for (const auto& thing : choice.GetCostList()) price += Worth(*thing);
    // -1 ranks below the 0 of an answer without costs, so FindDearest prefers a free answer to one
    // he cannot pay.
    return choice.CanPay() ? price : -1;
}

void AnswerOffers(ClubRelation& clubs, const LeagueManagerBase& leagues, double ambition,
                  bool (*wants)(const ClubBase& club), const std::function<void(const std::string&)>& tell) {
    constexpr double AtHome = 1.25;
    // The filter applies to the present club too: if `wants` rejects it, its standing is 0 and any
    // offer that counts beats it.
    auto standing = [&](const ClubBase* club) { return club && wants && !wants(*club) ? 0 : Standing(club); };
    const Contract* best = nullptr;
    double most = 0;
    std::vector<int> open;
    for (const auto& [id, offer] : clubs.ContractDic) {
        if (offer.State != ContractState::INIT) continue;
        open.push_back(id);
        double worth = standing(leagues.FindClub(offer.ClubId)) * (offer.ClubId == clubs.GetClubId() ? AtHome : 1);
        // Since `most` starts at 0, an offer from an unknown or unwanted club never becomes the
        // best; of equal offers the first stays.
        if (worth > most) std::tie(best, most) = std::pair(&offer, worth);
    }
    if (!best) return;
    bool stays = best->ClubId == clubs.GetClubId();
    // With an ambition of 1.5 and a present club of standing 100, an offer worth 140 is refused
    // and one worth 150 is signed.
    if (!clubs.GetClub() || stays || most >= ambition * standing(clubs.GetClub())) {
        tell(fmt::format("{} with {}: {} a week.", stays ? "Stays" : "Signs", leagues.FindClub(best->ClubId)->Name,
                         Money(best->Salary)));
        return clubs.AgreeContract(best->Id);
    }
    // The ids were gathered beforehand, so no contract is refused while the loop above is still
    // walking ContractDic.
    for (int id : open) clubs.RefuseContract(id);
}

void AskForMoney(ClubRelation& club, int confident, const std::function<void(const std::string&)>& tell) {
    constexpr int Loved = 100; // a refusal costs a fifth of the club's good feeling
    if (club.ApplySalaryAdjustmentSuccessPercentage() < confident || !club.CheckCanSalaryAdjustment()) return;
    // Below 100 good feeling he asks only when the caller passes AnyOdds, however likely the rise
    // is.
    if (club.ClubGoodFeeling < Loved && confident > AnyOdds) return;
    if (int salary = club.ApplySalaryAdjustment())
        tell(fmt::format("Asks for a rise and gets it: {} a week.", Money(salary)));
}

} // namespace Kickvale::sim

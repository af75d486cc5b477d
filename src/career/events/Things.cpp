/*
 * Turns a type and a number from the tables into an effect on the current user. Create looks the
 * type up in `effects` and then in `expEffects`, and wraps the row it finds in a Thing or a
 * ThingAbility. The rows hold the functions that do the work, while the classes add names, texts
 * and the test for the right career. The table's number stays as written; GetNum converts it for
 * the present user at each call, so the same object can yield another amount later.
 */
#include "career/events/Things.h"

#include "career/achievements/AchievementManager.h"
#include "career/person/Person.h"
#include "data/common/StringUtil.h"
#include "data/common/XShake.h"
#include "data/constants/GameConst.h"
#include "data/constants/LangID.h"
#include "data/tables/PlayerConfig.h"
#include "engine/Log.h"
#include "engine/Number.h"

#include <algorithm>

namespace Kickvale {

using engine::ToInt;

namespace {

int AsWritten(Person&, int num) { return num; }
// Ignores the table's number, so a player state moves by one step at a time.
int One(Person&, int) { return 1; }
// Multiplies in double, because a high salary times the number could overflow an int.
int TimesSalary(Person& user, int num) { return ToInt(static_cast<double>(user.GetExpectedSalary()) * num); }
// With a maximum of 120 and a number of 25 this is 3000 / 100 = 30.
int PercentOfMaxHP(Person& user, int num) { return ToInt(static_cast<float>(user.GetMaxHP() * num) / 100); }
// The table holds hundredths: 250 is passed on as 2.5.
int ByScore(Person& user, int num) { return user.CalateExp(static_cast<float>(num) / 100); }

using Change = void (*)(Person& user, int amount);

// Wraps a method of Person in a plain function, so that methods and the free functions below fit
// the same pointer type Change.
template <auto change>
void Do(Person& user, int amount) {
    (user.*change)(amount);
}

// For a thing that is no price; its row pairs this with Never, so Check refuses it before a cost
// could be taken for nothing.
void Nothing(Person&, int) {}
void Refresh(Person& user, int amount) { user.AddHP(amount, true); }
void Pay(Person& user, int amount) { user.DelMoney(amount, false); }
// Multiplies first, because percent / 100 in whole numbers would be 0 for values below 100.
void RecoverPlayers(Person& user, int percent) { user.AddPlayersHP(percent * CoachConst::NPC_FULL_HP / 100); }
void WorsenPlayers(Person& user, int steps) { user.ChangePlayersStatus(-steps); }

void AddSalary(Person& user, int amount) {
    user.AddMoney(amount);
    // Comes after AddMoney, so that the achievement is checked against the new total.
    AchievementManager::Instance().Check(AchievementId::Money, Tavo::EventArgs(user.GetMoney()));
}

bool Always(Person&, int) { return true; }
bool Never(Person&, int) { return false; }
bool HasMoney(Person& user, int amount) { return user.GetMoney() >= amount; }
bool HasHP(Person& user, int amount) { return user.GetHP() >= amount; }

// How one type is named, given, taken, checked and measured. `check` and both changes receive the
// amount that `amount` has converted, not the table's number. The defaults suit a price that can
// always be paid and a number that is used as written.
struct Effect {
    int type; // ThingType
    LangID name;
    Change give, cost;
    bool (*check)(Person& user, int amount) = Always;
    int (*amount)(Person& user, int num) = AsWritten;
};

using Type = ThingType;
// IsOwnHP compares a row's cost with DelHP to recognise the user's own stamina. A stamina row with
// another cost function would be shown as a plain number instead of percent.
constexpr Change AddHP = Refresh, DelHP = Do<&Person::DelHP>, AddMoney = Do<&Person::AddMoney>;
constexpr Change AddGoodFeeling = Do<&Person::AddGoodFeeling>, DelGoodFeeling = Do<&Person::DelGoodFeeling>;

// A stamina price of an absolute type must be covered in full, while one of a ratio type passes
// Always and can also be chosen by a user who has less.
constexpr Effect effects[] = {
    {Type::MONEY_ABSOLUTE, LangID::ThingMoney, AddMoney, Pay, HasMoney},
    {Type::SALARY_RATIO, LangID::ThingMoney, AddSalary, Pay, HasMoney, TimesSalary},
    {Type::HP_ABSOLUTE, LangID::ThingHP, AddHP, DelHP, HasHP},
    {Type::HP_RATIO, LangID::ThingHP, AddHP, DelHP, Always, PercentOfMaxHP},
    {Type::FANS, LangID::ThingFans, Do<&Person::AddFans>, Do<&Person::DelFans>},
    {Type::CLUB_GOOD_FEELING, LangID::ThingGoodFeeling, AddGoodFeeling, DelGoodFeeling},

    {Type::COACH_MONEY_ABSOLUTE, LangID::ThingMoney, AddMoney, Pay, HasMoney},
    {Type::COACH_SALARY_RATION, LangID::ThingMoney, AddMoney, Pay, HasMoney, TimesSalary},
    {Type::COACH_HP_ABSOLUTE, LangID::ThingCoachHp, AddHP, DelHP, HasHP},
    {Type::COACH_HP_RATIO, LangID::ThingCoachHp, AddHP, DelHP, Always, PercentOfMaxHP},
    {Type::COACH_CLUB_PLAYER_HP_ABSOLUTE, LangID::ThingPlayerHp, Do<&Person::AddPlayersHP>, Do<&Person::DelPlayersHP>},
    {Type::COACH_CLUB_PLAYER_HP_RATIO, LangID::ThingPlayerHp, RecoverPlayers, Do<&Person::DelPlayersHPRatio>},
    {Type::COACH_CLUB_PLAYER_STATE, LangID::ThingPlayerState, Do<&Person::ChangePlayersStatus>, WorsenPlayers, Always,
     One},
    {Type::COACH_CLUB_BUDGET, LangID::ThingAsset, Do<&Person::AddClubAsset>, Nothing, Never},
    {Type::COACH_CLUB_GOOD_FEELING, LangID::ThingGoodFeeling, AddGoodFeeling, DelGoodFeeling},
};

// Experience for an ability of the user, which is drawn each time or given by a type between `type` and `end`.
struct ExpEffect {
    int type, end = 0;
    int (*amount)(Person& user, int num) = AsWritten;

    bool IsDrawn() const { return end == 0; }
    // Both bounds are excluded: a row from 100 to 200 would take the types 101 to 199.
    bool Has(int other) const { return IsDrawn() ? other == type : type < other && other < end; }
};

constexpr ExpEffect expEffects[] = {
    {Type::RAND_ABILITY_EXP},
    {Type::ABILITY_EXP_BEGIN, Type::ABILITY_EXP_END},
    {Type::COACH_RAND_ABILITY_EXP_ABSOLUTE},
    {Type::COACH_RAND_ABILITY_EXP_SCORE_100X, 0, ByScore},
    {Type::COACH_ABILITY_EXP_ABSOLUTE_BEGIN, Type::COACH_ABILITY_EXP_ABSOLUTE_END},
    {Type::COACH_ABILITY_EXP_SCORE_100X_BEGIN, Type::COACH_ABILITY_EXP_SCORE_100X_END, ByScore},
};

// Relies on the numbering of ThingType: the coach's types must stay at or above
// COACH_MONEY_ABSOLUTE and the footballer's below it, or GetUser would look for the wrong career.
bool IsCoachs(int type) { return type >= Type::COACH_MONEY_ABSOLUTE; }

template <class Row>
class ThingOf : public ThingBase {
public:
    ThingOf(const Row& row, int type, int num) : ThingBase(num), _row(row) { Id = type; }

    // Without a fitting user there is nothing to convert by, so the table's number is returned as
    // it is.
    int GetNum() const override { return GetUser() ? _row.amount(*GetUser(), Num) : Num; }

protected:
    // The user; null while the effect's career is not played.
    Person* GetUser() const {
        Person* user = Person::Current();
        return user && user->Career() == (IsCoachs(Id) ? PlayModelType::Coach : PlayModelType::Player) ? user : nullptr;
    }

    // A reference into the constant arrays above, which outlive the things made from them. A
    // temporary row must not be passed.
    const Row& _row;
};

class Thing : public ThingOf<Effect> {
public:
    Thing(const Effect& row, int type, int num) : ThingOf(row, type, num) { Name = Lang::Get(row.name); }

    void Give() override {
        Name = Lang::Get(_row.name); // tables keep their effects, and the language may have changed
        Apply(_row.give);
    }
    void Cost() override { Apply(_row.cost); }
    // False also while the other career is played, even for rows that use Always.
    bool Check() const override { return GetUser() && _row.check(*GetUser(), GetNum()); }

    std::string GetNumText() const override {
        // IsOwnHP includes the test for a user, so GetUser can be dereferenced here and in
        // GetPercentOfPrice.
        return IsOwnHP() ? StringUtil::Percent(GetUser()->GetPercentOfHP(GetNum())) : ThingBase::GetNumText();
    }

    // A price of 0 is not written.
    std::string GetPriceText() const override {
        int price = IsOwnHP() ? GetPercentOfPrice() : GetNum();
        if (price == 0) return {};
        return fmt::format("{}\u00A0−{}", Lang::Get(_row.name),
                           IsOwnHP() ? StringUtil::Percent(price) : StringUtil::Grouped(price));
    }

private:
    // The user's own stamina, which is written in percent, as the hub shows it.
    bool IsOwnHP() const { return _row.cost == DelHP && GetUser(); }

    // A user who has less than the price pays what he has left. A price that he cannot pay is always above what the hub
    // shows, also when the difference is smaller than one percent.
    int GetPercentOfPrice() const {
        const Person& user = *GetUser();
        int price = user.GetPercentOfHP(GetNum()), has = user.GetPercentOfHP(user.GetHP());
        // If he can pay, a price of 30 percent with 20 left is shown as 20. If he cannot, and
        // price and stamina both come to 12 percent, 13 is shown.
        return Check() ? std::min(price, has) : std::max(price, has + 1);
    }

    void Apply(Change change) {
        if (Person* user = GetUser()) change(*user, GetNum());
    }
};

class ThingAbility : public ThingOf<ExpEffect> {
public:
    ThingAbility(const ExpEffect& row, int type, int num) : ThingOf(row, type, num) {
        // A given ability is coded in the last two digits of the type: a type that ends in 07
        // means ability 7.
        if (row.IsDrawn()) Name = Lang::Get(LangID::ThingRandomAbilityExp);
        else SetAbility(type % 100);
    }

    void Give() override {
        Person* user = GetUser();
        if (!user) return;
        // A given ability is set again as well, which renews its name in the present language.
        SetAbility(_row.IsDrawn() ? Draw(*user) : _ability);
        user->AddAbilityExp(_ability, GetNum());
    }

    // Experience is never a price.
    void Cost() override { engine::LogError("{} cost ?", _row.IsDrawn() ? "ThingAbilityRand" : "ThingAbility"); }
    bool Check() const override {
        engine::LogError("ThingAbility Check ?");
        return true;
    }

    std::string GetRandAbilityName() const override { return _row.IsDrawn() ? GetAbilityName() : std::string(); }

private:
    static int Draw(const Person& user) {
        XShakeBucket<int> abilitys;
        // The same weight of 1 for each ability gives them equal chances.
        for (int id : user.GetAbilitys()) abilitys.AddItem(1, id);
        return abilitys.GetOne();
    }

    void SetAbility(int id) {
        _ability = id;
        std::string name = GetAbilityName();
        // If the ability has no name, the former Name stays.
        if (!name.empty()) Name = Lang::Get(LangID::ThingExp, {{"Ability", name}});
    }

    std::string GetAbilityName() const {
        // Needs Id, which the constructor of ThingOf has already set when ThingAbility's
        // constructor calls SetAbility.
        return IsCoachs(Id) ? PropertyNamesLogic::GetCoachAbilityName(_ability) : AbilityMin{_ability}.GetName();
    }

    int _ability = 0; // 0: none was drawn yet
};

} // namespace

// Single types are searched before ranges, so a type with a row in `effects` wins over a range
// that encloses it.
std::unique_ptr<ThingBase> Things::Create(int type, int num) {
    auto effect = std::ranges::find(effects, type, &Effect::type);
    if (effect != std::end(effects)) return std::make_unique<Thing>(*effect, type, num);
    auto expEffect = std::ranges::find_if(expEffects, [&](const ExpEffect& row) { return row.Has(type); });
    if (expEffect != std::end(expEffects)) return std::make_unique<ThingAbility>(*expEffect, type, num);
    return nullptr;
}

} // namespace Kickvale

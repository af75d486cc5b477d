/*
 * Sells potions for the current person's career and rebuilds the shelf whenever diamonds or the
 * potion being taken change. Offers makes the list, and each offer carries the closure that its
 * button runs. A press leads to Ask, which checks the diamonds and opens a confirmation, and from
 * there to Pay, which starts the purchase and hands over the goods once it succeeds. Ask and Pay
 * share the flag _isBuying, so that no second purchase starts while one is under way.
 */
#include "ui/shop/ShopUI.h"

#include "career/person/Person.h"
#include "career/turn/Calendar.h"
#include "data/common/StringUtil.h"
#include "data/common/Tips.h"
#include "data/constants/IAPConst.h"
#include "data/constants/LangID.h"
#include "ui/common/AudioManager.h"
#include "ui/guide/DiamondAnimUI.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/DiamondCount.h"

namespace Kickvale {

namespace {

Person& Me() { return *Person::Current(); }

// Both functions return empty properties, but the second also gives the current person the first
// potion of the table. It therefore changes the career and needs a Person to exist.
const ScreenEntry<ShopUI> entry{ScreenIds::ShopUI, [] { return ShopProperties{}; },
                                [] {
                                    Me().AddExpBuff(IAPConst::medicineDic[0]);
                                    return ShopProperties{};
                                }};

// Asks first if the career ends within a year.
void AskIfCareerEnds(std::function<void()> go) {
    // Outside the last year the action runs at once, within this call. Otherwise it runs only when
    // the player confirms.
    if (!Me().Days().IsLastYear()) return go();
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
                           SecondaryConfirmationProperties{.description = Lang::Get(LangID::BuyMedicineNearlyRetireTip),
                                                           .confirmAction = std::move(go),
                                                           .speaker = {}});
}

} // namespace

ShopUI::ShopUI() {
    for (std::string_view change : {DiamondServiceManager::DiamondChanged, EventConfig::BuyExpMedicine,
                                    EventConfig::AddExpMedicineCount, EventConfig::UpgradeExpMedicine})
        Listen(change, [this] { ShowShelf(); });
    Listen(DiamondServiceManager::DiamondChanged, [this] { SetDiamonds(); });
    for (std::string_view gain : {EventConfig::BuyExpMedicine, EventConfig::UpgradeExpMedicine})
        Listen(gain, [this] {
            // Offers leaves out potions with a lower id than the one being taken. With a table in
            // rising order, the potion just gained therefore stands at index 0.
            DropFocus(); // takes the focus away, because another potion has taken this place
            const View& bought = medicineShopItems[0];
            Tween::KillAll(bought);
            // An animation stopped halfway would leave a size in between, so the scale goes back
            // to 1 before the next one starts.
            bought.SetScale(1);
            Scale(bought, From(0.6), 0.3).With(Ease::OutBack).Play();
        });
}

void ShopUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    Tween::KillAll(diamondTxt);
    diamondTxt.SetText(DiamondCount(StringUtil::Grouped));
    ShowShelf();
}

void ShopUI::SetDiamonds() {
    // While DiamondAnimUI exists it gets the text and the symbol and brings in the new count.
    // Without it the number is set directly.
    if (DiamondAnimUI::Instance) return DiamondAnimUI::Instance->PlayFlyDiamond(diamondTxt, diamondObj);
    diamondTxt.SetText(DiamondCount(StringUtil::Grouped));
}

void ShopUI::ShowShelf() {
    std::vector<PotionOffer> offers = Offers();
    // Without offers a remaining potion is not mentioned, so a retired person sees only the
    // message about retirement.
    bool isOfUse = Me().HasExpBuff() && !offers.empty(); // there are matches to come
    const ExpMedicine* active = isOfUse ? IAPConst::FindMedicine(Me().GetExpBuff()) : nullptr;
    medicineDes.SetText(Me().HasRetired() ? Lang::Get(LangID::ErrorRetired)
                        : active          ? Lang::Get(LangID::MedicineFullDes, {{"Medicine", Lang::Get(active->name)}})
                                          : std::string());
    Set("isTooLate", offers.empty());
    medicineShopItems.SetData(offers);
}

// Allows one purchase at a time: a second potion would replace the first, and the price of a stronger one depends on
// how much is left.
void ShopUI::Pay(IAPOperation operation, int cost, std::function<void()> give) {
    if (std::exchange(_isBuying, true)) return;
    // The flag falls before the goods are given, so the shop is already free for anything that
    // give sets off.
    auto deliver = [this, give = std::move(give)] {
        _isBuying = false;
        give();
    };
    // Failure has to clear the flag as well, or each later press would end at the check in Ask.
    Me().Buy(operation, cost, deliver, [this] { _isBuying = false; });
}

void ShopUI::Buy(const ExpMedicine& medicine) {
    // The reference outlives this call, until the player has answered and paid. It has to point
    // into IAPConst::medicineDic, not to a local copy.
    AskIfCareerEnds([this, &medicine] {
        Ask(LangID::Null, LangID::MedicineBuyDes, medicine, medicine.operatoinId, medicine.cost,
            [&medicine] { Me().AddExpBuff(medicine); });
    });
}

std::vector<PotionOffer> ShopUI::Offers() {
    std::vector<PotionOffer> offers;
    if (Me().HasRetired() || Me().Days().HasPlayedLastMatch()) return offers;
    // Zero stands for no potion, and then the whole table is for sale. If the ids were 1, 2 and 3
    // and potion 2 was being taken, 1 would be left out, 2 offered as "More" and 3 as "Upgrade".
    int kind = Me().HasExpBuff() ? Me().GetExpBuff() : 0;
    for (const ExpMedicine& medicine : IAPConst::medicineDic) {
        if (kind == 0) {
            offers.push_back(
                {&medicine, "Buy", medicine.cost, medicine.count, false, [this, &medicine] { Buy(medicine); }});
        } else if (medicine.id == kind) {
            // The price is worked out with the shelf and copied into the closure, so the player
            // pays what the button showed.
            int cost = Me().GetBuffCountAddCost();
            offers.push_back({&medicine, "More", cost, Me().GetExpBuffCount(), true, [this, &medicine, cost] {
                                  Ask(LangID::MedicineAddCountTitle, LangID::MedicineAddCountDes, medicine,
                                      IAPOperation::EXP_COUNT_ADD, cost, [] { Me().AddExpBuffCount(); });
                              }});
        } else if (medicine.id > kind) {
            int cost = Me().GetExpBuffUpgradeCost(medicine.id);
            IAPOperation operation = medicine.id == ExpMedicineType::High ? IAPOperation::EXP_UPGRADE_HIGH
                                                                          : IAPOperation::EXP_UPGRADE_MEDIUM;
            offers.push_back({&medicine, "Upgrade", cost, Me().GetExpBuffCount(), false, [=, this, &medicine] {
                                  AskIfCareerEnds([=, this, &medicine] {
                                      // At delivery the upgrade cost is asked for again. If it is
                                      // no longer above 0, the same operation and cost are given
                                      // back.
                                      Ask(LangID::MedicineUpgradeTitle, LangID::MedicineUpgradeDes, medicine, operation,
                                          cost, [=, &medicine] {
                                              // The potion may have run out or been upgraded during the purchase.
                                              if (Me().GetExpBuffUpgradeCost(medicine.id) > 0)
                                                  Me().UpgradeBuff(medicine.id);
                                              else Me().GiveBack(operation, cost);
                                          });
                                  });
                              }});
        }
    }
    return offers;
}

void ShopUI::Ask(LangID title, LangID question, const ExpMedicine& medicine, IAPOperation operation, int cost,
                 std::function<void()> give) {
    // Pay tests the flag again, because a purchase can begin while this question is still open.
    if (_isBuying) return;
    const DiamondServiceManager& wallet = DiamondServiceManager::Instance();
    // An unknown balance does not stop the player here; the purchase itself then decides.
    if (wallet.IsKnown() && !wallet.CanCost(cost)) return ErrorTips::DiamondNotEnoughError();
    SecondaryConfirmationProperties asked;
    asked.title = Lang::Get(title);
    asked.speaker = std::string(medicine.icon);
    asked.description = Lang::Get(question, {{"Diamond", std::to_string(cost)},
                                             {"Medicine", Lang::Get(medicine.name)},
                                             {"Count", std::to_string(medicine.count)}});
    asked.confirmAction = [=, this, give = std::move(give)] { Pay(operation, cost, give); };
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI, std::move(asked));
}

} // namespace Kickvale

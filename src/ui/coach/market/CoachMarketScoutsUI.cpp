/*
 * Collects the coach's wishes for a scouts' search, shows what it costs and starts it. The
 * constructor ties each dropdown to a field, and every change of a wish that costs money runs
 * UpdateCostMoney, which sets the price and locks the button if the purse is too small. OnConfirm
 * takes the money, searches, and then sends FindScouts so that the market page can show the
 * result.
 */
#include "ui/coach/market/CoachMarketScoutsUI.h"

#include "coach/club/CoachUserClubManager.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserModel.h"
#include "data/common/Names.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "engine/Number.h"
#include "persistence/records/PlayerDeal.h"
#include "ui/widgets/Amount.h"

namespace Kickvale {

namespace {

const ScreenEntry<CoachMarketScoutsUI> entry{ScreenIds::CoachMarketScoutsUI};

CoachUser& Me() { return CoachUser::Instance(); }

} // namespace

CoachMarketScoutsUI::CoachMarketScoutsUI() {
    // This entry has index 0, which is also the value of a search that accepts all positions.
    std::vector<Dropdown::Option> positions = {{Lang::Get(LangID::All), ""}};
    for (const PositionConfig& position : ConfigList<PositionConfigTable>()) positions.push_back({position.name(), ""});
    positionDropdown.SetOptions(positions);
    positionDropdown.OnChange([this](int value) { selectedPositionId = value; }); // positions are numbered from 1
    // Pairs a dropdown with its option table and the field it fills, so that one loop can wire up
    // all four.
    struct Wish {
        const Dropdown& list;
        int type;
        int CoachMarketScoutsUI::*field;
    };
    for (const Wish& wish : {Wish{scoreMinDropdown, OptionsType::SCOUTS_SCORE_MIN, &CoachMarketScoutsUI::scoreMin},
                             {scoreMaxDropdown, OptionsType::SCOUTS_SCORE_MAX, &CoachMarketScoutsUI::scoreMax},
                             {priceMaxDropdown, OptionsType::SCOUTS_PRICE_MAX, &CoachMarketScoutsUI::priceMax},
                             {showDropdown, OptionsType::SCOUTS_SHOW, &CoachMarketScoutsUI::showType}}) {
        DropDownMaker::SetData(wish.list, wish.type);
        // Type and field are copied into the handler, because the Wish exists only during the
        // loop.
        wish.list.OnChange([this, type = wish.type, field = wish.field](int index) {
            this->*field = std::atoi(DropDownMaker::GetOptionValueByType(type, index).c_str());
            UpdateCostMoney();
        });
    }
    confirmBtn.OnClick([this] { OnConfirm(); });
}

void CoachMarketScoutsUI::OnPropertiesSet() { UpdateCostMoney(); }

// Charm makes the search cheaper.
int CoachMarketScoutsUI::CalculateCostMoney() const {
    // Four shares are always paid, and each wish above 0 adds one, so the range is 4 to 8.
    int wishes = 4 + (scoreMin > 0) + (scoreMax > 0) + (priceMax > 0) + (showType > 0);
    int charm = Me().GetAbilityEffect(CoachAbilityId::PERSONAL_CHARISMA);
    // With a charm effect of 100, a salary of 1000 and two wishes this is 500 / 500 * 6000 = 6000;
    // an effect of 0 would make it 7200.
    return engine::ToInt(static_cast<float>(600 - charm) / 500 * static_cast<float>(Me().UserModel->Salary * wishes));
}

void CoachMarketScoutsUI::UpdateCostMoney() {
    int cost = CalculateCostMoney();
    purseText.SetText(Amount(int64_t(Me().GetMoney())));
    confirmBtn.Set("note", Amount(cost)); // exact, because the coach pays it with his own money
    confirmBtn.Set("lacking", Me().GetMoney() < cost);
    confirmBtn.SetInteractable(Me().GetMoney() >= cost);
}

void CoachMarketScoutsUI::OnConfirm() {
    // The retirement check stands first, so that a retired coach is not charged. If the payment
    // fails, no search starts and the panel stays open.
    if (!Me().CheckNotRetired() || !Me().DelMoney(CalculateCostMoney(), true)) return;
    Me().ClubManager->Transfers.DoScoutsSearch(selectedPositionId, scoreMin, scoreMax, priceMax, showType);
    Hide();
    EventManager::Dispatch(EventConfig::FindScouts);
}

} // namespace Kickvale

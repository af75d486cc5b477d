#include "ui/coach/market/CoachMarketScoutsUI.h"

#include "coach/club/CoachUserClubManager.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserModel.h"
#include "data/common/Names.h"
#include "data/common/StringUtil.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "engine/core/Number.h"
#include "persistence/records/PlayerDeal.h"
#include "ui/widgets/Amount.h"

namespace Kickvale {

namespace {

const ScreenEntry<CoachMarketScoutsUI> entry{ScreenIds::CoachMarketScoutsUI};

CoachUser& Me() { return CoachUser::Instance(); }

bool IsBeyondCharm(int skill) { return skill > Me().ClubManager->Transfers.GetHighestWillingSkill(); }
std::string CharmFor(int skill) { return std::to_string(Me().ClubManager->Transfers.GetCharmLevelFor(skill)); }

} // namespace

CoachMarketScoutsUI::CoachMarketScoutsUI() {
    std::vector<Dropdown::Option> positions = {{Lang::Get(LangID::All), ""}};
    for (const PositionConfig& position : ConfigList<PositionConfigTable>()) positions.push_back({position.name(), ""});
    positionDropdown.SetOptions(positions);
    positionDropdown.OnChange([this](int value) { selectedPositionId = value; }); // positions are numbered from 1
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
        wish.list.OnChange([this, type = wish.type, field = wish.field](int index) {
            this->*field = std::atoi(DropDownMaker::GetOptionValueByType(type, index).c_str());
            if (scoreMax > 0 && scoreMax < scoreMin) // nobody can fit both limits: the older one becomes "Any"
                (field == &CoachMarketScoutsUI::scoreMin ? scoreMaxDropdown : scoreMinDropdown).SetValue(0);
            UpdateCostMoney();
        });
    }
    confirmBtn.OnClick([this] { OnConfirm(); });
}

void CoachMarketScoutsUI::OnPropertiesSet() {
    Set("charm", Me().GetAbilityLevel(CoachAbilityId::PERSONAL_CHARISMA));
    Set("best", Me().ClubManager->Transfers.GetHighestWillingSkill());
    WarnOfCharm();
    assetText.SetText(BigMoneyLogic::Show(Me().ClubManager->GetClubAsset()));
    UpdateCostMoney();
}

// Warns of strengths that need more charm. Each opening does it anew, because charm grows.
void CoachMarketScoutsUI::WarnOfCharm() {
    std::vector<Dropdown::Option> options = DropDownMaker::GetOptions<Dropdown>(OptionsType::SCOUTS_SCORE_MIN);
    for (size_t i = 0; i < options.size(); ++i) {
        int skill = std::atoi(DropDownMaker::GetOptionValueByType(OptionsType::SCOUTS_SCORE_MIN, int(i)).c_str());
        if (IsBeyondCharm(skill)) options[i].warning = Lang::Get(LangID::ScoutsNeedCharm, {{"Level", CharmFor(skill)}});
    }
    scoreMinDropdown.SetOptions(options);
}

// Charm makes the search cheaper.
int CoachMarketScoutsUI::CalculateCostMoney() const {
    int wishes = 4 + (scoreMin > 0) + (scoreMax > 0) + (priceMax > 0) + (showType > 0);
    int charm = Me().GetAbilityEffect(CoachAbilityId::PERSONAL_CHARISMA);
    return engine::ToInt(static_cast<float>(600 - charm) / 500 * static_cast<float>(Me().UserModel->Salary * wishes));
}

void CoachMarketScoutsUI::UpdateCostMoney() {
    int cost = CalculateCostMoney();
    purseText.SetText(Amount(int64_t(Me().GetMoney())));
    confirmBtn.Set("note", Amount(cost)); // exact, because the coach pays it with his own money
    confirmBtn.Set("lacking", Me().GetMoney() < cost);
    confirmBtn.SetInteractable(Me().GetMoney() >= cost);
}

// Asks first if the coach has too little charm for the footballers that he wants to find.
void CoachMarketScoutsUI::OnConfirm() {
    if (!IsBeyondCharm(scoreMin)) return Send();
    TextMap told = {{"Skill", std::to_string(scoreMin)},
                    {"Level", CharmFor(scoreMin)},
                    {"Own", std::to_string(Me().GetAbilityLevel(CoachAbilityId::PERSONAL_CHARISMA))},
                    {"Price", Amount(CalculateCostMoney())}};
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
                           SecondaryConfirmationProperties{.description = Lang::Get(LangID::ScoutsBeyondCharm, told),
                                                           .confirmAction = [this] { Send(); },
                                                           .destroys = true});
}

void CoachMarketScoutsUI::Send() {
    if (!Me().CheckNotRetired() || !Me().DelMoney(CalculateCostMoney(), true)) return;
    Me().ClubManager->Transfers.DoScoutsSearch(selectedPositionId, scoreMin, scoreMax, priceMax, showType);
    Hide();
    EventManager::Dispatch(EventConfig::FindScouts);
}

} // namespace Kickvale

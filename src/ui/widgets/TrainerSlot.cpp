/*
 * Shows who is hired for one kind of training, or an invitation to hire somebody. The constructor
 * ties a touch to the event that opens the trainers' screen with this kind. Refresh reads the
 * current career anew, so it has to be called after a hiring or a dismissal.
 */
#include "ui/widgets/TrainerSlot.h"

#include "data/common/StringUtil.h"
#include "data/constants/EventConfig.h"
#include "data/constants/LangID.h"
#include "data/constants/ResPath.h"
#include "data/constants/ScreenIds.h"
#include "framework/EventManager.h"
#include "ui/widgets/NumberConverter.h"

namespace Kickvale {

std::string WeekCostText(int weekCost) {
    std::string_view tenThousand = StringUtil::TenThousand();
    // A language without a word for ten thousand gets the format of BigMoneyLogic instead.
    std::string money =
        tenThousand.empty() ? BigMoneyLogic::Show(weekCost) : NumberConverter::Converter(weekCost, 10'000, tenThousand);
    return Lang::Get(LangID::EveryWeek, {{"Money", money}});
}

TrainerSlot::TrainerSlot(const Layout& owner, std::string_view id, int type) : Layout(owner, id), _type(type) {
    // Captures only the kind, by value, so the handler does not depend on this object.
    engine::Button(Item()).OnClick([type] {
        Tavo::EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::PersonalTrainerUI,
                                     PersonalTrainProperties{type});
    });
}

void TrainerSlot::Refresh() {
    // Any kind other than POWER is treated as skill, for the trainer and for the words.
    bool isPower = _type == PTType::POWER;
    const CareerMode& career = CareerMode::Current();
    TrainerLine trainer = career.FindTrainer(isPower ? career.Trainers().PowerPT : career.Trainers().SkillPT);
    bool isHired = trainer.id != 0;
    // Written for an empty place too, with the ratio of the line that was found.
    rateText.SetText("+" + StringUtil::Percent(trainer.ratio));
    costText.SetActive(isHired);
    costText.SetText(isHired ? WeekCostText(trainer.weekCost) : std::string());
    if (isHired) {
        nameText.SetText(trainer.name);
        icon.SetPicture(ResPath::TRAINER_ICON, trainer.icon);
        iconBack.SetPicture(ResPath::TRAINER_ICON_BACK, trainer.iconBack);
    } else {
        nameText.SetText(Lang::Get(isPower ? career.words.noPowerTrainer : career.words.noSkillTrainer));
        icon.SetPicture(ResPath::TRAINER_PLUS);
        iconBack.SetPicture(ResPath::TRAINER_ICON_BACK, 1);
    }
}

} // namespace Kickvale

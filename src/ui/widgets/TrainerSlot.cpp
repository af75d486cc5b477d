#include "ui/widgets/TrainerSlot.h"

#include "data/common/Lang.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ResPath.h"
#include "data/constants/ScreenIds.h"
#include "framework/EventManager.h"

#include <fmt/format.h>

namespace Kickvale {

TrainerSlot::TrainerSlot(const Layout& owner, std::string_view id, int type) : Layout(owner, id), _type(type) {
    engine::Button(Item()).OnClick([type] {
        Tavo::EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::PersonalTrainerUI,
                                     PersonalTrainProperties{type});
    });
}

void TrainerSlot::Refresh() {
    bool isPower = _type == PTType::POWER;
    TrainerLine trainer = FindTrainer(isPower ? HiredTrainers().PowerPT : HiredTrainers().SkillPT);
    bool isHired = trainer.id != 0;
    rateText.SetText(fmt::format("+{}%", trainer.ratio));
    costText.SetActive(isHired);
    costText.SetText(isHired ? WeekCostText(trainer.weekCost) : std::string());
    if (isHired) {
        nameText.SetText(trainer.name);
        icon.SetPicture(ResPath::TRAINER_ICON, trainer.icon);
        iconBack.SetPicture(ResPath::TRAINER_ICON_BACK, trainer.iconBack);
    } else {
        nameText.SetText(Lang::Get(isPower ? LangID::NoPowerTrainer : LangID::NoSkillTrainer));
        icon.SetPicture(ResPath::TRAINER_PLUS);
        iconBack.SetPicture(ResPath::TRAINER_ICON_BACK, 1);
    }
}

} // namespace Kickvale

#include "ui/career/training/PersonalTrainerUI.h"

#include "career/person/Person.h"
#include "data/common/PlayModel.h"
#include "ui/common/AudioManager.h"

namespace Kickvale {

namespace {

auto Of(int type, double money) {
    return [=] {
        Person::Current()->DelMoney(int64_t(Person::Current()->GetMoney()), false);
        Person::Current()->AddMoney(money);
        return PersonalTrainProperties{type};
    };
}

const ScreenEntry<PersonalTrainerUI> entry{ScreenIds::PersonalTrainerUI, Of(PTType::POWER, 7000),
                                           Of(PTType::SKILL, 100000)};

LangID TitleOf(int type) {
    bool isPower = type == PTType::POWER;
    if (PlayModel::Type == PlayModelType::Player) return isPower ? LangID::UIPowerTrainer : LangID::UISkillTrainer;
    return isPower ? LangID::UICoachPowerTrainer : LangID::UICoachTacticsTrainer;
}

bool IsHired(int trainer) { return trainer == HiredTrainers().PowerPT || trainer == HiredTrainers().SkillPT; }

} // namespace

void PersonalTrainerBtn::Show(const TrainerLine& trainer, int) {
    Set("hired", IsHired(trainer.id));
    Set("power", trainer.type == PTType::POWER);
    icon.SetPicture(ResPath::TRAINER_ICON, trainer.icon);
    iconBack.SetPicture(ResPath::TRAINER_BACKGROUND, trainer.iconBack);
    nameText.SetText(trainer.name);
    rateText.SetText(fmt::format("+{}%", trainer.ratio));
    descText.SetText(trainer.desc);
    costText.SetText(WeekCostText(trainer.weekCost));
    costText.Set("lacking", Person::Current()->GetMoney() < trainer.weekCost);
    hireBtn.OnClick([id = trainer.id] {
        if (HiredTrainers().BeginPT(id))
            EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::PersonalTrainerUI);
    });
}

PersonalTrainerUI::PersonalTrainerUI() : Panel(ScreenIds::PersonalTrainerUI) {}

void PersonalTrainerUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    titleText.SetText(Lang::Get(TitleOf(Properties().type)));
    trainerBtns.SetData(TrainersOf(Properties().type));
}

} // namespace Kickvale

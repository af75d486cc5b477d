/*
 * Lists the personal trainers of one type and hires one after a question. OnPropertiesSet hands
 * the career's trainers to the slots; each slot shows its trainer and locks the button if he is
 * hired already or too dear. A click leads to AskToHire, which opens the confirmation, and its
 * confirm action starts the training and closes this panel.
 */
#include "ui/career/training/PersonalTrainerUI.h"

#include "career/person/Person.h"
#include "career/turn/Calendar.h"
#include "data/common/ScreenProperties.h"
#include "data/common/StringUtil.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "data/constants/Vocabulary.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/Amount.h"

namespace Kickvale {

namespace {

auto Of(int type, double money) {
    return [=] {
        // Takes the whole part of the present money before it adds the sum: with 500 in hand and
        // 7000 asked for, he ends with 7000.
        Person::Current()->DelMoney(int64_t(Person::Current()->GetMoney()), false);
        Person::Current()->AddMoney(money);
        return PersonalTrainProperties{type};
    };
}

const ScreenEntry<PersonalTrainerUI> entry{ScreenIds::PersonalTrainerUI, Of(PTType::POWER, 7000),
                                           Of(PTType::SKILL, 100000)};

PersonalTrainers& Hired() { return CareerMode::Current().Trainers(); }

// The first week is paid at once.
void AskToHire(const TrainerLine& trainer) {
    // A person about to retire gets an error and no question.
    if (CareerMode::Current().Days().IsTimeToRetire()) return ErrorTips::Show(LangID::ErrorRetired);
    // Keeps a copy of the id, as the action runs after this function has returned. If BeginPT
    // gives false, the panel stays open.
    auto hire = [id = trainer.id] {
        if (Hired().BeginPT(id)) EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::PersonalTrainerUI);
    };
    // A total above this trainer's own cost means that another is paid too: 300 of 500 asks the
    // question for a second trainer, 300 of 300 the plain one.
    int all = Hired().GetWeekCostWith(trainer.id);
    LangID question = all > trainer.weekCost ? LangID::HireSecondTrainer : LangID::HireTrainer;
    TextMap terms = {{"Name", trainer.name},
                     {"Price", Amount(trainer.weekCost)},
                     {"All", Amount(all)},
                     {"Pay", Amount(Person::Current()->GetSalary())}};
    EventManager::Dispatch(
        EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
        SecondaryConfirmationProperties{.description = Lang::Get(question, terms), .confirmAction = hire});
}

} // namespace

void PersonalTrainerBtn::Show(const TrainerLine& trainer, int) {
    bool isHired = trainer.id == Hired().PowerPT || trainer.id == Hired().SkillPT;
    // One week's cost is enough, and money that equals it exactly counts as enough.
    bool canPay = Person::Current()->GetMoney() >= trainer.weekCost;
    Set("hired", isHired);
    Set("power", trainer.type == PTType::POWER);
    Set("tactics", CareerMode::Current().words.skillIsTactics);
    icon.SetPicture(ResPath::TRAINER_ICON, trainer.icon);
    iconBack.SetPicture(ResPath::TRAINER_BACKGROUND, trainer.iconBack);
    nameText.SetText(trainer.name);
    rateText.SetText("+" + StringUtil::Percent(trainer.ratio));
    descText.SetText(trainer.desc);
    costText.SetText(WeekCostText(trainer.weekCost));
    costText.Set("lacking", !canPay);
    hireBtn.SetInteractable(!isHired && canPay);
    hireBtn.OnClick([trainer] { AskToHire(trainer); });
}

void PersonalTrainerUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    const CareerMode& career = CareerMode::Current();
    int type = Properties().type;
    // The career supplies the words, so the title fits a footballer or a coach.
    titleText.SetText(Lang::Get(type == PTType::POWER ? career.words.powerTrainer : career.words.skillTrainer));
    trainerBtns.SetData(career.TrainersOf(type));
}

} // namespace Kickvale

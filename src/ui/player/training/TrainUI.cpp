/*
 * Runs the training page. Clicks on the routine rows change the training manager, and the page
 * draws itself again when the matching event arrives, so changes made elsewhere show up in the
 * same way. ShowRoutines and ShowSkill read everything afresh from the manager. The note about
 * club levels and the running end date of the course are tweens, which are killed before new ones
 * take their place.
 */
#include "ui/player/training/TrainUI.h"

#include "data/common/GlobalizationResource.h"
#include "data/common/StringUtil.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/TrainConfig.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/training/UserTrainManager.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/Transparency.h"
#include "world/IPlayer.h"

namespace Kickvale {

namespace {

UserTrainManager& Training() { return *User::Instance().TrainManager; }

const ScreenEntry<TrainUI> entry{ScreenIds::TrainUI,
                                 [] { // without any training
                                     Training().ClearRoutineTrainLevel();
                                     return engine::NoProperties();
                                 },
                                 [] { // with every kind of training
                                     // Seven levels over four trainings: two for 1, three for 3,
                                     // and one each for 5 and 6.
                                     for (int routine : {1, 1, 3, 3, 3, 5, 6}) Training().AddRoutineTrainLevel(routine);
                                     User::Instance().AddAbilityExp(User::Instance().GetAbilitys().front(), 100'000,
                                                                    false);
                                     // Tries the skills in order until one has begun. Whether a
                                     // course runs is asked before each try, so the rest are
                                     // passed over.
                                     for (const SkillTrain* skill : Training().GetSortedSkills())
                                         if (!Training().GetTrainingSkill()) Training().BeginSkill(skill->Id);
                                     Training().PowerPT = 2;
                                     Training().SkillPT = 6;
                                     return engine::NoProperties();
                                 }};

const std::vector<RoutineTrainConfig>& Routines() { return ConfigList<RoutineTrainConfigTable>(); }

std::string AbilitiesOf(const RoutineTrainConfig& routine) {
    std::vector<std::string> names;
    for (int ability : routine.GetAbilitys())
        if (User::Instance().AbilityManager->GetAbility(ability)) names.push_back(AbilityMin{ability}.GetName());
    return StringUtil::List(names);
}

// The picture of the first ability that the training raises.
std::string PictureOf(const RoutineTrainConfig& routine) {
    // The order of the training's abilities decides, not that of the skills. An ability without a
    // skill of its own is passed over, and if none has one, the path is empty.
    for (int ability : routine.GetAbilitys())
        for (const SkillTrainConfig& skill : ConfigList<SkillTrainConfigTable>())
            if (skill.abilitys == ability) return std::string(ResPath::SKILL_ICON) + skill.icon;
    return {};
}

} // namespace

TrainUI::TrainUI() {
    skillBtn.OnClick([] { EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SkillTrainUI); });
    speedupBtn.OnClick([] { EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SkillSpeedUpUI); });

    Listen(EventConfig::AddRoutineTrain, [this](const EventArgs& args) { RoutineChanged(args.Get<int>(0)); });
    Listen(EventConfig::DelRoutineTrain, [this](const EventArgs& args) { RoutineChanged(args.Get<int>(0)); });
    Listen(EventConfig::SkillTrain, [this] { ShowSkill(); });
    Listen(EventConfig::SkillSpeedUpComplete, [this] { ShowSkill(); });
    // This event brings the old and the new end, so the date can run from one to the other. The
    // two events above just show the present state.
    Listen(EventConfig::SkillSpeedUp,
           [this](const EventArgs& args) { RollBackEnd(args.Get<int64_t>(0), args.Get<int64_t>(1)); });
    // Any type but POWER refreshes the trainer for technique.
    Listen(EventConfig::PTTrain, [this](const EventArgs& args) {
        (args.Get<int>(0) == PTType::POWER ? powerTrainer : techTrainer).Refresh();
    });
}

void TrainUI::OnPropertiesSet() {
    Training().ChangeRedPointNotice(false);
    tipsUI.SetActive(false);
    ShowRoutines();
    ShowSkill();
    powerTrainer.Refresh();
    techTrainer.Refresh();
}

void TrainUI::ShowRoutines() {
    bool hasClub = User::Instance().ClubManager->Club;
    // With 0 points canAdd is false in each row, so a footballer without a club cannot add levels
    // here.
    int points = hasClub ? Training().RoutineTrainPoint : 0; // his next club gives them anew
    Set("hasClub", hasClub);
    userPointText.SetText(points);
    userPointText.Set("total", GameConst::ROUTINE_TRAIN_POINT_MAX);
    std::vector<RoutineLine> lines;
    for (const RoutineTrainConfig& row : Routines()) {
        const RoutineTrain* routine = Training().GetRoutineTrain(row.id);
        if (!routine) continue;
        bool canAdd = points > 0 && routine->GetLevel() < GameConst::ROUTINE_TRAIN_LEVEL_MAX;
        // The actions keep the id by value, since they run long after this loop has ended. They do
        // not redraw the page themselves; RoutineChanged does it.
        lines.push_back({row.name(), PictureOf(row), AbilitiesOf(row), routine->ClubAddLevel, routine->UserAddLevel,
                         canAdd, [id = row.id] { Training().AddRoutineTrainLevel(id); },
                         [this, id = row.id] { Remove(id); }});
    }
    container.SetData(lines);
}

void TrainUI::RoutineChanged(int id) {
    AudioManager::Instance().PlaySound(SoundId::TRAINNING_CLICK);
    ShowRoutines();
    // Comes after ShowRoutines, which sets the rows anew, so that the flash falls on the row with
    // its new level.
    if (TrainItem* row = FindRoutine(id)) row->Flash(Training().GetRoutineTrain(id)->GetLevel());
}

TrainItem* TrainUI::FindRoutine(int id) {
    size_t index = size_t(std::ranges::find(Routines(), id, &RoutineTrainConfig::id) - Routines().begin());
    // An id that is not in the table gives the size of the table as index, which ends in null.
    return index < container.Count() ? &container[index] : nullptr;
}

// Takes away a level that the player has added. The club's own levels stay, and a note says so.
void TrainUI::Remove(int id) {
    // Nothing is left to do here after a success, because the DelRoutineTrain event redraws the
    // rows.
    if (Training().DelRoutineTrainLevel(id)) return;
    AudioManager::Instance().PlaySound(SoundId::INVALID_CLICK);
    // At level 0 there is nothing to take away, and the sound is enough. At a higher level, what
    // is left is the club's, and the note below explains it.
    if (Training().GetRoutineTrain(id)->GetLevel() == 0) return;
    // Without this, the pause of an earlier note would hide the new one too soon.
    _tip.Kill();
    tipsUI.SetText(Lang::Get(LangID::ClubAnPaiCanNotChange));
    tipsUI.SetActive(true);
    // Moves the note to the height of the row that was clicked, and keeps its place from left to
    // right.
    if (const TrainItem* row = FindRoutine(id)) tipsUI.MoveTo({tipsUI.Center().x, row->Center().y});
    _tip = Motion(tipsUI).Pause(1).Call([this] { tipsUI.SetActive(false); }).Play();
}

void TrainUI::ShowSkill() {
    // A date that still runs would overwrite the end of the course shown now.
    _end.Kill();
    const SkillTrain* skill = Training().GetTrainingSkill();
    // A course whose skill is not in the table is treated like no course, so the row can be used
    // below without another check.
    const auto* row = skill ? FindConfig<SkillTrainConfigTable>(skill->Id) : nullptr;
    trainingGo.SetActive(row);
    idleGo.SetActive(!row);
    speedupBtn.SetActive(row && !skill->Speedup);
    if (!row) return;
    skillIcon.SetPicture(ResPath::SKILL_ICON, row->icon);
    skillNameText.SetText(row->name());
    skillLeftTimeText.SetText(GlobalizationResource::GetDayString(skill->EndTime));
}

void TrainUI::RollBackEnd(int64_t oldEnd, int64_t newEnd) {
    // Must come first: it kills _end and writes the new date at once. The count then starts again
    // from the old date, takes 1.5 seconds and lets the text twinkle at the end.
    ShowSkill();
    auto show = [this](double time) { skillLeftTimeText.SetText(GlobalizationResource::GetDayString(int64_t(time))); };
    _end = Count(skillLeftTimeText, double(oldEnd), double(newEnd), 1.5, show)
               .Call([this] { UIVFX::TwinkleFX::DoTwinkle(skillLeftTimeText); })
               .Play();
}

} // namespace Kickvale

/*
 * Gives the footballer what his trainings bring as time passes, and carries out the player's
 * choices about them. OnTimeChange drives a turn through routines, courses and trainers to the red
 * point, which looks at what the others left. A routine's level has two sources, the points that
 * the player spends and the grounds of the club, and GiveRoutineTrainExp turns it into experience
 * and lost HP. The offer at four in the morning starts in TriggerLosAngeles4am and is then taken
 * or cancelled. LoadData and PackData move the state from and to the save.
 */
#include "player/training/UserTrainManager.h"

#include "career/achievements/AchievementManager.h"
#include "career/inbox/InboxMessages.h"
#include "career/turn/Calendar.h"
#include "data/constants/EventConfig.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "data/tables/TrainConfig.h"
#include "engine/Number.h"
#include "framework/CopyRecord.h"
#include "framework/EventManager.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserBattleManager.h"
#include "player/person/UserModel.h"

#include <algorithm>

namespace Kickvale {

using engine::ToInt;
using Tavo::EventManager;

namespace {

User& Me() { return User::Instance(); }

// Whether he was injured in the match that ended the turn: he has trained before it.
bool WasHurtToday() {
    const PlayerBattle* battle = Me().BattleManager->CurBattle.get();
    const BattlePlayer* player = battle ? battle->GetUserPlayer() : nullptr;
    return player && player->hurt;
}

} // namespace

UserTrainManager::UserTrainManager() : PersonalTrainers(User::Instance()) {
    // Every routine of the table gets its entry here; LoadData and the level methods only look
    // entries up and add none.
    for (const RoutineTrainConfig& row : ConfigList<RoutineTrainConfigTable>()) _routines[row.id].Id = row.id;
}

void UserTrainManager::OnTimeChange(int days, int) {
    // The experience comes before CheckPTBuff, so it is worked out with the trainer's bonus as it
    // stood until then. The red point comes last, because a course that has just ended may let
    // another begin.
    GiveRoutineTrainExp(days);
    CheckSkillComplete(days);
    CheckPTBuff();
    CheckRedPoint();
}

int UserTrainManager::GetUsefulPoints() const {
    // The points themselves are kept; they merely count as 0 without a club or once the last match
    // is played.
    return Me().ClubManager->Club && !_user.Days().HasPlayedLastMatch() ? RoutineTrainPoint : 0;
}

bool UserTrainManager::AddRoutineTrainLevel(int id) {
    RoutineTrain* routine = Tavo::Find(_routines, id);
    // The limit is tested on the routine's whole level, while only the player's own part is
    // raised.
    if (RoutineTrainPoint <= 0 || !routine || routine->GetLevel() >= GameConst::ROUTINE_TRAIN_LEVEL_MAX) return false;
    ++routine->UserAddLevel;
    --RoutineTrainPoint;
    EventManager::Dispatch(EventConfig::AddRoutineTrain, id);
    _user.SaveData();
    return true;
}

bool UserTrainManager::DelRoutineTrainLevel(int id) {
    RoutineTrain* routine = Tavo::Find(_routines, id);
    // Only levels that the player added can be taken back; those from the club are left alone.
    if (!routine || routine->UserAddLevel < 1) return false;
    --routine->UserAddLevel;
    RoutineTrainPoint = std::min(RoutineTrainPoint + 1, GameConst::ROUTINE_TRAIN_POINT_MAX);
    EventManager::Dispatch(EventConfig::DelRoutineTrain, id);
    _user.SaveData();
    return true;
}

void UserTrainManager::ClearRoutineTrainLevel() {
    RoutineTrainPoint = GameConst::ROUTINE_TRAIN_POINT_MAX;
    // Puts a fresh routine with nothing but its id in each place, so the club's levels go as well
    // as the player's.
    for (auto routine = _routines.begin(); routine != _routines.end(); ++routine) routine.value() = {{routine->first}};
}

void UserTrainManager::UpdateRoutineTrainClubLevel() {
    // Has to come before the new levels are set, as it wipes them too. When the club or its
    // grounds have no row, the routines stay cleared and the player has all points to spend again.
    ClearRoutineTrainLevel();
    const ClubConfig* club = FindConfig<ClubConfigTable>(Me().ClubManager->GetClubId());
    const auto* table = ConfigManger::Instance().GetTable<ClubRoutineTrainConfigTable>();
    const auto* grounds = club && table ? table->GetConfigByTypeAndPosition(club->type, Me().Model->Position) : nullptr;
    if (!grounds) return;
    for (auto [id, level] : grounds->GetRoutineTrainIdList())
        if (RoutineTrain* routine = Tavo::Find(_routines, id)) routine->ClubAddLevel = level;
}

// Gives the experience of the routine trainings, more of it at a better club. What belongs to abilities that the
// footballer lacks is spread over all others.
void UserTrainManager::GiveRoutineTrainExp(int days) {
    UserAbilityManager& abilitys = *Me().AbilityManager;
    std::vector<int> trained, levelUp;
    auto give = [&](int id, int exp) {
        if (abilitys.AddAbilityExp(id, exp, false)) levelUp.push_back(id);
    };
    int trainer = GetSkillPTBuff();
    double prestige = Me().ClubManager->GetClubPrestige();
    // The trainer's bonus raises the cost faster than the gain: a bonus of 20 gives 120 percent of
    // the experience for 132 percent of the effort.
    double gain = trainer + 100, effort = static_cast<float>(trainer) * 1.6f + 100; // percent
    double hp = 0;
    int leftOver = 0;
    for (const auto& [id, routine] : _routines) {
        const RoutineTrainConfig* config = FindConfig<RoutineTrainConfigTable>(id);
        int level = routine.GetLevel();
        if (level < 1 || !config) continue;
        // Prestige counts three times over, so half the prestige leaves an eighth of the
        // experience.
        double exp = prestige * prestige * prestige * (config->expBase * days * level) * gain / 100;
        // A routine that brings nothing costs no HP either.
        if (exp == 0) continue;
        // The cost of a week, brought down to the days of the turn at the end. Level 2 with a
        // bonus of 20 adds 2 * 0.65 * 1.32, about 1.7.
        hp += level * 0.65 * effort / 100;
        // The experience is divided among all abilities of the routine, known or not, so a missing
        // one does not enlarge the others' shares here.
        int share = ToInt(exp / static_cast<double>(config->GetAbilitys().size()));
        for (int ability : config->GetAbilitys()) {
            if (!abilitys.GetAbility(ability)) {
                leftOver += share;
                continue;
            }
            give(ability, share);
            trained.push_back(ability);
        }
    }
    if (leftOver > 0) {
        // Whole numbers: 10 left over for 4 abilities gives 2 each, and the last 2 are lost. With
        // no abilities the loop does not run, so nothing is divided by zero.
        int count = static_cast<int>(abilitys.AbilityDic.size());
        for (const auto& [id, ability] : abilitys.AbilityDic) give(id, leftOver / count);
    }
    Me().DelHP(hp * days / 7);
    bool isInjured = Me().Model->InjuredType != InjuryType::NORMAL && !WasHurtToday();
    if (!trained.empty() || !levelUp.empty()) _user.AddMessage(TrainMessage(trained, levelUp, isInjured));
}

void UserTrainManager::TriggerLosAngeles4am() {
    const Club* club = Me().ClubManager->Club;
    // IsEnd stays false for the four weeks even after the training was done, so offers don't
    // overlap.
    if (!LosAngelesTrain.IsEnd() || !club) return;
    std::vector<AbilityLosAngelesStruct> abilitys = LosAngeles4am::FindAbilitys(Me());
    if (abilitys.empty()) return;
    const LeagueConfig* league = FindConfig<LeagueConfigTable>(club->LeagueId);
    int ofAbilitys = Me().AbilityManager->GetTotalAbilityLevel() * 10;
    // Grows with the sum of all ability levels: a total of 200 gives 2000 before both prestiges
    // are applied. Without a row for the league, the amount of the last offer is kept.
    int exp = league ? ToInt(league->Prestige * ofAbilitys * club->GetPrestige()) : LosAngelesTrain.GetExp;
    LosAngelesTrain.SetTrainInfo(std::move(abilitys), exp);
    // The names come from the list that SetTrainInfo has just cut down, so the message must follow
    // it.
    _user.AddMessage(LosAngeles4amMessage(LosAngelesTrain.GetAbilitysName()));
}

void UserTrainManager::DoLosAngeles4amTrain() {
    if (!LosAngelesTrain.IsOpen()) return;
    // Closes the offer first; from here on IsOpen is false, and a second call changes nothing.
    LosAngelesTrain.BeginTrain();
    // Drawn once and kept, so the message names the ability that got the experience.
    int ability = LosAngelesTrain.GetRandAbility();
    _user.AddAbilityExp(ability, LosAngelesTrain.GetExp);
    _user.AddMessage(LosAngeles4amTrainResultMessage(ability, LosAngelesTrain.GetExp));
    AchievementManager::Instance().Check(AchievementId::LosAngeles4amTrain);
    _user.SaveData();
    EventManager::Dispatch(EventConfig::RefreshMessage);
}

void UserTrainManager::CancelLosAngeles4amTrain() {
    if (!LosAngelesTrain.IsOpen()) return;
    LosAngelesTrain.CancelTrain();
    _user.SaveData();
    EventManager::Dispatch(EventConfig::RefreshMessage);
}

void UserTrainManager::StopPT(int type) {
    PersonalTrainers::StopPT(type);
    AchievementManager::Instance().Check(AchievementId::PersonalTrainerEscape);
}

std::optional<PersonalTrainers::Terms> UserTrainManager::FindTrainer(int ptId) const {
    const PersonalTrainerConfig* row = FindConfig<PersonalTrainerConfigTable>(ptId);
    return row ? std::optional(Terms{row->type, row->ratio, row->weekCost}) : std::nullopt;
}

std::string UserTrainManager::GetTitle(int type) const {
    return Lang::Get(type == PTType::SKILL ? LangID::UISkillTrainer : LangID::UIPowerTrainer);
}

void UserTrainManager::ChangeRedPointNotice(bool flag) {
    // Without this test each turn would save and redraw the red point, even when nothing changed.
    if (RedPointNotice == flag) return;
    RedPointNotice = flag;
    _user.SaveData();
    EventManager::Dispatch(EventConfig::MainUIRedPoint);
}

void UserTrainManager::CheckRedPoint() {
    // An existing notice is not taken away here when no choice is left; before the last match this
    // only turns it on.
    if (_user.Days().HasPlayedLastMatch()) ChangeRedPointNotice(false);
    else if (HasChoice()) ChangeRedPointNotice(true);
}

bool UserTrainManager::HasChoice() const {
    constexpr int FirstPowerPT = 1, FirstSkillPT = 4;
    auto canHire = [&](int present, int ptId) {
        std::optional<Terms> terms = FindTrainer(ptId);
        // A trainer counts as a choice while the place is empty, his row exists and the money
        // covers his first week.
        return present == 0 && terms && _user.GetMoney() >= terms->weekCost;
    };
    return GetUsefulPoints() >= 1 || CanBeginSkill() || canHire(PowerPT, FirstPowerPT) ||
           canHire(SkillPT, FirstSkillPT);
}

namespace {

// What is saved as it is, beside its place in the record.
void ForEachField(auto& own, auto& saved, const auto& copy) {
    // One list serves both directions, as the caller passes the copying function. A plain field
    // added here is thus both loaded and saved.
    copy(own.RoutineTrainPoint, saved.RoutineTrainPoint);
    copy(own.SkillPT, saved.SkillPT);
    copy(own.SkillPTSettleTime, saved.SkillPTSettleTime);
    copy(own.PowerPT, saved.PowerPT);
    copy(own.PowerPTSettleTime, saved.PowerPTSettleTime);
    copy(own.RedPointNotice, saved.RedPointNotice);
}

} // namespace

// Trainings that the tables no longer have, or that are not for the footballer's position, are dropped.
void UserTrainManager::LoadData(const std::optional<TrainSaveData>& data) {
    // Must come first, as the saved courses below are only copied into entries that it made; the
    // position has to be known by then. Without a save, these fresh courses are all there is.
    InitSkill();
    if (!data) return;
    ForEachField(*this, *data, Tavo::FromRecord);
    for (const auto& [id, saved] : data->Skills)
        if (SkillTrain* skill = Tavo::Find(_skills, id)) *skill = saved;
    for (const auto& [id, saved] : data->Routines)
        if (RoutineTrain* routine = Tavo::Find(_routines, id)) *routine = {saved};
    LosAngelesTrain = {data->LosAngelesTrain};
}

TrainSaveData UserTrainManager::PackData() const {
    TrainSaveData data;
    ForEachField(*this, data, Tavo::ToRecord);
    for (const auto& [id, routine] : _routines) data.Routines[id] = routine;
    // Courses that were never begun are left out, since InitSkill makes their entries again on
    // loading.
    for (const auto& [id, skill] : _skills)
        if (skill.State != UserSkillState::UNTRAINED) data.Skills[id] = skill;
    data.LosAngelesTrain = LosAngelesTrain;
    return data;
}

} // namespace Kickvale

#pragma once

#include "career/club/ClubRelation.h"
#include "career/training/PersonalTrainers.h"
#include "competitions/LeagueManagerBase.h"
#include "data/common/StringUtil.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/ThingBase.h"
#include "persistence/records/Contract.h"
#include "ui/modes/AbilityLine.h"
#include "ui/modes/CareerEnd.h"
#include "ui/modes/CareerFacts.h"
#include "ui/modes/PlayMode.h"
#include "ui/modes/SaveSlots.h"
#include "ui/modes/SquadCondition.h"

#include <array>
#include <vector>

namespace Kickvale {

class BattleBase;
class Calendar;
class Inbox;
struct ClubTargetConfig;

// What screens ask about a career. "He" is the footballer or coach who is played.
class CareerMode : public PlayMode {
public:
    static const CareerMode& Current();

    std::string Engraving(int honour) const override;
    std::string SeasonDates() const override;

    // The career's texts and pictures.
    struct Words {
        LangID noClub, noRise, noMove; // without a club: his title, and why he cannot ask for more pay or a transfer
        LangID stamina;                // his own, where it rises or falls
        LangID noTarget;               // when the club has no season target
        LangID powerTrainer, skillTrainer, noPowerTrainer, noSkillTrainer;
        bool skillIsTactics = false;                  // what his skill trainer improves; otherwise his experience
        LangID atTraining, meeting;                   // the words before the season target is told
        std::string_view speaker;                     // who tells the target; empty: the club's coach
        std::string_view targetReached, targetMissed; // pictures for the end of the season
        std::string_view restNotice, restList;        // the notice that a summer is over; the list of them
        std::string_view summary;                     // the screen of his whole record
        std::array<std::string, 6> (*axes)();         // of his radar
        int firstHelp;                                // the help texts on his abilities have the ids after this one
    };
    const Words words;
    LangID NoClubNotice(LangID usual) const; // `usual`, or that his career is over and no club signs him any more

    // The career's world.
    virtual const LeagueManagerBase& World() const = 0;
    virtual FootballerText FindFootballer(int id) const = 0;                            // no name when there is none
    virtual std::optional<SquadCondition> ConditionOf(const IPlayer& player) const = 0; // of men whom he coaches
    virtual std::string WinnerOf(int id) const = 0; // of the world's award: a footballer, or a coach
    virtual Calendar& Days() const = 0;
    virtual BattleBase* Match() const = 0;             // of the last turn; null when there was none
    virtual bool IsMatchOpen() const { return false; } // it is not over, though he may have left that club
    virtual Inbox& Mail() const = 0;

    // His clubs, their offers and their targets.
    virtual ClubRelation& Clubs() const = 0;
    virtual const ClubTargetConfig* FindTarget(int id) const = 0;
    virtual void OpenContract(const Contract& offer, std::string_view entry) const = 0; // `entry`: screen to go back to
    virtual void OnSigned(int clubId) const = 0;                                        // once he has signed there
    virtual Standing StrengthOf(const ClubBase&) const { return {}; }                   // in its division
    virtual Form GetForm() const = 0;

    // His place on the pitch, abilities, and who trains them.
    virtual int Position() const = 0;                       // a coach's is that of his time as a footballer
    virtual std::vector<AbilityLine> Abilities() const = 0; // those that he can improve
    virtual std::string AbilityName(int id) const = 0;
    virtual int ExpBetween(int fromLevel, int toLevel) const = 0;
    virtual PersonalTrainers& Trainers() const = 0;
    virtual std::vector<TrainerLine> TrainersOf(int type) const = 0; // PTType
    virtual TrainerLine FindTrainer(int id) const = 0;               // an id of 0 when there is none

    // All honours, won or not. This also removes the red point for new ones.
    virtual std::vector<HonorGain> TakeHonours() const = 0;

    // The event that waits for an answer; it has no answers when there is none.
    virtual CareerEvent GetEvent() const = 0;
    virtual void Answer(int id) const = 0;

    // The career's save slots, and its end.
    bool HasBegun() const override { return Slots().LastPlayed() != 0; }
    virtual const SaveSlots& Slots() const = 0;
    virtual CareerEnd End() const = 0;
    virtual void ComeBackAsCoach() const {} // a retired footballer leaves his career, and begins the other one

protected:
    CareerMode(int type, const Screens& screens, const Words& words) : PlayMode(type, screens), words(words) {}
    ~CareerMode() = default;

    // Helpers for the classes and tables that each career has of its own.
    static std::vector<HonorGain> HonoursOf(auto& manager) {
        manager.ChangeRedPointNotice(false);
        std::vector<HonorGain> honours;
        for (const auto& row : manager.GetAllHonor())
            honours.push_back({*HonorOf(&row), row.Type, manager.GetGainCount(row), manager.CheckGain(row)});
        return honours;
    }
    static FootballerText TextOf(const auto* player) {
        if (!player) return {};
        return {player->Name(), player->GetClubName(), player->Club ? player->Club->Icon : std::string()};
    }
    static std::string PriceOf(const ThingList& costs) {
        std::vector<std::string> texts;
        for (const auto& cost : costs) texts.push_back(cost->GetPriceText());
        std::erase(texts, "");
        return StringUtil::List(texts);
    }
    template <class Table>
    static CareerEvent EventOf(const auto* event) {
        const auto* row = event ? FindConfig<Table>(event->ConfigId) : nullptr;
        if (!row) return {};
        CareerEvent shown{row->Name(), row->Desc(), row->Icon, {}};
        for (const auto* choice : event->GetChooseList())
            shown.answers.push_back({choice->id, choice->desc(), PriceOf(choice->GetCostList()), choice->CanPay()});
        return shown;
    }
};

} // namespace Kickvale

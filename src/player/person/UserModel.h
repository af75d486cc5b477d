#pragma once

#include "competitions/CompetitionPort.h"
#include "data/constants/Vocabulary.h"
#include "persistence/records/PersonState.h"
#include "persistence/records/UserSaveData.h"
#include "world/IPlayer.h"

#include <array>
#include <string>
#include <vector>

namespace Kickvale {

// The user's footballer: who he is, what he has, and how clubs and matches see him.
class UserModel : public IPlayer, public PersonState {
public:
    // Name, origin and position.
    int Id = 0;
    std::string SourceName; // of the first footballer of this line
    std::string Icon;       // the number of the portrait
    int Position = 0;
    int64_t Birthday = 0, CreateTime = 0; // CreateTime in real time
    int Reborn = 0;                       // generations before this footballer
    void SetName(std::string name) { _name = std::move(name); }

    // The country, and its national team.
    int Country() const { return _country; }
    void SetCountry(int country);
    int NationTeamId = -1; // -1: it has none
    int NationNum = 0;     // shirt number there; 0 when not called up

    // What a coach does not have.
    int Fans = 0, Prestige = 0;
    int Salary = 0; // a week, by contract
    void AddFans(int addon);
    void DelFans(int delon);

    // Injury.
    int InjuredType = InjuryType::NORMAL;
    int64_t InjuredEndTime = 0;
    int TreatedType = 0;       // TreatmentType, 0 for none
    bool IsTreatedEnd = false; // the user has refused treatment
    void SetHurt();
    void GiveUPTreatment();
    void InjuredRecovery();

    // Yellow cards since the last ban, and matches to miss, by competition.
    int YellowCard = 0, RedCardBanCount = 0;
    int CLYellowCard = 0, CLRedCardBanCount = 0;
    int WCLYellowCard = 0, WCLRedCardBanCount = 0;
    void SetYellowCard(int battleType, int count);
    int GetBanCount(int battleType) const;
    bool BeBan(int battleType) const { return GetBanCount(battleType) > 0; }
    void ClearBanState(int battleType);

    // What the rankings show.
    UserCupRecord CLRecord, WCLRecord;
    std::string CLPlayerName, WCLPlayerName, ChinesePlayerName;
    int IsUploadWorldCup = 0; // 1: the service has the last world cup's record

    // The age by the calendar of the career, and the share of the abilities that it leaves.
    int GetAge() const;
    double GetAgeDiscount() const;
    int GetAgeMaxAttribute(int type) const;

    // Attributes (AttributeType) follow from the abilities. The chart shows these.
    static constexpr std::array ChartAttributes = {AttributeType::Speed, AttributeType::Power, AttributeType::Technique,
                                                   AttributeType::Def,   AttributeType::Atk,   AttributeType::Strength};
    int GetAbilityAttribute(int type, bool inBattle) const;
    float GetAttributePercent(int type) const; // of the best at this age
    int GetAtk() const { return GetAbilityAttribute(AttributeType::Atk, false); }
    int GetDef() const { return GetAbilityAttribute(AttributeType::Def, false); }
    int GetSpeed() const { return GetAbilityAttribute(AttributeType::Speed, false); }
    int GetPower() const { return GetAbilityAttribute(AttributeType::Power, false); }
    int GetStrength() const { return GetAbilityAttribute(AttributeType::Strength, false); }
    int GetTechnique() const { return GetAbilityAttribute(AttributeType::Technique, false); }
    int GetPositionType() const;
    int GetBattleHPSpend() const;

    // From IPlayer.
    int GetID() const override { return Id; }
    std::string Name() const override { return _name; }
    int Num() const override;
    int GetPositionId() const override { return Position; }
    int GetBattleAtk() const override { return GetAbilityAttribute(AttributeType::Atk, true); }
    int GetBattleDef() const override { return GetAbilityAttribute(AttributeType::Def, true); }
    int GetBattleAtkAndDef() const override { return GetAbilityAttribute(AttributeType::Atk_And_Def, true); }
    int GetAtkAndDef() const override { return GetAbilityAttribute(AttributeType::Atk_And_Def, false); }
    int GetAbilityLevel(int abilityId) const override;
    std::vector<AbilityMin> GetAbilitysByPosition(int positionId) const override;
    int CanPlay(int battleType) const override;
    static constexpr int GoodFeelingToPlay = 84; // a club that likes the footballer no more than this may leave him out
    void BattleSummary(int battleType, int resultType, const PlayerShow& show) override;
    void ClearClub() override;

    void LoadData(const UserSaveData& data);
    void PackData(UserSaveData& data) const; // the fields of this class

private:
    void CheckPrestige();

    std::string _name;
    int _country = 0;
};

} // namespace Kickvale

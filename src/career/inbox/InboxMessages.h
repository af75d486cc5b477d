#pragma once

#include "persistence/records/Contract.h"
#include "persistence/records/PlayerDeal.h"
#include "world/UserMessage.h"

#include <functional>
#include <string>
#include <vector>

namespace Kickvale {

// What a career tells the user in his inbox. News of matches and competitions are written where they happen. A message
// without a text is dropped.

// Contracts, in both careers.
UserMessage ContractMessage(const Contract& c);
UserMessage RefuseRenewMessage(int clubId);
UserMessage AgreeContractMessage(int type, const std::string& clubName, int rank, const std::string& userName);

// The footballer's body.
UserMessage HpNotEnoughMessage();
UserMessage TreatmentMessage(int type, int64_t time); // TreatmentType, and how long it takes
UserMessage InjuredRecoveryMessage(int reason);
UserMessage MedicineMessage(int count); // matches for which the potion still lasts

// Trainings.
UserMessage TrainMessage(const std::vector<int>& abilitys, const std::vector<int>& levelUpAbilitys,
                         bool isInjured = false);
UserMessage StopPTMessage(const std::string& name);
UserMessage LosAngeles4amMessage(const std::string& abilitys); // names of the abilities that can be trained
UserMessage LosAngeles4amTrainResultMessage(int id, int addon);

// Life.
UserMessage UserGameEventMessage(const std::string& message);
UserMessage PlayerRetireMessage();

// The coach and his board.
UserMessage ClassOverMessage(LangID lanId);
UserMessage CoachBlacklistMessage(const std::string& clubName);
UserMessage MakeTroubleFireMessage(const std::string& clubName);

// The coach, his tactics and his squad. `resultType` is 1 for a win, 0 for a draw and -1 for a defeat.
UserMessage BattleTacticsMessage(int type, int resultType, int tacticsId, const std::string& coachName);
UserMessage BattleTacticsFormationMessage();
UserMessage CollectiveTalkMessage(int resultType);
UserMessage CollectiveTalkResultMessage();
UserMessage ClubBattlePlayerShowMessage(double aveScore, int resultType);
UserMessage LockerRoomRiotResultMessage();
UserMessage FormationUpgrade(int formationId, int level);
UserMessage NewPlayerComeMessage(const std::string& name);
UserMessage ClubSellSuccessMessage(const std::vector<PlayerDeal>& list,
                                   const std::function<std::string(int playerId)>& getName); // empty: unknown

// News of the world.
constexpr int64_t NewsLifetime = 4 * GameConst::DAY; // of the table's news, and of all news from a save
UserMessage ConfigWorldMessage(const std::string& configmsg);
UserMessage WorldHonorMessage(int honorId, int playerId);

} // namespace Kickvale

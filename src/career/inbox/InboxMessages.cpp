/*
 * Turns events of a career into ready messages: a function picks a text, often drawn from a group,
 * fills names and numbers into its placeholders and gives it the MessageType that the inbox goes
 * by. Nothing is stored here; the caller hands the result to an inbox, whose AddMessage drops it
 * if it has no text. Unknown results, treatments and reasons end that way, with LangID::Null
 * instead of an error. An id passed along with the text lets Inbox find the contract or club
 * later.
 */
#include "career/inbox/InboxMessages.h"

#include "competitions/NpcPlayerManager.h"
#include "data/common/GlobalizationResource.h"
#include "data/common/StringUtil.h"
#include "data/common/TimeStamp.h"
#include "data/common/Wordings.h"
#include "data/common/XShake.h"
#include "data/constants/LangID.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ClubConfig.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/HonorConfig.h"
#include "data/tables/MessageConfig.h"
#include "persistence/Ports.h"
#include "persistence/RecordManager.h"
#include "world/CareerPort.h"

namespace Kickvale {

namespace {

// The average must be above this: 8 gets the good text, 8.1 the excellent one.
constexpr double ExcellentScore = 8;

// Up to `count` of the abilities, each once.
std::string GetNameListString(const std::vector<int>& abilitys, int count) {
    std::vector<int> distinct;
    XShakeBucket<std::string> names;
    // Repeats are dropped before the draw: for {3, 5, 3} the bucket gets two names, so no ability
    // can be listed twice.
    for (int id : abilitys) {
        if (std::ranges::find(distinct, id) != distinct.end()) continue;
        distinct.push_back(id);
        names.AddItem(1, AbilityMin{id}.GetName());
    }
    return StringUtil::List(names.GetN(count));
}

// Returns the text for a win, a draw or a defeat. Their ids follow each other in this order.
LangID ForResult(LangID win, int resultType) {
    // Another value would shift the id onto an unrelated text, so it gets none.
    if (resultType < -1 || resultType > 1) return LangID::Null;
    // 1 gives the id of the win itself, 0 the next one and -1 the one after that, so each win text
    // needs its draw and defeat right behind it in LangID.
    return static_cast<LangID>(static_cast<int>(win) + 1 - resultType);
}

} // namespace

UserMessage ContractMessage(const Contract& c) {
    const ClubConfig* club = FindConfig<ClubConfigTable>(c.ClubId);
    if (!club) return {};
    // The contract's id goes along so that Inbox::GetContract can find the offer, whose state the
    // message then shows.
    return UserMessage::Make(MessageType::CONTRACT,
                             Lang::Get(static_cast<LangID>(c.langID), {{"ClubName", club->name()}}), c.Id);
}

UserMessage RefuseRenewMessage(int clubId) {
    // The club's id serves Inbox::GetIcon, which shows the icon of that club.
    return UserMessage::Make(MessageType::REFUSE_RENEW, Lang::Get(LangID::RefuseRenewMessage), clubId);
}

UserMessage AgreeContractMessage(int type, const std::string& clubName, int rank, const std::string& userName) {
    using Trigger = ContractMessageTriggerType;
    const UserPort* user = UserPort::Find();
    // Without a user port the user counts as a footballer. For a coach who renews, player is false
    // and renewal true, which gives COACH_RENEW_CONTRACT.
    bool player = !user || user->IsFootballer(), renewal = type == ContractType::RENEWAL;
    int trigger = player ? (renewal ? Trigger::RENEW_CONTRACT : Trigger::AGREE_CONTRACT)
                         : (renewal ? Trigger::COACH_RENEW_CONTRACT : Trigger::COACH_AGREE_CONTRACT);
    const auto* table = ConfigManger::Instance().GetTable<ContractMessageConfigTable>();
    const ContractMessageConfig* row = table ? table->GetRandConfig(trigger, rank) : nullptr;
    // The user's name goes in under two keys, so a text may use either.
    return UserMessage::Make(MessageType::AGREE_CONTRACT, row ? row->Lang() : std::string(),
                             {{"club", clubName}, {"name", userName}, {"coach", userName}});
}

UserMessage HpNotEnoughMessage() {
    return UserMessage::Make(
        MessageType::HP_NOT_ENOUGH,
        UserMessage::OneOf({LangID::HpNotEnoughMessage1, LangID::HpNotEnoughMessage2, LangID::HpNotEnoughMessage3,
                            LangID::HpNotEnoughMessage4, LangID::HpNotEnoughMessage5}));
}

UserMessage TreatmentMessage(int type, int64_t time) {
    // Only these two treatments have a text; another type gets LangID::Null.
    LangID text = type == TreatmentType::CONSERVATIVE ? LangID::ConservativeTreatmentMessage
                  : type == TreatmentType::GIVE_UP    ? LangID::GiveUpTreatmentMessage
                                                      : LangID::Null;
    return UserMessage::Make(MessageType::TREATMENT, text,
                             {{"Time", TimeStamp::GetWeekString(std::max<int64_t>(time, 0))}});
}

UserMessage InjuredRecoveryMessage(int reason) {
    // Operation and conservative treatment draw from the same texts, while a natural recovery and
    // one by diamond have one fixed text each.
    LangID text = reason == Reason::RECOVERY_NATURAL   ? LangID::RecoveryNaturalMessage
                  : reason == Reason::RECOVERY_DIAMOND ? LangID::OperationTreatmentMessage
                  : reason == Reason::RECOVERY_OPERATION || reason == Reason::RECOVERY_CONSERVATIVE
                      ? TreatmentOverWordings.Draw()
                      : LangID::Null;
    return UserMessage::Make(MessageType::INJURED_RECOVERY, text);
}

UserMessage MedicineMessage(int count) {
    // Only the counts 1, 2 and 3 have texts. A count of 0 or 4 gets LangID::Null.
    LangID text = count == 1   ? UserMessage::OneOf(LangID::MedicineMessage1_1)
                  : count == 2 ? UserMessage::OneOf(LangID::MedicineMessage2_1)
                  : count == 3 ? UserMessage::OneOf(LangID::MedicineMessage3_1)
                               : LangID::Null;
    return UserMessage::Make(MessageType::MEDICINE_MESSAGE, text);
}

UserMessage TrainMessage(const std::vector<int>& abilitys, const std::vector<int>& levelUpAbilitys, bool isInjured) {
    // Without a new level the message names up to three trained abilities, otherwise up to two
    // that rose. An injury changes only the second kind.
    if (levelUpAbilitys.empty())
        return UserMessage::Make(MessageType::TRAIN, TrainNotLevelUpWordings.Draw(),
                                 {{"abilitys", GetNameListString(abilitys, 3)}});
    return UserMessage::Make(MessageType::TRAIN, isInjured ? LangID::TrainInjuredMessage : TrainLevelUpWordings.Draw(),
                             {{"abilitys", GetNameListString(levelUpAbilitys, 2)}});
}

UserMessage StopPTMessage(const std::string& name) {
    return UserMessage::Make(MessageType::STOP_PT, TrainerGoneWordings.Draw(), {{"PTName", name}});
}

UserMessage LosAngeles4amMessage(const std::string& abilitys) {
    // This is the question, which CheckRemoveMessage keeps while it is open. The result below has
    // a type of its own and lapses when its time is up.
    return UserMessage::Make(MessageType::LOS_ANGELES_4AM, LangID::LosAngeles4amTrainQuestion,
                             {{"Abilitys", abilitys}});
}

UserMessage LosAngeles4amTrainResultMessage(int id, int addon) {
    // Built in two steps: the gain is put into the text for experience, and that whole phrase
    // fills GetExp in the result.
    std::string experience = Lang::Get(LangID::EXP, {{"Gain", StringUtil::Grouped(addon)}});
    return UserMessage::Make(MessageType::LOS_ANGELES_4AM_TRAIN, LangID::LosAngeles4amTrainResult,
                             {{"Ability", AbilityMin{id}.GetName()}, {"GetExp", experience}});
}

UserMessage UserGameEventMessage(const std::string& message) {
    return UserMessage::Make(MessageType::USER_GAME_EVENT, message);
}

UserMessage PlayerRetireMessage() {
    bool coachesAlready = RecordManager::Instance().GetLastPlayedCoachId() != 0;
    return UserMessage::Make(MessageType::PLAYER_RETIRE,
                             coachesAlready ? LangID::PlayerRetireMessage : LangID::PlayerRetireFirstMessage);
}

UserMessage ClassOverMessage(LangID lanId) { return UserMessage::Make(MessageType::COACH_FIRE, lanId); }

UserMessage CoachBlacklistMessage(const std::string& clubName) {
    return UserMessage::Make(MessageType::COACH_BLACKLIST, UserMessage::OneOf(LangID::CoachBlacklistMessage1),
                             {{"ClubName", clubName}});
}

UserMessage MakeTroubleFireMessage(const std::string& clubName) {
    return UserMessage::Make(MessageType::MAKE_TROUBLE_FIRE, LangID::MakeTroubleFireMessage, {{"ClubName", clubName}});
}

UserMessage BattleTacticsMessage(int type, int resultType, int tacticsId, const std::string& coachName) {
    // An unknown id leaves only the name of the tactics empty; the message is still made.
    const CoachTacticsConfig* tactics = FindConfig<CoachTacticsConfigTable>(tacticsId);
    using enum LangID;
    // The variant is drawn first and ForResult then shifts it, so draws and defeats vary too. If
    // BattleTacticsRestraintWinMessage2 is drawn and resultType is -1, the text is the one two ids
    // after it. Any type but Restrained uses the second group.
    LangID win = type == BattleTacticsRestraintType::Restrained
                     ? UserMessage::OneOf({BattleTacticsRestrainedWinMessage, BattleTacticsRestrainedWinMessage2})
                     : UserMessage::OneOf({BattleTacticsRestraintWinMessage, BattleTacticsRestraintWinMessage2,
                                           BattleTacticsRestraintWinMessage3, BattleTacticsRestraintWinMessage4,
                                           BattleTacticsRestraintWinMessage5, BattleTacticsRestraintWinMessage6});
    return UserMessage::Make(MessageType::BATTLE_TACTICS_MESSAGE, ForResult(win, resultType),
                             {{"TacticsName", tactics ? tactics->name() : ""}, {"CoachName", coachName}});
}

UserMessage BattleTacticsFormationMessage() {
    return UserMessage::Make(MessageType::BATTLE_TACTICS_FORMATION_MESSAGE, LangID::BattleTacticsFormationMessage);
}

UserMessage CollectiveTalkMessage(int resultType) {
    using enum LangID;
    LangID win = UserMessage::OneOf({ClubBattlePlayerBadWin, ClubBattlePlayerBadWin2, ClubBattlePlayerBadWin3});
    return UserMessage::Make(MessageType::COLLECTIVE_TALK, ForResult(win, resultType));
}

UserMessage CollectiveTalkResultMessage() {
    // Not COLLECTIVE_TALK: the inbox holds on to the newest open message of that type, while this
    // report lapses with its time.
    return UserMessage::Make(MessageType::COLLECTIVE_TALK_RESULT, TalkHeldWordings.Draw());
}

UserMessage ClubBattlePlayerShowMessage(double aveScore, int resultType) {
    LangID win = aveScore > ExcellentScore ? LangID::ClubBattlePlayerExcellentWin : LangID::ClubBattlePlayerGoodWin;
    return UserMessage::Make(MessageType::CLUB_BATTLE_PLAYER_SHOW, ForResult(win, resultType));
}

UserMessage LockerRoomRiotResultMessage() {
    return UserMessage::Make(MessageType::LOCKER_ROOM_RIOT_RESULT, UnrestSettledWordings.Draw());
}

UserMessage FormationUpgrade(int formationId, int level) {
    TextMap values;
    if (const CoachFormationConfig* formation = FindConfig<CoachFormationConfigTable>(formationId))
        values = {{"formation", formation->Name()}, {"level", std::to_string(level)}};
    return UserMessage::Make(MessageType::FORMATION_UPGRADE, FormationUpgradeWordings.Draw(), values);
}

// Stays for a week: he may come in the middle of a turn, and the user reads his inbox at its end. Saves keep no
// lifetime, so once the career is opened again it stays for a day, like other letters.
UserMessage NewPlayerComeMessage(const std::string& name) {
    UserMessage message = UserMessage::Make(MessageType::NEW_PLAYER_COME, NewPlayerWordings.Draw(), {{"Name", name}});
    message.Lifetime = GameConst::WEEK;
    return message;
}

UserMessage ClubSellSuccessMessage(const std::vector<PlayerDeal>& list,
                                   const std::function<std::string(int playerId)>& getName) {
    constexpr size_t namesShown = 3;
    int64_t total = 0, farewell = 0;
    std::vector<std::string> names;
    for (const PlayerDeal& deal : list) {
        // The sum and the date cover all deals, also those not named. Four deals at 10, 20, 30 and
        // 40 show a total of 100 and at most three names.
        total += deal.Price;
        farewell = std::max(farewell, deal.ExpectComeTime());
        // A player without a name takes up none of the three places.
        if (std::string name = getName(deal.PlayerId); !name.empty() && names.size() < namesShown)
            names.push_back(name);
    }
    return UserMessage::Make(MessageType::CLUB_SELL_SUCCESS, LangID::ClubSellSuccessMessage,
                             {{"Names", StringUtil::List(names)},
                              {"TotalMoney", BigMoneyLogic::Show(total)},
                              {"Date", GlobalizationResource::GetDateString(farewell)}});
}

UserMessage ConfigWorldMessage(const std::string& configmsg) {
    // The name of the current career is filled in now, so a career must be set. Inbox compares the
    // finished texts.
    UserMessage message =
        UserMessage::Make(MessageType::WORLD, configmsg, {{"username", CareerPort::Current().Name()}});
    message.Lifetime = NewsLifetime;
    return message;
}

UserMessage WorldHonorMessage(int honorId, int playerId) {
    const HonorConfig* honor = FindConfig<HonorConfigTable>(honorId);
    const NPCPlayer* player = NpcPlayerManager::Instance().GetNpcPlayer(playerId);
    // The user comes first, so his name is taken even if an NPC is found under the same id. With
    // neither, the name is empty.
    bool isUser = playerId == CareerPort::Current().GetID();
    UserMessage message = UserMessage::Make(MessageType::WORLD, honor ? honor->CongratulationsMsg() : std::string(),
                                            {{"Name", isUser   ? CareerPort::Current().Name()
                                                      : player ? player->Name()
                                                               : std::string()}});
    // Holds only until the career is saved and opened again: from a save, news gets NewsLifetime,
    // 4 days instead of 28.
    message.Lifetime = 28 * GameConst::DAY;
    return message;
}

} // namespace Kickvale

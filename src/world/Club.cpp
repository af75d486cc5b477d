/*
 * Runs a club's squad, results, season target and cup standing. ClubBase reads its fixed data from
 * the config table by id, and EndBattle sorts each result into the figures of its competition. At
 * the end of a season the target has to be judged before SeasonEnd, which overwrites the last rank
 * that the judgement reads; SeasonBegin then clears the league figures. Club adds transfers, the
 * user's coming and going, and the saved state.
 */
#include "world/Club.h"

#include "data/common/Lang.h"
#include "data/common/RankString.h"
#include "data/constants/LangID.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "data/tables/PlayerConfig.h"
#include "engine/Number.h"
#include "world/BattleMiniData.h"
#include "world/CareerPort.h"
#include "world/NPCPlayer.h"

#include <algorithm>
#include <cmath>
#include <set>

namespace Kickvale {

namespace {

constexpr int StreakNews = 6; // results in a row that are worth a message

// Adds a result to one competition's figures.
void Count(int resultType, int& win, int& draw, int& lose) {
    if (resultType == BattleResultType::WIN) ++win;
    if (resultType == BattleResultType::DRAW) ++draw;
    if (resultType == BattleResultType::LOSE) ++lose;
}

// 0 means that the position is not in the table, and callers treat it as belonging to no line.
int PositionType(const IPlayer& player) {
    const PositionConfig* row = FindConfig<PositionConfigTable>(player.GetPositionId());
    return row ? row->type : 0;
}

std::vector<IPlayer*> Select(const std::vector<IPlayer*>& players, const auto& test) {
    std::vector<IPlayer*> selected;
    std::copy_if(players.begin(), players.end(), std::back_inserter(selected), test);
    return selected;
}

} // namespace

ClubBase::ClubBase(int id) : Id(id) {
    CLRank = LastCLRank = ChampionsLeagueRankType::NOT_IN;
    const ClubConfig* config = GetConfig();
    // A club that is not in the table keeps its id and the two cup ranks, but gets no name, league
    // or coach from here.
    if (!config) return;
    Name = config->name();
    Icon = std::to_string(config->icon);
    // No player is loaded yet, so only the id is noted; LoadNpcPlayer sets the flag when that
    // player arrives.
    CaptainId = config->captain;
    LeagueId = config->league;
    SetCoach(config->coach);
}

// Null for an id that is not in the table, which is why the getters below fall back to 0.
const ClubConfig* ClubBase::GetConfig() const { return FindConfig<ClubConfigTable>(Id); }

int ClubBase::Country() const {
    const ClubConfig* config = GetConfig();
    return config ? config->country : 0;
}

int ClubBase::GetSalaryBase() const {
    const ClubConfig* config = GetConfig();
    return config ? config->SalaryBase : 0;
}

double ClubBase::GetPrestige() const {
    const ClubConfig* config = GetConfig();
    return config ? config->prestige : 0;
}

IPlayer* ClubBase::GetPlayer(int id) const {
    auto found =
        std::find_if(Players.begin(), Players.end(), [&](const IPlayer* player) { return player->GetID() == id; });
    return found == Players.end() ? nullptr : *found;
}

std::vector<IPlayer*> ClubBase::GetPlayerByPositionId(int positionId) const {
    return Select(Players, [&](const IPlayer* player) { return player->GetPositionId() == positionId; });
}

std::vector<IPlayer*> ClubBase::GetPlayerByPositionType(int type) const {
    // Type 0 finds nobody; otherwise it would gather the players whose position is unknown.
    return Select(Players, [&](const IPlayer* player) { return type != 0 && PositionType(*player) == type; });
}

IPlayer* ClubBase::GetCaptain() const {
    auto found = std::find_if(Players.begin(), Players.end(), [](const IPlayer* player) { return player->IsCaptain; });
    return found == Players.end() ? nullptr : *found;
}

std::string ClubBase::GetCaptainName() const {
    const IPlayer* captain = GetCaptain();
    return captain ? captain->Name() : std::string();
}

void ClubBase::SetCaptain(int id) {
    // The old flag goes first, so that two players never carry it through this call and naming the
    // present captain again leaves him captain.
    if (IPlayer* before = GetCaptain()) before->IsCaptain = false;
    IPlayer* captain = GetPlayer(id);
    if (!captain) return;
    captain->IsCaptain = true;
    CaptainId = id;
}

void ClubBase::SetCoach(int coachId) {
    CoachBase* coach = CoachManager::Instance().GetCoach(coachId);
    // An unknown id keeps the present coach.
    if (!coach) return;
    coach->SetClub(this);
    Coach = coach;
}

int ClubBase::GetTotalAtkAndDef() const {
    int total = 0;
    for (const IPlayer* player : Players) total += player->GetAtkAndDef();
    return total;
}

// Entry i of the result is the shirt of Players[i]. Wanted numbers are given out in three passes:
// to the user, to players whose table row names this club, then to the rest. Within a pass the
// earlier player wins. If the user and two others want 10, he gets it and they get 12 and 13,
// provided nobody holds those.
std::vector<int> ClubBase::GetShirts() const {
    constexpr int FirstSpare = 12; // the lower ones belong to the first side
    std::vector<int> shirts(Players.size());
    std::set<int> taken;
    // Inserting into `taken` asks for a number and reserves it in one step. A shirt of 0 marks a
    // player who still has none, so one whose own number is 0 ends up with a spare as well.
    auto give = [&](const auto& isNext) {
        for (size_t i = 0; i < Players.size(); ++i)
            if (shirts[i] == 0 && isNext(*Players[i]) && taken.insert(Players[i]->Num()).second)
                shirts[i] = Players[i]->Num();
    };
    give([](const IPlayer& player) { return &player == CareerPort::Current().Model(); });
    give([this](const IPlayer& player) {
        const PlayerConfig* row = FindConfig<PlayerConfigTable>(player.GetID());
        return row && row->club == Id;
    });
    give([](const IPlayer&) { return true; });
    // `spare` keeps its value from one player to the next, so the search goes only upwards. It
    // starts after the passes, when all wanted numbers are reserved.
    for (int spare = FirstSpare; int& shirt : shirts)
        if (shirt == 0) {
            while (!taken.insert(spare).second) ++spare;
            shirt = spare;
        }
    return shirts;
}

void ClubBase::EndBattle(int battleType, int getGoal, int loseGoal, int resultType) {
    if (battleType == BattleType::CHAMPIONS_LEAGUE) AddCLResult(getGoal, loseGoal, resultType);
    if (battleType == BattleType::WORLD_CUP) AddWCLResult(getGoal, loseGoal, resultType);
    // Cup results neither lengthen nor break a run, so there is no news to tell after them.
    if (battleType != BattleType::LEAGUE) return;
    AddResult(getGoal, loseGoal, resultType);
    // Must come after AddResult, so that this match is part of the run. If GetTotalBattleCount
    // gives 3, a run of 8 that began in another league counts as 3 and is not told.
    auto tell = [&](int run, int type) {
        // The news name this league, and the run may have begun in another one.
        if (LastSeasonLid != LeagueId) run = std::min(run, GetTotalBattleCount());
        if (run >= StreakNews) CareerPort::Current().AddMessage(ContinueMessage(Id, LeagueId, run, type));
    };
    tell(GetContinousWin(), 1);
    tell(GetContinousLose(), -1);
}

void ClubBase::AddResult(int getGoal, int loseGoal, int resultType) {
    TotalGetGoal += getGoal;
    TotalLoseGoal += loseGoal;
    Count(resultType, WinCount, DrawCount, LoseCount);
    // A draw ends both runs. SeasonBegin does not clear them, so a run can go on into the next
    // season.
    ContinueWin = resultType == BattleResultType::WIN ? ContinueWin + 1 : 0;
    ContinueLose = resultType == BattleResultType::LOSE ? ContinueLose + 1 : 0;
}

void ClubBase::AddCLResult(int getGoal, int loseGoal, int resultType) {
    CLTotalGetGoal += getGoal;
    CLTotalLoseGoal += loseGoal;
    Count(resultType, CLWinCount, CLDrawCount, CLLoseCount);
}

void ClubBase::AddWCLResult(int getGoal, int loseGoal, int resultType) {
    WCLTotalGetGoal += getGoal;
    WCLTotalLoseGoal += loseGoal;
    Count(resultType, WCLWinCount, WCLDrawCount, WCLLoseCount);
}

const ClubTargetConfig* ClubBase::FindSeasonTarget(const std::vector<ClubTargetConfig>& targets, int leagueId,
                                                   int lastRank, int lastLid) const {
    const ClubConfig* config = GetConfig();
    const LeagueConfig* league = FindConfig<LeagueConfigTable>(leagueId);
    const LeagueConfig* lastLeague = FindConfig<LeagueConfigTable>(lastLid);
    // Both leagues must be known, as the change of level is part of the choice.
    if (!config || !league || !lastLeague) return nullptr;
    // A smaller Level is the higher league: going from level 2 to level 1 is an UPGRADE.
    int change = league->Level < lastLeague->Level   ? ClubTargetIsUpgrade::UPGRADE
                 : league->Level > lastLeague->Level ? ClubTargetIsUpgrade::DOWNGRADE
                                                     : ClubTargetIsUpgrade::NOT_CHANGE;
    // The first row that fits is taken, so the order of the table matters where rows overlap. Both
    // rank limits are inclusive.
    for (const ClubTargetConfig& target : targets)
        if (target.ClubGrade == config->Grade && target.LeagueLevel == league->Level &&
            (target.IsUpgrade == ClubTargetIsUpgrade::NOT_CARE || target.IsUpgrade == change) &&
            target.LastRankMin <= lastRank && lastRank <= target.LastRankMax)
            return &target;
    return nullptr;
}

void ClubBase::CheckSeasonTargetAchieve() {
    const ClubTargetConfig* target = GetSeasonTarget();
    // Noted for each club that is judged, before the return below; only the user's club goes on to
    // the verdict and the bonus. LastSeasonRank is stored too, since SeasonEnd replaces it.
    JudgedTargetId = target ? target->id : NoTarget;
    JudgedLastRank = LastSeasonRank;
    if (!UserIn || !target) return;
    // A smaller rank is better. The final rank must be set by now, because the -1 from SeasonBegin
    // would pass as a success.
    TargetAchieve = Rank <= target->GetTargetRank(LastSeasonRank);
    // Ten times the salary base: 5'000 gives 50'000. A missed target gives 0.
    int bonus = TargetAchieve ? engine::ToInt(GetSalaryBase() * 10.0) : 0;
    CareerPort::Current().SettleClubTarget(TargetAchieve, target->GetTargetContent(LastSeasonRank), bonus);
}

std::string ClubBase::GetMineRankText() const {
    const LeagueConfig* league = FindConfig<LeagueConfigTable>(LeagueId);
    return Lang::Get(LangID::LeagueRankName,
                     {{"LeagueShortName", league ? league->ShortName() : std::string()}, {"Rank", RankString(Rank)}});
}

// LastSeasonRank and LastSeasonLid stay, because the new season's target is chosen by them. The
// cup figures are cleared by their own functions.
void ClubBase::SeasonBegin() {
    WinCount = DrawCount = LoseCount = TotalGetGoal = TotalLoseGoal = 0;
    Rank = LastRank = -1;
    JudgedTargetId = JudgedLastRank = 0;
}

void ClubBase::SeasonEnd(int leagueId, int) {
    LastSeasonRank = Rank;
    LastSeasonLid = leagueId;
}

void ClubBase::CLSeasonBegin() {
    CLWinCount = CLDrawCount = CLLoseCount = CLTotalGetGoal = CLTotalLoseGoal = 0;
    // Taking part is already worth TOP_32, in place of the NOT_IN from the constructor.
    CLRank = ChampionsLeagueRankType::TOP_32;
}

void ClubBase::WCLSeasonBegin() {
    WCLWinCount = WCLDrawCount = WCLLoseCount = WCLTotalGetGoal = WCLTotalLoseGoal = 0;
    WCLRank = ChampionsLeagueRankType::TOP_32;
}

std::string ClubBase::MakeChampionsLeagueRankImpl(int seasonState) const {
    // A side's place is final once the cup has gone on to `finalFrom`; until then it is still in that stage.
    struct Place {
        int rank;
        LangID reached, playing;
        int finalFrom;
    };
    // Above FINALS, so the range test below cannot succeed for the two finalists: their places are
    // settled only at END.
    static constexpr int never = 100;
    static constexpr Place places[] = {
        {ChampionsLeagueRankType::CHAMPION, LangID::Champion, LangID::FinalsStateText, never},
        {ChampionsLeagueRankType::RUNNER_UP, LangID::RunnerUp, LangID::FinalsStateText, never},
        {ChampionsLeagueRankType::TOP_FOUR, LangID::TopFour, LangID::SemifinalsStateText, CLSeasonState::FINALS},
        {ChampionsLeagueRankType::TOP_EIGHT, LangID::TopEight, LangID::TopEightStateText, CLSeasonState::SEMIFINALS},
        {ChampionsLeagueRankType::TOP_16, LangID::Top16, LangID::Top16StateText, CLSeasonState::ELIMINATION_8_IN_4},
        {ChampionsLeagueRankType::TOP_32, LangID::Top32, LangID::GroupStateText, CLSeasonState::ELIMINATION_16_IN_8},
    };
    for (const Place& place : places) {
        if (place.rank != CLRank) continue;
        // A club at TOP_EIGHT, for example, reads TopEightStateText until the state reaches
        // SEMIFINALS, and TopEight from then on. END is tested separately because the range stops
        // at FINALS.
        bool final = seasonState == CLSeasonState::END ||
                     (seasonState >= place.finalFrom && seasonState <= CLSeasonState::FINALS);
        return Lang::Get(final ? place.reached : place.playing);
    }
    // Reached by a rank without a row above, such as NOT_IN.
    return Lang::Get(LangID::None);
}

void Club::LoadNpcPlayer(NPCPlayer& player) {
    // CaptainId must hold its final value before the squad is loaded, as the flag is derived from
    // it here.
    if (player.GetID() == CaptainId) player.IsCaptain = true;
    Players.push_back(&player);
}

// The newcomer takes the place of the weakest player in his line, so the squad normally keeps its
// size. It grows by one when the line is empty or when its weakest player is the user, who is not
// pushed out.
void Club::AddNpcPlayer(IPlayer& player) {
    int line = PositionType(player);
    // A player whose position is unknown is not added at all.
    if (line == 0) return;
    std::vector<IPlayer*> rivals = GetPlayerByPositionType(line);
    // Among equals the highest id goes: at the same strength, ids 5 and 9 compare as -5 and -9, so
    // 9 is the weakest. This makes the choice independent of the order of Players.
    auto weakest = std::min_element(rivals.begin(), rivals.end(), [](const IPlayer* a, const IPlayer* b) {
        return std::pair(a->GetAtkAndDef(), -a->GetID()) < std::pair(b->GetAtkAndDef(), -b->GetID());
    });
    if (weakest != rivals.end() && *weakest != CareerPort::Current().Model()) {
        std::erase(Players, *weakest);
        (*weakest)->ClearClub();
    }
    Players.push_back(&player);
}

void Club::ExchangeNpcPlayer(IPlayer& out, IPlayer& in) {
    // A plain swap, which compares neither line nor strength. ClearClub is not called for the one
    // who leaves, unlike in AddNpcPlayer.
    std::erase(Players, &out);
    Players.push_back(&in);
}

void Club::AddUser(IPlayer& user) {
    Players.push_back(&user);
    // Has to change together with Players, since the judging of the target and GetUserPlayerAdd go
    // by this flag.
    UserIn = true;
}

void Club::UserLeave(IPlayer& user) {
    std::erase(Players, &user);
    UserIn = false;
}

int Club::GetUserPlayerAdd() const {
    if (!UserIn) return 0;
    const LeagueConfig* league = FindConfig<LeagueConfigTable>(LeagueId);
    double prestige = league ? league->Prestige : 1;
    // Grows with the root of the user's average level and shrinks with the league's prestige:
    // level 16 at prestige 2 gives 4 / 2 * 3 = 6. An unknown league counts as prestige 1.
    return engine::ToInt(std::sqrt(CareerPort::Current().GetAveLevel()) / prestige * 3);
}

const ClubTargetConfig* Club::GetTargetIn(int leagueId) const {
    return FindSeasonTarget(ConfigList<ClubTargetConfigTable>(), leagueId, LastSeasonRank, LastSeasonLid);
}

ClubSaveData Club::PackData() const {
    ClubSaveData data;
    data.Id = Id;
    // Copies the ClubState part alone; the id is set separately above, and whatever else the club
    // holds is left out.
    static_cast<ClubState&>(data) = *this;
    return data;
}

// Does not compare data.Id, so the caller has to pass the record that belongs to this club.
void Club::LoadData(const ClubSaveData& data) { static_cast<ClubState&>(*this) = data; }

} // namespace Kickvale

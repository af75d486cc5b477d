/*
 * Sums up a finished career as one CareerEnd value: the speech, the picture behind it and the
 * figures. OfFootballer and OfCoach read the singletons of the career in play, so it must still be
 * loaded when they are called. Each copies its abilities into Skill, has Praise turn them into
 * values for the texts, builds the result and lets Count add the figures that both careers have.
 * Goals, assists, world cups and the seasons at each club are filled in only for a footballer.
 */
#include "ui/modes/CareerEnd.h"

#include "coach/club/CoachUserClubManager.h"
#include "coach/honours/CoachUserHonorManager.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachCreateModel.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserAbilityManager.h"
#include "coach/person/CoachUserStatisticsManager.h"
#include "competitions/LeagueBase.h"
#include "data/common/GameTime.h"
#include "data/common/StringUtil.h"
#include "data/common/TimeStamp.h"
#include "data/constants/GameConst.h"
#include "data/constants/HonorId.h"
#include "data/constants/LangID.h"
#include "data/constants/ResPath.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameTables.h"
#include "data/tables/HonorConfig.h"
#include "persistence/RecordManager.h"
#include "player/club/UserClubManager.h"
#include "player/honours/UserHonorManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserBattleManager.h"
#include "player/person/UserModel.h"
#include "player/person/UserStatisticsManager.h"

#include <set>

namespace Kickvale {

namespace {

// The common shape into which both careers copy their own ability classes, so that Praise can rank
// either.
struct Skill {
    int id, level;
    std::string name, kingName;
};

// His best abilities as a list, and the title that the best one earns him.
TextMap Praise(std::vector<Skill> skills, size_t count) {
    // Without abilities there is no best one, and front() below needs at least one element.
    if (skills.empty()) return {};
    // The level is negated so that the highest comes first, while the lower id wins a tie: level 7
    // with id 4, level 7 with id 2 and level 5 with id 1 end up as ids 2, 4, 1.
    std::ranges::sort(skills, {}, [](const Skill& skill) { return std::pair(-skill.level, skill.id); });
    std::string king = skills.front().kingName;
    std::vector<std::string> names;
    for (const Skill& skill : skills)
        if (names.size() < count) names.push_back(skill.name);
    return {{"Abilitys", StringUtil::List(names)}, {"AbilityKing", king}};
}

// Walks the ids from first to last, both included, so the LangID values between them have to be
// consecutive and in the order of the speech. Each line gets the same praise values.
std::vector<std::string> Speech(LangID first, LangID last, const TextMap& praise = {}) {
    std::vector<std::string> lines;
    for (int id = int(first); id <= int(last); ++id) lines.push_back(Lang::Get(LangID(id), praise));
    return lines;
}

// "2025–28" for each club: from his first season there to his last. Nothing for a club to which he has come back.
std::map<int, std::string> SeasonsByClub(const GameDataManager& league) {
    // A set drops repeated years and keeps them sorted, so its two ends are the first and last
    // season. A club gets its entry together with its first year, so no set here is empty.
    std::map<int, std::set<int>> years;
    for (const auto& [year, season] : league.Years)
        for (const auto& [club, counts] : season.Clubs) years[club].insert(year);
    std::map<int, std::string> texts;
    // Years without a gap span one less than their number: 2025, 2026 and 2027 give 2 < 3 and the
    // text "2025–28", as the last season ends a year later. With 2025 and 2027 alone, 2 < 2 fails
    // and the club is left out. The remainder turns a last year of 2099 into "00".
    for (const auto& [club, played] : years)
        if (int first = *played.begin(), last = *played.rbegin(); last - first < std::ssize(played))
            texts[club] = fmt::format("{}–{:02}", first, (last + 1) % 100);
    return texts;
}

int YearOf(int64_t time) { return TimeStamp::GetDateTime(time).year; }

// Fills in what both careers count under the same names.
void Count(CareerEnd& end, const auto& battles, const auto& statistics, const auto& honors, const ClubRelation& clubs) {
    // The managers of the two careers are matched by member names through template parameters, so
    // a member used here must exist under the same name in both. Only the clubs come through a
    // shared type.
    constexpr int AllLeagues = 0;
    end.lastYear = GameTime::GetYearInt();
    end.playTimes = battles.PlayingTimes;
    end.championTimes = statistics.GetLeagueChampionCount(AllLeagues);
    // Despite its name, the field holds the Champions League titles.
    end.ogChampionTimes = statistics.GetLeagueChampionCount(LeagueType::CHAMPIONS_LEAGUE);
    end.promotions = statistics.PackData().Promotions;
    end.honors = honors.GetGainCount();
    end.allHonors = int(honors.GetAllHonor().size());
    end.mostLastingClub = clubs.GetMostLastingClubName();
    end.clubs = clubs.GetAllStayTimes();
    // Compares the seconds spent at each club; of equal stays the first in the map wins. Without
    // clubs this is end(), and the badge keeps its 0, as it does when the club has no row in the
    // table.
    auto longest = std::ranges::max_element(end.clubs, {}, [](const auto& stay) { return stay.second; });
    if (longest != end.clubs.end())
        if (const auto* club = FindConfig<ClubConfigTable>(longest->first)) end.badge = club->icon;
    // One picture for each honour, however often it was won. CheckGain decides, not the count,
    // because a single win is not enough for some.
    for (const auto& honor : honors.GetAllHonor())
        if (honors.CheckGain(honor)) end.trophies.push_back(std::string(ResPath::HONOR_ICON) + honor.GainIcon);
}

} // namespace

CareerEnd CareerEnd::OfFootballer() {
    const User& user = User::Instance();
    const UserModel& body = *user.Model;
    std::vector<Skill> skills;
    for (const AbilityMin& ability : user.AbilityManager->GetAbilityList())
        skills.push_back({ability.Id, ability.Level, ability.GetName(), ability.GetKingName()});
    // Serves both the speech and the line on his skills, which therefore name the same abilities.
    TextMap praise = Praise(skills, 3);
    bool mayCoach = RecordManager::Instance().GetLastPlayedCoachId() == 0; // no coach was played yet

    // The speech has two more lines when he may go on as a coach. The first year comes from the
    // start day that belongs to the version of the tables, not from his save. Designated
    // initializers must keep the order in which CareerEnd declares its fields.
    CareerEnd end{.name = body.Name(),
                  .portrait = std::string(ResPath::PORTRAIT) + body.Icon,
                  .firstYear = YearOf(GameConst::FIRST_DAY_TICK(GameTables::Csv_Version)),
                  .picture = "Sprites/Background/stadium",
                  .speech =
                      Speech(LangID::RetireLang_1, mayCoach ? LangID::RetireLang_7 : LangID::RetireLang_5, praise),
                  .skills = Lang::Get(LangID::UIRetireSkills, praise),
                  .worldAwards = user.StatisticsManager->PackData().WorldPlayer};
    Count(end, *user.BattleManager, *user.StatisticsManager, *user.HonorManager, *user.ClubManager);
    // Has to follow Count, which sets the badge. With a badge of 0 the general stadium picture
    // stays.
    if (end.badge) end.picture = fmt::format("Sprites/ClubStadium/{}", end.badge); // his longest club's ground
    const StatisticsSaveData& life = user.StatisticsManager->PackData();
    end.goals = life.TotalGoal;
    const auto* worldCup = FindConfig<HonorConfigTable>(HonorId::WORLD_CUP_CHAMPION);
    end.worldCups = worldCup ? user.HonorManager->GetGainCount(*worldCup) : 0;
    // Goals have a stored total, but assists are added up here, season by season, over the three
    // competitions.
    for (const GameDataManager* competition :
         {&life.NormalLeagueGameDataManager, &life.ChampionsLeagueGameDataManager, &life.WCLGameDataManager})
        for (const auto& [year, season] : competition->Years) end.assists += season.GetSeasonAllRecord().AssistsCount;
    // Only league seasons count here, so a year in which he appears in a cup alone does not fill a
    // gap.
    end.seasons = SeasonsByClub(life.NormalLeagueGameDataManager);
    return end;
}

CareerEnd CareerEnd::OfCoach() {
    const CoachUser& user = CoachUser::Instance();
    std::vector<Skill> skills;
    for (const auto& [id, ability] : user.AbilityManager->AbilityDic)
        skills.push_back({id, ability.Level, ability.GetName(), ability.GetKingName()});
    TextMap praise = Praise(skills, 2);
    // Chooses the picture, the speech and the text on his skills together, so that all three tell
    // of the same ending.
    bool hasFailed = user.ClubManager->HasLostJob();

    // The praise goes only into the skills text of a coach who retires. The speech names no
    // abilities in either case, and the text after a lost job takes no values.
    CareerEnd end{.name = user.GetName(),
                  .portrait = std::string(ResPath::PORTRAIT) + user.CreateModel->Icon,
                  .isCoach = true,
                  .firstYear = YearOf(CoachConst::FIRST_DAY_TICK(GameTables::Csv_Version)),
                  .picture = hasFailed ? "Sprites/Background/winter" : "Sprites/Background/beach",
                  .speech = hasFailed ? Speech(LangID::CoachRetireLang_5, LangID::CoachRetireLang_8)
                                      : Speech(LangID::CoachRetireLang_1, LangID::CoachRetireLang_4),
                  .skills = hasFailed ? Lang::Get(LangID::UICoachLostJobSkills)
                                      : Lang::Get(LangID::UICoachRetireSkills, praise),
                  .worldAwards = user.StatisticsManager->PackData().WorldYearMvp};
    Count(end, *user.BattleManager, *user.StatisticsManager, *user.HonorManager, *user.ClubManager);
    return end;
}

} // namespace Kickvale

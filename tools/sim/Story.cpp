/*
 * Tells a career as text and records it in the answer document at the same time. Begin introduces
 * the footballer, lets the agent take a club and opens the first season. Tell goes through the
 * screens of a turn, hands each to the method that can tell it, and then lets the agent decide.
 * `_season` gathers what belongs to the current season until TellYear or End moves it into the
 * document, so both must run for the record to be complete.
 */
#include "Leagues.h"
#include "Story.h"
#include "competitions/LeagueManager.h"
#include "data/common/GameTime.h"
#include "data/common/Names.h"
#include "data/common/TimeStamp.h"
#include "data/constants/HonorId.h"
#include "data/constants/MessageType.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/HonorConfig.h"
#include "data/tables/TrainConfig.h"
#include "player/club/UserClubManager.h"
#include "player/honours/UserHonorManager.h"
#include "player/inbox/UserMessageManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserBattleManager.h"
#include "player/person/UserModel.h"
#include "player/person/UserStatisticsManager.h"
#include "player/turn/TimeManager.h"

#include <array>
#include <cmath>

namespace Kickvale::sim {

namespace {

User& Me() { return User::Instance(); }

// Why the footballer did not play.
std::string ReasonOf(const BattlePlayer* player) {
    // A missing player counts as reason 0, and the default case tests the pointer again before it
    // reads the state.
    switch (player ? player->NotPlayReason : 0) {
    case Reason::NotPlayGoodFeeling: return "out of favour";
    case Reason::NotPlayBan: return "suspended";
    case Reason::NotPlayHurt: return "injured";
    case Reason::NotPlayHpNotEnough: return "exhausted";
    default: return player && player->state == BattlePlayerState::SUBSTITUTE ? "on the bench" : "left out";
    }
}

// Lists what the footballer did if he played, otherwise why he did not. The name of a cup follows
// in either case, and a league match gets none.
std::string Remarks(const PlayerBattle& battle, const BattlePlayer* player) {
    std::string remarks;
    auto add = [&](bool applies, const std::string& text) {
        if (applies) remarks += (remarks.empty() ? "" : ", ") + text;
    };
    if (player && player->IsPlaying()) {
        add(player->goal > 0, Count(player->goal, "goal"));
        add(player->assists > 0, Count(player->assists, "assist"));
        add(player->zeroKeeper, "clean sheet");
        add(player->mvp, Paint(Ink::Fair, "player of the match"));
        add(player->HaveRedCard(), Paint(Ink::Poor, "sent off"));
        add(player->hurt, Paint(Ink::Poor, "injured"));
    } else {
        add(true, Paint(Ink::Quiet, ReasonOf(player)));
    }
    add(battle.Type == BattleType::CHAMPIONS_LEAGUE, Paint(Ink::Quiet, "Continental Cup"));
    add(battle.Type == BattleType::WORLD_CUP, Paint(Ink::Quiet, "World Cup"));
    return remarks;
}

} // namespace

void Story::Begin() {
    const UserModel& man = *Me().Model;
    const PositionConfig* position = FindConfig<PositionConfigTable>(man.Position);
    // The position may not be found, and is then printed as an empty text.
    Say("\n  {}. {}, {} years old, from {}, and {}.\n", Paint(Ink::Title, man.Name()), position ? position->name() : "",
        man.GetAge(), NationalLogic::GetName(man.Country()), _agent.GetCharacter().name);
    Answer::document["name"] = man.Name();
    Answer::document["position"] = man.Position;
    Answer::document["character"] = _agent.GetCharacter().name;
    Answer::document["seasons"] = Json::array();
    // Comes before TellYear, whose heading names the club and its league.
    _agent.TakeFirstClub();
    TellYear();
}

void Story::Tell(const std::deque<BattleResultUIItem>& screens) {
    // The handlers are plain function pointers, so their lambdas cannot capture anything and
    // receive the story as an argument. That also allows the table to be constexpr.
    struct Row {
        std::string_view screen;
        void (*tell)(Story&, const std::any&);
    };
    // Each handler must ask As for the type that its screen carries. A screen without a row here
    // is still passed to TellNews.
    static constexpr Row rows[] = {
        {ScreenIds::BattleDetailUI,
         [](Story& s, const std::any& p) { s.TellMatch(*As<BattleDetailProperties>(p).battleData); }},
        {ScreenIds::PropertyUI, [](Story& s, const std::any&) { s._agent.AssignExperience(); }},
        {ScreenIds::UserRandomEventUI,
         [](Story& s, const std::any&) {
             // The messages are told at once, so that what the answer brings stands before the
             // next screen.
             s._agent.AnswerEvent();
             s.TellMessages();
         }},
        {ScreenIds::HonorGetUI, [](Story& s, const std::any& p) { s.TellHonors(As<HonorProperties>(p)); }},
        {ScreenIds::LeagueSeasonEndUI,
         [](Story& s, const std::any& p) { s.TellSeason(As<LeagueSeasonEndProperties>(p).LeagueId); }},
    };
    // The heading of a new year comes before the screens, so they are told and recorded under it.
    // When it is time to retire no further season is opened.
    if (_year != GameTime::GetYearForStatistics() && !TimeManager::Instance().IsTimeToRetire()) TellYear();
    for (const BattleResultUIItem& screen : screens) {
        for (const Row& row : rows)
            if (row.screen == screen.ScreenId) row.tell(*this, screen.Data);
        TellNews(screen);
    }
    TellMessages();
    // Last, so that the agent acts only after the whole turn has been told.
    _agent.Decide();
}

void Story::TellMatch(PlayerBattle& battle) {
    const BattlePlayer* player = battle.GetUserPlayer();
    bool plays = player && player->IsPlaying();
    // Sum and count grow together and only for league matches he took part in, so cups and days on
    // the bench do not change the average of the season.
    if (plays && battle.Type == BattleType::LEAGUE) {
        _ratings += player->score;
        ++_rated;
    }
    MatchLine(battle.HomeClub, battle.AwayClub, battle.GetUserClub(), plays ? player->score : 0,
              Remarks(battle, player));
    TellMessages();
}

void Story::TellHonors(const HonorProperties& honors) {
    // Ids that are not in the table are skipped. So is MVP, since the remarks of a match already
    // name the player of the match.
    for (int id : honors.ids)
        if (const HonorConfig* honor = FindConfig<HonorConfigTable>(id); honor && id != HonorId::MVP) {
            Line(Ink::Title, "★ " + honor->Name());
            _season["honours"].push_back(honor->Name());
        }
}

void Story::TellMessages() { Diary::TellMessages(*Me().MessageManager); }

void Story::TellYear() {
    const User& me = Me();
    const League* league = me.ClubManager->GetLeague();
    // The first call finds no season and adds nothing. Later calls move the finished season into
    // the document and leave null behind, before a new one is begun below.
    if (!_season.is_null()) Answer::document["seasons"].push_back(std::exchange(_season, {}));
    // Remembered for two uses: Tell compares it with the clock to notice a new year, and
    // TellSeason looks up the statistics by it.
    _year = GameTime::GetYearForStatistics();
    _season = {{"season", GetSeasonName()}, {"age", me.Model->GetAge()}, {"honours", Json::array()}};
    Say("\n  {}  {}\n\n", Paint(Ink::Title, GetSeasonName()),
        Paint(Ink::Quiet,
              fmt::format("{}, {}  ·  {} years  ·  ability {}  ·  {} in the bank  ·  {} fans",
                          me.ClubManager->GetClubName(), league ? league->GetName() : "no league", me.Model->GetAge(),
                          me.AbilityManager->GetTotalAbilityLevel(), Money(me.Model->Money), me.Model->Fans)));
}

void Story::TellSeason(int leagueId) {
    const User& me = Me();
    const League* league = LeagueManager::Instance().GetDomesticLeague(leagueId);
    const Club* club = me.ClubManager->Club;
    // Without a league or a club there is nothing to sum up, and the season keeps only the entries
    // made elsewhere.
    if (!league || !club) return;
    GameData figures = me.StatisticsManager->PackData().NormalLeagueGameDataManager.GetYearAllRecord(_year);
    // Reading the sum and the count also resets them for the next season. Three matches with a sum
    // of 21.6 give 7.20, and with none the divisor is 1, so the rating is 0.
    double rating = std::exchange(_ratings, 0) / std::max(std::exchange(_rated, 0), 1);
    Say("\n");
    LeagueTable(*league, club).Print();
    Say("\n");
    Line(Ink::Title, fmt::format("{}, {}, {}, rating {:.2f}", Count(figures.PlayingCount, "game"),
                                 Count(figures.GoalCount, "goal"), Count(figures.AssistsCount, "assist"), rating));
    // Adds to the entries that TellYear and TellHonors made instead of replacing them. The rating
    // is rounded to two places, so 7.236 is stored as 7.24.
    _season.update({{"club", club->Name},
                    {"league", leagueId},
                    {"level", league->GetConfig()->Level},
                    {"rank", club->Rank},
                    {"matches", figures.PlayingCount},
                    {"goals", figures.GoalCount},
                    {"assists", figures.AssistsCount},
                    {"rating", std::round(rating * 100) / 100},
                    {"ability", me.AbilityManager->GetTotalAbilityLevel()},
                    {"salary", me.Model->Salary},
                    {"money", me.Model->Money},
                    {"fans", me.Model->Fans},
                    {"prestige", me.Model->Prestige},
                    {"hp", me.Model->HP}});
}

void Story::End() {
    const User& me = Me();
    const StatisticsSaveData& life = me.StatisticsManager->PackData();
    // No TellYear follows the last season, so it has to be added here.
    if (!_season.is_null()) Answer::document["seasons"].push_back(std::move(_season));
    Answer::document["worldCups"] = life.WCLGameDataManager.Years.size(); // those that the footballer played in
    Grid honours("honours", {"Honour", ">Times"});
    // An honour is listed only once it was gained as often as its ConditionCount asks: with 3, two
    // gains do not show.
    for (const HonorConfig& honor : me.HonorManager->GetAllHonor())
        if (int count = me.HonorManager->GetGainCount(honor); count >= honor.ConditionCount)
            honours.Add({honor.Name(), count});
    Say("\n  {}\n\n  {}, {}, {}, player of the match {}. {} in the bank, {}.\n\n",
        Paint(Ink::Title, fmt::format("{} at {}", me.Model->Name(), me.Model->GetAge())),
        Count(life.TotalPlayingCount, "game"), Count(life.WinCount, "win"), Count(life.TotalGoal, "goal"),
        Count(life.Mvp, "time"), Money(me.Model->Money), Count(me.Model->Fans, "fan"));
    honours.Print();
    Say("\n");
}

} // namespace Kickvale::sim

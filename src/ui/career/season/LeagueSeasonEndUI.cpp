#include "ui/career/season/LeagueSeasonEndUI.h"

#include "competitions/LeagueManager.h"
#include "data/tables/LeagueConfig.h"
#include "engine/core/Settings.h"
#include "platform/events/AppEventManager.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/Faces.h"
#include "ui/widgets/LeagueLines.h"

namespace Kickvale {

namespace {

LeagueSeasonEndProperties OwnLeague() {
    const ClubBase* club = CareerMode::Current().Clubs().GetClub();
    return {club ? club->LeagueId : CareerMode::Current().World().GetNormalLeagues().front()->Lid};
}

template <int Cup>
std::optional<LeagueSeasonEndProperties> Of() {
    return FindLeague(Cup) ? std::optional(LeagueSeasonEndProperties{Cup}) : std::nullopt;
}

const ScreenEntry<LeagueSeasonEndUI> footballer{ScreenIds::LeagueSeasonEndUI, OwnLeague, Of<LeagueType::WORLD_CUP>,
                                                Of<LeagueType::CHAMPIONS_LEAGUE>},
    coach{ScreenIds::CoachLeagueSeasonEndUI, OwnLeague, Of<LeagueType::CHAMPIONS_LEAGUE>};

// Of a running season, whoever leads.
const ClubBase* ChampionOf(const LeagueBase& league) {
    if (auto* cup = dynamic_cast<const CupBase*>(&league)) {
        const CupTeam* team = cup->NowSeason->GetChampion();
        return team ? team->Club : nullptr;
    }
    const Season& season = *dynamic_cast<const League&>(league).NowSeason;
    return season.Champion || season.ClubList.empty() ? season.Champion : season.ClubList.front();
}

// Those who make the game hear how far its players come.
void Report(const LeagueBase& league) {
    constexpr std::string_view Seasons = "Stage_Pass";
    int round = league.GetNowSeason()->SeasonRound;
    auto* cup = dynamic_cast<const CupBase*>(&league);
    if (!cup) {
        engine::Settings::SetInt(Seasons, engine::Settings::GetInt(Seasons) + 1);
        AppEventManager::StagePass(round);
    } else if (cup->UserIn())
        AppEventManager::CupFinish(league.Type == LeagueType::WORLD_CUP, round, cup->GetUserTeam()->GetRank());
}

} // namespace

LeagueSeasonEndUI::LeagueSeasonEndUI(std::string_view id) : QueuePanel(id, "LeagueSeasonEndUI") {
    _honour.EnableHalo();
}

void LeagueSeasonEndUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::OTHER_BATTLE_RESULT_UI_2);
    const LeagueBase* league = FindLeague(Properties().LeagueId);
    if (!league || !league->GetNowSeason()) return;
    titleText.SetText(SeasonYearsOf(*league) + Lang::Get(league->Type == LeagueType::WORLD_CUP ? LangID::WorldCup
                                                         : league->Type == LeagueType::CHAMPIONS_LEAGUE
                                                             ? LangID::CLSeasonEndTitle
                                                             : LangID::SeasonClubEndTitle));
    Set("competition", BackdropOf(*league));
    ShowChampion(*league);
    ShowAwards(*league);
    Report(*league);
}

// Theirs are applauded, his are sung for.
void LeagueSeasonEndUI::OnShown() {
    _honour.Play();
    if (Is("own")) AudioManager::Instance().PlaySound(SoundId::SFX_WIN);
}

void LeagueSeasonEndUI::ShowChampion(const LeagueBase& league) {
    const ClubBase* champion = ChampionOf(league);
    bool isNation = league.Type == LeagueType::WORLD_CUP;
    leagueNameText.SetText(league.GetName());
    clubNameText.SetText(champion ? champion->Name : Lang::Get(LangID::None));
    clubIcon.SetPicture(isNation ? ResPath::NATIONALTEAM_ICON : ResPath::CLUB_ICON, champion ? champion->Icon : "0");
    Set("own", champion && champion->UserIn);
}

void LeagueSeasonEndUI::ShowAwards(const LeagueBase& league) {
    struct Award {
        const char* id;
        int type;
        LangID number;
    };
    static constexpr Award awards[] = {{"goalKing", StatisticsType::Goal, LangID::GetBallCountText},
                                       {"assistsKing", StatisticsType::Assists, LangID::GetBallCountText},
                                       {"stealsStlsKing", StatisticsType::StealsStls, LangID::CountText},
                                       {"zeroKeeperKing", StatisticsType::ZeroKeeper, LangID::ZeroKeeperCountText}};
    for (const Award& award : awards) {
        std::vector<RankingLine> best = RankingOf(league, award.type);
        if (best.empty()) ShowAward(award.id, {}, "");
        else
            ShowAward(award.id, best.front(), Lang::Get(award.number, {{"Count", std::to_string(best.front().count)}}));
    }
    ShowAward("mvp", FootballerOf(league, league.MvpPlayerId), "");
    const BattleStatisticsHelper& counts = league.GetNowSeason()->StatisticsHelper;
    View mvp(*this, "mvp");
    int all = 0;
    for (auto [deed, type] : {std::pair("goals", StatisticsType::Goal),
                              {"assists", StatisticsType::Assists},
                              {"tackles", StatisticsType::StealsStls}}) {
        int count = counts.GetPlayerCount(type, league.MvpPlayerId);
        mvp.Set(deed, count);
        all += count;
    }
    mvp.Set("hasDeeds", all > 0);
    ShowBestCoach(league.MvpCoachId);
}

// Where coaches are honoured.
void LeagueSeasonEndUI::ShowBestCoach(int id) {
    const CoachBase* coach = CoachManager::Instance().GetCoach(id);
    View(*this, "bestCoach").SetActive(coach);
    if (!coach) return;
    const ClubBase* club = coach->GetClub();
    std::string icon = club ? fmt::format("{}{}", ResPath::CLUB_ICON, club->Icon) : std::string();
    auto count = [&](int ClubBase::*matches, LangID word) {
        return std::to_string(club ? club->*matches : 0) + Lang::Get(word);
    };
    ShowAward("bestCoach",
              {.name = coach->GetName(),
               .team = club ? club->Name : Lang::Get(LangID::None),
               .icon = icon,
               .face = CoachFaceOf(id, icon),
               .own = coach->IsUser()},
              "");
    View(*this, "bestCoach")
        .Set("record", count(&ClubBase::WinCount, LangID::Win) + count(&ClubBase::DrawCount, LangID::Draw) +
                           count(&ClubBase::LoseCount, LangID::Lose));
}

void LeagueSeasonEndUI::ShowAward(const char* id, const RankingLine& line, const std::string& number) {
    View award(*this, id);
    award.Set("name", line.name.empty() ? Lang::Get(LangID::None) : line.name);
    award.Set("face", line.face);
    award.Set("badge", line.icon);
    award.Set("club", line.team);
    award.Set("number", number);
    award.Set("own", line.own);
}

} // namespace Kickvale

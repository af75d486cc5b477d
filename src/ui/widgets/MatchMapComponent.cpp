/*
 * Turns a cup's knockout stage into a plain bracket of four columns and tells its latest round as
 * an animation. KnockoutsOf() gathers the legs into ties, and MatchMapComponent shows them. If
 * Show() is given a button, it hides the bracket and Play() must follow: it sets the ties back to
 * the score before their last leg, counts that leg up and lets the winners move on. _data holds
 * the end state throughout, and the animation reads its goal from there.
 */
#include "ui/widgets/MatchMapComponent.h"

#include "competitions/cups/CupBase.h"
#include "competitions/worldcup/WCLConst.h"
#include "data/common/GlobalizationResource.h"
#include "data/constants/HonorId.h"
#include "data/constants/ResPath.h"
#include "data/constants/SoundId.h"
#include "engine/Number.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/LeagueLines.h"

namespace Kickvale {

using namespace engine;

namespace {

using Side = EliminationItemData::Side;

// The column of a round in the bracket. The match for third place has none: its result is shown in the title.
int PlaceOf(const CupBase& cup, const CupRound& round) {
    if (cup.Type != LeagueType::WORLD_CUP) return round.RoundType - ChampionsLeagueRoundType::ELIMINATION_16_IN_8;
    if (round.RoundType == WCLRoundType::BRONZE_FINAL) return -1;
    // A result below 0 means no column, and callers skip the round. The min keeps later round
    // types in the last column, index 3, so they cannot index past the array. The bronze match is
    // ruled out before this, or it could get a column too.
    return std::min(round.RoundType - WCLRoundType::TOP_16, EliminationRounds::Count - 1);
}

// The title of a round without the cup's name, which stands above it.
std::string TitleOf(const CupRound& round, int place) {
    std::string title = round.GetStageName();
    if (place >= 0 || !round.IsPlayed() || round.BattleDic.empty()) return title;
    FixtureLine match = FixtureOf(round.BattleDic.begin()->second);
    return fmt::format("{} · {} {} {}", title, match.homeName, match.score, match.awayName);
}

// A tie with its one or two legs.
struct Tie {
    EliminationItemData line;
    int homeId = 0, legs = 0;
    CLEliminationBattleResult firstLeg, secondLeg;

    void AddLeg(const BattleMiniData& leg) {
        if (!leg.IsPlayed()) return;
        bool isTurned = leg.HomeId != homeId; // the second leg is played on the other ground
        // Goals are kept from the view of the tie's home side. If the second leg ends 3 to 1 on
        // the other ground, home gets 1 and away 3, while secondLeg keeps the leg's own order, {3,
        // 1}.
        int home = isTurned ? leg.AwayGoal : leg.HomeGoal, away = isTurned ? leg.HomeGoal : leg.AwayGoal;
        line.home.goals.push_back(home);
        line.away.goals.push_back(away);
        line.isShootout |= leg.InShootoutTime;
        (isTurned ? secondLeg : firstLeg) = {leg.HomeGoal, leg.AwayGoal};
        ++legs;
    }
    // Anything but a positive lead reads as away, so call this only when the tie's legs are
    // complete; KnockoutsOf() compares their count first.
    void Decide() { line.winner = firstLeg.GetTieLead(secondLeg) > 0 ? "home" : "away"; }
};

Tie Begin(const CupBase& cup, const BattleMiniData& fixture) {
    Tie tie{.homeId = fixture.HomeId};
    if (fixture.HomeId <= 0) return tie;
    FixtureLine names = PairingOf(fixture.LeagueType, fixture.HomeId, fixture.AwayId);
    tie.line.home = {std::move(names.homeName), std::move(names.homeIcon), {}};
    tie.line.away = {std::move(names.awayName), std::move(names.awayIcon), {}};
    if (const CupTeam* own = cup.GetUserTeam())
        tie.line.own = own->Id() == fixture.HomeId ? "home" : own->Id() == fixture.AwayId ? "away" : "";
    return tie;
}

// Works on a copy. Goals of {2, 1} become {2} and the winner is cleared, so the view does not give
// the result away before CountUp() tells it.
EliminationItemData BeforeLastLeg(EliminationItemData tie) {
    for (Side* side : {&tie.home, &tie.away})
        if (!side->goals.empty()) side->goals.pop_back();
    tie.winner = {};
    return tie;
}

// "2  0": the goals of each leg; of the last one only a part, while they are counted up.
std::string ScoreOf(const Side& side, double part = 1) {
    std::vector<int> goals = side.goals;
    // Goals of {2, 3} read "2  0" at part 0 and "2  3" at part 1. Before the first leg there is no
    // last element to touch, and the text is empty.
    if (!goals.empty()) goals.back() = ToInt(goals.back() * part);
    return fmt::format("{}", fmt::join(goals, "  "));
}

// The dates of the matches that are still to come, also of rounds whose sides are not known yet.
void AddDates(const CupBase& cup, EliminationRounds& data) {
    const CupSeason& season = *cup.NowSeason;
    // Goes through the rules and not through the stage's Courses, where a round may still be
    // missing. The planned round lends its RoundID for the lookup, and its Time if the lookup
    // finds nothing.
    for (const ChampionsLeagueRoundConfig& row : season.Rules.GetRounds()) {
        const CupRound planned(season.Rules, season.Id, row);
        const CupRound* round = season.GetEliminationStage().GetRoundById(planned.RoundID);
        int place = PlaceOf(cup, planned);
        if (place < 0 || (round && round->IsPlayed())) continue;
        std::string& dates = data.rounds[size_t(place)].dates;
        dates += (dates.empty() ? "" : "\n") + GlobalizationResource::GetDateString((round ? round : &planned)->Time);
    }
}

} // namespace

EliminationRounds KnockoutsOf(const CupBase& cup) {
    EliminationRounds data;
    bool isWorldCup = data.isWorldCup = cup.Type == LeagueType::WORLD_CUP;
    data.cup = fmt::format("{}{}", ResPath::HONOR_ICON,
                           isWorldCup ? HonorId::WORLD_CUP_CHAMPION : HonorId::CHAMPIONS_LEAGUE_CHAMPION);
    // The shift gives 8, 4, 2 and 1 ties. Sizing them up front leaves blank ties in rounds that
    // are not drawn yet, so MoveOn() can index the next round.
    for (size_t place = 0; place < data.rounds.size(); ++place) data.rounds[place].ties.resize(8u >> place);
    if (!cup.NowSeason) return data;
    data.champion = cup.GetChampionName();
    const EliminationStageBase& stage = cup.NowSeason->GetEliminationStage();
    std::array<std::vector<Tie>, EliminationRounds::Count> rounds;
    for (const auto& [id, round] : stage.Courses) {
        int place = PlaceOf(cup, round);
        if (id == stage.NowRoundId) {
            data.now = place;
            data.nowTitle = TitleOf(round, place);
        }
        if (place < 0) continue;
        std::vector<Tie>& ties = rounds[size_t(place)];
        // Must be read before the loop, which fills ties. The round of the first leg creates the
        // ties; that of the second finds them and adds its legs by position, so both must list the
        // pairings in the same order.
        bool isFirstLeg = ties.empty();
        size_t index = 0;
        for (const auto& [battleId, fixture] : round.BattleDic) {
            if (isFirstLeg) ties.push_back(Begin(cup, fixture));
            if (index < ties.size()) ties[index++].AddLeg(fixture);
        }
    }
    AddDates(cup, data);
    for (size_t place = 0; place < rounds.size(); ++place) {
        // A world cup tie and a final have one leg, other ties two. With one of two legs played
        // the winner stays empty, and nobody moves on.
        int legs = isWorldCup || place + 1 == rounds.size() ? 1 : 2;
        for (size_t i = 0; i < std::min(rounds[place].size(), data.rounds[place].ties.size()); ++i) {
            if (rounds[place][i].legs == legs) rounds[place][i].Decide();
            data.rounds[place].ties[i] = std::move(rounds[place][i].line);
        }
    }
    return data;
}

void FullScreenCLEliminationItem::Show(const EliminationItemData& tie, int) {
    for (auto [view, side] : {std::pair(&home, &tie.home), std::pair(&away, &tie.away)}) {
        view->Set("name", side->name);
        view->Set("picture", side->icon);
        view->Set("score", ScoreOf(*side));
    }
    Set("own", tie.own);
    Set("winner", tie.winner);
    Set("isShootout", tie.isShootout);
}

Motion FullScreenCLEliminationItem::CountUp(const EliminationItemData& tie) const {
    // The score takes 0.25 + 0.5 + 0.25 seconds and the two pulses 0.2 each: 1.4 in all, which is
    // CountTime. Play() starts the flight of the badges by that constant, so change them together.
    constexpr double Large = 1.5, Grow = 0.25, Counted = 0.5, Pulse = 0.2;
    // The views and the tie are copied in, because the motion still runs after this call has
    // returned.
    auto write = [home = home, away = away, tie](double part) {
        home.Set("score", ScoreOf(tie.home, part));
        away.Set("score", ScoreOf(tie.away, part));
    };
    auto size = [this](double scale) { return Scale(homeScore, scale, Grow).Join(Scale(awayScore, scale, Grow)); };
    Motion motion(*this);
    motion.Call([write] { write(0); })
        .Append(size(Large))
        .Append(Count(*this, 0, 1, Counted, write).With(Ease::Linear))
        .Append(size(1))
        .Call([view = View(*this), tie] { view.Set("winner", tie.winner); });
    if (tie.winner.empty()) return motion;
    View badge = BadgeOf(tie.winner);
    return motion.Append(Scale(badge, 1.35, Pulse)).Append(Scale(badge, 1, Pulse));
}

void MatchMapComponent::Show(EliminationRounds rounds, const View& button) {
    Show(std::move(rounds));
    // The other Show() has just made these visible, so hiding has to follow it. It also completes
    // an older telling, whose last steps use the stored button, so the new one is stored only
    // afterwards.
    championText.SetAlpha(0);
    for (const Round& round : _rounds) round.place.SetAlpha(0);
    _button = button;
    _button.SetActive(false);
    skipBtn.SetActive(true);
    skipBtn.OnClick([this] { _telling.Complete(); });
}

void MatchMapComponent::Show(EliminationRounds rounds) {
    // Has to come first: an older telling that finished after SetData() could write its scores and
    // winners over the new ones.
    _telling.Complete();
    _data = std::move(rounds);
    for (size_t place = 0; place < _rounds.size(); ++place) {
        _rounds[place].ties.SetData(_data.rounds[place].ties);
        _rounds[place].head.Set("dates", _data.rounds[place].dates);
    }
    auto hasStar = [](const auto& round) { return std::ranges::any_of(round.ties, &EliminationItemData::isShootout); };
    Set("hasStars", std::ranges::any_of(_data.rounds, hasStar));
    cup.SetPicture(_data.cup);
    championText.SetText(_data.champion);
    championText.SetAlpha(1);
    for (const Round& round : _rounds) round.place.SetAlpha(1);
    BeatOwnBadge();
}

void MatchMapComponent::Play() {
    constexpr double OneAfterAnother = 0.1, Told = 0.5, Appear = 0.3;
    Motion telling(*this);
    // The columns start at 0, 0.1, 0.2 and 0.3 seconds and take 0.2 each, so the last one is in at
    // 0.5, which is Told, when the counting begins.
    for (size_t place = 0; place < _rounds.size(); ++place)
        telling.Insert(OneAfterAnother * double(place), Fade(_rounds[place].place, 1, 0.2));
    bool isDecided = false;
    if (_data.now >= 0) {
        Round& now = _rounds[size_t(_data.now)];
        const std::vector<EliminationItemData>& ties = _data.rounds[size_t(_data.now)].ties;
        for (size_t i = 0; i < now.ties.Count(); ++i) {
            now.ties[i].Show(BeforeLastLeg(ties[i]), int(i));
            telling.Insert(Told, now.ties[i].CountUp(ties[i]));
        }
        isDecided = !ties.front().winner.empty();
    }
    if (isDecided) MoveOn(telling, Told + FullScreenCLEliminationItem::CountTime);
    telling
        .Call([this] {
            skipBtn.SetActive(false);
            _button.SetActive(true);
        })
        .Append(Fade(_button, From(0), Appear));
    bool isFinal = _data.now + 1 == EliminationRounds::Count;
    // A world cup takes Q_ADVANCE in any case. Elsewhere that needs a decided round before the
    // final; a first leg and the final take Q_SCHEDULE.
    AudioManager::Instance().PlaySound(_data.isWorldCup || (isDecided && !isFinal) ? SoundId::Q_ADVANCE
                                                                                   : SoundId::Q_SCHEDULE);
    _telling = telling.Play();
}

// Lets the winners' badges fly to their next tie. After the final, the cup pops and the champion's name appears.
void MatchMapComponent::MoveOn(Motion& telling, double at) {
    constexpr double Flight = 0.4;
    auto fly = [&](const View& from, const View& to) {
        Point start = from.Center(), end = to.Center();
        to.SetAlpha(0);
        telling.Insert(at, Fade(to, 1, 0.1));
        // The badge that moves is the one in the next round, displaced to the old place. With
        // centres at (100, 50) and (300, 80) it starts at an offset of (-200, -30) and ends where
        // it belongs.
        telling.Insert(at, Move(to, From(Point{start.x - end.x, start.y - end.y}), Flight));
    };
    size_t now = size_t(_data.now), next = now + 1;
    if (next == _rounds.size()) {
        telling.Insert(at, Scale(cup, 1.35, Flight / 2).Append(Scale(cup, 1, Flight / 2)));
        telling.Insert(at, Fade(championText, 1, Flight));
        return;
    }
    for (size_t i = 0; i < _rounds[now].ties.Count(); ++i) {
        const EliminationItemData& tie = _data.rounds[now].ties[i];
        // Two neighbouring ties feed one: 6 and 7 both lead to tie 3. The winner's side there is
        // found by name, and empty names are ruled out so that two unknown sides do not match.
        const EliminationItemData& later = _data.rounds[next].ties[i / 2];
        const Side& winner = tie.winner == "home" ? tie.home : tie.away;
        for (auto [name, side] : {std::pair("home", &later.home), std::pair("away", &later.away)})
            if (!winner.name.empty() && side->name == winner.name)
                fly(_rounds[now].ties[i].BadgeOf(tie.winner), _rounds[next].ties[i / 2].BadgeOf(name));
    }
}

// Lets the badge of the player's side beat in each of its ties.
void MatchMapComponent::BeatOwnBadge() {
    _beat.Kill();
    Motion beat(*this);
    for (size_t place = 0; place < _rounds.size(); ++place)
        for (size_t i = 0; i < _rounds[place].ties.Count(); ++i) {
            const EliminationItemData& tie = _data.rounds[place].ties[i];
            if (tie.own.empty()) continue;
            View badge = _rounds[place].ties[i].BadgeOf(tie.own);
            // One beat lasts 3 seconds: 2 of rest, half a second to grow and half a second to
            // shrink back.
            beat.Insert(2, Scale(badge, 1.2, 0.5)).Insert(2.5, Scale(badge, 1, 0.5));
        }
    if (beat.Length() > 0) _beat = beat.Loop().Play();
}

} // namespace Kickvale

/*
 * Plays a coach's match through the screens and checks what he reads, what Enter does and what
 * state the match is in afterwards. The fixture registers a coach, signs him with a club and turns
 * the days until his team waits, so a test starts on the line-up page with a match that has not
 * begun. Tests press buttons by their words or by key, and such a press also lets two seconds
 * pass; where timing itself is checked they call the reader directly. Coach, time and screens are
 * singletons, so the fixture sets clock and seed anew and deletes the storage at the end.
 */
#include "tests/persistence/FullDisk.h"
#include "tests/screen/Reader.h"
#include "tests/screen/Stage.h"

#include "career/person/InheritLogic.h"
#include "career/tutorial/TutorialManager.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/competitions/CoachLeagueManager.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachUser.h"
#include "coach/turn/CoachTimeManager.h"
#include "coach/world/CoachClubManager.h"
#include "data/common/Lang.h"
#include "data/common/RankString.h"
#include "data/constants/LangID.h"
#include "data/constants/ScreenIds.h"
#include "data/constants/SoundId.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameTables.h"
#include "engine/Application.h"
#include "engine/Random.h"
#include "persistence/RecordManager.h"
#include "persistence/SaveFolder.h"
#include "shell/GameManager.h"
#include "ui/coach/lineup/CoachCard.h"
#include "ui/common/AudioManager.h"
#include "ui/common/CloseGame.h"
#include "ui/common/UIController.h"
#include "ui/widgets/LeagueLines.h"
#include "ui/widgets/Shirt.h"
#include "ui/widgets/lineup/LineUpSheet.h"

#include <QKeyEvent>
#include <gmock/gmock.h>
#include <ranges>
#include <set>

using namespace Kickvale;
using testing::AllOf;
using testing::Contains;
using testing::Not;

namespace {

// A new coach with a club, on the day of his first match.
class CoachMatchUITest : public StageTest {
protected:
    CoachMatchUITest() {
        // The first day depends on the version of the tables, so they are loaded before the clock
        // is set. The tick is multiplied by 1000 because the clock takes milliseconds. The fixed
        // seed makes the random draws repeat from run to run.
        GameTables::LoadAll();
        engine::Clock::SetByHand(CoachConst::FIRST_DAY_TICK(GameTables::Csv_Version) * 1000);
        engine::Random::Seed(5);
        RecordManager::Instance().Init();
        UIController::Instance();
        NewCoach coach{.name = "Ned Cole", .icon = "101", .position = PositionId::FW, .country = 101, .money = 50'000};
        coach.abilityData = InheritLogic::NewCoachAbility();
        coach.formationData = {{1, 2}};
        engine::RunToEnd(GameManager::Instance().RegistCoach(coach));
        for (TutorialId step : {TutorialId::CoachStart, TutorialId::BattleEnd})
            TutorialManager::Instance().Save(step); // ends the tutorial
        // The offers must be triggered first: the next line signs the first entry of ContractDic
        // and needs the map not to be empty.
        Clubs().Offers.TriggerContractForNew();
        Clubs().AgreeContract(Clubs().ContractDic.begin()->first);
        PlayToHisNextMatch();
        // Gives the pages opened by the last turn a second to appear. An event would stand in the
        // way of the line-up page with which the tests begin, so it is answered with its first
        // button, whichever that is.
        Pass(1);
        if (IsOpen(ScreenIds::UserRandomEventUI)) Press(reader.Buttons().front()); // an event of the first week
    }
    // Logs out before the storage is deleted, so that whatever the logout still writes goes as
    // well and the next test finds no coach.
    ~CoachMatchUITest() override {
        engine::RunToEnd(GameManager::Instance().Logout());
        RecordManager::Instance().DeleteStorage();
    }

    // Looks the manager up at each call instead of keeping it, so that a test which logs out and
    // in again does not go on with an old one.
    static CoachUserClubManager& Clubs() { return *CoachUser::Instance().ClubManager; }
    static CoachUserBattleManager& Matches() { return *CoachUser::Instance().BattleManager; }
    // Does nothing while a match is already waiting, so a test that wants the next match must
    // first play the current one to its end. Next only starts a turn; the engine has to be stepped
    // until the turn has stopped running before the waiting match can be asked for again.
    static void PlayToHisNextMatch() {
        while (!Matches().IsWaiting()) {
            CoachTimeManager::Instance().Next();
            engine::StepUntil([] { return !CoachTimeManager::Instance().IsRunning(); });
        }
    }
    static bool IsOpen(std::string_view id) { return UIController::Instance().IsPanelShow(id); }
    // What stands on the card of a man with this name.
    static std::string RatingOn(const QQuickItem& items, const QString& name) {
        // Searches depth first. An item counts as a card only if it has a rating property, bears
        // the name and is visible; otherwise its children are searched. A card with an empty
        // rating does not end the search, so an empty result means either that no card was found
        // or that none shows a rating yet.
        for (const QQuickItem* item : items.childItems()) {
            bool isCard = item->property("rating").isValid() && item->property("name") == name && item->isVisible();
            std::string rating = isCard ? item->property("rating").toString().toStdString() : RatingOn(*item, name);
            if (!rating.empty()) return rating;
        }
        return {};
    }
    // A missing button fails the test with a list of the buttons that are there, but the test goes
    // on. The two seconds afterwards let animations and page changes finish, which makes this
    // helper too slow for tests that look at the moments in between.
    void Press(std::string_view words) {
        EXPECT_TRUE(reader.Press(words)) << words << " is not among " << testing::PrintToString(reader.Buttons());
        Pass(2);
    }
    // Sends press and release, as a real key would, since a control may act on either. sendEvent
    // handles the event before it returns, so the event may live on the stack.
    void Press(Qt::Key key) {
        for (QEvent::Type type : {QEvent::KeyPress, QEvent::KeyRelease}) {
            QKeyEvent event(type, key, Qt::NoModifier);
            QCoreApplication::sendEvent(display.Canvas()->window(), &event);
        }
        Pass(2);
    }

    // Made before the constructor's body runs, which already uses it, and after the base class
    // that owns the display.
    Reader reader{display.Canvas()->window()};
};

TEST_F(CoachMatchUITest, EnterPlaysBothHalvesWithHisElevenAlsoWithTiredAndInjuredMen) {
    CoachClub& club = *CoachUser::Instance().GetClub();
    // Asks the match again at each call, so the comparison after the kick-off sees the line-up as
    // it is then, while the slots in the next line stay as they were chosen.
    auto eleven = [&] { return Matches().CurBattle->GetLineUp(club.Id); };
    const FormationSlots chosen = eleven().GetSlots();
    Press("Back");
    // Takes a full man's worth of HP from the man in slot 11 while the page is closed. The next
    // turn brings the page back, so it opens with him already exhausted.
    club.GetCoachNpcPlayer(chosen.at(11))->DelHP(CoachConst::NPC_FULL_HP);
    CoachTimeManager::Instance().Next();
    Pass(1);
    Press(Qt::Key_Return);
    // The half is decided at the kick-off, before its page has told it: the state is already
    // FIRST_HALF_END although nobody has skipped anything yet. Equal slots show that Enter took
    // the eleven as chosen and did not replace the tired man.
    EXPECT_EQ(Matches().CurBattle->State, BattleState::FIRST_HALF_END);
    EXPECT_EQ(eleven().GetSlots(), chosen);
    EXPECT_EQ(Matches().LastTacticId, 1) << "a new coach begins with the first tactic";

    Press("Skip to half-time");
    club.GetCoachNpcPlayer(chosen.at(5))->InjuredType = InjuryType::SERIOUS_INJURY;
    // The injury was set directly on the man, so the page is opened again to build itself from the
    // changed match.
    UIController::Instance().OpenPanel(ScreenIds::FormationSettingUI,
                                       FormationSettingProperties{Matches().CurBattle.get()});
    Pass(2);
    Press(Qt::Key_Return);
    EXPECT_EQ(Matches().CurBattle->State, BattleState::BATTLE_END);
    // An end time beyond the first half proves that the injured man went on playing; had he been
    // replaced at half-time, his time would have ended there.
    EXPECT_GT(Matches().CurBattle->GetUserClub()->GetPlayer(chosen.at(5))->EndBattleTime, BattleTime::FIRST_HALF_TIME);
}

// Each line away from a man's own counts against him.
TEST_F(CoachMatchUITest, NobodyMakesTheBestElevenStrongerByExchangingTwoMen) {
    // Takes one club in twenty to keep the test short: 1, 21, 41 and so on. It starts at 1 because
    // the club before serves as the opponent. The quotient i / Every alternates between even and
    // odd, so club 1 keeps 15 fit men, club 21 keeps 9 and club 41 keeps 15 again.
    constexpr size_t Every = 20;
    constexpr int Line = 25;
    const std::vector<CoachClub*> clubs = CoachClubManager::Instance().GetClubs();
    for (size_t i = 1; i < clubs.size(); i += Every) {
        CoachClub& club = *clubs[i];
        const size_t fit = i / Every % 2 == 0 ? 15 : 9; // so places stay empty in half of the clubs
        for (CoachNPCPlayer* man : club.CoachNpcPlayers | std::views::drop(fit))
            man->InjuredType = InjuryType::SLIGHT_INJURY;
        CoachBattle match(CoachFixture{.Home = &club, .Away = clubs[i - 1]});
        LineUpSheet sheet{match.GetLineUp(club.Id),
                          [&](int man, int position) { return CardOf(*club.GetCoachNpcPlayer(man), position); }};
        // Rates an eleven independently of Best: the sum of the men's scores in their places, less
        // 25 for each line between that place and a man's own. A man with 70 who stands two lines
        // away counts 70 - 50 = 20. Position 0 asks for the card in his own position, which gives
        // his own line.
        auto strengthOf = [&](const LineUp& eleven) {
            int sum = 0;
            for (auto [slot, man] : eleven.GetSlots()) {
                FootballerCard there = sheet.CardIn(man, slot);
                sum += there.score - Line * std::abs(there.line - sheet.card(man, 0).line);
            }
            return sum;
        };
        for (const CoachFormationConfig& formation : ConfigList<CoachFormationConfigTable>()) {
            SCOPED_TRACE(club.Name + ", " + std::string(formation.Name()));
            sheet.lineUp.SetFormation(formation.id);
            // Measured after the formation has changed and before Best is applied, so both sums
            // belong to the same formation and the comparison is fair.
            int before = strengthOf(sheet.lineUp);
            sheet.lineUp = sheet.Best();
            int best = strengthOf(sheet.lineUp), most = 0;
            EXPECT_GE(best, before);
            EXPECT_EQ(sheet.lineUp.Check(), LineUpRefusal::None);
            // Applying Best to its own result must change nothing. Otherwise men of equal worth
            // would swap places each time the button is pressed.
            EXPECT_EQ(sheet.Best().GetSlots(), sheet.lineUp.GetSlots()) << "equal men must stay";
            for (const CoachNPCPlayer* man : club.CoachNpcPlayers)
                for (int slot = 1; slot <= 11; ++slot) {
                    // Starts from the best eleven again for each attempt, so one move is tried at
                    // a time and moves do not add up. Men from the bench and injured men are tried
                    // in each of the 11 slots too.
                    LineUp changed = sheet.lineUp;
                    changed.Move(man->GetID(), slot);
                    most = std::max(most, strengthOf(changed));
                }
            // Equality asks for two things: no move gives more than the best eleven, and at least
            // one move gives just as much. A best eleven that was merely better than before would
            // not pass.
            EXPECT_EQ(most, best);
        }
    }
}

TEST_F(CoachMatchUITest, WhoeverWouldBeTiredAtHalfTimeIsNotInTheBestElevenWhileOthersAreFresh) {
    CoachClub& club = *CoachUser::Instance().GetClub();
    LineUpSheet sheet{Matches().CurBattle->GetLineUp(club.Id),
                      [&](int man, int position) { return CardOf(*club.GetCoachNpcPlayer(man), position); }};
    sheet.lineUp = sheet.Best();
    // Tires one man at a time. Best is only asked here and its answer is not stored, so
    // sheet.lineUp stays the same while its slots are walked through.
    for (auto [slot, id] : sheet.lineUp.GetSlots()) {
        CoachNPCPlayer& man = *club.GetCoachNpcPlayer(id);
        // Leaves him with TIRED + 5: still fresh now, but so close to the limit that a half would
        // bring him below it. Slot 0 means that he is not in the eleven, whose slots run from 1 to
        // 11.
        man.DelHP(man.HP() - PlayerHPStatus::TIRED - 5);
        EXPECT_EQ(sheet.Best().GetSlot(id), 0) << slot;
        // Makes him fresh again before the next man is tired, so that there are always others who
        // could take the place.
        man.AddHP(CoachConst::NPC_FULL_HP, false);
    }
}

TEST_F(CoachMatchUITest, BestElevenIsTheMainButtonWhileItWouldReplaceATiredMan) {
    const engine::Layout& page = *UIController::Instance().GetScreenById(ScreenIds::FormationSettingUI);
    // Compares two truths for each button, so it checks both that the named button is the main one
    // and that the other is not. Two main buttons would fail just as none would.
    auto expectMain = [&](std::string_view main) {
        for (std::string_view button : {"nextBtn", "editor/bestBtn"})
            EXPECT_EQ(engine::View(page, button).Item()->property("kind") == "main", button == main) << button;
    };
    expectMain("nextBtn");
    const CoachClub& club = *CoachUser::Instance().GetClub();
    CoachNPCPlayer& man = *club.GetCoachNpcPlayer(Matches().CurBattle->GetLineUp(club.Id).GetPlayer(11));
    // Leaves exactly TIRED, which already counts as tired. The page is then opened again, as it
    // showed a fresh man when it was built.
    man.DelHP(man.HP() - PlayerHPStatus::TIRED);
    UIController::Instance().OpenPanel(ScreenIds::FormationSettingUI,
                                       FormationSettingProperties{Matches().CurBattle.get()});
    Pass(2);
    expectMain("editor/bestBtn");
    Press("Best eleven");
    expectMain("nextBtn");
}

// Whoever looks away during the first half must not begin the second one with the next press.
TEST_F(CoachMatchUITest, TheFirstHalfStaysUntilHeGoesOn) {
    Press("Kick off");
    // Far longer than the half takes to be told, so a page that went on by itself would be gone by
    // now.
    Pass(20);
    EXPECT_TRUE(IsOpen(ScreenIds::CoachFirstHalfUI));
    // This press may only close the first half. Were it also passed on to the line-up page behind,
    // the second half would be played and the state would be BATTLE_END.
    Press(Qt::Key_Return);
    EXPECT_FALSE(IsOpen(ScreenIds::CoachFirstHalfUI));
    EXPECT_EQ(Matches().CurBattle->State, BattleState::FIRST_HALF_END);
}

TEST_F(CoachMatchUITest, CardsAtHalfTimeShowWhoPlayedHowWellAndWhoComesOn) {
    Press("Kick off");
    Press("Skip to half-time");
    CoachBattleClub& club = *Matches().CurBattle->GetUserClub();
    LineUp eleven = Matches().CurBattle->GetLineUp(club.Id());
    int keeper = eleven.GetPlayer(1), striker = eleven.GetPlayer(11), reserve = eleven.GetBench().front();
    // One whole and one broken score, set before the page is opened again: 8 must be shown without
    // decimals and 7.5 with one.
    club.GetPlayer(keeper)->score = 8;
    club.GetPlayer(striker)->score = 7.5;
    club.Club.GetCoachNpcPlayer(striker)->InjuredType = InjuryType::SLIGHT_INJURY;
    UIController::Instance().OpenPanel(ScreenIds::FormationSettingUI,
                                       FormationSettingProperties{Matches().CurBattle.get()});
    Pass(2);
    auto nameOf = [&](int man) { return Shirt::NameOn(club.GetPlayer(man)->GetName()); };
    // Finds a man's button by his shirt name and the comma after it, so that a name which merely
    // begins with his does not match. He must have a button on the page. The list is kept in a
    // local variable because the found string must outlive the press.
    auto touch = [&](int man) {
        std::vector<std::string> buttons = reader.Buttons();
        auto isHis = [&](const std::string& button) { return button.starts_with(nameOf(man) + ","); };
        Press(*std::ranges::find_if(buttons, isHis));
    };
    touch(striker);
    EXPECT_THAT(reader.Texts(), AllOf(Contains(testing::StartsWith("Injured until")), Not(Contains("Half-time"))))
        << "both stand in the same place";
    // A second touch on the same man lets go of him, and the half-time text returns to the place
    // where his injury stood.
    touch(striker);
    EXPECT_THAT(reader.Texts(), Contains("Half-time"));
    Press("Make your changes");
    auto ratingOf = [&](int man) { return RatingOn(*display.Canvas(), QString::fromStdString(nameOf(man))); };
    EXPECT_EQ(ratingOf(keeper), "8");
    EXPECT_EQ(ratingOf(striker), "7.5");
    // Touching two men one after the other exchanges them. The reserve, who has no score from the
    // first half, then shows "Sub" on his card.
    for (int man : {reserve, striker}) touch(man);
    EXPECT_EQ(ratingOf(reserve), "Sub");
}

TEST_F(CoachMatchUITest, HalfTimeIsShownOnceHeHasLeftTheFirstHalf) {
    Press("Kick off");
    Pass(8); // the first half is told to its end
    const engine::Layout& page = *UIController::Instance().GetScreenById(ScreenIds::FormationSettingUI);
    const engine::View left(page, "expressionText"), right(page, "expressionCopy"), panel(page, "halfPanel");
    const BattlePlayer& keeper = *Matches().CurBattle->GetUserClub()->GetPlayer(
        Matches().CurBattle->GetLineUp(CoachUser::Instance().GetClubId()).GetPlayer(1));
    // The second entry of the playing sounds is the one that half-time uses.
    auto cue = [] { return AudioManager::Instance().Playing()[1]; };
    auto isRated = [&] {
        return !RatingOn(*display.Canvas(), QString::fromStdString(Shirt::NameOn(keeper.GetName()))).empty();
    };
    auto counted = [&] { return engine::View(page, "figures").Item()->property("grown").toDouble(); };
    // The line-up page is already there behind the first half, but its show must not have begun:
    // no text, no ratings and no sound, or he would miss them.
    EXPECT_FALSE(left.IsActive() || isRated() || cue() == SoundId::FORMATION_HALF_PERFORMANCE);
    EXPECT_GT(panel.Offset().y, 0) << "nobody would see it slide in behind that page";
    // Uses the reader directly, because the helper's two seconds would jump over the moments
    // checked here. Counted from this press, the banner and its sound are there at 0.5 seconds,
    // the cards are still unrated at 1.5, ratings appear at 2.0 with the figures at 0, and at 3.0
    // the figures are full and the banner is gone.
    ASSERT_TRUE(reader.Press("Continue"));
    Pass(0.5);
    EXPECT_EQ(cue(), SoundId::FORMATION_HALF_PERFORMANCE);
    EXPECT_LT(left.Offset().x, 0);
    EXPECT_GT(right.Offset().x, 0);
    EXPECT_EQ(panel.Offset().y, 0) << "its buttons wait for nothing";
    Pass(1);
    EXPECT_FALSE(isRated());
    Pass(0.5);
    EXPECT_TRUE(isRated());
    EXPECT_EQ(counted(), 0);
    Pass(1);
    EXPECT_EQ(counted(), 1);
    EXPECT_FALSE(left.IsActive() || right.IsActive());
}

// Also at the next match nothing is left of it.
TEST_F(CoachMatchUITest, WhoGoesOnAtOnceEndsTheHalfTimeBanner) {
    const engine::Layout& page = *UIController::Instance().GetScreenById(ScreenIds::FormationSettingUI);
    auto isLeft = [&] {
        return engine::View(page, "expressionText").IsActive() || engine::View(page, "expressionImg").IsActive();
    };
    Press("Kick off");
    // The two rounds leave half-time in different ways: one goes to the line-up, the other
    // straight into the second half.
    for (std::string_view button : {"Make your changes", "Play on"}) {
        if (button == "Play on") // shows half-time again
            UIController::Instance().OpenPanel(ScreenIds::FormationSettingUI,
                                               FormationSettingProperties{Matches().CurBattle.get()});
        else ASSERT_TRUE(reader.Press("Skip to half-time"));
        // Late enough for the banner and its sound to be running, which the next checks confirm,
        // and early enough to interrupt them.
        Pass(0.6);
        EXPECT_TRUE(isLeft());
        EXPECT_EQ(AudioManager::Instance().Playing()[1], SoundId::FORMATION_HALF_PERFORMANCE) << button;
        ASSERT_TRUE(reader.Press(button));
        // Looks at 150 single frames, or 2.5 seconds, because a leftover step of the animation
        // might show the banner or start the score sound for a moment only. A single look at the
        // end would miss that.
        for (int frames = 0; frames < 150; ++frames) {
            Pass(1.0 / 60);
            ASSERT_FALSE(isLeft() || AudioManager::Instance().Playing()[1] == SoundId::FORMATION_TECH_SCORE) << button;
        }
    }
    EXPECT_EQ(Matches().CurBattle->State, BattleState::BATTLE_END);
    EXPECT_FALSE(engine::View(page, "halfPanel").IsActive());
}

TEST_F(CoachMatchUITest, MoreThanTwoScorersTakeTurns) {
    Press("Kick off");
    // The goals are written in after the half has been decided and before half-time shows them, so
    // the number of scorers does not depend on the random draws.
    for (int man : {1, 2, 3}) {
        BattlePlayer& scorer = *Matches().CurBattle->HomeClub.PlayingList[size_t(man)];
        scorer.goal = 1;
        scorer.GetGoalTime = {man};
    }
    Press("Skip to half-time");
    const engine::Text scorers(*UIController::Instance().GetScreenById(ScreenIds::FormationSettingUI), "bar/homeNote");
    std::set<std::string> shown;
    double faintest = 1;
    // Watches 12 seconds frame by frame. A text is noted only at full strength, and the faintest
    // value counts only after the first such text, so the first fade-in cannot pass for a change
    // of scorers. Between two texts the line must sink to about 0.1 and not vanish.
    for (int frames = 0; frames < 720; ++frames) {
        Pass(1.0 / 60);
        if (scorers.Alpha() == 1) shown.insert(scorers.GetText());
        else if (!shown.empty()) faintest = std::min(faintest, scorers.Alpha());
    }
    EXPECT_GT(shown.size(), 1);
    EXPECT_NEAR(faintest, 0.1, 0.05);
}

TEST_F(CoachMatchUITest, HePicksAFormationAndPlaysBothHalves) {
    ASSERT_TRUE(IsOpen(ScreenIds::FormationSettingUI));
    Press("Back"); // the match waits
    EXPECT_FALSE(IsOpen(ScreenIds::FormationSettingUI));
    EXPECT_THAT(reader.Texts(), Contains("Your team is waiting"));
    CoachTimeManager::Instance().Next();
    Pass(1);
    ASSERT_TRUE(IsOpen(ScreenIds::FormationSettingUI));
    int usual = CoachUser::Instance().GetClub()->GetLastBattleFormation();
    std::string usualName = FindConfig<CoachFormationConfigTable>(usual)->Name();
    Press(usualName);
    std::vector<std::string> known = reader.Buttons();
    // Keeps only the buttons with a level, which are the formations to choose from. At least two
    // are needed so that one differs from the usual: if the first is the usual one, the last is
    // taken.
    std::erase_if(known, [](const std::string& words) { return words.find(", Lv") == words.npos; });
    ASSERT_GE(known.size(), 2u);
    Press(known.front().starts_with(usualName) ? known.back() : known.front());
    for (int steps = 0; steps < 4; ++steps) Press(Qt::Key_Up); // to a footballer
    Press("Kick off");
    EXPECT_NE(Matches().CurBattle->GetUserClub()->FormationId, usual);
    EXPECT_EQ(Matches().CurBattle->State, BattleState::FIRST_HALF_END);
    Press("Skip to half-time");
    EXPECT_FALSE(IsOpen(ScreenIds::CoachFirstHalfUI));
    EXPECT_THAT(reader.Texts(), Contains("Possession, %"));
    // The keyboard's focus must have moved along with the page, so that Enter goes on without any
    // arrow key.
    const QQuickItem* focus = display.Canvas()->window()->activeFocusItem();
    EXPECT_TRUE(focus->isVisible() && focus->property("enterKey").toBool()) << "half-time begins at the main button";

    Press("Make your changes");
    EXPECT_THAT(reader.Texts(), Contains("Changes left: 3"));
    Press("Play on");
    EXPECT_EQ(Matches().CurBattle->State, BattleState::BATTLE_END);
    EXPECT_FALSE(IsOpen(ScreenIds::FormationSettingUI));
    EXPECT_TRUE(IsOpen(ScreenIds::CoachBattleDetailUI));

    // The results of the match, one screen after another.
    Matches().CurBattle->GetUserClub()->Coach.Score = 0; // the lowest possible rating
    // Opened only now, after the score has been set to 0, so that the screen reads the lowest
    // value.
    Press("Show the result");
    EXPECT_THAT(reader.Texts(), Contains("1.0")) << "the lowest rating must be shown as 1.0";
    Press("Spend experience");
    ASSERT_TRUE(IsOpen(ScreenIds::CoachPropertyUI));
    Press("Continue");
    EXPECT_TRUE(IsOpen(ScreenIds::CoachPropertyUI)) << "the screen must stay until all experience is spent";
    while (CoachUser::Instance().CheckCanAssignExpOnce()) Press("Improve Tactics");
    // With all experience spent, each "Continue" leads exactly one screen further, in this order.
    for (std::string_view next : {ScreenIds::LeagueResultUI, ScreenIds::CoachFullScreenLeagueRankUI}) {
        Press("Continue");
        EXPECT_TRUE(IsOpen(next)) << next;
    }
}

// While his team waits, the other matches of the day have been played.
TEST_F(CoachMatchUITest, TheArrowsOfATableCompareWithTheSameOneBeforeAndAfterHisMatch) {
    // Collects the former rank of each club in the normal leagues and checks on the way that no
    // table lists a club above one with more points. Equal points are allowed.
    auto formerRanks = [] {
        std::map<std::string, int> ranks;
        for (const League* league : CoachLeagueManager::Instance().GetNormalLeagues()) {
            std::vector<TableLine> table = TableOf(*league);
            EXPECT_TRUE(std::ranges::is_sorted(table, std::greater(), &TableLine::points)) << league->GetName();
            for (const TableLine& line : table) ranks[line.name] = line.lastRank;
        }
        return ranks;
    };
    auto play = [] {
        Matches().StartCurBattleFirstHalf();
        Matches().StartCurBattleSecondHalf();
    };
    // Three matches give the tables a history to compare with. Each round ends at the next waiting
    // match, so the state that follows is the one between the other clubs' matches and his own.
    for (int match = 0; match < 3; ++match) {
        play();
        PlayToHisNextMatch();
    }
    std::map<std::string, int> waiting = formerRanks();
    play();
    // His match may change the present ranks but not the former ones. If the former ranks were
    // taken anew when he plays, the arrows would compare with a table from the same day.
    EXPECT_EQ(formerRanks(), waiting);
}

TEST_F(CoachMatchUITest, ThePageOfHisClubShowsTheSamePlaceAsTheTableWhileHisTeamWaits) {
    for (int match = 0; match < 6; ++match) {
        Matches().StartCurBattleFirstHalf();
        Matches().StartCurBattleSecondHalf();
        Pass(1);
        PlayToHisNextMatch();
        // Whatever the turn has opened is closed to the end first, so that the texts read below
        // come from the club's page.
        engine::RunToEnd(UIController::Instance().CloseScreens());
        UIController::Instance().OpenPanel(ScreenIds::CoachClubUI);
        Pass(1);
        std::vector<TableLine> table = TableOf(*Clubs().GetLeague());
        EXPECT_THAT(reader.Texts(),
                    Contains("Rank: " + RankString(std::ranges::find(table, true, &TableLine::own)->rank)));
    }
}

// Nobody loses a match because he closes the window in the evening.
TEST_F(CoachMatchUITest, WhoClosesTheGameIsAskedFirstWhileHisTeamWaits) {
    display.OnClose(CloseGame);
    const std::string question = Lang::Get(LangID::CloseWaitingTeam);
    // A close event starts out as accepted, so false means that the game has held the window back.
    auto closeWindow = [&] {
        QCloseEvent event;
        QCoreApplication::sendEvent(display.Canvas()->window(), &event);
        Pass(2);
        return event.isAccepted();
    };
    // Runs in the child process of EXPECT_EXIT, so the question stays open in the test itself.
    // _Exit leaves at once without tearing the fixture down, and the code tells whether the game
    // was quitting.
    auto closeAgain = [] {
        CloseGame();
        std::_Exit(engine::Application::IsQuitting() ? EXIT_SUCCESS : EXIT_FAILURE);
    };
    auto language = [] { return engine::Settings::GetInt(Tavo::Globalizer::LanguageSetting); };
    for (bool isHalfTime : {false, true}) {
        if (isHalfTime) Press("Kick off");
        // Asked twice before the kick-off and twice at half-time: "Not now" must not be remembered
        // as an answer for the next attempt.
        for (int times = 0; times < 2; ++times) {
            EXPECT_FALSE(closeWindow());
            EXPECT_THAT(reader.Texts(), Contains(question));
            Press("Not now");
            EXPECT_FALSE(IsOpen(ScreenIds::SecondaryConfirmationUI));
        }
    }
    Press("Continue"); // the first half has been told
    UIController::Instance().OpenPanel(ScreenIds::SecondaryConfirmationUI,
                                       SecondaryConfirmationProperties{.description = "Sell your captain?"});
    Pass(1);
    EXPECT_FALSE(closeWindow());
    EXPECT_THAT(reader.Texts(), Contains(question)) << "he must read it before a second close ends the game";
    // Takes away the question about closing only; the one it had covered must come back
    // unanswered.
    Press("Not now");
    Pass(1);
    EXPECT_THAT(reader.Texts(), Contains("Sell your captain?"));
    Press("Not now");
    UIController::Instance().OpenPanel(ScreenIds::LanguageUI);
    Pass(1);
    Press("Deutsch");
    // A change of language asks the same question, so an open question may come from there and not
    // from the window. Closing then must still work.
    Press("Change");
    EXPECT_THAT(reader.Texts(), Contains(question));
    EXPECT_EXIT(closeAgain(), testing::ExitedWithCode(EXIT_SUCCESS), "") << "a second close needs no answer";
    EXPECT_EQ(language(), 0) << "nothing is stored before he has agreed";
    Press("Yes");
    EXPECT_EQ(language(), int(Tavo::LanguageType::Germany));
    EXPECT_EXIT(closeAgain(), testing::ExitedWithCode(EXIT_SUCCESS), "") << "he has agreed already";
    // Takes the handler off the display again, so that closing it later asks nothing.
    display.OnClose({});
}

// Both would be lost: what the disk refuses, and then the match.
TEST_F(CoachMatchUITest, WhoClosesTheGameIsAskedForRoomOnAFullDiskBeforeHisTeam) {
    const std::string room = Lang::Get(LangID::MakeRoom), team = Lang::Get(LangID::CloseWaitingTeam);
    // Held in an optional so that the disk can be full for part of the test and get room again
    // with reset.
    std::optional<FullDisk> full(std::in_place);
    // The money gives the save something new to write, which the full disk then refuses.
    CoachUser::Instance().AddMoney(5);
    engine::Step(0);
    EXPECT_FALSE(engine::RunToEnd(SaveFolder::IsOnDisk()));
    Pass(1);
    EXPECT_THAT(reader.Texts(), Contains(room));
    Press("Not now");
    EXPECT_FALSE(IsOpen(ScreenIds::SecondaryConfirmationUI)) << "he may play on";
    UIController::Instance().OpenPanel(ScreenIds::SecondaryConfirmationUI,
                                       SecondaryConfirmationProperties{.description = "Sell your captain?"});
    // The question about room lies over the captain's. Once it is declined, the captain's must
    // return without the one about room being asked again.
    CloseGame();
    Pass(1);
    Press("Not now");
    EXPECT_THAT(reader.Texts(), AllOf(Contains("Sell your captain?"), Not(Contains(room)))) << "he has answered";
    Press("Not now");
    CloseGame();
    Pass(1);
    // "Yes" tries to write again. While the disk is full this fails and the same question comes
    // back, and the team must not be mentioned before the save has succeeded.
    for (int tries = 0; tries < 2; ++tries) {
        EXPECT_THAT(reader.Texts(), AllOf(Contains(room), Not(Contains(team))));
        Press("Yes");
    }
    full.reset();
    // Now the write succeeds, so this one press both stores the game and leads on to the second
    // question.
    Press("Yes");
    EXPECT_TRUE(SaveFolder::Instance().IsFlushed());
    EXPECT_THAT(reader.Texts(), AllOf(Contains(team), Not(Contains(room))));
    Press("Not now");
    EXPECT_FALSE(IsOpen(ScreenIds::SecondaryConfirmationUI));
}

TEST_F(CoachMatchUITest, HisFormerTeamDoesNotWaitForWhoHasSignedElsewhere) {
    const CoachBattle& match = *Matches().CurBattle;
    const CoachClub& former = *CoachUser::Instance().GetClub();
    // Signs him with the given club and tries to close. The callback runs at once if there is
    // nothing to ask, so a flag that is still false means that a question was put.
    auto isAskedAt = [](int clubId) {
        Clubs().ContractDic[1] = {.Id = 1, .ClubId = clubId};
        Clubs().AgreeContract(1);
        EXPECT_EQ(CoachUser::Instance().GetClubId(), clubId);
        bool isClosed = false;
        AskBeforeClosing([&] { isClosed = true; });
        return !isClosed;
    };
    std::vector<ClubBase*> clubs = Clubs().GetLeague()->GetRankList(20);
    // Removes both sides of the waiting match, so the first club that is left has no part in it.
    std::erase_if(clubs, [&](const ClubBase* club) {
        return match.HomeClub.Id() == club->Id || match.AwayClub.Id() == club->Id;
    });
    EXPECT_FALSE(isAskedAt(clubs.front()->Id));
    // The other side of the same match is his team now, so he is asked again: what counts is his
    // present club and not the one he had when the match began to wait.
    EXPECT_TRUE(isAskedAt(match.HomeClub.Id() == former.Id ? match.AwayClub.Id() : match.HomeClub.Id()));
}

TEST_F(CoachMatchUITest, AMatchThatHeLeavesAtHalfTimeIsPlayedOnAndHisExperienceWaits) {
    Press("Kick off");
    Press("Skip to half-time");
    // Kept before the logout, because the login needs it when the coach is no longer there to ask.
    int id = CoachUser::Instance().Id;
    engine::RunToEnd(GameManager::Instance().Logout());
    EXPECT_TRUE(engine::RunToEnd(GameManager::Instance().LoginCoach(id)));
    Pass(2);
    EXPECT_EQ(Matches().CurBattle->State, BattleState::BATTLE_END);
    EXPECT_FALSE(IsOpen(ScreenIds::FormationSettingUI));
    EXPECT_TRUE(IsOpen(ScreenIds::CoachPropertyUI));
}

} // namespace

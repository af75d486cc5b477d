/*
 * Drives the tactics board of the versus mode with buttons, keys and the mouse, and then compares
 * the club's record with what the board was told. The fixture builds a career in mid-season and
 * opens the board. A test presses something or changes a footballer, dispatches the event that a
 * round or the market would send, and lets time pass. The board saves a change some time after the
 * press, so the length of each Pass decides whether the record may still be old or must be new.
 * Several tests change the record behind the board's back to find out which of the two wins.
 */
#include "tests/screen/Reader.h"
#include "tests/screen/Stage.h"
#include "tests/ui/Legible.h"

#include "data/common/ScreenProperties.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "framework/Waiting.h"
#include "match/ManualFormationHelper.h"
#include "ui/common/SampleCareer.h"
#include "ui/common/UIController.h"
#include "ui/widgets/Shirt.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/club/VersusClubManager.h"
#include "versus/user/VersusCare.h"
#include "versus/user/VersusUser.h"

#include <gmock/gmock.h>

#include <set>

using namespace Kickvale;

namespace {

// The tactics board in the middle of a season.
class VersusTacticsTest : public StageTest {
protected:
    // The members are ready before this body runs, so the career's club exists here. The card is
    // written before the board opens, because the board takes its first state from the record.
    VersusTacticsTest() {
        Record().TacticId = 1; // the first card
        UIController::Instance().OpenPanel(ScreenIds::VersusFormationSettingUI);
        Pass(4);
    }
    // This body runs before the members are destroyed, so the screens can still use the career
    // while they close.
    ~VersusTacticsTest() override { engine::RunToEnd(UIController::Instance().CloseScreens()); }

    // What is saved of the club: formation, tactic and the footballer in each place. It is a
    // reference, so a test that needs the earlier line-up must copy it.
    static VersusClubBase& Record() { return *VersusUser::Instance().MyClubBase; }
    // The beginning of a button's name is enough, and the first match is pressed. A missing button
    // ends this helper and marks the test as failed, but the test itself goes on.
    void Press(std::string_view words) {
        std::vector<std::string> buttons = reader.Buttons();
        auto found = std::ranges::find_if(buttons, [&](const auto& button) { return button.starts_with(words); });
        ASSERT_NE(found, buttons.end()) << words << " is not among " << testing::PrintToString(buttons);
        reader.Press(*found);
        Pass(0.4);
    }

    // The same club as it plays in the current season. The condition of its footballers is kept
    // here, and their places in Record().
    static VersusClub& Club() { return *VersusUser::Instance().GetCurrentSeason()->GetVersusClub(Record().ClubId); }

    // Makes all footballers fit except those in these places. The injured ones are so old that others replace them.
    void SetHurtAndTired(const std::vector<int>& hurt, const std::vector<int>& tired) {
        constexpr int Day = 24 * 3'600;
        // Everybody is made fit first, so nothing is left of the sample season or of an earlier
        // call. The recovery of 1'000 days outlasts the injuries of one day that are set below.
        for (VersusPlayer* man : Club().GetVersusPlayers()) {
            man->AddHp(VersusConst::INIT_HP);
            man->RecoverInjury(1'000 * Day);
            man->ClearBanState();
        }
        // A place leads to a footballer's id, and the id to the man in the season's club. An empty
        // place makes at() throw, so name only occupied ones.
        for (int slot : hurt) {
            VersusPlayer& man = *Club().GetVersusPlayer(Record().FormationPosition.at(slot));
            man.SetHurt(Day);
            man.CurAge = 59;
        }
        for (int slot : tired) Club().GetVersusPlayer(Record().FormationPosition.at(slot))->DelHP(VersusConst::INIT_HP);
        Tavo::EventManager::Dispatch(EventConfig::VersusMatchChange);
        Pass(1);
    }

    // The accessible name of the item with the focus.
    std::string Focused() const {
        // Without a focus, or for an item that has no accessible interface, the name is empty. It
        // then matches no footballer.
        QQuickItem* focus = display.Canvas()->window()->activeFocusItem();
        auto* read = focus ? QAccessible::queryAccessibleInterface(focus) : nullptr;
        return read ? read->text(QAccessible::Name).toStdString() : std::string();
    }
    // sendEvent delivers the key before it returns, so the event may live on the stack, and Pass
    // only waits for what the key has set in motion.
    void Press(Qt::Key key) {
        QKeyEvent event(QEvent::KeyPress, key, Qt::NoModifier);
        QCoreApplication::sendEvent(display.Canvas()->window(), &event);
        Pass(0.4);
    }

    // Presses nothing if a goalkeeper has the focus already. After 40 steps it gives up without a
    // failure, and the checks of the test have to notice it.
    void FocusOnKeeper() {
        for (int i = 0; i < 40 && Focused().find(", GK, ") == std::string::npos; ++i) Press(Qt::Key_Tab);
    }

    // The career comes first, because members are built in this order and the board needs its
    // data.
    SampleCareer career{SampleCareer::Stage::MidSeason, PlayModelType::Versus};
    Reader reader{display.Canvas()->window()};
};

TEST_F(VersusTacticsTest, ChangesAreSavedWithoutAButton) {
    ASSERT_EQ(Record().FormationPosition.size(), 11u) << "the line-up must be complete before its owner has changed it";
    int formation = Record().FormationId, tactic = Record().TacticId;
    Press("4-4-2");
    Press("3-5-2");
    EXPECT_EQ(Record().FormationId, formation);
    Pass(3);
    EXPECT_EQ(Record().FormationId, 5);
    EXPECT_EQ(Record().TacticId, tactic);

    // Here the board is closed 0.4 seconds after the last press and read half a second later. That
    // is far less than the wait above, so the save must come from closing.
    Press("Possession");
    Press("Counter-attack");
    Tavo::EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::VersusFormationSettingUI);
    Pass(0.5);
    EXPECT_EQ(Record().TacticId, 3) << "closing the board must save the change";
}

// The board still holds the old card while the record holds another. If the record was 1, it
// becomes 2, and the board must write 1 again when its objects are destroyed.
TEST_F(VersusTacticsTest, ClosingTheGameSavesTheLastChange) {
    int tactic = Record().TacticId;
    Record().TacticId = tactic == 1 ? 2 : 1; // so that there is something to save
    engine::SceneObject::DestroyAll();
    EXPECT_EQ(Record().TacticId, tactic);
}

// The event makes the board look at the club again. It must not take over the card from the
// record, since its own may be a choice that is not saved yet.
TEST_F(VersusTacticsTest, AMatchDoesNotUndoAnUnsavedChange) {
    int tactic = Record().TacticId;
    Record().TacticId = tactic == 1 ? 2 : 1; // so that there is something to save
    Tavo::EventManager::Dispatch(EventConfig::VersusMatchChange);
    Pass(0.5);
    EXPECT_EQ(Record().TacticId, tactic);
}

// The card offers to dismiss a footballer only if he is not in the eleven, so it must know the latest one.
TEST_F(VersusTacticsTest, OpeningAFootballersCardSavesTheLastChange) {
    // The same trick as above: record and board differ, and opening the card must bring the
    // board's tactic into the record.
    int tactic = Record().TacticId;
    Record().TacticId = tactic == 1 ? 2 : 1;
    std::vector<std::string> buttons = reader.Buttons();
    auto keeper =
        std::ranges::find_if(buttons, [](const auto& button) { return button.find(", GK, ") != button.npos; });
    ASSERT_NE(keeper, buttons.end());
    Press(*keeper);
    EXPECT_TRUE(UIController::Instance().IsPanelShow(ScreenIds::VersusPlayerDetailInfoUI));
    EXPECT_EQ(Record().TacticId, tactic);
}

// Place 3 is injured, place 6 is exhausted and place 9 is banned by two yellow cards. Only place 9
// may get another man, and he stays there when the ban is over.
TEST_F(VersusTacticsTest, TheBoardReplacesBannedMenOnlyAndSavesWhatItShows) {
    const FormationSlots before = Record().FormationPosition;
    SetHurtAndTired({3}, {6});
    Club().GetVersusPlayer(before.at(9))->SetYellowCard(2);
    Tavo::EventManager::Dispatch(EventConfig::VersusMatchChange);
    Pass(3.5);
    // For place 9 the comparison must be false, for the other places true. A place that has become
    // empty makes at() throw.
    for (auto [slot, player] : before)
        EXPECT_EQ(Record().FormationPosition.at(slot) == player, slot != 9) << "place " << slot;
    int standIn = Record().FormationPosition.at(9);
    Club().GetVersusPlayer(before.at(9))->ClearBanState();
    Tavo::EventManager::Dispatch(EventConfig::VersusMatchChange);
    Pass(3.5);
    EXPECT_EQ(Record().FormationPosition.at(9), standIn) << "the owner decides whether the man comes back";
}

// Up goes from the goalkeeper to the man before him, Space picks that man up, and the next Up aims
// at another place. The round comes in while he is held, and the last Space drops him.
TEST_F(VersusTacticsTest, ARoundKeepsTheFootballerWhoIsBeingMoved) {
    const FormationSlots before = Record().FormationPosition;
    FocusOnKeeper();
    for (Qt::Key key : {Qt::Key_Up, Qt::Key_Space, Qt::Key_Up}) Press(key);
    Tavo::EventManager::Dispatch(EventConfig::VersusMatchChange);
    Pass(0.5);
    Press(Qt::Key_Space);
    Pass(3.5);
    // An exchange changes exactly two places. None would mean that the round has cancelled the
    // move, more that it has rearranged the line-up.
    int moved = 0;
    for (auto [slot, player] : before) moved += Record().FormationPosition.at(slot) != player;
    EXPECT_EQ(moved, 2) << "only the moved man and the one in his new place must change places";
}

TEST_F(VersusTacticsTest, ARoundThatComesInDoesNotTakeTheMouseAway) {
    const FormationSlots before = Record().FormationPosition;
    FocusOnKeeper();
    std::vector<engine::Point> places;
    // The arrow keys find two neighbouring places, so the test needs no coordinates of its own.
    for (int i = 0; i < 2; ++i) {
        Press(Qt::Key_Up);
        places.push_back(engine::View(display.Canvas()->window()->activeFocusItem()).Center());
    }
    Mouse(QEvent::MouseButtonPress, places[0]);
    Mouse(QEvent::MouseMove, places[1]);
    {
        // The braces end the waiting before the round comes in. The mouse button stays down all
        // the while.
        Tavo::Waiting forTheRound(NetworkDelayProperties{.isBrief = true});
        Pass(0.5);
        reader.Press(FindConfig<CoachTacticsConfigTable>(1)->name()); // a tab lets the man go
    }
    Tavo::EventManager::Dispatch(EventConfig::VersusMatchChange);
    Pass(0.5);
    Mouse(QEvent::MouseButtonRelease, places[1]);
    Pass(3.5);
    int moved = 0;
    for (auto [slot, player] : before) moved += Record().FormationPosition.at(slot) != player;
    EXPECT_EQ(moved, 2) << "the man must stay in the owner's hand until he drops him";
}

// Footballers are banned or leave.
TEST_F(VersusTacticsTest, ARoundKeepsTheFocusOnTheSameItem) {
    // A footballer's button has his name before the first comma. Without a comma the whole text is
    // taken.
    auto name = [this] { return Focused().substr(0, Focused().find(',')); };
    auto isThere = [this](const std::string& who) {
        return testing::Value(reader.Buttons(), testing::Contains(testing::StartsWith(who + ",")));
    };
    FocusOnKeeper();
    for (Qt::Key key : {Qt::Key_Down, Qt::Key_Down, Qt::Key_Right}) Press(key);
    const std::string man = name();
    ASSERT_TRUE(isThere(man)) << man;
    // Both bans change the eleven on the pitch, while the focus lies on another man and must stay
    // with him.
    for (int slot : {9, 7}) {
        Club().GetVersusPlayer(Record().FormationPosition.at(slot))->SetYellowCard(2);
        Tavo::EventManager::Dispatch(EventConfig::VersusMatchChange);
        Pass(0.5);
        EXPECT_EQ(name(), man);
    }
    // The ids are copied first, because the loop dismisses footballers from the club that it would
    // otherwise walk through.
    std::vector<int> squad;
    for (const VersusPlayer* one : Club().GetVersusPlayers()) squad.push_back(one->id);
    const FormationSlots onBoard = Club().GetBattleFormationPlayers();
    int left = 0;
    for (int player : squad) {
        if (std::ranges::count(onBoard, player, [](auto& slot) { return slot.second; }) > 0) continue;
        const std::string before = name();
        Record().RemoveVersusDefaultPlayer(player);
        Tavo::EventManager::Dispatch(EventConfig::VersusPlayerDismissed, player);
        Pass(0.5);
        // The focus may move only when its own man has gone, and it must then land on another
        // footballer. The loop ends after that first move.
        left += name() != before;
        EXPECT_TRUE(name() == before || !isThere(before)) << before;
        EXPECT_TRUE(isThere(name())) << "no footballer has the focus after " << before;
        if (left == 1) break;
    }
    EXPECT_GT(left, 0);
}

// One man after the other is injured, and the best eleven is chosen each time. With 11 fit men
// nobody injured may play; with 10 fit men exactly 1 must, with 9 exactly 2.
TEST_F(VersusTacticsTest, InjuredMenAreInTheBestElevenOnlyWhenTooFewAreFit) {
    SetHurtAndTired({}, {});
    int fit = int(Club().GetVersusPlayers().size());
    for (VersusPlayer* man : Club().GetVersusPlayers()) {
        man->SetHurt(24 * 3'600);
        --fit;
        Tavo::EventManager::Dispatch(EventConfig::VersusPlayerInjuredChanged, man->id);
        Pass(0.5);
        reader.Press("Best eleven"); // grey when he was on the bench
        Pass(3.5);
        // Despite its name, CanPlay returns 0 for a man who can play, and another number for one
        // who cannot.
        auto isHurt = [](const auto& place) { return Club().GetVersusPlayer(place.second)->CanPlay(0) != 0; };
        EXPECT_EQ(Record().FormationPosition.size(), 11u) << fit << " are fit";
        EXPECT_EQ(std::ranges::count_if(Record().FormationPosition, isHurt), std::max(11 - fit, 0))
            << fit << " are fit";
    }
}

TEST_F(VersusTacticsTest, BetweenTwoSeasonsTheBestElevenHasMenWhoWillBeFit) {
    SetHurtAndTired({}, {});
    reader.Press("Best eleven");
    Pass(3.5);
    const FormationSlots best = Record().FormationPosition;
    // With all rounds played, the club is between two seasons. An injury of a day and lost
    // strength must then not cost a man his place in the best eleven.
    for (VersusCourseRound& round : VersusUser::Instance().GetCurrentSeason()->RoundSchedule)
        round.RoundStatus = VersusRoundStatus::Played;
    Club().GetVersusPlayer(best.at(9))->SetHurt(24 * 3'600);
    Club().GetVersusPlayer(best.at(7))->DelHP(VersusConst::INIT_HP);
    Tavo::EventManager::Dispatch(EventConfig::VersusMatchChange);
    Pass(0.5);
    reader.Press("Best eleven");
    Pass(3.5);
    EXPECT_EQ(Record().FormationPosition, best);
}

// He may be fit again before the next match.
TEST_F(VersusTacticsTest, ACardShowsAnInjuryUntilItHasHealed) {
    SetHurtAndTired({}, {});
    VersusPlayer& man = *Club().GetVersusPlayer(Record().FormationPosition.at(9));
    man.SetHurt(600);
    // The card is read only after the event for a change of time, because that is what makes it
    // look at the injury again.
    auto isHurt = [this] {
        Tavo::EventManager::Dispatch(EventConfig::VersusTimeChange);
        Pass(0.5);
        return testing::Value(reader.Buttons(), testing::Contains(testing::HasSubstr("Injured until")));
    };
    EXPECT_TRUE(isHurt());
    // A reference, so the addition moves the game's own time to the moment when the man is fit.
    int64_t& time = VersusTimeManager::Instance().ServerGameTime;
    time += VersusCare::GetTimeUntilFit(man);
    engine::Clock::SetByHand(time * 1000); // also the service's time, which the game may ask for now
    EXPECT_FALSE(isHurt());
}

// The bench is open before the man joins, so it must take him in by itself and show him without
// scrolling. Only the first table counts for the price; others are worth 0.
TEST_F(VersusTacticsTest, AStrongNewManSitsInSightOnTheBench) {
    Press("Bench");
    auto worth = [](const PlayerConfig& man) { return man.tableIndex == 0 ? man.Price : 0; };
    const PlayerConfig& star = *std::ranges::max_element(ConfigList<PlayerConfigTable>(), {}, worth);
    ASSERT_TRUE(Record().AddVersusDefaultPlayer(star.id, 25));
    Tavo::EventManager::Dispatch(EventConfig::VersusPlayerJoined);
    Pass(1);
    EXPECT_THAT(reader.Buttons(), testing::Contains(testing::HasSubstr(Shirt::NameOn(star.name()))));
}

TEST_F(VersusTacticsTest, AManBesideTheArrowIsTouchedByHisFace) {
    const engine::Layout& page = *UIController::Instance().GetScreenById(ScreenIds::VersusFormationSettingUI);
    const QQuickItem& bench = *engine::View(page, "editor/bench").Item();
    // Four units inside the right edge and halfway down, converted from the bench's coordinates to
    // those of the canvas. Pressing and releasing there must open a card.
    QPointF edge = bench.mapToItem(display.Canvas(), {bench.width() - 4, bench.height() / 2});
    for (QEvent::Type type : {QEvent::MouseButtonPress, QEvent::MouseButtonRelease}) Mouse(type, {edge.x(), edge.y()});
    Pass(0.5);
    EXPECT_TRUE(UIController::Instance().IsPanelShow(ScreenIds::VersusPlayerDetailInfoUI));
}

TEST_F(VersusTacticsTest, DayAndHourOfTomorrowsMatchCanBeRead) {
    // Moving each match by 24 hours puts the next one on another day, so the board must show the
    // date as well as the hour, as in "7 Mar" above "16:45".
    for (VersusCourseRound& round : VersusUser::Instance().GetCurrentSeason()->RoundSchedule)
        for (VersusBattleMiniData& battle : round.BattleDic.Values()) battle.Time += 24 * 3'600;
    Tavo::EventManager::Dispatch(EventConfig::VersusTimeChange);
    Pass(0.5);
    const engine::Layout& page = *UIController::Instance().GetScreenById(ScreenIds::VersusFormationSettingUI);
    const QQuickItem* kickOff = engine::View(page, "bar/scoreText").Item();
    EXPECT_THAT(kickOff->property("text").toString().toStdString(), testing::MatchesRegex("[0-9]+ ...\n..:.."));
    EXPECT_FALSE(kickOff->property("truncated").toBool() || Legible::IsSmall(kickOff));
}

// Unlike a banned man, a dismissed one gets no substitute from the board: 11 places become 10, and
// the choice is left to the owner.
TEST_F(VersusTacticsTest, ADismissedManLeavesAGap) {
    int slot = 9, player = Record().FormationPosition.at(slot);
    Record().RemoveVersusDefaultPlayer(player);
    Tavo::EventManager::Dispatch(EventConfig::VersusPlayerDismissed, player);
    Pass(3.5);
    EXPECT_FALSE(Record().FormationPosition.contains(slot)) << "his place must stay empty";
    EXPECT_EQ(Record().FormationPosition.size(), 10u);
}

// With the arrow keys only, from the goalkeeper to the buttons below the pitch.
TEST_F(VersusTacticsTest, ArrowsReachTheButtonsBelowThePitch) {
    FocusOnKeeper();
    // Two men change places, so the line-up is no longer the best one.
    for (Qt::Key key : {Qt::Key_Up, Qt::Key_Space, Qt::Key_Up, Qt::Key_Space}) Press(key); // so that it can be pressed
    FocusOnKeeper();
    Press(Qt::Key_Down);
    EXPECT_EQ(Focused(), "Best eleven");
}

} // namespace

/*
 * Tests how a coach buys, haggles, searches and sells on the transfer market. The fixture gives
 * his club plenty of money. The tests obtain deals through the scouts or create them, open the
 * matching screen with its properties and press its buttons. They then compare three things that
 * must agree: the texts on the screen, the state of the deal, and the club's money and men.
 * Several tests set the money to an exact sum first, since it decides what can be offered.
 */
#include "data/constants/LangID.h"
#include "tests/screen/Reader.h"
#include "tests/screen/Stage.h"

#include "coach/club/CoachUserClubManager.h"
#include "coach/market/MarketManager.h"
#include "coach/person/CoachUser.h"
#include "coach/world/CoachPlayerManager.h"
#include "data/common/StringUtil.h"
#include "data/constants/ScreenIds.h"
#include "ui/coach/market/CoachMarketBuyUI.h"
#include "ui/coach/market/CoachMarketSellDetailUI.h"
#include "ui/coach/market/CoachMarketTalkUI.h"
#include "ui/common/SampleCareer.h"
#include "ui/common/UIController.h"
#include "ui/widgets/Shirt.h"

#include <gmock/gmock.h>

using namespace Kickvale;
using testing::Contains;
using testing::HasSubstr;
using testing::Not;

namespace {

// The middle of a coach's career, with money to spend.
class CoachMarketUITest : public StageTest {
protected:
    CoachMarketUITest() {
        UIController::Instance();
        Pass(0.1);
        Own().AddClubAsset(100'000'000);
    }
    // This body runs before the members are destroyed, so the screens are closed while the career
    // they show still exists.
    ~CoachMarketUITest() override { engine::RunToEnd(UIController::Instance().CloseScreens()); }

    static CoachUserClubManager& Clubs() { return *CoachUser::Instance().ClubManager; }
    static CoachClub& Own() { return *Clubs().GetClub(); }
    static MarketManager& Market() { return MarketManager::Instance(); }
    static bool IsOpen(std::string_view id) { return UIController::Instance().IsPanelShow(id); }

    // The properties travel in a std::any, which keeps their exact type. The caller must therefore
    // pass the very type that the screen takes out again.
    template <class P>
    void Open(std::string_view id, P properties) {
        ASSERT_TRUE(UIController::Instance().OpenPanel(id, std::any(properties)));
        Pass(0.5);
    }
    // Part of a button's name is enough, which helps where the name carries a price. The first
    // button that matches is pressed by its full name; if none does, the helper stops before
    // pressing and lists what was there.
    void Press(std::string_view words) {
        std::vector<std::string> buttons = reader.Buttons();
        auto found =
            std::ranges::find_if(buttons, [&](const auto& button) { return button.find(words) != button.npos; });
        ASSERT_NE(found, buttons.end()) << words << " is not among " << testing::PrintToString(buttons);
        reader.Press(*found);
        Pass(0.6);
    }
    static CoachNPCPlayer& Stranger() {
        Clubs().Transfers.DoScoutsSearch(0, 0, 60, 0, 0);
        return *CoachPlayerManager::Instance().GetNpcPlayer(Market().GetScoutsList().front()->PlayerId);
    }

    SampleCareer career{SampleCareer::Stage::MidSeason, PlayModelType::Coach};
    Reader reader{display.Canvas()->window()};
};

TEST_F(CoachMarketUITest, ASignedManIsOnHisWayAndTheScreenSaysWhenMoneyIsMissing) {
    PlayerDeal& offer = Market().CreateDeal(PlayerDealType::Normal, Stranger(), 1'200'000);
    // Money and men are noted before the signing. Afterwards the club has exactly 1,200,000 less
    // and one man more, although his deal is still IN_DEAL.
    int id = offer.Id, men = Own().Trade.GetPlayerTotalCount();
    int64_t asset = Own().GetAsset();
    Open(ScreenIds::CoachMarketBuyUI, CoachMarketBuyProperties{id});
    EXPECT_THAT(reader.Texts(), Contains("Price: 1.2M"));
    Press("Sign him");
    EXPECT_EQ(Market().GetDeal(id)->State, PlayerDealState::IN_DEAL);
    EXPECT_EQ(Own().GetAsset(), asset - 1'200'000);
    EXPECT_EQ(Own().Trade.GetPlayerTotalCount(), men + 1);
    EXPECT_TRUE(IsOpen(ScreenIds::CoachMarketUI)) << "the market must open after a signing";

    Clubs().Transfers.DoScoutsSearch(0, 0, 60, 0, 0);
    // Takes all the money, so the talk must show the message and no button to make an offer.
    Own().DelClubAsset(Own().GetAsset());
    Open(ScreenIds::CoachMarketTalkUI, CoachMarketTalkProperties{Market().GetScoutsList().front()->Id});
    EXPECT_THAT(reader.Texts(), Contains(Lang::Get(LangID::ErrorClubAssetNotEnough)));
    EXPECT_THAT(reader.Buttons(), Not(Contains(HasSubstr("Offer"))));
}

TEST_F(CoachMarketUITest, AnOfferCannotExceedTheClubsMoney) {
    Clubs().Transfers.DoScoutsSearch(0, 0, 60, 0, 0);
    const PlayerDeal& deal = *Market().GetScoutsList().front();
    Own().DelClubAsset(Own().GetAsset());
    // Emptied and then filled, the club owns exactly one more than the price. \"More\" can thus
    // raise the offer only to the club's whole money, and the button must show that sum.
    Own().AddClubAsset(deal.Price + 1);
    Open(ScreenIds::CoachMarketTalkUI, CoachMarketTalkProperties{deal.Id});
    Press("More");
    EXPECT_THAT(reader.Texts(), Not(Contains(Lang::Get(LangID::ErrorClubAssetNotEnough)))) << "the club can pay";
    EXPECT_THAT(reader.Buttons(), Contains(HasSubstr(BigMoneyLogic::Show(Own().GetAsset()))));
    EXPECT_THAT(reader.Buttons(), Contains(HasSubstr("Offer")));
}

TEST_F(CoachMarketUITest, ATalkTellsItsChanceInAWordAndAnyPriceCanBeOffered) {
    // Each row holds the lowest and highest strength for the scouts and the chance expected: men
    // up to 60 may come, those from 85 have no interest.
    for (auto [lowest, highest, chance] : {std::tuple(0, 60, "Medium"), {85, 0, "None"}}) {
        Clubs().Transfers.DoScoutsSearch(0, lowest, highest, 0, 0);
        PlayerDeal& deal = *Market().GetScoutsList().front();
        Own().AddClubAsset(deal.Price);
        Open(ScreenIds::CoachMarketTalkUI, CoachMarketTalkProperties{deal.Id});
        EXPECT_THAT(reader.Texts(), Contains(HasSubstr(chance)));
        Press("Less"); // his club refuses less than he is worth
        Press("Offer");
        EXPECT_EQ(deal.State, PlayerDealState::END);
        // Closes the finished talk, or the next round would find its buttons and texts as well.
        engine::RunToEnd(UIController::Instance().CloseScreens());
    }
}

// The dialog with the result comes with the next frame, and a screen reader can press again before.
TEST_F(CoachMarketUITest, TwoPressesAtOnceAreOneOffer) {
    Clubs().Transfers.DoScoutsSearch(0, 0, 60, 0, 0);
    PlayerDeal& deal = *Market().GetScoutsList().front();
    deal.Price *= 10; // nobody says no to that
    // The money is enough for two such offers, so a second one would not fail for want of it. Only
    // the screen itself can stop the second press.
    Own().AddClubAsset(2 * deal.Price);
    Open(ScreenIds::CoachMarketTalkUI, CoachMarketTalkProperties{deal.Id});
    // The names are read once and no time passes between the two presses, so both reach the button
    // before the dialog can appear.
    for (const std::string& button : reader.Buttons())
        if (button.starts_with("Offer"))
            for (int press = 0; press < 2; ++press) reader.Press(button);
    Pass(0.6);
    EXPECT_EQ(deal.State, PlayerDealState::IN_DEAL);
    EXPECT_THAT(reader.Texts(), Contains(Lang::Get(LangID::TalkResultSuccess)));
    Press("All right");
    // One \"All right\" must be enough: a second offer would have left another dialog behind.
    EXPECT_FALSE(IsOpen(ScreenIds::SecondaryConfirmationUI));
}

TEST_F(CoachMarketUITest, TheListStandsByFootballersIdsUntilItIsSortedAndTheOwnMenAreNotForTheCoach) {
    CoachNPCPlayer& own = *Own().CoachNpcPlayers.back();
    // Put up for sale at a price of 1, his own man is the cheapest on the market and comes first
    // once the list is sorted by price.
    Own().Trade.SellOnePlayer(own, 1);
    Open(ScreenIds::CoachMarketUI, CoachMarketProperties{MarketShowType::MARKET});
    auto first = [&] {
        std::vector<std::string> buttons = reader.Buttons();
        return *std::ranges::find_if(buttons, [](const auto& button) { return button.starts_with("Sign "); });
    };
    auto familyOf = [](int id) { return Shirt::NameOn(CoachPlayerManager::Instance().GetNpcPlayer(id)->Name()); };
    // Finds the deal with the lowest footballer's id; before sorting, that man must head the list.
    int lowest = std::ranges::min(Market().GetDealList(), {}, &PlayerDeal::PlayerId)->PlayerId;
    EXPECT_THAT(first(), HasSubstr(familyOf(lowest)));
    Press("Price");
    EXPECT_THAT(first(), HasSubstr(familyOf(own.GetID()))) << "the cheapest must come first";
    Press(first());
    EXPECT_THAT(reader.Texts(), Contains(Lang::Get(LangID::ErrorSellMinClubPlayer)));
    EXPECT_FALSE(IsOpen(ScreenIds::CoachMarketBuyUI));
}

TEST_F(CoachMarketUITest, ScoutsIgnoreALowestStrengthAboveTheHighest) {
    ASSERT_TRUE(UIController::Instance().OpenPanel(ScreenIds::CoachMarketScoutsUI));
    Pass(0.5);
    // The presses come in pairs: one opens a choice by its present caption, the next picks a
    // value.
    for (const char* wish : {"Strength, at least: Any", "85 or more", "Strength, at most: Any", "Up to 55"})
        Press(wish);
    EXPECT_THAT(reader.Buttons(), Contains("Strength, at most: Up to 55"));
    EXPECT_THAT(reader.Buttons(), Contains("Strength, at least: 85 or more"));
    Press("Pay them");
    // Nobody can have at least 85 and at most 55, so a full list of 15 shows that one limit was
    // dropped.
    EXPECT_EQ(Market().GetScoutsList().size(), 15u);
}

TEST_F(CoachMarketUITest, SellingOneOfTheLastElevenNeedsAConfirmation) {
    // Sells men until only eleven are left. Those who already have a deal are passed over, so each
    // round takes someone new.
    while (Own().Trade.GetPlayerLeftCount() > 11) {
        auto& men = Own().CoachNpcPlayers;
        Clubs().Transfers.SellPlayer(
            (*std::ranges::find_if(men, [](auto* man) { return !man->GetMarketDeal(); }))->GetID(), 1);
    }
    int last = (*std::ranges::find_if(Own().CoachNpcPlayers, [](auto* man) { return !man->GetMarketDeal(); }))->GetID();
    Open(ScreenIds::CoachMarketSellDetailUI, CoachMarketSellProperties{last});
    EXPECT_THAT(reader.Texts(), Contains("This budget ends: 31 Jul"));
    Press("Ask ");
    // The question must come before the sale. \"Not now\" then has to leave everything as it was:
    // he keeps his club, and eleven men remain.
    ASSERT_TRUE(IsOpen(ScreenIds::SecondaryConfirmationUI));
    ASSERT_TRUE(Clubs().GetClub()) << "nothing must happen before he confirms the sale";
    Press("Not now");
    EXPECT_TRUE(Clubs().GetClub());
    EXPECT_EQ(Own().Trade.GetPlayerLeftCount(), 11);
}

} // namespace

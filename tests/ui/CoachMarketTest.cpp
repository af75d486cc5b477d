#include "data/constants/LangID.h"
#include "tests/screen/Reader.h"
#include "tests/screen/Stage.h"

#include "coach/club/CoachUserClubManager.h"
#include "coach/market/MarketManager.h"
#include "coach/person/CoachUser.h"
#include "coach/world/CoachPlayerManager.h"
#include "coach/world/FirstTeam.h"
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
    ~CoachMarketUITest() override { engine::RunToEnd(UIController::Instance().CloseScreens()); }

    static CoachUserClubManager& Clubs() { return *CoachUser::Instance().ClubManager; }
    static CoachClub& Own() { return *Clubs().GetClub(); }
    static MarketManager& Market() { return MarketManager::Instance(); }
    static bool IsOpen(std::string_view id) { return UIController::Instance().IsPanelShow(id); }

    template <class P>
    void Open(std::string_view id, P properties) {
        ASSERT_TRUE(UIController::Instance().OpenPanel(id, std::any(properties)));
        Pass(0.5);
    }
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
    int id = offer.Id, men = Own().GetPlayerTotalCount();
    int64_t asset = Own().GetAsset();
    Open(ScreenIds::CoachMarketBuyUI, CoachMarketBuyProperties{id});
    EXPECT_THAT(reader.Texts(), Contains("1.2M"));
    Press("Sign him");
    EXPECT_EQ(Market().GetDeal(id)->State, PlayerDealState::IN_DEAL);
    EXPECT_EQ(Own().GetAsset(), asset - 1'200'000);
    EXPECT_EQ(Own().GetPlayerTotalCount(), men + 1);
    EXPECT_TRUE(IsOpen(ScreenIds::CoachMarketUI)) << "the market must open after a signing";

    Clubs().Transfers.DoScoutsSearch(0, 0, 60, 0, 0);
    Own().DelClubAsset(Own().GetAsset());
    Open(ScreenIds::CoachMarketTalkUI, CoachMarketTalkProperties{Market().GetScoutsList().front()->Id});
    EXPECT_THAT(reader.Texts(), Contains(Lang::Get(LangID::ErrorClubAssetNotEnough)));
    EXPECT_THAT(reader.Buttons(), Not(Contains(HasSubstr("Offer"))));
}

TEST_F(CoachMarketUITest, AnOfferCannotExceedTheClubsMoney) {
    Clubs().Transfers.DoScoutsSearch(0, 0, 60, 0, 0);
    const PlayerDeal& deal = *Market().GetScoutsList().front();
    Own().DelClubAsset(Own().GetAsset());
    Own().AddClubAsset(deal.Price + 1);
    Open(ScreenIds::CoachMarketTalkUI, CoachMarketTalkProperties{deal.Id});
    Press("More");
    EXPECT_THAT(reader.Texts(), Not(Contains(Lang::Get(LangID::ErrorClubAssetNotEnough)))) << "the club can pay";
    EXPECT_THAT(reader.Buttons(), Contains(HasSubstr(BigMoneyLogic::Show(Own().GetAsset()))));
    EXPECT_THAT(reader.Buttons(), Contains(HasSubstr("Offer")));
}

TEST_F(CoachMarketUITest, TheListOpensAtAnAffordableManWhoWouldHelp) {
    auto gains = [&] {
        Open(ScreenIds::CoachMarketUI, CoachMarketProperties{MarketShowType::MARKET});
        return std::ranges::count_if(reader.Texts(), [](const auto& text) { return text.starts_with("+"); });
    };
    Own().DelClubAsset(Own().GetAsset() - 1);
    EXPECT_EQ(gains(), 0);
    auto find = [&] { // every formation has one place for a goalkeeper
        Clubs().Transfers.DoScoutsSearch(PositionId::GK, 80, 0, 0, 0);
        return CoachPlayerManager::Instance().GetNpcPlayer(Market().GetScoutsList().back()->PlayerId);
    };
    CoachNPCPlayer& star = *find();
    const CoachNPCPlayer* keeper = FirstTeam(Own()).GetRival(star).player;
    PlayerDeal& offer = Market().CreateDeal(PlayerDealType::Normal, star, 1);
    EXPECT_EQ(gains(), 1);
    EXPECT_THAT(reader.Texts(), Contains(HasSubstr("now: " + Shirt::NameOn(keeper->Name()))));

    // From now on other goalkeepers are compared with him, though he has not arrived yet, and the old one may be sold.
    EXPECT_TRUE(FirstTeam(Own()).GetStandIn(*keeper).player);
    ASSERT_TRUE(Clubs().Transfers.DoPlayerDeal(offer));
    EXPECT_EQ(FirstTeam(Own()).GetRival(*find()).player, &star);
    EXPECT_FALSE(FirstTeam(Own()).GetStandIn(*keeper).player);
}

TEST_F(CoachMarketUITest, AManWithoutAPlaceInTheFormationIsJudgedWhereHeWouldPlay) {
    Own().SetLastFormationPlayers(5, {}); // three defenders, none of them a full back
    auto find = [](int from, int to) {
        Clubs().Transfers.DoScoutsSearch(PositionId::DL, from, to, 0, 0);
        return Market().GetScoutsList().back();
    };
    for (bool isStar : {true, false}) {
        PlayerDeal& deal = isStar ? *find(85, 0) : *find(0, 55);
        const CoachNPCPlayer& man = *CoachPlayerManager::Instance().GetNpcPlayer(deal.PlayerId);
        FirstTeam::Rival rival = FirstTeam(Own()).GetRival(man);
        ASSERT_TRUE(rival.player);
        EXPECT_NE(rival.position, PositionId::DL);
        EXPECT_EQ(rival.lead > 0, isStar) << rival.lead;
        deal.Price = 1;
        ASSERT_TRUE(Clubs().Transfers.DoPlayerDeal(deal));
        EXPECT_EQ(FirstTeam(Own()).GetStandIn(man).player != nullptr, isStar)
            << "only a star must get a place in the eleven";
    }
}

TEST_F(CoachMarketUITest, ScoutsFindMenWhomTheCoachCanSignIfThereAreSome) {
    for (int lowest : {0, 95}) {
        Clubs().Transfers.DoScoutsSearch(0, lowest, 0, 0, 0);
        ASSERT_FALSE(Market().GetScoutsList().empty());
        for (const PlayerDeal* find : Market().GetScoutsList()) {
            const CoachNPCPlayer& man = *CoachPlayerManager::Instance().GetNpcPlayer(find->PlayerId);
            EXPECT_EQ(Clubs().Transfers.CanSign(man) && find->Price <= Clubs().GetClubAsset(), lowest == 0)
                << man.Name();
        }
    }
}

TEST_F(CoachMarketUITest, ScoutsNameMenOutOfReachLast) {
    Clubs().Transfers.DoScoutsSearch(0, 0, 60, 0, 0);
    std::vector<int> prices;
    for (const PlayerDeal* find : Market().GetScoutsList())
        prices.push_back(CoachPlayerManager::Instance().GetNpcPlayer(find->PlayerId)->GetSystemMarketPrice());
    std::ranges::sort(prices);
    ASSERT_LT(prices.front(), prices.back());
    Own().DelClubAsset(Own().GetAsset());
    Own().AddClubAsset(prices.front());
    Open(ScreenIds::CoachMarketUI, CoachMarketProperties{MarketShowType::SCOUTS});
    std::vector<std::string> texts = reader.Texts();
    auto at = [&](int price) { return std::ranges::find(texts, BigMoneyLogic::Show(price)); };
    EXPECT_LT(at(prices.front()), at(prices.back())) << testing::PrintToString(texts);
}

TEST_F(CoachMarketUITest, ScoutsForMenWhoWillNotSignNeedAConfirmation) {
    ASSERT_TRUE(UIController::Instance().OpenPanel(ScreenIds::CoachMarketScoutsUI));
    Pass(0.5);
    Press("Any");
    EXPECT_THAT(reader.Texts(), Contains(HasSubstr("needs Charm Lv")));
    Press("85 or more");
    int64_t money = CoachUser::Instance().GetMoney();
    for (const char* answer : {"Not now", "Yes"}) {
        Press("Pay them");
        ASSERT_TRUE(IsOpen(ScreenIds::SecondaryConfirmationUI));
        EXPECT_EQ(CoachUser::Instance().GetMoney(), money);
        Press(answer);
    }
    EXPECT_LT(CoachUser::Instance().GetMoney(), money);
}

TEST_F(CoachMarketUITest, TheLowestStrengthForScoutsIsNotAboveTheHighest) {
    ASSERT_TRUE(UIController::Instance().OpenPanel(ScreenIds::CoachMarketScoutsUI));
    Pass(0.5);
    for (const char* wish : {"Strength, at least: Any", "85 or more", "Strength, at most: Any", "Up to 55"})
        Press(wish);
    EXPECT_THAT(reader.Buttons(), Contains("Strength, at most: Up to 55"));
    EXPECT_THAT(reader.Buttons(), Contains("Strength, at least: Any"));
}

TEST_F(CoachMarketUITest, SellingOneOfTheLastElevenNeedsAConfirmation) {
    while (Own().GetPlayerLeftCount() > 11) {
        auto& men = Own().CoachNpcPlayers;
        Clubs().Transfers.SellPlayer(
            (*std::ranges::find_if(men, [](auto* man) { return !man->GetMarketDeal(); }))->GetID(), 1);
    }
    int last = (*std::ranges::find_if(Own().CoachNpcPlayers, [](auto* man) { return !man->GetMarketDeal(); }))->GetID();
    Open(ScreenIds::CoachMarketSellDetailUI, CoachMarketSellProperties{last});
    Press("Ask ");
    ASSERT_TRUE(IsOpen(ScreenIds::SecondaryConfirmationUI));
    ASSERT_TRUE(Clubs().GetClub()) << "nothing must happen before he confirms the sale";
    Press("Not now");
    EXPECT_TRUE(Clubs().GetClub());
    EXPECT_EQ(Own().GetPlayerLeftCount(), 11);
}

} // namespace

/*
 * Runs the games, the service and the final audit as separate processes, which exchange the time,
 * the tables and the results through files. PlayLeague moves the service's clock on minute by
 * minute, and meanwhile restarts the service and lets owners change devices. CheckBooks then
 * starts an auditor for each owner, who works out from prices and rewards what the owner should
 * have. The tests marked DISABLED are the bodies of these processes, and the fixture starts them
 * by name. The games must have ended before the audit, so that nothing changes while it adds up.
 */
#include "data/constants/EventConfig.h"
#include "data/constants/VersusConst.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "data/tables/VersusConfig.h"
#include "engine/Random.h"
#include "framework/EventManager.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "platform/wallet/DiamondServiceServer.h"
#include "platform/wallet/IAPManager.h"
#include "tests/versus/KilledService.h"
#include "versus/market/VersusMarket.h"
#include "versus/season/VersusRounds.h"
#include "versus/season/VersusSeasonEnd.h"
#include "versus/storage/VersusStorageHelper.h"
#include "versus/user/VersusSponsors.h"

#include <iostream>
#include <random>

using namespace Kickvale;
using engine::Random;

// Several owners with two devices each play a league, buy and sign footballers, while their games and the service are
// killed at random. Afterwards each owner's money, coins and diamonds must fit what he has earned and spent. One league
// takes a quarter of a minute; KICKVALE_SOAK_MINUTES lets the test begin new ones for longer:
//
//     KICKVALE_SOAK_MINUTES=20 nice build/bin/test_versus --gtest_filter='SoakTest.*'
namespace {

constexpr const char *Devices[] = {"laptop", "phone"}, *Books = ".books", *Balanced = "balanced: ";
constexpr int Diamonds = 100'000; // of a new wallet

VersusUser& User() { return VersusUser::Instance(); }

// Footballers who are in no club's first squad, so a club that has one has paid for him: money if his id is even, coins
// if it is odd. PriceOf computes the price from the id.
std::vector<int> MenToSign() {
    // The games sign men from this list and the auditor recognises paid men by it. As they run in
    // different processes, the list must follow from the tables alone.
    std::set<int> known;
    for (const VersusPlayerConfig& row : ConfigList<VersusPlayerConfigTable>()) known.insert(row.playerId);
    std::vector<int> men;
    for (const PlayerConfig& row : ConfigList<PlayerConfigTable>())
        if (row.tableIndex == 0 && !known.contains(row.id)) men.push_back(row.id);
    return men;
}
bool CostsMoney(int man) { return man % 2 == 0; }
// Man 12,346 costs 10,346 money, and man 12,345 costs 6 coins. No record of the prices is needed,
// because the auditor can work them out from the squad.
int PriceOf(int man) { return CostsMoney(man) ? 10'000 + man % 1'000 : 1 + man % 10; }

void Sign(int man) {
    VersusMarketPlayer offer;
    offer.PlayerId = man;
    offer.Age = 20;
    // Both prices are the same, so the sum does not depend on which of them is charged.
    offer.ScoutPrice = offer.AuctionPrice = PriceOf(man);
    VersusMarket::Instance().OnSignMarketPlayer(offer, CostsMoney(man));
}

// Other tests do without the wallet.
void StartWallet() {
    DiamondServiceServer::Instance();
    IAPManager::Instance();
}

// Plays until it is killed or the owner goes on at his other device.
TEST(SoakClient, DISABLED_Plays) {
    VersusClient client;
    // Gives each process a course of its own. With a common seed, games would repeat one another's
    // choices.
    Random::Seed(std::random_device()());
    bool isElsewhere = false;
    Tavo::EventListeners listeners;
    // Just sets a flag, so that the loop ends and the process exits normally, which HasEnded does
    // not report as an error.
    listeners.On(EventConfig::VersusPlayedElsewhere, [&] { isElsewhere = true; });
    if (Random::Range(0, 4) == 0) IAPManager::Instance().EnterCareer(); // asks for diamonds of failed purchases
    StartWallet();
    client.Begin();
    const std::vector<int> men = MenToSign();
    while (!isElsewhere) {
        client.device.Pass(1);
        std::this_thread::sleep_for(std::chrono::milliseconds(20));
        // Asks for the flag again, as it may have been set while time passed. Nothing is bought
        // outside a running season or while the session is busy.
        if (isElsewhere || !User().IsInGameStatus() || VersusSession::Instance().IsProcessing()) continue;
        // Out of 100 turns about 10 exchange, 5 buy with diamonds, 5 sign a man, 2 enter the club
        // again, 1 enters the career, and 77 do nothing.
        int chance = Random::Range(0, 100);
        if (chance < 10) VersusSponsors::Exchange(Random::Range(1, 4));
        else if (chance < 15) VersusSponsors::BuyHigh({});
        else if (chance < 20) Sign(men[static_cast<size_t>(Random::Range(0, static_cast<int>(men.size())))]);
        else if (chance < 22) client.EnterClub();
        else if (chance < 23) IAPManager::Instance().EnterCareer();
    }
}

// Enters an owner's club and writes into a file what he has too much or too little.
TEST(SoakAuditor, DISABLED_ChecksTheBooks) {
    VersusClient client;
    VersusDevice& device = client.device;
    StartWallet();
    client.EnterClub();
    device.Pass(5); // purchases arrive
    const VersusSeason& season = *User().GetCurrentSeason();
    // The sums fit once no match is due, the user's state agrees with the season's, and no request
    // of the session is under way.
    auto isUpToDate = [&] {
        return !season.IsHasLeagueMatch(VersusTimeManager::Instance().ServerGameTime) &&
               season.IsEnd() == User().IsInGameOverStatus() && !VersusSession::Instance().IsProcessing();
    };
    // Faults are collected instead of ending the test, so the file names all that were found.
    std::string faults;
    if (!device.Wait(isUpToDate)) faults += "not all rounds were played; ";
    if (!device.Run(VersusStorageHelper::Instance().SendAll(30))) faults += "not everything was sent; ";
    DiamondServiceManager::Instance().Get();
    device.Wait([] { return DiamondServiceManager::Instance().IsKnown(); });

    // A fault reads, for example, "3 coins used, not 5; ".
    auto check = [&](const char* what, int has, int expected) {
        if (has != expected) faults += fmt::format("{} {}, not {}; ", has, what, expected);
    };
    const VersusClub& club = *season.GetVersusClub(User().ClubId());
    const VersusUserSave& record = User().UserSaveData;
    VersusSeasonEnd::Awards awards;
    if (season.IsEnd()) awards = VersusSeasonEnd::GetAwards(season, club);
    int paidMoney = 0, paidCoins = 0, earned = awards.money;
    const std::vector<int> men = MenToSign();
    for (const auto& [man, member] : User().MyClubBase->defaultPlayerDict) {
        if (!club.GetVersusPlayer(man)) faults += fmt::format("man {} is not in the season's squad; ", man);
        // Men who are not on the list came with the club and cost nothing. The others add to the
        // sum in which they were paid.
        if (std::ranges::count(men, man) > 0) (CostsMoney(man) ? paidMoney : paidCoins) += PriceOf(man);
    }
    // The season keeps retired men in its squad, while the club holds them apart, so both groups
    // are added.
    check("men in the season's squad", static_cast<int>(club.clubPlayersDic.size()),
          static_cast<int>(User().MyClubBase->defaultPlayerDict.size() + User().MyClubBase->RetiredPlayerDict.size()));
    // An owner plays in one league, so this is 1 after its end and 0 before.
    check("seasons", record.VersusSeasonPlayed, season.IsEnd());
    for (const auto* battle :
         VersusRounds::GetLastBattle(season.RoundSchedule, User().ClubId(), season.CurrentRoundPlayed))
        earned += battle->GetReward(User().ClubId());
    // The division gives the number of purchases, and the product the coins that they brought.
    int bought = record.DiamondUsedForCoin / VersusSponsors::HighDiamondConst * VersusSponsors::HighPropertySponsor;
    // Exchanged coins are worked out from the rest: 130 coins left and 20 paid, less 100 at the
    // start, no award and 30 bought, make 20. A coin too many or too few therefore shows up below
    // as a wrong sum of money.
    int exchanged = record.VersusCoin + paidCoins - VersusConst::INIT_COIN - awards.coins - bought;
    check("coins used", record.CoinUsed, paidCoins);
    check("money", record.VersusMoney,
          VersusConst::INIT_MONEY + earned - paidMoney - exchanged * VersusSponsors::ExchangeMoneyPricePerCoin);
    check("diamonds", DiamondServiceManager::Instance().Diamond(), Diamonds - record.DiamondUsedForCoin);
    std::string summary = fmt::format("{} rounds, {} men, {} coins, {} money, {} diamonds used",
                                      season.CurrentRoundPlayed, User().MyClubBase->defaultPlayerDict.size(),
                                      record.VersusCoin, record.VersusMoney, record.DiamondUsedForCoin);
    client.WriteTable();
    // Any fault takes the place of the word that CheckBooks looks for at the start of the text.
    client.Write(Books, (faults.empty() ? Balanced : faults) + summary);
}

// One game of an owner on one of his devices.
struct Game {
    // Zero once the game has ended or been killed.
    pid_t process = 0;
    std::string device;
    std::filesystem::path log;
};

class SoakTest : public KilledService {
protected:
    SoakTest() { // the first service has no owners yet
        // Has to be written before the restart, so that the service starts with it. The auditor
        // expects exactly this many diamonds at the start, and its sum has no place for daily
        // ones.
        engine::WriteFile(run.directory / "service/settings.json",
                          fmt::format(R"({{"new_wallet": {}, "every_day": 0}})", Diamonds));
        RestartService();
    }
    // Runs before the base class kills the service, so the games end first.
    ~SoakTest() override { EndAll(games); }

    static int Draw(int count) { return Random::Range(0, count); }
    static const char* DrawDevice() { return Devices[Draw(std::size(Devices))]; }

    Game BeginGame(const char* test, const std::string& owner, const std::string& device) {
        // Numbered, because an owner can have several games at once and each needs its own log.
        std::filesystem::path log = run.directory / fmt::format("log{}.txt", ++_logs);
        return {
            Begin(test, {{"VERSUS_NAME", owner}, {"VERSUS_SERVICE", ServiceAddress()}, {"VERSUS_DEVICE", device}}, log),
            device, log};
    }

    // Whether a game has ended by itself. After an error the test fails, and prints the end of the game's log.
    bool HasEnded(Game& game) {
        int status = 0;
        // With WNOHANG the call returns 0 while the game is running. Once it has returned the id,
        // the process is gone for good, so the id is cleared below, and later calls return true
        // without reporting the error again.
        if (game.process != 0 && ::waitpid(game.process, &status, WNOHANG) != game.process) return false;
        game.process = 0;
        if (status == 0) return true;
        constexpr size_t LastWords = 3'000;
        std::string how = WIFSIGNALED(status) ? fmt::format("signal {}", WTERMSIG(status))
                                              : fmt::format("exit code {}", WEXITSTATUS(status));
        std::string text = engine::ReadFileIfAny(game.log).value_or("");
        // Of 5,000 characters this prints those from 2,000 on, and of 1,200 all.
        ADD_FAILURE() << "A game ended with " << how << ":\n"
                      << text.substr(text.size() - std::min(text.size(), LastWords));
        return true;
    }
    void End(Game& game) {
        // Looks first whether the game has already ended, so that a crash is reported and not
        // taken for a kill.
        if (!HasEnded(game)) Kill(std::exchange(game.process, 0));
        std::filesystem::remove(game.log);
    }
    void EndAll(std::vector<Game>& all) {
        for (Game& game : all) End(game);
        all.clear();
    }

    // An owner goes on at one of his devices. His game on the other one is killed now, or when he comes back to it.
    void GoOn(std::vector<Game>& ofOwner, const std::string& owner, const char* device) {
        // In one case of three the other device's game stays open, so two games of one owner
        // compete.
        bool staysOpen = Draw(3) == 0;
        for (Game& game : ofOwner)
            if (game.device == device || !staysOpen) End(game);
        std::erase_if(ofOwner, [](const Game& game) { return game.process == 0; });
        ofOwner.push_back(BeginGame("SoakClient.*", owner, device));
        ++kills;
    }

    void PlayLeague(const std::vector<std::string>& owners) {
        // Goes to ten seconds past the next quarter of an hour: 2,000 becomes 1,800 + 910 = 2,710.
        SetTime(now / 900 * 900 + 910);
        std::map<std::string, std::vector<Game>> gamesOf;
        for (const std::string& owner : owners) gamesOf[owner].push_back(BeginGame("SoakClient.*", owner, Devices[0]));
        auto isIn = [this](const std::string& owner) { return !Read(owner.c_str(), VersusClient::Enrolled).empty(); };
        // The clock stands still meanwhile, so that no owner misses the start of the league.
        for (int moment = 0; moment < Moments && !std::ranges::all_of(owners, isIn); ++moment) Wait();
        EXPECT_TRUE(std::ranges::all_of(owners, isIn));
        constexpr int UntilRound30 = 110, WholeSeason = 140; // minutes
        // Either length is as likely, so the audit meets both unfinished and finished seasons. At
        // 120 milliseconds a minute, 140 minutes take about 17 seconds.
        for (int minutes = Draw(2) == 0 ? UntilRound30 : WholeSeason; minutes > 0; --minutes) {
            std::this_thread::sleep_for(std::chrono::milliseconds(120));
            SetTime(now + 60);
            if (Draw(15) == 0) {
                RestartService();
                ++kills;
            }
            // Owners go on in about one minute of three, the service restarts in about one of
            // fifteen.
            if (Draw(3) != 0) continue;
            const std::string& owner = owners[static_cast<size_t>(Draw(static_cast<int>(owners.size())))];
            GoOn(gamesOf[owner], owner, DrawDevice());
        }
        for (auto& [owner, ofOwner] : gamesOf) EndAll(ofOwner);
    }

    void CheckBooks(const std::vector<std::string>& owners) {
        // The device is drawn by lot, so the books must also fit on one where the owner did not
        // play last.
        for (const std::string& owner : owners) games.push_back(BeginGame("SoakAuditor.*", owner, DrawDevice()));
        for (size_t i = 0; i < owners.size(); ++i) {
            for (int moment = 0; moment < Moments && !HasEnded(games[i]); ++moment) Wait();
            std::string books = Read(owners[i].c_str(), Books);
            // A missing file gives an empty text, which fails here as well.
            EXPECT_TRUE(books.starts_with(Balanced)) << owners[i] << ": " << books;
            std::cout << owners[i] << ": " << books << std::endl;
            // The first owner's auditor is waited for first, so his table is there when the others
            // are compared with it.
            EXPECT_EQ(Read(owners[i].c_str(), VersusClient::Table), Read(owners[0].c_str(), VersusClient::Table));
        }
        EndAll(games);
    }

    int kills = 0;
    std::vector<Game> games;

private:
    int _logs = 0;
};

TEST_F(SoakTest, KillsNeverChangeWhatAnOwnerHas) {
    Random::Seed(std::random_device()());
    const char* minutes = std::getenv("KICKVALE_SOAK_MINUTES");
    // Without the variable the time is up at once, and the loop below still plays one league. A
    // league that has begun is played to its end.
    auto end = std::chrono::steady_clock::now() + std::chrono::minutes(minutes ? std::atoi(minutes) : 0);
    int league = 0;
    do {
        ++league;
        std::vector<std::string> owners;
        // The number makes new owners for each league, who start with the initial money, coins and
        // diamonds that the audit assumes.
        for (const char* name : Names) owners.push_back(fmt::format("{}{}", name, league));
        PlayLeague(owners);
        CheckBooks(owners);
    } while (std::chrono::steady_clock::now() < end);
    std::cout << fmt::format("{} leagues, {} kills", league, kills) << std::endl;
}

} // namespace

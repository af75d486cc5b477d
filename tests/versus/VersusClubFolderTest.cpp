#include "backend/versus/Club.h"
#include "engine/Files.h"
#include "engine/Settings.h"
#include "framework/net/ClubKeys.h"
#include "platform/wallet/DiamondServiceServer.h"
#include "platform/wallet/IAPManager.h"
#include "tests/versus/VersusServiceTest.h"
#include "versus/club/VersusTutorialManager.h"
#include "versus/storage/VersusBlob.h"
#include "versus/storage/VersusStorageHelper.h"
#include "versus/user/VersusSponsors.h"

using namespace Kickvale;
using Tavo::ClubKeys;
namespace fs = std::filesystem;

namespace {

constexpr int Bought = VersusConst::INIT_COIN + VersusSponsors::HighPropertySponsor;

VersusStorageHelper& Storage() { return VersusStorageHelper::Instance(); }

// Ada has a club at a service that she has joined. She waits there for a league with six digits, and has paid for coins
// that the service did not hear of.
class VersusClubFolderTest : public VersusServiceTest {
protected:
    VersusClubFolderTest() {
        VersusDevice ada = Enter(address->Address());
        clubId = User().ClubId();
        folder = Storage().Folder().Dir();
        ada.Pass(2); // the game asks for the time, and not again for half a minute
        address->CauseFault("/versus/User/save", FaultyConnection::Fault::LosesRequest);
        VersusSponsors::BuyHigh({});
        ada.Pass(2);
        EXPECT_EQ(User().VersusCoin(), Bought);
    }

    // Joins a service and enters her club there, or founds one.
    VersusDevice Enter(const std::string& address, const char* device = "") {
        return VersusDevice(run.directory / device, "ada", home.Address(), [&] {
            DiamondServiceServer::Instance();
            IAPManager::Instance().EnterCareer();
            EXPECT_TRUE(Tavo::ServiceChoice::JoinService(address));
            int state = VersusDevice::Run(Session().Login());
            if (state == ClubKeys::State::MustAsk) {
                ClubKeys::AnswerClaim(true);
                state = VersusDevice::Run(Session().Login());
            }
            if (state == VersusErrorCode::CLUB_NOT_EXISTS) {
                state = VersusDevice::Run(Session().Regist("ada", 101101, 1));
                EXPECT_EQ(VersusDevice::Run(Session().Enroll(Code)), VersusErrorCode::OK);
                EXPECT_TRUE(VersusDevice::Run(Storage().SendAll(10)));
            }
            EXPECT_EQ(state, VersusErrorCode::OK);
        });
    }

    void ExpectEverythingAt(const std::string& address, const char* device = "") {
        VersusDevice ada = Enter(address, device);
        ada.Pass(1);
        EXPECT_EQ(User().VersusCoin(), Bought);
        EXPECT_EQ(Session().CodeToShare(), Code);
        EXPECT_TRUE(ada.Run(Storage().SendAll(10)));
    }

    void MoveService() {
        address.reset();
        address.emplace(service->Address());
    }

    // The laptop tells the service her new key. So other devices find the club at once.
    void FindMovedServiceWithLaptop() {
        for (int time = 0; time < 2; ++time) {
            if (time == 1) MoveService();
            VersusDevice laptop = Enter(address->Address(), "laptop");
            EXPECT_TRUE(laptop.Run(Storage().SendAll(10)));
        }
    }

    // Names everything as earlier versions did: after the club's number at the service.
    void MakeEarlier() {
        std::string former = std::to_string(clubId);
        fs::rename(run.directory / "ada/GameSave" / folder, run.directory / "ada/GameSave" / ("Versus" + former));
        VersusDevice ada = StartDevice("ada");
        for (const std::string& service : {address->Address(), std::string()}) // she also has a club at home
            engine::Settings::SetInt(ClubKeys::NoteAt(service), 1);
        auto here = RecordLogic::GetData<VersusUserSave>("Versus" + former, "user_data").value();
        here.PrivateId.clear();
        RecordLogic::SaveData("Versus" + former, "user_data", here);
        ForgetIdAtService();
        backend::Store(run.directory / "home/service.db", "").Run("UPDATE deliveries SET club = ?", clubId);
    }

    // She has also entered this service with the earlier version.
    void EnterEarlier(const std::string& other = "http://127.0.0.1:1") {
        VersusDevice ada = StartDevice("ada");
        EXPECT_TRUE(Tavo::ServiceChoice::JoinService(other));
        Tavo::ServiceChoice::RememberService();
        engine::Settings::SetInt(ClubKeys::NoteAt(other), 1);
    }

    // As when an earlier version has saved the player's record.
    void ForgetIdAtService() {
        backend::Store clubs(run.directory / "service/versus.db", "");
        auto there = VersusBlob::DecryVersusData<VersusUserSave>(
            clubs.Find<std::string>("SELECT text FROM records WHERE kind = ?", backend::Club::UserData).value());
        there.PrivateId.clear();
        clubs.Run("UPDATE records SET text = ? WHERE kind = ?", VersusBlob::EncryVersusData(there),
                  backend::Club::UserData);
    }

    void ExpectEverythingToStay() {
        for (int time = 0; time < 2; ++time) {
            ExpectEverythingAt(address->Address());
            ForgetIdAtService(); // a third device still has an earlier version
        }
    }

    // Lets a service say what others in her league know of a club: its number, when it was founded, and its record.
    void PretendToHave(int club, const fs::path& folder, const std::string& key,
                       const VersusUserSave& user = {}) const {
        backend::Store clubs(run.directory / "service/versus.db", ""), strangers(folder / "versus.db", "");
        auto rows = clubs.Read<int64_t, std::string>(
            "SELECT created, text FROM clubs JOIN records ON club = id AND kind = ? WHERE id = ?",
            backend::Club::ClubData, club);
        auto& [created, record] = rows.at(0);
        strangers.Run("INSERT INTO clubs (id, device, account, created) VALUES (?, ?, ?, ?)", club, key, key, created);
        strangers.Run("REPLACE INTO records VALUES (?, ?, ?)", club, backend::Club::ClubData, record);
        strangers.Run("REPLACE INTO records VALUES (?, ?, ?)", club, backend::Club::UserData,
                      VersusBlob::EncryVersusData(user));
        strangers.Run("INSERT INTO saves VALUES (?, 1)", club); // long ago, as if the service was set back
    }

    std::string KeyAt(const std::string& address) { // the game sends it there
        VersusDevice ada = StartDevice("ada");
        return ClubKeys::KeyAt(address);
    }

    static fs::path WithDiamonds(const fs::path& folder) {
        engine::WriteFile(folder / "settings.json", R"({"new_wallet": 1000})");
        return folder;
    }

    std::vector<std::string> Folders() const {
        std::vector<std::string> folders;
        for (const auto& entry : fs::directory_iterator(run.directory / "ada/GameSave"))
            if (entry.path().filename().string().starts_with("Versus")) folders.push_back(entry.path().filename());
        return folders;
    }

    std::optional<FaultyConnection> address{service->Address()};
    backend::Service home{{.folder = WithDiamonds(run.directory / "home")}}; // the game's own
    int clubId = 0;
    std::string folder;
};

TEST_F(VersusClubFolderTest, AVisitToAnotherServiceLeavesAClubAsItWas) {
    backend::Service other({.folder = run.directory / "other"});
    backend::Store(run.directory / "other/versus.db", "")
        .Run("UPDATE sqlite_sequence SET seq = ? WHERE name = 'clubs'", clubId - 1);
    for (int time = 0; time < 2; ++time) {
        VersusDevice ada = Enter(other.Address());
        EXPECT_EQ(User().ClubId(), clubId);
        EXPECT_EQ(User().VersusCoin(), VersusConst::INIT_COIN);
        EXPECT_TRUE(ada.Run(Session().Withdraw()) == VersusErrorCode::OK || time > 0);
        User().AddMoney(1, "");
        Storage().SaveVersusUserData();
        EXPECT_TRUE(ada.Run(Storage().SendAll(10)));
    }
    ExpectEverythingAt(address->Address());
}

TEST_F(VersusClubFolderTest, AClubOfAnEarlierVersionGoesOn) {
    MakeEarlier();
    ExpectEverythingAt(address->Address());
    EXPECT_EQ(Folders(), std::vector{folder});
}

TEST_F(VersusClubFolderTest, AClubOfAnEarlierVersionGoesOnWhereItsServiceHasMoved) {
    MakeEarlier();
    MoveService();
    ExpectEverythingAt(address->Address());
    EXPECT_EQ(Folders().size(), 1u);
}

// She pays on the laptop, which does not know yet that the service has moved, and goes on at the phone.
TEST_F(VersusClubFolderTest, AnotherDeviceDeliversPurchasesWhereTheServiceHasMoved) {
    ExpectEverythingAt(address->Address(), "phone");
    {
        VersusDevice laptop = Enter(address->Address());
        laptop.Pass(2);
        address->CauseFault("/versus/User/save", FaultyConnection::Fault::LosesRequest);
        VersusSponsors::BuyHigh({});
        laptop.Pass(2);
    }
    MoveService();
    VersusDevice phone = Enter(address->Address(), "phone");
    EXPECT_TRUE(phone.Wait([] { return User().VersusCoin() == Bought + VersusSponsors::HighPropertySponsor; }));
}

// Any player who has ever chosen a line-up or played a round has the file "club_base".
TEST_F(VersusClubFolderTest, AClubOfAnEarlierVersionGoesOnWithItsLineUp) {
    {
        VersusDevice ada = Enter(address->Address());
        Storage().SaveVersusClubBase();
        EXPECT_TRUE(ada.Run(Storage().SendAll(10)));
        ada.Pass(2);
        address->CauseFault("/versus/User/save", FaultyConnection::Fault::LosesRequest);
        User().AddCoin(1, "");
        Storage().SaveVersusUserData();
        ada.Pass(2);
    }
    MakeEarlier();
    VersusDevice ada = Enter(address->Address());
    ada.Pass(1);
    EXPECT_EQ(User().VersusCoin(), Bought + 1);
    EXPECT_EQ(Session().CodeToShare(), Code);
}

// The game is killed as soon as the folder has its new name.
TEST_F(VersusClubFolderTest, AClubOfAnEarlierVersionGoesOnAfterTheGameWasKilled) {
    MakeEarlier();
    EnterEarlier();
    {
        VersusDevice ada = Enter(address->Address());
        ASSERT_TRUE(ada.Run(SaveFolder::IsOnDisk()));
        ASSERT_TRUE(SaveFolder::Instance().Flush()); // no file may change while the folder is copied
        fs::create_directory(run.directory / "killed");
        fs::copy(run.directory / "ada", run.directory / "killed/ada", fs::copy_options::recursive);
    }
    VersusDevice ada = Enter(address->Address(), "killed");
    ada.Pass(1);
    EXPECT_EQ(User().VersusCoin(), Bought);
    EXPECT_EQ(Session().CodeToShare(), Code);
}

// The service takes no more records, and moves.
TEST_F(VersusClubFolderTest, AClubOfAnEarlierVersionGoesOnWhereItsServiceMovesBeforeItHasTheId) {
    MakeEarlier();
    address->onRequest = [&](const std::string& path) {
        if (path == "/versus/User/save") address->CauseFault(path, FaultyConnection::Fault::LosesRequest);
    };
    {
        VersusDevice ada = Enter(address->Address());
        User().AddCoin(1, "");
        Storage().SaveVersusUserData();
        ada.Pass(1);
    }
    MoveService();
    VersusDevice ada = Enter(address->Address());
    ada.Pass(1);
    EXPECT_EQ(User().VersusCoin(), Bought + 1);
}

// The laptop was updated first.
TEST_F(VersusClubFolderTest, AnEarlierVersionsPurchaseArrivesWhereAnotherDeviceHasFoundTheMovedService) {
    MakeEarlier();
    FindMovedServiceWithLaptop();
    ExpectEverythingToStay();
}

// The laptop was updated before the service has moved, the phone afterwards.
TEST_F(VersusClubFolderTest, AnEarlierVersionsPurchaseArrivesWhereTheServiceHasMovedSinceAnotherDevicesUpdate) {
    MakeEarlier();
    {
        VersusDevice laptop = Enter(address->Address(), "laptop");
        EXPECT_TRUE(laptop.Run(Storage().SendAll(10)));
    }
    MoveService();
    ExpectEverythingAt(address->Address());
}

// The phone has been there with the earlier version, too, and she has played on the laptop since.
TEST_F(VersusClubFolderTest, AnEarlierVersionsPurchaseArrivesWhereThatVersionHasFoundTheMovedService) {
    MakeEarlier();
    FindMovedServiceWithLaptop();
    EnterEarlier(address->Address());
    ExpectEverythingToStay();
}

// She has played on the laptop since. What only the phone has, stays there.
TEST_F(VersusClubFolderTest, AClubOfAnEarlierVersionGoesOnWhereAnotherDeviceHasPlayed) {
    constexpr auto Step = TutorialEnums::TutorialId::VersusStart;
    {
        VersusDevice phone = Enter(address->Address());
        VersusTutorialManager::Instance().Save(Step);
    }
    MakeEarlier();
    {
        VersusDevice laptop = Enter(address->Address(), "laptop");
        EXPECT_TRUE(laptop.Run(Storage().SendAll(10)));
    }
    VersusDevice phone = Enter(address->Address());
    EXPECT_TRUE(VersusTutorialManager::Instance().IsTutored(Step));
    EXPECT_EQ(Session().CodeToShare(), Code);
    EXPECT_TRUE(phone.Wait([] { return User().VersusCoin() == Bought; }));
}

// She has gone back to an earlier version for a day, and has earned coins there. The present version's folder still has
// records that were not sent before.
TEST_F(VersusClubFolderTest, ADayWithAnEarlierVersionCountsAfterTheNextUpdate) {
    fs::path saves = run.directory / "ada/GameSave", kept = run.directory / "kept";
    fs::copy(saves / folder, kept);
    MakeEarlier();
    fs::copy(kept, saves / folder);
    {
        VersusDevice ada = StartDevice("ada");
        std::string former = "Versus" + std::to_string(clubId);
        auto user = RecordLogic::GetData<VersusUserSave>(former, "user_data").value();
        user.VersusCoin += 20;
        RecordLogic::SaveData(former, "user_data", user);
    }
    VersusDevice ada = Enter(address->Address());
    EXPECT_EQ(User().VersusCoin(), Bought + 20);
}

// The phone still has an earlier version, which drops the id from the player's record.
TEST_F(VersusClubFolderTest, AnEarlierVersionOnAnotherDeviceCostsNothingWhenTheServiceMoves) {
    ForgetIdAtService();
    MoveService();
    ExpectEverythingAt(address->Address());
}

// A service that moves to a new machine often comes from a copy, here from one of before the update.
TEST_F(VersusClubFolderTest, AServiceThatIsSetBackAndMovesGetsEverythingAgain) {
    ExpectEverythingAt(address->Address());
    fs::path copy = run.directory / "copy";
    Restart([&](const fs::path& folder) { fs::copy(folder, copy, fs::copy_options::recursive); });
    address->SetService(service->Address());
    Skip(100);
    {
        VersusDevice ada = Enter(address->Address());
        User().AddCoin(7, "");
        Storage().SaveVersusUserData();
        EXPECT_TRUE(ada.Run(Storage().SendAll(10)));
    }
    Restart([&](const fs::path& folder) {
        fs::remove_all(folder);
        fs::copy(copy, folder, fs::copy_options::recursive);
    });
    ForgetIdAtService();
    MoveService();
    VersusDevice ada = Enter(address->Address());
    ada.Pass(1);
    EXPECT_EQ(User().VersusCoin(), Bought + 7);
}

// Others in her league know her club's number, when it was founded, and its record. Her laptop has found the service at
// its new address, and so her phone could enter it there at once.
TEST_F(VersusClubFolderTest, WhoeverSitsAtAServicesFormerAddressGetsNothing) {
    const std::string former = service->Address();
    int club = 0;
    {
        VersusDevice ada = Enter(former, "phone"); // founds another club
        club = User().ClubId();
        User().AddCoin(1, "");
        Storage().SaveVersusUserData();
        EXPECT_TRUE(ada.Run(Storage().SendAll(10)));
    }
    { VersusDevice laptop = Enter(former, "laptop"); }
    Restart([](const auto&) {});
    { VersusDevice laptop = Enter(service->Address(), "laptop"); }
    auto expectEverything = [&] {
        VersusDevice ada = Enter(service->Address(), "phone");
        EXPECT_EQ(User().ClubId(), club);
        EXPECT_EQ(User().VersusCoin(), VersusConst::INIT_COIN + 1);
        EXPECT_EQ(Session().CodeToShare(), Code);
    };
    expectEverything();

    int port = std::stoi(former.substr(former.rfind(':') + 1));
    backend::Service stranger({.folder = run.directory / "stranger", .port = port});
    PretendToHave(club, run.directory / "stranger", KeyAt(former));
    Skip(100); // the number of a save is its time
    for (const char* device : {"phone", "laptop"}) {
        VersusDevice ada = Enter(former, device);
        EXPECT_NE(User().VersusCoin(), VersusConst::INIT_COIN + 1) << "the stranger has her records";
        User().AddCoin(-User().VersusCoin(), "");
        Storage().SaveVersusUserData();
        EXPECT_TRUE(ada.Run(Storage().SendAll(10)));
    }
    expectEverything();
}

// An earlier version has entered a club there, too.
TEST_F(VersusClubFolderTest, AServiceThatAnEarlierVersionKnewGetsNoOtherClub) {
    MakeEarlier();
    backend::Service stranger({.folder = run.directory / "stranger"});
    PretendToHave(clubId, run.directory / "stranger", KeyAt(stranger.Address()));
    {
        VersusDevice ada = StartDevice("ada");
        engine::Settings::SetInt(ClubKeys::NoteAt(stranger.Address()), 1);
    }
    {
        VersusDevice ada = Enter(stranger.Address());
        ada.Pass(1);
        EXPECT_NE(User().VersusCoin(), Bought) << "the stranger has her records";
    }
    ExpectEverythingAt(address->Address());
}

// With the earlier version she has also visited a service where her club has the same number, and so both clubs' records
// lie in one folder.
TEST_F(VersusClubFolderTest, AnEarlierVersionsVisitToAnotherServiceCostsNothingAfterTheUpdate) {
    ExpectEverythingAt(address->Address());
    MakeEarlier();
    EnterEarlier();
    {
        VersusDevice ada = StartDevice("ada");
        std::string folder = "Versus" + std::to_string(clubId);
        RecordLogic::SaveData(folder, "user_data", VersusUserSave{});
        VersusUploadSave uploads;
        uploads.LastSave = Start + 100;
        RecordLogic::SaveData(folder, "uploads", uploads);
    }
    VersusDevice ada = Enter(address->Address());
    EXPECT_EQ(User().VersusCoin(), Bought);
}

} // namespace

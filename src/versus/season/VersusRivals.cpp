#include "versus/season/VersusRivals.h"

#include "data/common/StringUtil.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "data/constants/VersusConst.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/VersusConfig.h"
#include "engine/Log.h"
#include "versus/club/VersusBattlePlayer.h"
#include "versus/club/VersusClubManager.h"
#include "versus/club/VersusFunctionHelper.h"
#include "versus/storage/VersusBlob.h"
#include "versus/storage/VersusService.h"
#include "versus/user/VersusUser.h"

#include <algorithm>

namespace Kickvale {

using Json = VersusService::Json;

namespace {

void AddClub(VersusClubBase club) {
    // The id is taken before the record is moved away. The season is given only this id, so the
    // manager must have the record first.
    int id = club.ClubId;
    VersusClubManager::Instance().CreateVersusSave(std::move(club));
    if (VersusSeason* season = VersusUser::Instance().GetCurrentSeason()) season->CreateOrUpdateVersusClub(id);
}

void AddNpcClub(int id) {
    const VersusNpcClubConfig* row = FindConfig<VersusNpcClubConfigTable>(id);
    // An id without a row is logged and skipped, and the other clubs are still created.
    if (!row) return engine::LogError("There is no versus club {}", id);
    VersusClubBase club;
    club.ClubId = id;
    club.CreateTime = row->CreateTime;
    club.Name = row->ClubName();
    club.Icon = row->ClubIcon;
    club.Country = row->Country;
    club.Grade = row->ClubGrade;
    club.FormationId = row->FormationId;
    club.TacticId = row->TacticId;
    club.defaultPlayerDict = VersusFunctionHelper::InitDefaultPlayerList(row->groupId);
    AddClub(std::move(club));
}

// Pages may show a name with more bytes than it came with.
bool IsShort(const std::string& name, size_t longest) {
    return name.size() <= longest && StringUtil::NameOfOther(name).size() <= longest;
}

// The limits also keep the player's season short enough to be saved, because it lists all men of his rivals.
bool IsSound(const VersusClubBase& club) {
    constexpr size_t LongestName = 100;                     // the service's limit
    constexpr size_t LongestNameOfMan = 40, Abilities = 37; // the longest name of the tables has 24 letters
    constexpr size_t Eleven = 11;
    auto isWithin = [](int id, int most) { return id >= 1 && id <= most; };
    auto isSoundMan = [](const auto& entry) {
        const auto& [id, man] = entry;
        // The key must be the man's own id, otherwise a lookup by one would find a man who carries
        // the other.
        return id == man.id && man.ability.size() <= Abilities && IsShort(man.name_cn, LongestNameOfMan) &&
               IsShort(man.name_en, LongestNameOfMan);
    };
    return isWithin(club.FormationId, VersusConst::MAX_FORMATION_CNT) &&
           isWithin(club.TacticId, VersusConst::MAX_TATICS_CNT) && club.defaultPlayerDict.size() >= Eleven &&
           club.defaultPlayerDict.size() <= VersusConst::MAX_PLAYER_NUMBER && club.FormationPosition.size() <= Eleven &&
           IsShort(club.Name, LongestName) && std::ranges::all_of(club.defaultPlayerDict, isSoundMan);
}

// Replaces a club whose record is missing or damaged, with footballers that the season knows or a squad of the table.
VersusClubBase MakeReplacementClub(int id) {
    // Starts as a complete club with default name, icon, formation and tactic. If the season knows
    // the club, its identity and its men at their current age take their place; otherwise only the
    // squad is added from the table.
    VersusClubBase club;
    club.ClubId = id;
    club.Name = Lang::Get(LangID::VersusStandIns);
    club.Icon = VersusConst::VERSUS_CLUB_ICONS[0];
    club.FormationId = VersusConst::DEFAULT_FORMATION;
    club.TacticId = VersusConst::DEFAULT_TATICS;
    const VersusSeason* season = VersusUser::Instance().GetCurrentSeason();
    if (const VersusClub* known = season ? season->GetVersusClub(id) : nullptr) {
        club.Name = known->Name;
        club.Icon = known->Icon;
        club.Country = known->Country;
        club.Grade = known->Grade;
        for (const auto& [player, man] : known->clubPlayersDic) club.AddVersusDefaultPlayer(player, man.CurAge);
        return club;
    }
    const auto* squads = ConfigManger::Instance().GetTable<VersusPlayerConfigTable>();
    if (squads) club.defaultPlayerDict = VersusFunctionHelper::InitDefaultPlayerList(squads->RandomGroupId(id));
    return club;
}

// Another player's game has written the record. A damaged one is replaced, because the league must go on.
VersusClubBase ReadClub(int id, const std::string& blob) {
    // Damage shows in two ways: reading throws, or the limits are broken. Both go on below the
    // block, where the record from an earlier load is preferred to a replacement.
    try {
        auto club = VersusBlob::DecryVersusData<VersusClubBase>(blob);
        if (IsSound(club)) {
            club.CheckPlayerExtraData();
            return club;
        }
    } catch (const std::exception& error) {
        engine::LogWarning("Club {} cannot be read: {}", id, error.what());
    }
    if (const VersusClubBase* known = VersusClubManager::Instance().GetVersusClubBase(id)) return *known;
    return MakeReplacementClub(id);
}

// A missing or mistyped field throws here and is caught in AddOwnedClubs. Id, grade and creation
// time come from the entry itself and overrule the owner's record, so a record with another id
// cannot land on another club.
void AddOwnedClub(const Json& entry) {
    int id = entry.at("clubId").get<int>();
    VersusClubBase club = ReadClub(id, entry.at("clubData").get<std::string>());
    club.ClubId = id;
    club.Grade = entry.at("clubGrade").get<int>();
    club.CreateTime = entry.at("clubCreateTime").get<int64_t>();
    VersusSeason* season = VersusUser::Instance().GetCurrentSeason();
    // A club that is already in the season gets its new name and icon here, before the record is
    // moved into AddClub.
    if (VersusClub* inSeason = season ? season->GetVersusClub(id) : nullptr) {
        inSeason->Name = club.Name;
        inSeason->Icon = club.Icon;
    }
    AddClub(std::move(club));
}

bool AddOwnedClubs(const Json& answer) {
    try {
        // A count of 3 reads obj0, obj1 and obj2. If obj1 fails, the club of obj0 stays added,
        // obj2 is not read, and the caller reports failure.
        for (int i = 0, count = answer.at("count").get<int>(); i < count; ++i)
            AddOwnedClub(answer.at("obj" + std::to_string(i)));
        return true;
    } catch (const std::exception& error) {
        engine::LogError("The clubs of the league cannot be read: {}", error.what());
        return false;
    }
}

// Replaces clubs that the service has left out, so that the league goes on. A later answer may bring them back.
void ReplaceMissing(const VersusSeasonConfig& league) {
    bool isNews = false;
    for (int id : league.GetClubIds()) {
        // A club that the manager still has from an earlier load is kept, even if this answer left
        // it out.
        if (VersusClubManager::Instance().GetVersusClubBase(id)) continue;
        engine::LogWarning("The service has no club {}", id);
        AddClub(MakeReplacementClub(id));
        isNews = true;
    }
    // One message is enough, however many clubs were replaced.
    if (isNews) ErrorTips::Show(LangID::VersusLostPapers);
}

} // namespace

engine::Routine<bool> VersusRivals::GetCreateSavForOtherClubs(bool isUpdateNpc) {
    VersusUser& user = VersusUser::Instance();
    // Without a league there is nothing to load, which counts as success.
    if (!user.CurSeasonCfg) co_return true;
    auto others = user.CurSeasonCfg->GetOtherLeagueClubIdsExceptMySelf(user.ClubId());
    if (isUpdateNpc)
        for (int id : others.npcClubIds) AddNpcClub(id);
    // A league with no other owned clubs does not need the service.
    if (others.clubIds.empty()) co_return true;
    Json request = {{"clubs", others.clubIds}};
    VersusService::Answer answer = co_await VersusService::Ask("/versus/Club/getClubs", std::move(request));
    // Clubs of the computer that were added above stay when this fails, and a later call can ask
    // again.
    if (!answer.IsDone() || !AddOwnedClubs(answer.data)) co_return false;
    ReplaceMissing(*user.CurSeasonCfg);
    co_return true;
}

} // namespace Kickvale

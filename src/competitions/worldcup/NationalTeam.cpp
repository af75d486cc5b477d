/*
 * Keeps a country's squad and its world cup results. The user joins through AddUser, which drops a
 * footballer and takes over his number, or through AddUserBySave, which only appends him and
 * expects the place to be free. Players holds plain pointers, and clearing it destroys nobody.
 */
#include "competitions/worldcup/NationalTeam.h"

#include "competitions/worldcup/WCLConst.h"
#include "data/common/Lang.h"
#include "data/common/XShake.h"
#include "data/constants/LangID.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "engine/Log.h"
#include "world/CareerPort.h"

#include <algorithm>

namespace Kickvale {

namespace {

constexpr int Replaceable = 3; // an outfield user replaces one of this many cheapest men

bool IsKeeper(const IPlayer* player) { return player->GetPositionId() == PositionId::GK; }

int GetPrice(const IPlayer* player) {
    // A footballer without a row in the world cup table counts as price 0 and so is among the
    // first to be replaced.
    const WorldCupPlayerConfig* row = FindConfig<WorldCupPlayerConfigTable>(player->GetID());
    return row ? row->price : 0;
}

} // namespace

NationalTeam::NationalTeam(const WorldCupNationalTeamConfig& row) : ClubBase(row.id) {
    Name = row.Name();
    Icon = std::to_string(row.id);
}

bool NationalTeam::AddUser(IPlayer& user) {
    engine::Log("WCL Add User: {} {}", Name, Players.size());
    std::vector<IPlayer*> rivals = Players;
    // A keeper can only replace a keeper, and an outfield man only an outfield man.
    std::erase_if(rivals, [&](const IPlayer* player) { return IsKeeper(player) != IsKeeper(&user); });
    // A user who is already in the team gets true and nobody else is dropped; without a rival the
    // squad stays as it is.
    if (UserIn || rivals.empty()) return UserIn;
    std::ranges::stable_sort(rivals, {}, GetPrice);
    // The highest index to draw: 0 for a keeper, so the cheapest one goes; 2 for an outfield user,
    // or 1 when there are just two rivals.
    int last = IsKeeper(&user) ? 0 : std::min(Replaceable, static_cast<int>(rivals.size())) - 1;
    IPlayer* replaced = rivals[static_cast<size_t>(XShake::GetPoint(last))];
    std::erase(Players, replaced);
    // WCLNpcPlayerManager finds the user's place by this number when it builds the squads again.
    CareerPort::Current().SetNationNum(replaced->Num());
    AddUserBySave(user);
    return true;
}

void NationalTeam::AddUserBySave(IPlayer& user) {
    Players.push_back(&user);
    UserIn = true;
}

void NationalTeam::ClearAllPlayers() {
    Players.clear();
    UserIn = false;
}

std::string NationalTeam::GetRankName() const {
    static constexpr std::pair<int, LangID> names[] = {
        {WCLRankType::CHAMPION, LangID::Champion},    {WCLRankType::SilverMedal, LangID::RunnerUp},
        {WCLRankType::BronzeMedal, LangID::TheThird}, {WCLRankType::TOP_4, LangID::TopFour},
        {WCLRankType::TOP_8, LangID::TopEight},       {WCLRankType::TOP_16, LangID::Top16},
        {WCLRankType::TOP_32, LangID::Top32}};
    auto name = std::ranges::find(names, WCLRank, &std::pair<int, LangID>::first);
    return Lang::Get(name == std::end(names) ? LangID::None : name->second);
}

NationalTeamSaveData NationalTeam::PackData() const {
    NationalTeamSaveData data;
    data.Id = Id;
    // Copies just the results part; the id is set by hand above, and the squad is not saved.
    static_cast<WorldCupResults&>(data) = *this;
    return data;
}

void NationalTeam::LoadData(const NationalTeamSaveData& data) { static_cast<WorldCupResults&>(*this) = data; }

} // namespace Kickvale

#include "match/FormationHelper.h"

#include "data/common/PlayModel.h"
#include "data/common/XShake.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/WorldCupConfig.h"
#include "data/world/BattleMiniData.h"
#include "data/world/CareerPort.h"
#include "match/SubstituteHelper.h"

#include <algorithm>

namespace Kickvale {

namespace {

using Position = PositionId;

constexpr int FORMATION_WEIGHT_RATIO[] = {50, 35, 15};

void SortByStrength(std::vector<BattlePlayer*>& players) {
    std::stable_sort(players.begin(), players.end(),
                     [](const BattlePlayer* a, const BattlePlayer* b) { return a->GetAtkAndDef() > b->GetAtkAndDef(); });
}

bool IsFree(const BattlePlayer* player) { return player->state == BattlePlayerState::NOT_PLAYING; }

const std::vector<uint8_t>* FormationsOf(const BattleClubBase& club, int battleType) {
    if (battleType == BattleType::WORLD_CUP) {
        const auto* team = FindConfig<WorldCupNationalTeamConfigTable>(club.Id());
        return team ? &team->GetFormations() : nullptr;
    }
    const ClubConfig* row = club.Club.GetConfig();
    return row ? &row->GetFormations() : nullptr;
}

} // namespace

std::span<const int> FormationHelper::GetReplacePosition(int positionId) {
    static const std::array<std::vector<int>, 14> replacements = {{
        {},
        {Position::LW, Position::RW},                               // FW
        {Position::FW},                                             // CF
        {Position::FW, Position::ML},                               // LW
        {Position::FW, Position::MR},                               // RW
        {Position::MC},                                             // AMC
        {Position::AMC, Position::MC, Position::DM, Position::LW},  // ML
        {Position::AMC, Position::MC, Position::DM, Position::RW},  // MR
        {Position::AMC, Position::DM},                              // MC
        {Position::MC},                                             // DM
        {Position::DC, Position::DR},                               // DL
        {Position::DC, Position::DL},                               // DR
        {Position::DL, Position::DR},                               // DC
        {},                                                         // GK
    }};
    return positionId > 0 && positionId < 14 ? replacements[static_cast<size_t>(positionId)] : replacements[0];
}

void FormationHelper::Choose(BattleClubBase& club, int battleType) {
    bool player = PlayModel::Type == PlayModelType::Player;
    FormationHelper helper(club, battleType);
    helper.PreparePlayer();
    helper.PrepareFormation();
    if (!helper._formationCfg) return;
    if (player) helper.CheckUserPlayer();
    for (PlayerList& list : helper._positionPlayer) SortByStrength(list);
    if (helper._formationCfg->id == BACKUP_FORMATION_ID) helper.Calculate99FormationFirstPlayer();
    else helper.CalculateFirstPlayer();
    if (player) {
        helper.CheckUserPlayerMustPlaying();
        SubstituteHelper::CalculateSubstitutePlayer(club, battleType);
        for (BattlePlayer& other : club.Players) // these could have played
            if (!other.IsPlaying() && other.NotPlayReason == 0) other.NotPlayReason = Reason::NotPlayCompete;
    }
    club.SetCoachModelFormationId(helper._formationCfg->CoachFormationId);
}

void FormationHelper::PreparePlayer() {
    for (BattlePlayer& player : _club.Players)
        if (player.CanPlay(_battleType)) _positionPlayer[static_cast<size_t>(player.GetPositionId())].push_back(&player);
}

// A side without a list of its own plays the back-up formation too.
void FormationHelper::PrepareFormation() {
    XShakeBucket<const FormationConfig*> bucket;
    if (const std::vector<uint8_t>* formations = FormationsOf(_club, _battleType)) {
        for (int id : *formations) {
            const FormationConfig* cfg = FindConfig<FormationConfigTable>(id);
            if (!cfg || !CheckFormation(*cfg)) continue;
            bucket.AddItem(FORMATION_WEIGHT_RATIO[bucket.GetCount()], cfg);
            if (bucket.GetCount() == std::ssize(FORMATION_WEIGHT_RATIO)) break;
        }
    }
    _formationCfg = bucket.GetCount() > 0 ? bucket.GetOne() : FindConfig<FormationConfigTable>(BACKUP_FORMATION_ID);
}

// Without wingers of its own a formation takes them for its forwards and wide midfielders.
std::vector<int> FormationHelper::CandidatePositions(int position, const FormationConfig& cfg) const {
    std::vector<int> positions{position};
    if ((position == Position::FW || position == Position::ML) && cfg.GetPositionCount(Position::LW) < 1)
        positions.push_back(Position::LW);
    if ((position == Position::FW || position == Position::MR) && cfg.GetPositionCount(Position::RW) < 1)
        positions.push_back(Position::RW);
    return positions;
}

bool FormationHelper::CheckFormation(const FormationConfig& cfg) const {
    std::array<size_t, 14> used{};
    std::vector<std::pair<int, int>> lacking;
    for (auto [position, need] : cfg.GetFormation()) {
        const PlayerList& own = _positionPlayer[static_cast<size_t>(position)];
        if (position == Position::FW) {
            PlayerList candidates;
            for (int from : CandidatePositions(position, cfg)) {
                const PlayerList& list = _positionPlayer[static_cast<size_t>(from)];
                candidates.insert(candidates.end(), list.begin(), list.end());
            }
            if (std::ssize(candidates) < need) return false;
            SortByStrength(candidates);
            for (int i = 0; i < need; ++i) ++used[static_cast<size_t>(candidates[static_cast<size_t>(i)]->GetPositionId())];
        } else if (std::ssize(own) < need) lacking.emplace_back(position, need);
        else used[static_cast<size_t>(position)] = static_cast<size_t>(need);
    }
    for (auto [position, need] : lacking) {
        int found = 0;
        for (int from : GetReplacePosition(position)) {
            auto index = static_cast<size_t>(from);
            size_t free = _positionPlayer[index].size() - std::min(used[index], _positionPlayer[index].size());
            size_t taken = std::min(free, static_cast<size_t>(need - found));
            used[index] += taken;
            found += static_cast<int>(taken);
        }
        if (found < need) return false;
    }
    return true;
}

void FormationHelper::CalculateFirstPlayer() {
    std::vector<std::pair<int, int>> lacking;
    for (auto [position, num] : _formationCfg->GetFormation()) {
        if (position != Position::FW && std::ssize(_positionPlayer[static_cast<size_t>(position)]) < num) {
            lacking.emplace_back(position, num);
            continue;
        }
        for (BattlePlayer* player : RandPlayerByPosition(CandidatePositions(position, *_formationCfg), num))
            PlayerFirstPlaying(*player, position);
    }
    for (auto [position, num] : lacking) FillFromReplacements(position, num);
}

void FormationHelper::FillFromReplacements(int position, int count) {
    PlayerList candidates;
    for (int from : GetReplacePosition(position)) {
        const PlayerList& list = _positionPlayer[static_cast<size_t>(from)];
        std::copy_if(list.begin(), list.end(), std::back_inserter(candidates), IsFree);
    }
    SortByStrength(candidates);
    for (BattlePlayer* player : DrawRanked(candidates, count)) PlayerFirstPlaying(*player, position);
}

FormationHelper::PlayerList FormationHelper::RandPlayerByPosition(std::span<const int> positionList, int num) const {
    PlayerList candidates;
    int sources = 0;
    for (int position : positionList) {
        const PlayerList& list = _positionPlayer[static_cast<size_t>(position)];
        sources += !list.empty();
        std::copy_if(list.begin(), list.end(), std::back_inserter(candidates), IsFree);
    }
    if (sources > 1) SortByStrength(candidates);
    return DrawRanked(candidates, num);
}

FormationHelper::PlayerList FormationHelper::DrawRanked(const PlayerList& ranked, int num) const {
    XShakeBucket<BattlePlayer*> bucket;
    for (int rank = 0; BattlePlayer* player : ranked) bucket.AddItem(player->GetBattleWeight(true, num, rank++), player);
    return bucket.GetN(num);
}

// Whoever is there plays: midfield and attack are drawn from everybody of their kind, gaps are filled from the rest.
void FormationHelper::Calculate99FormationFirstPlayer() {
    static constexpr int midfield[] = {Position::MC, Position::AMC, Position::ML, Position::MR, Position::DM};
    static constexpr int attack[] = {Position::FW, Position::CF, Position::LW, Position::RW};
    std::vector<std::pair<int, int>> lacking;
    for (auto [position, num] : _formationCfg->GetFormation()) {
        std::span<const int> sources = position == Position::MC   ? std::span<const int>(midfield)
                                       : position == Position::FW ? std::span<const int>(attack)
                                                                  : std::span<const int>(&position, 1);
        PlayerList drawn = RandPlayerByPosition(sources, num);
        for (BattlePlayer* player : drawn) PlayerFirstPlaying(*player, position);
        if (std::ssize(drawn) < num) lacking.emplace_back(position, num - static_cast<int>(drawn.size()));
    }
    // The goal comes first.
    std::stable_partition(lacking.begin(), lacking.end(), [](const auto& gap) { return gap.first == Position::GK; });
    for (auto [position, num] : lacking)
        for (int i = 0; i < num; ++i)
            if (BattlePlayer* player = GetTopNoPlayingPlayer()) PlayerFirstPlaying(*player, position);
}

BattlePlayer* FormationHelper::GetTopNoPlayingPlayer() {
    for (size_t i = _club.Players.size(); i-- > 0;) {
        BattlePlayer& player = _club.Players[i];
        if (IsFree(&player) && player.CanPlay(_battleType) && &player != GetUserPlayer() && player.GetAtkAndDef() >= 1)
            return &player;
    }
    return nullptr;
}

void FormationHelper::PlayerFirstPlaying(BattlePlayer& player, int fakePosition) {
    player.state = BattlePlayerState::FIRST;
    player.SetFakePositionId(fakePosition);
    _club.AddToPlaying(player, 0);
}

BattlePlayer* FormationHelper::GetUserPlayer() {
    auto* side = dynamic_cast<PlayerBattleClub*>(&_club);
    return side ? side->UserPlayer : nullptr;
}

// A formation without the user's position lists him at another of his line.
void FormationHelper::CheckUserPlayer() {
    BattlePlayer* user = GetUserPlayer();
    if (!user || !user->CanPlay(_battleType) || _formationCfg->GetPositionCount(user->GetPositionId()) >= 1) return;
    XShakeBucket<int> bucket;
    for (auto [position, num] : _formationCfg->GetFormation()) {
        const PositionConfig* row = FindConfig<PositionConfigTable>(position);
        if (row && num >= 1 && row->type == user->GetConfigPositionType()) bucket.AddItem(1, position);
    }
    std::erase(_positionPlayer[static_cast<size_t>(user->GetPositionId())], user);
    _positionPlayer[static_cast<size_t>(bucket.GetOne())].push_back(user);
}

// In his first matches he always starts.
void FormationHelper::CheckUserPlayerMustPlaying() {
    BattlePlayer* user = GetUserPlayer();
    if (!user || !CareerPort::Current().MustPlaying() || user->state == BattlePlayerState::FIRST) return;
    auto rival = std::find_if(_club.PlayingList.begin(), _club.PlayingList.end(), [&](const BattlePlayer* player) {
        return player->GetPositionType() == user->GetPositionType();
    });
    if (rival == _club.PlayingList.end()) return;
    BattlePlayer& out = **rival;
    _club.RemoveToPlaying(out);
    PlayerFirstPlaying(*user, out.GetPositionId());
}

} // namespace Kickvale

/*
 * Picks a formation and a starting line-up for one side. Men who can play are listed by position,
 * the formation is drawn from those the lists can fill, and its places are then filled by weighted
 * draws, first from fitting positions and at the end from whoever is left. The lists are not
 * shortened as men are chosen; a man's state tells whether he is still free. The user's footballer
 * is handled apart, once before the draws and once after them.
 */
#include "match/FormationHelper.h"

#include "data/common/XShake.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/WorldCupConfig.h"
#include "world/BattleMiniData.h"
#include "world/CareerPort.h"

#include <algorithm>

namespace Kickvale {

namespace {

using Position = PositionId;

// Weights by order of acceptance, not by place in the club's list: if just two formations can be
// filled, they are drawn at 50 to 35.
constexpr int FORMATION_WEIGHT_RATIO[] = {50, 35, 15};

// Strongest first. The sort is stable, so men of equal strength keep the order they had, and with
// it their rank in the draw.
void SortByStrength(std::vector<BattlePlayer*>& players) {
    std::stable_sort(players.begin(), players.end(), [](const BattlePlayer* a, const BattlePlayer* b) {
        return a->GetAtkAndDef() > b->GetAtkAndDef();
    });
}

bool IsFree(const BattlePlayer* player) { return player->state == BattlePlayerState::NOT_PLAYING; }

// In the World Cup the side's id is looked up among the national teams, otherwise among the clubs.
// Without a row the result is null, and PrepareFormation falls back on the back-up formation.
const std::vector<uint8_t>* FormationsOf(const BattleClubBase& club, int battleType) {
    if (battleType == BattleType::WORLD_CUP) {
        const auto* team = FindConfig<WorldCupNationalTeamConfigTable>(club.Id());
        return team ? &team->GetFormations() : nullptr;
    }
    const auto* row = FindConfig<ClubConfigTable>(club.Id());
    return row ? &row->GetFormations() : nullptr;
}

} // namespace

std::span<const int> FormationHelper::GetReplacePosition(int positionId) {
    // Indexed by position id, so the rows must stay in the order of PositionId. The table is
    // static because callers get a view into it. Row 0 is empty and also answers for unknown ids;
    // the empty last row means that no other position stands in for a goalkeeper.
    static const std::array<std::vector<int>, Position::GK + 1> replacements = {{
        {},
        {Position::LW, Position::RW},                              // FW
        {Position::FW},                                            // CF
        {Position::FW, Position::ML},                              // LW
        {Position::FW, Position::MR},                              // RW
        {Position::MC},                                            // AMC
        {Position::AMC, Position::MC, Position::DM, Position::LW}, // ML
        {Position::AMC, Position::MC, Position::DM, Position::RW}, // MR
        {Position::AMC, Position::DM},                             // MC
        {Position::MC},                                            // DM
        {Position::DC, Position::DR},                              // DL
        {Position::DC, Position::DL},                              // DR
        {Position::DL, Position::DR},                              // DC
        {},                                                        // GK
    }};
    return positionId > 0 && positionId <= Position::GK ? replacements[static_cast<size_t>(positionId)]
                                                        : replacements[0];
}

void FormationHelper::Choose(BattleClubBase& club, int battleType) {
    FormationHelper helper(club, battleType);
    helper.PreparePlayer();
    helper.PrepareFormation();
    // Without even a back-up row there is nothing to fill, and the side is left as it was.
    if (!helper._formationCfg) return;
    // The order matters: this step needs the chosen formation and may append the user to another
    // list, so the lists are sorted only afterwards. RandPlayerByPosition relies on sorted lists.
    helper.CheckUserPlayer();
    for (PlayerList& list : helper._positionPlayer) SortByStrength(list);
    if (helper._formationCfg->id == BACKUP_FORMATION_ID) helper.Calculate99FormationFirstPlayer();
    else helper.CalculateFirstPlayer();
    helper.CheckLackPosition();
    helper.CheckUserPlayerMustPlaying();
    club.SetCoachModelFormationId(helper._formationCfg->CoachFormationId);
}

FormationHelper::PlayerList& FormationHelper::GetPositionPlayers(int position) {
    bool known = position > 0 && position < std::ssize(_positionPlayer);
    return _positionPlayer[known ? static_cast<size_t>(position) : 0];
}

void FormationHelper::PreparePlayer() {
    // The lists hold pointers into the squad, so no man may be added to it or removed from it
    // while the helper works.
    for (BattlePlayer& player : _club.Players)
        if (player.CanPlay(_battleType)) GetPositionPlayers(player.GetPositionId()).push_back(&player);
}

// Draws one of the side's own formations, or takes the back-up formation when it can fill none.
void FormationHelper::PrepareFormation() {
    XShakeBucket<const FormationConfig*> bucket;
    if (const std::vector<uint8_t>* formations = FormationsOf(_club, _battleType)) {
        for (int id : *formations) {
            const FormationConfig* cfg = FindConfig<FormationConfigTable>(id);
            if (!cfg || !CheckFormation(*cfg)) continue;
            // The count before adding is the index of the weight. The break below, at three
            // accepted formations, keeps it inside the array.
            bucket.AddItem(FORMATION_WEIGHT_RATIO[bucket.GetCount()], cfg);
            if (bucket.GetCount() == std::ssize(FORMATION_WEIGHT_RATIO)) break;
        }
    }
    _formationCfg = bucket.GetCount() > 0 ? bucket.GetOne() : FindConfig<FormationConfigTable>(BACKUP_FORMATION_ID);
}

// A formation without wingers uses them as forwards and wide midfielders.
std::vector<int> FormationHelper::CandidatePositions(int position, const FormationConfig& cfg) const {
    // The position itself comes first. For FW in a formation with neither LW nor RW the result is
    // FW, LW, RW; if it has an LW, the left wingers are left to that place.
    std::vector<int> positions{position};
    if ((position == Position::FW || position == Position::ML) && cfg.GetPositionCount(Position::LW) < 1)
        positions.push_back(Position::LW);
    if ((position == Position::FW || position == Position::MR) && cfg.GetPositionCount(Position::RW) < 1)
        positions.push_back(Position::RW);
    return positions;
}

bool FormationHelper::CheckFormation(const FormationConfig& cfg) {
    std::array<size_t, Position::GK + 1> used{};
    std::vector<std::pair<int, int>> lacking;
    for (auto [position, need] : cfg.GetFormation()) {
        const PlayerList& own = GetPositionPlayers(position);
        if (position == Position::FW) {
            PlayerList candidates;
            for (int from : CandidatePositions(position, cfg)) {
                const PlayerList& list = GetPositionPlayers(from);
                candidates.insert(candidates.end(), list.begin(), list.end());
            }
            if (std::ssize(candidates) < need) return false;
            SortByStrength(candidates);
            for (int i = 0; i < need; ++i)
                ++used[static_cast<size_t>(candidates[static_cast<size_t>(i)]->GetPositionId())];
        } else if (std::ssize(own) < need) lacking.emplace_back(position, need);
        else used[static_cast<size_t>(position)] = static_cast<size_t>(need);
    }
    for (auto [position, need] : lacking) {
        int found = 0;
        for (int from : GetReplacePosition(position)) {
            size_t& gone = used[static_cast<size_t>(from)];
            size_t listed = GetPositionPlayers(from).size();
            // Men still unclaimed, but no more than are needed. The inner minimum keeps the
            // unsigned difference from wrapping. With 5 DC listed and 2 gone, a need of 1 takes 1
            // and raises gone to 3.
            size_t taken = std::min(listed - std::min(gone, listed), static_cast<size_t>(need - found));
            gone += taken;
            found += static_cast<int>(taken);
        }
        if (found < need) return false;
    }
    return true;
}

void FormationHelper::CalculateFirstPlayer() {
    std::vector<std::pair<int, int>> replaced;
    for (auto [position, num] : _formationCfg->GetFormation()) {
        if (position != Position::FW && std::ssize(GetPositionPlayers(position)) < num)
            replaced.emplace_back(position, num);
        else Fill(position, num, CandidatePositions(position, *_formationCfg));
    }
    for (auto [position, num] : replaced) Fill(position, num, GetReplacePosition(position));
}

void FormationHelper::Fill(int position, int num, std::span<const int> positionList) {
    PlayerList drawn = RandPlayerByPosition(positionList, num);
    for (BattlePlayer* player : drawn) PlayerFirstPlaying(*player, position);
    // A draw may bring fewer men than asked for. The gap is noted for CheckLackPosition, which
    // runs after the other places have been filled.
    if (std::ssize(drawn) < num) _lackCount.emplace_back(position, num - static_cast<int>(drawn.size()));
}

// Fills the places that are still empty from the rest of the squad, the goal first.
void FormationHelper::CheckLackPosition() {
    // The goal gets the first pick while men remain; the other gaps keep their order. When nobody
    // is left, a place stays empty.
    std::ranges::stable_partition(_lackCount, [](const auto& gap) { return gap.first == Position::GK; });
    for (auto [position, num] : _lackCount)
        for (int i = 0; i < num; ++i)
            if (BattlePlayer* player = GetTopNoPlayingPlayer()) PlayerFirstPlaying(*player, position);
}

FormationHelper::PlayerList FormationHelper::RandPlayerByPosition(std::span<const int> positionList, int num) {
    PlayerList candidates;
    int sources = 0;
    for (int position : positionList) {
        const PlayerList& list = GetPositionPlayers(position);
        sources += !list.empty();
        // Men chosen for an earlier position are still listed, and this filter keeps them from
        // being placed twice.
        std::copy_if(list.begin(), list.end(), std::back_inserter(candidates), IsFree);
    }
    // A single list is already sorted by Choose; several joined ones have to be sorted again,
    // because the rank passed to GetBattleWeight counts from 0 for the strongest free man.
    if (sources > 1) SortByStrength(candidates);
    XShakeBucket<BattlePlayer*> bucket;
    int rank = 0;
    for (BattlePlayer* player : candidates) bucket.AddItem(player->GetBattleWeight(true, num, rank++), player);
    return bucket.GetN(num);
}

// For the back-up formation any midfielder plays in midfield and any forward in attack.
void FormationHelper::Calculate99FormationFirstPlayer() {
    static constexpr int midfield[] = {Position::MC, Position::AMC, Position::ML, Position::MR, Position::DM};
    static constexpr int attack[] = {Position::FW, Position::CF, Position::LW, Position::RW};
    // Positions other than MC and FW draw from their own list alone; what they lack is left to
    // CheckLackPosition.
    for (auto [position, num] : _formationCfg->GetFormation())
        Fill(position, num,
             position == Position::MC   ? std::span<const int>(midfield)
             : position == Position::FW ? std::span<const int>(attack)
                                        : std::span<const int>(&position, 1));
}

BattlePlayer* FormationHelper::GetTopNoPlayingPlayer() {
    // Goes through the squad from its end and takes the first man who fits, whatever his strength
    // as long as it is at least 1. The user is passed over, so he does not land in a leftover
    // place.
    for (size_t i = _club.Players.size(); i-- > 0;) {
        BattlePlayer& player = _club.Players[i];
        if (IsFree(&player) && player.CanPlay(_battleType) && &player != GetUserPlayer() && player.GetAtkAndDef() >= 1)
            return &player;
    }
    return nullptr;
}

void FormationHelper::PlayerFirstPlaying(BattlePlayer& player, int fakePosition) {
    // The state is what takes him out of later draws, since IsFree looks at nothing else.
    player.state = BattlePlayerState::FIRST;
    player.SetFakePositionId(fakePosition);
    _club.AddToPlaying(player, 0);
}

BattlePlayer* FormationHelper::GetUserPlayer() {
    auto user = std::ranges::find_if(_club.Players, &BattlePlayer::IsUser);
    return user == _club.Players.end() ? nullptr : &*user;
}

// When the formation lacks the user's position, lists him at another position of the same line.
void FormationHelper::CheckUserPlayer() {
    BattlePlayer* user = GetUserPlayer();
    if (!user || !user->CanPlay(_battleType) || _formationCfg->GetPositionCount(user->GetPositionId()) >= 1) return;
    XShakeBucket<int> bucket;
    // Positions of his line have equal chances, however many places each has in the formation.
    for (auto [position, num] : _formationCfg->GetFormation())
        if (const auto* row = FindConfig<PositionConfigTable>(position); row && row->type == user->GetPositionType())
            bucket.AddItem(1, position);
    std::erase(GetPositionPlayers(user->GetPositionId()), user);
    GetPositionPlayers(bucket.GetOne()).push_back(user);
}

// In his first matches the user always starts, in place of a starter of his line.
void FormationHelper::CheckUserPlayerMustPlaying() {
    BattlePlayer* user = GetUserPlayer();
    if (!user || !CareerPort::Current().MustPlaying() || user->state == BattlePlayerState::FIRST) return;
    auto rival = std::find_if(_club.PlayingList.begin(), _club.PlayingList.end(), [&](const BattlePlayer* player) {
        return player->GetPositionType() == user->GetPositionType();
    });
    // With no starter of the user's line there is nobody to replace, and the line-up stays as it
    // is.
    if (rival == _club.PlayingList.end()) return;
    BattlePlayer& out = **rival;
    int place = out.GetPositionId(); // what he plays in this match, which may not be his own position
    _club.RemoveToPlaying(out);
    PlayerFirstPlaying(*user, place);
}

} // namespace Kickvale

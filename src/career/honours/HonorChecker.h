#pragma once

#include "data/tables/HonorConfig.h"
#include "world/NPCPlayer.h"

#include <string>
#include <vector>

namespace Kickvale {

// A footballer of the computer who may win an honour.
struct HonorCheckerNpcPlayer {
    int Id = 0;
    const NPCPlayer* _player = nullptr;
    int Rank = 99; // among the candidates, by strength

    std::string GetName() const { return _player ? _player->Name() : std::string(); }
    int GetAtkAndDef() const { return _player ? _player->GetAtkAndDef() : 0; }
    int GetWeight() const; // the chance to win
};

// One yearly honour: first its candidates are announced, then the winner. The user is a candidate when he deserves it.
// The others are drawn from the table, and stay the same until the award.
class HonorCheckerBase {
public:
    explicit HonorCheckerBase(const WorldHonorConfig& config) : _config(config) {}
    virtual ~HonorCheckerBase() = default;

    // Announces candidates and winner when their date lies between two moments, both included, and only once.
    void Check(int64_t beforeTime, int64_t nowTime);
    bool IsTimeToNotice(int64_t beforeTime, int64_t nowTime) const;
    bool IsTimeToReward(int64_t beforeTime, int64_t nowTime) const;

protected:
    virtual bool IsUserIn() = 0;
    virtual bool IsUserGetReward() = 0;
    virtual void DoUserGetHonor() = 0;
    virtual void DoNotice();
    virtual void DoReward();

    // The computer's candidates, the strongest first. When the user is a candidate, there is one fewer.
    const std::vector<HonorCheckerNpcPlayer>& MakeNpcInList(bool userIn);

    // The candidates whom the notice shows, including the user if he is one.
    struct Candidate {
        int id = 0;
        std::string name;
    };
    std::vector<Candidate> MakeNameList(bool userIn);

    // Puts the winner into the news and on a result screen.
    void Announce(bool userIn, int winnerId) const;

    const WorldHonorConfig& _config;

private:
    std::vector<int> GetCandidates(bool userIn) const;

    std::vector<HonorCheckerNpcPlayer> _list;
    bool _noticed = false, _rewarded = false;
};

} // namespace Kickvale

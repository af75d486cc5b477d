#pragma once

#include "framework/Record.h"

namespace Kickvale {

using Tavo::OrderedMap;

// What a footballer did in one match, for its page and for every device that books the match.
struct VersusBattlePlayer {
    int Id = 0, yellowCard = 0; // two: sent off
    double score = 0;           // his rating
    bool mvp = false, IsCaptain = false;
    int State = 0, FakePosition = 0; // BattlePlayerState, and where he played
    std::vector<int> GetGoalTime;    // minutes
    int EndBattleTime = 0;           // above 92 he played to the end
    uint8_t stealsStls = 0, block = 0, assists = 0;
    bool zeroKeeper = false, versHurt = false;
    int versHurtDuration = 0, versChangeStatus = 0; // seconds; steps of his form
    std::string name_en, name_cn;
    static constexpr size_t LongestName = 60; // bytes; the service refuses reports with longer ones

    std::string GetName() const;
    std::string GetScoreString() const; // "0", "10", "7.5"
    int GetPositionType() const;
    bool IsPlaying() const;
    bool IsPlayingToEnd() const { return EndBattleTime > 92; }
    bool HaveRedCard() const { return yellowCard > 1; }

    void Describe(auto& record) {
        record(0, yellowCard)(1, score)(2, mvp)(3, IsCaptain)(4, State)(5, GetGoalTime)(6, FakePosition)(7, Id);
        record(8, EndBattleTime)(9, stealsStls)(10, block)(11, zeroKeeper)(12, assists)(13, versHurt)(14, name_en);
        record(15, name_cn)(16, versHurtDuration)(17, versChangeStatus);
    }
};

} // namespace Kickvale

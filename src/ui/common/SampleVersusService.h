#pragma once

#include "versus/storage/VersusService.h"

namespace Kickvale {

// A service with one club and leagues of computers, for a sample of the versus mode. It keeps what it is told, and nothing
// is ever refused.
class SampleVersusService : public VersusService::StandIn {
public:
    static constexpr int64_t FirstDay = 1'793'613'600; // a Monday in November 2026, ten o'clock in Greenwich

    VersusService::Answer Ask(const std::string& path, const VersusService::Json& request) override;

    int64_t NextLeague() const { return _league["leagueCreateTime"]; } // once the club has enrolled

private:
    using Json = VersusService::Json;

    Json User() const;
    void Enroll(const Json& request);
    static Json Titles(const std::string& path);

    Json _club, _league = {{"seasonId", 0}};
    bool _isOver = false; // the league's season
};

} // namespace Kickvale

#pragma once

#include "versus/storage/VersusService.h"

namespace Kickvale {

// Stands in for the service in samples of the versus mode. It has one club, in leagues of computer clubs, keeps what it
// is sent, and refuses nothing.
class SampleVersusService : public VersusService::FakeService {
public:
    static constexpr int64_t FirstDay = 1'793'613'600; // a Monday in November 2026, ten o'clock in Greenwich

    VersusService::Answer Ask(const std::string& path, const VersusService::Json& request) override;

    int64_t NextLeague() const { return _league["leagueCreateTime"]; } // when the club's league begins

private:
    using Json = VersusService::Json;

    Json User() const;
    void Enroll(const Json& request);
    static Json Titles(const std::string& path);

    Json _club, _league = {{"seasonId", 0}};
    bool _isOver = false; // the league's season is over
};

} // namespace Kickvale

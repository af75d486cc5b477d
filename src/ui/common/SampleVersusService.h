#pragma once

#include "versus/storage/VersusService.h"

namespace Kickvale {

// Stands in for the service in samples of the versus mode. It has one club, in leagues of computer clubs, keeps what it
// is sent, and refuses nothing.
class SampleVersusService : public VersusService::FakeService {
public:
    // Half past four in the afternoon, in any time zone: midnight then divides the matches that come next.
    static int64_t FirstDay();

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

#pragma once

#include "tests/versus/VersusClients.h"

namespace Kickvale {

// Four owners, and a service in a process of its own, which the test can kill too. The service's clock stands still
// until the test sets it.
class KilledService : public VersusClients {
public:
    static constexpr const char *Time = "time.txt", *Address = "address.txt"; // files for the service, and from it

protected:
    KilledService() {
        SetTime(VersusClient::Start);
        service = BeginService();
        for (int moment = 0; moment < Moments && !std::filesystem::exists(run.directory / Address); ++moment) Wait();
    }
    ~KilledService() override { Kill(service); }

    void SetTime(int64_t seconds) {
        now = seconds;
        engine::WriteFile(run.directory / Time, std::to_string(now));
    }

    // Kills the service before it can finish writing, and starts it again. In between, `from` may replace the folder
    // `to`.
    void RestartService(const char* from = nullptr, const char* to = nullptr) {
        Kill(service);
        if (from) {
            std::filesystem::remove_all(run.directory / to);
            std::filesystem::copy(run.directory / from, run.directory / to, std::filesystem::copy_options::recursive);
        }
        service = BeginService();
    }
    std::string ServiceAddress() const { return engine::ReadFileIfAny(run.directory / Address).value_or(""); }

    int64_t now = 0;
    pid_t service = 0;

private:
    pid_t BeginService() const { return Begin("KilledServiceItself.*"); }
};

} // namespace Kickvale

#pragma once

#include "data/common/PlatformPorts.h"
#include "platform/start/SDKTask.h"

#include <set>

namespace Kickvale {

// The game's own service: a program beside it that runs as long as the game does, unless another host is set. When it
// dies, a new one takes over its data; when it does not start, it is tried again every half minute. As a step of the
// start-up, this waits until the service answers.
class LocalService : public SDKTask, public ServicePort {
public:
    static LocalService* Instance() { return _instance; }
    ~LocalService() override;

    std::string GetTaskName() const override { return "LocalService"; }

    // Waits until the service answers. False when it will not answer within a few seconds.
    engine::Routine<bool> WaitUntilReady();
    engine::Routine<bool> WaitForReplacement() override;
    bool HasFailed() const override { return _hasFailed; }

protected:
    void OnCreate() override;
    void OnUpdate() override;
    engine::Routine<> Work() override;

private:
    void Begin();
    void ReadOutput();
    void ReadLine(const std::string& line);
    void SetFailed(bool hasFailed);
    void End();

    static inline LocalService* _instance = nullptr;
    int _process = 0; // 0 while none runs
    // Pipes of the service: it ends when the first is closed, and its end is seen at the second.
    int _input = -1, _output = -1;
    std::string _text;           // what has been read of its next line
    std::set<std::string> _said; // its lines that are in the log, until it answers
    double _nextBegin = 0;       // 0 when it has answered: it is then replaced at once
    bool _hasFailed = false;
};

} // namespace Kickvale

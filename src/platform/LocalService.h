#pragma once

#include "data/common/PlatformPorts.h"
#include "platform/start/SDKTask.h"

namespace Kickvale {

// The game's own backend: a program beside it that runs as long as the game does, when no other host is set. Should it
// die, the next one goes on where it ended. As a step of the start-up it waits until somebody answers.
class LocalService : public SDKTask, public ServicePort {
public:
    static LocalService* Instance() { return _instance; }
    ~LocalService() override;

    std::string GetTaskName() const override { return "LocalService"; }

    // True once requests find an answer: at once, or as soon as the next one runs. False when there will be none.
    engine::Routine<bool> Ready();
    engine::Routine<bool> HasComeBack() override;

protected:
    void OnCreate() override;
    void OnUpdate() override;
    engine::Routine<> Work() override;

private:
    void Begin();
    void Hear();
    void End();

    static inline LocalService* _instance = nullptr;
    int _process = 0;              // 0 while none runs
    int _input = -1, _output = -1; // of the program: it ends with the one, and its end is seen at the other
    std::string _address;          // what it has said so far; whole with the end of the line
    double _nextBegin = 0;
};

} // namespace Kickvale

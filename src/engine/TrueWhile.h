#pragma once

namespace engine {

// Sets a flag for as long as this object exists, also when a routine ends early or throws:
//
//     engine::TrueWhile sending(_isSending);
class TrueWhile {
public:
    explicit TrueWhile(bool& flag) : _flag(flag) { _flag = true; }
    ~TrueWhile() { _flag = false; }
    TrueWhile(const TrueWhile&) = delete;
    TrueWhile& operator=(const TrueWhile&) = delete;

private:
    bool& _flag;
};

} // namespace engine

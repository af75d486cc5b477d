#pragma once

#include "framework/OrderedMap.h"
#include "framework/Singleton.h"

#include <functional>
#include <memory>
#include <string>

namespace Kickvale {

enum class ThirdLoginType { None = 0, FaceBook, Apple, Google, Wechat, QQ, Quillo };

// A player's identity at an outside platform.
struct ThirdUser {
    std::string userId, name;
    Tavo::OrderedMap<std::string, std::string> info; // whatever else the platform tells
};

struct ThirdLoginErrCode {
    static constexpr int OK = 0, SDKNotInit = -1, UserCanceled = -2, NoLoginType = -3;
};

// The login of one platform.
class ThirdLogin {
public:
    using Success = std::function<void(ThirdUser)>;
    using Failure = std::function<void(int code, std::string message)>; // with a ThirdLoginErrCode, or one of its own

    virtual ~ThirdLogin() = default;
    virtual void Login(Success success, Failure failure) = 0;
    virtual void Logout() = 0;
};

// The outside platforms that a player can log in with. Other code adds them; the game itself brings none.
class ThirdLoginManager : public Tavo::Singleton<ThirdLoginManager> {
public:
    void AddThirdLogin(ThirdLoginType type, std::unique_ptr<ThirdLogin> login); // the first of a type stays
    bool IsSupportThirdLogin(ThirdLoginType type) const { return thirdLoginDic.contains(type); }

    void Login(ThirdLoginType type, ThirdLogin::Success success, ThirdLogin::Failure failure) const;
    void Logout(ThirdLoginType type) const;

private:
    Tavo::OrderedMap<ThirdLoginType, std::unique_ptr<ThirdLogin>> thirdLoginDic;
};

} // namespace Kickvale

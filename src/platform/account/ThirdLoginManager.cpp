/*
 * Hands each login or logout to the object registered for that platform.
 */
#include "platform/account/ThirdLoginManager.h"

namespace Kickvale {

void ThirdLoginManager::AddThirdLogin(ThirdLoginType type, std::unique_ptr<ThirdLogin> login) {
    thirdLoginDic.emplace(type, std::move(login));
}

void ThirdLoginManager::Login(ThirdLoginType type, ThirdLogin::Success success, ThirdLogin::Failure failure) const {
    // For a platform that nobody added, `failure` is called before this method returns; a logout
    // then simply does nothing.
    if (const auto* login = Tavo::Find(thirdLoginDic, type)) (*login)->Login(std::move(success), std::move(failure));
    else failure(ThirdLoginErrCode::NoLoginType, "login type not support");
}

void ThirdLoginManager::Logout(ThirdLoginType type) const {
    if (const auto* login = Tavo::Find(thirdLoginDic, type)) (*login)->Logout();
}

} // namespace Kickvale

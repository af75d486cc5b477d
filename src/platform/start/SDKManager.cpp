/*
 * Runs the start-up steps and hands their result to one of two callbacks, setting the error reason
 * before the failure one.
 */
#include "platform/start/SDKManager.h"

#include "data/common/Tips.h"

namespace Kickvale {

void SDKManager::Init(std::function<void()> initSucc, std::function<void()> initFailed) {
    Execute([initSucc = std::move(initSucc), initFailed = std::move(initFailed)](bool result) {
        if (!result) ErrorTips::NetwordErrorReason = "110";
        if (const auto& call = result ? initSucc : initFailed) call();
    });
}

} // namespace Kickvale

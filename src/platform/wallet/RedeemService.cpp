#include "platform/wallet/RedeemService.h"

#include "framework/ForeignJson.h"
#include "platform/wallet/DiamondRequest.h"
#include "platform/wallet/DiamondServiceManager.h"

namespace Kickvale {

bool RedeemService::Redeem(std::string redeem, std::function<void(int status)> callback) {
    if (_requests.IsRunning(_request)) return false;
    _request = _requests.Start(Send(std::move(redeem), std::move(callback)));
    return true;
}

engine::Routine<> RedeemService::Send(std::string redeem, std::function<void(int status)> callback) {
    DiamondRequest::Json request = {{"redeem", redeem}};
    auto reply = co_await DiamondRequest::Send("/diamond/redeem", request);
    DiamondServiceManager::Instance()
        .Get(); // also when the code was used already: perhaps by a request whose answer was lost
    callback(Tavo::MemberOf(reply, "status", int(Status::NoAnswer)));
}

} // namespace Kickvale

/*
 * Gives the device a random id that is kept in the settings until it is deleted, and reports the
 * profile of a bound outside account to the backend. The upload runs when an account with an open
 * id is bound and the saved flag says that it was not sent yet. The flag is set in the reply and
 * not when the request starts, so an upload that fails is tried again at the next call.
 */
#include "persistence/DeviceAccount.h"

#include "engine/Settings.h"
#include "framework/Codecs.h"
#include "framework/net/ServiceChoice.h"
#include "framework/net/TavoHttpService.h"
#include "persistence/Ports.h"
#include "persistence/RecordManager.h"

#include <cstdlib>

namespace Kickvale {

namespace {

constexpr std::string_view TmpAccountKey = "_default_account_id_";

} // namespace

// The first call makes the id and stores it at once; later calls find it there, so requests keep
// the same id until ForgetTmpAccountId.
std::string DeviceAccount::GetTmpAccountId() {
    std::string id = engine::Settings::GetText(TmpAccountKey);
    if (!id.empty()) return id;
    id = Tavo::CodecUtils::NewGuid();
    engine::Settings::SetText(TmpAccountKey, id);
    return id;
}

void DeviceAccount::ForgetTmpAccountId() { engine::Settings::Delete(TmpAccountKey); }

void DeviceAccount::UploadWechatQQUserInfo() {
    PlatformPort* platform = PlatformPort::Find();
    auto account = platform ? platform->GetBoundAccount() : std::nullopt;
    bool isSent = RecordManager::Instance().Config().IsUploadUserInfo;
    if (!account || isSent || !Tavo::Find(account->info, "openId")) return;
    auto info = [&](const char* key) {
        const std::string* text = Tavo::Find(account->info, key);
        return text ? *text : std::string();
    };
    UserPort::WCProfileUri = info("url");
    std::string gender = info("gender");
    // Entries that are absent go out as empty text. A missing gender is sent as 1, while one that
    // is no number becomes 0 through atoi.
    Tavo::TavoHttpService::Json user = {{"OpenId", info("openId")},
                                        {"NickName", account->name},
                                        {"AvatarUrl", UserPort::WCProfileUri},
                                        {"Gender", gender.empty() ? 1 : std::atoi(gender.c_str())},
                                        {"Country", info("country")},
                                        {"City", info("city")},
                                        {"Language", info("lang")}};
    Tavo::TavoHttpService::Request(Tavo::ServiceChoice::Backend("/wechat/userinfo/Upload"), user,
                                   [](const auto& reply) {
                                       // State 0 is the service's success. Any other reply leaves
                                       // the flag as it was.
                                       if (Tavo::TavoHttpService::State(reply) == 0)
                                           RecordManager::Instance().Set(&SaveConfig::IsUploadUserInfo, true);
                                   });
}

} // namespace Kickvale

/*
 * Has one name judged by an outside service and turns the answer into a Result. VerifyUsername
 * builds the JSON body, signs it, posts it and lets Read interpret the reply; Refuses reduces the
 * outcome to yes or no. Exceptions from reading a reply end in VerifyUsername as Error.
 */
#include "platform/TTContentVerify.h"

#include "engine/Log.h"
#include "framework/Codecs.h"
#include "framework/Environment.h"
#include "framework/ForeignJson.h"
#include "framework/Globalizer.h"
#include "framework/TimeUtils.h"
#include "framework/net/HttpService.h"
#include "platform/start/SDKRequestPrivacy.h"

#include <nlohmann/json.hpp>

namespace Kickvale {

using nlohmann::ordered_json;
using Tavo::CodecUtils;

namespace {

constexpr int timeout = 2, SecondsOfSignature = 100;
constexpr int APPID_SRC = 0, SCENE_TYPE = 1204, CC_TYPE = 1;

std::string Setting(const std::string& name) {
    return Tavo::Environment::GetValue<std::string>("content_verify_" + name, "");
}

std::string GetPostData(const std::string& content, int64_t time) {
    ordered_json data = {{"app_id", Setting("app_id")}, {"appid_src", APPID_SRC}, {"scene_type", SCENE_TYPE},
                         {"cc_type", CC_TYPE},          {"msg_id", "0"},          {"send_ts_sec", time}};
    // An array with a single entry, which is why Read looks at index 0 of the details.
    data["content_list"] = ordered_json::array({{{"content_id", "0"}, {"content_type", 1}, {"content", content}}});
    return Tavo::WriteJson(data);
}

TTContentVerify::Result Read(const std::string& response) {
    using Result = TTContentVerify::Result;
    auto reply = Tavo::ReadForeignJson(response);
    // at() throws when a field is missing, so a reply of another shape becomes Error in
    // VerifyUsername, not a verdict.
    if (reply.at("err_code") != 0) return Result::Error;
    const auto& result = reply.at("data").at("result");
    if (result.at("suggestion").value("suggestion_code", 0) != 0) return Result::Invalid;
    // A matched word refuses the name even when the suggestion code is 0 or missing.
    return result.at("review_details").at(0).at("word_match_list").empty() ? Result::Valid : Result::Invalid;
}

} // namespace

std::string TTContentVerify::Sign(std::string_view accessKey, std::string_view secretKey, std::string_view data,
                                  int64_t time) {
    // The prefix is both sent in clear and used to derive the signing key. For time 1000 it ends
    // in "/1000/100". The second HMAC takes the first one's hex text as its key, not the raw
    // bytes; with those the signature would differ.
    std::string prefix = fmt::format("auth-v1/{}/{}/{}", accessKey, time, SecondsOfSignature);
    std::string signingKey = CodecUtils::Hex(CodecUtils::HmacSha256(secretKey, prefix));
    return prefix + "/" + CodecUtils::Hex(CodecUtils::HmacSha256(signingKey, data));
}

engine::Routine<TTContentVerify::Result> TTContentVerify::VerifyUsername(std::string username) {
    std::string url = Setting("url"), secretKey = Setting("secret_key");
    if (url.empty() || secretKey.empty() || !SDKRequestPrivacy::MayAskOthers()) co_return Result::Error;
    int64_t time = Tavo::TimeUtils::Now();
    std::string body = GetPostData(username, time);
    // Signs exactly the string that is posted below. Writing the JSON a second time, or changing
    // the body after this, could break the match.
    Tavo::HttpHeaders headers(1, "Agw-Auth: " + Sign(Setting("access_key"), secretKey, body, time));
    Tavo::HttpResponse reply =
        co_await Tavo::HttpService::AsyncPost(url, body, timeout, "application/json;charset=utf-8", headers);
    try {
        co_return reply.ok ? Read(reply.text) : Result::Error;
    } catch (const std::exception& error) {
        engine::LogError("VerifyUsername failed: {}", error.what());
        co_return Result::Error;
    }
}

engine::Routine<bool> TTContentVerify::Refuses(std::string username) {
    if (Tavo::Globalizer::IsInternationalVersion()) co_return false;
    Result result = co_await VerifyUsername(username);
    co_return result == Result::Invalid;
}

} // namespace Kickvale

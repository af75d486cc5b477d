/*
 * Answers what a game asks around its start, mostly from the clock and the service's settings;
 * GetEnvironment also looks into the database. CheckRegion compares the sender's address with the
 * settings, VerifyRealName works out an age from a citizen's number through BirthdayOf, and
 * CheckPlayTime judges the hour. None of these requests writes to the store, so their order does
 * not matter.
 */
#include "backend/requests/Requests.h"

#include "engine/Application.h"
#include "framework/TimeUtils.h"

#include <algorithm>

namespace backend {

using engine::Date;
using Tavo::TimeUtils;

namespace {

constexpr int GrownUp = 18;

// A citizen's number holds the place and the date of birth ("20010131" from the seventh digit on), a serial number and
// a check digit.
std::optional<Date> BirthdayOf(const std::string& citizen) {
    constexpr int weights[] = {7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2};
    constexpr size_t digits = std::size(weights);
    auto isDigit = [](unsigned char letter) { return std::isdigit(letter); };
    if (citizen.size() != digits + 1 || !std::all_of(citizen.begin(), citizen.end() - 1, isDigit)) return {};
    int sum = 0;
    for (size_t i = 0; i < digits; ++i) sum += weights[i] * (citizen[i] - '0');
    // The remainder picks the expected last letter: a sum of 167 leaves 2, which calls for X. A
    // small x is accepted too.
    if ("10X98765432"[sum % 11] != std::toupper(static_cast<unsigned char>(citizen.back()))) return {};

    auto number = [&](size_t from, size_t length) { return std::stoi(citizen.substr(from, length)); };
    Date birthday{number(6, 4), number(10, 2), number(12, 2)};
    // A day such as 20010231 does not exist, so it cannot come back from seconds as the same eight
    // digits.
    bool exists = Date::FromSeconds(birthday.ToSeconds()).Format("yyyyMMdd") == citizen.substr(6, 8);
    return exists ? std::optional(birthday) : std::nullopt;
}

} // namespace

Reply GetTime(const Request&) { return {.members = {{"now", TimeUtils::NowEx()}}}; }

// Games show the field for codes as soon as there is a code.
Reply GetEnvironment(const Request& request) {
    Json environment = Json::object();
    if (request.world.store.Find<int64_t>("SELECT 1 FROM codes"))
        environment["enable_redeem"] = engine::Application::Version;
    // Comes last, so that a setting of the same name replaces enable_redeem.
    environment.update(request.world.settings.environment);
    return {.members = std::move(environment)};
}

Reply CheckRegion(const Request& request) {
    // Compares text, not network ranges: a beginning that stops inside a number also covers longer
    // numbers that start with it.
    auto isClosed = [&](const std::string& beginning) { return request.address.starts_with(beginning); };
    bool closed = std::ranges::any_of(request.world.settings.closed_to, isClosed);
    return {.members = {{"ip", request.address}, {"is_chinese_ip", closed}}};
}

// Stores neither the name nor the number.
Reply VerifyRealName(const Request& request) {
    std::optional<Date> birthday = BirthdayOf(request.Text("id"));
    bool valid = birthday && !request.Text("name").empty();
    bool isAdult = false;
    if (valid) {
        // The birthday itself counts: 20010131 turns into 31 January 2019, and the comparison
        // below includes equality.
        birthday->year += GrownUp;
        isAdult = TimeUtils::ToUnixStamp(*birthday) <= TimeUtils::Now();
    }
    return {.members = {{"valid", valid}, {"is_adult", isAdult}}};
}

Reply CheckPlayTime(const Request& request) {
    const Settings& settings = request.world.settings;
    int64_t now = TimeUtils::Now();
    int hour = TimeUtils::ToDateTime(now).hour;
    // The last hour is excluded: from 20 until 21 passes during hour 20 alone. A span across
    // midnight, such as 22 until 2, would never pass.
    return {.members = {{"pass", hour >= settings.minors_from && hour < settings.minors_until}, {"now", now}}};
}

Reply GetRecruitText(const Request& request) {
    const Json& texts = request.world.settings.recruit;
    Json text = texts.value(request.Text("country"), texts.value("", Json("")));
    return {.members = {{"text", text}}};
}

} // namespace backend

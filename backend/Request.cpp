/*
 * Reads members of a request and refuses those that do not fit. Text and Number check kind and
 * bounds after Find has looked the member up; Id and Blob go through Text, so its rules hold for
 * them too. A value that fails ends in Refuse, which throws BadInput.
 */
#include "backend/Request.h"

#include <algorithm>

namespace backend {

namespace {

[[noreturn]] void Refuse(std::string_view name, std::string_view why) {
    throw BadInput(fmt::format("\"{}\" {}", name, why));
}

} // namespace

const Json* Request::Find(std::string_view name) const {
    auto member = members.find(name);
    return member == members.end() ? nullptr : &*member;
}

// The sender's club when its league needs this change of the store; otherwise 0. The history of a club grows from year to
// year, and may wait until tomorrow.
int64_t Request::ClubInNeed(Store& store) const {
    // Device() throws when device_id is there but is no valid id, so a change can still be refused
    // after its work has run.
    if (&store != &world.versus || Has("seasonData") || Has("legendData") || !Has("device_id")) return 0;
    return store.Find<int64_t>("SELECT id FROM clubs WHERE device = ?", Device()).value_or(0);
}

std::string Request::Text(std::string_view name, size_t longest) const {
    const Json* member = Find(name);
    if (!member || !member->is_string()) Refuse(name, "is no text");
    std::string text = member->get<std::string>();
    if (text.size() > longest) Refuse(name, "is too long");
    // Unsigned, since bytes above 127 in UTF-8 text would be negative in a signed char and count
    // as control characters.
    if (std::ranges::any_of(text, [](unsigned char letter) { return letter < ' ' || letter == 127; }))
        Refuse(name, "holds control characters");
    return text;
}

int64_t Request::Number(std::string_view name, int64_t least, int64_t most) const {
    const Json* member = Find(name);
    if (!member || !member->is_number_integer()) Refuse(name, "is no whole number");
    // Past INT64_MAX the conversion wraps: 2^64 - 1 would become -1 and pass the default bounds.
    bool isHuge = member->is_number_unsigned() && member->get<uint64_t>() > static_cast<uint64_t>(INT64_MAX);
    int64_t number = member->get<int64_t>();
    if (isHuge || number < least || number > most) Refuse(name, "is out of bounds");
    return number;
}

std::string Request::Id(std::string_view name, size_t shortest) const {
    std::string id = Text(name);
    auto fits = [](unsigned char letter) { return std::isalnum(letter) || letter == '-' || letter == '_'; };
    if (id.size() < shortest || !std::ranges::all_of(id, fits)) Refuse(name, "is no id");
    return id;
}

std::string Request::Blob(std::string_view name, size_t longest) const {
    std::string blob = Text(name, longest);
    auto fits = [](unsigned char letter) { return std::isalnum(letter) || letter == '+' || letter == '/'; };
    // Without "=" find gives npos, so end becomes the size. "QQ==" has size 4 and end 2: two
    // letters, then two of padding.
    size_t end = std::min(blob.find('='), blob.size());
    bool isPadding =
        std::all_of(blob.begin() + static_cast<ptrdiff_t>(end), blob.end(), [](char c) { return c == '='; });
    if (blob.empty() || blob.size() % 4 != 0 || blob.size() - end > 2 || !isPadding ||
        !std::all_of(blob.begin(), blob.begin() + static_cast<ptrdiff_t>(end), fits))
        Refuse(name, "is no Base64 text");
    return blob;
}

} // namespace backend

#include "framework/ForeignJson.h"

#include <stdexcept>

namespace Tavo {

namespace {

using Json = nlohmann::ordered_json;

constexpr size_t DeepestNesting = 64;
constexpr size_t MostComparisons = 100'000'000; // a new member is compared with all others of its object

// Walks through the text without keeping anything, and stops where it goes too far.
struct Limits : nlohmann::json_sax<Json> {
    explicit Limits(size_t mostValues) : mostValues(mostValues) {}

    bool start_object(size_t) override { return Enter(); }
    bool start_array(size_t) override { return Enter(); }
    bool end_object() override { return Leave(); }
    bool end_array() override { return Leave(); }
    bool key(std::string&) override {
        comparisons += members.back()++;
        return IsWithin();
    }
    bool null() override { return Count(); }
    bool boolean(bool) override { return Count(); }
    bool number_integer(int64_t) override { return Count(); }
    bool number_unsigned(uint64_t) override { return Count(); }
    bool number_float(double, const std::string&) override { return Count(); }
    bool string(std::string&) override { return Count(); }
    bool binary(Json::binary_t&) override { return Count(); }
    bool parse_error(size_t, const std::string&, const nlohmann::detail::exception&) override { return false; }

    bool Enter() {
        members.push_back(0);
        return Count();
    }
    bool Leave() {
        members.pop_back();
        return true;
    }
    bool Count() {
        ++values;
        return IsWithin();
    }
    bool IsWithin() const {
        return members.size() <= DeepestNesting && comparisons <= MostComparisons && values <= mostValues;
    }

    std::vector<size_t> members; // of every object and list that is open
    size_t comparisons = 0, values = 0;
    const size_t mostValues;
};

} // namespace

Json ReadForeignJson(std::string_view text, size_t mostValues) {
    Limits limits(mostValues);
    Json::sax_parse(text, &limits);
    if (!limits.IsWithin()) throw std::runtime_error("the JSON text holds too much");
    return Json::parse(text);
}

std::string WriteJson(const Json& json) { return json.dump(-1, ' ', false, Json::error_handler_t::replace); }

} // namespace Tavo

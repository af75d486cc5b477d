/*
 * Builds a JSON tree from the parser's events and counts what goes in, so that excessive text is
 * given up midway. Values go through Add; objects and lists go through Open and Close, which keep
 * the path to the current container. Returning false stops the parser, and ReadForeignJson then
 * throws with the text in `problem`.
 */
#include "framework/ForeignJson.h"

#include <stdexcept>

namespace Tavo {

namespace {

using Json = nlohmann::ordered_json;

constexpr size_t DeepestNesting = 64;
// A sum over the whole text, not per object. One object of n members costs n(n-1)/2: 14142 members
// make 99,991,011 and pass, one more makes 100,005,153 and is refused.
constexpr size_t MostComparisons = 100'000'000; // a new member is compared with all others of its object

// Puts the values together as they are read, and stops where the text goes too far.
class Reader : public nlohmann::json_sax<Json> {
public:
    explicit Reader(size_t mostValues) : _left(mostValues) {}

    bool null() override { return Add(nullptr); }
    bool boolean(bool value) override { return Add(value); }
    bool number_integer(int64_t value) override { return Add(value); }
    bool number_unsigned(uint64_t value) override { return Add(value); }
    bool number_float(double value, const std::string&) override { return Add(value); }
    bool string(std::string& value) override { return Add(std::move(value)); }
    bool binary(Json::binary_t&) override { return false; }
    bool start_object(size_t) override { return Open(Json::object()); }
    bool start_array(size_t) override { return Open(Json::array()); }
    bool end_object() override { return Close(); }
    bool end_array() override { return Close(); }
    bool key(std::string& name) override {
        _name = std::move(name);
        _comparisons += _open.back()->size();
        return _comparisons <= MostComparisons;
    }
    bool parse_error(size_t, const std::string&, const nlohmann::detail::exception& error) override {
        problem = error.what();
        return false;
    }

    Json result;
    // Stands when a limit stopped the reading; parse_error overwrites it with the parser's own
    // message.
    std::string problem = "the JSON text holds too much";

private:
    bool Add(Json value) {
        // Objects and lists count as values too: [1,2] needs 3.
        if (_left == 0) return false;
        --_left;
        if (_open.empty()) _last = &(result = std::move(value));
        else if (Json& parent = *_open.back(); parent.is_object()) _last = &(parent[_name] = std::move(value));
        else _last = &parent.emplace_back(std::move(value));
        return true;
    }
    bool Open(Json value) {
        if (_open.size() == DeepestNesting || !Add(std::move(value))) return false;
        _open.push_back(_last);
        return true;
    }
    bool Close() {
        _open.pop_back();
        return true;
    }

    // The pointers lead into the tree itself. They stay valid because new values go to the
    // innermost container, so an outer one cannot grow and move its members while an inner one is
    // open.
    std::vector<Json*> _open; // the objects and lists around the next value
    Json* _last = nullptr;
    std::string _name; // of the next member
    size_t _left, _comparisons = 0;
};

} // namespace

Json ReadForeignJson(std::string_view text, size_t mostValues) {
    Reader reader(mostValues);
    if (!Json::sax_parse(text, &reader)) throw std::runtime_error(reader.problem);
    return std::move(reader.result);
}

// The -1 writes everything on one line, and false keeps characters beyond ASCII unescaped.
std::string WriteJson(const Json& json) { return json.dump(-1, ' ', false, Json::error_handler_t::replace); }

} // namespace Tavo

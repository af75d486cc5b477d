/*
 * Turns a value described by a RecordType into MessagePack bytes and back. Writing walks the type
 * and the memory together, picks an encoding by kind and appends to one string. Reading takes
 * three passes: CheckRecord walks the bytes without building anything, the library parses them
 * into a tree of objects, and RecordReader copies that tree into memory through the offsets and
 * function pointers of the type. Data that does not fit ends in a RecordError, while surplus
 * members of a record only set a flag that UnpackRecord returns.
 */
#include "framework/Record.h"

#include <bit>

#include <msgpack.hpp>

namespace Tavo {

namespace {

using Kind = RecordType::Kind;

class RecordWriter {
public:
    void Write(const RecordType& type, void* value) {
        switch (type.kind) {
        case Kind::Bool: return Add(*static_cast<bool*>(value) ? 0xc3 : 0xc2);
        case Kind::Signed: _packer.pack_int64(type.GetWhole(value)); return;
        case Kind::Unsigned: _packer.pack_uint64(static_cast<uint64_t>(type.GetWhole(value))); return;
        case Kind::Real: return WriteReal(type, value);
        case Kind::Text: {
            const auto& text = *static_cast<std::string*>(value);
            return text.empty() ? WriteNil() : WriteText(text);
        }
        case Kind::Optional: return WriteOptional(*type.item, type.items(value).first);
        case Kind::List:
        case Kind::Array: return WriteItems(*type.item, type.items(value));
        case Kind::Map: return WriteMap(type, value);
        case Kind::Record: return WriteMembers(type, static_cast<char*>(value));
        }
    }

    std::string Take() { return std::move(_bytes); }

private:
    void Add(int byte) { _bytes += static_cast<char>(byte); }
    void WriteNil() { Add(0xc0); }

    // The library would store a whole value as an integer; a real member stays real.
    void WriteReal(const RecordType& type, const void* value) {
        double number = type.GetReal(value);
        if (type.size == sizeof(float)) AddBits(0xca, std::bit_cast<uint32_t>(static_cast<float>(number)));
        else AddBits(0xcb, std::bit_cast<uint64_t>(number));
    }
    // MessagePack wants the highest byte first: the float 1.0 has the bits 0x3f800000 and becomes
    // ca 3f 80 00 00. The shift is signed because the loop ends when it falls below zero.
    void AddBits(int code, auto bits) {
        Add(code);
        for (int shift = sizeof bits * 8 - 8; shift >= 0; shift -= 8) Add(static_cast<int>(bits >> shift & 0xff));
    }

    void WriteText(std::string_view text) {
        _packer.pack_str(static_cast<uint32_t>(text.size()));
        _packer.pack_str_body(text.data(), static_cast<uint32_t>(text.size()));
    }

    // An optional text that is empty is stored as a text, because nil says that there is none.
    void WriteOptional(const RecordType& item, void* value) {
        if (!value) WriteNil();
        else if (item.kind == Kind::Text) WriteText(*static_cast<std::string*>(value));
        else Write(item, value);
    }

    void WriteItems(const RecordType& item, RecordType::Items items) {
        _packer.pack_array(static_cast<uint32_t>(items.count));
        for (size_t i = 0; i < items.count; ++i) Write(item, static_cast<char*>(items.first) + i * item.size);
    }

    void WriteMap(const RecordType& type, void* map) {
        size_t count = type.count(map);
        _packer.pack_map(static_cast<uint32_t>(count));
        for (size_t i = 0; i < count; ++i) {
            auto [key, value] = type.entry(map, i);
            Write(*type.key, const_cast<void*>(key));
            Write(*type.item, value);
        }
    }

    // Puts each member at the index that equals its key. With the keys 0, 1 and 3 the length is 4
    // and index 2 becomes nil. Keys have to ascend: the length comes from the last member, and the
    // array must hold as many elements as its head says.
    void WriteMembers(const RecordType& type, char* record) {
        _packer.pack_array(static_cast<uint32_t>(type.GetLength()));
        int next = 0;
        for (const RecordType::Member& member : type.members) {
            for (; next < member.key; ++next) WriteNil();
            Write(*member.type, record + member.offset);
            ++next;
        }
    }

    struct Output {
        std::string& bytes;
        void write(const char* data, size_t size) { bytes.append(data, size); }
    };
    // Keep this order: the packer refers to _output, which refers to _bytes. Add and the packer
    // append to the same string, so bytes written by either stay in sequence.
    std::string _bytes;
    Output _output{_bytes};
    msgpack::packer<Output> _packer{_output};
};

void Expect(bool right, const char* what) {
    if (!right) throw RecordError(std::string("a record holds something else than ") + what);
}

class RecordReader {
public:
    void Read(const msgpack::object& from, const RecordType& type, void* to) {
        switch (type.kind) {
        case Kind::Bool:
            Expect(from.type == msgpack::type::BOOLEAN, "a yes or no");
            *static_cast<bool*>(to) = from.via.boolean;
            return;
        case Kind::Signed:
        case Kind::Unsigned: return ReadWhole(from, type, to);
        case Kind::Real:
            Expect(from.type == msgpack::type::FLOAT32 || from.type == msgpack::type::FLOAT64, "a real number");
            return type.SetReal(to, from.via.f64);
        default: break;
        }
        // Nil gives a new, empty value of the kinds below. Numbers and yes-or-no values were
        // handled above, where nil fails the check instead of passing as zero.
        if (from.is_nil()) return type.renew(to, 0);
        switch (type.kind) {
        case Kind::Text:
            Expect(from.type == msgpack::type::STR, "a text");
            static_cast<std::string*>(to)->assign(from.via.str.ptr, from.via.str.size);
            return;
        // The optional first gets a new item, so that there is memory to read into, and the same
        // object is then read as that item. A stored empty text thus comes back as present and
        // empty.
        case Kind::Optional: type.renew(to, 1); return Read(from, *type.item, type.items(to).first);
        case Kind::Map: return ReadMap(from, type, to);
        case Kind::Record: return ReadMembers(from, type, static_cast<char*>(to));
        default: return ReadItems(from, type, to);
        }
    }

    bool wasCut = false;

private:
    // The library sorts numbers by sign and not by the member's type: 5 from a signed member comes
    // back as a positive integer, so both kinds are accepted. SetWhole checks the width; 300 for a
    // one-byte member throws.
    static void ReadWhole(const msgpack::object& from, const RecordType& type, void* to) {
        bool negative = from.type == msgpack::type::NEGATIVE_INTEGER;
        Expect(negative || from.type == msgpack::type::POSITIVE_INTEGER, "a whole number");
        if (type.size == sizeof(int64_t) && !IsPlausibleTime(from, negative)) return;
        Expect(negative ? type.SetWhole(to, from.via.i64) : type.SetWhole(to, from.via.u64), "a number that fits");
    }

    // Numbers of this width are times in seconds, and sums. One damaged byte can make a time so far away that code
    // which counts up to it never ends. Such a member keeps its value of a new record.
    static bool IsPlausibleTime(const msgpack::object& number, bool negative) {
        constexpr int64_t EndOfYear9999 = 253'402'300'799;
        return negative ? number.via.i64 >= -EndOfYear9999 : number.via.u64 <= uint64_t{EndOfYear9999};
    }

    // A std::array keeps its own length, so the loop stops at the shorter of both. Missing items
    // stay as renew made them, and surplus ones are dropped without setting wasCut. Memory is
    // counted before renew takes it.
    void ReadItems(const msgpack::object& from, const RecordType& type, void* to) {
        Expect(from.type == msgpack::type::ARRAY, "a list");
        CountMemory(from.via.array.size, type.item->size);
        type.renew(to, from.via.array.size);
        auto [first, count] = type.items(to);
        for (size_t i = 0; i < count && i < from.via.array.size; ++i)
            Read(from.via.array.ptr[i], *type.item, static_cast<char*>(first) + i * type.item->size);
    }

    void ReadMap(const msgpack::object& from, const RecordType& type, void* to) {
        Expect(from.type == msgpack::type::MAP, "a dictionary");
        CountMemory(from.via.map.size, type.key->size + type.item->size);
        type.renew(to, from.via.map.size);
        for (const msgpack::object_kv& entry : std::span(from.via.map.ptr, from.via.map.size)) {
            RecordKey key;
            Read(entry.key, *type.key, key.Of(*type.key));
            // The value is read right after its key is added and before the next add, so the
            // pointer is not used once the map may have moved its entries.
            void* value = type.add(to, key.Of(*type.key));
            if (!value) throw RecordError("a dictionary repeats a key");
            Read(entry.val, *type.item, value);
        }
    }

    void ReadMembers(const msgpack::object& from, const RecordType& type, char* to) {
        Expect(from.type == msgpack::type::ARRAY, "a record");
        // Members start from their defaults, because an older file may have a shorter array. With
        // the keys 0 to 3, a file of three elements leaves key 3 at its default, and one of six
        // sets wasCut and loses the last two. Dropped keys count as known.
        type.renew(to, 0);
        size_t size = from.via.array.size;
        if (size > type.GetKnownLength()) wasCut = true;
        for (const RecordType::Member& member : type.members) {
            auto key = static_cast<size_t>(member.key);
            if (key < size) Read(from.via.array.ptr[key], *member.type, to + member.offset);
        }
    }

    // Limits the memory that a hostile file can take: an empty record is one byte in a file and hundreds in memory.
    void CountMemory(size_t count, size_t size) {
        // The total runs over the whole record. Each element counts four times its size, to allow
        // for memory it owns: 1,000,000 items of 16 bytes add 64,000,000 towards the limit of
        // 268,435,456.
        constexpr size_t MostMemory = 256 << 20, WithWhatItOwns = 4;
        _counted += count * size * WithWhatItOwns;
        if (_counted > MostMemory) throw RecordError("a record holds too much");
    }

    size_t _counted = 0;
};

// Adds up what lists and dictionaries claim to hold. Every element takes at least a byte, so a sound file never
// claims more than it has bytes; a damaged length is found here, before memory is taken for it.
struct LengthCheck : msgpack::null_visitor {
    explicit LengthCheck(size_t size) : left(size) {}

    bool start_array(uint32_t count) { return Claim(count); }
    bool start_map(uint32_t count) { return Claim(size_t{count} * 2); }
    bool end_array() { return --depth, true; }
    bool end_map() { return --depth, true; }

    // What one list claims is no longer there for later ones. In a file of 10 bytes a list of 8
    // leaves 2, so a list of 3 inside it is refused. At most 64 levels may be open at once; the
    // end of a list or dictionary gives its level back.
    bool Claim(size_t count) {
        constexpr size_t DeepestNesting = 64;
        if (count > left || ++depth > DeepestNesting) return false;
        left -= count;
        return true;
    }
    void parse_error(size_t, size_t) { throw RecordError("the record is damaged"); }
    void insufficient_bytes(size_t, size_t) { throw RecordError("the record is cut off"); }

    size_t left;
    size_t depth = 0;
};

// The returned handle owns the object tree, so it has to live until reading is done. Standard
// exceptions of the library become RecordError.
msgpack::object_handle Parse(std::string_view bytes) {
    CheckRecord(bytes);
    try {
        return msgpack::unpack(bytes.data(), bytes.size());
    } catch (const std::exception&) {
        throw RecordError("the record is damaged");
    }
}

} // namespace

void CheckRecord(std::string_view bytes) {
    LengthCheck check(bytes.size());
    size_t offset = 0;
    // Empty input is refused before parsing. When the visitor returns false, the parse does too,
    // so a refused claim also ends in the error below.
    bool whole = !bytes.empty() && msgpack::parse(bytes.data(), bytes.size(), offset, check);
    if (!whole || offset != bytes.size()) // what is left over belonged to a list whose length is damaged
        throw RecordError("the record is damaged");
}

std::string PackRecord(const RecordType& type, const void* value) {
    RecordWriter writer;
    writer.Write(type, const_cast<void*>(value)); // it only reads
    return writer.Take();
}

bool UnpackRecord(std::string_view bytes, const RecordType& type, void* value) {
    msgpack::object_handle parsed = Parse(bytes);
    RecordReader reader;
    reader.Read(parsed.get(), type, value);
    return reader.wasCut;
}

} // namespace Tavo

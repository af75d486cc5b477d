#include "backend/FairLock.h"
#include "backend/HttpServer.h"
#include "backend/Routes.h"
#include "backend/requests/Requests.h"

#include "framework/Codecs.h"
#include "framework/net/TavoHttpService.h"

#include <algorithm>
#include <optional>

#include <zip.h>

namespace backend {

namespace {

constexpr int NoSuchCopy = 499;
constexpr size_t LongestArchive = 4 * Route::LongestCopy; // unpacked
constexpr size_t LargeArchive = 1 << 20;                  // unpacked; games send smaller ones, or one large file
constexpr size_t MostFiles = 1'000;                       // in an archive; games send some dozen

// A copy's name is a digest of its account and its place there, so only the owner can know it.
std::string CheckName(const std::string& name) {
    auto fits = [](char letter) { return (letter >= '0' && letter <= '9') || (letter >= 'a' && letter <= 'f'); };
    if (name.size() != 32 || !std::ranges::all_of(name, fits)) throw Refusal(400, "no copy has such a name");
    return name;
}

void CheckSignature(const Request& request, const std::string& name) {
    std::string digest = Tavo::CodecUtils::Hex(Tavo::CodecUtils::Md5(request.body));
    if (request.Text("sign") != Tavo::TavoHttpService::Sign(name + digest))
        throw Refusal(403, "the signature is wrong");
}

// Refuses an empty record, so that it cannot replace the last good copy. The name does not tell whose copy it is: a
// copy is deleted with its account only when the request names the owner.
void Save(const Request& request, const std::string& name, const std::string& bytes) {
    if (bytes.empty()) throw Refusal(400, "there is nothing to copy");
    Store& copies = request.world.copies;
    copies.Run("REPLACE INTO copies VALUES (?, ?)", CheckName(name), Bytes{bytes});
    if (!request.Has("owner")) return;
    copies.Run("REPLACE INTO owners VALUES (?, ?)", name, CheckName(request.Text("owner")));
}

// Asked once after all files of a request, because it adds up everything that the account keeps. Each file counts with a
// page of the database, so that nobody keeps millions of small ones.
void CheckRoom(const Request& request) {
    if (!request.Has("owner")) return;
    auto kept = request.world.copies.Find<int64_t>("SELECT total(length(bytes) + 4096) FROM copies WHERE name IN "
                                                   "(SELECT name FROM owners WHERE owner = ?)",
                                                   request.Text("owner"));
    if (*kept >> 20 >= request.world.settings.largest_account) throw Refusal(413, "this account keeps too much");
}

// A request's archive of files.
class Archive {
public:
    explicit Archive(const std::string& packed) {
        // The library compares all names while it opens an archive, which can take minutes.
        size_t files = 0;
        for (size_t at = 0; (at = packed.find("PK\1\2", at)) != packed.npos; ++at) ++files;
        if (files > MostFiles) throw Refusal(413, "these are too many files");
        zip_source_t* source = zip_source_buffer_create(packed.data(), packed.size(), 0, nullptr);
        _zip.reset(zip_open_from_source(source, ZIP_RDONLY, nullptr));
        if (_zip) return;
        zip_source_free(source);
        throw Refusal(400, "this is no archive");
    }

    // The bytes of all files together. Throws when they are too many.
    size_t Size() const {
        size_t total = 0;
        for (zip_uint64_t i = 0; i < Count(); ++i) {
            zip_stat_t status = StatusOf(i);
            // Others take long to unpack.
            if (status.comp_method != ZIP_CM_STORE && status.comp_method != ZIP_CM_DEFLATE)
                throw Refusal(400, "games pack in another way");
            total += std::min<size_t>(status.size, LongestArchive);
            if (status.size > Route::LongestCopy || total > LongestArchive)
                throw Refusal(413, "this unpacks to too much");
        }
        return total;
    }

    // Names and contents.
    std::vector<std::pair<std::string, std::string>> Unpack() const {
        std::vector<std::pair<std::string, std::string>> files;
        for (zip_uint64_t i = 0; i < Count(); ++i) {
            zip_stat_t status = StatusOf(i);
            files.emplace_back(status.name, UnpackOne(i, status.size));
        }
        return files;
    }

private:
    zip_uint64_t Count() const { return static_cast<zip_uint64_t>(zip_get_num_entries(_zip.get(), 0)); }

    zip_stat_t StatusOf(zip_uint64_t index) const {
        zip_stat_t status;
        zip_stat_init(&status);
        constexpr zip_uint64_t needed = ZIP_STAT_SIZE | ZIP_STAT_NAME | ZIP_STAT_COMP_METHOD;
        if (zip_stat_index(_zip.get(), index, 0, &status) != 0 || (status.valid & needed) != needed)
            throw Refusal(400, "the archive is damaged");
        return status;
    }

    struct Closer {
        void operator()(zip_t* zip) const { zip_discard(zip); }
        void operator()(zip_file_t* file) const { zip_fclose(file); }
    };

    std::string UnpackOne(zip_uint64_t index, size_t size) const {
        std::unique_ptr<zip_file_t, Closer> file(zip_fopen_index(_zip.get(), index, 0));
        std::string bytes(size, '\0');
        char more = 0; // reading to the end checks the file
        if (!file || zip_fread(file.get(), bytes.data(), size) != static_cast<zip_int64_t>(size) ||
            zip_fread(file.get(), &more, 1) != 0)
            throw Refusal(400, "the archive is damaged");
        return bytes;
    }

    std::unique_ptr<zip_t, Closer> _zip;
};

} // namespace

Reply SaveCopy(const Request& request) {
    std::string name = request.Text("file_name");
    CheckSignature(request, name);
    return request.Change(request.world.copies, [&] {
        Save(request, name, request.body);
        CheckRoom(request);
        return Reply();
    });
}

// Unpacks the files before the transaction, because other players' copies wait for its end. Large archives are taken one
// after another, so that they do not fill the memory; the server does the same with large requests, which must not wait for
// small ones.
Reply SaveCopies(const Request& request) {
    static FairLock oneLarge;
    CheckSignature(request, "");
    Archive archive(request.body);
    std::optional<FairLock::Turn> turn;
    if (archive.Size() > LargeArchive && request.body.size() <= HttpServer::LargeRequest)
        turn.emplace(oneLarge, request.address);
    const auto files = archive.Unpack();
    return request.Change(request.world.copies, [&] {
        for (const auto& [name, bytes] : files) Save(request, name, bytes);
        CheckRoom(request);
        return Reply();
    });
}

Reply LoadCopy(const Request& request) {
    std::string name = request.Text("file_name");
    CheckSignature(request, name);
    auto bytes = request.world.copies.Find<std::string>("SELECT bytes FROM copies WHERE name = ?", name);
    if (!bytes) throw Refusal(NoSuchCopy, "there is no such copy");
    return {.members = std::move(*bytes)};
}

void DeleteCopies(Store& copies, const std::string& owner) {
    copies.Run("DELETE FROM copies WHERE name IN (SELECT name FROM owners WHERE owner = ?)", owner);
    copies.Run("DELETE FROM owners WHERE owner = ?", owner);
}

} // namespace backend

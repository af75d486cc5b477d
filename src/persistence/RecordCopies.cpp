/*
 * Copies saves to the storage service and fetches them back. Changed paths wait in UnsentFiles
 * until UploadFiles takes them; SendCareers then goes through them folder by folder, and the
 * result of each transfer is settled for the paths it carried. AsyncSaveDir and AsyncSaveBinary
 * bypass that queue and remember their last copy in the settings instead. Both ways end in Send,
 * which refuses while a hold is on and counts what is running, so that WaitForAll can wait for the
 * end.
 */
#include "persistence/RecordCopies.h"

#include "engine/Log.h"
#include "engine/Settings.h"
#include "framework/Codecs.h"
#include "framework/OrderedMap.h"
#include "framework/TimeUtils.h"
#include "framework/net/HttpService.h"
#include "framework/net/ServiceChoice.h"
#include "framework/net/TavoHttpService.h"
#include "framework/net/Url.h"
#include "persistence/AccountCopies.h"
#include "persistence/CareerCopies.h"
#include "persistence/Ports.h"
#include "persistence/RecordLogic.h"
#include "persistence/SaveFolder.h"
#include "persistence/UnsentFiles.h"

#include <zip.h>

namespace Kickvale {

using engine::Routine;
using Tavo::CodecUtils;
using Tavo::HttpService;
using Tavo::ServiceChoice;
using Tavo::Url;

namespace fs = std::filesystem;

namespace {

constexpr int UploadSeconds = 15, DownloadSeconds = 20;
constexpr size_t LargestPlainFile = 102'399; // larger ones are packed
constexpr size_t FullArchive = 512'000;
constexpr int64_t SecondsBetweenCopies = 600;
constexpr zip_uint32_t Fastest = 1; // a career is packed within a frame, and no more than a seventh larger

std::string HexMd5(std::string_view text) { return CodecUtils::Hex(CodecUtils::Md5(text)); }

// Files by their names at the service.
using Files = Tavo::OrderedMap<std::string, std::string>;

// Builds the archive in memory. The entries only point to the bytes in files, which libzip reads
// no earlier than in zip_close, so files must stay unchanged until then.
std::string Pack(const Files& files) {
    zip_source_t* archive = zip_source_buffer_create(nullptr, 0, 0, nullptr);
    zip_source_keep(archive); // closing the archive releases it once
    zip_t* zip = zip_open_from_source(archive, ZIP_TRUNCATE, nullptr);
    for (const auto& [name, bytes] : files) {
        zip_int64_t entry = zip_file_add(zip, name.c_str(), zip_source_buffer(zip, bytes.data(), bytes.size(), 0), 0);
        auto index = static_cast<zip_uint64_t>(entry);
        zip_set_file_compression(zip, index, ZIP_CM_DEFLATE, Fastest);
        zip_file_set_mtime(zip, index, 0, 0); // without a time the same files make the same archive
    }
    zip_close(zip);

    zip_stat_t status;
    // The size is asked for after closing, because the archive is written only then. The reference
    // kept above is what still holds it, and zip_source_free gives that one up.
    zip_source_stat(archive, &status);
    std::string packed(status.size, '\0');
    zip_source_open(archive);
    zip_source_read(archive, packed.data(), packed.size());
    zip_source_close(archive);
    zip_source_free(archive);
    return packed;
}

// The signature needs the game's key, so nobody else can read or replace a copy.
std::string Address(std::string_view operation, const std::string& name, std::string_view data) {
    // The digest of the data is part of what is signed, so the address fits this content alone.
    // Archives are sent without a name, as their entries carry the names.
    return Url::WithQuery(ServiceChoice::Backend("/storage/").append(operation),
                          {{"category", "football/storage"},
                           {"file_name", name},
                           {"owner", AccountCopies::GetOwner()},
                           {"sign", Tavo::TavoHttpService::Sign(name + HexMd5(data))}});
}

// Counts a transfer for as long as the object lives. Held as a local of a coroutine, it is given
// back however that ends, by a return or by an exception.
class RunningUpload {
public:
    RunningUpload() { ++Count; }
    ~RunningUpload() { --Count; }
    // A copy would lower the count without having raised it.
    RunningUpload(const RunningUpload&) = delete;
    static inline int Count = 0;
};

// Takes its texts by value, because the coroutine outlives the call that started it. A hold gives
// false, so the files are settled as not arrived.
Routine<bool> Send(std::string url, std::string data, std::string what) {
    if (AccountCopies::Hold::IsOn()) co_return false;
    RunningUpload copy;
    Tavo::HttpResponse reply = co_await HttpService::AsyncPost(url, data, UploadSeconds);
    if (!reply.ok) engine::LogError("Request Url {} {} Failed: {}", Url::ForLog(url), what, reply.error);
    co_return reply.ok;
}

Routine<bool> SaveDataToServerInner(const std::string& name, std::string data, std::string what) {
    // A file of 102399 bytes still goes as it is; one of 102400 is packed as an archive with a
    // single entry, under the same name.
    if (data.size() <= LargestPlainFile) return Send(Address("save", name, data), data, std::move(what));
    std::string packed = Pack({{name, std::move(data)}});
    return Send(Address("saveZip", "", packed), packed, std::move(what));
}

Routine<bool> SaveZipDataToServerInner(const Files& files) {
    std::string packed = Pack(files);
    return Send(Address("saveZip", "", packed), packed, "archive");
}

// None when the disk refuses or the file is damaged. The other files are still copied, and the last good copy of this
// one stays.
std::optional<std::string> ReadSaved(const std::string& path) {
    try {
        std::optional<std::string> bytes = SaveFolder::Instance().Read(path);
        // A missing file gives none without a log entry, since it may have been deleted after it
        // was queued.
        if (!bytes || RecordLogic::IsSound(*bytes)) return bytes;
        engine::LogError("{} is damaged and cannot be copied", path);
        return {};
    } catch (const std::exception& error) {
        engine::LogError("{} cannot be copied: {}", path, error.what());
        return {};
    }
}

// The name is made of the folder and the file without its ending: "Player/12.json" uses "Player"
// and "12". A download has to ask with the same two parts to find the copy.
std::string NameOf(const std::string& openId, const fs::path& file) {
    return RecordCopies::Md5FilePath(openId, file.parent_path().native(), file.stem().native());
}

// Packs a folder with all folders below it.
std::string ZipDirectory(const std::string& dir, const std::string& openId) {
    Files files;
    for (const std::string& file : SaveFolder::Instance().List(dir))
        if (std::optional<std::string> bytes = file.ends_with(".json") ? ReadSaved(file) : std::nullopt)
            files[NameOf(openId, file)] = std::move(*bytes);
    // Checked before the list is added, or a folder without readable files would still give an
    // archive. AsyncSaveDir takes the empty text as nothing to do.
    if (files.empty()) return "";
    files[RecordCopies::Md5FilePath(openId, dir, CareerCopies::ListName)] = CareerCopies::ListOf(dir);
    return Pack(files);
}

void StartSending(Routine<bool> sending, UnsentFiles::Paths files) {
    // The lambda captures nothing and gets both values as parameters. These live in the
    // coroutine's frame, whereas captures would be gone with the lambda at the first pause.
    engine::Start([](Routine<bool> sending, UnsentFiles::Paths files) -> Routine<> {
        bool haveArrived = co_await sending;
        UnsentFiles::Instance().Settle(files, haveArrived);
    }(std::move(sending), std::move(files)));
}

void SendFile(const std::string& openId, const std::string& file) {
    std::optional<std::string> data = ReadSaved(file);
    if (data) StartSending(SaveDataToServerInner(NameOf(openId, file), std::move(*data), file), {file});
    else UnsentFiles::Instance().Settle({file}, true); // there is nothing to copy
}

// Many small files go together. With them goes the list of all, which leaves out those that were deleted meanwhile.
void SendCoach(const std::string& openId, const std::string& folder, const UnsentFiles::Paths& changed) {
    Files archive;
    // The list goes in first and so travels with the first archive, even if several are needed.
    if (std::string list = CareerCopies::ListOf(folder); !list.empty())
        archive[RecordCopies::Md5FilePath(openId, folder, CareerCopies::ListName)] = std::move(list);
    UnsentFiles::Paths packed;
    size_t size = 0;
    for (const std::string& file : changed) {
        std::string data = ReadSaved(file).value_or("");
        // The path is noted even when its file gives no data, so it is settled with the others and
        // does not stay in the queue.
        packed.insert(file);
        if (data.empty()) continue;
        size += data.size();
        archive[NameOf(openId, file)] = std::move(data);
        // The limit applies to the bytes before packing and is checked after adding. Files of
        // 300000, 150000 and 100000 bytes reach 550000 and leave together; the next one starts a
        // new archive.
        if (size < FullArchive) continue;
        // Both exchanges leave empty containers for the next round. The temporary archive may end
        // with this statement, because it is packed before the coroutine of Send is made.
        StartSending(SaveZipDataToServerInner(std::exchange(archive, {})), std::exchange(packed, {}));
        size = 0;
    }
    if (!archive.empty()) StartSending(SaveZipDataToServerInner(archive), std::move(packed));
    else UnsentFiles::Instance().Settle(packed, true); // his career was deleted
}

// Each career has a frame of its own, because packing one takes as long as a frame may last.
Routine<> SendCareers(std::string openId, UnsentFiles::Paths changed) {
    // Held through the pauses between careers too. Otherwise the count could fall to 0 there and
    // WaitForAll would return too early.
    RunningUpload isUnderWay;
    for (auto next = changed.begin(); next != changed.end();) {
        // "7/Clubs.json" gives "7/". Without a slash, find returns npos, and adding 1 wraps to 0,
        // so the folder is empty and the file is sent alone.
        std::string folder = next->substr(0, next->find('/') + 1);
        if (folder.empty() || folder == "Player/") SendFile(openId, *next++);
        else {
            // The slash belongs to the comparison: "1/" does not match the files of career 12.
            // Grouping relies on the paths of a folder following one another.
            auto isHis = [&](const std::string& file) { return file.starts_with(folder); };
            auto end = std::find_if_not(next, changed.end(), isHis);
            folder.pop_back();
            // Braces are evaluated from left to right: the exchange yields the old start for the
            // range and moves next on to the following folder.
            SendCoach(openId, folder, {std::exchange(next, end), end});
        }
        co_await engine::NextFrame{};
    }
}

} // namespace

// Without a platform the result is empty, which the callers here that send or load take as a
// reason to stop.
std::string RecordCopies::GetOpenId() {
    PlatformPort* platform = PlatformPort::Find();
    return platform ? EncryOpenId(platform->GetAccountId()) : "";
}

std::string RecordCopies::EncryOpenId(std::string_view accountId) {
    std::string openId;
    // "ab-1_2" becomes "ab12". The letter is taken as unsigned because isalnum is undefined for
    // negative values.
    std::ranges::copy_if(accountId, std::back_inserter(openId),
                         [](unsigned char letter) { return std::isalnum(letter); });
    return openId;
}

std::string RecordCopies::Md5FilePath(std::string_view openId, std::string_view dir, std::string_view file) {
    return HexMd5(fmt::format("{}{}{}", openId, dir, file));
}

std::string AccountCopies::GetOwner() { return RecordCopies::Md5FilePath(RecordCopies::GetOpenId(), "", ""); }

Routine<> AccountCopies::WaitForAll() {
    while (RunningUpload::Count > 0) co_await engine::NextFrame{};
}

void RecordCopies::AddUploadFiles(const std::string& dir, const std::string& file) {
    if (PlatformPort::Find()) UnsentFiles::Instance().Add(SaveFolder::PathOf(dir, file)); // else there are no copies
}

void RecordCopies::UploadFiles() {
    if (AccountCopies::Hold::IsOn()) return;
    std::string openId = GetOpenId();
    if (openId.empty()) return;
    // Take comes after both checks, so with a hold or without an id the paths stay queued for a
    // later call.
    engine::Start(SendCareers(std::move(openId), UnsentFiles::Instance().Take()));
}

Routine<bool> RecordCopies::AsyncSaveDir(std::string dir) {
    std::string archive = ZipDirectory(dir, GetOpenId());
    if (archive.empty()) co_return true;
    // For an archive, the name with ".zip" serves the key of the setting and the log, and is not
    // sent as the file's name.
    co_return co_await AsyncSaveBinary(dir, dir + ".zip", archive, true);
}

Routine<bool> RecordCopies::AsyncSaveBinary(std::string dir, std::string file, std::string data, bool isZip) {
    std::string openId = GetOpenId();
    if (openId.empty()) co_return false;
    std::string name = Md5FilePath(openId, dir, file);
    std::string digest = HexMd5(data);
    std::string key = name; // of the setting with the time and the digest of the last copy
    std::string last = engine::Settings::GetText(key);
    int64_t now = Tavo::TimeUtils::Now();
    // The setting holds the time, a space and the digest, and atoll stops at the space. The same
    // data copied at 1000 is skipped until 1599 and sent again from 1600; changed data goes at
    // once. The absolute value lets a clock that was set far back send too.
    if (last.ends_with(digest) && std::abs(now - std::atoll(last.c_str())) < SecondsBetweenCopies) co_return true;

    std::string url = isZip ? Address("saveZip", "", data) : Address("save", name, data);
    bool sent = co_await Send(url, data, file);
    // Noted only after success, so a failed copy is not held back by the waiting time.
    if (sent) engine::Settings::SetText(key, fmt::format("{} {}", now, digest));
    co_return sent;
}

Routine<RecordCopies::Download> RecordCopies::GetDataFromServerAsync(std::string dir, std::string file) {
    std::string openId = GetOpenId();
    if (openId.empty()) co_return Download();
    std::string url = Address("load", Md5FilePath(openId, dir, file), "");
    Tavo::HttpResponse reply = co_await HttpService::AsyncGet(url, DownloadSeconds, {}, SaveFolder::LargestFile);
    if (reply.ok) co_return Download{true, std::move(reply.text)};
    // An answer that there is no such copy is a success without data, which the caller can tell
    // from a failed request.
    if (reply.status == Tavo::HttpResponse::NothingThere) co_return Download{true, {}};
    engine::LogError("Request Url {} Failed: {} {}", Url::ForLog(url), reply.error, reply.status);
    co_return Download();
}

} // namespace Kickvale

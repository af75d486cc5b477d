#pragma once

#include "persistence/AutoSave.h"
#include "persistence/records/SaveConfig.h"

#include <type_traits>

namespace Kickvale {

// The values that belong to this device and outlive every career, and their file "SaveConfig".
class DeviceConfig {
public:
    // The one national team that versions below 4 knew. It has a ranking of its own.
    static constexpr int CHINA_TEAM_ID = 4009;

    const Kickvale::SaveConfig& Config() const { return _saveConfig; }

    // Changes one value and saves it in the next frame.
    template <class Value>
    void Set(Value Kickvale::SaveConfig::*member, const std::type_identity_t<Value>& value) {
        if (_saveConfig.*member == value) return;
        _saveConfig.*member = value;
        SaveConfig();
    }

    // For changes of several values, or of lists. SaveConfig must follow.
    Kickvale::SaveConfig& EditConfig() { return _saveConfig; }
    void SaveConfig() { AutoSave::Add(_saveConfigSaver); }

    // Whether the saves were read. Before that nothing is written, as it would replace them.
    bool IsLoaded() const { return _isLoaded; }

protected:
    void InitSaveConfig(const std::optional<Kickvale::SaveConfig>& stored); // none: this device is new
    void ForgetSaveConfig();

private:
    void Migrate();
    void SaveConfigImpl();

    Kickvale::SaveConfig _saveConfig;
    bool _isLoaded = false;
    Saver _saveConfigSaver{[this] { SaveConfigImpl(); }};
};

} // namespace Kickvale

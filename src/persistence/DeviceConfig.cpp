/*
 * Takes over the stored configuration or the defaults of a new device, raises an older one to the
 * current version, and writes the file when AutoSave calls the saver. The loaded flag decides
 * whether that write happens.
 */
#include "persistence/DeviceConfig.h"

#include "persistence/RecordLogic.h"

namespace Kickvale {

void DeviceConfig::InitSaveConfig(const std::optional<Kickvale::SaveConfig>& stored) {
    _isLoaded = true;
    _saveConfig = stored.value_or(Kickvale::SaveConfig());
    if (_saveConfig.version < Kickvale::SaveConfig::CURRENT_VERSION) Migrate();
    // A migrated configuration is not queued here. Until another change saves it, the next start
    // migrates the same file again with the same result.
    if (!stored) SaveConfig();
}

void DeviceConfig::Migrate() {
    _saveConfig.TodayDiamondDic.clear();
    const int* known = Tavo::Find(_saveConfig.NativeWCScore, CHINA_TEAM_ID);
    // A score of 12 from the old field replaces a missing entry or one of 0, but an entry of 5
    // stays, with its name and goals.
    if (_saveConfig.InnerScore >= 1 && (!known || *known <= 0)) {
        _saveConfig.NativeWCScore[CHINA_TEAM_ID] = _saveConfig.InnerScore;
        _saveConfig.NativePlayerName[CHINA_TEAM_ID] = _saveConfig.ChinesePlayerName;
        _saveConfig.NativeGoalCount[CHINA_TEAM_ID] = _saveConfig.ChineseGoalCount;
        _saveConfig.NativeFirstAchievement[CHINA_TEAM_ID] = _saveConfig.FirstAchievement;
        _saveConfig.NativeSecondAchievement[CHINA_TEAM_ID] = _saveConfig.SecondAchievement;
    }
    _saveConfig.version = Kickvale::SaveConfig::CURRENT_VERSION;
}

void DeviceConfig::ForgetSaveConfig() {
    // A save that is still queued then writes nothing, instead of replacing the file with the
    // defaults set below.
    _isLoaded = false;
    _saveConfig = {};
}

void DeviceConfig::SaveConfigImpl() {
    if (_isLoaded) RecordLogic::SaveData("", "SaveConfig", _saveConfig, true);
}

} // namespace Kickvale

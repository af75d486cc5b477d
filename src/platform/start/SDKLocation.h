#pragma once

#include "framework/Ports.h"
#include "platform/start/SDKTask.h"

namespace Kickvale {

// The country that the device is in: what an outside service finds for its address, else what the desktop is set to.
// The setting "geolocation_url" names the service.
class SDKLocation : public SDKTask, public Tavo::LocationPort {
public:
    std::string GetTaskName() const override { return "SDKLocation"; }
    std::string CountryCode() override;

protected:
    engine::Routine<> Work() override;

private:
    engine::Routine<> LookUp(std::string url);

    std::string countryCode;
};

} // namespace Kickvale

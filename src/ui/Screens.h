#pragma once

#include "data/common/Lang.h"
#include "data/common/ScreenProperties.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ResPath.h"
#include "data/constants/ScreenIds.h"
#include "data/constants/SoundId.h"
#include "screen/Drag.h"
#include "screen/ScreenEntry.h"
#include "screen/Several.h"

// What every screen of the game includes. docs/screens.md shows how to write one.
namespace Kickvale {

using engine::Bar;
using engine::Button;
using engine::Count;
using engine::Dropdown;
using engine::Ease;
using engine::From;
using engine::Group;
using engine::Image;
using engine::InputField;
using engine::Layer;
using engine::Layout;
using engine::Liftable;
using engine::List;
using engine::Motion;
using engine::Panel;
using engine::Point;
using engine::ScreenEntry;
using engine::ScrollView;
using engine::Several;
using engine::TableHead;
using engine::Text;
using engine::Toggle;
using engine::ToggleGroup;
using engine::Tween;
using engine::View;
using engine::Window;

using Tavo::EventArgs;
using Tavo::EventManager;

} // namespace Kickvale

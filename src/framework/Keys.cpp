/*
 * Defines both keys and stops the build when one has the wrong length.
 */
#include "framework/Keys.h"

namespace Tavo {

const std::string_view Keys::Data = KICKVALE_DATA_KEY;
const std::string_view Keys::Sign = KICKVALE_SIGN_KEY;

// sizeof counts the closing zero: 8 characters give 9.
static_assert(sizeof(KICKVALE_DATA_KEY) == 9, "KICKVALE_DATA_KEY needs 8 characters");
static_assert(sizeof(KICKVALE_SIGN_KEY) == 17, "KICKVALE_SIGN_KEY needs 16 characters");

} // namespace Tavo

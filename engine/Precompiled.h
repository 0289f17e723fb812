// Headers that nearly every source needs and that never change.
#pragma once

#include <algorithm>
#include <chrono>
#include <cmath>
#include <coroutine>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <stdexcept>
#include <stop_token>
#include <string>
#include <string_view>
#include <typeindex>
#include <unordered_map>
#include <utility>
#include <variant>
#include <vector>

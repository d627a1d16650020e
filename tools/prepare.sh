# Shared by ./play and ./test: installs what the window needs.

has_library() { PATH="$PATH:/sbin:/usr/sbin" ldconfig -p | grep -F "$1" > /dev/null; }
has_screen() { [ "$(uname)" != Linux ] || [ -n "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ]; }

missing_packages() {
  has_library libicuuc.so || echo libicu-dev
  has_library libGL.so.1 || echo libgl1 libgl1-mesa-dri
  has_library libX11.so.6 || echo libx11-6
  has_library libXext.so.6 || echo libxext6
  has_library libXcursor.so.1 || echo libxcursor1
  has_library libXi.so.6 || echo libxi6
  has_library libXrandr.so.2 || echo libxrandr2
  if has_screen && [ -z "${WANTS_VIRTUAL_SCREEN:-}" ]; then return; fi
  { command -v xvfb-run && command -v xauth; } > /dev/null || echo xvfb xauth
}

install_missing() {
  command -v dotnet > /dev/null || { echo "Please install the .NET 10 SDK first." >&2; exit 1; }
  [ "$(uname)" = Linux ] || return 0
  local packages as_root=
  packages=$(missing_packages | xargs)
  [ -n "$packages" ] || return 0
  [ "$(id -u)" = 0 ] || as_root=sudo
  if ! command -v apt-get > /dev/null || ! command -v "${as_root:-env}" > /dev/null; then
    echo "Please install these packages first (as Debian names them): $packages" >&2
    exit 1
  fi
  echo "Installing $packages"
  $as_root apt-get update -qq
  $as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends $packages > /dev/null
}

export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

# For scripts to source:  need NAME=PACKAGE...
# Installs the Debian packages of those commands and libraries that are missing; elsewhere says what to install.
need() {
    command -v dotnet >/dev/null || { echo "Install the .NET 10 SDK first: https://dot.net" >&2; exit 1; }
    export DOTNET_NOLOGO=1
    [ "$(uname)" = Linux ] || return 0
    local pair missing=()
    for pair; do
        command -v "${pair%%=*}" >/dev/null || /sbin/ldconfig -p | grep -q "${pair%%=*}" || missing+=("${pair#*=}")
    done
    [ ${#missing[@]} -gt 0 ] || return 0
    local root=(); [ "$(id -u)" = 0 ] || root=(sudo)
    type apt-get "${root[@]}" >/dev/null 2>&1 || { echo "Install what your system calls these Debian packages: ${missing[*]}" >&2; exit 1; }
    echo "Installing ${missing[*]}"
    "${root[@]}" apt-get update -qq || true # one source that doesn't answer hinders no other
    "${root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${missing[@]}" >/dev/null ||
        { echo "apt-get could not install these packages: ${missing[*]}" >&2; exit 1; }
}

# What the window needs of the system.
window=(libGL.so.1=libgl1 libGLX_mesa.so.0=libglx-mesa0 libX11.so.6=libx11-6 libXcursor.so.1=libxcursor1 libXrandr.so.2=libxrandr2
    libXinerama.so.1=libxinerama1 libXi.so.6=libxi6)

# Read by play and test: installs what this machine lacks, and says what and why.

scratch=$(mktemp -d)
screens=()
missing=()
sdk=10.0
own_sdk=~/.dotnet/$sdk # where it comes if no package brings it
trap 'clean_up' EXIT
export DOTNET_CLI_UI_LANGUAGE=en # its answers are read here
export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1 # else .NET needs ICU, which a bare system lacks

clean_up() {
    rm -r "$scratch"
    if [ ${#screens[@]} != 0 ]; then kill "${screens[@]}"; fi
}

# The script ends here and the program takes its place, so that a signal to one reaches the other.
become() {
    clean_up
    exec "$@"
}

# need WHY PACKAGE...: install_missing brings those that this machine lacks.
need() {
    local why=$1 lacking
    shift
    if ! command -v apt-get >/dev/null; then return; fi # another kind of system: the program itself tells what fails
    lacking=$(comm -23 <(printf '%s\n' "$@" | sort) \
        <(dpkg-query -W -f '${Status} ${Package}\n' "$@" 2>/dev/null | sed -n 's/^install ok installed //p' | sort))
    if [ -z "$lacking" ]; then return; fi
    mapfile -t -O ${#missing[@]} missing <<<"$lacking"
    echo "Missing: ${lacking//$'\n'/ } ($why)"
}

install_missing() {
    local as_root=() log="$scratch/install"
    if [ ${#missing[@]} = 0 ]; then return; fi
    if [ "$(id -u)" != 0 ]; then
        as_root=(sudo)
        if ! command -v sudo >/dev/null || ! sudo true; then # asks for the password once, not at each try
            echo "This needs an administrator: apt-get install ${missing[*]}" >&2
            exit 1
        fi
    fi
    echo "Installing what is missing"
    if ! install_packages >"$log" 2>&1; then
        tail -n 15 "$log" >&2
        echo "This could not be installed: ${missing[*]}" >&2
        exit 1
    fi
    missing=()
}

install_packages() {
    local try
    for try in {1..20}; do # another program may be reading the lists
        if "${as_root[@]}" apt-get -q update; then break; fi
        sleep 3
    done
    "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive \
        apt-get -qy -o DPkg::Lock::Timeout=600 install --no-install-recommends "${missing[@]}" </dev/null
}

# The SDK may lie anywhere. The built game finds it by DOTNET_ROOT.
find_sdk() {
    local dotnet place
    while read -r dotnet; do
        place=$("$dotnet" --list-sdks 2>/dev/null </dev/null | sed -nE "s|^$sdk\.[0-9]+ \[(.+)/sdk\]$|\1|p" | tail -n 1)
        if [ -n "$place" ]; then
            export DOTNET_ROOT=$place PATH=$place:$PATH
            return
        fi
    done < <(type -ap dotnet ~/.dotnet/dotnet "$own_sdk/dotnet")
    return 1
}

install_sdk() {
    if find_sdk; then return; fi
    if apt-cache show "dotnet-sdk-$sdk" >/dev/null 2>&1; then # few systems have a package of it
        need "it builds the game" "dotnet-sdk-$sdk"
    else
        need "it fetches the .NET SDK" curl ca-certificates
    fi
    install_missing
    take_turn ~/.dotnet
    if ! find_sdk; then # neither a package has brought it, nor another one of us meanwhile
        echo "Installing the .NET $sdk SDK, which builds the game, into $own_sdk"
        if ! fetch_sdk >"$scratch/sdk" 2>&1 || ! find_sdk; then
            tail -n 5 "$scratch/sdk" >&2
            echo "It could not be installed. Get it from https://dotnet.microsoft.com/download/dotnet/$sdk and unpack it into ~/.dotnet" >&2
            exit 1
        fi
    fi
    end_turn
}

# Its makers' own script takes half a copy for a whole one, so the folder gets its name at the end.
fetch_sdk() {
    rm -rf "$own_sdk" "$own_sdk.new"
    curl -fsSL --proto =https https://dot.net/v1/dotnet-install.sh -o "$scratch/dotnet-install" &&
        TMPDIR=$scratch bash "$scratch/dotnet-install" --channel "$sdk" --install-dir "$own_sdk.new" --no-path &&
        mv "$own_sdk.new" "$own_sdk"
}

need_fonts() {
    need "letters of every language that the game speaks" fonts-noto-core fonts-noto-cjk libfontconfig1
}

need_window() {
    need "the window, its drawing and its sound" libgl1 libgl1-mesa-dri libx11-6 libxext6 libxrandr2 libxcursor1 libxfixes3 libxi6 libxss1 libpulse0
    if lacks_frame; then need "the window's frame" libdecor-0-0 libdecor-0-plugin-1-cairo; fi
}

# GNOME on Wayland leaves the frame to each program, which draws it with one of several libraries.
lacks_frame() {
    [[ -n ${WAYLAND_DISPLAY:-} && ${XDG_CURRENT_DESKTOP:-} == *GNOME* ]] && ! compgen -G "/usr/lib/*/libdecor/plugins-1/*.so" >/dev/null
}

need_virtual_screen() {
    need "a screen in memory, for windows that nobody needs to see" xvfb
}

# Starts a screen in memory, which ends with this script.
open_virtual_screen() {
    local number answer
    exec {answer}< <(exec Xvfb -displayfd 1 -screen 0 1920x1080x24 -nolisten tcp -noreset 2>/dev/null)
    screens+=($!)
    if ! read -r number <&"$answer"; then
        echo "The screen in memory could not be opened." >&2
        exit 1
    fi
    export DISPLAY=:$number SDL_VIDEO_DRIVER=x11 # on a Wayland desktop the window would open there
}

# take_turn FOLDER: two that fill one folder would write over each other, so the second waits for the first.
take_turn() {
    mkdir -p "$1"
    exec 9>"$1/turn"
    if flock -n 9; then return; fi
    echo "Waiting for another build or installation"
    flock 9
}
end_turn() { exec 9>&-; }

# build|publish PROJECT [option]...: quietly; shows what went wrong, if anything.
build() { run_sdk build "$@"; }
publish() { run_sdk publish "$@"; }

run_sdk() {
    local log="$scratch/build"
    # The SDK leaves servers behind, which mustn't keep the turn.
    if ! dotnet "$@" --nologo -v quiet >"$log" 2>&1 9>&-; then
        grep -E "error|warning" "$log" | sort -u | head -n 40 >&2 || cat "$log" >&2
        echo "The build failed." >&2
        exit 1
    fi
}

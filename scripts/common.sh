# What the scripts at the top share.

# Installs what a fresh Debian or Ubuntu machine lacks; elsewhere the README names the steps.
# Usage: install_missing "reason" package=file-it-brings ...

install_missing() {
    reason=$1
    shift
    missing=""
    for pair in "$@"; do
        file=${pair#*=}
        is_there /usr/lib/*/"$file" "/usr/lib/$file" "/usr/bin/$file" || missing="$missing ${pair%%=*}"
    done
    [ -n "$missing" ] || return 0
    command -v apt-get >/dev/null || return 0
    as_root=""
    if [ "$(id -u)" != 0 ]; then
        command -v sudo >/dev/null || { echo "Please install for $reason:$missing" >&2; return 1; }
        as_root=sudo
    fi
    echo "Installing for $reason:$missing" >&2
    $as_root apt-get update -qq >/dev/null
    # shellcheck disable=SC2086
    $as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends $missing >/dev/null
}

is_there() {
    for path in "$@"; do
        [ ! -e "$path" ] || return 0
    done
    return 1
}

need_dotnet() {
    command -v dotnet >/dev/null || { echo "This needs the .NET 10 SDK: https://dotnet.microsoft.com/download" >&2; exit 1; }
}

# Runs a command of which only a failure is worth reading.
quietly() {
    output=$("$@" 2>&1) || { echo "$output" >&2; exit 1; }
}

# Builds a program into its folder bin/play, compiled ahead of time so that it starts sooner. Where the compiler for that
# can't be had, it is compiled as it runs.
publish() {
    [ -d "$1/bin/play" ] || echo "Building for the first time, which takes a minute or two ..." >&2
    set -- dotnet publish "$1" -c Release -o "$1/bin/play" --nologo
    "$@" --use-current-runtime --self-contained false -p:PublishReadyToRun=true >/dev/null 2>&1 || quietly "$@"
}

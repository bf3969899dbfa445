#!/bin/sh
# Puts the game, from the folder in which it lies now, into this user's menu.
set -e
folder=$(cd "$(dirname "$0")" && pwd)
menu="${XDG_DATA_HOME:-$HOME/.local/share}/applications"
mkdir -p "$menu"
cat > "$menu/quarrowfall.desktop" << END
[Desktop Entry]
Type=Application
Name=Quarrowfall
Comment=Solve match-3 levels and rebuild a fairy-tale town
Comment[ru]=Решайте уровни «три в ряд» и отстраивайте сказочный город
Comment[zh_CN]=玩三消关卡，重建童话小镇
Exec="$folder/Quarrowfall"
Icon=$folder/resources/ui/app_icon.svg
Categories=Game;LogicGame;
StartupWMClass=quarrowfall
END
echo "Quarrowfall is in your menu now."

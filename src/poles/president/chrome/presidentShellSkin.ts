/*
 * Builds the sidebar and dock skins from one shared set of colours, so that they differ in nothing
 * but their background.
 */
import { PRESIDENT_TOKENS } from '@/kits/president/look/presidentTokens';
import type { ShellSkin } from '@/kits/shell/shellSkin';

const { sidebarBg, dockBg, border, foreground, muted, accent, champagne, accentSoft } = PRESIDENT_TOKENS;
const bar = { border, foreground, muted, accent, accentInk: champagne, accentSoft };

export const SIDEBAR_SKIN: ShellSkin = { ...bar, background: sidebarBg };
export const DOCK_SKIN: ShellSkin = { ...bar, background: dockBg };

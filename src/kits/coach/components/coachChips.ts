/** A chosen chip is filled with the accent on the dark look, and tinted with it on the light one. */
import type { CoachThemeTokens } from '../look/coachTokens';

export interface ChipColours {
  borderColor: string;
  backgroundColor: string;
}

export function coachChipTextProps(active: boolean, { isLight }: CoachThemeTokens) {
  if (!active) return { muted: true };
  return isLight ? { accent: true } : { inverse: true };
}

export const coachChipContainerStyle = (active: boolean, tokens: CoachThemeTokens): ChipColours =>
  active
    ? { borderColor: tokens.accent, backgroundColor: tokens.isLight ? tokens.soft : tokens.accent }
    : { borderColor: tokens.border, backgroundColor: tokens.elevated };

/**
 * For segments and chapters, which are tinted on either look. A navy tint barely shows on black,
 * hence the border.
 */
export const coachTintedChipStyle = (
  active: boolean,
  tokens: CoachThemeTokens,
  resting = tokens.elevated,
): ChipColours =>
  active
    ? { borderColor: tokens.accentInk, backgroundColor: tokens.soft }
    : { borderColor: tokens.border, backgroundColor: resting };

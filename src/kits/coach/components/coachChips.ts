/** What is chosen, a tab or a chip, is filled with the accent, as in the other poles. */
import type { CoachThemeTokens } from '../look/coachTokens';

export interface ChipColours {
  borderColor: string;
  backgroundColor: string;
}

export const coachChipTextProps = (active: boolean) => (active ? { inverse: true } : { muted: true });

export const coachChipContainerStyle = (
  active: boolean,
  tokens: CoachThemeTokens,
  resting = tokens.elevated,
): ChipColours =>
  active
    ? { borderColor: tokens.accent, backgroundColor: tokens.accent }
    : { borderColor: tokens.border, backgroundColor: resting };

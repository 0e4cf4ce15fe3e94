/*
 * Chooses which help a pole shows and in which colours. Club accounts and the pro_club line get
 * ClubCopilotSheet; others get PoleHelpPanel, with the content and icon that belong to their line
 * and role. The colours are worked out first and reach the panel through ShellColorsContext.
 */
import { useMemo } from 'react';
import type { ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { ShellColorsContext, useThemeColors } from '@/design/useThemedScreen';
import { ClubCopilotSheet } from '../ClubCopilotSheet';
import { resolvePoleHelpUsesBriefcaseIcon } from './helpQuestions';
import { PoleHelpPanel } from './PoleHelpPanel';
import { getPoleHelpContent } from './poleHelpContent';

interface Props {
  line: ProductLine;
  role: UserRole | undefined;
  onClose: () => void;
}

/** The panel of a pole's help. Club accounts get their copilot instead. */
export function PoleHelp({ line, role, onClose }: Props) {
  // Called before the early return below, because hooks must run in the same order on every
  // render.
  const colors = useColoursFor(role);
  if (line === 'pro_club' || role === 'club') return <ClubCopilotSheet visible onClose={onClose} />;
  return (
    <ShellColorsContext value={colors}>
      <PoleHelpPanel
        content={getPoleHelpContent(line, role)}
        usesBriefcaseIcon={resolvePoleHelpUsesBriefcaseIcon(line, role)}
        onClose={onClose}
      />
    </ShellColorsContext>
  );
}

/** A player's own accent replaces the line's. */
function useColoursFor(role: UserRole | undefined) {
  const colors = useThemeColors();
  const { accent, accentSoft } = usePlayerThemeColors();
  // Brand and accent are overwritten together, so a component that reads either gets the player's
  // colour. Other roles, and an undefined one, keep the same colours object. The memo keeps the
  // context value stable between renders, which spares its consumers needless updates.
  return useMemo(
    () => (role === 'player' ? { ...colors, brand: accent, accent, brandSoft: accentSoft, accentSoft } : colors),
    [role, colors, accent, accentSoft],
  );
}

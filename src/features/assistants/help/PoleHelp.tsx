import { useMemo } from 'react';
import type { ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { ShellColorsContext, useThemeColors } from '@/design/useThemedScreen';
import { ClubCopilotSheet } from '../ClubCopilotSheet';
import { useHelpBubble } from './helpBubble';
import { PoleHelpPanel } from './PoleHelpPanel';
import { PoleHelpWidget } from './PoleHelpWidget';
import { resolvePoleHelpUsesBriefcaseIcon } from './poleHelp';
import { getPoleHelpContent } from './poleHelpContent';

interface Props {
  line: ProductLine;
  role: UserRole | undefined;
  hasBubble: boolean;
  /** As a small button, also for those who haven't folded the card. */
  isFolded: boolean;
  /** Of the bubble, from the bottom of the window. */
  bottom: number;
  isOpen: boolean;
  onOpen: () => void;
  onClose: () => void;
}

/** The bubble and the panel of a pole's help. Club accounts get their copilot instead. */
export function PoleHelp({ line, role, hasBubble, isFolded, bottom, isOpen, onOpen, onClose }: Props) {
  const colors = useColoursFor(role);
  const { showBubble, dismissBubble } = useHelpBubble();
  if (line === 'pro_club' || role === 'club') return <ClubCopilotSheet visible={isOpen} onClose={onClose} />;
  const content = getPoleHelpContent(line, role);
  const usesBriefcaseIcon = resolvePoleHelpUsesBriefcaseIcon(line, role);
  return (
    <ShellColorsContext value={colors}>
      {isOpen && <PoleHelpPanel content={content} usesBriefcaseIcon={usesBriefcaseIcon} onClose={onClose} />}
      {hasBubble && !isOpen && (
        <PoleHelpWidget
          expanded={showBubble && !isFolded}
          teaser={content.bubbleTeaser}
          usesBriefcaseIcon={usesBriefcaseIcon}
          onOpen={onOpen}
          onCollapse={dismissBubble}
          bottom={bottom}
        />
      )}
    </ShellColorsContext>
  );
}

/** A player's own accent replaces the line's. */
function useColoursFor(role: UserRole | undefined) {
  const colors = useThemeColors();
  const { accent, accentSoft } = usePlayerThemeColors();
  return useMemo(
    () => (role === 'player' ? { ...colors, brand: accent, accent, brandSoft: accentSoft, accentSoft } : colors),
    [role, colors, accent, accentSoft],
  );
}

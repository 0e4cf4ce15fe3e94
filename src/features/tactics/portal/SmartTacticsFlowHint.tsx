/*
 * Picks one line of text for the open chapter. A coach's line is a translation whose key follows
 * from the chapter's step, and a player's comes from a fixed table by chapter id.
 */
import { StyleSheet } from 'react-native';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { SmartText } from '@/kits/tactics/skin/SmartText';
import { SMART_TACTICS_PRIMARY_CHAPTERS, type SmartTacticsChapter } from './chapterCatalog';

/**
 * Partial, because it holds the player's four chapters alone. Another id falls back to 'Tactique'.
 */
const PLAYER_HINTS: Partial<Record<SmartTacticsChapter, string>> = {
  inbox: 'ÉTAPE 1 · Lis les consignes de ton coach',
  board: 'ÉTAPE 2 · Découvre le XI',
  me: 'ÉTAPE 3 · Fais monter ta carte',
  dashboard: 'ÉTAPE 4 · Prêt pour le match',
};

interface Props {
  active: SmartTacticsChapter;
  mode?: 'coach' | 'player';
}

/** What the open chapter is for, in one line. */
export function SmartTacticsFlowHint({ active, mode = 'coach' }: Props) {
  const { t } = useTranslation();
  // 'cards' has step 2 and gives `smartTactics.flow.step2`. 'video' isn't among the primary
  // chapters, so it has no step and gets `moreHint`.
  const step = SMART_TACTICS_PRIMARY_CHAPTERS.find(({ id }) => id === active)?.step;
  const coachHint = () => t(step ? `smartTactics.flow.step${step}` : 'smartTactics.flow.moreHint');
  return (
    <SmartText variant="caption" muted style={[PAGE_COLUMN, styles.hint]}>
      {mode === 'coach' ? coachHint() : (PLAYER_HINTS[active] ?? 'Tactique')}
    </SmartText>
  );
}

const styles = StyleSheet.create({
  hint: { paddingVertical: spacing.xs, fontSize: 12, fontWeight: '600' },
});

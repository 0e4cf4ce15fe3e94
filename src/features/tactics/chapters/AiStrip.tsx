/*
 * Draws a panel that sums up the squad and offers a button to have an eleven composed. The figures
 * are worked out here from the cards, while the composing itself, its busy state and its result
 * belong to the parent and come in as props. Pressing the button calls back to the parent, and the
 * caption appears once a preparation is handed down.
 */
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MatchPreparation, SmartPlayerCardData } from '@/core/records/tactics';
import { Icon } from '@/design/Icon';
import { spacing } from '@/design/tokens';
import { formatCount } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { SmartMetricChip } from '@/kits/tactics/skin/SmartMetrics';
import { SmartTacticsPanel } from '@/kits/tactics/skin/SmartTacticsPanel';
import { SmartTacticsPrimaryCta } from '@/kits/tactics/skin/SmartTacticsPrimaryCta';
import { SmartTacticsAccentText, SmartText } from '@/kits/tactics/skin/SmartText';
import { useSmartTacticsTheme } from '@/kits/tactics/skin/smartTacticsTheme';
import { analyzeSquadForm } from '@/services/tactics/squadForm';

interface Props {
  cards: readonly SmartPlayerCardData[];
  /** The last one that was asked for. */
  preparation?: MatchPreparation;
  /** How many stand on the board now. */
  starters: number;
  onCompose: () => void;
  isComposing: boolean;
}

/**
 * Joins origin, formation and head count with dots, then adds the briefing after a colon. A source
 * of 'mistral' with '4-3-3' and the briefing '— Presser haut' starts 'IA · 4-3-3 · ' and ends ' :
 * Presser haut'.
 */
function summaryOf({ source, formation_recommendation, briefing_fr }: MatchPreparation, starters: number): string {
  const origin = source === 'mistral' ? 'IA' : 'Sans IA';
  // Leading hyphens, dashes and spaces go, since the caption puts its own ' : ' in front. A
  // briefing made of nothing else becomes '', and the colon is then dropped too.
  const briefing = briefing_fr.replace(/^[-—\s]+/, '');
  return `${origin} · ${formation_recommendation} · ${formatCount(starters, 'titulaire')}${briefing && ` : ${briefing}`}`;
}

/** The squad's form in two figures, and an eleven on demand. */
export const AiStrip = memo(({ cards, preparation, starters, onCompose, isComposing }: Props) => {
  const { t } = useTranslation();
  const { coach, accent, ink, ctaText } = useSmartTacticsTheme();
  // The memo compares the array by identity, so the parent has to pass the same cards array
  // between renders to avoid a new analysis.
  const { avg_form, avg_readiness } = useMemo(() => analyzeSquadForm(cards), [cards]);
  // This is the tone for a form below 70, as the chip tests 70 first: 72 is 'good', 60 is 'warm'
  // and 40 is 'warn'. Readiness has two steps, with 'warm' for anything under 70.
  const formTone = avg_form >= 55 ? 'warm' : 'warn';
  return (
    <SmartTacticsPanel style={styles.strip}>
      <View style={styles.row}>
        <Icon name="tune" size={16} color={ink(accent)} />
        <SmartText variant="caption">{t('smartTactics.board.aiTitle')}</SmartText>
      </View>
      {!coach && (
        <View style={styles.row}>
          <SmartMetricChip
            label={t('smartTactics.board.aiForm')}
            value={avg_form}
            tone={avg_form >= 70 ? 'good' : formTone}
          />
          <SmartMetricChip
            label={t('smartTactics.board.aiReady')}
            value={`${avg_readiness}%`}
            tone={avg_readiness >= 70 ? 'good' : 'warm'}
          />
        </View>
      )}
      <SmartTacticsPrimaryCta
        label={t(isComposing ? 'smartTactics.board.aiBusy' : 'smartTactics.board.aiCompose')}
        icon={<Icon name="star-four-points" size={16} color={ctaText} />}
        busy={isComposing}
        onPress={onCompose}
      />
      {preparation && (
        <SmartTacticsAccentText variant="caption">{summaryOf(preparation, starters)}</SmartTacticsAccentText>
      )}
    </SmartTacticsPanel>
  );
});

const styles = StyleSheet.create({
  // Beside the matches in a wide window.
  strip: { flexGrow: 1, gap: spacing.md, maxWidth: 460 },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});

import { useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { MatchPreparation } from '@/core/records/tactics';
import { isPlaceholderSlot } from '@/core/tactics/boardSlots';
import { ChipStrip } from '@/design/Chip';
import { Icon } from '@/design/Icon';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { SmartTacticsBoard } from '@/kits/tactics/board/SmartTacticsBoard';
import { SmartMetricChip } from '@/kits/tactics/skin/SmartMetrics';
import { SmartTacticsChapterScroll } from '@/kits/tactics/skin/SmartTacticsChapterScroll';
import { SmartTacticsChip } from '@/kits/tactics/skin/SmartTacticsChip';
import { SmartTacticsPanel } from '@/kits/tactics/skin/SmartTacticsPanel';
import { SmartTacticsPrimaryCta } from '@/kits/tactics/skin/SmartTacticsPrimaryCta';
import { SmartTacticsPageHeader, SmartTacticsSection } from '@/kits/tactics/skin/SmartTacticsSection';
import { SmartTacticsAccentText, SmartText } from '@/kits/tactics/skin/SmartText';
import { useSmartTacticsTheme } from '@/kits/tactics/skin/smartTacticsTheme';
import { isDesktopWideLayout } from '@/navigation/layoutInsets';
import { smartTacticsService } from '@/services/tactics/smartTacticsService';
import { analyzeSquadForm } from '@/services/tactics/squadForm';
import type { SmartTacticsChapterProps } from '../portal/chapterProps';
import { useBoardChapter } from './useBoardChapter';

/** Here a coach composes the eleven, links it to a match and saves it. */
export function SmartBoardChapter(props: SmartTacticsChapterProps) {
  const { members, wellnessByUid, hydratePlan, refreshing, onRefresh } = props;
  const { t } = useTranslation();
  const { coach } = useSmartTacticsTheme();
  const board = useBoardChapter(props);
  const { shown, change, matches } = board;
  const cards = useMemo(() => smartTacticsService.buildCards(members, wellnessByUid), [members, wellnessByUid]);

  const isWide = isDesktopWideLayout(useWindowDimensions().width);
  const gameBody = hydratePlan
    ? t('smartTactics.board.hydrated', { title: hydratePlan.title })
    : 'Terrain 3D · pose les cartes · banc de touche en bas';
  return (
    <SmartTacticsChapterScroll refreshing={refreshing} onRefresh={onRefresh}>
      <SmartTacticsPageHeader
        kicker="Tactique IA"
        title={t('smartTactics.chapter.board')}
        body={coach ? 'Compose le XI, synchronise sur le match et enregistre le plan.' : gameBody}
      />
      <View style={isWide ? styles.besides : styles.below}>
        <AiStrip {...board} cards={cards} />
        {matches.length > 0 && (
          <View style={isWide && styles.share}>
            <SmartTacticsSection kicker={t('smartTactics.board.syncTitle')} title="Synchroniser">
              <ChipStrip>
                {matches.map(({ id, title }) => (
                  <SmartTacticsChip
                    key={id}
                    label={title}
                    active={id === shown.eventId}
                    onPress={() => change({ eventId: id === shown.eventId ? undefined : id })}
                  />
                ))}
              </ChipStrip>
            </SmartTacticsSection>
          </View>
        )}
      </View>
      <SmartTacticsBoard
        formation={shown.formation}
        starters={shown.starters}
        bench={shown.bench}
        pool={shown.pool}
        cards={cards}
        seedKey={board.seedKey}
        onChangeFormation={formation => change({ formation })}
        onStartersChange={starters => change({ starters })}
        onBenchChange={bench => change({ bench })}
        onPoolChange={pool => change({ pool })}
      />
      {hydratePlan?.strategy_notes ? (
        <SmartTacticsAccentText variant="caption">{hydratePlan.strategy_notes}</SmartTacticsAccentText>
      ) : null}
      <SmartTacticsPrimaryCta
        label={`${t('smartTactics.savePlan')}${shown.eventId ? ` · ${t('smartTactics.board.syncMatch')}` : ''}`}
        busy={board.isSaving}
        onPress={board.save}
      />
    </SmartTacticsChapterScroll>
  );
}

type StripProps = Pick<ReturnType<typeof useBoardChapter>, 'preparation' | 'shown' | 'runAiCompose' | 'isComposing'> & {
  cards: Parameters<typeof analyzeSquadForm>[0];
};

/** The squad's form in two figures, and an eleven on demand. */
function AiStrip({ cards, preparation, shown, runAiCompose, isComposing }: StripProps) {
  const { t } = useTranslation();
  const { coach, accent, ink, ctaText } = useSmartTacticsTheme();
  const { avg_form, avg_readiness } = useMemo(() => analyzeSquadForm(cards), [cards]);
  const starters = shown.starters.filter(starter => !isPlaceholderSlot(starter)).length;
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
        onPress={runAiCompose}
      />
      {preparation && (
        <SmartTacticsAccentText variant="caption">{summaryOf(preparation, starters)}</SmartTacticsAccentText>
      )}
    </SmartTacticsPanel>
  );
}

function summaryOf({ source, formation_recommendation, briefing_fr }: MatchPreparation, starters: number): string {
  const origin = source === 'mistral' ? 'Cloud' : 'Local';
  const briefing = briefing_fr.replace(/^[-—\s]+/, '');
  return `${origin} · ${formation_recommendation} · ${starters} titulaires${briefing && ` : ${briefing}`}`;
}

const styles = StyleSheet.create({
  below: { gap: spacing.md },
  besides: { flexDirection: 'row', alignItems: 'stretch', gap: spacing.md },
  share: { flex: 1, minWidth: 0 },
  strip: { gap: spacing.md, flexGrow: 1, maxWidth: 460 },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});

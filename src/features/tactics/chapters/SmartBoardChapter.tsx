/*
 * Lays out the board page around one composition held by useBoardChapter. The strip, the match
 * link and the board all read from that composition and send their edits back through the same
 * change function. Saving and composing are also commands of the hook, so this component passes
 * state down and wires callbacks but keeps no draft itself.
 */
import { useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { isPlaceholderSlot } from '@/core/tactics/boardSlots';
import { isDesktopWideLayout } from '@/design/page/layoutInsets';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { SmartTacticsBoard } from '@/kits/tactics/board/SmartTacticsBoard';
import { SmartTacticsChapterScroll } from '@/kits/tactics/skin/SmartTacticsChapterScroll';
import { SmartTacticsPrimaryCta } from '@/kits/tactics/skin/SmartTacticsPrimaryCta';
import { SmartTacticsPageHeader } from '@/kits/tactics/skin/SmartTacticsSection';
import { SmartTacticsAccentText } from '@/kits/tactics/skin/SmartText';
import { useSmartTacticsTheme } from '@/kits/tactics/skin/smartTacticsTheme';
import { smartTacticsService } from '@/services/tactics/smartTacticsService';
import type { SmartTacticsChapterProps } from '../portal/chapterProps';
import { AiStrip } from './AiStrip';
import { MatchLink } from './MatchLink';
import { useBoardChapter } from './useBoardChapter';

/** Here a coach composes the eleven, links it to a match and saves it. */
export function SmartBoardChapter(props: SmartTacticsChapterProps) {
  const { members, wellnessByUid, hydratePlan, refreshing, onRefresh } = props;
  const { t } = useTranslation();
  const { coach } = useSmartTacticsTheme();
  const board = useBoardChapter(props);
  // Each edit passes change an object with just the fields it touches, such as { formation } or {
  // bench }. The match link uses the same function, so linking a match is one more edit of the
  // composition.
  const { shown, change, matches } = board;
  // Both AiStrip and the board get this array. Keeping its identity while members and wellness
  // stay the same lets AiStrip reuse its analysis when the composition alone changes.
  const cards = useMemo(() => smartTacticsService.buildCards(members, wellnessByUid), [members, wellnessByUid]);

  const isWide = isDesktopWideLayout(useWindowDimensions().width);
  // Shown when the theme isn't the coach's; it names the loaded plan if there is one.
  const gameBody = hydratePlan
    ? t('smartTactics.board.hydrated', { title: hydratePlan.title })
    : 'Terrain 3D · pose les cartes · banc de touche en bas';
  // Placeholder slots are filtered out of the count for AiStrip: eleven starters with three
  // placeholders are reported as 8. The board still gets the full starters array, placeholders
  // included. The save label gains its match suffix as soon as shown.eventId is set, so it tells
  // whether a match is linked before the press.
  return (
    <SmartTacticsChapterScroll refreshing={refreshing} onRefresh={onRefresh}>
      <SmartTacticsPageHeader
        kicker="Tactique IA"
        title={t('smartTactics.chapter.board')}
        body={coach ? 'Composez le XI, liez-le au match et enregistrez-le.' : gameBody}
      />
      <View style={isWide ? styles.besides : styles.below}>
        <AiStrip
          cards={cards}
          preparation={board.preparation}
          starters={shown.starters.filter(starter => !isPlaceholderSlot(starter)).length}
          onCompose={board.runAiCompose}
          isComposing={board.isComposing}
        />
        <MatchLink matches={matches} eventId={shown.eventId} onChange={change} />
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

/**
 * Beside each other, the two blocks stretch to the same height; in a narrow window they stack with
 * the same gap.
 */
const styles = StyleSheet.create({
  below: { gap: spacing.md },
  besides: { flexDirection: 'row', alignItems: 'stretch', gap: spacing.md },
});

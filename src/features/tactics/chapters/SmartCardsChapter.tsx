/*
 * Builds a card for each member and shows them in one of two layouts, chosen by the theme. The
 * coach gets a vertical grid of compact cards, and the other look gets a sideways strip of rating
 * cards. Header, empty state and the link to the board are built once and placed in whichever
 * layout is returned.
 */
import { useMemo } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { SmartPlayerCardData } from '@/core/records/tactics';
import { List } from '@/design/list/List';
import { isDesktopWideLayout } from '@/design/page/layoutInsets';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { SmartPlayerCard } from '@/kits/tactics/card/SmartPlayerCard';
import { SmartTacticsChapterScroll } from '@/kits/tactics/skin/SmartTacticsChapterScroll';
import { SmartTacticsEmpty } from '@/kits/tactics/skin/SmartTacticsPanel';
import { SmartTacticsPageHeader } from '@/kits/tactics/skin/SmartTacticsSection';
import { SmartTacticsLink } from '@/kits/tactics/skin/SmartText';
import { useSmartTacticsTheme } from '@/kits/tactics/skin/smartTacticsTheme';
import { smartTacticsService } from '@/services/tactics/smartTacticsService';
import type { SmartTacticsChapterProps } from '../portal/chapterProps';

/**
 * These helpers sit outside the component so that their identity stays the same between renders
 * and the lists aren't handed new functions each time.
 */
const keyOf = ({ uid }: SmartPlayerCardData) => uid;
const renderCompact = (card: SmartPlayerCardData) => <SmartPlayerCard card={card} compact />;
/**
 * It has to be defined at module level: a component created during a render is a new type each
 * time, and React would remount every separator.
 */
const Gap = () => <View style={styles.gap} />;

/** The squad's form and readiness, one card for each member. */
export function SmartCardsChapter(props: SmartTacticsChapterProps) {
  const { members, wellnessByUid, refreshing, onRefresh, onOpenChapter } = props;
  const { t } = useTranslation();
  const { coach, accent } = useSmartTacticsTheme();
  const { width } = useWindowDimensions();
  // The cards are derived from props in the same render, which is why the list below can state
  // loading: false.
  const cards = useMemo(() => smartTacticsService.buildCards(members, wellnessByUid), [members, wellnessByUid]);

  const header = <SmartTacticsPageHeader title={t('smartTactics.chapter.cards')} body={t('smartTactics.squad.body')} />;
  const empty = <SmartTacticsEmpty title={t('smartTactics.empty.roster')} body={t('smartTactics.empty.rosterBody')} />;
  const compose = (
    <SmartTacticsLink onPress={() => onOpenChapter('board')}>{`${t('smartTactics.cta.composeXi')} →`}</SmartTacticsLink>
  );
  // The list takes over the jobs of the chapter scroll here: it gets the header, the footer and
  // the pull to refresh. That avoids putting a vertical list inside a vertical scroll. The hooks
  // all stand above this branch, so a change of theme can't alter their order.
  if (coach)
    return (
      <List
        source={{ loading: false, refresh: onRefresh, refreshing }}
        rows={cards}
        keyOf={keyOf}
        renderRow={renderCompact}
        columns={isDesktopWideLayout(width) ? 4 : 2}
        gap={spacing.sm}
        header={header}
        footer={compose}
        empty={empty}
        tint={accent}
      />
    );
  // The FlatList runs horizontally, so it can sit inside the vertical chapter scroll.
  // windowSize={3} keeps about one screen of cards mounted on each side of the visible one, and
  // three are drawn at first. The empty state replaces the strip, while the link to the board
  // stays in both cases.
  return (
    <SmartTacticsChapterScroll refreshing={refreshing} onRefresh={onRefresh}>
      {header}
      {cards.length === 0 ? (
        empty
      ) : (
        <FlatList
          horizontal
          data={cards}
          keyExtractor={keyOf}
          renderItem={({ item }) => <SmartPlayerCard card={item} asRatingCard />}
          ItemSeparatorComponent={Gap}
          initialNumToRender={3}
          windowSize={3}
          showsHorizontalScrollIndicator={false}
        />
      )}
      {compose}
    </SmartTacticsChapterScroll>
  );
}

/**
 * A width, not a height, because the separators stand between cards in a horizontal list.
 */
const styles = StyleSheet.create({ gap: { width: spacing.md } });

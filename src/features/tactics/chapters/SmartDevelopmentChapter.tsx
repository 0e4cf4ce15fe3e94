/*
 * Shows a progress panel for each of the first few members. Cards are built from the members and
 * their wellness, then experienceOf derives points and level from each card as it is drawn.
 * Everything is read-only: there is no action besides the pull to refresh.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { spacing } from '@/design/tokens';
import { SmartTacticsChapterScroll } from '@/kits/tactics/skin/SmartTacticsChapterScroll';
import { SmartTacticsPanel } from '@/kits/tactics/skin/SmartTacticsPanel';
import { SmartTacticsPageHeader } from '@/kits/tactics/skin/SmartTacticsSection';
import { SmartTacticsAccentText, SmartText } from '@/kits/tactics/skin/SmartText';
import { smartTacticsService } from '@/services/tactics/smartTacticsService';
import type { SmartTacticsChapterProps } from '../portal/chapterProps';
import { experienceOf } from './experience';

/**
 * A cap, not a page size: with 20 members the first eight are shown, with three all three, in the
 * order of the members array.
 */
const MOST_SHOWN = 8;

/** How the first members of the squad progress over the season. */
export function SmartDevelopmentChapter(props: SmartTacticsChapterProps) {
  const { members, wellnessByUid, refreshing, onRefresh } = props;
  // Slicing before the build saves work on cards that wouldn't be shown. The slice stays inside
  // the memo because it makes a new array each time, and as a dependency it would force a rebuild
  // on every render.
  const cards = useMemo(
    () => smartTacticsService.buildCards(members.slice(0, MOST_SHOWN), wellnessByUid),
    [members, wellnessByUid],
  );
  return (
    <SmartTacticsChapterScroll refreshing={refreshing} onRefresh={onRefresh}>
      <SmartTacticsPageHeader
        title="Développement joueur"
        body="Forces, faiblesses, objectifs, XP et badges — évolutifs match après match."
      />
      {cards.map(card => {
        // The weekly goal and the challenge in the panel are fixed text, the same for each card.
        // Badges 'A' and 'B' read 'A · B'; an empty list joins to '', and the || then puts
        // 'Prospect' in its place.
        const { xp, level } = experienceOf(card);
        return (
          <SmartTacticsPanel key={card.uid}>
            <View style={styles.row}>
              <SmartText style={styles.name}>{card.display_name}</SmartText>
              <SmartTacticsAccentText variant="caption">{`Niv. ${level} · ${xp} XP`}</SmartTacticsAccentText>
            </View>
            <SmartText variant="caption" muted>
              {`Prêt à ${card.readiness_pct}% · forme ${card.form}`}
            </SmartText>
            <SmartText variant="caption" muted>
              Objectif de la semaine : rester prêt à 75% ou plus · Défi : 3 matchs de plus
            </SmartText>
            <SmartTacticsAccentText variant="caption">
              {`Badges : ${card.badges.join(' · ') || 'Prospect'}`}
            </SmartTacticsAccentText>
          </SmartTacticsPanel>
        );
      })}
    </SmartTacticsChapterScroll>
  );
}

/**
 * The name takes the spare width, which pushes the level and points to the right edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flex: 1, fontWeight: '700' },
});

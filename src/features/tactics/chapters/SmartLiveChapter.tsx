/*
 * Lets the staff record moments of one match by tapping a kind, and lists them so that they can be
 * taken back. taggedMatchOf picks the match from the loaded events; its id and club decide which
 * tags are read, and both commands reload that same list once the service has answered. Without a
 * match the buttons stay, but a tap ends in a message and stores nothing.
 */
import { StyleSheet, View } from 'react-native';
import type { LiveTagKind } from '@/core/records/tactics';
import { LIVE_TAG_LABELS } from '@/core/tactics/smartTacticsConstants';
import { useCommand } from '@/core/useCommand';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { SmartTacticsKpiRow } from '@/kits/tactics/skin/SmartMetrics';
import { SmartTacticsChapterScroll } from '@/kits/tactics/skin/SmartTacticsChapterScroll';
import { SmartTacticsPageHeader, SmartTacticsSection } from '@/kits/tactics/skin/SmartTacticsSection';
import { SmartText } from '@/kits/tactics/skin/SmartText';
import { showMessage } from '@/platform/dialog';
import { resolveLiveState } from '@/services/events/eventRules';
import { smartTacticsService } from '@/services/tactics/smartTacticsService';
import type { SmartTacticsChapterProps } from '../portal/chapterProps';
import { taggedMatchOf } from './matches';
import { SmallButton } from './SmallButton';

/**
 * The label table decides which buttons there are and in what order. Object.keys is typed as
 * string[], hence the cast.
 */
const KINDS = Object.keys(LIVE_TAG_LABELS) as LiveTagKind[];

/**
 * Without an event the list is simply empty, and the service isn't called.
 */
const readTags = async (uid: string, eventId?: string, clubId?: string) =>
  eventId ? smartTacticsService.listLiveTags(eventId, clubId, uid) : [];

/** Notes the moments of a match with one tap each. */
export function SmartLiveChapter({ profile, events, refreshing, onRefresh }: SmartTacticsChapterProps) {
  const { run, isRowBusy } = useCommand();
  // Looked up on each render, because the answer depends on the clock too: a match that isn't
  // being played drops out three hours after its start.
  const match = taggedMatchOf(events);
  const analytics = match && smartTacticsService.analyticsForEvent(match);
  const tags = useLatest(readTags, profile.uid, match?.id, match?.club_id);

  const tag = (kind: LiveTagKind) =>
    run({ row: kind, title: 'Match' }, async () => {
      if (!match) return showMessage('Match', 'Aucun match en cours. Ouvrez-en un depuis Matchs.');
      // The minute is taken at the tap, and is 0 when the live state gives none.
      await smartTacticsService.addLiveTag({
        event_id: match.id,
        club_id: match.club_id,
        kind,
        minute: resolveLiveState(match).minute ?? 0,
        created_by: profile.uid,
        sync_to_event: true,
        actor: profile,
      });
      // Not awaited: the tag is stored by now, so the command can end while the list is still
      // being read.
      void tags.reload();
    });

  const remove = (id: string) =>
    run({ row: id, fallback: 'Retrait impossible.' }, async () => {
      await smartTacticsService.removeLiveTag(id);
      // Awaited, unlike after adding, so the command for this row lasts until the list was read
      // again.
      await tags.reload();
    });

  return (
    <SmartTacticsChapterScroll refreshing={refreshing} onRefresh={onRefresh}>
      <SmartTacticsPageHeader
        title="Notes en direct"
        body="Des notes pour le staff, gardées avec le match. Elles ne changent pas le score."
      />
      <View style={styles.tags}>
        {KINDS.map(kind => (
          <View key={kind} style={styles.tag}>
            <SmallButton label={LIVE_TAG_LABELS[kind]} onPress={() => tag(kind)} />
          </View>
        ))}
      </View>
      {match && analytics && (
        <SmartTacticsSection kicker={match.title} title="Chiffres du match">
          <SmartTacticsKpiRow
            items={[
              { label: 'Buts', value: analytics.goals, tone: 'good' },
              { label: 'Passes D.', value: analytics.assists, tone: 'warm' },
              { label: 'Minutes', value: analytics.minutes },
            ]}
          />
        </SmartTacticsSection>
      )}
      <ReadFailedBanner error={loadError(tags)} onRetry={tags.reload} />
      {loadedValue(tags)?.map(({ id, kind, minute }) => (
        <View key={id} style={styles.note}>
          <SmartText style={styles.text}>{`${LIVE_TAG_LABELS[kind]} · ${minute}'`}</SmartText>
          <View>
            <SmallButton
              label="Retirer"
              accessibilityLabel={`Retirer : ${LIVE_TAG_LABELS[kind]}, ${minute}'`}
              disabled={isRowBusy(id)}
              onPress={() => remove(id)}
            />
          </View>
        </View>
      ))}
    </SmartTacticsChapterScroll>
  );
}

/**
 * With a basis of 30%, three tags take 90% of a line and leave 10% for the two gaps; a fourth
 * would need 120%, so it wraps.
 */
const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  tag: { flexGrow: 1, flexBasis: '30%' },
  note: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  text: { flexGrow: 1, flexShrink: 1 },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LiveMatchTag, LiveTagKind } from '@/core/records/tactics';
import { LIVE_TAG_LABELS } from '@/core/tactics/smartTacticsConstants';
import { useCommand } from '@/core/useCommand';
import { spacing } from '@/design/tokens';
import { SmartTacticsKpiRow } from '@/kits/tactics/skin/SmartMetrics';
import { SmartTacticsChapterScroll } from '@/kits/tactics/skin/SmartTacticsChapterScroll';
import { SmartTacticsPageHeader, SmartTacticsSection } from '@/kits/tactics/skin/SmartTacticsSection';
import { SmartText } from '@/kits/tactics/skin/SmartText';
import { showMessage } from '@/platform/dialog';
import { smartTacticsService } from '@/services/tactics/smartTacticsService';
import type { SmartTacticsChapterProps } from '../portal/chapterProps';
import { taggedEventOf } from './matches';
import { SmallButton } from './SmallButton';

const KINDS = Object.keys(LIVE_TAG_LABELS) as LiveTagKind[];

/** Marks the moments of a match with one tap each. */
export function SmartLiveChapter({ profile, events, refreshing, onRefresh }: SmartTacticsChapterProps) {
  const { run } = useCommand();
  const [tags, setTags] = useState<readonly LiveMatchTag[]>([]);
  const match = taggedEventOf(events);
  const analytics = match && smartTacticsService.analyticsForEvent(match);

  const tag = (kind: LiveTagKind) =>
    run({ row: kind, title: 'Match' }, async () => {
      if (!match) return showMessage('Match', 'Aucun match live — ouvrez un événement Matchs.');
      const stored = await smartTacticsService.addLiveTag({
        event_id: match.id,
        kind,
        minute: match.live_state?.minute ?? 0,
        created_by: profile.uid,
        sync_to_event: true,
        actor: profile,
      });
      setTags(before => [stored, ...before]);
    });

  return (
    <SmartTacticsChapterScroll refreshing={refreshing} onRefresh={onRefresh}>
      <SmartTacticsPageHeader title="Tagging live" body="Chaque tag génère un clip pour l’analyse VO." />
      <View style={styles.tags}>
        {KINDS.map(kind => (
          <View key={kind} style={styles.tag}>
            <SmallButton label={LIVE_TAG_LABELS[kind]} onPress={() => tag(kind)} />
          </View>
        ))}
      </View>
      {match && analytics && (
        <SmartTacticsSection kicker={match.title} title="Analytics match">
          <SmartTacticsKpiRow
            items={[
              { label: 'Buts', value: analytics.goals, tone: 'good' },
              { label: 'Passes D.', value: analytics.assists, tone: 'warm' },
              { label: 'Minutes', value: analytics.minutes },
            ]}
          />
          <SmartText variant="caption" muted>
            Heatmaps & distance : prêts côté architecture (CV / providers futurs).
          </SmartText>
        </SmartTacticsSection>
      )}
      {tags.map(({ id, kind, minute, clip_id }) => (
        <SmartText key={id} variant="caption">{`• ${LIVE_TAG_LABELS[kind]} ′${minute} · clip ${clip_id}`}</SmartText>
      ))}
    </SmartTacticsChapterScroll>
  );
}

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  tag: { flexGrow: 1, flexBasis: '30%' },
});

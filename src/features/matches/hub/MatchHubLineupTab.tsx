/*
 * Shows a match's line-up as a pitch followed by lists of starters and substitutes, or a notice
 * when there is none. The tab edits nothing itself: those who may edit get a button that calls
 * `onEditLineup`, and the caller opens the editor.
 */
import { StyleSheet, View } from 'react-native';
import type { LineupSlot } from '@/core/records/eventMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { EventRow, EventRows } from '@/features/events/components/EventRows';
import { LineupPitch } from '@/features/events/components/LineupPitch';
import { splitLineup } from '@/features/events/lineupRules';
import { EventBox } from '@/kits/event/EventBox';
import { EventSection } from '@/kits/event/EventPage';

const DEFAULT_FORMATION = '4-4-2';

interface Props {
  event: TeamEvent;
  canEdit: boolean;
  onEditLineup: () => void;
}

/** The line-up that the staff published. */
export function MatchHubLineupTab({ event: { lineup }, canEdit, onEditLineup }: Props) {
  // A missing line-up and one without slots are treated alike. Editors are invited to create it,
  // and others are told that the staff will publish it.
  if (!lineup?.slots.length)
    return (
      <EventBox icon="football" title="Composition non publiée">
        <KorvelText muted>
          {canEdit
            ? 'Créez la tactique, les titulaires et les remplaçants pour ce match.'
            : 'Le staff publiera la composition avant le coup d’envoi.'}
        </KorvelText>
        {canEdit && <KorvelButton label="Créer la composition" onPress={onEditLineup} />}
      </EventBox>
    );
  // `||` and not `??`, so an empty formation also falls back to 4-4-2.
  const formation = lineup.formation || DEFAULT_FORMATION;
  // The pitch and the two lists share this one split, so they can't disagree on who starts.
  const { starters, substitutes } = splitLineup(lineup.slots);
  return (
    <>
      <View style={styles.head}>
        <KorvelText variant="section" accessibilityRole="header" style={styles.system}>
          {`Système ${formation}`}
        </KorvelText>
        {canEdit && <KorvelButton variant="ghost" size="sm" label="Modifier →" onPress={onEditLineup} />}
      </View>
      <LineupPitch formation={formation} starters={starters} substitutes={substitutes} />
      <Players title="Titulaires" players={starters} />
      <Players title="Remplaçants" players={substitutes} />
    </>
  );
}

/**
 * One titled list of players with its count: eleven starters give 'Titulaires (11)'. A position is
 * left out when it is empty.
 */
function Players({ title, players }: { title: string; players: readonly LineupSlot[] }) {
  // Must stay above the early return, as hooks have to run in the same order at each render.
  const { text } = useThemeColors();
  // Without players there is no section, so a line-up without substitutes doesn't show a heading
  // with a count of 0.
  if (players.length === 0) return null;
  return (
    <EventSection title={`${title} (${players.length})`}>
      <EventRows>
        {players.map(({ uid, display_name, position_label }, index) => (
          <EventRow key={uid || index} isFirst={index === 0}>
            <KorvelText style={[styles.name, { color: text }]}>{display_name}</KorvelText>
            {position_label ? <KorvelText muted>{position_label}</KorvelText> : null}
          </EventRow>
        ))}
      </EventRows>
    </EventSection>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  system: { flex: 1 },
  name: { flex: 1, fontWeight: '700' },
});

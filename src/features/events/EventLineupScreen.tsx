/*
 * Reads an event's stored line-up and lets staff rearrange it as a draft before saving. The screen
 * handles waiting and failure itself and mounts the editor once there is a value to start from.
 * From there useLineupEditor owns the draft: chips send a player to another list through move, the
 * formation chips replace the system, and the pitch and lists are redrawn from the result. Nothing
 * is written until the save button is pressed.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LineupSlot } from '@/core/records/eventMatch';
import { FORMATIONS } from '@/core/tactics/smartTacticsConstants';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { spacing } from '@/design/tokens';
import { useThemedScreen } from '@/design/useThemedScreen';
import { EventPageFailed, EventPageLoading, EventSection } from '@/kits/event/EventPage';
import { EventChip } from './components/EventChip';
import { EventRow, EventRows } from './components/EventRows';
import { LineupPitch } from './components/LineupPitch';
import type { LineupList } from './lineupRules';
import { type StoredLineup, useLineupEditor, useStoredLineup } from './useLineupEditor';

const TITLE = 'Composition';

interface Props {
  eventId: string;
  /** Also called after saving. */
  onBack: () => void;
}

/** The formation, the starters and the substitutes of an event, chosen among those who said yes. */
export function EventLineupScreen({ eventId, onBack }: Props) {
  const stored = useStoredLineup(eventId);
  if (stored.status === 'loading') return <EventPageLoading title={TITLE} onBack={onBack} />;
  if (stored.status === 'failed')
    return <EventPageFailed title={TITLE} onBack={onBack} error={stored.error} onRetry={stored.reload} />;
  // The editor needs a line-up that was really read: mounted earlier, it would offer to save an
  // empty draft over the stored one.
  return <Editor eventId={eventId} stored={stored.value} onBack={onBack} />;
}

function Editor({ eventId, stored, onBack }: Props & { stored: StoredLineup }) {
  const { isWoman } = useThemedScreen();
  // The draft splits players over starters, substitutes and available, so a move takes a player
  // from one list to another. onBack is handed over because leaving follows a successful save.
  const { draft, setFormation, move, handleSave, isSaving } = useLineupEditor(eventId, stored, onBack);

  // The visible label repeats from row to row, so the accessible one adds the name, as in "Léa Roy
  // : Remp". Chips are disabled during a save to keep the draft equal to what is being written.
  const action = (label: string, player: LineupSlot, to: LineupList) => (
    <EventChip
      label={label}
      accessibilityLabel={`${player.display_name} : ${label}`}
      disabled={isSaving}
      onPress={() => move(player, to)}
    />
  );
  // An empty list keeps its heading, with a count of 0 and a placeholder, whereas the available
  // section disappears. "Retirer" leads back to the available players, so a starter becomes a
  // substitute in two steps.
  const chosen = (title: string, players: LineupSlot[]) => (
    <EventSection title={`${title} (${players.length})`}>
      {players.length === 0 ? (
        <KorvelText muted>{isWoman ? 'Aucune joueuse' : 'Aucun joueur'}</KorvelText>
      ) : (
        <Players players={players} withPosition actions={player => action('Retirer', player, 'available')} />
      )}
    </EventSection>
  );

  return (
    <Page title={TITLE} onBack={onBack}>
      <KorvelText muted>
        {isWoman
          ? 'Titulaires et remplaçants parmi les joueuses ayant confirmé leur présence.'
          : 'Titulaires et remplaçants parmi les joueurs ayant confirmé leur présence.'}
      </KorvelText>
      <EventSection title="Système">
        <View style={styles.formations}>
          {FORMATIONS.map(formation => (
            <EventChip
              key={formation}
              label={formation}
              chosen={formation === draft.formation}
              disabled={isSaving}
              onPress={() => setFormation(formation)}
              style={styles.formation}
            />
          ))}
        </View>
      </EventSection>
      <LineupPitch {...draft} />
      {chosen('Titulaires', draft.starters)}
      {chosen('Remplaçants', draft.substitutes)}
      {draft.available.length > 0 && (
        <EventSection title="Disponibles">
          <Players
            players={draft.available}
            actions={player => (
              <>
                {action('Titu', player, 'starters')}
                {action('Remp', player, 'substitutes')}
              </>
            )}
          />
        </EventSection>
      )}
      <KorvelButton label="Enregistrer la compo" loading={isSaving} onPress={handleSave} />
    </Page>
  );
}

interface PlayersProps {
  players: LineupSlot[];
  /**
   * Left out for the available players, whose rows then show the name alone.
   */
  withPosition?: boolean;
  /**
   * Builds the chips of one row, which lets the same rows serve both the chosen and the available
   * players.
   */
  actions: (player: LineupSlot) => ReactNode;
}

/**
 * filter(Boolean) drops the position when it isn't wanted or isn't known, so the separator never
 * dangles: "Inès Caron · Milieu", but plain "Zoé Petit".
 */
const Players = ({ players, withPosition, actions }: PlayersProps) => (
  <EventRows>
    {players.map((player, index) => (
      <EventRow key={player.uid} isFirst={index === 0}>
        <KorvelText style={styles.name}>
          {[player.display_name, withPosition && player.position_label].filter(Boolean).join(' · ')}
        </KorvelText>
        {actions(player)}
      </EventRow>
    ))}
  </EventRows>
);

/**
 * With a basis of 20% plus the gaps, at most four formations fit on a row, and flexGrow stretches
 * them to fill it. The name takes the width its chips leave.
 */
const styles = StyleSheet.create({
  formations: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  formation: { flexGrow: 1, flexBasis: '20%', paddingHorizontal: 0 },
  name: { flex: 1 },
});

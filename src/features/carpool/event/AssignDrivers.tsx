/*
 * Lets the staff choose an event's drivers from a list of its people. AssignDrivers holds whether
 * the list is open and what the user has ticked or unticked, and derives the current choice from
 * that and the event's slots at each render. People loads the candidates, shows them as checkboxes
 * and reports each tap through togglePick. Saving hands the whole choice, with names, to
 * carpool.saveDrivers, and `close` goes along as its callback.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { readPeople } from '@/core/accounts/usersService';
import type { TeamEvent } from '@/core/records/teamEvent';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { choiceTraits } from '@/design/choiceTraits';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { carpoolSlotForDriver } from '@/services/carpool/eventCarpoolRules';
import type { EventCarpool } from './useEventCarpool';

interface Props {
  event: TeamEvent;
  viewerUid: string;
  carpool: EventCarpool;
}

/** Minors don't drive. */
const readDrivers = async (uids: string) =>
  (await readPeople(uids.split(' ').filter(Boolean))).filter(({ is_minor }) => !is_minor);

/** The staff's own choice of who drives. */
export function AssignDrivers({ event, viewerUid, carpool }: Props) {
  const [isOpen, setOpen] = useState(false);
  // Only what the user has changed, so that a driver who comes or goes meanwhile stays right.
  const [changed, setChanged] = useState<ReadonlyMap<string, boolean>>(new Map());
  const drivers = (event.carpool_slots ?? []).map(({ driver_uid }) => driver_uid);
  // Current drivers stay unless unticked, then come the ticked people who have no slot yet. With
  // slots A and B and the changes A=false and C=true, the choice is B, C. If C gets a slot
  // meanwhile, the first part includes C and the second leaves C out, so no driver appears twice.
  const picked = [
    ...drivers.filter(uid => changed.get(uid) !== false),
    ...[...changed].filter(([uid, isPicked]) => isPicked && !drivers.includes(uid)).map(([uid]) => uid),
  ];
  const togglePick = (uid: string) =>
    setChanged(before => {
      // The earlier entry is removed first so that the new one goes to the end, which makes new
      // drivers follow the order of the latest taps. The stored value is the opposite of what the
      // list shows now, whether that came from a slot or from a tap.
      const others = [...before].filter(([other]) => other !== uid);
      return new Map([...others, [uid, !picked.includes(uid)]]);
    });
  // Dropping the changes makes the choice follow the event's slots again, so that later slot
  // updates aren't overruled by old ticks.
  function close() {
    setOpen(false);
    setChanged(new Map());
  }

  return (
    <View style={styles.box}>
      <KorvelText variant="section" accessibilityRole="header">
        Staff. Assignation rapide
      </KorvelText>
      {isOpen ? (
        <People
          {...{ event, viewerUid, carpool, picked, togglePick }}
          onCancel={() => setOpen(false)}
          onSaved={close}
        />
      ) : (
        <KorvelButton
          variant="secondary"
          label={drivers.length > 0 ? 'Modifier les chauffeurs assignés' : 'Assigner des chauffeurs'}
          onPress={() => setOpen(true)}
        />
      )}
    </View>
  );
}

interface PeopleProps extends Props {
  picked: string[];
  togglePick: (uid: string) => void;
  onCancel: () => void;
  onSaved: () => void;
}

function People({ event, viewerUid, carpool, picked, togglePick, onCancel, onSaved }: PeopleProps) {
  // The organizer and the viewer may be among the invitees too; the Set keeps each uid once, as it
  // also serves as the row's key.
  const uids = [...new Set([...event.invitee_uids, event.organizer_uid, viewerUid])];
  // The uids travel as one string, which compares by value, where an array built at each render
  // would be a new object every time. readDrivers splits it at the spaces, so a uid can't contain
  // one.
  const people = useLatest(readDrivers, uids.join(' '));
  const found = loadedValue(people);
  // A chosen driver may be absent from the loaded list, for instance one who isn't invited. The
  // name then comes from their slot, or failing that from the first 8 characters of the uid. Empty
  // names fall through as well.
  const nameOf = (uid: string) =>
    found?.find(person => person.uid === uid)?.display_name ||
    carpoolSlotForDriver(event, uid)?.driver_name ||
    uid.slice(0, 8);
  return (
    <>
      <KorvelText variant="caption">Sélectionnez les conducteurs</KorvelText>
      <ReadFailedBanner error={loadError(people)} onRetry={people.reload} />
      <ScrollView nestedScrollEnabled style={styles.people}>
        {people.status === 'loading' && <KorvelText muted>…</KorvelText>}
        {found?.map(({ uid, display_name }) => {
          const isPicked = picked.includes(uid);
          return (
            <PressableSpring
              key={uid}
              {...choiceTraits('checkbox', isPicked, () => togglePick(uid))}
              accessibilityLabel={display_name}
              haptic
              style={styles.person}
            >
              <KorvelText style={styles.name}>{display_name}</KorvelText>
              {isPicked && <KorvelText accent>✓</KorvelText>}
            </PressableSpring>
          );
        })}
      </ScrollView>
      <View style={styles.buttons}>
        <KorvelButton size="sm" variant="secondary" label="Annuler" onPress={onCancel} style={styles.button} />
        <KorvelButton
          size="sm"
          label="Valider"
          loading={carpool.isBusy}
          disabled={!found}
          onPress={() =>
            void carpool.saveDrivers(
              picked.map(uid => ({ uid, name: nameOf(uid) })),
              onSaved,
            )
          }
          style={styles.button}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  box: { gap: spacing.sm, marginTop: spacing.md },
  people: { maxHeight: 160 },
  person: { flexDirection: 'row', alignItems: 'center', minHeight: TOUCH_TARGET, paddingHorizontal: spacing.sm },
  name: { flex: 1 },
  buttons: { flexDirection: 'row', gap: spacing.sm },
  button: { flexGrow: 1, flexBasis: '40%' },
});

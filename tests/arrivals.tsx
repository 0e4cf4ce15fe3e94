/** The whole application, opened by an account whose links can lead anywhere. */
import { render, screen } from '@testing-library/react-native';
import { App } from '@/app/App';
import { PRODUCT_LINE_STORAGE_KEY } from '@/core/session/storedLine';
import { inClub, storeClub } from './clubs';
import { storeEvent } from './events';
import { childOf } from './families';
import type { Kit, Person } from './kit';
import type { Role } from './people';
import { KNOWN_PLAYER } from './player';

/** A heading, or the chapter that is open. */
export type Place = ['header' | 'tab', string | RegExp];

export async function arriveAt([role, name]: Place): Promise<void> {
  const open = role === 'tab' ? { selected: true } : {};
  await screen.findAllByRole(role, { name, ...open });
}

/**
 * A member and the owner of the club "lyon", with an event called "match" and a conversation called "thread". A parent
 * has a child who is invited too.
 */
export async function openAs(kit: Kit, role: Role): Promise<Person> {
  const profile = { ...(role === 'player' && KNOWN_PLAYER), club_id: 'lyon' };
  const person = await kit.signIn(role, { ...inClub('lyon'), profile });
  const { uid } = person;
  const invitee_uids = [uid];
  if (role === 'parent') invitee_uids.push((await kit.person('player', childOf(person))).uid);
  storeClub(kit, 'lyon', { owner_uid: uid });
  storeEvent(kit, 'match', { organizer_uid: uid, event_type: 'friendly', invitee_uids });
  kit.backend.records.set('message_threads/thread', {
    participant_ids: [uid, 'other'],
    participant_names: { other: 'Léa' },
    last_message: '',
    unread_by: [],
    updated_at: new Date(),
  });
  kit.store.texts.set(PRODUCT_LINE_STORAGE_KEY, String(kit.backend.records.get(`users/${uid}`)?.product_line));
  render(<App />);
  return person;
}

/*
 * Plays a minor's taps on contacts against stored settings, then puts a guardian on record between
 * two taps. Later taps must keep the entries stored meanwhile and can no longer approve.
 */
import { childOf, contact, storedUser, storeSettings } from '@tests/families';
import { startKit } from '@tests/kit';
import { minorCommands } from './minorCommands';

const kit = startKit();

test('a minor’s tap changes one contact; with a guardian on record it approves nobody', async () => {
  const child = await kit.signIn('player', childOf({ email: '' }));
  const contacts = () => storedUser(kit, child).parental_settings?.approved_contacts;
  const [coach, friend, uncle] = [{ uid: 'coach' }, { uid: 'friend' }, { uid: 'uncle' }];
  await minorCommands.setOwnContact(child.uid, contact(coach));
  // What a guardian's phone has stored meanwhile stays.
  storeSettings(kit, child, { approved_contacts: [contact(coach), contact(friend)], guardian_email: 'p@korvel.test' });

  await minorCommands.setOwnContact(child.uid, contact(uncle));
  expect(contacts()).toEqual([contact(coach), contact(friend), contact(uncle, false)]);
  // Withdrawing an approval needs no guardian, but restoring it does: `coach` goes to false, and
  // the second tap leaves it there.
  await minorCommands.setOwnContact(child.uid, contact(coach, false));
  await minorCommands.setOwnContact(child.uid, contact(coach));
  expect(contacts()).toEqual([contact(coach, false), contact(friend), contact(uncle, false)]);
});

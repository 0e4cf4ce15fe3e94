/*
 * Runs the minor's screen against a test kit with a signed-in child, and checks both what is shown
 * and what ends up stored. The tests press real controls, answer the dialogs through the kit and
 * then read the child's settings back.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { childOf, contact, storedUser } from '@tests/families';
import { startKit } from '@tests/kit';
import { button, press, showInSession } from '@tests/session';
import type { PlainRecord } from '../../../../backend/server/documents/records.ts';
import { ParentalControlScreen } from './ParentalControlScreen';

const kit = startKit();
/**
 * Answering a dialog resumes the code that awaits it, so it runs inside act to let React apply the
 * updates that follow.
 */
const answer = (label: string) => act(async () => kit.dialogs.press(label));

/**
 * Returns a function and not the settings, so that each call reads the record as it is stored at
 * that moment.
 */
async function show(guardian: string, over: PlainRecord) {
  const child = await kit.signIn('player', childOf({ email: guardian }, over));
  await showInSession(<ParentalControlScreen />);
  return () => storedUser(kit, child).parental_settings;
}

test('a child’s tap cuts nobody off, and a refusal isn’t shown as waiting', async () => {
  const [mother, stranger] = [contact({ uid: 'mother' }), contact({ uid: 'stranger' }, false)];
  const approved_contacts = [
    { ...mother, name: 'Anne' },
    { ...stranger, name: 'Inconnu', blocked: true },
  ];
  // With a guardian recorded, an approved contact can still be removed, but only after the
  // question: "Annuler" must leave the whole list unchanged, "Retirer" withdraws the approval.
  const settings = await show('parent@korvel.test', { approved_contacts });
  expect(button('Inconnu, Refusé')).toBeDisabled();
  await press('Anne, Approuvé');
  await answer('Annuler');
  expect(settings()?.approved_contacts).toEqual(approved_contacts);
  await press('Anne, Approuvé');
  await answer('Retirer');
  await waitFor(() => expect(settings()?.approved_contacts?.[0]).toMatchObject({ name: 'Anne', approved: false }));
});

test('a child limits their time on a Saturday after a question, and from Monday on', async () => {
  // 7 March 2026 is a Saturday, so the following Monday is the 9th, the date expected both in the
  // question and in earlier_limits.until.
  kit.setTime('2026-03-07T17:00');
  const settings = await show('', { screen_time_enabled: false });
  fireEvent.press(screen.getByRole('switch', { name: 'Limite de temps d’écran' }));
  await waitFor(() => expect(kit.dialogs.shown).toHaveLength(1));
  expect(kit.dialogs.shown[0]?.message).toMatch(/à partir de lundi 9 mars.*personne ne pourra le rouvrir/);
  await answer('Limiter');
  await waitFor(() =>
    expect(settings()).toMatchObject({ screen_time_enabled: true, earlier_limits: { until: '2026-03-09' } }),
  );
});

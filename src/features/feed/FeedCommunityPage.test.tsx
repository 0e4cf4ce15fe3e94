/*
 * Runs the feed tab against the kit's backend. Each test stores a question for the current week,
 * signs somebody in, shows the screen and works it through its visible labels. The question has to
 * be stored before the screen is shown, as the screen reads it from there.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { startKit } from '@tests/kit';
import { press, showInSession } from '@tests/session';
import { getIsoWeekKey } from '@/services/feed/weeklyQuestionRules';
import { FeedTabScreen } from './FeedTabScreen';

const kit = startKit();
// Puts console.warn back after the tests that silence it.
afterEach(() => jest.restoreAllMocks());

const QUESTION = 'Votre plus belle remontée ?';
/**
 * A function, so the week is worked out when a test asks for it and not when the module loads.
 */
const place = () => `weekly_questions/${getIsoWeekKey()}`;
const ask = () => kit.backend.records.set(place(), { question: QUESTION, active: true, created_at: new Date() });

// The question leaves the screen because a sent answer moves the rail to the answers, where the
// banner isn't drawn.
test('a supporter answers in the tribune, which then shows the answers', async () => {
  ask();
  const { uid } = await kit.signIn('supporter', { display_name: 'Michel' });
  await showInSession(<FeedTabScreen />);
  fireEvent.changeText(await screen.findByLabelText('Ta réponse'), ' Contre Rochebrune ');
  await press('Publier');
  await screen.findByText('Contre Rochebrune');
  expect(screen.getByText('Répondu')).toBeTruthy();
  expect(screen.queryByText(QUESTION)).toBeNull();
  expect(kit.backend.records.get(`${place()}/responses/${uid}`)).toMatchObject({ author_role: 'supporter' });
});

// The failure is set up only after the text is typed, so it is the sending that meets it and not
// the first read.
test('a refused answer says so and stays in the field', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  ask();
  await kit.signIn('player', { profile: { age: 30 } });
  await showInSession(<FeedTabScreen />);
  fireEvent.changeText(await screen.findByLabelText('Ta réponse'), 'Contre Rochebrune');
  kit.failWrite(place());
  await press('Publier');
  await waitFor(() => expect(kit.dialogs.shown.at(-1)).toMatchObject({ title: 'Erreur' }));
  expect(screen.getByLabelText('Ta réponse').props.value).toBe('Contre Rochebrune');
});

// An answer that couldn't be read is unknown, not absent. Neither the form nor the text for a week
// without a question may show then, only the way to try again.
test('whoever’s answer can’t be read isn’t asked again', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  ask();
  await kit.signIn('player', { profile: { age: 30 } });
  kit.refuseQuery(`${place()}/responses`, 'PERMISSION_DENIED');
  await showInSession(<FeedTabScreen />);
  await screen.findByRole('button', { name: 'Réessayer' });
  expect(screen.queryByLabelText('Ta réponse')).toBeNull();
  expect(screen.queryByText('Pas encore de question cette semaine')).toBeNull();
});

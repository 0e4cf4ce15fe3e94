/*
 * Renders the line-up screen in a signed-in session and compares what the coach sees with the
 * line-up stored in the event. One match, stored by storeMatch before the screen opens, is the
 * starting point of the four tests. They then press the chips, change the record behind the
 * screen's back or cut its access, and read the stored line-up or the displayed text to see what
 * survived. A failure set with failWrite or goOffline lasts until repair or goOnline is called, so
 * the order of those calls is part of each scenario.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { inClub } from '@tests/clubs';
import { storeEvent } from '@tests/events';
import { startKit } from '@tests/kit';
import { press, showInSession, told } from '@tests/session';
import { View } from 'react-native';
import { CoachThemeProvider } from '@/kits/coach/look/CoachThemeProvider';
import { EventLineupScreen } from './EventLineupScreen';

const kit = startKit();

/** Zoé was chosen and has said no since; Léa and Inès come, Eva comes late. */
async function storeMatch() {
  const coach = await kit.signIn('coach', inClub('lyon'));
  const player = async (display_name: string) =>
    (await kit.person('player', { display_name, profile: { position: 'Milieu' } })).uid;
  const [lea, ines, eva] = [await player('Léa Roy'), await player('Inès Caron'), await player('Eva Blanc')];
  // "gone" has said yes but has no person stored, so the roster has to cope with an invitee whose
  // name can't be found.
  const rsvps = { zoe: 'no', [lea]: 'yes', [ines]: 'yes', [eva]: 'late_under_10', gone: 'yes' };
  const lineup = { formation: '2-3-1', slots: [{ uid: 'zoe', display_name: 'Zoé Petit', role: 'starter' }] };
  storeEvent(kit, 'e', { organizer_uid: coach.uid, invitee_uids: Object.keys(rsvps), rsvps, lineup });
  return { lea, ines };
}

test('what is arranged outlives a change of the event and a failure, and is saved starters first', async () => {
  const { lea, ines } = await storeMatch();
  const onBack = jest.fn();
  await showInSession(<EventLineupScreen eventId="e" onBack={onBack} />);
  await screen.findByText('Vue tactique · 2-3-1');
  // The two chips belong to Léa and Inès. Eva's late answer and the unknown "gone" don't make them
  // available, and Zoé is still a starter, whose chip reads "Retirer".
  expect(screen.getAllByText('Titu')).toHaveLength(2);

  await press('Léa Roy : Remp');
  await press('Inès Caron : Titu');
  // Taking Zoé out and putting her back moves her behind Inès among the starters. It also shows
  // that her "no" doesn't bar her once she was in the stored line-up.
  await press('Zoé Petit : Retirer');
  await press('Zoé Petit : Titu');
  await press('4-4-2');
  // Another field of the event changes while the draft is unsaved; the draft must stay, and no
  // conflict may be announced because the line-up itself is the same.
  kit.backend.records.update('team_events/e', { city: 'Bron' });
  kit.failWrite('team_events');
  await press('Enregistrer la compo');
  await told('Erreur', 'Accès refusé aux données. Réessayez ou contactez le support.');
  expect(onBack).not.toHaveBeenCalled();

  kit.repair();
  await press('Enregistrer la compo');
  await told('Composition enregistrée', 'Visible par les convoqués présents.');
  expect(onBack).toHaveBeenCalledTimes(1);
  // Léa was moved first yet comes last, since substitutes follow the starters. Zoé keeps her
  // stored slot without a position label, while the two others get theirs from their profiles.
  expect(kit.backend.records.get('team_events/e')?.lineup).toEqual({
    formation: '4-4-2',
    slots: [
      { uid: ines, display_name: 'Inès Caron', role: 'starter', position_label: 'Milieu' },
      { uid: 'zoe', display_name: 'Zoé Petit', role: 'starter' },
      { uid: lea, display_name: 'Léa Roy', role: 'sub', position_label: 'Milieu' },
    ],
  });
});

test('a colleague’s newer line-up is loaded, or replaced by choice', async () => {
  await storeMatch();
  const stored = () => kit.backend.records.get('team_events/e')?.lineup;
  await showInSession(<EventLineupScreen eventId="e" onBack={() => {}} />);
  const saveOver = async (formation: string, answer: string) => {
    kit.backend.records.update('team_events/e', { lineup: { formation, slots: [] } });
    await press('Enregistrer la compo');
    await told(
      'Modifié entre-temps',
      'Un collègue a enregistré une autre version pendant que vous prépariez la vôtre.',
    );
    await act(async () => kit.dialogs.press(answer));
    // Clears the answered dialog so that the second call has to see a conflict of its own.
    kit.dialogs.reset();
  };
  await screen.findByText('Titulaires (1)');
  await saveOver('5-4-1', 'Charger la sienne');
  await screen.findByText('Titulaires (0)');
  expect(stored()).toEqual({ formation: '5-4-1', slots: [] });
  await press('4-4-2');
  await saveOver('3-5-2', 'Garder la mienne');
  await waitFor(() => expect(stored()).toEqual({ formation: '4-4-2', slots: [] }));
});

test('nothing can be saved over a line-up that wasn’t read', async () => {
  await storeMatch();
  // The session starts online with an empty view, so the first read the screen makes is the one
  // without a network.
  await showInSession(<View />);
  await act(() => kit.goOffline());
  screen.rerender(<EventLineupScreen eventId="e" onBack={() => {}} />);
  await screen.findByText('Erreur');
  expect(screen.queryByText('Enregistrer la compo')).toBeNull();
  await act(() => kit.goOnline());
  await press('Réessayer');
  await screen.findByText('Titulaires (1)');
});

test('the coach’s shell draws the coach’s pitch, with its bench numbered from 12', async () => {
  await storeMatch();
  await showInSession(
    <CoachThemeProvider>
      <EventLineupScreen eventId="e" onBack={() => {}} />
    </CoachThemeProvider>,
  );
  // Léa becomes the first substitute, which is why 12 is the number looked for below.
  await press('Léa Roy : Remp');
  for (const text of ['Composition publiée · 2-3-1', 'Z. Petit', '12', 'L. Roy'])
    expect(screen.getByText(text)).toBeTruthy();
});

/*
 * Drives the chat screen with signed-in people and stored records, and checks sending, failure,
 * locking and the change to another conversation. A test first lets a coach and a child meet,
 * which creates their thread, then opens the screen as the coach. Results are read from the screen
 * and, for messages that must be stored, from the kit's records too.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { childOf, contact, storedUser } from '@tests/families';
import { type Person, startKit } from '@tests/kit';
import { button, press, showInSession, told } from '@tests/session';
import { messagesService } from '@/services/messages/messagesService';
import { threadIdFor } from '@/services/messages/threadIds';
import { ChatScreen } from './ChatScreen';

const kit = startKit();
// Puts back console.warn, which one test silences.
afterEach(() => jest.restoreAllMocks());

/**
 * Looked up again at each call, since the field is a new element after an unmount or a change of
 * thread.
 */
const composer = () => screen.getByLabelText('Écrire un message…');
const type = (text: string) => fireEvent.changeText(composer(), text);

/** A verified coach and a child who approves them, or doesn't. */
async function meet(isApproved = true) {
  const coach = await kit.signIn('coach', { is_verified: true, display_name: 'Olivier' });
  const child = await kit.phone('player', childOf({ email: 'p@korvel.test' }, { approved_contacts: [contact(coach)] }));
  const threadId = await messagesService.getOrCreateThread(coach.uid, 'Olivier', child.uid, 'Léa');
  // The approval is withdrawn only after the thread exists, so there is still a conversation to
  // open as a contact who isn't approved.
  if (!isApproved)
    kit.changeAccount(child.uid, {
      parental_settings: storedUser(kit, child).parental_settings && {
        ...(childOf({ email: 'p@korvel.test' }).parental_settings as object),
        approved_contacts: [],
      },
    });
  return { coach, child, threadId };
}

const open = (me: Person, threadId: string, initialDraft?: string) =>
  showInSession(
    <ChatScreen
      threadId={threadId}
      otherName="Léa"
      currentUid={me.uid}
      currentUser={storedUser(kit, me)}
      initialDraft={initialDraft}
      onBack={jest.fn()}
    />,
  );

test('a message shows at once, reaches the other live, and an answer is marked as read', async () => {
  const { coach, child, threadId } = await meet();
  await open(coach, threadId);
  await screen.findByText('Démarrer la conversation');
  await screen.findByText('Parfait, à très vite');
  // The spaces around the text show that it is trimmed before it is displayed and stored.
  type('  Rendez-vous à 18 h ');
  fireEvent.press(button('Envoyer'));
  await screen.findByText('Rendez-vous à 18 h');
  expect(composer().props.value).toBe('');
  await waitFor(() => expect(kit.storedIn('messages')).toMatchObject([{ body: 'Rendez-vous à 18 h' }]));

  await child.run(() => messagesService.sendMessage(threadId, child.uid, coach.uid, 'J’y serai'));
  await screen.findByText('J’y serai');
  // Only the child is left as unread, because the coach's open screen has marked the answer as
  // read.
  await waitFor(() => expect(kit.backend.records.get(`message_threads/${threadId}`)?.unread_by).toEqual([child.uid]));
  // The outgoing copy must go once the stored message is in the list, or the text would stand
  // there twice.
  expect(screen.getAllByText('Rendez-vous à 18 h')).toHaveLength(1);
});

test('a message that fails comes back into the composer, and outlasts the screen', async () => {
  const { coach, threadId } = await meet();
  jest.spyOn(console, 'warn').mockImplementation();
  await open(coach, threadId);
  await screen.findByText('Démarrer la conversation');
  kit.failWrite('messages');
  type('Tu viens ?');
  await press('Envoyer');
  // Typed while the first message is still on its way, so the failure has to keep both texts: the
  // failed one first, then the newer one on its own line.
  type('Réponds vite');
  await told("Impossible d'envoyer", expect.any(String) as unknown as string);
  expect(composer().props.value).toBe('Tu viens ?\nRéponds vite');
  // A new mount finds the same text, which proves that the draft lives outside the component.
  screen.unmount();
  await open(coach, threadId);
  expect(composer().props.value).toBe('Tu viens ?\nRéponds vite');
});

test('a prepared message that fails comes back too, whatever was sent before it', async () => {
  const { coach, threadId } = await meet();
  await open(coach, threadId);
  await screen.findByText('Démarrer la conversation');
  type('Bonjour');
  await press('Envoyer');
  await waitFor(() => expect(kit.storedIn('messages')).toHaveLength(1));
  screen.unmount();

  // The thread already has a sent message, and the screen now starts with a prepared text. The
  // earlier send must not make this text get lost when its own send fails.
  await open(coach, threadId, 'Un modèle');
  await screen.findByText('Bonjour');
  kit.failWrite('messages');
  await press('Envoyer');
  await told("Impossible d'envoyer", expect.any(String) as unknown as string);
  expect(composer().props.value).toBe('Un modèle');
});

test('a coach whom the child’s guardian hasn’t approved reads why the composer is locked', async () => {
  const { coach, threadId } = await meet(false);
  await open(coach, threadId);
  await screen.findByText('Ce compte mineur n’accepte les messages que des contacts approuvés par le tuteur.');
  expect(composer().props.editable).toBe(false);
  // Quick replies are withheld as well, since the reason that locks the composer also empties
  // their list.
  expect(screen.queryByText('Parfait, à très vite')).toBeNull();
});

test('another conversation starts with its own recipient and draft', async () => {
  const { coach, threadId } = await meet();
  await open(coach, threadId);
  type('Pour Léa');
  const other = await kit.person('supporter', { display_name: 'Michel' });
  // Rendered again without an unmount, so it is the key on the thread's id that gives the composer
  // a fresh start.
  screen.rerender(
    <ChatScreen
      threadId={threadIdFor(coach.uid, other.uid)}
      otherName="Michel"
      currentUid={coach.uid}
      currentUser={storedUser(kit, coach)}
      onBack={jest.fn()}
    />,
  );
  expect(composer().props.value).toBe('');
  await screen.findByText('Merci Michel !');
  // Lets pending updates finish inside act before the test ends.
  await act(async () => undefined);
});

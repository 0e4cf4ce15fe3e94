/*
 * Runs the ledger panel in a signed-in club session against the test kit's store, from the press
 * that opens the form to what is stored or shown. The tests cover saving dues from a player's row,
 * a refused write, the withdrawal of an entry and a ledger that can't be read. Players are added
 * first, then `open` stores the club, signs in and shows the panel.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { inClub, storeClub, storeMembership } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { press, showInSession, told } from '@tests/session';
import { ClubFinanceLedgerPanel } from './ClubFinanceLedgerPanel';

const kit = startKit();

/**
 * Replaces the whole text of the field; it doesn't add to it.
 */
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const stored = () => kit.storedIn('club_finance_entries');

/**
 * Stores a person and an active membership under one uid, which is what the `member_uid` of a
 * stored entry is compared with.
 */
async function addPlayer(display_name: string): Promise<string> {
  const { uid } = await kit.person('player', { display_name, ...inClub('lyon') });
  storeMembership(kit, uid, 'lyon', uid, { status: 'active', player_name: display_name });
  return uid;
}

async function open(): Promise<void> {
  storeClub(kit, 'lyon');
  await kit.signIn('club', inClub('lyon'));
  await showInSession(<ClubFinanceLedgerPanel clubId="lyon" />);
}

test('dues noted from a player’s row are that player’s, not a namesake’s, and are stored once', async () => {
  // Two players with the same name, so the name alone can't say whose dues they are.
  const uids = [await addPlayer('Ana Diallo'), await addPlayer('Ana Diallo')];
  await open();
  // The number of players still without dues at the start of each round: the first save must take
  // one of the two rows away.
  for (const withoutDues of [2, 1]) {
    const rows = await waitFor(() => {
      const found = screen.getAllByRole('button', { name: /^Ana Diallo/ });
      expect(found).toHaveLength(withoutDues);
      return found;
    });
    if (rows[0]) fireEvent.press(rows[0]);
    // The space at the end must not detach the player whose row was pressed.
    type('Adhérent (nom)', 'Ana Diallo ');
    // French notation, with a space for thousands and a comma for decimals: 1250.5 once stored.
    type('Montant (€)', '1 250,5');
    const save = screen.getByRole('button', { name: 'Enregistrer' });
    fireEvent.press(save);
    // The second press comes before the first save has been awaited. Two rounds must leave two
    // entries, not four.
    fireEvent.press(save);
    await told('Enregistré', 'Cotisation ajoutée aux comptes.');
    kit.dialogs.reset();
  }
  expect(stored().map(({ amount_eur }) => amount_eur)).toEqual([1250.5, 1250.5]);
  expect(stored().map(({ member_uid }) => member_uid)).toEqual(expect.arrayContaining(uids));
});

test('a refused entry keeps what was typed, and the next one starts afresh', async () => {
  await open();
  await press('Recette');
  // Saved with nothing typed, which brings up the error on the amount.
  await press('Enregistrer');
  await screen.findByText('Saisissez un montant positif.');
  await press('Annuler');
  await press('Dépense');
  expect(screen.queryByText('Saisissez un montant positif.')).toBeNull();
  type('Libellé', 'Arbitre');
  type('Montant (€)', '12,5');
  // From here the write itself is refused, so the form must stay open with its texts.
  kit.failWrite('club_finance_entries');
  await press('Enregistrer');
  await told('Erreur', 'Accès refusé aux données. Réessayez ou contactez le support.');
  expect(screen.getByLabelText('Libellé').props.value).toBe('Arbitre');
  kit.dialogs.reset();
  await press('Annuler');
  await told('Abandonner la saisie ?', 'Ce que vous avez écrit n’est pas enregistré.');
  await act(async () => kit.dialogs.press('Abandonner'));
  expect(screen.queryByLabelText('Libellé')).toBeNull();
});

test('a withdrawn entry leaves the list and the balance', async () => {
  await open();
  await press('Recette');
  type('Libellé', 'Buvette');
  type('Montant (€)', '80');
  await press('Enregistrer');
  await press(/^Buvette/);
  await told('Supprimer cette écriture ?', 'Buvette · 80\u00A0€');
  kit.dialogs.press('Supprimer');
  await screen.findByText('Aucune écriture pour l’instant');
  // The balance is back at zero along with two other figures. The amount and the sign are joined
  // by a no-break space.
  expect(screen.getAllByText('0\u00A0€')).toHaveLength(3);
});

test('a ledger that can’t be read is not an empty one', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  kit.refuseQuery('club_finance_entries', 'PERMISSION_DENIED');
  await open();
  await screen.findByRole('button', { name: 'Réessayer' });
  // Neither an amount nor the message for an empty ledger may appear, since both would pass a
  // failed read off as a result.
  expect(screen.queryByText(/€|Aucune écriture/)).toBeNull();
  kit.repair();
  await press('Réessayer');
  await screen.findByText('Aucune écriture pour l’instant');
});

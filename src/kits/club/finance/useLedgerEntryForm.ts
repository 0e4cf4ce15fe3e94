/*
 * Holds the form for a ledger entry: its texts, the player whom a payment is linked to, the
 * problems of its fields and the saving. While it is open for dues, the payer's name, once
 * debounced, drives a search among the club's players, and what is found is matched against the
 * text. Saving checks the fields, settles the player, creates the entry, closes the form and hands
 * the entry to the caller, in this order.
 */
import { useState } from 'react';
import { findPeopleByName } from '@/core/accounts/findPeopleByName';
import { parseAmount } from '@/core/parse';
import { showDone } from '@/core/passingNotice';
import { CLUB_FINANCE_TYPE_LABELS, type ClubFinanceEntry, type ClubFinanceType } from '@/core/records/clubFinance';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useCommand } from '@/core/useCommand';
import { useDebounced } from '@/core/useDebounced';
import { loadedValue, useLatest } from '@/core/useLatest';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { showMessage } from '@/platform/dialog';
import type { ClubFinance } from '@/services/finance/useClubFinance';
import { defaultCotisationLabel, type LedgerPlayer, matchMemberFromName } from './cotisationCoverage';
import {
  entryProblems,
  type LedgerEntryRules,
  type LedgerEntryTexts,
  labelOf,
  parseFinanceDateInput,
  todayFinanceDateInput,
} from './ledgerEntry';

const MOST_FOUND = 10;

/**
 * Called at each opening rather than kept as a constant, so that the date is that of the day.
 */
const textsFor = (type: ClubFinanceType): LedgerEntryTexts => ({
  type,
  label: '',
  amount: '',
  category: 'Licence',
  date: todayFinanceDateInput(),
  payer: '',
});

/** The club's players whose names begin like this. */
const findPayers = async (clubId: string | undefined, name: string): Promise<LedgerPlayer[]> =>
  clubId ? findPeopleByName(name, { role: 'player', clubId, max: MOST_FOUND }) : [];

interface Options {
  /**
   * Without a club nobody is searched for, and saving only shows the message from the rules.
   */
  clubId: string | undefined;
  create: ClubFinance['create'];
  rules: LedgerEntryRules;
  onSaved: (entry: ClubFinanceEntry) => void;
}

/** The form in which the club and its president note an entry. It starts afresh at each opening. */
export function useLedgerEntryForm({ clubId, create, rules, onSaved }: Options) {
  const author = useSessionProfile();
  const [isOpen, setOpen] = useState(false);
  const [texts, setTexts] = useState(() => textsFor('cotisation'));
  /** Set when the form was opened from a player's row: a namesake must not get the payment, also when a keyboard adds a space. */
  const [chosen, setChosen] = useState<LedgerPlayer>();
  const errors = useFieldErrors(entryProblems(texts, rules));
  const { run, isBusy } = useCommand();

  // Builds on the state before it, so that two changes in the same event don't overwrite each
  // other.
  const change = (changes: Partial<LedgerEntryTexts>) => setTexts(before => ({ ...before, ...changes }));
  // Only such entries get a player; for the others member_uid is stored as null.
  const isLinked = rules.namesDues && texts.type === 'cotisation';
  const typed = useDebounced(texts.payer.trim());
  // While the form is closed or links nobody, the club id is undefined, for which findPayers gives
  // an empty list.
  const found = useLatest(findPayers, isOpen && isLinked ? clubId : undefined, typed);
  // Compares with the text as it is now, not the debounced one, so an older search can't link a
  // player whose name no longer fits. The chosen player stands first and so wins over others of
  // the same name.
  const payerAmong = (players: readonly LedgerPlayer[] = []) =>
    matchMemberFromName(texts.payer, chosen ? [chosen, ...players] : players);
  const payer = isLinked ? payerAmong(loadedValue(found)) : undefined;

  function open(type: ClubFinanceType = 'cotisation', player?: LedgerPlayer): void {
    const name = player?.display_name;
    // Without a player's name nothing is spread, and payer and label stay blank.
    setTexts({ ...textsFor(type), ...(name && { payer: name, label: defaultCotisationLabel(name) }) });
    // Also clears the player of an earlier opening when none is passed.
    setChosen(player);
    errors.forget();
    setOpen(true);
  }

  /** A label that the user wrote stays. */
  function setPayer(name: string): void {
    setTexts(before => {
      // A label made by the form follows the typing: in 2026, going from "Ma" to "Mar" turns
      // "Cotisation 2026 — Ma" into "Cotisation 2026 — Mar".
      const isOurs = !before.label.trim() || before.label.startsWith('Cotisation');
      return { ...before, payer: name, label: isOurs ? defaultCotisationLabel(name) : before.label };
    });
  }

  async function save(): Promise<void> {
    if (!clubId || !author) return showMessage('Club requis', rules.clubMissing);
    if (!errors.check()) return;
    const amount_eur = parseAmount(texts.amount);
    // entryProblems refuses the same amounts; here the check leaves a plain number for create.
    if (!amount_eur) return;
    return run('Enregistrement impossible.', async () => {
      // Whoever saves at once doesn't wait for the search.
      const member = isLinked ? (payer ?? payerAmong(await findPayers(clubId, texts.payer))) : undefined;
      // If this rejects, the steps below are skipped: the form stays open with its texts, and
      // onSaved isn't called.
      const entry = await create({
        type: texts.type,
        amount_eur,
        label: labelOf(texts, rules),
        category: texts.category,
        entry_date: parseFinanceDateInput(texts.date),
        created_by_uid: author.uid,
        created_by_name: author.display_name,
        member_uid: member?.uid ?? null,
        member_name: texts.payer.trim() || null,
      });
      setOpen(false);
      onSaved(entry);
      showDone('Enregistré', `${CLUB_FINANCE_TYPE_LABELS[texts.type]} ${rules.done}`);
    });
  }

  // Does nothing during a save. The save itself closes the form through setOpen, since it is still
  // busy at that point.
  const close = () => {
    if (!isBusy) setOpen(false);
  };
  return { isOpen, open, close, texts, change, setPayer, payer, errors, save, isSaving: isBusy };
}

export type LedgerEntryForm = ReturnType<typeof useLedgerEntryForm>;

/*
 * Shows a club's dues, totals, latest entries and funding goals, and lets the president add or
 * withdraw entries. Three reads share one club id: the finances, the goals and the newest entries.
 * The writes belong to the finance hook, but the entry list is a separate read, so this screen
 * reloads it after each successful one. Two rows open the same form object, which the dialog
 * beside the page displays; a press on an entry leads through a confirmation to its withdrawal.
 */
import { StyleSheet, View } from 'react-native';
import { CLUB_FINANCE_TYPE_LABELS, type ClubFinanceEntry, isClubFinanceExpenseType } from '@/core/records/clubFinance';
import { useCommand } from '@/core/useCommand';
import { loadedValue, useLatest } from '@/core/useLatest';
import { InlineList } from '@/design/list/InlineList';
import { formatCount } from '@/i18n/format';
import {
  clubFinanceHonestyNote,
  formatClubFinanceEntryDate,
  formatClubFinanceEur,
  summarizeCotisationFigures,
} from '@/kits/club/finance/financeDisplay';
import type { LedgerEntryRules } from '@/kits/club/finance/ledgerEntry';
import { useLedgerEntryForm } from '@/kits/club/finance/useLedgerEntryForm';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { PresidentActionRow } from '@/kits/president/components/PresidentActionRow';
import { PresidentSectionCard } from '@/kits/president/components/PresidentSectionCard';
import { PresidentText } from '@/kits/president/components/PresidentText';
import { PRESIDENT_TOKENS, presidentRadius, presidentSpace } from '@/kits/president/look/presidentTokens';
import { confirm } from '@/platform/dialog';
import { clubFinanceService } from '@/services/finance/clubFinanceService';
import { useClubFinance } from '@/services/finance/useClubFinance';
import { usePresidentShellNav } from '../PresidentShellNavProvider';
import { FundingGoals } from '../sections/FundingGoals';
import { PresidentSectionScreen } from '../sections/PresidentSectionScreen';
import { usePresidentFunding } from '../sections/usePresidentFunding';
import { PresidentEntryForm } from './PresidentEntryForm';

/**
 * Both the limit of the list's read and the number subtracted for the '+… autres' note. The two
 * must agree, or the note would miscount what is left out.
 */
const ENTRIES_SHOWN = 12;

const RULES: LedgerEntryRules = {
  namesDues: false,
  clubMissing: 'Compte dirigeant rattaché à un club requis.',
  labelMissing: 'Indiquez un libellé.',
  done: 'ajoutée.',
};

/**
 * Without a club id it resolves to an empty list and sends no request. Defined outside the
 * component, so `useLatest` gets the same function on each render.
 */
const listNewest = (clubId: string | undefined): Promise<ClubFinanceEntry[]> =>
  clubId ? clubFinanceService.listByClub(clubId, ENTRIES_SHOWN) : Promise.resolve([]);

const idOf = ({ id }: ClubFinanceEntry) => id;

/**
 * The direction is worded from the type, not from the sign of the amount: an expense type reads
 * 'sortie' before the amount and all others read 'entrée'. The parts come in the order type, date,
 * direction and amount.
 */
function hintOf({ type, entry_date, amount_eur }: ClubFinanceEntry): string {
  const direction = isClubFinanceExpenseType(type) ? 'sortie' : 'entrée';
  const amount = formatClubFinanceEur(amount_eur);
  return `${CLUB_FINANCE_TYPE_LABELS[type]} · ${formatClubFinanceEntryDate(entry_date)} · ${direction} ${amount}`;
}

/** The club's ledger for its president, who notes and withdraws entries here. */
export function PresidentFinanceScreen() {
  const nav = usePresidentShellNav();
  const { clubId } = useClubWorkspace();
  const finance = useClubFinance(clubId);
  const funding = usePresidentFunding(clubId);
  const newest = useLatest(listNewest, clubId);
  // Creating goes through the finance hook and not through the service directly, so the hook that
  // holds the totals takes part in the write. `onSaved` then brings the list, which that hook does
  // not hold, up to date.
  const form = useLedgerEntryForm({
    clubId,
    create: finance.create,
    rules: RULES,
    // `void` drops the promise, so the form does not wait for the list to be read again.
    onSaved: () => void newest.reload(),
  });
  const { run } = useCommand();
  // Opens the club area's finance page, where the complete ledger is, not a section of the
  // president's area.
  const openLedger = () => nav?.openClubDeepLink('finances');

  // Takes the whole entry because the confirmation shows its label, so that the president sees
  // which one is about to go, while the deletion needs its id.
  async function withdraw({ id, label }: ClubFinanceEntry): Promise<void> {
    const isSure = await confirm({
      title: 'Retirer cette écriture ?',
      message: label,
      confirm: 'Supprimer',
      destructive: true,
    });
    // A refusal ends here and nothing is sent. Otherwise `run` receives the entry's id as `row`
    // along with a message for a deletion that fails.
    if (isSure)
      await run({ row: id, fallback: 'Suppression impossible.' }, async () => {
        // Awaited before the list is read again: a reload sent at the same time could overtake the
        // deletion and bring the entry back on screen. If it throws, the reload is skipped and the
        // error goes to `run`.
        await finance.softDelete(id);
        // Not awaited, so the command ends with the deletion and not with the new list.
        void newest.reload();
      });
  }

  const { totals, seasonDues } = finance;
  const dues = seasonDues && summarizeCotisationFigures(seasonDues);
  // The empty default lets the code below test the length without a check. `funding.goals` itself
  // is still consulted for the live lines, because only it tells goals that were not read from a
  // club that has none.
  const goals = funding.goals ?? [];
  // With 30 entries this is 18, and the note reads '+18 autres'. With 12 or fewer it is 0 or less
  // and the note is hidden, as it is before the totals are read, when it is -12.
  const further = (totals?.count ?? 0) - ENTRIES_SHOWN;
  // An item is undefined as long as its read has not come in, and the filter removes it, so the
  // lines appear one by one. An empty array of goals is truthy and therefore gives the 'Aucun
  // objectif' line instead of dropping out.
  const liveLines = [
    totals &&
      `Recettes ${formatClubFinanceEur(totals.recettes_eur)} · Dépenses ${formatClubFinanceEur(totals.depenses_eur)} · Solde ${formatClubFinanceEur(totals.solde_eur)}`,
    dues?.label,
    funding.goals &&
      (goals.length > 0
        ? formatCount(goals.length, 'objectif de financement', 'objectifs de financement')
        : 'Aucun objectif de financement sponsor'),
  ].filter(line => line !== undefined);
  // Once there are totals, a later read no longer counts as loading, so a refresh leaves the lines
  // in place. Until then a single waiting line replaces them all, even if dues or goals have
  // already arrived. A finance read that ends without totals shows whatever lines there are.
  const isLoading = !totals && finance.loading;

  // The dialog stands beside the page, not inside its scrolled content. The dues row opens the
  // form with 'cotisation' as its argument, the ledger row with none. The goals card is left out
  // when there are no goals, as the live lines already say so.
  return (
    <>
      <PresidentSectionScreen
        eyebrow="Finances"
        title="Direction financière"
        subtitle="Les comptes du club. Les cotisations se saisissent à la main : Korvel ne prélève rien."
        liveLines={isLoading ? ['Chargement des comptes et des objectifs…'] : liveLines}
        reading={{
          error: finance.error ?? funding.error,
          // Repeats all three reads and returns their joint promise, so the caller can wait for
          // the slowest. The newest entries have to be included, since refreshing the finances
          // does not reload them.
          refresh: () => Promise.all([finance.refresh(), funding.refresh(), newest.reload()]),
        }}
        links={[
          { label: 'Finances Club', icon: 'stats-chart', clubNav: 'finances' },
          { label: 'Joueurs Club', icon: 'people', clubNav: 'players' },
          { label: 'Sponsoring Club', icon: 'gift', clubNav: 'sponsoring' },
        ]}
      >
        <PresidentSectionCard eyebrow="Cotisations" title="Qui a payé (enregistré)">
          {dues && (
            <PresidentText muted>
              {dues.count > 0
                ? dues.label
                : 'Aucune cotisation enregistrée. Ouvrez Finances Club pour encaisser un adhérent.'}
            </PresidentText>
          )}
          <PresidentText variant="caption" muted>
            {clubFinanceHonestyNote()}
          </PresidentText>
          <PresidentActionRow
            accent
            icon="people"
            label="Enregistrer une cotisation"
            hint="Elle paraît aussi dans Finances Club"
            onPress={() => form.open('cotisation')}
          />
          <PresidentActionRow
            icon="stats-chart"
            label="Ouvrir Finances Club"
            hint="Couverture adhérents · filtres cotisations"
            onPress={openLedger}
          />
        </PresidentSectionCard>
        <PresidentSectionCard eyebrow="Ledger" title="Cotisations & dépenses" index={1}>
          {totals && (
            <View style={styles.figures}>
              <Figure label="Recettes" euros={totals.recettes_eur} champagne />
              <Figure label="Dépenses" euros={totals.depenses_eur} />
              <Figure label="Solde" euros={totals.solde_eur} champagne />
            </View>
          )}
          <PresidentActionRow
            accent
            icon="add"
            label="Ajouter une écriture"
            hint="Cotisation, dépense ou recette"
            onPress={() => form.open()}
          />
          <InlineList
            source={newest}
            rows={loadedValue(newest)}
            keyOf={idOf}
            gap={0}
            renderRow={entry => (
              <PresidentActionRow
                label={entry.label}
                hint={hintOf(entry)}
                icon="stats-chart"
                onPress={() => void withdraw(entry)}
              />
            )}
            empty={<PresidentText muted>Aucune écriture pour l’instant.</PresidentText>}
          />
          {further > 0 && (
            <PresidentText variant="caption" muted>
              {`+${further} autres · ouvrir Finances Club pour la liste complète.`}
            </PresidentText>
          )}
        </PresidentSectionCard>
        {goals.length > 0 && (
          <PresidentSectionCard eyebrow="Objectifs" title="Financement club (sponsors)" index={2}>
            <FundingGoals goals={goals} icon="stats-chart" />
          </PresidentSectionCard>
        )}
      </PresidentSectionScreen>
      <PresidentEntryForm form={form} />
    </>
  );
}

/**
 * The label is held to one line but the amount has no limit, so a long amount wraps rather than
 * losing digits.
 */
const Figure = ({ label, euros, champagne }: { label: string; euros: number; champagne?: boolean }) => (
  <View style={styles.figure}>
    <PresidentText variant="caption" muted numberOfLines={1}>
      {label}
    </PresidentText>
    <PresidentText variant="h2" champagne={champagne} style={styles.bold}>
      {formatClubFinanceEur(euros)}
    </PresidentText>
  </View>
);

/**
 * The boxes start at the width of their content and share what is left of the row, so they need
 * not be equally wide.
 */
const styles = StyleSheet.create({
  // A long amount takes a line of its own: none is ever cut.
  figures: { flexDirection: 'row', flexWrap: 'wrap', gap: presidentSpace.sm },
  figure: {
    flexGrow: 1,
    padding: presidentSpace.md,
    borderRadius: presidentRadius.md,
    backgroundColor: PRESIDENT_TOKENS.ink,
  },
  bold: { fontWeight: '800' },
});

/*
 * Shows a club's ledger as a paged list and removes an entry from it after a confirmation. The
 * pages are read here, for the club and the filter, while the pane passed in owns the filter, the
 * newest entry, the form and the removal itself. A newly saved entry makes the pages reload; a
 * withdrawn one is only hidden from those already read.
 */
import { type ReactElement, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import type { ClubFinanceEntry } from '@/core/records/clubFinance';
import { useCommand } from '@/core/useCommand';
import { loadError, loadedValue } from '@/core/useLatest';
import { usePages } from '@/core/usePages';
import { confirm } from '@/platform/dialog';
import { clubFinanceService } from '@/services/finance/clubFinanceService';
import { ClubEmptyState } from '../components/ClubEmptyState';
import { ClubList } from '../components/ClubList';
import { clubSpace } from '../look/clubDesignSystem';
import { ClubFinanceLedgerRow } from './ClubFinanceLedgerRow';
import { buildClubFinanceLedgerRow, type ClubFinanceFilter, formatClubFinanceEur } from './financeDisplay';
import type { LedgerPane } from './useLedgerPane';

/** Few entries, so that what follows the list is within reach, and that a page arrives without holding up the scrolling. */
const PAGES = { size: 20, further: 10 };

/**
 * The filter 'all' is sent as no type. Declared outside the component, so that usePages gets the
 * same function at each render.
 */
const readEntries = (clubId: string, filter: ClubFinanceFilter) =>
  clubFinanceService.readPage(clubId, { type: filter === 'all' ? undefined : filter, ...PAGES });

const idOf = ({ id }: ClubFinanceEntry) => id;

interface Props {
  clubId: string;
  pane: Pick<LedgerPane, 'filter' | 'newest' | 'error' | 'refresh' | 'form' | 'withdraw'>;
  header: ReactElement;
  footer: ReactElement;
}

/** The entries, page by page. Apart from what stands around them, which needn't be rendered again for each page. */
export function LedgerEntries({ clubId, pane, header, footer }: Props) {
  const { filter, newest, form, withdraw } = pane;
  const pages = usePages(readEntries, clubId, filter);
  const { reload } = pages;
  // Starts as the entry that is newest at mount, so the effect's first run finds no difference and
  // doesn't load the pages a second time.
  const shownNewest = useRef(newest);
  // The effect also runs when only reload has changed. The ref tells that case from a new entry,
  // which alone calls for a reload.
  useEffect(() => {
    if (newest !== shownNewest.current) void reload();
    shownNewest.current = newest;
  }, [newest, reload]);

  /** Still in the pages that were read: the list from its start would take a reader of its tenth page back there. */
  const [withdrawn, setWithdrawn] = useState<ReadonlySet<string>>(() => new Set());
  const listed = loadedValue(pages);
  // Stays undefined until pages are there, which keeps "not loaded yet" apart from an empty
  // ledger.
  const entries = useMemo(() => listed?.filter(({ id }) => !withdrawn.has(id)), [listed, withdrawn]);
  const { run } = useCommand();
  const askToWithdraw = useCallback(
    async (entry: ClubFinanceEntry) => {
      const isSure = await confirm({
        title: 'Supprimer cette écriture ?',
        message: `${entry.label} · ${formatClubFinanceEur(entry.amount_eur)}`,
        confirm: 'Supprimer',
        destructive: true,
      });
      if (!isSure) return;
      // The row is hidden only after withdraw has resolved. If it rejects, the step after it is
      // skipped and the entry stays in the list.
      await run({ row: entry.id, fallback: 'Suppression impossible.' }, async () => {
        await withdraw(entry);
        // A new Set, because React compares state by identity: adding to the old one would neither
        // render again nor recompute the entries.
        setWithdrawn(before => new Set(before).add(entry.id));
      });
    },
    [run, withdraw],
  );
  const renderRow = useCallback(
    (entry: ClubFinanceEntry) => (
      <ClubFinanceLedgerRow model={buildClubFinanceLedgerRow(entry)} onPress={() => void askToWithdraw(entry)} />
    ),
    [askToWithdraw],
  );
  const isDues = filter === 'cotisation';
  return (
    <ClubList
      refreshInCorner
      source={{
        loading: pages.status === 'loading',
        error: pane.error ?? loadError(pages),
        // The pane's part reloads the totals and the dues, so what stands around the list is
        // refreshed together with its pages.
        refresh: () => Promise.all([pane.refresh(), reload()]),
        more: pages.status === 'ready' ? pages.more : undefined,
      }}
      rows={entries}
      keyOf={idOf}
      renderRow={renderRow}
      gap={clubSpace.sm}
      header={header}
      footer={footer}
      empty={
        <ClubEmptyState
          icon="bag"
          title={isDues ? 'Aucune cotisation enregistrée' : 'Aucune écriture pour l’instant'}
          body={
            isDues
              ? 'Ajoutez une cotisation avec le nom de l’adhérent pour marquer un paiement reçu.'
              : 'Ajoutez une cotisation, une dépense ou une recette pour démarrer le suivi club.'
          }
          actionLabel="Ajouter une cotisation"
          onAction={() => form.open('cotisation')}
        />
      }
    />
  );
}

import { useCallback } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { ClubFinanceEntry } from '@/core/records/clubFinance';
import { Icon } from '@/design/Icon';
import { NextPage } from '@/design/list/listParts';
import { TOUCH_TARGET } from '@/design/tokens';
import { useIsPastFirstFrame } from '@/motion/AfterFirstFrame';
import { PressableSpring } from '@/motion/PressableSpring';
import { useClubShellNav } from '../ClubShellNavProvider';
import { ClubActionRow } from '../components/ClubActionRow';
import { ClubBrandHeader } from '../components/ClubBrandHeader';
import { ClubChapterScroll } from '../components/ClubChapterScroll';
import { ClubEmptyState, ClubErrorState } from '../components/ClubEmptyState';
import { ClubList } from '../components/ClubList';
import { ClubLoading } from '../components/ClubLoading';
import { ClubSectionCard } from '../components/ClubSectionCard';
import { ClubSegmentedControl } from '../components/ClubSegmentedControl';
import { ClubShortcuts } from '../components/ClubShortcuts';
import { ClubSkeleton } from '../components/ClubSkeleton';
import { ClubText } from '../components/ClubText';
import { clubChrome, clubRadius, clubSpace } from '../look/clubDesignSystem';
import { useClubTokens } from '../look/useClubTheme';
import { useClubWorkspace } from '../workspace/useClubWorkspace';
import { ClubFinanceCotisationPanel } from './ClubFinanceCotisationPanel';
import { ClubFinanceEntryForm } from './ClubFinanceEntryForm';
import { ClubFinanceLedgerRow } from './ClubFinanceLedgerRow';
import { ClubFinanceSoldeHero } from './ClubFinanceSoldeHero';
import {
  buildClubFinanceLedgerRow,
  type ClubFinanceFilter,
  clubFinanceHonestyNote,
  formatClubFinanceEur,
  resolveClubFinanceSubtitle,
  summarizeCotisationFigures,
} from './financeDisplay';
import { useLedgerPane } from './useLedgerPane';

const TITLE = 'Finances';
const SUBTITLE = 'Cotisations & dépenses';
const PLAYERS_SHOWN = 6;

const FILTERS: readonly { id: ClubFinanceFilter; label: string }[] = [
  { id: 'all', label: 'Tout' },
  { id: 'cotisation', label: 'Cotisations' },
  { id: 'depense', label: 'Dépenses' },
  { id: 'recette', label: 'Recettes' },
];

const SHORTCUTS = [
  { type: 'cotisation', label: 'Cotisation', icon: 'people' },
  { type: 'depense', label: 'Dépense', icon: 'bag' },
  { type: 'recette', label: 'Recette', icon: 'stats-chart' },
] as const;

const idOf = ({ id }: ClubFinanceEntry) => id;

/** The club's finances: its balance, who has paid their dues, and the entries of the ledger. */
export function ClubFinanceLedgerPanel({ clubId }: { clubId: string | undefined }) {
  const isPastFirstFrame = useIsPastFirstFrame();
  if (!clubId) return <WithoutClub />;
  if (isPastFirstFrame) return <Ledger key={clubId} clubId={clubId} />;
  return (
    <ClubChapterScroll>
      <ClubBrandHeader isPaneTitle title={TITLE} subtitle={SUBTITLE} />
    </ClubChapterScroll>
  );
}

function WithoutClub() {
  const nav = useClubShellNav();
  const { isRead, failed, refresh } = useClubWorkspace();
  if (!isRead && !failed) return <ClubLoading />;
  return (
    <ClubChapterScroll>
      <ClubBrandHeader isPaneTitle title={TITLE} subtitle={SUBTITLE} />
      {failed ? (
        <ClubErrorState onRetry={refresh} />
      ) : (
        <ClubEmptyState
          icon="bag"
          title="Liez un club"
          body="Le ledger cotisations, recettes et dépenses s’active dès qu’un club est rattaché."
          actionLabel="Ouvrir le club"
          onAction={() => nav?.requestNav('club')}
        />
      )}
    </ClubChapterScroll>
  );
}

type Pane = ReturnType<typeof useLedgerPane>;

function subtitleOf({ totals, figures }: Pane): string {
  if (!totals || !figures) return SUBTITLE;
  const dues = summarizeCotisationFigures(figures.cotisation);
  return dues.count > 0
    ? `${dues.label} · solde ${formatClubFinanceEur(totals.solde_eur)}`
    : resolveClubFinanceSubtitle(totals);
}

function Ledger({ clubId }: { clubId: string }) {
  const pane = useLedgerPane(clubId);
  const { filter, form, withdraw } = pane;
  const renderRow = useCallback(
    (entry: ClubFinanceEntry) => (
      <ClubFinanceLedgerRow model={buildClubFinanceLedgerRow(entry)} onPress={() => void withdraw(entry)} />
    ),
    [withdraw],
  );
  return (
    <>
      <ClubList
        refreshInCorner
        source={pane}
        rows={pane.entries}
        keyOf={idOf}
        renderRow={renderRow}
        gap={clubSpace.sm}
        header={<Overview pane={pane} />}
        footer={<Below pane={pane} />}
        empty={
          <ClubEmptyState
            icon="bag"
            title={filter === 'cotisation' ? 'Aucune cotisation enregistrée' : 'Aucune écriture pour l’instant'}
            body={
              filter === 'cotisation'
                ? 'Ajoutez une cotisation avec le nom de l’adhérent pour marquer un paiement reçu.'
                : 'Ajoutez une cotisation, une dépense ou une recette pour démarrer le suivi club.'
            }
            actionLabel="Ajouter une cotisation"
            onAction={() => form.open('cotisation')}
          />
        }
      />
      <ClubFinanceEntryForm form={form} />
    </>
  );
}

const useIsWide = () => useWindowDimensions().width >= clubChrome.wideBreakpoint;

/** Above the entries. A wide window shows the balance beside the dues. */
function Overview({ pane }: { pane: Pane }) {
  const nav = useClubShellNav();
  const isWide = useIsWide();
  const { totals, figures, coverage, players, filter, form, error } = pane;
  const count = filter === 'all' ? totals?.count : figures?.[filter].count;
  const place = isWide && styles.half;
  return (
    <View style={styles.block}>
      <ClubBrandHeader isPaneTitle title={TITLE} subtitle={subtitleOf(pane)} />
      <View style={isWide ? styles.sideBySide : styles.block}>
        <View style={[styles.block, place]}>
          {totals && <ClubFinanceSoldeHero totals={totals} onAdd={() => form.open()} />}
          {!totals && !error && <ClubSkeleton height={216} />}
          <ClubShortcuts
            shortcuts={SHORTCUTS.map(({ type, ...look }) => ({ ...look, onPress: () => form.open(type) }))}
          />
          {isWide && <Elsewhere />}
        </View>
        <View style={place}>
          {coverage && (
            <ClubFinanceCotisationPanel
              {...coverage}
              paidShare={players.length > 0 ? 1 - coverage.unrecorded.length / players.length : undefined}
              onAddCotisation={() => form.open('cotisation')}
              onOpenPlayers={nav && (() => nav.requestNav('players'))}
            />
          )}
          {!coverage && !error && <ClubSkeleton height={216} />}
        </View>
      </View>
      <ClubSegmentedControl options={FILTERS} value={filter} onChange={pane.setFilter} />
      <View style={styles.heading}>
        <ClubText variant="h3" accessibilityRole="header">
          Ledger
        </ClubText>
        <ClubText muted style={styles.count}>
          {count}
        </ClubText>
        <AddButton onPress={() => form.open()} />
      </View>
    </View>
  );
}

/** Beside the heading, because the shell's own buttons float over the corner of a phone. */
function AddButton({ onPress }: { onPress: () => void }) {
  const { accent, onAccent } = useClubTokens();
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel="Ajouter une écriture"
      scaleTo={0.94}
      haptic
      onPress={() => onPress()}
      style={[styles.add, { backgroundColor: accent }]}
    >
      <Icon name="add" size={22} color={onAccent} />
    </PressableSpring>
  );
}

function Elsewhere() {
  const nav = useClubShellNav();
  return (
    <ClubSectionCard title="Autres accès">
      {nav?.openPresident && (
        <ClubActionRow
          icon="shield"
          label="Pôle Président"
          hint="Pilotage & finances dirigeants"
          onPress={nav.openPresident}
        />
      )}
      <ClubActionRow
        icon="people"
        label="Joueurs"
        hint="Effectif adhérents"
        onPress={() => nav?.requestNav('players')}
      />
      <ClubActionRow
        icon="gift"
        label="Sponsoring"
        hint="Objectifs de financement partenaires"
        onPress={() => nav?.requestNav('sponsoring')}
      />
    </ClubSectionCard>
  );
}

/** Below the entries: whose dues are missing, and on a phone where to go from here. */
function Below({ pane }: { pane: Pane }) {
  const { coverage, filter, players, form } = pane;
  const unrecorded = filter === 'depense' ? [] : (coverage?.unrecorded ?? []);
  return (
    <View style={styles.block}>
      <NextPage more={pane.more} />
      {unrecorded.length > 0 && (
        <ClubSectionCard title="Adhérents sans écriture">
          <ClubText variant="caption" muted>
            Pas d’impayé inventé — simplement aucune cotisation au ledger.
          </ClubText>
          {unrecorded.slice(0, PLAYERS_SHOWN).map(({ key, name, hint }) => (
            <ClubActionRow
              key={key}
              icon="person"
              label={name}
              hint={hint}
              onPress={() =>
                form.open(
                  'cotisation',
                  players.find(({ uid }) => uid === key),
                )
              }
            />
          ))}
        </ClubSectionCard>
      )}
      {!useIsWide() && <Elsewhere />}
      <ClubText variant="caption" muted style={styles.note}>
        {`${clubFinanceHonestyNote()} Touchez une écriture pour la retirer.`}
      </ClubText>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: clubSpace.md },
  sideBySide: { flexDirection: 'row', gap: clubSpace.md },
  half: { flex: 1 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: clubSpace.sm },
  count: { flex: 1 },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderRadius: clubRadius.pill,
  },
  note: { textAlign: 'center' },
});

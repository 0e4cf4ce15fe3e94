/*
 * Shows a club's finances as one scrolling list: the balance, the shortcuts and the dues above the
 * entries, the players without dues below them. `Ledger` calls `useLedgerPane` once and hands the
 * same pane to the header, the list, the footer and the entry form. A press anywhere on the page
 * can therefore open the one form, and the filter and the figures agree. Without a club, the panel
 * loads, offers a retry or invites the user to link one.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { NextPage } from '@/design/list/listParts';
import { TOUCH_TARGET } from '@/design/tokens';
import { useIsPastFirstFrame } from '@/motion/AfterFirstFrame';
import { PressableSpring } from '@/motion/PressableSpring';
import { useClubShellNav } from '../ClubShellNavProvider';
import { ClubActionRow } from '../components/ClubActionRow';
import { ClubBrandHeader } from '../components/ClubBrandHeader';
import { ClubButton } from '../components/ClubButton';
import { ClubChapterScroll } from '../components/ClubChapterScroll';
import { ClubEmptyState, ClubErrorState } from '../components/ClubEmptyState';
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
import { ClubFinanceSoldeHero } from './ClubFinanceSoldeHero';
import {
  type ClubFinanceFilter,
  clubFinanceHonestyNote,
  formatClubFinanceEur,
  resolveClubFinanceSubtitle,
} from './financeDisplay';
import { LedgerEntries } from './LedgerEntries';
import { type LedgerPane, useLedgerPane } from './useLedgerPane';

const TITLE = 'Finances';
/**
 * Stands under the title until the totals and the dues are known, and on the screens without a
 * ledger.
 */
const SUBTITLE = 'Cotisations & dépenses';
/**
 * How many players without dues are listed before the user asks for the others.
 */
const PLAYERS_SHOWN = 6;

/**
 * `all` isn't a type of entry: its count comes from the totals, the others' from the figures by
 * type.
 */
const FILTERS: readonly { id: ClubFinanceFilter; label: string }[] = [
  { id: 'all', label: 'Tout' },
  { id: 'cotisation', label: 'Cotisations' },
  { id: 'depense', label: 'Dépenses' },
  { id: 'recette', label: 'Recettes' },
];

/**
 * `type` is what the form opens with; the label and the icon go to the shortcut.
 */
const SHORTCUTS = [
  { type: 'cotisation', label: 'Cotisation', icon: 'people' },
  { type: 'depense', label: 'Dépense', icon: 'bag' },
  { type: 'recette', label: 'Recette', icon: 'stats-chart' },
] as const;

/** The club's finances: its balance, who has paid their dues, and the entries of the ledger. */
export function ClubFinanceLedgerPanel({ clubId }: { clubId: string | undefined }) {
  // Read before the returns below, so that the hook runs on each render. The first frame draws
  // only the header, and the ledger with its reads is mounted after it. The key on `Ledger` makes
  // another club start from a new instance, so that no filter or half-typed entry is carried over
  // from the last one.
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
  // No club may just mean that the workspace hasn't been read. The invitation to link one waits
  // until the read is over without failure; a failed read gets a retry instead.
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
          body="Rattachez un club pour suivre ses cotisations, ses recettes et ses dépenses."
          actionLabel="Ouvrir le club"
          onAction={() => nav?.requestNav('club')}
        />
      )}
    </ClubChapterScroll>
  );
}

/**
 * With dues recorded, the line joins their summary to the balance; with a count of 0, the totals
 * alone decide the wording.
 */
function subtitleOf({ totals, duesSummary }: LedgerPane): string {
  if (!totals || !duesSummary) return SUBTITLE;
  return duesSummary.count > 0
    ? `${duesSummary.label} · solde ${formatClubFinanceEur(totals.solde_eur)}`
    : resolveClubFinanceSubtitle(totals);
}

/**
 * The form is mounted beside the list, not inside a row or the header, so it is independent of
 * what the list draws.
 */
function Ledger({ clubId }: { clubId: string }) {
  const pane = useLedgerPane(clubId);
  return (
    <>
      <LedgerEntries clubId={clubId} pane={pane} header={<Overview pane={pane} />} footer={<Below pane={pane} />} />
      <ClubFinanceEntryForm form={pane.form} />
    </>
  );
}

/**
 * Follows the window's width, so turning or resizing the device changes the layout.
 */
const useIsWide = () => useWindowDimensions().width >= clubChrome.wideBreakpoint;

/** Above the entries. A wide window shows the balance beside the dues. */
function Overview({ pane }: { pane: LedgerPane }) {
  const nav = useClubShellNav();
  const isWide = useIsWide();
  // `form.open` takes an entry type as its first argument, so each handler below wraps it in an
  // arrow; passed directly, it could receive the press event as the type. The skeletons stand only
  // while a part is missing and there is no `error`: after a failure they would promise something
  // that isn't on its way.
  const { totals, figures, duesSummary, dues, filter, form, error } = pane;
  // The dues panel needs both the coverage and the summary. `dues.more` means that there are
  // players still to be read, hence `isWhole` is its opposite.
  const { coverage } = dues;
  // Undefined until the figures are read, and then the heading shows no number rather than a 0.
  const count = filter === 'all' ? totals?.count : figures?.[filter].count;
  // False on a narrow window, which React Native ignores as a style; the two blocks then stack at
  // their own height.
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
          {coverage && duesSummary && (
            <ClubFinanceCotisationPanel
              {...coverage}
              summary={duesSummary}
              isWhole={!dues.more}
              paidShare={dues.paidShare}
              onAddCotisation={() => form.open('cotisation')}
              onOpenPlayers={nav && (() => nav.requestNav('players'))}
            />
          )}
          {!(coverage && duesSummary) && !error && <ClubSkeleton height={216} />}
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

/**
 * Shown once per layout: under the shortcuts in a wide window, otherwise at the end of the page.
 * The row for the president appears only if the shell offers `openPresident`.
 */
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
function Below({ pane }: { pane: LedgerPane }) {
  const { dues, filter, form } = pane;
  const { coverage, more } = dues;
  // Empty until the coverage is read. The card also shows with no names in it while `more` is
  // there, because the next players read may lack dues. It is left out under the expenses filter,
  // where dues don't matter.
  const unrecorded = coverage?.unrecorded ?? [];
  // The names already read are unfolded before more are fetched: with 9 of them, 6 show above a
  // button, then all 9 with `NextPage` below. A row's `key` is passed to the form as the player's
  // uid, which ties the dues to that player even among namesakes, so the key must remain the uid.
  // `useIsWide` is called inside the markup and must stay first in its condition, or the hook
  // would be skipped on some renders.
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.block}>
      {filter !== 'depense' && (unrecorded.length > 0 || more) && (
        <ClubSectionCard title="Adhérents sans écriture">
          <ClubText variant="caption" muted>
            Aucune cotisation n’est encore enregistrée à leur nom.
          </ClubText>
          {unrecorded.slice(0, isOpen ? undefined : PLAYERS_SHOWN).map(({ key, name, hint }) => (
            <ClubActionRow
              key={key}
              icon="person"
              label={name}
              hint={hint}
              onPress={() => form.open('cotisation', { uid: key, display_name: name })}
            />
          ))}
          {!isOpen && unrecorded.length > PLAYERS_SHOWN ? (
            <ClubButton variant="ghost" label="Voir les autres" onPress={() => setOpen(true)} />
          ) : (
            <NextPage more={more} />
          )}
        </ClubSectionCard>
      )}
      {!useIsWide() && <Elsewhere />}
      <ClubText variant="caption" muted style={styles.note}>
        {`${clubFinanceHonestyNote()} Touchez une écriture pour la retirer.`}
      </ClubText>
    </View>
  );
}

/**
 * `count` takes the free width even when it is empty, which keeps the add button at the end of the
 * heading. `half` gives both columns of a wide window the same share.
 */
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

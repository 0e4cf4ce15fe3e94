/*
 * Lists a sponsor's offers, the clubs' funding goals and the sponsor's contributions, in one list
 * made of sections. Offers and contributions come from the dashboard; goals are read in pages,
 * only while the view shows them. `view` decides which sections and header controls appear, and
 * `renderRow` draws the rows of all sections. An offer's detail or the creation form takes the
 * place beside the list, and changes made there, like a contribution to a goal, end in one
 * `refresh` of both sources. Inside the shell, a pending request can open the form too.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FundingGoal, SponsorContribution, SponsorOffer } from '@/core/records/sponsoring';
import type { User } from '@/core/records/user';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { loadError, loadedValue } from '@/core/useLatest';
import { type MorePages, type RowPage, usePages } from '@/core/usePages';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { NextPage } from '@/design/list/listParts';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { spacing } from '@/design/tokens';
import { GivingRow, GoalCard } from '@/features/sponsors/goals/GoalCard';
import { goalPercent, PLEDGED_AMOUNTS } from '@/features/sponsors/goals/goalFigures';
import { useContribution } from '@/features/sponsors/goals/useContribution';
import { CreateSponsorOfferScreen } from '@/features/sponsors/offer/CreateSponsorOfferScreen';
import { SponsorChip, SponsorChipGroup } from '@/features/sponsors/offer/SponsorChips';
import type { OfferStart } from '@/features/sponsors/offer/useOfferForm';
import { usePublishingGate } from '@/features/sponsors/offer/usePublishingGate';
import { formatDate, formatEuros } from '@/i18n/format';
import { useIsOnScreen } from '@/motion/useIsOnScreen';
import { ListBesideDetail } from '@/navigation/screens/ListBesideDetail';
import { useTabCommands } from '@/navigation/tabNavigation';
import { sponsorsService } from '@/services/sponsors/sponsorsService';
import { SponsorGuestGate } from '../chrome/SponsorGuestGate';
import { SponsorScreenHeader } from '../chrome/SponsorScreenHeader';
import { SponsorAction } from '../components/SponsorAction';
import { SponsorCaption, SponsorCard } from '../components/SponsorCard';
import { SponsorList } from '../components/SponsorList';
import { sponsorCompanyName } from '../data/SponsorDataProvider';
import { useSponsorDashboard } from '../data/useSponsorDashboard';
import { SponsorOfferCard } from '../offers/SponsorOfferCard';
import { SponsorOfferDetailScreen } from '../offers/SponsorOfferDetailScreen';
import { useOfferCommands } from '../offers/useOfferCommands';
import { useSponsorShellOptional } from '../shell/SponsorShellProvider';
import { arrangeGoals, type GoalFilter, type GoalSort } from './goalOrder';

type CampaignsView = 'mine' | 'clubs' | 'all';

interface Props {
  /** Inside the sponsor's shell, whose top bar has the title. */
  shellMode?: boolean;
  /** The sponsor's own offers, or the clubs' funding goals. Without it, the sponsor chooses. */
  fixedFilter?: 'mine' | 'clubs';
}

/**
 * One type for the rows of all sections, since they share a list and its `keyOf`. The second
 * property tells the kinds apart: `renderRow` tests for its name with `in`, so a new kind needs a
 * property name of its own.
 */
type Row = { id: string } & (
  | { offer: SponsorOffer }
  | { goal: FundingGoal }
  | { moreGoals: MorePages }
  | { contribution: SponsorContribution }
);

/**
 * The chips appear in this order.
 */
const VIEWS: readonly { id: CampaignsView; label: string }[] = [
  { id: 'mine', label: 'Mes offres' },
  { id: 'clubs', label: 'Clubs' },
  { id: 'all', label: 'Tout' },
];

const keyOf = ({ id }: Row) => id;

/** Each page is in order by itself, so that a further one moves none of the cards that are shown. */
async function readGoals(isShown: boolean, urgentOnly: boolean, sort: GoalSort): Promise<RowPage<FundingGoal>> {
  // Wraps a page so that its `next` gives a wrapped page too, and the order holds however far the
  // sponsor pages. With goals at 49 % and 10 % on the first page and 60 % and 5 % on the second,
  // sorting by progress shows 10, 49, 5, 60. On the last page `next` stays undefined, which ends
  // the chain.
  const arranged = ({ rows, next }: RowPage<FundingGoal>): RowPage<FundingGoal> => ({
    rows: arrangeGoals(rows, { urgentOnly, sort }),
    next: next && (async () => arranged(await next())),
  });
  // When goals are not shown, this answers with no rows and no next page, without calling the
  // service.
  return isShown ? arranged(await sponsorsService.readOpenGoals()) : { rows: [] };
}

/** Where a sponsor manages their offers and supports clubs. */
export function SponsorCampaignsScreen(props: Props) {
  // The key ties the state to the account: a different uid mounts a new `Campaigns`, so an open
  // offer, a form or a filter of the previous sponsor is not carried over.
  const profile = useSessionProfile();
  return profile ? (
    <Campaigns key={profile.uid} profile={profile} {...props} />
  ) : (
    <SponsorGuestGate message="Connectez-vous pour gérer vos campagnes et financer les clubs." />
  );
}

function Campaigns({ profile, shellMode = false, fixedFilter }: Props & { profile: User }) {
  const { uid } = profile;
  const dashboard = useSponsorDashboard(uid, sponsorCompanyName(profile));
  const [chosenView, setView] = useState<CampaignsView>('mine');
  // A fixed filter wins over the chip's choice. Deriving the view here, rather than copying the
  // prop into state, lets a changed prop take effect in the same render.
  const view = fixedFilter ?? chosenView;
  const [filter, setFilter] = useState<GoalFilter>({ urgentOnly: false, sort: 'progress' });
  const showsGoals = view !== 'mine';
  // The values after `readGoals` are its parameters, in order. The filter goes in as two plain
  // values, not as the object, which is new after each change.
  const open = usePages(readGoals, showsGoals, filter.urgentOnly, filter.sort);
  const { reload: reloadGoals } = open;
  const moreGoals = open.status === 'ready' ? open.more : undefined;
  // For callbacks that expect no result, hence the `void`. The two reads start together, because a
  // change to an offer or a contribution can touch either source.
  const refresh = () => void Promise.all([dashboard.refresh(), reloadGoals()]);
  // Holds the offer itself and not its id, so the detail stays open even if a refresh leaves that
  // offer out of the list.
  const [openOffer, setOpenOffer] = useState<SponsorOffer>();
  /** The form, while it is open. */
  const [creating, setCreating] = useState<{ start?: OfferStart }>();
  const passesGate = usePublishingGate();
  const { handleToggleOffer, handleEditOffer, handleDuplicateOffer, isRowBusy } = useOfferCommands(start =>
    setCreating({ start }),
  );
  const tabs = useTabCommands();
  // `useTabCommands` is called on its own line above because a hook on the right of `??` would run
  // only when there is no shell, and the hook order would change with it.
  const { openChat } = useSponsorShellOptional() ?? tabs;
  // One contribution state serves the whole list. Its `goalId` marks the single card that shows
  // the giving row in place of its button.
  const giving = useContribution(refresh, openChat, uid);
  useCreationRequest(view, () => {
    // The open offer must go first: the detail wins over the form below, so the form would stay
    // hidden behind it.
    setOpenOffer(undefined);
    // An empty object opens a blank form; undefined means that the form is closed.
    setCreating({});
  });

  const renderRow = (row: Row) => {
    if ('offer' in row)
      return (
        <SponsorOfferCard
          offer={row.offer}
          owned
          busy={isRowBusy(row.id)}
          onPress={() => setOpenOffer(row.offer)}
          onToggleActive={() => handleToggleOffer(row.offer, refresh)}
          onEdit={() => handleEditOffer(row.offer)}
          onDuplicate={() => handleDuplicateOffer(row.offer)}
        />
      );
    if ('goal' in row) {
      const { raised_amount_eur, target_amount_eur } = row.goal;
      return (
        <GoalCard
          goal={row.goal}
          progress={`${formatEuros(raised_amount_eur)} / ${formatEuros(target_amount_eur)} (${goalPercent(row.goal)} %)`}
        >
          {giving.goalId === row.id ? (
            <GivingRow contribution={giving} label="Soutenir" />
          ) : (
            <KorvelButton
              size="sm"
              variant="ghost"
              label="Financer ce club"
              accessibilityLabel={`Financer ce club, ${row.goal.title}`}
              onPress={() => giving.open(row.goal)}
            />
          )}
        </GoalCard>
      );
    }
    if ('moreGoals' in row) return <NextPage more={row.moreGoals} />;
    // The checks above have narrowed the row to a contribution. A new kind of row must be handled
    // before this line, or the property access no longer compiles.
    return <Contribution contribution={row.contribution} />;
  };

  // Before the first answer there is nothing to count.
  const count = view === 'mine' && dashboard.analytics ? ` (${dashboard.myOffers.length})` : '';
  // With three offers the heading reads 'Offres (3)' in the `mine` view, once analytics are there.
  // In the `all` view it stays 'Offres'.
  const offers = {
    key: 'offers',
    heading: <SponsorCaption>{`Offres${count}`}</SponsorCaption>,
    rows: dashboard.myOffers.map(offer => ({ id: offer.id, offer })),
    empty: <KorvelText muted>Aucune offre dans cette vue.</KorvelText>,
  };
  // The pager is a row of its own after the goals, so it scrolls with them and goes away when no
  // further page is left. While nothing is loaded, `loadedValue` falls back to an empty list.
  const goals = {
    key: 'goals',
    heading: <GoalsHeading filter={filter} onChange={setFilter} />,
    rows: [
      ...(loadedValue(open) ?? []).map(goal => ({ id: goal.id, goal })),
      ...(moreGoals ? [{ id: 'more', moreGoals }] : []),
    ],
    empty: <KorvelText muted>Aucune campagne club active.</KorvelText>,
  };
  // Part of all three views. Unlike the other two sections, it gives no text for an empty list.
  const contributions = {
    key: 'contributions',
    heading: <SponsorCaption>Mes contributions</SponsorCaption>,
    rows: dashboard.contributions.map(contribution => ({ id: contribution.id, contribution })),
  };

  const closeOffer = () => setOpenOffer(undefined);
  const closeForm = () => setCreating(undefined);
  // The key gives each offer a fresh detail: pressing a different row while one is open does not
  // carry over the state of the first.
  const detail = openOffer && (
    <SponsorOfferDetailScreen key={openOffer.id} offer={openOffer} onBack={closeOffer} onUpdated={refresh} />
  );
  const form = creating && (
    <CreateSponsorOfferScreen
      key="form"
      sponsorUid={uid}
      start={creating.start}
      onBack={closeForm}
      onCreated={refresh}
    />
  );
  // If both are set, the detail is shown, and going back closes only that one; the form then takes
  // its place.
  return (
    <ListBesideDetail
      detail={detail ?? form}
      onBack={detail ? closeOffer : closeForm}
      empty={<ListEmptyPanel icon="briefcase" title="Mes offres" subtitle="Choisissez une offre." />}
    >
      <SponsorList<Row>
        shellMode={shellMode}
        source={{
          loading: dashboard.loading || open.status === 'loading',
          error: dashboard.error ?? loadError(open),
          // The same two reads as `refresh` above, but here the promise is returned, so the list
          // can tell when both are done.
          refresh: () => Promise.all([dashboard.refresh(), reloadGoals()]),
        }}
        keyOf={keyOf}
        renderRow={renderRow}
        header={
          <>
            {!fixedFilter && (
              <>
                <SponsorScreenHeader
                  title="Campagnes"
                  subtitle="Gérez vos offres, financez les clubs et suivez vos contributions."
                />
                <SponsorChipGroup title="Vue">
                  {VIEWS.map(({ id, label }) => (
                    <SponsorChip key={id} kind="radio" label={label} chosen={id === view} onPress={() => setView(id)} />
                  ))}
                </SponsorChipGroup>
              </>
            )}
            {view !== 'clubs' && (
              <KorvelButton icon="add" label="Nouvelle offre sponsor" onPress={() => passesGate() && setCreating({})} />
            )}
          </>
        }
        sections={[...(view === 'clubs' ? [] : [offers]), ...(view === 'mine' ? [] : [goals]), contributions]}
      />
    </ListBesideDetail>
  );
}

/** Opens the offer form when another page asks the shell for it. */
function useCreationRequest(view: CampaignsView, open: () => void): void {
  // Outside the shell the fallback object leaves the request false and the clear function
  // undefined, so the effect below does nothing.
  const { pendingCreateOffer = false, clearPendingCreateOffer } = useSponsorShellOptional() ?? {};
  // `useIsOnScreen` stands first because it is a hook: after an `&&` it would be skipped on some
  // renders. A request that arrives in a different view, or while the page is off screen, stays
  // pending until both conditions hold.
  const isAsked = useIsOnScreen() && view === 'mine' && pendingCreateOffer;
  // Without a dependency array the effect runs after each render and calls the `open` of that
  // render. Clearing the request is what stops it; otherwise the form would open again after the
  // next render.
  useEffect(() => {
    if (!isAsked) return;
    open();
    clearPendingCreateOffer?.();
  });
}

interface GoalsHeadingProps {
  filter: GoalFilter;
  onChange: (filter: GoalFilter) => void;
}

/**
 * Holds no state: each press hands up a whole new filter, and the spread keeps the field that did
 * not change. The sort label names the current order, not the one a press brings: it reads '%
 * atteint' under `progress`, and a press switches to `amount`.
 */
const GoalsHeading = ({ filter, onChange }: GoalsHeadingProps) => (
  <View style={styles.heading}>
    <SponsorCaption>Campagnes clubs</SponsorCaption>
    <KorvelText variant="caption" style={styles.note}>
      {PLEDGED_AMOUNTS}
    </KorvelText>
    <View style={styles.chips}>
      <SponsorChip
        kind="checkbox"
        label="Urgentes"
        chosen={filter.urgentOnly}
        onPress={() => onChange({ ...filter, urgentOnly: !filter.urgentOnly })}
      />
      <SponsorAction
        icon="tune"
        label={`Tri : ${filter.sort === 'progress' ? '% atteint' : 'montant'}`}
        onPress={() => onChange({ ...filter, sort: filter.sort === 'progress' ? 'amount' : 'progress' })}
      />
    </View>
  </View>
);

/**
 * The title is stored with the contribution, so the card needs no goal to be loaded.
 */
const Contribution = ({ contribution }: { contribution: SponsorContribution }) => (
  <SponsorCard>
    <KorvelText variant="section">{contribution.goal_title}</KorvelText>
    <KorvelText variant="caption" style={styles.note}>
      {`${formatEuros(contribution.amount_eur)} · ${formatDate(contribution.at, 'numeric')}`}
    </KorvelText>
  </SponsorCard>
);

const styles = StyleSheet.create({
  heading: { gap: spacing.sm },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  note: { color: SPONSOR_THEME.textSecondary },
});

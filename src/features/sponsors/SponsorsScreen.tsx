/*
 * Lists sponsors' offers and clubs' funding goals, and opens a sponsor's profile or a form as the
 * detail of the same screen. The market data and the goals of the user's own club are loaded
 * separately, then merged into one source for the list. `view` holds which detail is open, and
 * `pushed` turns it into an element, or into nothing if the user lacks what it needs. Forms call
 * `refresh` once they have stored something, which reloads both loads. A single `contribution` is
 * shared by all goal rows, so at most one of them takes an amount at a time.
 */
import { type ReactElement, type ReactNode, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { guardStaffVerification } from '@/core/accounts/verification';
import type { FundingGoal, SponsorOffer } from '@/core/records/sponsoring';
import { canManageClubEntity, isSponsorRole } from '@/core/roles';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { Icon } from '@/design/Icon';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { List } from '@/design/list/List';
import { NextPage } from '@/design/list/listParts';
import { PageFrame } from '@/design/page/Page';
import { ScreenHeader } from '@/design/ScreenHeader';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useRequireAuth } from '@/features/account/useRequireAuth';
import { formatEuros } from '@/i18n/format';
import { lazyScreens } from '@/navigation/lazyScreens';
import { ListBesideDetail } from '@/navigation/screens/ListBesideDetail';
import { useTabCommands } from '@/navigation/tabNavigation';
import { useSponsorsData } from '@/services/dashboard/useSponsorsData';
import { sponsorsService } from '@/services/sponsors/sponsorsService';
import { CreateClubFundingGoalScreen } from './CreateClubFundingGoalScreen';
import { OfferCard } from './components/OfferCard';
import { SponsorsHero } from './components/SponsorsHero';
import { GivingRow, GoalCard } from './goals/GoalCard';
import { GoalCommands } from './goals/GoalCommands';
import { goalPercent, goalRemaining, PLEDGED_AMOUNTS } from './goals/goalFigures';
import { type Contribution, useContribution } from './goals/useContribution';
import { SponsorPublicProfileScreen } from './SponsorPublicProfileScreen';

/**
 * Comes through a dynamic import, unlike the two other details, which this module imports
 * directly.
 */
const { CreateSponsorOfferScreen } = lazyScreens(() => import('./offer/CreateSponsorOfferScreen'));

interface Props {
  onBack?: () => void;
  /** Nobody is signed in: offers and goals are there to read. */
  guestMode?: boolean;
  onLoginRequired?: () => void;
}

/**
 * What the detail shows. A `goal` page without a goal is the empty form for a new campaign; with
 * one it corrects that goal.
 */
type Page =
  { name: 'sponsor'; uid: string; offerId: string } | { name: 'offer' } | { name: 'goal'; goal?: FundingGoal };
/**
 * The two kinds have no tag: `renderRow` tells them apart with `'offer' in row`. A goal row must
 * therefore not have an `offer` key at all, not even an undefined one.
 */
type Row = { id: string; offer: SponsorOffer } | { id: string; goal: FundingGoal; isOwn?: boolean };

const SIGN_IN = 'Connectez-vous pour ouvrir les sponsors.';
const keyOf = ({ id }: Row) => id;

/**
 * Without a club this gives an empty list and sends no request, so `useLatest` can be called for
 * everybody.
 */
const readOwnGoals = async (clubId: string | undefined): Promise<FundingGoal[]> =>
  clubId ? sponsorsService.listFundingGoalsForClub(clubId, true) : [];

const SectionLabel = ({ children }: { children: string }) => (
  <KorvelText variant="eyebrow" accessibilityRole="header" style={styles.label}>
    {children}
  </KorvelText>
);

/** What sponsors offer and what clubs raise money for. Staff open and manage their club's goals here, and members support one. */
export function SponsorsScreen({ onBack, guestMode = false, onLoginRequired }: Props) {
  const { profile, requireAuth } = useRequireAuth();
  const { openChat } = useTabCommands();
  const { offers, moreOffers, goals, raised, ...market } = useSponsorsData(profile?.city);
  // Undefined for whoever may not manage a club, even if their profile names one. The own goals,
  // the campaign button and the goal form all depend on it.
  const clubId = canManageClubEntity(profile?.role) ? profile?.profile.club_id : undefined;
  const own = useLatest(readOwnGoals, clubId);
  const ownGoals = loadedValue(own);
  // The list sees one source. Its loading state is the market's, and an error of the own goals
  // shows only when the market has none.
  const source = {
    ...market,
    error: market.error ?? loadError(own),
    // Both loads are repeated, because a goal of the user's club is shown from `own` while the
    // other goals come from the market.
    refresh: () => Promise.all([market.refresh(), own.reload()]),
  };
  const refresh = () => void source.refresh();
  const contribution = useContribution(refresh, openChat);
  const [view, setView] = useState<Page>();
  const close = () => setView(undefined);

  // Tied to the `offers` array, so typing an amount or opening a detail doesn't report the views
  // again.
  useEffect(() => {
    for (const { id } of offers) void sponsorsService.trackOfferView(id);
  }, [offers]);

  // The user's own goals are taken out of the common section, since they already stand in their
  // own. With club `a`, goals of `a` and `b` leave only those of `b` in `goals`; without a club
  // nothing is removed. Until the own goals have loaded, their section has no rows.
  const rows = useMemo(
    () => ({
      offers: offers.map(offer => ({ id: offer.id, offer })),
      own: (ownGoals ?? []).map(goal => ({ id: goal.id, goal, isOwn: true })),
      goals: goals.filter(({ club_id }) => !clubId || club_id !== clubId).map(goal => ({ id: goal.id, goal })),
    }),
    [offers, ownGoals, goals, clubId],
  );

  // An offer without a sponsor account has no profile to open, so the press does nothing and no
  // click is counted.
  function openSponsorProfile({ id, sponsor_uid }: SponsorOffer): void {
    if (!sponsor_uid) return;
    void sponsorsService.trackOfferClick(id);
    setView({ name: 'sponsor', uid: sponsor_uid, offerId: id });
  }
  const handleOfferLead = ({ id }: SponsorOffer) => void sponsorsService.trackOfferLead(id);
  function support(goal: FundingGoal): void {
    // Whoever isn't signed in stops here, before any goal is opened for an amount.
    if (!requireAuth(SIGN_IN)) return;
    contribution.open(goal);
    // The amount is shared by all goals, so it is emptied lest a figure typed for one goal be
    // promised to another.
    contribution.setAmount('');
  }

  // New campaigns and corrections both pass through this guard. If it refuses, `view` stays as it
  // is and no form opens.
  const openGoalForm = (goal?: FundingGoal) => guardStaffVerification(profile) && setView({ name: 'goal', goal });

  // Guests and closed goals get no `contribution`, which hides both the support button and the
  // amount row. The club's own commands don't depend on it, so they stay on a closed goal.
  const renderRow = (row: Row): ReactElement =>
    'offer' in row ? (
      <OfferCard
        title={row.offer.company_name}
        offer={row.offer}
        onPress={() => openSponsorProfile(row.offer)}
        action="En savoir plus"
        onAction={() => {
          // For an offer with a sponsor account, this button counts a click, through the function
          // called here, and then a lead. Pressing the card itself counts the click alone.
          openSponsorProfile(row.offer);
          handleOfferLead(row.offer);
        }}
      />
    ) : (
      <Goal
        goal={row.goal}
        contribution={guestMode || row.goal.closed_at ? undefined : contribution}
        onSupport={() => support(row.goal)}
      >
        {row.isOwn && <GoalCommands goal={row.goal} onEdit={() => openGoalForm(row.goal)} onClosed={refresh} />}
      </Goal>
    );

  // Gives one button at most: none for a guest, an offer for a sponsor, a campaign for those who
  // manage a club. The sponsor's role is tested first, so it wins over a club.
  function publishButton(): ReactElement | undefined {
    if (guestMode) return undefined;
    if (isSponsorRole(profile?.role))
      return <KorvelButton icon="add" label="Offre sponsor" onPress={() => setView({ name: 'offer' })} />;
    return clubId ? <KorvelButton icon="add" label="Campagne" onPress={() => openGoalForm()} /> : undefined;
  }

  function pushed(): ReactElement | undefined {
    // The key is the offer's id, so picking another offer mounts a fresh profile even when the
    // sponsor is the same.
    if (view?.name === 'sponsor')
      return (
        <SponsorPublicProfileScreen
          key={view.offerId}
          sponsorUid={view.uid}
          initialOfferId={view.offerId}
          onBack={close}
          guestMode={guestMode}
          onLoginRequired={onLoginRequired}
          onOpenChat={openChat}
        />
      );
    // The key matters: the form reads its goal only when it mounts. Without it, going from one
    // goal straight to another would keep the first one's text and save it under the second one's
    // id.
    if (view?.name === 'goal' && clubId)
      return (
        <CreateClubFundingGoalScreen
          key={view.goal?.id ?? 'goal'}
          clubId={clubId}
          goal={view.goal}
          onBack={close}
          onCreated={refresh}
        />
      );
    // The form needs the `uid` of a signed-in user, so without a profile no detail is shown.
    if (view?.name === 'offer' && profile)
      return <CreateSponsorOfferScreen key="offer" sponsorUid={profile.uid} onBack={close} onCreated={refresh} />;
    return undefined;
  }

  const signedInSubtitle = onBack ? 'Sponsors & financement' : 'Sponsors locaux & financement';
  // `raised` gives a note only when it isn't zero. `NextPage` stands in the heading of the goals
  // because that is the first place after the last offer, whose further pages it loads.
  return (
    <ListBesideDetail
      detail={pushed()}
      onBack={close}
      empty={<ListEmptyPanel icon="handshake" title="Sponsors" subtitle="Choisissez une offre." />}
    >
      <PageFrame
        title="Sponsors"
        subtitle={guestMode ? 'Aperçu communauté' : signedInSubtitle}
        onBack={onBack}
        header={onBack ? undefined : <ScreenHeader showBrandLogo title="Sponsors" subtitle={signedInSubtitle} />}
        footer={publishButton()}
      >
        <List
          source={source}
          keyOf={keyOf}
          renderRow={renderRow}
          header={
            <View style={styles.header}>
              {guestMode && <KorvelText muted>Connectez-vous pour publier ou soutenir une campagne.</KorvelText>}
              <SponsorsHero
                icon="star-four-points"
                eyebrow="PARTENARIATS KORVEL"
                title="Soutenez le foot local"
                text="Offres sponsors et campagnes de financement club. Connectez votre territoire à votre projet sportif."
                note={raised ? `${formatEuros(raised)} déjà promis sur Korvel` : undefined}
              />
            </View>
          }
          sections={[
            { key: 'own', heading: <SectionLabel>CAMPAGNES DE VOTRE CLUB</SectionLabel>, rows: rows.own },
            {
              key: 'offers',
              heading: <SectionLabel>OFFRES SPONSORS</SectionLabel>,
              rows: rows.offers,
              empty: <NoOffers />,
            },
            {
              key: 'goals',
              heading: (
                <>
                  <NextPage more={moreOffers} />
                  <SectionLabel>FINANCEMENT CLUB</SectionLabel>
                  <KorvelText variant="caption">{PLEDGED_AMOUNTS}</KorvelText>
                </>
              ),
              rows: rows.goals,
              // One spinner is enough.
              empty: source.loading ? undefined : (
                <KorvelText muted>Aucun objectif de financement pour le moment.</KorvelText>
              ),
            },
          ]}
        />
      </PageFrame>
    </ListBesideDetail>
  );
}

function NoOffers() {
  const { textMuted } = useThemeColors();
  return (
    <View style={styles.empty}>
      <Icon name="business" size={28} color={textMuted} />
      <KorvelText muted>Aucune offre active pour le moment.</KorvelText>
    </View>
  );
}

interface GoalProps {
  /**
   * Its figures are the only source of the progress text and of the remaining sum; nothing typed
   * by the user changes them here.
   */
  goal: FundingGoal;
  /** Undefined for those who can't support a goal. */
  contribution: Contribution | undefined;
  onSupport: () => void;
  /** What its club can do with it. */
  children?: ReactNode;
}

/**
 * Under the goal stands either the support button or the amount row, never both, because they test
 * `contribution.goalId` in opposite ways. Opening another goal changes that id, so the former row
 * turns back into a button. Closing the row sets the id to undefined.
 */
function Goal({ goal, contribution, onSupport, children }: GoalProps) {
  // Once nothing remains to be raised, the button and the amount row both go, even if this goal
  // was the open one.
  const remaining = goalRemaining(goal);
  const progress = `${formatEuros(goal.raised_amount_eur)} / ${formatEuros(goal.target_amount_eur)}. ${goalPercent(goal)} %`;
  return (
    <GoalCard goal={goal} progress={progress}>
      {contribution && remaining > 0 && contribution.goalId !== goal.id && (
        <KorvelButton
          size="sm"
          variant="ghost"
          label={`Soutenir · ${formatEuros(remaining)} restants`}
          accessibilityLabel={`Soutenir ${goal.title}, ${formatEuros(remaining)} restants`}
          onPress={onSupport}
        />
      )}
      {contribution && remaining > 0 && contribution.goalId === goal.id && (
        <GivingRow contribution={contribution} label="OK" onClose={() => contribution.open(undefined)} />
      )}
      {children}
    </GoalCard>
  );
}

const styles = StyleSheet.create({
  header: { gap: spacing.md },
  empty: { alignItems: 'center', gap: spacing.sm, paddingVertical: spacing.lg },
  label: { marginTop: spacing.md },
});

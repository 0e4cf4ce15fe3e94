/*
 * Builds the sponsor's home page from the shared dashboard: a hero, the next steps, key figures,
 * recent activity and short lists of offers and prospects. `useHub` turns the figures into a
 * status line and ordered actions, which the page hands to the hero and the body. The page's own
 * state is just the id of the opened offer; the offer itself is looked up in the dashboard on each
 * render, so the detail screen follows refreshed data. Moves to other pages and the creation of an
 * offer go through the shell.
 */
import { useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { User } from '@/core/records/user';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useCommand } from '@/core/useCommand';
import { KorvelSymbol } from '@/design/brand/KorvelSymbol';
import { Icon } from '@/design/Icon';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { useIsLowWindow } from '@/design/page/pageLayout';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { spacing } from '@/design/tokens';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { useWhileOnScreen } from '@/motion/useWhileOnScreen';
import { lazyScreens } from '@/navigation/lazyScreens';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { SponsorPageScaffold } from '../chrome/SponsorPageScaffold';
import { SponsorAnalyticsPanel } from '../components/SponsorAnalyticsPanel';
import { SponsorCaption, SponsorCard } from '../components/SponsorCard';
import { SponsorKpiStrip } from '../components/SponsorKpiStrip';
import { useSponsorData } from '../data/SponsorDataProvider';
import { openSponsorProspectChat } from '../network/openSponsorProspectChat';
import { ProspectRow } from '../network/ProspectRow';
import { SponsorOfferCard } from '../offers/SponsorOfferCard';
import { useSponsorShell } from '../shell/SponsorShellProvider';
import { sponsorTabRoute } from '../shell/sponsorRoutes';
import { SponsorActivityFeed } from './SponsorActivityFeed';
import { SponsorNextSteps } from './SponsorNextSteps';
import { buildSponsorNextActions, resolveSponsorHubSubtitle, type SponsorNextAction } from './sponsorHub';

const { SponsorOfferDetailScreen } = lazyScreens(() => import('../offers/SponsorOfferDetailScreen'));

/**
 * Caps both the offers and the prospects drawn below, while the key figures keep the full counts:
 * 5 prospects read as 5 in the strip, with two rows under it.
 */
const SHOWN = 2;

/** The status line and the next steps, from the shell's shared figures. */
function useHub(approved: boolean) {
  // Five plain values are taken out of the shared data because the memo below compares its
  // dependencies by identity. With the objects themselves, a refresh bringing equal figures in new
  // objects would rebuild the hub.
  const { unreadMessages, dashboard } = useSponsorData();
  const { activeOffers, clubsSupported } = dashboard.stats;
  const prospectCount = dashboard.prospects.length;
  return useMemo(() => {
    const signals = { approved, activeOffers, prospectCount, unreadMessages, clubsSupported };
    // There is a first action whatever the signals: the builder returns the prospects action
    // before approval, and puts in an offer action after it.
    const [primary, ...secondary] = buildSponsorNextActions(signals);
    return { approved, status: resolveSponsorHubSubtitle(signals), primary, secondary };
  }, [approved, activeOffers, prospectCount, unreadMessages, clubsSupported]);
}

/**
 * Inferred from the hook, so a field added to what it returns reaches OverviewProps without a
 * second declaration.
 */
type Hub = ReturnType<typeof useHub>;

/** The sponsor's home: where their partnerships stand, and what to do next. */
export function SponsorOverviewPage() {
  const profile = useSessionProfile();
  const { loading, dashboard, companyName, refresh } = useSponsorData();
  // Only a literal `true` counts as approved. A missing profile or an unset flag gives the hub of
  // a sponsor still awaiting validation.
  const hub = useHub(profile?.sponsor_approved === true);
  const [openedId, setOpenedId] = useState<string>();
  // Undefined while nothing is open, and also when the opened offer is no longer in `myOffers`. In
  // both cases nothing is pushed, so the detail screen cannot show an offer that the dashboard has
  // dropped.
  const opened = dashboard.myOffers.find(({ id }) => id === openedId);
  // Serves both the detail screen's own back control and the stack's, so the two ways out clear
  // the same state.
  const close = () => setOpenedId(undefined);
  // Must stay below the hooks: React needs the same hooks in the same order on each render, with
  // or without a profile.
  if (!profile) return null;
  // The key remounts the detail screen when another offer is opened, so local state does not pass
  // from one offer to the next. The failure banner stands outside the analytics test because a
  // first read that fails leaves no analytics, and the retry must still be reachable.
  return (
    <ScreenStack
      pushed={
        opened && (
          <SponsorOfferDetailScreen key={opened.id} offer={opened} onBack={close} onUpdated={dashboard.refresh} />
        )
      }
      onBack={close}
    >
      <SponsorPageScaffold loading={loading}>
        {/* Without analytics nothing has been read yet, and zeros would be taken for figures. */}
        <Hero name={companyName} status={dashboard.analytics && hub.status} />
        <ReadFailedBanner error={dashboard.error} onRetry={refresh} />
        {dashboard.analytics && <Overview profile={profile} hub={hub} onOpenOffer={setOpenedId} />}
      </SponsorPageScaffold>
    </ScreenStack>
  );
}

/**
 * `useIsLowWindow` comes first in its condition so that it runs on each render; behind another
 * test it would become a conditional hook call. A low window drops the symbol to save height, and
 * an undefined `status` drops its line.
 */
const Hero = ({ name, status }: { name: string; status: string | undefined }) => (
  <AnimatedEntrance kind="fadeUp" index={0} style={styles.hero}>
    {!useIsLowWindow() && <KorvelSymbol size={48} variant="sponsor" tone="white" />}
    <KorvelText variant="eyebrow" style={styles.eyebrow}>
      Korvel Sponsor
    </KorvelText>
    <KorvelText
      variant="title"
      accessibilityRole="header"
      numberOfLines={2}
      adjustsFontSizeToFit
      minimumFontScale={0.8}
      style={styles.centred}
    >
      {name}
    </KorvelText>
    {status && (
      <KorvelText numberOfLines={2} style={[styles.centred, styles.quiet]}>
        {status}
      </KorvelText>
    )}
  </AnimatedEntrance>
);

interface OverviewProps {
  /**
   * Present by the time this renders, since the page returns early without one. It is needed to
   * open a chat with a prospect.
   */
  profile: User;
  hub: Hub;
  /**
   * Takes the id rather than the offer, because the page looks the offer up again in the current
   * dashboard.
   */
  onOpenOffer: (id: string) => void;
}

function Overview({ profile, hub, onOpenOffer }: OverviewProps) {
  // `activeOffers` is the list of offers here, whereas `stats.activeOffers` is the count shown in
  // the key figures.
  const { analytics, activity, myOffers, activeOffers, prospects, stats } = useSponsorData().dashboard;
  // `openChat` stays inside `shell` so that the wrapped version below can take its name. That
  // version, not the shell's own, is what contacting a prospect uses.
  const { navigate, requestCreateOffer, ...shell } = useSponsorShell();
  const openChat = useWhileOnScreen(shell.openChat);
  const { approved, primary, secondary } = hub;
  // A prospect's id is both the row given to `run` and the row asked of `isRowBusy`, which ties
  // the busy state to that one club.
  const { run, isRowBusy } = useCommand();

  // `createOffer` wins over the route. The action for a first offer carries the tab 'offres' but
  // goes through `requestCreateOffer`, while the messages action navigates to 'reseau' with the
  // segment 'messages'.
  const follow = ({ createOffer, tab, segment }: SponsorNextAction) =>
    createOffer ? requestCreateOffer() : navigate(sponsorTabRoute(tab, segment));

  // The two blocks at index 1 exclude each other, so they share a place in the entrance order.
  // Before approval only the main action is offered, inside the validation card. The first-offer
  // card depends on `myOffers`, not on the active ones, so a sponsor whose offers are all paused
  // is not told to start a first campaign.
  return (
    <>
      {!approved && (
        <AnimatedEntrance kind="fadeUp" index={1}>
          <SponsorCard>
            <KorvelText variant="section">Espace en validation</KorvelText>
            <KorvelText style={styles.quiet}>
              Un administrateur valide votre espace sous 48 h environ. D’ici là, préparez votre première offre et les
              prospects de votre zone.
            </KorvelText>
            {primary && <KorvelButton label={primary.title} onPress={() => follow(primary)} />}
          </SponsorCard>
        </AnimatedEntrance>
      )}

      {approved && primary && (
        <AnimatedEntrance kind="fadeUp" index={1}>
          <SponsorNextSteps primary={primary} secondary={secondary} onRun={follow} />
        </AnimatedEntrance>
      )}

      <AnimatedEntrance kind="fadeUp" index={2}>
        <SponsorKpiStrip
          items={[
            { key: 'offers', label: 'Offres', value: stats.activeOffers },
            { key: 'clubs', label: 'Clubs', value: stats.clubsSupported },
            { key: 'prospects', label: 'Prospects', value: prospects.length, alert: prospects.length > 0 },
          ]}
        />
      </AnimatedEntrance>

      {analytics && <SponsorAnalyticsPanel analytics={analytics} />}

      <SponsorActivityFeed items={activity} limit={3} onEmptyPress={() => navigate(sponsorTabRoute('offres'))} />

      <SponsorCaption>Mes offres</SponsorCaption>
      {myOffers.length === 0 && <FirstOffer onCreate={requestCreateOffer} />}
      {activeOffers.slice(0, SHOWN).map(offer => (
        <SponsorOfferCard key={offer.id} offer={offer} owned onPress={() => onOpenOffer(offer.id)} />
      ))}

      {prospects.length > 0 && <SponsorCaption>Clubs à contacter</SponsorCaption>}
      {prospects.slice(0, SHOWN).map(prospect => (
        <ProspectRow
          key={prospect.id}
          prospect={prospect}
          isBusy={isRowBusy(prospect.id)}
          onOpen={() => navigate(sponsorTabRoute('reseau', 'prospects'))}
          onContact={() => run({ row: prospect.id }, () => openSponsorProspectChat(profile, prospect, openChat))}
        />
      ))}
    </>
  );
}

/**
 * `onCreate` is the shell's `requestCreateOffer`, the same call that `follow` makes, so this
 * button and the next step for a first offer take the same path.
 */
const FirstOffer = ({ onCreate }: { onCreate: () => void }) => (
  <SponsorCard style={styles.empty}>
    <Icon name="briefcase" size={28} color={SPONSOR_THEME.goldLight} />
    <KorvelText variant="section">Première campagne</KorvelText>
    <KorvelText style={[styles.centred, styles.quiet]}>
      Visibilité, équipement ou financement — touchez les clubs de votre zone.
    </KorvelText>
    <KorvelButton label="Créer une offre" onPress={onCreate} />
  </SponsorCard>
);

const styles = StyleSheet.create({
  hero: { alignItems: 'center', gap: spacing.xs, paddingVertical: spacing.sm },
  eyebrow: { marginTop: spacing.xs, color: SPONSOR_THEME.goldLight },
  centred: { textAlign: 'center' },
  quiet: { color: SPONSOR_THEME.textSecondary },
  empty: { alignItems: 'center' },
});

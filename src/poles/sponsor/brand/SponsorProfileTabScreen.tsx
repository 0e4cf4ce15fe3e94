/*
 * Renders the sponsor's brand page, or a sign-in prompt when there is no profile. The profile
 * feeds the identity card, and the dashboard read gives the analytics panel and the counts under
 * two menu rows. Menu rows act in two ways: some set `open`, which stacks a sub-screen over this
 * page, and others go through `useGoTo` to a different tab. The page works inside the sponsor's
 * shell and outside it, which changes its header, its bottom padding and where those tab links
 * lead.
 */
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { useAuth } from '@/core/session/useAuth';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { TAB_BAR_CONTENT_INSET } from '@/design/page/layoutInsets';
import { PageScroll } from '@/design/page/PageScroll';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { getSponsorAppColors, SPONSOR_THEME } from '@/design/sponsorTheme';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useConfirmedSignOut } from '@/features/account/useSignOut';
import { useGuardianEntry } from '@/features/parental/useGuardianEntry';
import { ProfileMenuSection } from '@/features/profile/kit/ProfileMenuSection';
import { formatCount } from '@/i18n/format';
import { PressableSpring } from '@/motion/PressableSpring';
import { lazyScreens } from '@/navigation/lazyScreens';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { useTabNavigationActions } from '@/navigation/useTabNavigationActions';
import { isSponsorCampaignAllowed } from '@/services/sponsors/sponsorGate';
import { SponsorGuestGate } from '../chrome/SponsorGuestGate';
import { SponsorScreenHeader } from '../chrome/SponsorScreenHeader';
import { SponsorAnalyticsPanel } from '../components/SponsorAnalyticsPanel';
import { SponsorCard, SponsorPill } from '../components/SponsorCard';
import { sponsorCompanyName } from '../data/SponsorDataProvider';
import { useSponsorDashboard } from '../data/useSponsorDashboard';
import { useSponsorShellOptional } from '../shell/SponsorShellProvider';
import { SPONSOR_NAV_INSET, type SponsorTab, sponsorTabRoute } from '../shell/sponsorRoutes';

/**
 * These screens are reached from the menu only, so they are given as import functions instead of
 * static imports.
 */
const { EditProfileScreen } = lazyScreens(() => import('@/features/profile/edit/EditProfileScreen'));
const { LegalDocumentScreen } = lazyScreens(() => import('@/features/legal/LegalDocumentScreen'));
const { ReferralScreen } = lazyScreens(() => import('@/features/profile/ReferralScreen'));

/**
 * Computed once when the module loads, so both menu sections get the same object on each render.
 */
const COLORS = getSponsorAppColors();

interface Props {
  /** Inside the sponsor's shell, whose top bar has the title. */
  shellMode?: boolean;
}

/** The brand as others see it, how it does, and the sponsor's account. */
export function SponsorProfileTabScreen({ shellMode = false }: Props) {
  // The hooks that need a signed-in sponsor live in `Brand`, a separate component. It mounts only
  // with a profile, so it can read `profile.uid` without a check, and this choice breaks no hook
  // order.
  const profile = useSessionProfile();
  return profile ? (
    <Brand profile={profile} shellMode={shellMode} />
  ) : (
    <SponsorGuestGate message="Connectez-vous pour gérer votre marque et ses paramètres." />
  );
}

/**
 * The keys of the `subScreens` record below. A name added here without an element there is a type
 * error.
 */
type SubScreen = 'brand' | 'referral' | 'terms' | 'privacy';

/** Leads to another page of the sponsor's shell, or to the main tab that comes closest. */
function useGoTo(): (tab: SponsorTab) => void {
  const shell = useSponsorShellOptional();
  const { setActiveTab } = useTabNavigationActions();
  return tab => {
    // Inside the shell, `reseau` opens on its messages segment and the other tabs get no segment.
    // Outside it there are just two targets: `reseau` leads to the main messages tab, while
    // `offres` and `pilotage` both end on `home`.
    if (shell) shell.navigate(sponsorTabRoute(tab, tab === 'reseau' ? 'messages' : undefined));
    else setActiveTab(tab === 'reseau' ? 'messages' : 'home');
  };
}

function Brand({ profile, shellMode }: { profile: User; shellMode: boolean }) {
  const { refreshProfile } = useAuth();
  const { analytics, stats, error, refresh } = useSponsorDashboard(profile.uid, sponsorCompanyName(profile));
  // True when the read failed and left no analytics. The two count subtitles are then dropped, so
  // that a failed read does not pass for real figures. An error that comes while analytics are
  // present leaves the counts in place, with the banner above them.
  const isUnread = Boolean(error) && !analytics;
  const goTo = useGoTo();
  const signOut = useConfirmedSignOut('Quitter votre session sponsor ?', 'Déconnexion');
  // Undefined means that no sub-screen is open. One value for the four of them means that two can
  // never be open together.
  const [open, setOpen] = useState<SubScreen>();
  const close = () => setOpen(undefined);
  // The hook gives two parts that belong together: `links` become rows of the account section,
  // with `label` and `hint` renamed to `title` and `subtitle`, and `portal` is rendered beside the
  // scrolling page. Leaving out the portal would cut the links off from what it renders.
  const guardian = useGuardianEntry();

  // The four elements are created on each render, but an element runs nothing until it is
  // rendered, and only the one picked by `open` reaches the stack. Saving the brand refreshes the
  // session's profile, from which this page takes its name, zone and bio.
  const subScreens: Record<SubScreen, ReactElement> = {
    brand: <EditProfileScreen user={profile} onBack={close} onSaved={refreshProfile} />,
    referral: <ReferralScreen onBack={close} />,
    terms: <LegalDocumentScreen documentId="terms" onBack={close} />,
    privacy: <LegalDocumentScreen documentId="privacy" onBack={close} />,
  };
  // The bar under the page differs: the shell's navigation or the main tab bar. The matching
  // inset, plus `spacing.xl`, lets the sign-out button at the end scroll clear of it.
  const inset = shellMode ? SPONSOR_NAV_INSET : TAB_BAR_CONTENT_INSET;
  return (
    <ScreenStack pushed={open && subScreens[open]} onBack={close}>
      <PageScroll style={styles.ground} contentContainerStyle={[styles.content, { paddingBottom: inset + spacing.xl }]}>
        {!shellMode && (
          <SponsorScreenHeader title="Ma marque" subtitle="Votre identité publique et votre zone d’activité." />
        )}
        <IdentityCard profile={profile} />
        <ReadFailedBanner error={error} onRetry={refresh} />
        {analytics && <SponsorAnalyticsPanel analytics={analytics} />}
        <ProfileMenuSection
          title="Marque"
          colors={COLORS}
          items={[
            {
              title: 'Modifier la marque',
              subtitle: 'Nom, ville, présentation',
              icon: 'business',
              // `setOpen` keeps this page mounted under the sub-screen, while the `goTo` rows
              // below leave for a different tab.
              onPress: () => setOpen('brand'),
            },
            {
              title: 'Mes campagnes',
              subtitle: 'Offres et financements clubs',
              icon: 'briefcase',
              onPress: () => goTo('offres'),
            },
            {
              title: 'Réseau sponsors',
              subtitle: isUnread ? undefined : `${formatCount(stats.leads, 'contact')} · prospects locaux`,
              icon: 'chat',
              onPress: () => goTo('reseau'),
            },
            {
              title: 'Performance marque',
              subtitle: isUnread ? undefined : formatCount(stats.impressions, 'impression'),
              icon: 'search',
              onPress: () => goTo('pilotage'),
            },
          ]}
        />
        <ProfileMenuSection
          title="Compte"
          colors={COLORS}
          items={[
            { title: 'Parrainage', icon: 'people', onPress: () => setOpen('referral') },
            ...guardian.links.map(({ label, hint, ...link }) => ({ ...link, title: label, subtitle: hint })),
            { title: 'Conditions générales', icon: 'document', onPress: () => setOpen('terms') },
            { title: 'Confidentialité', icon: 'lock', onPress: () => setOpen('privacy') },
          ]}
        />
        <PressableSpring accessibilityRole="button" onPress={() => signOut()} style={styles.signOut}>
          <KorvelText style={styles.signOutLabel}>Se déconnecter</KorvelText>
        </PressableSpring>
      </PageScroll>
      {guardian.portal}
    </ScreenStack>
  );
}

function IdentityCard({ profile }: { profile: User }) {
  // Missing or empty parts are dropped before the join: 'Lyon' and 'Rhône' give 'Lyon · Rhône',
  // and 'Lyon' alone gives 'Lyon' with no separator. With neither, the result is an empty string
  // and the line is left out. The ternary below matters, since `zone && …` would put that empty
  // string straight into a View, and React Native wants strings inside a text component.
  const zone = [profile.city, profile.department].filter(Boolean).join(' · ');
  // A missing or empty bio removes the whole block, so its top border never shows without text.
  const bio = profile.profile?.bio;
  // The pill follows the same check that decides whether campaigns are allowed, so the card holds
  // no second rule that could drift from it.
  const isVerified = isSponsorCampaignAllowed(profile).allowed;
  return (
    <SponsorCard>
      <View style={styles.identity}>
        <View style={styles.tile}>
          <Icon name="briefcase" variant="filled" size={26} color={SPONSOR_THEME.goldLight} />
        </View>
        <View style={styles.texts}>
          <KorvelText
            variant="title"
            accessibilityRole="header"
            numberOfLines={2}
            adjustsFontSizeToFit
            minimumFontScale={0.75}
          >
            {sponsorCompanyName(profile)}
          </KorvelText>
          {zone ? (
            <KorvelText variant="caption" numberOfLines={1} style={styles.quiet}>
              {zone}
            </KorvelText>
          ) : null}
          {isVerified && (
            <View style={styles.pill}>
              <SponsorPill label="Compte sponsor vérifié" />
            </View>
          )}
        </View>
      </View>
      {bio ? (
        <View style={styles.bio}>
          <KorvelText style={styles.quiet}>{bio}</KorvelText>
        </View>
      ) : null}
    </SponsorCard>
  );
}

/**
 * `texts` takes the width that the 56-point tile leaves. That bound is what makes a long company
 * name wrap to two lines and shrink, down to 0.75 of its size, instead of running out of the card.
 */
const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: SPONSOR_THEME.background },
  content: { gap: spacing.lg, paddingTop: spacing.lg },
  identity: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 56,
    height: 56,
    borderRadius: radius.pill,
    backgroundColor: SPONSOR_THEME.primarySoft,
  },
  texts: { flex: 1, gap: spacing.xs },
  quiet: { color: SPONSOR_THEME.textSecondary },
  pill: { alignItems: 'flex-start' },
  bio: {
    marginTop: spacing.xs,
    paddingTop: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: SPONSOR_THEME.borderSubtle,
  },
  signOut: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    padding: spacing.md,
    borderWidth: 1,
    borderColor: SPONSOR_THEME.borderSubtle,
    borderRadius: radius.lg,
    backgroundColor: SPONSOR_THEME.surface,
  },
  signOutLabel: { fontWeight: '700', color: '#EF4444' },
});

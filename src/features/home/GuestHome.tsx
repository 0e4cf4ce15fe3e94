/*
 * Draws the home for visitors who aren't signed in, as one of three views: a one-time question
 * about what they are after, the sponsors page, or the discovery page. Which one appears follows
 * from the stored answer flag, the product line and a local switch for the sponsors, checked in
 * that order. Sections needed later arrive as separate components and are left out until they have
 * loaded. Most ways onward lead to the sign-up or login form or to another tab.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { bestEffort } from '@/core/bestEffort';
import { useAuth } from '@/core/session/useAuth';
import { useProductLine } from '@/core/session/useProductLine';
import { KorvelScreenCanvas } from '@/design/KorvelScreenCanvas';
import { KorvelText } from '@/design/KorvelText';
import { PageScroll } from '@/design/page/PageScroll';
import { READING_WIDTH } from '@/design/page/pageLayout';
import { spacing } from '@/design/tokens';
import { PoleHelpChatbot } from '@/features/assistants/PoleHelpChatbot';
import { LateConfigNotice } from '@/features/configuration/LateConfigNotice';
import { useLaunchIntro } from '@/features/onboarding/LaunchIntroProvider';
import { ONBOARDING_PRIORITY_SEEN_KEY, useShownOnce } from '@/features/onboarding/launchDevice';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useBackPress } from '@/motion/useBackPress';
import { lateComponent } from '@/navigation/lateComponent';
import { lazyScreens } from '@/navigation/lazyScreens';
import { useTabCommands } from '@/navigation/tabNavigation';
import { usePendingTargetOf } from '@/navigation/usePendingTargetOf';
import { useDiscoverLiveData } from '@/services/dashboard/useDiscoverLiveData';
import { DiscoverGuestHero } from './discover/DiscoverGuestHero';
import { DiscoverQuickAccess } from './discover/DiscoverQuickAccess';
import {
  type DiscoverQuickId,
  discoverAsksPriority,
  discoverQuickItemsForLine,
  discoverShowsMercatoPreview,
} from './discover/discoverContent';
import type { OnboardingChoice } from './discover/OnboardingPriorityScreen';

const { SponsorsScreen } = lazyScreens(() => import('@/features/sponsors/SponsorsScreen'));

// Needed once on a device, after the first frame, or by one line: the first script does without them.
const question = lateComponent(() => import('./discover/late').then(late => late.OnboardingPriorityScreen));
const strip = lateComponent(() => import('./discover/late').then(late => late.DiscoverActivityStrip));
const space = lateComponent(() => import('./discover/late').then(late => late.DiscoverSponsorSpace));

/**
 * A labelled block of the discovery page; the label's growth with the system font size is capped
 * at 1.15.
 */
const Section = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.section}>
    <KorvelText variant="eyebrow" maxFontSizeMultiplier={1.15}>
      {label}
    </KorvelText>
    {children}
  </View>
);

/** The application's first screen: the universe that a visitor has chosen, and the ways in. */
export function GuestHome() {
  const { configured } = useAuth();
  const { productLine, setProductLine, setProSignupPresetRole } = useProductLine();
  const { openAuth, openMercato, openMatchs, setActiveTab } = useTabCommands();
  const { openSpacePicker } = useLaunchIntro();
  const { t } = useTranslation();
  const isWide = useWindowDimensions().width >= 768;
  const { posts, loading } = useDiscoverLiveData();
  const [isUnanswered, noteQuestion] = useShownOnce(ONBOARDING_PRIORITY_SEEN_KEY, false);
  // Compares with `true`, so any other value of the flag leaves the question out. The product line
  // must call for the question as well.
  const isQuestionDue = isUnanswered === true && discoverAsksPriority(productLine);
  usePendingTargetOf('home');
  // Kept here and not in the tab navigation: the sponsors page takes the place of the home inside
  // the same tab, and leaving it flips this back.
  const [isAtSponsors, setAtSponsors] = useState(false);
  const leaveSponsors = () => setAtSponsors(false);
  // A handler is passed just while the sponsors page is open; otherwise this screen hands over
  // `undefined` and has no back action of its own.
  useBackPress(isAtSponsors ? leaveSponsors : undefined);

  const isSponsor = productLine === 'sponsor';
  // The section is there while posts load, and goes away if loading ends with none.
  const showsPosts = discoverShowsMercatoPreview(productLine) && (loading || posts.length > 0);
  // These three calls are hooks, so they stand above the early returns and run on every render;
  // the argument says whether the component is wanted yet.
  const { Component: Question } = question.useArrival(isQuestionDue);
  const { Component: Strip } = strip.useArrival(showsPosts);
  const { Component: Space } = space.useArrival(isSponsor);

  // The steps run strictly one after another: the question is noted as seen, then the line and the
  // role are set, and sign-up opens last, so the form comes up after both choices have been
  // handled.
  async function answer({ targetProductLine, targetRole }: OnboardingChoice): Promise<void> {
    await noteQuestion();
    await bestEffort('[discover] line', () => setProductLine(targetProductLine));
    // After the line, which sets a role of its own.
    await bestEffort('[discover] role', () => setProSignupPresetRole(targetRole));
    openAuth('signup');
  }
  // Typed by `DiscoverQuickId`, so a new shortcut doesn't compile until it has an action here.
  // Three of them use the tab commands; `sponsors` sets local state.
  const quick: Record<DiscoverQuickId, () => void> = {
    mercato: () => openMercato('home'),
    matchs: () => openMatchs({ homeTab: 'season' }),
    reels: () => setActiveTab('reels'),
    sponsors: () => setAtSponsors(true),
  };

  // Placed above the question and the discovery page, but not above the sponsors page.
  const notice = configured ? null : <LateConfigNotice compact blockingOnly />;
  // Until the question's code has arrived, `Question` is empty and the visitor sees the page below
  // instead of a blank screen.
  if (isQuestionDue && Question)
    return (
      <>
        {notice}
        <Question onChoice={choice => void answer(choice)} onSkip={() => void noteQuestion()} />
      </>
    );
  // Sponsors are shown in guest mode, and whatever needs an account there opens the login form.
  if (isAtSponsors)
    return <SponsorsScreen guestMode onBack={leaveSponsors} onLoginRequired={() => openAuth('login')} />;
  return (
    <KorvelScreenCanvas>
      {notice}
      <PageScroll showsVerticalScrollIndicator={false} contentContainerStyle={isWide ? styles.wide : styles.page}>
        <DiscoverGuestHero
          productLine={productLine}
          onSignup={() => openAuth('signup')}
          onLogin={() => openAuth('login')}
          onUniversePress={() => openSpacePicker()}
        />
        {discoverQuickItemsForLine(productLine).length > 0 && (
          <Section label={t('discover.quickAccess')}>
            <DiscoverQuickAccess productLine={productLine} onPress={id => quick[id]()} />
          </Section>
        )}
        {showsPosts && Strip && (
          <Section label={t('discover.live')}>
            <Strip posts={posts} loading={loading} onPress={() => openAuth('signup')} />
          </Section>
        )}
        {isSponsor && Space && <Space />}
      </PageScroll>
      <PoleHelpChatbot />
    </KorvelScreenCanvas>
  );
}

/**
 * `wide` applies from a window width of 768 and caps the content at the reading width; below that,
 * `page` lets it fill the screen with smaller gaps.
 */
const styles = StyleSheet.create({
  page: { gap: spacing.xl, paddingTop: spacing.xs },
  wide: { gap: spacing.xxl, maxWidth: READING_WIDTH, paddingTop: spacing.sm },
  section: { gap: spacing.sm },
});

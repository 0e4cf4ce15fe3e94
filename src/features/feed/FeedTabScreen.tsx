/*
 * Decides from the session what the feed tab shows: the community's page once there is a profile,
 * a spinner while the session is still loading, and otherwise an invitation to sign in. The button
 * of that invitation opens the login through the tab commands, and the page takes its place when a
 * profile appears.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useAuth } from '@/core/session/useAuth';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { PageScroll } from '@/design/page/PageScroll';
import { spacing } from '@/design/tokens';
import { useThemedScreen } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { TabScreenShell } from '@/navigation/TabScreenShell';
import { useTabCommands } from '@/navigation/tabNavigation';
import { FeedHomeScreen } from './FeedHomeScreen';

/** The feed as a main tab: the community's page, or a prompt for guests. */
export function FeedTabScreen() {
  const { loading } = useAuth();
  const profile = useSessionProfile();
  const { colors } = useThemedScreen();
  // The profile is tested before loading, so a page already shown isn't swapped for a spinner if
  // loading turns true again. The invitation comes last, so that somebody signed in doesn't see it
  // while the session is read.
  if (profile) return <FeedHomeScreen profile={profile} />;
  return loading ? <ActivityIndicator size="large" color={colors.brand} style={styles.loading} /> : <GuestFeed />;
}

/**
 * A component of its own, so these hooks run only for guests.
 */
function GuestFeed() {
  const { t } = useTranslation();
  const { isWoman } = useThemedScreen();
  const { openAuth } = useTabCommands();
  return (
    <TabScreenShell
      flat
      title={t('feed.title')}
      subtitle={t(isWoman ? 'feed.subtitle.woman' : 'feed.subtitle.default')}
    >
      <PageScroll contentContainerStyle={styles.guest}>
        <KorvelText variant="title" accessibilityRole="header" style={styles.text}>
          {t('feed.guest.title')}
        </KorvelText>
        <KorvelText muted style={styles.text}>
          {t('feed.guest.body')}
        </KorvelText>
        <KorvelButton label="Se connecter" onPress={() => openAuth('login')} />
      </PageScroll>
    </TabScreenShell>
  );
}

/**
 * flexGrow lets the guest's content fill the page and be centred when short, yet grow past it and
 * scroll when long.
 */
const styles = StyleSheet.create({
  loading: { flex: 1 },
  guest: { flexGrow: 1, justifyContent: 'center', gap: spacing.lg },
  text: { textAlign: 'center' },
});

/*
 * Shows the label of a locked tool, a message built from its lockReason, and two ways out through
 * the shell's navigation: the main button asks for 'profil', the link below it for 'today'.
 * Whether the item is locked isn't checked here; that is decided by whoever renders the pane.
 */
import { Pressable, StyleSheet } from 'react-native';
import { TOUCH_TARGET } from '@/design/tokens';
import { useCoachShellNav } from '@/kits/coach/CoachShellNavProvider';
import { CoachPane } from '@/kits/coach/chrome/CoachPane';
import { CoachChapterScroll } from '@/kits/coach/components/CoachChapterScroll';
import { CoachEmptyState } from '@/kits/coach/components/CoachEmptyState';
import { CoachText } from '@/kits/coach/components/CoachText';
import { coachVideoLockBody, coachVideoLockTitle } from '@/services/clubMedia/videoNotices';
import type { ResolvedCoachNavItem } from '../coachNavAccess';

/** Replaces a tool that the coach may not use: the reason, and two buttons to go on. */
export function CoachLockedPane({ item }: { item: ResolvedCoachNavItem }) {
  // Without a shell around the pane there is nothing to navigate, so both presses below do
  // nothing.
  const nav = useCoachShellNav();
  return (
    <CoachPane title={item.label}>
      <CoachChapterScroll>
        <CoachText variant="section" muted>
          {item.label}
        </CoachText>
        <CoachEmptyState
          title={coachVideoLockTitle()}
          body={coachVideoLockBody(item.lockReason)}
          cta="Ouvrir Profil"
          onPress={() => nav?.requestNav('profil')}
        />
        <Pressable accessibilityRole="button" onPress={() => nav?.requestNav('today')} style={styles.link}>
          <CoachText variant="section" accent style={styles.linkText}>
            Retour Accueil jour J
          </CoachText>
        </Pressable>
      </CoachChapterScroll>
    </CoachPane>
  );
}

/**
 * The link is only a line of text, so minHeight gives it the height of a full touch target. With
 * flex-start it is as wide as its text instead of filling the row.
 */
const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: TOUCH_TARGET },
  linkText: { fontSize: 15 },
});

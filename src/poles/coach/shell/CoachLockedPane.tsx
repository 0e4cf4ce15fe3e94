import { Pressable, StyleSheet } from 'react-native';
import { TOUCH_TARGET } from '@/design/tokens';
import { coachVideoLockBody, coachVideoLockTitle } from '@/features/tactics/videoNotices';
import { useCoachShellNav } from '../CoachShellNavProvider';
import { CoachPane } from '../chrome/CoachPane';
import type { ResolvedCoachNavItem } from '../coachNavAccess';
import { CoachChapterScroll } from '../kit/CoachChapterScroll';
import { CoachEmptyState } from '../kit/CoachEmptyState';
import { CoachText } from '../kit/CoachText';

/** In place of a tool that the coach may not use: why not, and two ways on. */
export function CoachLockedPane({ item }: { item: ResolvedCoachNavItem }) {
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

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: TOUCH_TARGET },
  linkText: { fontSize: 15 },
});

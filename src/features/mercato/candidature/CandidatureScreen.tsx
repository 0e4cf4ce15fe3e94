/*
 * Joins the two chapters of a player's mercato, the posts and the follow-up of applications, in
 * one tab pager. The hub is created once here and passed to both pages, so filters, scores and
 * applications stay the same when the player changes chapter. The active chapter is part of the
 * hub too, which lets a page switch to the other one. The count of sent applications appears
 * twice, on the chapter's badge and in the counter on the right of the heading.
 */
import { StyleSheet } from 'react-native';
import { getCandidatureChapters } from '@/design/chapters/chapters';
import { KorvelTabPager } from '@/design/KorvelTabPager';
import { KorvelText } from '@/design/KorvelText';
import { ScreenBackButton } from '@/design/ScreenBackButton';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatCount } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { TabScreenShell } from '@/navigation/TabScreenShell';
import { CandidaturePostsPage } from './CandidaturePostsPage';
import { CandidatureSuiviPage } from './CandidatureSuiviPage';
import type { CandidatureScreenProps } from './candidatureProps';
import { useCandidatureMercato } from './useCandidatureMercato';

/** A player's mercato: the open posts, and what came of their applications. */
export function CandidatureScreen(props: CandidatureScreenProps) {
  // Without onBack the heading has no back button.
  const { config, onBack, onOpenApplications } = props;
  const { t } = useTranslation();
  // The props hold all that the hook takes: the profile, the product line, the narrowed posts, the
  // search and the refresh.
  const hub = useCandidatureMercato(props);

  // Both pages get the same object: the screen's own props, then the hub and the joint reset.
  const page = {
    ...props,
    hub,
    // The filters belong to the hub and the search text to the parent, so each has to be cleared
    // where it lives. Resetting the filters alone would leave filtersActive true while there is
    // still a search.
    onResetAll() {
      hub.resetPostFilters();
      props.onSearchChange('');
    },
  };
  return (
    <TabScreenShell
      flat
      title={config.screenTitle}
      subtitle={config.screenSubtitle}
      left={onBack && <ScreenBackButton onPress={onBack} />}
      right={<SentCounter count={hub.sentCount} onPress={onOpenApplications} />}
    >
      <KorvelTabPager
        showFooter
        chapters={getCandidatureChapters(t)}
        activeChapter={hub.chapter}
        onChapterChange={hub.setChapter}
        badges={{ suivi: hub.sentCount }}
        pages={[
          { id: 'annonces', render: () => <CandidaturePostsPage {...page} /> },
          { id: 'suivi', render: () => <CandidatureSuiviPage {...page} /> },
        ]}
      />
    </TabScreenShell>
  );
}

/**
 * Can't be pressed at zero, which is also the count until the applications have loaded. The label
 * for screen readers puts the number and its noun together, as the two are separate texts on
 * screen.
 */
function SentCounter({ count, onPress }: { count: number; onPress: () => void }) {
  const { surfaceMuted, border } = useThemeColors();
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={formatCount(count, 'envoyée')}
      haptic
      disabled={count === 0}
      scaleTo={0.98}
      onPress={() => onPress()}
      style={[styles.counter, { backgroundColor: surfaceMuted, borderColor: border }]}
    >
      <KorvelText variant="section" accent={count > 0}>
        {count}
      </KorvelText>
      <KorvelText variant="caption" muted>
        envoyées
      </KorvelText>
    </PressableSpring>
  );
}

/**
 * The minimum width keeps the counter from changing size between small counts, and the minimum
 * height keeps it easy to touch.
 */
const styles = StyleSheet.create({
  counter: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 72,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderWidth: 1,
    borderRadius: radius.md,
  },
});

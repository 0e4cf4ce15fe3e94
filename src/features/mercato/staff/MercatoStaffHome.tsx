/*
 * Frames the staff mercato as three chapters in a tab pager, with a publish button below them. The
 * props from the shell pass through to each page, while this component adds the selected chapter
 * and the count of pending applications. That count feeds both a badge and the tools page.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getMercatoStaffChapters } from '@/design/chapters/chapters';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelTabPager } from '@/design/KorvelTabPager';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { ScreenBackButton } from '@/design/ScreenBackButton';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useReloadOnClose } from '@/navigation/screens/useReloadOnClose';
import { TabScreenShell } from '@/navigation/TabScreenShell';
import { useStaffMercatoPipeline } from '@/services/recruitment/useStaffMercatoPipeline';
import { ExplorePage } from './ExplorePage';
import { StaffPostsPage } from './StaffPostsPage';
import type { MercatoStaffHomeProps } from './staffHomeProps';
import { ToolsPage } from './ToolsPage';

/**
 * These ids must match those in `pages` and the keys of `badges`.
 */
type Chapter = 'explorer' | 'annonces' | 'outils';

/** The mercato of staff and guests. */
export function MercatoStaffHome(props: MercatoStaffHomeProps) {
  const { profile, config, onBack, headerRight, filteredPosts, onCreatePost } = props;
  const { t } = useTranslation();
  const [chapter, setChapter] = useState<Chapter>('explorer');
  // Counts as 0 while the pipeline gives no number, so the badge and ToolsPage can rely on one.
  const { pendingApplications = 0, reload } = useStaffMercatoPipeline(profile);
  useReloadOnClose(reload);
  // Replaces the shell's onRefresh for the posts page, so refreshing there renews the pending
  // count along with posts and stats.
  const refresh = async () => void (await Promise.all([props.onRefresh(), reload()]));
  // The posts badge follows the search: with 8 posts loaded and 3 matching, it shows 3. The
  // override of onRefresh must come after the spread props to take effect. The footer sits outside
  // the pager, so it stays in place across chapters.
  return (
    <TabScreenShell
      atmosphere={profile && 'dynamic_competitive'}
      caption={config.eyebrow}
      title={config.screenTitle}
      subtitle={config.screenSubtitle}
      left={onBack && <ScreenBackButton onPress={onBack} />}
      right={headerRight}
    >
      <KorvelTabPager
        chapters={getMercatoStaffChapters(t)}
        activeChapter={chapter}
        onChapterChange={setChapter}
        badges={{ annonces: filteredPosts.length, outils: pendingApplications }}
        pages={[
          { id: 'explorer', render: () => <ExplorePage {...props} /> },
          { id: 'annonces', render: () => <StaffPostsPage {...props} onRefresh={refresh} /> },
          { id: 'outils', render: () => <ToolsPage {...props} pendingApplications={pendingApplications} /> },
        ]}
      />
      {onCreatePost && (
        <View style={styles.footer}>
          <KorvelButton icon="add" label={config.fabLabel} onPress={onCreatePost} />
        </View>
      )}
    </TabScreenShell>
  );
}

const styles = StyleSheet.create({ footer: { ...PAGE_COLUMN, paddingVertical: spacing.sm } });

import { StyleSheet, View } from 'react-native';
import { APPLICATION_STATUS_LABEL } from '@/core/records/applicationPipeline';
import type { RecruitmentApplication, RecruitmentPost } from '@/core/records/recruitment';
import { loadedValue, useLatest } from '@/core/useLatest';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { List } from '@/design/list/List';
import { PageFrame } from '@/design/page/Page';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatTimeAgo } from '@/i18n/format';
import { readApplicationsOf, recruitmentService } from '@/services/recruitment/recruitmentService';

interface Sent {
  application: RecruitmentApplication;
  /** Undefined when it was deleted. */
  post?: RecruitmentPost;
}

const readSent = async (playerUid: string): Promise<Sent[]> =>
  Promise.all(
    (await readApplicationsOf(playerUid)).map(async application => ({
      application,
      post: await recruitmentService.getPostById(application.post_id).catch(() => undefined),
    })),
  );

/** What a player has applied for, and the answers. */
export function MyApplicationsScreen({ playerUid, onBack }: { playerUid: string; onBack: () => void }) {
  const sent = useLatest(readSent, playerUid);
  return (
    <PageFrame title="Mes candidatures" onBack={onBack}>
      <List
        source={sent}
        rows={loadedValue(sent)}
        keyOf={({ application }) => application.id}
        renderRow={row => <ApplicationCard {...row} />}
        empty={
          <View style={styles.empty}>
            <KorvelText variant="section">Aucune candidature</KorvelText>
            <KorvelText muted style={styles.centred}>
              Parcourez le Mercato et postulez aux annonces qui vous correspondent.
            </KorvelText>
          </View>
        }
      />
    </PageFrame>
  );
}

function ApplicationCard({ application, post }: Sent) {
  const { accentSoft } = useThemeColors();
  const { status, created_at, cover_letter } = application;
  return (
    <KorvelSurface variant="module" style={styles.card}>
      <View style={styles.top}>
        <KorvelText variant="caption" accent style={styles.fill}>
          {post?.club_name || 'Annonce'}
        </KorvelText>
        <View style={[styles.status, { backgroundColor: accentSoft }]}>
          <KorvelText variant="caption">{APPLICATION_STATUS_LABEL[status] ?? status}</KorvelText>
        </View>
      </View>
      <KorvelText variant="section">{post?.title || post?.position || 'Recrutement'}</KorvelText>
      <KorvelText variant="caption">{[formatTimeAgo(created_at), post?.city].filter(Boolean).join(' · ')}</KorvelText>
      {cover_letter ? (
        <KorvelText muted numberOfLines={2}>
          {cover_letter}
        </KorvelText>
      ) : null}
    </KorvelSurface>
  );
}

const styles = StyleSheet.create({
  empty: { alignItems: 'center', gap: spacing.sm, paddingVertical: spacing.xxl },
  centred: { textAlign: 'center' },
  card: { gap: spacing.xs, padding: spacing.lg },
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  fill: { flex: 1 },
  status: { paddingHorizontal: spacing.md, paddingVertical: 2, borderRadius: radius.pill },
});

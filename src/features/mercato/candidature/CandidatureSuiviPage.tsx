/*
 * Lists the player's applications with their answers, under a few tips. The rows are the hub's
 * sent applications, the same that feed the counters, so the page reads nothing itself. Pressing a
 * card opens its post, the empty state sends the player to the posts chapter through the hub, and
 * a footer leads to the full list once something has been sent.
 */
import { StyleSheet, View } from 'react-native';
import { loadedValue } from '@/core/useLatest';
import { Icon } from '@/design/Icon';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { List } from '@/design/list/List';
import { SkeletonList } from '@/design/SkeletonList';
import { spacing } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { useTranslation } from '@/i18n/LocaleProvider';
import { SentApplicationCard } from '../applications/SentApplicationCard';
import type { CandidaturePageProps } from './candidatureProps';

/** How far the clubs have come with the player's applications. */
export function CandidatureSuiviPage(props: CandidaturePageProps) {
  // onOpenApplications serves the footer here and the counter in the screen's heading, so both
  // lead to the same place.
  const { hub, onSelectPost, onOpenApplications } = props;
  // The list gets the state of sent but not its own reload: that is replaced by the hub's refresh,
  // which reads the posts as well and keeps the two chapters in step. The wrapper drops the
  // results of the refresh, as its caller expects a promise of nothing.
  const { sent, setChapter } = hub;
  return (
    <List
      source={{ ...sent, reload: async () => void (await hub.handleRefresh()) }}
      rows={loadedValue(sent)}
      keyOf={({ application }) => application.id}
      renderRow={row => <SentApplicationCard {...row} onOpenPost={onSelectPost} />}
      loading={<SkeletonList count={3} variant="card" />}
      header={<Tips />}
      empty={
        <ListEmptyPanel
          icon="briefcase"
          title="Aucune candidature"
          subtitle="Parcourez les annonces et postulez en quelques lignes."
          primaryCta={{ label: 'Voir les annonces', onPress: () => setChapter('annonces') }}
        />
      }
      footer={
        hub.sentCount > 0 && (
          <KorvelButton variant="ghost" label="Voir tout dans mon profil →" onPress={onOpenApplications} />
        )
      }
    />
  );
}

/**
 * Passed as the list's header and independent of the applications. Each tip's text is also its
 * key, so no two tips may read the same.
 */
function Tips() {
  const { t } = useTranslation();
  const ink = useAccentInk();
  return (
    <View style={styles.tips}>
      <KorvelText muted>Suivez vos réponses clubs et relancez depuis votre profil.</KorvelText>
      <KorvelText variant="eyebrow">Conseils</KorvelText>
      {['Personnalisez chaque lettre de motivation', t('mercato.tracking.tip1'), t('mercato.tracking.tip2')].map(
        tip => (
          <View key={tip} style={styles.tip}>
            <Icon name="football" size={14} color={ink} />
            <KorvelText variant="caption" style={styles.fill}>
              {tip}
            </KorvelText>
          </View>
        ),
      )}
    </View>
  );
}

/**
 * The tip's text takes the width left by the icon, so a long one wraps beside it.
 */
const styles = StyleSheet.create({
  tips: { gap: spacing.sm },
  tip: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  fill: { flex: 1 },
});

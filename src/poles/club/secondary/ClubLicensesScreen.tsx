import { StyleSheet, View } from 'react-native';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { ClubActionRow } from '@/kits/club/components/ClubActionRow';
import { ClubBrandHeader } from '@/kits/club/components/ClubBrandHeader';
import { ClubChapterScroll } from '@/kits/club/components/ClubChapterScroll';
import { ClubEmptyState } from '@/kits/club/components/ClubEmptyState';
import { ClubSectionCard } from '@/kits/club/components/ClubSectionCard';
import { ClubSmartCard } from '@/kits/club/components/ClubSmartCard';
import { ClubStatusPill } from '@/kits/club/components/ClubStatusPill';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { clubPlaceholder } from '../components/clubPlaceholder';

const MOST_LISTED = 10;

/** How many of the club's players have proven who they are. */
export function ClubLicensesScreen() {
  const workspace = useClubWorkspace();
  const { players, refresh, refreshing, error } = workspace;
  const isValid = ({ verification_status }: (typeof players)[number]) => verification_status === 'VERIFIED';
  const valid = players.filter(isValid).length;
  return (
    clubPlaceholder(workspace) ?? (
      <ClubChapterScroll button="corner" refreshing={refreshing} onRefresh={refresh}>
        <ClubBrandHeader
          isPaneTitle
          title="Licences & Documents"
          subtitle="Suivi des adhésions, pièces d'identité et certificats"
        />
        <ReadFailedBanner error={error} onRetry={refresh} />
        <View style={styles.figures}>
          <ClubSmartCard label="Licences Validées" value={valid} icon="checkmark-circle" tone="success" index={0} />
          <ClubSmartCard label="En Attente" value={players.length - valid} icon="time" tone="warning" index={1} />
        </View>
        <ClubSectionCard title="Contrôle des Adhésions">
          {players.length === 0 && (
            <ClubEmptyState
              icon="document"
              title="Aucun joueur"
              body="Les joueurs inscrits à votre club apparaîtront ici."
            />
          )}
          {players.slice(0, MOST_LISTED).map(player => (
            <ClubActionRow
              key={player.uid}
              label={player.display_name || 'Joueur'}
              hint={player.email}
              trailing={
                isValid(player) ? (
                  <ClubStatusPill label="Valide" tone="ok" />
                ) : (
                  <ClubStatusPill label="À vérifier" tone="warn" />
                )
              }
            />
          ))}
        </ClubSectionCard>
      </ClubChapterScroll>
    )
  );
}

const styles = StyleSheet.create({ figures: { flexDirection: 'row', gap: clubSpace.md } });

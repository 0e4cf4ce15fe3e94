/*
 * Draws the club's licence figures, verified and still waiting, above a list of players with a
 * verification pill. Three reads feed it: the workspace gives the club id and player total,
 * useFirstPlayers the listed players, and a separate count the verified ones. The screen draws
 * what has arrived and shows '…' or nothing for the rest. One banner reports the first error
 * found, and one refresh restarts the three reads.
 */
import { StyleSheet, View } from 'react-native';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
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
import { useFirstPlayers } from '@/kits/club/workspace/useFirstPlayers';
import { countVerifiedPlayers } from '@/services/clubs/clubRoster';
import { clubPlaceholder } from '../components/clubPlaceholder';

/**
 * Resolves to 0 without asking the service when there is no club id, so the hook can run before
 * the workspace knows its club.
 */
const readVerified = async (clubId?: string): Promise<number> => (clubId ? countVerifiedPlayers(clubId) : 0);

/** How many of the club's players have proven who they are. */
export function ClubLicensesScreen() {
  const workspace = useClubWorkspace();
  const { clubId, counts, refreshing } = workspace;
  const first = useFirstPlayers(clubId);
  const verified = useLatest(readVerified, clubId);
  // Undefined means the count is not there yet. The cards test for undefined and not for
  // falsiness, so a real 0 is shown as 0.
  const valid = loadedValue(verified);
  const refresh = () => void Promise.all([workspace.refresh(), first.refresh(), verified.reload()]);
  // The placeholder is consulted after the hooks, so the same hooks run on every render even when
  // it replaces the screen. The waiting figure is the total minus the verified: 20 players with 14
  // verified gives 6. The two numbers come from separate reads and can disagree, so 12 players
  // against 13 verified is held at 0 instead of showing -1.
  return (
    clubPlaceholder(workspace) ?? (
      <ClubChapterScroll button="corner" refreshing={refreshing} onRefresh={refresh}>
        <ClubBrandHeader
          isPaneTitle
          title="Licences & Documents"
          subtitle="Suivi des adhésions, pièces d'identité et certificats"
        />
        <ReadFailedBanner error={workspace.error ?? first.error ?? loadError(verified)} onRetry={refresh} />
        <View style={styles.figures}>
          <ClubSmartCard
            label="Licences Validées"
            value={valid ?? '…'}
            icon="checkmark-circle"
            tone="success"
            index={0}
          />
          <ClubSmartCard
            label="En Attente"
            value={valid === undefined ? '…' : Math.max(0, counts.players - valid)}
            icon="time"
            tone="warning"
            index={1}
          />
        </View>
        <ClubSectionCard title="Contrôle des Adhésions">
          {first.value?.length === 0 && (
            <ClubEmptyState
              icon="document"
              title="Aucun joueur"
              body="Les joueurs inscrits à votre club apparaîtront ici."
            />
          )}
          {first.value?.map(({ player }) => (
            <ClubActionRow
              key={player.uid}
              label={player.display_name || 'Joueur'}
              hint={player.email}
              trailing={
                player.verification_status === 'VERIFIED' ? (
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

/*
 * Puts a score card above a player's profile and, below it, the club's panels when the viewer may
 * use them. Two facts about the viewer pick the result: a club id, and isCheckedStaff. With both,
 * the panels appear; with a club alone, a line asks for the document; without a club, neither is
 * shown and the score stands by itself.
 */
import { StyleSheet } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { User } from '@/core/records/user';
import { isCheckedStaff } from '@/core/roles';
import type { OpportunityScore } from '@/core/scoring/opportunityScore';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { PlayerOneClickRecruitmentPanel } from './PlayerOneClickRecruitmentPanel';
import { PlayerScoutingShortlistPanel } from './PlayerScoutingShortlistPanel';
import { PlayerScoutReportsPanel } from './PlayerScoutReportsPanel';

interface Props {
  staff: User;
  player: PublicUser;
  /**
   * Computed by the caller; the score shown here is also the one handed to the shortlist panel.
   */
  opportunity: OpportunityScore;
}

/** What staff see above a player's profile. The club's tools are for staff whom an operator has verified. */
export function ScoutingTools({ staff, player, opportunity: { score, label, reasons } }: Props) {
  // Compared with the player's club further down, so a player with no club also counts as one who
  // can be recruited.
  const clubId = staff.profile.club_id;
  // The fallback only satisfies the string type: the panels that take these props are rendered
  // under a truthy clubId.
  const tools = { staff, player, clubId: clubId ?? '' };
  return (
    <>
      <KorvelSurface variant="accent" style={styles.card}>
        <KorvelText variant="caption" accent style={styles.bold}>
          {`Opportunity Score ${score}% · ${label}`}
        </KorvelText>
        {reasons.length > 0 && (
          <KorvelText variant="caption" numberOfLines={2}>
            {reasons.join(' · ')}
          </KorvelText>
        )}
        {clubId && !isCheckedStaff(staff) && (
          <KorvelText variant="caption">
            Validez votre justificatif depuis l’onglet Profil pour ouvrir la shortlist et les rapports du club.
          </KorvelText>
        )}
      </KorvelSurface>
      {clubId && isCheckedStaff(staff) && (
        <>
          <PlayerScoutingShortlistPanel {...tools} scoutingScore={score} />
          <PlayerScoutReportsPanel {...tools} />
          {player.profile.club_id !== clubId && <PlayerOneClickRecruitmentPanel {...tools} />}
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({ card: { gap: spacing.xs, padding: spacing.lg }, bold: { fontWeight: '800' } });

/*
 * Switches between the list of teams and the space of the selected team, with the selection kept
 * in the shell navigation and not here. The list takes its rows from the workspace, passes them
 * through useTeamSizes for the cards, and sums them up for the header and the coach warning.
 * Pressing a card sets the selected team, which makes the screen swap to its space; going back
 * clears the selection. The form for a new team opens at the foot of the list.
 */
import { View } from 'react-native';
import { Icon } from '@/design/Icon';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { useClubShellNav } from '@/kits/club/ClubShellNavProvider';
import { ClubActionRow } from '@/kits/club/components/ClubActionRow';
import { ClubBrandHeader } from '@/kits/club/components/ClubBrandHeader';
import { ClubChapterScroll } from '@/kits/club/components/ClubChapterScroll';
import { ClubEmptyState } from '@/kits/club/components/ClubEmptyState';
import { ClubSectionCard } from '@/kits/club/components/ClubSectionCard';
import { ClubShortcuts } from '@/kits/club/components/ClubShortcuts';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubRadius, clubSpace } from '@/kits/club/look/clubDesignSystem';
import { clubStyles } from '@/kits/club/look/clubStyles';
import { useClubTheme, useClubTokens } from '@/kits/club/look/useClubTheme';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { useTeamSizes } from '@/kits/club/workspace/useTeamSizes';
import { PressableSpring } from '@/motion/PressableSpring';
import { ClubCardGrid } from '../components/ClubCardGrid';
import { ClubListHeading } from '../components/ClubListHeading';
import { clubPlaceholder } from '../components/clubPlaceholder';
import { ClubTeamCard } from './ClubTeamCard';
import { ClubTeamSpaceScreen } from './ClubTeamSpaceScreen';
import { summarizeClubTeamsStructure } from './clubTeamCards';
import { NewTeamForm } from './NewTeamForm';
import { useNewTeam } from './useNewTeam';

/** The club's teams, or the space of the one that is selected. */
export function ClubTeamsScreen() {
  const nav = useClubShellNav();
  const teamId = nav?.selectedTeamId;
  // The key makes React mount a fresh space when another team is selected, so no state of the
  // previous team carries over.
  if (teamId)
    return <ClubTeamSpaceScreen key={teamId} teamId={teamId} onBack={() => nav.setSelectedTeamId(undefined)} />;
  // The list is a component of its own, so its hooks belong to it and run only while it is shown.
  // Calling them here, after the early return, would change the hook order between renders.
  return <TeamList />;
}

function TeamList() {
  const nav = useClubShellNav();
  const { logoUrl } = useClubTheme();
  const workspace = useClubWorkspace();
  // Held by the list because the empty state and the "Nouvelle équipe" row both open the same
  // form.
  const newTeam = useNewTeam(workspace);
  const { teamRows, refreshing, refresh, error } = workspace;
  // Only the cards use these rows. The summary below works from teamRows, since it needs the coach
  // names and the club's total and not the size of single teams.
  const sizedRows = useTeamSizes(teamRows, workspace);
  // Three teams, one of them without a coach, and 40 players give '3 équipes · 40 licenciés · 1
  // sans coach'.
  const { teamCount, withoutCoach, subtitle } = summarizeClubTeamsStructure(teamRows, workspace.counts.players);
  // With no teams the header drops the summary for a prompt, the shortcuts disappear, and the
  // empty state replaces the list heading. The grid then simply has no cards, while the row for
  // adding a team stays in place in both cases.
  return (
    clubPlaceholder(workspace) ?? (
      <ClubChapterScroll button="corner" refreshing={refreshing} onRefresh={refresh}>
        <ClubBrandHeader
          isPaneTitle
          title="Équipes"
          subtitle={teamCount ? subtitle : 'Structurez les catégories du club'}
        />
        <ReadFailedBanner error={error} onRetry={refresh} />
        {teamCount > 0 && (
          <ClubShortcuts
            shortcuts={[
              { label: 'Joueurs', icon: 'people', onPress: () => nav?.requestNav('players') },
              { label: 'Coachs', icon: 'school', onPress: () => nav?.requestNav('coaches') },
              { label: 'Calendrier', icon: 'calendar', onPress: () => nav?.requestNav('calendar') },
            ]}
          />
        )}
        {withoutCoach > 0 && <CoachGap count={withoutCoach} onPress={() => nav?.requestNav('coaches')} />}
        {teamCount === 0 ? (
          <ClubEmptyState
            icon="football"
            title="Aucune équipe pour l’instant"
            body="Créez votre première catégorie (U7 → Seniors). Les joueurs et coachs s’y rattachent ensuite."
            actionLabel="Créer une équipe"
            onAction={newTeam.open}
          />
        ) : (
          <ClubListHeading title="Mes équipes" count={teamCount} />
        )}
        <ClubCardGrid>
          {sizedRows.map((row, index) => (
            <ClubTeamCard
              key={row.teamId}
              row={row}
              index={index}
              logoUrl={logoUrl}
              onPress={() => nav?.setSelectedTeamId(row.teamId)}
            />
          ))}
        </ClubCardGrid>
        <ClubSectionCard>
          <ClubActionRow icon="add" label="Nouvelle équipe" hint="Catégorie U7 → Seniors" onPress={newTeam.open} />
        </ClubSectionCard>
        {newTeam.isOpen && <NewTeamForm form={newTeam} />}
      </ClubChapterScroll>
    )
  );
}

/**
 * Expects a count of at least 1, which the list checks before rendering it: the singular text is a
 * fixed '1 équipe sans coach' and would also appear for 0.
 */
function CoachGap({ count, onPress }: { count: number; onPress: () => void }) {
  const tokens = useClubTokens();
  const styles = stylesOf(tokens);
  return (
    <PressableSpring accessibilityRole="button" haptic onPress={() => onPress()} style={styles.gap}>
      <Icon name="school" size={20} color={tokens.warning} />
      <View style={styles.texts}>
        <ClubText style={styles.title}>{count > 1 ? `${count} équipes sans coach` : '1 équipe sans coach'}</ClubText>
        <ClubText variant="caption" muted>
          Affecter depuis Coachs
        </ClubText>
      </View>
      <Icon name="chevron-forward" size={16} color={tokens.faint} />
    </PressableSpring>
  );
}

/**
 * A function of the theme tokens, because the border and the warning background take their colours
 * from the current theme.
 */
const stylesOf = clubStyles(tokens => ({
  gap: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: clubSpace.md,
    padding: clubSpace.lg,
    borderWidth: 1,
    borderColor: tokens.border,
    borderRadius: clubRadius.lg,
    backgroundColor: tokens.warningSoft,
  },
  texts: { flex: 1 },
  title: { fontWeight: '800' },
}));

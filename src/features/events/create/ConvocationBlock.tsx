import type { ComponentType, ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { isGeneralSquad, type Team } from '@/core/records/team';
import { useAppTheme } from '@/core/session/useProductLine';
import type { KorvelTextProps } from '@/design/KorvelText';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { ConvocationState } from './useConvocation';

export interface Choice {
  chosen: boolean;
  onPress: () => void;
}

/** The components that each look of the form supplies to the block. */
export interface ConvocationLook {
  Text: ComponentType<KorvelTextProps>;
  ModeChip: ComponentType<Choice & { label: string }>;
  TeamEntry: ComponentType<Choice & { team: Team; players: number }>;
  MemberEntry: ComponentType<Choice & { name: string; photoUrl?: string }>;
  /** The container of the entries. */
  List: ComponentType<{ children: ReactNode }>;
}

interface Props {
  convocation: ConvocationState;
  look: ConvocationLook;
}

/** How many will be convoked, once the club is read. */
export function ConvokedCount({ convocation: { load, countLine }, look: { Text } }: Props) {
  if (load.status === 'loading') return <ActivityIndicator />;
  if (load.status === 'failed') return <ReadFailedBanner error={load.error} onRetry={load.reload} />;
  return (
    <Text role="status" accent style={styles.count}>
      {countLine}
    </Text>
  );
}

/** Whole teams, or members picked by hand. */
export function ConvocationBlock({ convocation, look }: Props) {
  const { t } = useTranslation();
  const { isWoman } = useAppTheme();
  const { Text, ModeChip, TeamEntry, MemberEntry, List } = look;
  const { mode, teamIds, members, inviteeUids } = convocation;
  // Whoever has no team yet is in the general squad, which is of no use to others.
  const entries = convocation.entries.filter(
    ({ team, players }, _, all) => players > 0 || all.length === 1 || !isGeneralSquad(team),
  );
  const hint = (text: string) => (
    <Text variant="caption" muted>
      {text}
    </Text>
  );
  if (!convocation.clubId) return hint(t('coach.event.create.noClubHint'));
  return (
    <>
      {convocation.isRead && (
        <View style={styles.modes}>
          {(['teams', 'manual'] as const).map(each => (
            <ModeChip
              key={each}
              label={t(`coach.event.create.${each}Mode`)}
              chosen={mode === each}
              onPress={() => convocation.switchConvocationMode(each)}
            />
          ))}
        </View>
      )}
      {mode === 'teams' && (
        <>
          {hint(t('coach.event.create.teamsHint'))}
          <List>
            {entries.map(({ team, players }) => (
              <TeamEntry
                key={team.id}
                team={team}
                players={players}
                chosen={teamIds.includes(team.id)}
                onPress={() => convocation.toggleTeam(team.id)}
              />
            ))}
          </List>
        </>
      )}
      {mode === 'manual' && members.length > 0 && (
        <>
          {hint(t(isWoman ? 'coach.event.create.invitedWomen' : 'coach.event.create.invitedMen'))}
          <List>
            {members.map(({ uid, display_name, avatar_url }) => (
              <MemberEntry
                key={uid}
                name={display_name}
                photoUrl={avatar_url}
                chosen={inviteeUids.includes(uid)}
                onPress={() => convocation.toggleMember(uid)}
              />
            ))}
          </List>
        </>
      )}
      <ConvokedCount convocation={convocation} look={look} />
    </>
  );
}

const styles = StyleSheet.create({
  modes: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  count: { fontWeight: '700' },
});

import { StyleSheet, View } from 'react-native';
import type { Team } from '@/core/records/team';
import { Chip } from '@/design/Chip';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import { useClubTokens } from '@/kits/club/look/useClubTheme';

interface Props {
  label: string;
  teams: readonly Team[];
  chosen: string | undefined;
  onChoose: (teamId: string) => void;
}

/** One of the club's teams. */
export function TeamChips({ label, teams, chosen, onChoose }: Props) {
  const { accent, onAccent, foreground, elevated, border } = useClubTokens();
  return (
    <View role="radiogroup" aria-label={label} style={styles.group}>
      <ClubText variant="caption" muted>
        {label}
      </ClubText>
      <View style={styles.chips}>
        {teams.map(({ id, name }) => {
          const isChosen = id === chosen;
          return (
            <Chip
              key={id}
              role="radio"
              selected={isChosen}
              onPress={() => onChoose(id)}
              pillStyle={{
                backgroundColor: isChosen ? accent : elevated,
                borderColor: isChosen ? accent : border,
                borderWidth: 1,
              }}
            >
              <ClubText variant="caption" style={{ color: isChosen ? onAccent : foreground, fontWeight: '700' }}>
                {name}
              </ClubText>
            </Chip>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: clubSpace.xs },
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: clubSpace.sm },
});

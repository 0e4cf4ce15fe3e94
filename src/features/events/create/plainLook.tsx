import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { EventChip } from '../components/EventChip';
import { teamConvocationChipLabel } from '../inviteeRules';
import type { ConvocationLook } from './ConvocationBlock';

/** The choice of teams and players in the colours of the product line. */
export const PLAIN_LOOK: ConvocationLook = {
  Text: KorvelText,
  ModeChip: EventChip,
  TeamEntry: ({ team, players, ...choice }) => (
    <EventChip {...choice} label={teamConvocationChipLabel(team.name, team.category, players)} />
  ),
  MemberEntry: ({ name, photoUrl: _, ...choice }) => <EventChip {...choice} label={name} />,
  // They wrap: a mouse can't scroll a row sideways.
  List: ({ children }) => <View style={styles.chips}>{children}</View>,
};

const styles = StyleSheet.create({ chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });

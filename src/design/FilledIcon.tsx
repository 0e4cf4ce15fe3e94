import { StyleSheet, View } from 'react-native';
import { withAlpha } from './colour';
import { Icon } from './Icon';
import type { IconName } from './iconNames';

/** When filled, these icons would look like a disc, a square, a bowl and a bucket. */
const KNOWN_BY_THEIR_LINES: readonly IconName[] = ['football', 'calendar', 'trophy', 'bag'];

/** A filled icon that can still be told from the others: some keep their lines over a lighter fill. */
export function FilledIcon({ name, size, color }: { name: IconName; size: number; color: string }) {
  if (!KNOWN_BY_THEIR_LINES.includes(name)) return <Icon name={name} size={size} color={color} variant="filled" />;
  return (
    <View>
      <Icon name={name} size={size} color={withAlpha(color, 0.35)} variant="filled" />
      <View style={StyleSheet.absoluteFill}>
        <Icon name={name} size={size} color={color} />
      </View>
    </View>
  );
}

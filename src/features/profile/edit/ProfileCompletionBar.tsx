/*
 * Draws a strip for the profile editor from the percentage and missing labels that
 * getProfileCompletion derives from the user. It keeps no state of its own, so the strip follows
 * the user record it is given, not texts still being typed. The hint about missing entries needs
 * both a label to name and a window that isn't low.
 */
import { StyleSheet, View } from 'react-native';
import { getProfileCompletion } from '@/core/accounts/profileCompletion';
import type { User } from '@/core/records/user';
import { KorvelText } from '@/design/KorvelText';
import { ProgressBar } from '@/design/ProgressBar';
import { PAGE_COLUMN, useIsLowWindow } from '@/design/page/pageLayout';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

const MOST_NAMED = 3;

/** How much of the stored profile is filled in, and what to add next. */
export function ProfileCompletionBar({ user }: { user: User }) {
  const { accent } = useThemeColors();
  const isLow = useIsLowWindow();
  const { percent, missingLabels } = getProfileCompletion(user);
  if (percent >= 100) return null;
  // With five labels missing, three are joined and an ellipsis follows; with exactly three there
  // is none.
  const missing = missingLabels.slice(0, MOST_NAMED).join(' · ');
  return (
    <View style={styles.bar}>
      <View style={styles.line}>
        <KorvelText variant="caption">Profil complété</KorvelText>
        <KorvelText variant="caption" accent>{`${percent}%`}</KorvelText>
      </View>
      <ProgressBar share={percent / 100} label="Profil complété" colour={accent} height={4} />
      {missing && !isLow ? (
        <KorvelText variant="caption" numberOfLines={2}>
          {`À ajouter : ${missing}${missingLabels.length > MOST_NAMED ? '…' : ''}`}
        </KorvelText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { ...PAGE_COLUMN, gap: spacing.xs, paddingBottom: spacing.sm },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
});

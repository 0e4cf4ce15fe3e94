/*
 * Draws the minor's used minutes as a sentence and a bar. It tells today's settings, which decide
 * whether a limit applies now, from the stored ones, which describe the limit in general or one
 * that has yet to begin. The minutes come from the supervision hook, and editing is left to the
 * parent.
 */
import { StyleSheet, View } from 'react-native';
import { clamp, round } from '@/core/numbers';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import {
  isScreenTimeActiveDay,
  resolveDailyLimitMinutes,
  settingsOfToday,
  shouldEnforceScreenTime,
} from '@/services/screenTime';
import { formatBeginning } from '../limitRules';
import type { OwnSupervision } from './useOwnSupervision';

/**
 * From this share of the limit on, the bar takes the warning colour. At 100 it takes the error
 * colour.
 */
const WARNING_PERCENT = 90;

/** Today's minutes against the limit. */
export function OwnScreenTime({ supervision, onEdit }: { supervision: OwnSupervision; onEdit: () => void }) {
  const { settings, minutesUsed } = supervision;
  const { error, warning, brand, surfaceMuted } = useThemeColors();
  const today = settingsOfToday(settings);
  // Both must hold: the limit is enforced, and today is one of its days. Otherwise the bar stays
  // empty, however many minutes were used.
  const isActive = shouldEnforceScreenTime(today) && isScreenTimeActiveDay(today.active_days);
  // On an inactive day there is nothing to measure against, so the sentence names the stored limit
  // instead.
  const limit = resolveDailyLimitMinutes(isActive ? today : settings);
  // Undefined unless the minor's own choice has yet to begin. The sentence then gives the day off
  // as the reason why no limit applies.
  const beginning = formatBeginning(settings);
  // 45 of 60 minutes gives 75 and the brand colour, 54 gives 90 and the warning. 70 would be about
  // 117, but the clamp holds it at 100, so the width never exceeds the track.
  const percent = isActive ? clamp(round((minutesUsed / limit) * 100), 0, 100) : 0;
  const fill = percent >= 100 ? error : percent >= WARNING_PERCENT ? warning : brand;
  return (
    <KorvelSurface variant="module" style={styles.card}>
      <View style={styles.head}>
        <View style={styles.texts}>
          <KorvelText variant="section" accessibilityRole="header">
            Temps d’écran
          </KorvelText>
          <KorvelText variant="caption" muted>
            {isActive
              ? `${minutesUsed} min utilisées sur ${limit} min`
              : `Limite de ${limit} min. ${beginning ? `À partir de ${beginning}` : 'Jour hors plage autorisée'}`}
          </KorvelText>
        </View>
        <KorvelButton size="sm" variant="ghost" label="Modifier" onPress={onEdit} />
      </View>
      <View aria-hidden style={[styles.track, { backgroundColor: surfaceMuted }]}>
        <View style={[styles.fill, { width: `${percent}%`, backgroundColor: fill }]} />
      </View>
      <KorvelText variant="caption" muted>
        {`Jours actifs : ${settings.active_days.join(' · ')}`}
      </KorvelText>
    </KorvelSurface>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md, padding: spacing.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
  track: { height: 8, overflow: 'hidden', borderRadius: radius.pill },
  fill: { height: 8, borderRadius: radius.pill },
});

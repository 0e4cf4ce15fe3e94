/*
 * Warns that an event is called off, with its cancellation reason below the heading. EventFacts
 * places it unconditionally, so the decision to show anything is made here, by isCalledOff.
 */
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { accentInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { isCalledOff } from '@/services/events/comingEvents';

/** Above an event that won't take place: that it is so, and why. Nothing above any other. */
export function CalledOffNotice({ event }: { event: TeamEvent }) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  // One ink for border, icon and heading, derived from the error colour and the theme's colours.
  const ink = accentInk(colors.error, colors);
  // This return has to stay below the hooks: React needs the same hooks in the same order on every
  // render, and an event can be called off while it is on screen.
  if (!isCalledOff(event)) return null;
  return (
    <View role="status" style={[styles.box, { borderColor: ink }]}>
      <Icon name="alert-circle" size={20} color={ink} />
      <View style={styles.texts}>
        <KorvelText variant="section" style={{ color: ink }}>
          {t('match.event.calledOff')}
        </KorvelText>
        <KorvelText>{event.cancellation_reason}</KorvelText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', gap: spacing.md, padding: spacing.md, borderWidth: 1, borderRadius: radius.md },
  texts: { flex: 1 },
});

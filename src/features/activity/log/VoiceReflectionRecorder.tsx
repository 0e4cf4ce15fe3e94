/*
 * Draws the button that starts and stops a voice note and, once there is a file, a second one that
 * discards it. The recording itself lives in the note that is passed in; this component only
 * reflects its state and forwards presses. While the note is busy the first button is disabled, so
 * a second press can't arrive halfway through a start or stop.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import type { VoiceNote } from './useVoiceNote';

/**
 * The second button appears as soon as note.file is set and reads as a confirmation that the
 * recording is ready, yet pressing it calls note.drop.
 */
export function VoiceReflectionRecorder({ note }: { note: VoiceNote }) {
  const { t } = useTranslation();
  const { accent, accentSoft, borderStrong, text } = usePlayerThemeColors();
  const accentInk = useAccentInk();
  const { isRecording } = note;
  // Names what the next press does, not the present state. The icon and the accent colours follow
  // the same flag, so all of them switch together.
  const label = t(isRecording ? 'activity.log.voiceStop' : 'activity.log.voiceStart');
  return (
    <View style={styles.row}>
      <PressableSpring
        accessibilityRole="button"
        // The sheet's own button has the same label.
        accessibilityLabel={`${label}, ${t('activity.log.voice')}`}
        aria-busy={note.isBusy}
        disabled={note.isBusy}
        haptic
        onPress={() => note.toggle()}
        style={[
          styles.button,
          { borderColor: borderStrong },
          isRecording && { borderColor: accent, backgroundColor: accentSoft },
        ]}
      >
        <Icon name={isRecording ? 'close' : 'volume-high'} size={18} color={isRecording ? accentInk : text} />
        <KorvelText variant="caption" accent={isRecording} style={styles.label}>
          {label}
        </KorvelText>
      </PressableSpring>
      {note.file && (
        <PressableSpring
          accessibilityRole="button"
          onPress={note.drop}
          style={[styles.button, { borderColor: accent, backgroundColor: accentSoft }]}
        >
          <KorvelText variant="caption" accent style={styles.label}>
            {t('activity.log.voiceReady')}
          </KorvelText>
        </PressableSpring>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  label: { fontSize: 13, fontWeight: '700' },
});

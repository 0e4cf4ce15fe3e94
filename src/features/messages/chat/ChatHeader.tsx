/*
 * Draws the band at the top of a conversation: a way back, an avatar, the name and a caption that
 * tells a group from a private exchange. It keeps no state, as the values and the back action come
 * from the caller.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { ScreenBackButton } from '@/design/ScreenBackButton';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { InitialAvatar } from '../InitialAvatar';

interface Props {
  name: string;
  photoUrl?: string;
  isTeam: boolean;
  /** A player's accent, as a bar at the left. */
  bar?: string;
  onBack: () => void;
}

export function ChatHeader({ name, photoUrl, isTeam, bar, onBack }: Props) {
  const { t } = useTranslation();
  // The line under the band has its width in the styles and its colour from the theme here. The
  // bar at the left comes last in the style list and adds no border when it is undefined.
  const { border, surface } = useThemeColors();
  return (
    <View
      style={[
        { backgroundColor: surface, borderBottomColor: border },
        styles.band,
        bar && { borderLeftWidth: 3, borderLeftColor: bar },
      ]}
    >
      <View style={styles.row}>
        <ScreenBackButton onPress={onBack} />
        <InitialAvatar name={name} photoUrl={photoUrl} isGroup={isTeam} filled={isTeam} size={40} />
        <View style={styles.texts}>
          <KorvelText variant="section" accessibilityRole="header" numberOfLines={2}>
            {name}
          </KorvelText>
          <KorvelText variant="caption" muted numberOfLines={1}>
            {isTeam ? t('chat.teamChat') : t('chat.messaging')}
          </KorvelText>
        </View>
      </View>
    </View>
  );
}

/**
 * With flex 1 and minWidth 0, a long name wraps inside the row instead of widening it.
 */
const styles = StyleSheet.create({
  band: { borderBottomWidth: StyleSheet.hairlineWidth },
  row: { ...PAGE_COLUMN, flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingVertical: spacing.sm },
  texts: { flex: 1, minWidth: 0 },
});

import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/design/Icon';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { TOUCH_TARGET } from '@/design/tokens';
import { AnimatedModalShell } from '@/design/windows/AnimatedModalShell';
import { ClubStatusPill } from '@/kits/club/components/ClubStatusPill';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubRadius, clubSpace } from '@/kits/club/look/clubDesignSystem';
import { clubStyles } from '@/kits/club/look/clubStyles';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import { PressableSpring } from '@/motion/PressableSpring';
import { ClubAiAssistant } from './ClubAiAssistant';

const TITLE = 'Copilote Club';

/** The copilot over whichever pane is shown. */
export function ClubCopilotSheet({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const tokens = useClubTokens();
  const { bottom } = useSafeAreaInsets();
  const styles = stylesOf(tokens);
  return (
    <AnimatedModalShell
      visible={visible}
      onClose={onClose}
      variant="tall"
      handleOnly
      sheetBackgroundColor={tokens.bg}
      accessibilityLabel={TITLE}
    >
      <View style={styles.header}>
        <View style={styles.texts}>
          <ClubStatusPill tone="accent" icon="chat" label="Assistant" />
          <ClubText variant="h2" accessibilityRole="header">
            {TITLE}
          </ClubText>
          <ClubText variant="caption" muted>
            Dialogue Copilote · confirmation avant action
          </ClubText>
        </View>
        <PressableSpring
          accessibilityRole="button"
          accessibilityLabel="Fermer le copilote"
          haptic
          onPress={() => onClose()}
          style={styles.close}
        >
          <Icon name="close" size={20} color={tokens.foreground} />
        </PressableSpring>
      </View>
      <View style={[styles.body, { paddingBottom: Math.max(bottom, clubSpace.sm) }]}>
        <ClubAiAssistant embedded />
      </View>
    </AnimatedModalShell>
  );
}

const stylesOf = clubStyles(tokens => ({
  header: {
    ...PAGE_COLUMN,
    flexDirection: 'row',
    alignItems: 'center',
    gap: clubSpace.md,
    paddingBottom: clubSpace.md,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: tokens.border,
  },
  texts: { flex: 1, gap: clubSpace.xxs },
  close: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderRadius: clubRadius.pill,
    backgroundColor: tokens.elevated,
  },
  body: { flex: 1 },
}));

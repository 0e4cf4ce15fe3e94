/*
 * Puts the copilot in a tall modal sheet with its own header and close button. The assistant is
 * rendered as `embedded`, which leaves out its brand header, so the title appears once. Visibility
 * belongs to the parent: the shell and the close button both report through `onClose`, and nothing
 * here keeps an open state.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { AnimatedModalShell } from '@/design/windows/AnimatedModalShell';
import { SheetClose } from '@/design/windows/SheetClose';
import { ClubStatusPill } from '@/kits/club/components/ClubStatusPill';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import { clubStyles } from '@/kits/club/look/clubStyles';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import { ClubAiAssistant } from './ClubAiAssistant';

/**
 * Used for both the visible heading and the sheet's accessibility label, so the two stay the same.
 */
const TITLE = 'Copilote Club';

/** The copilot over whichever pane is shown. */
export function ClubCopilotSheet({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const tokens = useClubTokens();
  // The body's bottom padding is the larger of this inset and `clubSpace.sm`, not their sum. With
  // an inset of 0 the input still keeps `clubSpace.sm` below it.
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
        <SheetClose label="Fermer le copilote" ink={tokens.foreground} onClose={onClose} style={styles.close} />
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
  close: { backgroundColor: tokens.elevated },
  body: { flex: 1 },
}));

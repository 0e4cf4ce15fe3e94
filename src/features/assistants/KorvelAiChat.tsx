import { useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { readableInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { formsInSight } from '@/design/page/floatingClearance';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { PressableSpring } from '@/motion/PressableSpring';
import { fetchOrTell } from '@/navigation/fetchOrTell';
import { lateComponent } from '@/navigation/lateComponent';

/** How far the button reaches above the tab bar; the help's bubble stands above it. */
export const KORVEL_AI_HEIGHT = 56;

const lateSheet = lateComponent(async () => (await import('./KorvelAiSheet')).KorvelAiSheet);

/** The button of the assistant over a shell's tabs, and its sheet. The conversation lasts as long as the shell. */
export function KorvelAiChat() {
  const [isOpen, setOpen] = useState(false);
  const forms = useSyncExternalStore(formsInSight.subscribe, formsInSight.get);
  const { Component: KorvelAiSheet } = lateSheet.useArrival(false);
  const open = async () => {
    if (await fetchOrTell(lateSheet)) setOpen(true);
  };
  return (
    <>
      {!isOpen && forms === 0 && (
        <View style={styles.place}>
          <PressableSpring
            accessibilityRole="button"
            accessibilityLabel="Korvel AI"
            haptic
            onPress={() => void open()}
            style={styles.button}
          >
            <Icon name="star-four-points" size={24} color={readableInk(PLAYER_DARK.accent)} />
          </PressableSpring>
        </View>
      )}
      {KorvelAiSheet && <KorvelAiSheet visible={isOpen} onClose={() => setOpen(false)} />}
    </>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 18, bottom: 90, zIndex: 40, pointerEvents: 'box-none' },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: KORVEL_AI_HEIGHT,
    height: KORVEL_AI_HEIGHT,
    borderRadius: KORVEL_AI_HEIGHT / 2,
    backgroundColor: PLAYER_DARK.accent,
    boxShadow: `0 6px 18px ${PLAYER_DARK.accentGlow}`,
  },
});

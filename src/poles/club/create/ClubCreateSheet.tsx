/*
 * Shows the create actions in a sheet that slides up over a backdrop and reports the chosen one to
 * its owner. The owner holds `visible`; `usePresence` keeps the sheet mounted after that turns
 * false, until the exit animation has ended. A choice cuts this short and removes the sheet at
 * once, so that the form's modal can open.
 */
import { type PropsWithChildren, useEffect, useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  CLUB_CREATE_ACTIONS,
  type ClubCreateAction,
  type ClubCreateActionId,
  type ClubNavId,
} from '@/kits/club/clubNav';
import { ClubActionRow } from '@/kits/club/components/ClubActionRow';
import { ClubSheetWindow } from '@/kits/club/components/ClubSheetWindow';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import { between } from '@/motion/between';
import { korvelMotion } from '@/motion/tokens';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { usePresence } from '@/motion/usePresence';
import { useReducedMotion } from '@/motion/useReducedMotion';

const RESTS_AT_Y = 72;
const LEAVES_TO_Y = 80;
/**
 * With 350 ms, a second tap 200 ms after the rows appear is ignored and one after 400 ms counts.
 */
const DOUBLE_TAP_MS = 350;
const { duration, easing, spring } = korvelMotion;

/**
 * The rows slide up under the finger that opened the sheet, so they ignore the second tap of a
 * double tap.
 */
function RisingRows({ children }: PropsWithChildren) {
  const [isRising, setRising] = useState(true);
  // The wait starts when the rows mount. A sheet that has fully closed renders nothing, so its
  // next opening mounts them anew and waits again.
  useEffect(() => {
    const timer = setTimeout(() => setRising(false), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, []);
  return <View style={isRising && styles.rising}>{children}</View>;
}

interface Props {
  visible: boolean;
  onClose: () => void;
  onSelect: (actionId: ClubCreateActionId, navId: ClubNavId) => void;
}

/** Offers all that a club can create. */
export function ClubCreateSheet({ visible, onClose, onSelect }: Props) {
  // Both values start where the current `visible` puts them, so a sheet that is mounted open
  // doesn't begin off its place.
  const backdrop = useAnimatedValue(visible ? 1 : 0);
  const sheetY = useAnimatedValue(visible ? 0 : RESTS_AT_Y);
  const isPresent = usePresence(visible, {
    enter: [
      { value: sheetY, to: 0, pace: spring.sheet },
      { value: backdrop, to: 1, pace: { ms: duration.modal, easing: easing.out } },
    ],
    exit: [
      { value: sheetY, to: LEAVES_TO_Y, pace: { ms: duration.exit, easing: easing.in } },
      { value: backdrop, to: 0, pace: { ms: duration.fast } },
    ],
    atOnce: useReducedMotion(),
  });
  // Memoised so that a render doesn't hand the window a new style object; the opacity follows the
  // backdrop from 0.55 up to 1.
  const motion = useMemo(
    () => ({ opacity: between(backdrop, 0.55, 1), transform: [{ translateY: sheetY }] }),
    [backdrop, sheetY],
  );

  // A choice opens a form, and iOS can't present a modal while another is still closing.
  const [hasChosen, setChosen] = useState(false);
  // Set during render, which React allows for a component's own state; the check of `hasChosen`
  // stops it from looping. The mark has to last until the sheet is gone or reopened: cleared
  // sooner, the closing sheet would come back on screen.
  if (hasChosen && (visible || !isPresent)) setChosen(false);
  function choose({ id, nav }: ClubCreateAction) {
    // These updates belong to one press and are rendered together, so the sheet vanishes in the
    // same step in which its owner can open the form.
    setChosen(true);
    onSelect(id, nav);
    onClose();
  }
  if (!isPresent || hasChosen) return null;

  return (
    <ClubSheetWindow
      title="Créer"
      isLeaving={!visible}
      onClose={onClose}
      blur={24}
      backdropOpacity={backdrop}
      motion={motion}
      leastBottom={clubSpace.lg}
    >
      <ClubText variant="caption" muted style={styles.caption}>
        Actions rapides — match, séance, joueur…
      </ClubText>
      <ScrollView>
        <RisingRows>
          {CLUB_CREATE_ACTIONS.map(action => (
            <ClubActionRow
              key={action.id}
              label={action.label}
              icon={action.icon}
              iconSize="roomy"
              onPress={() => choose(action)}
            />
          ))}
        </RisingRows>
      </ScrollView>
    </ClubSheetWindow>
  );
}

const styles = StyleSheet.create({ caption: { marginTop: -clubSpace.sm }, rising: { pointerEvents: 'none' } });

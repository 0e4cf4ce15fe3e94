/*
 * Lets the user try accent colours in a sheet or dialog and hands one over only on apply. The
 * modal holds the window and sizes, while the inner Picker holds the candidate colour and the open
 * tab. Both tabs read and set that same candidate, so a choice made in one is still there in the
 * other. A changing key remounts Picker for a fresh start, which drops a candidate that wasn't
 * applied.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { round } from '@/core/numbers';
import { Icon } from '@/design/Icon';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { ModalSheet } from '@/design/windows/ModalSheet';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachButton } from '../components/CoachButton';
import { CoachText } from '../components/CoachText';
import { coachChrome } from '../components/coachLayout';
import { useCoachTokens } from '../look/useCoachTheme';
import { CoachAccentColorAssistant } from './CoachAccentColorAssistant';
import { CoachAccentColorBoard } from './CoachAccentColorBoard';
import { CoachSegments } from './CoachOptions';

interface Props {
  visible: boolean;
  selectedColor: string;
  onClose: () => void;
  /** Called only by the apply button: closing in any other way keeps the old colour. */
  onApply: (colour: string) => void;
}

/**
 * Kept apart from the modal so that a new key can throw its state away; state held in the modal
 * itself would survive closing.
 */
function Picker({ selectedColor, onClose, onApply, boardHeight }: Omit<Props, 'visible'> & { boardHeight: number }) {
  const { t } = useTranslation();
  const { muted } = useCoachTokens();
  // The prop is read only on mount. Later changes of selectedColor get in through the remount, not
  // through this line.
  const [candidate, setCandidate] = useState(selectedColor);
  const [tab, setTab] = useState<'assistant' | 'grid'>('assistant');

  const title = t('coach.portal.theme.pickColor');
  // Without a tap on any swatch, the candidate is still the colour the picker opened with, and
  // that is what onApply receives.
  const apply = () => {
    onApply(candidate);
    onClose();
  };
  return (
    <View style={styles.picker}>
      <View style={styles.header}>
        <CoachText variant="section" accessibilityRole="header" style={styles.title}>
          {title}
        </CoachText>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('common.close')}
          hitSlop={12}
          onPress={() => onClose()}
          style={styles.close}
        >
          <Icon name="close" color={muted} />
        </Pressable>
      </View>
      <CoachSegments
        role="tab"
        label={title}
        options={[
          { id: 'assistant', label: t('coach.portal.theme.colorAssistant') },
          { id: 'grid', label: t('coach.portal.theme.colorBoardTab') },
        ]}
        value={tab}
        onChange={setTab}
      />
      {tab === 'assistant' ? (
        <ScrollView showsVerticalScrollIndicator={false} keyboardShouldPersistTaps="handled" nestedScrollEnabled>
          <CoachAccentColorAssistant selectedColor={candidate} onSelect={setCandidate} />
        </ScrollView>
      ) : (
        <CoachAccentColorBoard selectedColor={candidate} onSelect={setCandidate} boardHeight={boardHeight} />
      )}
      <CoachButton label={t('coach.portal.theme.applyColor')} onPress={apply} />
    </View>
  );
}

/**
 * A counter that resets the picker: it increases on each opening, and on each new colour while
 * open. It doesn't change while the picker closes.
 */
function useFreshStarts(visible: boolean, selectedColor: string): number {
  // While closed, the colour counts as undefined, so a change of colour behind a closed picker
  // goes unnoticed until the next opening.
  const shown = visible ? selectedColor : undefined;
  const [last, setLast] = useState({ shown, starts: 0 });
  // Setting state during render makes React run the component again at once, before its children,
  // so Picker never appears with the old key. The condition is what stops this from looping.
  // Opening on red goes from undefined to red and makes starts 1; closing goes back to undefined
  // and adds 0, so the picker keeps its content while it leaves; opening on red again makes 2.
  if (last.shown !== shown) setLast({ shown, starts: last.starts + (visible ? 1 : 0) });
  return last.starts;
}

export function CoachAccentColorPickerModal({ visible, ...picker }: Props) {
  const { t } = useTranslation();
  const { surface, border } = useCoachTokens();
  const { width, height } = useWindowDimensions();
  // Taken once, from the first window height: 800 gives 360. Turning the device later doesn't
  // change it, and the board can still shrink through its own style.
  const [boardHeight] = useState(round(height * 0.45));
  // The counter has to live here, outside Picker, since the remount it causes would reset it
  // there.
  const starts = useFreshStarts(visible, picker.selectedColor);
  return (
    <ModalSheet
      visible={visible}
      onClose={picker.onClose}
      variant="sheet"
      gestureClose={false}
      backgroundColor={surface}
      borderColor={border}
      backdropColor="rgba(0,0,0,0.65)"
      accessibilityLabel={t('coach.portal.theme.pickColor')}
      accessibilityCloseLabel={t('common.close')}
      contentStyle={coachChrome.modalIsSheet(width) ? styles.sheet : styles.dialog}
    >
      <Picker key={starts} {...picker} boardHeight={boardHeight} />
    </ModalSheet>
  );
}

/**
 * Repeated for the two top corners below, so that all four stay equal.
 */
const DIALOG_RADIUS = 16;

const styles = StyleSheet.create({
  sheet: { maxHeight: '88%' },
  dialog: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 520,
    maxHeight: '80%',
    marginVertical: 'auto',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderRadius: DIALOG_RADIUS,
    // The sheet sets these two corners, and a per-corner radius overrides `borderRadius`.
    borderTopLeftRadius: DIALOG_RADIUS,
    borderTopRightRadius: DIALOG_RADIUS,
  },
  picker: { flexShrink: 1, gap: spacing.md, paddingHorizontal: spacing.lg, paddingTop: spacing.sm },
  header: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
  close: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    marginRight: -spacing.sm,
  },
});

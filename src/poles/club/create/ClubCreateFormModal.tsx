/*
 * Wraps the form of the current action in a tall modal that keeps clear of the bottom safe area.
 * The form is keyed by its action, so a change of action mounts a fresh one instead of carrying
 * typed text over.
 */
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AnimatedModalShell } from '@/design/windows/AnimatedModalShell';
import type { ClubCreateActionId } from '@/kits/club/clubNav';
import { lazyScreens } from '@/navigation/lazyScreens';
import { CLUB_CREATE_TITLES } from './clubCreateTitles';

/**
 * Loaded on demand, so the forms and the screens they import stay out of the initial load.
 */
const { ClubCreateForm } = lazyScreens(() => import('./ClubCreateForm'));

interface Props {
  visible: boolean;
  action: ClubCreateActionId | undefined;
  onClose: () => void;
  onCreated?: () => void;
}

/** The sheet behind each of the quick-create actions. It keeps nothing from one opening to the next. */
export function ClubCreateFormModal({ visible, action, onClose, onCreated }: Props) {
  const paddingBottom = useSafeAreaInsets().bottom;
  // Without an action there is neither a title nor a form to show.
  if (!action) return null;
  return (
    <AnimatedModalShell
      visible={visible}
      onClose={onClose}
      variant="tall"
      handleOnly
      accessibilityLabel={CLUB_CREATE_TITLES[action]}
    >
      <View style={{ flex: 1, paddingBottom }}>
        <ClubCreateForm key={action} action={action} onClose={onClose} onCreated={onCreated} />
      </View>
    </AnimatedModalShell>
  );
}

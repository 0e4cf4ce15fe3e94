/*
 * Chooses the empty block that matches the look of the messages tab, and passes the same title,
 * body, button and action to whichever is shown.
 */
import type { IconName } from '@/design/iconNames';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { CoachEmptyState } from '@/kits/coach/components/CoachEmptyState';
import { JoueurEmptyState } from '@/kits/player/components/JoueurEmptyState';
import type { MessagesVariant } from './messagesLook';

interface Props {
  variant: MessagesVariant;
  /** The poles' own blocks have none. */
  icon: IconName;
  title: string;
  body: string;
  cta: string;
  onPress: () => void;
}

export function MessagesEmptyState({ variant, icon, ...texts }: Props) {
  if (variant === 'coach') return <CoachEmptyState {...texts} />;
  if (variant === 'joueur') return <JoueurEmptyState {...texts} />;
  // The default panel names these texts differently: `body` becomes its subtitle, and `cta` with
  // `onPress` forms one button.
  const { title, body, cta, onPress } = texts;
  return <ListEmptyPanel icon={icon} title={title} subtitle={body} primaryCta={{ label: cta, onPress }} />;
}

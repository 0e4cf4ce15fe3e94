/*
 * Fades in the shared empty panel with the given icon and texts, and a button if the caller
 * supplies one.
 */
import type { IconName } from '@/design/iconNames';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';

interface Props {
  icon: IconName;
  title: string;
  subtitle: string;
  ctaLabel?: string;
  onCta?: () => void;
}

/**
 * The button needs both label and handler; with one of them missing it is left out.
 */
export const CarpoolEmptyState = ({ ctaLabel, onCta, ...texts }: Props) => (
  <AnimatedEntrance kind="fadeUp">
    <ListEmptyPanel {...texts} primaryCta={ctaLabel && onCta ? { label: ctaLabel, onPress: onCta } : undefined} />
  </AnimatedEntrance>
);

import { useMemo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { withAlpha } from '@/design/colour';
import { SUPPORTER_SITE } from '@/design/themes';
import { type AppColors, radius, spacing } from '@/design/tokens';
import { useAccent } from '@/design/useAccent';

export interface FeedLook {
  accent: string;
  /** Behind whatever stands in the accent. */
  soft: string;
  /** The supporters' feed has square corners. */
  corner?: { borderRadius: number; borderLeftWidth: number; borderLeftColor: string };
}

const TRIBUNE: FeedLook = {
  accent: SUPPORTER_SITE.accent,
  soft: SUPPORTER_SITE.soft,
  corner: { borderRadius: 2, borderLeftWidth: 2, borderLeftColor: SUPPORTER_SITE.accent },
};

/** The feed takes the accent of the reader, or the supporters' in their tribune. */
export function useFeedLook(tribune = false): FeedLook {
  const accent = useAccent();
  return useMemo(() => (tribune ? TRIBUNE : { accent, soft: withAlpha(accent, 0.14) }), [tribune, accent]);
}

export const feedCard = (colors: AppColors, { corner }: FeedLook): StyleProp<ViewStyle> => [
  {
    gap: spacing.md,
    padding: spacing.lg,
    backgroundColor: colors.surface,
    borderColor: colors.border,
    borderWidth: 1,
    borderRadius: radius.lg,
  },
  corner,
];

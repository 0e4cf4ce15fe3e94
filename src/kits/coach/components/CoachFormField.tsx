/*
 * Gives the shared `Field` the coach's look and passes its other props through.
 */
import { Field, type FieldProps } from '@/design/field/Field';
import { spacing } from '@/design/tokens';
import type { CoachThemeTokens } from '../look/coachTokens';
import { useCoachTokens } from '../look/useCoachTheme';

interface Props extends Omit<FieldProps, 'look'> {
  /** The coach's theme by default. */
  tokens?: CoachThemeTokens;
}

export function CoachFormField({ tokens, ...field }: Props) {
  // Read even when `tokens` is given, because a hook must run on every render.
  const ofTheme = useCoachTokens();
  const { border, bg, foreground, muted } = tokens ?? ofTheme;
  // A multiline box gets its height from padding around the text, a single line from a minimum.
  const box = [
    { borderRadius: 16, borderColor: border, backgroundColor: bg, color: foreground },
    field.multiline ? { paddingVertical: spacing.lg } : { minHeight: 56 },
  ];
  return <Field {...field} look={{ box, placeholderInk: muted }} />;
}

/*
 * Gives the shared `Field` the sponsor colours. Callers may replace the selection colour, but
 * `look` is left out of the props and set last, so it stays fixed.
 */
import { Field, type FieldLook, type FieldProps } from '@/design/field/Field';
import { SPONSOR_THEME } from '@/design/sponsorTheme';

const LOOK: FieldLook = {
  label: { color: SPONSOR_THEME.textSecondary },
  box: {
    borderColor: SPONSOR_THEME.primaryBorder,
    backgroundColor: SPONSOR_THEME.surfaceMuted,
    color: SPONSOR_THEME.text,
  },
};

export const SponsorField = (field: Omit<FieldProps, 'look'>) => (
  <Field selectionColor={SPONSOR_THEME.goldLight} {...field} look={LOOK} />
);

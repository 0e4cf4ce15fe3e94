/*
 * Presets the props of an email input, checked by satisfies without losing literal types.
 */
import type { FieldProps } from '@/design/field/Field';

export const EMAIL_FIELD = {
  icon: 'mail',
  placeholder: 'vous@exemple.fr',
  kind: 'email',
  autoComplete: 'email',
  textContentType: 'username',
  blurOnSubmit: false,
} satisfies Partial<FieldProps>;

import type { FieldProps } from '@/kits/auth/Field';

export const EMAIL_FIELD = {
  icon: 'mail',
  placeholder: 'vous@exemple.fr',
  inputMode: 'email',
  autoCapitalize: 'none',
  autoComplete: 'email',
  textContentType: 'username',
  blurOnSubmit: false,
} satisfies Partial<FieldProps>;

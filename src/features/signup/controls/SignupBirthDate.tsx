/*
 * Binds the form's day, month and year to BirthDateFields, with the error kept under 'age'.
 */
import { BirthDateFields } from '@/kits/player/identity/BirthDateFields';
import type { SignupFormState } from '../form/useSignupForm';

interface Props {
  form: SignupFormState;
  accent: string;
  hint: string;
}

/**
 * What is left in look, accent and hint, is passed on unchanged.
 */
export const SignupBirthDate = ({ form, ...look }: Props) => (
  <BirthDateFields
    day={form.birthDay}
    month={form.birthMonth}
    year={form.birthYear}
    onDay={form.setBirthDay}
    onMonth={form.setBirthMonth}
    onYear={form.setBirthYear}
    {...look}
    {...form.errorAt('age')}
  />
);

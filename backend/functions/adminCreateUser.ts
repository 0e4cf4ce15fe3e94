/*
 * Lets an administrator create an account for someone else. Rights are checked before the input is
 * read, and the person is invited only once every field is valid.
 */
import { FunctionError, type ServerFunction } from '../server/index.ts';
import { Input } from './shared/input.ts';
import { invite, ROLES } from './shared/people.ts';
import { administrator } from './shared/rights.ts';

export const adminCreateUser: ServerFunction = (data, context) => {
  administrator(context);
  const input = new Input(data);
  const person = {
    email: input.email('email'),
    name: input.text('display_name', 60),
    role: input.choice('role', ROLES),
    city: input.optionalText('city', 100),
  };
  // Checked before inviting, so that an existing account is left untouched.
  if (context.backend.accounts.find(person.email))
    throw new FunctionError('ALREADY_EXISTS', 'Un compte existe déjà avec cette adresse e-mail.');
  return { uid: invite(context, person, 'L’équipe Korvel a créé un compte pour vous.') };
};

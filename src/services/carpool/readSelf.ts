import { usersService } from '@/core/accounts/usersService';
import { signedInAccount } from '@/core/auth/signedInAccount';
import type { User } from '@/core/records/user';

/** Whoever runs a command, as their account is stored: the access rules compare the names in cars and notices with it. */
export async function readSelf(): Promise<User> {
  const account = await usersService.getById(signedInAccount()?.uid ?? '');
  if (!account) throw new Error('Votre profil est introuvable.');
  return account;
}

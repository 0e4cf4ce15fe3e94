/*
 * Checks that a rejected callFunction carries the server's own French sentence as its message,
 * together with the prefixed error code.
 */
import { startKit } from '@tests/kit';
import { callFunction } from './functions';

const kit = startKit();

test('people read the server’s reason as it was written', async () => {
  await kit.signIn('coach');
  await expect(callFunction('claimReferralCode', { code: 'NOBODY22' })).rejects.toMatchObject({
    code: 'functions/not-found',
    message: 'Ce code de parrainage n’existe pas.',
  });
});

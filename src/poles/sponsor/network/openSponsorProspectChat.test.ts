/*
 * Checks that a club's name enters the draft unchanged, even with `$&`, which `replace` expands in
 * a replacement string.
 */
import { sponsorProspectDraftMessage } from './openSponsorProspectChat';

test('the first message names the club, whatever its name holds', () => {
  expect(sponsorProspectDraftMessage('FC $& Lyon')).toBe(
    'Bonjour, nous sommes sponsor Korvel et souhaitons soutenir FC $& Lyon localement. Pouvons-nous échanger ?',
  );
});

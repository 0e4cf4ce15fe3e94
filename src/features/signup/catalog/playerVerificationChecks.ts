/** How the papers that a player owes are presented. */
import { type CheckedPlayer, playerCheckIdsOf } from '@/core/accounts/verification';
import { isUnderU13AppSpace } from '@/core/lines/appSpaces';
import type { Translate } from '@/i18n/translate';
import { copyText } from './copyText';

export interface PlayerVerificationCheck {
  id: 'identity' | 'club_license';
  title: string;
  subtitle: string;
  /**
   * Fixed for each paper and not dependent on the player: true for the identity, false for the
   * licence.
   */
  required: boolean;
}

export function getPlayerVerificationChecks(player: CheckedPlayer, t?: Translate): PlayerVerificationCheck[] {
  const text = (name: string, french: string) => copyText(t, `verification.check.${name}`, french);
  // Keyed by every id, so a new kind of paper doesn't compile without its texts. Both entries are
  // built on each call, even if the player owes just one.
  const checks: Record<PlayerVerificationCheck['id'], Omit<PlayerVerificationCheck, 'id'>> = {
    identity: {
      title: text('identity.title', 'Pièce d’identité'),
      subtitle: isUnderU13AppSpace(player.app_space)
        ? text('identity.u13Subtitle', 'CNI du responsable ou livret de famille')
        : text('identity.subtitle', 'CNI ou passeport. Photographiez avec la caméra'),
      required: true,
    },
    club_license: {
      title: text('license.title', 'Licence FFF'),
      subtitle: text('license.subtitle', 'Carte club ou attestation. Photographiez avec la caméra'),
      required: false,
    },
  };
  // `playerCheckIdsOf` alone decides which papers are listed and in what order; this function only
  // adds the texts.
  return playerCheckIdsOf(player).map(id => ({ id, ...checks[id] }));
}

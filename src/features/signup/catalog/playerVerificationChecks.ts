/** The documents that a player is asked for once the account exists. */
import { type AppSpace, isUnderU13AppSpace } from '@/core/lines/appSpaces';
import type { Translate } from '@/i18n/translate';
import { copyText } from './copyText';

export interface PlayerVerificationCheck {
  id: 'identity' | 'club_license';
  title: string;
  subtitle: string;
  required: boolean;
}

export function getPlayerVerificationChecks(space: AppSpace, t?: Translate): PlayerVerificationCheck[] {
  const text = (name: string, french: string) => copyText(t, `verification.check.${name}`, french);
  const isChild = isUnderU13AppSpace(space);
  const identity: PlayerVerificationCheck = {
    id: 'identity',
    title: text('identity.title', 'Pièce d’identité'),
    subtitle: isChild
      ? text('identity.u13Subtitle', 'CNI du responsable ou livret de famille. Prise de vue caméra')
      : text('identity.subtitle', 'CNI ou passeport. Photographiez avec la caméra'),
    required: true,
  };
  if (isChild) return [identity];
  return [
    identity,
    {
      id: 'club_license',
      title: text('license.title', 'Licence FFF'),
      subtitle: text('license.subtitle', 'Carte club ou attestation. Photographiez avec la caméra'),
      required: false,
    },
  ];
}

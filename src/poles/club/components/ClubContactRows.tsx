import type { PublicUser } from '@/core/accounts/publicUser';
import { ClubActionRow } from '@/kits/club/components/ClubActionRow';
import { ClubText } from '@/kits/club/components/ClubText';
import { openMail, openPhone } from '@/platform/links';

interface Props {
  person: Pick<PublicUser, 'email' | 'phone'>;
  mailHint: string;
  phoneHint: string;
  /** Before the contacts have been read, nothing can be said of them. */
  isLoading: boolean;
}

/** What this viewer may see of a person's contacts. */
export function ClubContactRows({ person: { email, phone }, mailHint, phoneHint, isLoading }: Props) {
  return (
    <>
      {email ? (
        <ClubActionRow icon="mail" label={email} hint={mailHint} onPress={() => openMail({ to: email })} />
      ) : (
        <ClubText muted>{isLoading ? 'Chargement…' : 'Aucun e-mail renseigné.'}</ClubText>
      )}
      {phone && <ClubActionRow icon="call" label={phone} hint={phoneHint} onPress={() => openPhone(phone)} />}
    </>
  );
}

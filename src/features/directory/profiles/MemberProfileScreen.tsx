/*
 * Loads a person by uid and hands the record to the profile screen that suits their role. Until
 * there is a record, a plain page stands in with a spinner, an error that can be retried, or a
 * note that the profile is gone.
 */
import type { PublicUser } from '@/core/accounts/publicUser';
import { KorvelText } from '@/design/KorvelText';
import { ListSpinner } from '@/design/list/listParts';
import { Page } from '@/design/page/Page';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { lazyScreens } from '@/navigation/lazyScreens';
import { useUserProfile } from '../useUserProfile';

/**
 * Each screen has its own dynamic import, so showing one kind of profile doesn't call for the code
 * of the other.
 */
const { PlayerProfileScreen } = lazyScreens(() => import('./PlayerProfileScreen'));
const { CoachProfileScreen } = lazyScreens(() => import('./CoachProfileScreen'));

interface Props {
  uid: string;
  onBack: () => void;
  onContact: (user: PublicUser) => void;
}

/** The profile of somebody of whom the caller only has the id. */
export function MemberProfileScreen({ uid, onBack, onContact }: Props) {
  const person = useUserProfile(uid);
  // Ready doesn't mean found: a read can succeed without a value, and that case falls through to
  // the page below.
  if (person.status === 'ready' && person.value) {
    const { value } = person;
    if (value.role === 'player') return <PlayerProfileScreen player={value} onBack={onBack} onContact={onContact} />;
    // Every role other than player ends up here. Hiring and contacting share one handler.
    return <CoachProfileScreen staff={value} onBack={onBack} onContact={onContact} onHire={onContact} />;
  }
  return (
    <Page title="Profil" onBack={onBack}>
      {person.status === 'loading' && <ListSpinner />}
      {person.status === 'failed' && <ReadFailedBanner error={person.error} onRetry={person.reload} />}
      {person.status === 'ready' && <KorvelText muted>Ce profil n’existe plus.</KorvelText>}
    </Page>
  );
}

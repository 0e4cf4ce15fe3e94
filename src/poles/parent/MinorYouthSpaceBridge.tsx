import { useEffect } from 'react';
import { isKnownMinor } from '@/core/accounts/minors';
import type { ProductLine } from '@/core/lines/productLines';
import type { User } from '@/core/records/user';
import { useAppSpace } from '@/core/spaces/AppSpaceProvider';
import { resolveYouthAppSpaceForMinor } from '@/core/spaces/spaceRules';

/** Keeps a minor in the youth space that fits, whichever space was chosen or stored on the device. */
export function MinorYouthSpaceBridge({ profile, productLine }: { profile: User; productLine: ProductLine }) {
  const { appSpace, setAppSpace } = useAppSpace();
  const youthSpace = isKnownMinor(profile) ? resolveYouthAppSpaceForMinor(profile, productLine) : undefined;
  useEffect(() => {
    if (youthSpace && appSpace !== youthSpace) setAppSpace(youthSpace).catch(console.warn);
  }, [youthSpace, appSpace, setAppSpace]);
  return null;
}

import { useEffect } from 'react';
import { isKnownMinor } from '@/core/accounts/minors';
import { useAuth } from '@/core/session/useAuth';
import { useProductLine } from '@/core/session/useProductLine';
import { useAppSpace } from '@/core/spaces/AppSpaceProvider';
import { defaultAppSpaceForProductLine, isAppSpaceAllowedForProductLine } from '@/core/spaces/spaceRules';

/** Moves an adult out of a space that doesn't fit the line. A minor's youth space wins, so minors are left alone. */
export function WomanSpaceDefaults() {
  const { profile } = useAuth();
  const { productLine, playerSegment } = useProductLine();
  const { appSpace, setAppSpace, loading } = useAppSpace();
  const fits =
    loading || isKnownMinor(profile) || isAppSpaceAllowedForProductLine(appSpace, productLine, playerSegment);
  const wanted = fits ? appSpace : defaultAppSpaceForProductLine(productLine, playerSegment);

  useEffect(() => {
    if (wanted !== appSpace) setAppSpace(wanted).catch(console.warn);
  }, [wanted, appSpace, setAppSpace]);
  return null;
}

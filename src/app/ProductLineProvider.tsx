/*
 * Holds the active product line and derives from it and the profile what screens need: colours,
 * player segment and role. `line` is created once; it restores its own state, then follows the
 * profile that `useAuth` delivers. A profile that is stranded in the active line is signed out.
 */
import { type PropsWithChildren, useEffect, useLayoutEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { resolvePlayerSegment } from '@/core/accounts/segmentOfPlayer';
import { isFemalePlayerPresentation } from '@/core/lines/playerSegment';
import { createActiveLine, isStranded } from '@/core/session/activeLine';
import { getSessionProfile, getUserProductLine } from '@/core/session/lineGate';
import { useAuth } from '@/core/session/useAuth';
import { ProductLineContext } from '@/core/session/useProductLine';
import { colorsForAuthContext } from '@/design/themes';
import { IsPlayerContext } from '@/design/useAccent';

export function ProductLineProvider({ children }: PropsWithChildren) {
  const { profile, signOut } = useAuth();
  const [line] = useState(createActiveLine);
  const state = useSyncExternalStore(line.state.subscribe, line.state.get);

  useEffect(() => void line.restore(), [line]);
  // Before paint, so that no screen shows a profile in the previous profile's line.
  useLayoutEffect(() => line.follow(profile), [line, profile]);

  const mustLeave = profile !== undefined && isStranded(profile, state);
  // Depends on the boolean rather than on the profile, so a new profile object doesn't sign out a
  // second time while the first is under way.
  useEffect(() => {
    if (mustLeave) signOut().catch(failure => console.warn('[productLine] signOut:', failure));
  }, [mustLeave, signOut]);

  const { productLine, proSignupPresetRole } = state;
  // Uses the profile's own line, not the active one, which may differ.
  const playerSegment = profile && resolvePlayerSegment(profile, getUserProductLine(profile));
  const isSponsorAuthChrome = !profile && (productLine === 'sponsor' || proSignupPresetRole === 'sponsor');
  // A preset colours only the screens of somebody who is about to sign in.
  const presetLook = profile ? undefined : proSignupPresetRole;
  const colors = useMemo(
    () => colorsForAuthContext(productLine, presetLook, playerSegment),
    [productLine, presetLook, playerSegment],
  );

  const value = useMemo(
    () => ({
      ...state,
      ...line.commands,
      colors,
      playerSegment,
      isWoman: isFemalePlayerPresentation(playerSegment, state.productLine),
      isSponsorAuthChrome,
    }),
    [state, line, colors, playerSegment, isSponsorAuthChrome],
  );
  // Asks for the role in the active line, so one person can count as a player in one line and not
  // in another. A guest is never a player here.
  const isPlayer = profile !== undefined && getSessionProfile(profile, productLine).role === 'player';
  return (
    <ProductLineContext value={value}>
      <IsPlayerContext value={isPlayer}>{children}</IsPlayerContext>
    </ProductLineContext>
  );
}

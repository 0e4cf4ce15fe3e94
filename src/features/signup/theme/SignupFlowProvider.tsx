/*
 * Wraps the sign-up pages in the theme of the chosen line and, as a side effect, moves the
 * application into that line's space. The props are the only input of its own: from them come the
 * colours and flags, which go down through two contexts, while the effect hands the line and role
 * to the functions of the session hook. A change of line or role starts the move again; a gender
 * chosen later only touches the colours.
 */
import { type ReactNode, useEffect, useMemo } from 'react';
import { genderToPlayerSegment } from '@/core/accounts/segmentOfPlayer';
import { reconcileProSignupPreset } from '@/core/lines/carouselPoles';
import { lineUsesPlayerSegment } from '@/core/lines/playerSegment';
import { isProFamilyLine, type ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import { useProductLine } from '@/core/session/useProductLine';
import { getSponsorAppColors } from '@/design/sponsorTheme';
import { getThemedColorsForLine } from '@/design/themes';
import { ShellColorsContext } from '@/design/useThemedScreen';
import type { SignupGender } from '../catalog/appSpaceChoices';
import { SignupFlowThemeContext } from './signupFlowTheme';

interface Props {
  productLine: ProductLine;
  experienceRole: UserRole;
  /** Only once it has been chosen. */
  signupGender?: SignupGender;
  children: ReactNode;
}

/** Moves the whole application into the space of the sign-up's line, where the new account will be admitted. */
function useSpaceOfSignup(productLine: ProductLine, role: UserRole): void {
  const line = useProductLine();
  const { setProSignupPresetRole, enterSanteSpace, enterAmateurSpace, enterSupporterSpace } = line;
  const { enterParentSpace, enterSponsorSpace, enterProLine } = line;
  useEffect(() => {
    let isCurrent = true;
    // The preset has to be stored before the space is entered. A line or role changed during that
    // wait makes this run stale, and without the check it could still enter the former space after
    // the newer run.
    const enterAs = async (preset: UserRole | undefined, enter: () => Promise<void>) => {
      await setProSignupPresetRole(preset);
      if (isCurrent) await enter();
    };
    async function enter(): Promise<void> {
      // These three lines win over the role and store no preset, so a sponsor on the amateur line
      // enters the amateur space.
      if (productLine === 'sante') return enterSanteSpace();
      if (productLine === 'amateur') return enterAmateurSpace();
      if (productLine === 'supporter') return enterSupporterSpace();
      if (role === 'parent' || productLine === 'parent') return enterAs('parent', enterParentSpace);
      if (role === 'sponsor' || productLine === 'sponsor') return enterAs('sponsor', enterSponsorSpace);
      if (isProFamilyLine(productLine))
        return enterAs(reconcileProSignupPreset(productLine, role), () => enterProLine(productLine));
    }
    enter().catch(failure => console.warn('[signup] entering the space:', failure));
    return () => {
      isCurrent = false;
    };
  }, [
    productLine,
    role,
    setProSignupPresetRole,
    enterSanteSpace,
    enterAmateurSpace,
    enterSupporterSpace,
    enterParentSpace,
    enterSponsorSpace,
    enterProLine,
  ]);
}

export function SignupFlowProvider({ productLine, experienceRole, signupGender, children }: Props) {
  useSpaceOfSignup(productLine, experienceRole);
  const isSponsorSignup = experienceRole === 'sponsor' || productLine === 'sponsor';
  const segment = signupGender && lineUsesPlayerSegment(productLine) ? genderToPlayerSegment(signupGender) : undefined;
  // The sponsor's colours win over the line's. The segment stays undefined until a gender is
  // chosen, and on lines that don't use one.
  const colors = useMemo(
    () => (isSponsorSignup ? getSponsorAppColors() : getThemedColorsForLine(productLine, segment)),
    [isSponsorSignup, productLine, segment],
  );
  // A new object on each render would make every reader of the context render again.
  const value = useMemo(
    () => ({
      productLine,
      isProSignup: isProFamilyLine(productLine),
      isProPlayerSignup: productLine === 'pro_player',
      isAmateurSignup: productLine === 'amateur',
      isSupporterSignup: productLine === 'supporter',
      isSanteSignup: productLine === 'sante',
      isSponsorSignup,
      colors,
      experienceRole,
    }),
    [productLine, isSponsorSignup, colors, experienceRole],
  );
  return (
    <SignupFlowThemeContext value={value}>
      <ShellColorsContext value={colors}>{children}</ShellColorsContext>
    </SignupFlowThemeContext>
  );
}

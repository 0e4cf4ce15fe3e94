/*
 * Checks which skin the match area resolves to under its providers, and that its shared components
 * offer no dead buttons. The skin tests run the hook inside a wrapper of real providers and
 * compare only the tokens they name.
 */
import { render, renderHook, screen } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { ShellColorsContext } from '@/design/useThemedScreen';
import { buildClubThemeTokens, clubShellColors } from '@/kits/club/look/clubTokens';
import { MatchActionRow } from './MatchActionRow';
import { MatchEmptyState } from './MatchEmptyState';
import { CoachMatchSkinProvider, JoueurMatchSkinProvider, useMatchSkinTokens } from './matchSkin';

// The last row turns both switches on and expects the coach's skin, although the player's provider
// is the inner one: precedence comes from the hook, not from the nesting.
test.each([
  [false, false, { cardRadius: 2, coachSkin: false, joueurSkin: false }],
  [false, true, { cardRadius: 16, coachSkin: false, joueurSkin: true }],
  [true, true, { cardRadius: 16, coachSkin: true, joueurSkin: false }],
])('with the coach’s switch %s and the player’s %s, the skin is %j', (coach, joueur, skin) => {
  const wrapper = ({ children }: PropsWithChildren) => (
    <CoachMatchSkinProvider enabled={coach}>
      <JoueurMatchSkinProvider enabled={joueur}>{children}</JoueurMatchSkinProvider>
    </CoachMatchSkinProvider>
  );
  expect(renderHook(useMatchSkinTokens, { wrapper }).result.current).toMatchObject(skin);
});

// #E11D48 is 225, 29, 72 in decimal, so the expected tint is the club's accent at 14 % opacity. No
// skin provider is mounted, which leaves the default skin to be tested.
test('in a club’s shell, the accent and its tint are the club’s', () => {
  const colors = clubShellColors(buildClubThemeTokens({ primary: '#E11D48' }));
  const wrapper = ({ children }: PropsWithChildren) => (
    <ShellColorsContext value={colors}>{children}</ShellColorsContext>
  );
  expect(renderHook(useMatchSkinTokens, { wrapper }).result.current).toMatchObject({
    accent: '#E11D48',
    soft: 'rgba(225, 29, 72, 0.14)',
  });
});

// `getByRole` throws unless exactly one element matches, so this single query also proves that
// "Créer" and "Chercher" made no button.
test('a label without a handler makes no button', () => {
  render(
    <>
      <MatchEmptyState title="Rien" body="Aucun match." cta="Créer" />
      <MatchActionRow primary="Proposer" onPrimary={() => {}} secondary="Chercher" />
    </>,
  );
  expect(screen.getByRole('button')).toHaveTextContent('Proposer');
});

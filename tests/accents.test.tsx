/*
 * Checks which colours accent texts and gradients take for a role on a product line, on a device
 * that also holds a player's yellow and orange theme. `draw` sets the mocked profile, stores the
 * line, then renders the element inside both providers. Among the expected colours, only those of
 * players come from the custom theme. The last test renders a hook without the line's provider and
 * expects its error.
 */
import { act, render, renderHook, screen } from '@testing-library/react-native';
import type { Role } from '@tests/people';
import { userOf } from '@tests/people';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactElement } from 'react';
import { ProductLineProvider } from '@/app/ProductLineProvider';
import type { ProductLine } from '@/core/lines/productLines';
import type { User } from '@/core/records/user';
import { PRODUCT_LINE_STORAGE_KEY } from '@/core/session/storedLine';
import { KorvelGradient, type KorvelGradientProps } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { PlayerPaletteContext } from '@/design/playerTheme';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { useThemedScreen } from '@/design/useThemedScreen';
import { setStored } from '@/platform/deviceStore';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory refer to outer variables only when
 * their names start with `mock`. The value is read at each call of `useAuth`, so `draw` can change
 * it between tests.
 */
let mockProfile: User | undefined;
jest.mock('@/core/session/useAuth', () => ({ useAuth: () => ({ profile: mockProfile }) }));

const YELLOW = '#FFD60A';
const ORANGE = '#FF6B35';

/** On a device where a player's theme is yellow and orange. */
async function draw(role: Role | undefined, productLine: ProductLine, element: ReactElement) {
  mockProfile = role && userOf(role);
  // Stored before the render, because the provider reads the line from the device.
  await setStored({ [PRODUCT_LINE_STORAGE_KEY]: productLine });
  render(
    <ProductLineProvider>
      <PlayerPaletteContext value={{ ...PLAYER_DARK, mode: 'custom', accent: YELLOW, accentAlt: ORANGE }}>
        {element}
      </PlayerPaletteContext>
    </ProductLineProvider>,
  );
  await act(async () => {}); // the line is read from the device
}

it.each<[Role | undefined, ProductLine, string]>([
  ['player', 'amateur', YELLOW],
  [undefined, 'amateur', '#FFFFFF'],
  ['coach', 'pro_staff', '#C5A059'],
  ['sponsor', 'sponsor', '#BA76B8'], // the purple itself can't be read on black
])('an accent text of %s on the line %s is %s', async (role, line, color) => {
  await draw(
    role,
    line,
    <KorvelText accent inverse>
      But
    </KorvelText>,
  );
  expect(screen.getByText('But')).toHaveStyle({ color });
});

// A player's gradient runs from the second accent to the first. A single colour is repeated, so
// `['#111111']` gives two equal stops.
it.each<[Role, ProductLine, KorvelGradientProps, string[]]>([
  ['player', 'amateur', {}, [ORANGE, YELLOW]],
  ['player', 'amateur', { kind: 'hero' }, ['#000000', '#0A0A0A']],
  ['player', 'amateur', { colors: ['#111111', '#222222', '#333333'] }, ['#111111', '#222222', '#333333']],
  ['club', 'pro_club', {}, ['#047857', '#10B981']],
  ['club', 'pro_club', { colors: ['#111111'] }, ['#111111', '#111111']],
])('the gradient of a %s on the line %s, with %j', async (role, line, props, stops) => {
  await draw(role, line, <KorvelGradient {...props} />);
  expect(screen.UNSAFE_getByType(LinearGradient).props.colors).toEqual(stops);
});

test('a screen outside the line’s holder says so', () => {
  expect(() => renderHook(useThemedScreen)).toThrow('useProductLine doit être utilisé dans ProductLineProvider');
});

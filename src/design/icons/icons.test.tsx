/*
 * Checks which paths or glyphs `Icon` renders for a name and a variant, and that unknown names
 * draw nothing. Drawings are recognised by the fill or stroke width of their paths, font icons by
 * their character. The font test has to go through the failure first, because a font once loaded
 * stays ready for the whole module.
 */
import { act, render, screen } from '@testing-library/react-native';
import { fakeIconFont } from '@/platform/iconFont.fake';
import { Path, Svg } from '@/platform/vector';
import glyphs from '../../../assets/icons/glyphs.json';
import { Icon } from '../Icon';
import type { GlyphName, IconName } from '../iconNames';
import { colors } from '../tokens';

/**
 * The box around a glyph is `aria-hidden`, hence the `hidden` option.
 */
const shown = (glyph: GlyphName) => screen.queryAllByText(String.fromCodePoint(glyphs[glyph]), { hidden: true });

/** Each path by its fill, or by the width of its stroke. */
const paths = () => screen.UNSAFE_queryAllByType(Path).map(({ props }) => props.fill ?? props.strokeWidth);

// The inner circle of `search` has no width, so it counts as "red" in outline and is gone when
// filled.
it.each<[IconName, unknown[], unknown[]]>([
  ['home', [1.8, 1.8, 1.4], ['red', '#fff', 1.4]],
  ['trophy', [1.8, 1.8], ['red']],
  ['search', [1.8, 2.2, 'red'], ['red', 2.2]],
  ['football-outline', [1.8, 1.4, 1.2], ['red']],
  ['handshake', [1.8, 1.8, 1.4], [1.8, 'red', 1.4]],
])('draws %s in outline and filled', (name, outline, filled) => {
  render(<Icon name={name} color="red" />);
  expect(paths()).toEqual(outline);
  screen.rerender(<Icon name={name} color="red" variant="filled" />);
  expect(paths()).toEqual(filled);
});

it('is 22 points large and in the colour of text, unless told otherwise', () => {
  render(<Icon name="star" variant="filled" />);
  expect([screen.UNSAFE_getByType(Svg).props.width, paths()]).toEqual([22, [colors.text]]);
});

// Plain objects inherit `constructor`, so a lookup that isn't limited to own keys would find it.
it.each(['recruitment', 'constructor'])('draws nothing for the stored name %s', name => {
  render(<Icon name={name as IconName} />);
  expect(screen.toJSON()).toMatchObject({ type: 'View', children: null });
});

it('shows glyphs once the font is there, and asks for it again after a failure', async () => {
  const warned = jest.spyOn(console, 'warn').mockImplementation();
  fakeIconFont.load = () => Promise.reject(new Error('offline'));
  render(<Icon name="shield" />);
  await act(async () => undefined);
  expect(shown('shield-checkmark-outline')).toHaveLength(0);
  warned.mockRestore();

  fakeIconFont.load = async () => undefined;
  render(
    <>
      <Icon name="shield" />
      <Icon name="shield" variant="filled" />
      <Icon name="notifications" variant="filled" />
      <Icon name="briefcase" />
    </>,
  );
  await act(async () => undefined);
  // `notifications` has no filled glyph and falls back to its outline. `briefcase` comes from the
  // font, although a drawing of that name exists.
  const expected = [
    'shield-checkmark-outline',
    'shield-checkmark',
    'notifications-outline',
    'briefcase-outline',
  ] as const;
  expect(expected.map(glyph => shown(glyph).length)).toEqual([1, 1, 1, 1]);
});

import { blendHex, contrastRatio, READABLE_CONTRAST } from './colour';
import { ctaFill } from './ctaFill';
import { ctaGradient } from './gradients';

const LINES = [
  'amateur',
  'pro_club',
  'pro_staff',
  'supporter',
  'sponsor',
  'parent',
  'sante',
  'homme',
  'woman',
] as const;

it.each<[string, readonly string[]]>([
  ...LINES.map((line): [string, readonly string[]] => [line, ctaGradient(line)]),
  ['a club in navy and white', ['#FFFFFF', '#001E50']],
  ['a club in red and black', ['#000000', '#E53935']],
  ['a club in red and green', ['#E53935', '#1B9E3E']],
])('the label of a main action can be read from end to end: %s', (_name, given) => {
  const { stops, ink } = ctaFill(given);
  const [from = '', to = ''] = stops;
  for (const share of [0, 0.25, 0.5, 0.75, 1])
    expect(contrastRatio(ink, blendHex(from, to, share))).toBeGreaterThanOrEqual(READABLE_CONTRAST);
});

test('a gradient on which the ink reads keeps its colours', () => {
  expect(ctaFill(ctaGradient('pro_staff'))).toEqual({ stops: ['#9A7B2F', '#C5A059'], ink: '#000000' });
});

/*
 * Checks the two legal documents both as data and on screen. The contact address must appear in
 * exactly the expected sections, the screen's links must open the right targets, and the outline
 * of paragraphs and bullets must stay whole.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { LocaleProvider } from '@/i18n/LocaleProvider';
import { fakeLinks } from '@/platform/links.fake';
import { LegalDocumentScreen } from './LegalDocumentScreen';
import { getLegalDocument } from './legalDocuments';

// Renders the screen as if no profile were there.
jest.mock('@/core/session/useSessionProfile', () => ({ useSessionProfile: () => undefined }));
// Only the contact address and the site are fixed; other settings stay real. The factory loads the
// actual module itself because Jest hoists mocks above the imports.
jest.mock('@/core/settings', () => {
  const actual = jest.requireActual('@/core/settings');
  return {
    ...actual,
    settings: { ...actual.settings, contactEmail: 'aide@korvel.test', siteUrl: 'https://korvel.test' },
  };
});

afterEach(() => fakeLinks.reset());

test.each([
  ['privacy', '/confidentialite', '/legal/Korvel_Politique_confidentialite.pdf', ['Vos droits', 'Sécurité']],
  ['terms', '/cgu', '/legal/Korvel_CGU.pdf', ['Résiliation', 'Contact']],
] as const)('"%s" says whom to write to, and leads to its page and its file', async (id, page, file, withAddress) => {
  const { sections } = getLegalDocument(id);
  const naming = sections.filter(({ paragraphs }) => paragraphs.join().includes('aide@korvel.test'));
  expect(naming.map(({ title }) => title)).toEqual(withAddress);

  render(<LegalDocumentScreen documentId={id} onBack={() => {}} />, { wrapper: LocaleProvider });
  await screen.findByText('Mise à jour : 19 juin 2026');
  // Presses the links in screen order, so the expected list below checks their order too.
  for (const link of screen.getAllByRole('link')) fireEvent.press(link);
  expect(fakeLinks.opened).toEqual([
    'mailto:aide@korvel.test',
    `https://korvel.test${page}`,
    `https://korvel.test${file}`,
  ]);
});

// Sections, each as its paragraphs + the bullets after them.
test.each([
  ['privacy', '1+11 0+8 0+4 2+6 0+5 3+0 1+0 2+0 1+0 1+0'],
  ['terms', '2+0 1+0 0+4 2+0 2+5 1+0 1+0 1+0 1+0 0+4 1+0 2+0 1+0 1+0 1+0'],
] as const)('"%s" is whole', (id, outline) => {
  const shapes = getLegalDocument(id).sections.map(({ paragraphs }) => {
    // The added bullet guarantees a find: two paragraphs without bullets give index 2 and "2+0",
    // where a bare search would give -1. From the first bullet on, every text counts as a bullet.
    const firstBullet = [...paragraphs, '• '].findIndex(text => text.startsWith('• '));
    return `${firstBullet}+${paragraphs.length - firstBullet}`;
  });
  // Comparing one joined string also catches a section that is missing, added or moved, unless its
  // neighbour has the same shape.
  expect(shapes.join(' ')).toBe(outline);
});

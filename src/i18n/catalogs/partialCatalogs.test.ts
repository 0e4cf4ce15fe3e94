/*
 * Holds the German, Spanish and Korean catalogs to one agreed set of keys, and checks their
 * wording and their fallback to English, then French. German is the yardstick: its keys are
 * counted by family, and each language must hold the German keys less those in its `lacks`. Faulty
 * keys or texts are gathered and compared with an empty list, so a failure shows them.
 */
import type { LocaleCode } from '../locales';
import { loadMessageCatalog, MESSAGE_CATALOGS, translateFromCatalog } from '../messageCatalogs';
import type { MessageCatalog } from '../translate';
import { de } from './de';
import { en } from './en';
import { fr } from './fr';

interface PartialLanguage {
  code: LocaleCode;
  /** The keys that German translates and this language leaves to English. */
  lacks: string[];
  /** How `preferences.syncedMinutes` reads for five minutes. */
  fiveMinutesAgo: string;
}

/**
 * Spanish leaves these to English. Once one is translated it must leave this list, or the key
 * comparison fails.
 */
const CALENDAR_SYNC_RESULTS = [
  'preferences.syncDisabled',
  'preferences.syncDisabledBody',
  'preferences.syncOk',
  'preferences.syncOkBody',
  'preferences.syncPermission',
  'preferences.syncPermissionBody',
  'preferences.syncEmpty',
  'preferences.syncEmptyBody',
  'preferences.syncError',
];

const PARTIAL_LANGUAGES: PartialLanguage[] = [
  { code: 'de', lacks: [], fiveMinutesAgo: 'Vor 5 Min.' },
  { code: 'es', lacks: CALENDAR_SYNC_RESULTS, fiveMinutesAgo: 'Hace 5 min' },
  { code: 'ko', lacks: [], fiveMinutesAgo: '5분 전' },
];

/** How many keys of each family are translated. The other languages are compared with German key by key. */
const TRANSLATED_FAMILIES = {
  auth: 49,
  carpool: 140,
  chat: 11,
  coach: 3,
  coaches: 7,
  common: 18,
  discover: 20,
  feed: 61,
  guardian: 5,
  home: 9,
  joinClub: 17,
  language: 5,
  legal: 1,
  match: 7,
  matchs: 64,
  mercato: 49,
  messages: 45,
  modules: 10,
  nav: 4,
  onboarding: 10,
  parental: 9,
  preferences: 21,
  profile: 59,
  recruitment: 5,
  reels: 18,
  role: 9,
  shop: 12,
  signup: 211,
  smartTactics: 20,
  sponsorPublic: 5,
  tabs: 10,
  time: 4,
  universe: 4,
  verification: 17,
};

/** Each key's text in English, or in French where English has none. */
const source: MessageCatalog = { ...fr, ...en };

test('German translates the agreed families, and no others', () => {
  const counts: Record<string, number> = {};
  for (const key of Object.keys(de)) {
    // The family ends at the first dot, so 'chat.empty.title' counts under chat.
    const family = key.slice(0, key.indexOf('.'));
    counts[family] = (counts[family] ?? 0) + 1;
  }
  // The whole object is compared: a new family fails the test just as a changed count does.
  expect(counts).toEqual(TRANSLATED_FAMILIES);
});

describe.each(PARTIAL_LANGUAGES)('$code', ({ code, lacks, fiveMinutesAgo }) => {
  async function keysWhere(isFaulty: (text: string, key: string) => boolean): Promise<string[]> {
    const texts = Object.entries(await MESSAGE_CATALOGS[code]());
    return texts.filter(([key, text]) => isFaulty(text, key)).map(([key]) => key);
  }

  test('holds the keys that the partial languages share, none of them empty', async () => {
    const expected = Object.keys(de).filter(key => !lacks.includes(key));
    // Here the predicate picks the sound texts, so a blank one shows up as a missing key. Sorting
    // both sides makes key order irrelevant.
    expect((await keysWhere(text => text.trim() !== '')).sort()).toEqual(expected.sort());
  });

  test('keeps the leading blank of a text that screens append to another', async () => {
    // A key that neither English nor French has gives undefined, which differs from true and
    // false, so it is reported too.
    expect(await keysWhere((text, key) => text.startsWith(' ') !== source[key]?.startsWith(' '))).toEqual([]);
  });

  test('never says that an AI checks documents, and names no supplier or setting', async () => {
    const isAboutDocuments = (key: string) => /^(signup|verification|onboarding|profile\.verify)\./.test(key);
    // The Korean word stands outside the \b pair, because \b sees only ASCII letters, digits and
    // the underscore as word characters.
    expect(await keysWhere((text, key) => isAboutDocuments(key) && /\b(AI|IA|KI)\b|인공지능/.test(text))).toEqual([]);
    // The last pattern catches setting names in capitals, such as API_KEY.
    expect(await keysWhere(text => /Fire(base|store)|\bExpo\b|[A-Z]{2,}_[A-Z]{2,}/.test(text))).toEqual([]);
  });

  test('shows its own text, else the English one, else the French one', async () => {
    const catalog = await loadMessageCatalog(code);
    const t = (key: string) => translateFromCatalog(catalog, code, key, { n: 5 });
    expect(t('preferences.syncedMinutes')).toBe(fiveMinutesAgo);
    expect(t('smartTactics.saved')).toBe('Tactical plan saved');
    expect(t('tabs.famille')).toBe('Family');
    expect(t('coach.portal.communication.remindSent')).toBe('5 notifications sent.');
    // English has no such key, so this one reaches the last step of the fallback.
    expect(t('coach.portal.matchs.emptyCta')).toBe('Créer une convocation');
  });
});

test('no Korean particle depends on the last letter of a value that is filled in', async () => {
  // 이(가) and 은(는) give both forms, and so fit any value.
  const guessesTheEnding = /\}\}(?:[이가은는을를과와](?!\()|으?로)/;
  const texts = Object.values(await MESSAGE_CATALOGS.ko());
  // "{{name}}이" is caught, while "{{name}}이(가)" passes through the lookahead and "{{name}}에게" has
  // no particle from the list.
  expect(texts.filter(text => guessesTheEnding.test(text))).toEqual([]);
});

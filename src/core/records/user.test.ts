/*
 * Feeds stored documents to userFromFirestore and compares the records that come out. It starts
 * with an empty document, goes on to a complete one, and ends with tables whose rows each store a
 * field or two and look at what they become. The tables fix which of two spellings of a name wins,
 * which values are converted and which are dropped. The clock stands still throughout, because a
 * creation date that can't be read becomes the current time.
 */
import { setClock } from '../time';
import type { Stored } from './read';
import { type User, userFromFirestore } from './user';
import type { UserProfileDetails } from './userProfile';

const NOW = new Date('2026-03-05T10:00:00Z');
/**
 * Differs from NOW, so a date that was really read can't be mistaken for the fallback.
 */
const EARLIER = new Date('2024-08-17T18:30:00Z');
/**
 * The id is passed apart from the data, as the name of a document is.
 */
const read = (data: Stored) => userFromFirestore('u1', data);

// Must run before the tests: they compare fallback dates with NOW to the millisecond.
beforeAll(() => setClock(() => NOW));
afterAll(() => setClock());

// toEqual ignores keys whose value is undefined, so optional fields may be present without a
// value. A default that isn't listed here, such as an empty admin_tags list, would fail.
test('an empty document is an active player, created as it is read', () => {
  expect(read({})).toEqual({
    uid: 'u1',
    display_name: '',
    email: '',
    role: 'player',
    email_verified: false,
    onboarding_documents_submitted: false,
    is_verified: false,
    verification_status: 'NOT_REQUIRED',
    profile: {},
    documents: [],
    created_at: NOW,
    updated_at: NOW,
    is_active: true,
  });
});

// The same profile object serves as input and as expectation, so each of its values must come back
// unchanged. The age of 14 agrees with the birth date on the day of NOW.
test('a complete document arrives whole, and nothing that the record does not name', () => {
  const profile = {
    position: 'Milieu',
    category: 'U15',
    level: 'R2',
    gender: 'women',
    strong_foot: 'left',
    jersey_number: 8,
    height_cm: 161,
    weight_kg: 52,
    highlight_video_urls: ['v'],
    gallery_urls: ['p'],
    birth_date: '2011-04-18',
    age: 14,
    years_experience: 6,
    availability: 'negotiating',
    season_stats: { matches: 12, goals: 4, assists: 7 },
    diploma: 'BEF',
    license_number: '2545',
    job_title: 'Capitaine',
    medical_specialty: 'Genou',
    booking_enabled: false,
    cal_com_username: 'ines',
    booking_url: 'https://rdv.test/ines',
    consultation_duration_min: 30,
    weekly_availability: { lun: ['18:00'] },
    specialties: ['Passes'],
    experiences: [{ id: 'e', title: 'Milieu', organization: 'AS Lyon', period: '2024' }],
    diplomas_list: [{ id: 'd', name: 'CFF1', institution: 'Ligue', verified: true }],
    reviews: [{ id: 'r', author_name: 'Sam', rating: 5, comment: 'Sérieuse' }],
    rating: 4.5,
    bio: 'Gauchère',
    club_id: 'c1',
    achievements: ['Coupe 2025'],
  };
  // Several values are the opposite of the defaults, such as is_active false and email_verified
  // true, so a field that isn't read shows up as a difference.
  const fields = {
    display_name: 'Inès',
    email: 'ines@korvel.test',
    phone: '06 00 00 00 00',
    other_contact: '@ines',
    avatar_url: 'a',
    role: 'player',
    email_verified: true,
    onboarding_documents_submitted: true,
    is_verified: true,
    verification_status: 'PENDING',
    city: 'Lyon',
    department: '69',
    is_active: false,
    admin_note: 'Rappeler',
    admin_tags: ['suivi'],
    fcm_token: 't',
    notification_radius_km: 25,
    notification_preferences: { matchs: false },
    parental_settings: { is_minor: true, daily_limit_minutes: 60 },
    parental_runtime: { date: '2026-03-05', minutes_used: 12 },
    app_space: 'girls',
    product_line: 'amateur',
    player_verification: { identity: { status: 'pending' } },
    player_level: 'academy',
    club_certification_verified: false,
    contact_privacy: { phone: ['me'], email: [], other: ['club_staff'] },
    parent_of: ['u2'],
    sponsor_approved: true,
    referral_code: 'INES1',
    referred_by_uid: 'u3',
    referred_by_code: 'SAM2',
  };
  // Used twice: with an object that has a toDate method, as a Firestore timestamp does, for the
  // input, and with a plain Date for the result.
  const dates = (date: unknown) => ({
    verification_date: date,
    created_at: date,
    updated_at: date,
    last_active_at: date,
  });
  // Adds what must not survive: another uid, a geohash, a phone inside the profile, a stray field,
  // and a document that is just a text. The phone among the fields has to stay.
  const user = read({
    ...fields,
    ...dates({ toDate: () => EARLIER }),
    location: { latitude: 45.76, longitude: 4.83, geohash: 'u05k' },
    profile: { ...profile, phone: '07' },
    uid: 'somebody else',
    documents: ['licence'],
    stray: 1,
  });
  // Only the two coordinates are expected back; toEqual would fail if the geohash were still
  // there.
  const location = { latitude: 45.76, longitude: 4.83 };
  expect(user).toEqual({ uid: 'u1', ...fields, ...dates(EARLIER), location, profile, documents: [] });
});

// A null display_name gives way to displayName, but an empty one counts as present and wins.
// is_active works differently: false under either spelling deactivates the user, while 0 and
// 'false' leave the user active. The number 0 is a valid created_at, the epoch, yet gives no
// last_active_at. An unknown app_space becomes 'men', and an empty one stays undefined. The title
// takes its placeholders from the row in order: data, field, value.
test.each<[Stored, keyof User, unknown]>([
  [{ displayName: 'Inès' }, 'display_name', 'Inès'],
  [{ display_name: null, displayName: 'Inès' }, 'display_name', 'Inès'],
  [{ display_name: '', displayName: 'Inès' }, 'display_name', ''],
  [{ display_name: 10 }, 'display_name', '10'],
  [{ display_name: { toString: 1 } }, 'display_name', ''],
  [{ avatarUrl: 'a' }, 'avatar_url', 'a'],
  [{ emailVerified: 1 }, 'email_verified', true],
  [{ onboardingDocumentsSubmitted: true }, 'onboarding_documents_submitted', true],
  [{ isVerified: true }, 'is_verified', true],
  [{ is_verified: false, isVerified: true }, 'is_verified', false],
  [{ verificationStatus: 'ON_HOLD' }, 'verification_status', 'ON_HOLD'],
  [{ role: 'referee' }, 'role', 'referee'],
  [{ role: null }, 'role', 'player'],
  [{ is_active: true, isActive: false }, 'is_active', false],
  [{ is_active: 0 }, 'is_active', true],
  [{ is_active: 'false' }, 'is_active', true],
  [{ createdAt: EARLIER.getTime() }, 'created_at', EARLIER],
  [{ updatedAt: EARLIER.toISOString() }, 'updated_at', EARLIER],
  [{ created_at: 0 }, 'created_at', new Date(0)],
  [{ created_at: 'un jour' }, 'created_at', NOW],
  [{ last_active_at: 0 }, 'last_active_at', undefined],
  [{ verification_date: 'un jour' }, 'verification_date', undefined],
  [{ location: { latitude: 0, longitude: 0 } }, 'location', { latitude: 0, longitude: 0 }],
  [{ location: { latitude: 45 } }, 'location', undefined],
  [{ city: 69 }, 'city', undefined],
  [{ admin_note: '' }, 'admin_note', undefined],
  [{ admin_tags: 'suivi' }, 'admin_tags', undefined],
  [{ referral_code: 1234 }, 'referral_code', '1234'],
  [{ parent_of: ['u2', '', 7] }, 'parent_of', ['u2', '7']],
  [{ club_certification_verified: 'true' }, 'club_certification_verified', undefined],
  [{ app_space: 'elsewhere' }, 'app_space', 'men'],
  [{ app_space: '' }, 'app_space', undefined],
  [{ profile: 'Milieu' }, 'profile', {}],
])('%j gives the %s %j', (data, field, value) => expect(read(data)[field]).toEqual(value));

// The role decides which line an older value leads to: 'pro' with the role club gives 'pro_club'
// and keeps 'pro' as the former line. The first row has no role, so the default of player applies.
// 'amateur' moves a coach to 'pro_staff' without a former line, although the complete player above
// keeps 'amateur'. An unknown or missing line gives neither value.
test.each<[Stored, string | undefined, string | undefined]>([
  [{ product_line: 'girl' }, 'pro_player', 'woman'],
  [{ product_line: 'pro', role: 'club' }, 'pro_club', 'pro'],
  [{ product_line: 'amateur', role: 'coach' }, 'pro_staff', undefined],
  [{ product_line: 'elsewhere', role: 'club' }, undefined, undefined],
  [{ role: 'sponsor' }, undefined, undefined],
])('%j is on the line %s, formerly %s', (data, line, former) => {
  // Both are compared in one array, so a failure shows the pair together.
  const { product_line, legacy_product_line } = read(data);
  expect([product_line, legacy_product_line]).toEqual([line, former]);
});

// Each row stores a single profile field. Numbers aren't all read alike: the text '10' is accepted
// as a jersey number, but '14' isn't accepted as an age. A jersey number of 0 is kept, so it must
// not be tested for truthiness. An unknown gender is dropped, whereas an unknown strong_foot
// passes as it is. Reviews with no usable entry give an empty list, while a gallery that isn't a
// list gives undefined.
test.each<[keyof UserProfileDetails, unknown, unknown]>([
  ['birth_date', ' 2011-04-18 ', '2011-04-18'],
  ['birth_date', '  ', undefined],
  ['birth_date', 2011, undefined],
  ['jersey_number', '10', 10],
  ['jersey_number', 0, 0],
  ['jersey_number', null, undefined],
  ['gender', 'female', undefined],
  ['strong_foot', 'gauche', 'gauche'],
  ['age', '14', undefined],
  ['gallery_urls', 'p', undefined],
  ['reviews', [null, 'bien'], []],
])("the profile's %s stored as %j reads %j", (field, stored, value) =>
  expect(read({ profile: { [field]: stored } }).profile[field]).toEqual(value),
);

/*
 * Checks which contacts and private fields of an account reach a viewer. The contact tests first
 * resolve the viewer's relation to the person, then build the public view with it and list the
 * contact fields that remain. The later tests mostly hand a relation straight to
 * sanitizePublicUser, to check private fields and a phone number kept in an old place.
 */
import { userOf } from '@tests/people';
import {
  type ContactViewer,
  DEFAULT_CONTACT_PRIVACY,
  normalizeContactPrivacy,
  resolveContactViewerRelation,
} from './contactPrivacy';
import { sanitizePublicUser } from './publicUser';

/**
 * Looks for keys, not values: a hidden contact has to be absent from the view, and one present as
 * undefined would count as seen.
 */
function contactsSeen(viewer: ContactViewer, contact_privacy?: object): string[] {
  const user = userOf('player', { phone: '06', other_contact: '@lea', contact_privacy });
  const viewerRelation = resolveContactViewerRelation({ targetUid: user.uid, ...viewer });
  const view = sanitizePublicUser(user, { viewerRelation });
  return ['phone', 'email', 'other_contact'].filter(field => field in view);
}
const ALL = ['phone', 'email', 'other_contact'];
const self = { viewerUid: 'player-1' };
const friend = { viewerUid: 'v', isConnection: true };

// A role outweighs a connection: a connected agent sees the email alone. Without a viewerUid,
// neither the role nor the connection counts.
it.each<[string, ContactViewer, string[]]>([
  ['the person', self, ALL],
  ['a connection', friend, ALL],
  ['a coach', { viewerUid: 'v', viewerRole: 'coach' }, ['phone', 'email']],
  ['a club', { viewerUid: 'v', viewerRole: 'club' }, ['phone', 'email']],
  ['a recruiter', { viewerUid: 'v', viewerRole: 'recruiter' }, ['email']],
  ['an agent who is a connection', { ...friend, viewerRole: 'agent' }, ['email']],
  ['an organizer', { viewerUid: 'v', viewerRole: 'organizer' }, []],
  ['a role without an account', { viewerRole: 'coach', isConnection: true }, []],
])('by default, %s sees these contacts', (_who, viewer, expected) => {
  expect(contactsSeen(viewer)).toEqual(expected);
});

// The person always sees the phone, and "nobody" gives way to another entry beside it. Unknown
// words open nothing. An empty list hides the phone, whereas null falls back to the default, which
// admits connections.
it.each([
  [['nobody'], friend, false],
  [['nobody'], self, true],
  [['nobody', 'connections'], friend, true],
  [['me', 'unknown'], friend, false],
  [['everyone'], {}, true],
  [[], friend, false],
  [null, friend, true],
])('a phone open to %j, seen by %j: %s', (phone, viewer, shown) => {
  expect(contactsSeen(viewer, { phone }).includes('phone')).toBe(shown);
});

// For editing, an empty list becomes the default instead of hiding the contact. It must be a copy,
// or a change to the settings would alter the shared default.
it('offers the default for editing where a list is empty, as a copy', () => {
  const settings = normalizeContactPrivacy({ phone: [], email: ['nobody'] });
  expect(settings).toEqual({ ...DEFAULT_CONTACT_PRIVACY, email: ['nobody'] });
  expect(settings.phone).not.toBe(DEFAULT_CONTACT_PRIVACY.phone);
});

it.each(['stranger', 'connection', 'self'] as const)('shows nothing private to %s', viewerRelation => {
  const secret = { note: 'secret' };
  const hidden = {
    parental_settings: secret,
    parental_runtime: secret,
    player_verification: secret,
    notification_preferences: secret,
    notification_radius_km: 25,
    onboarding_documents_submitted: true,
    parent_of: ['secret'],
    admin_tags: ['secret'],
    admin_note: 'secret',
    fcm_token: 'secret',
    referral_code: 'secret',
    referred_by_uid: 'secret',
    referred_by_code: 'secret',
  };
  const user = userOf('player', hidden);
  const view = sanitizePublicUser(user, { viewerRelation });
  expect(Object.keys(hidden).filter(field => field in view)).toEqual([]);
  expect(view).toMatchObject({ uid: user.uid, display_name: user.display_name, city: 'Lyon', is_verified: true });
  // The view is built without stripping fields from the account that was passed in.
  expect(user).toMatchObject(hidden);
});

// The quotes make the search match the whole value anywhere in the view, nested profile included.
it('treats a number inside an old profile like the phone', () => {
  const user = { ...userOf('player'), profile: { age: 26, position: 'DC', phone: '07' } };
  expect(JSON.stringify(sanitizePublicUser(user))).not.toContain('"07"');
  expect(sanitizePublicUser(user, { viewerRelation: 'connection' }).phone).toBe('07');
});

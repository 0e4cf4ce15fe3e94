/*
 * Checks the path from typed text to stored entry: formOf opens a user, some texts are replaced,
 * then problemsOf judges the result and patchOf reduces it to what changed. The two helpers pass
 * the untouched formOf(user) as the opened form, so only the replaced texts can differ. The last
 * group covers ages, where an edit may also touch the parental settings.
 */
import { userOf } from '@tests/people';
import { formOf, newMinorAge, type ProfileForm, patchOf, problemsOf } from './profileForm';

const player = (profile = {}, over = {}) => userOf('player', { profile, ...over });
/** What is wrong with these texts, and what they store. */
const problems = (texts: Partial<ProfileForm>, user = player()) =>
  problemsOf({ ...formOf(user), ...texts }, formOf(user), user.role);
const patch = (texts: Partial<ProfileForm>, user = player()) =>
  patchOf({ ...formOf(user), ...texts }, formOf(user), user);

// The default player has no figures, so the patch holds just the entry under test. 1m85 is read as
// 100 × 1 + 85 = 185.
it.each<[keyof ProfileForm, string, string, unknown]>([
  ['height', '1m85', 'height_cm', 185],
  ['height', '1,78 m', 'height_cm', 178],
  ['height', '178 cm', 'height_cm', 178],
  ['weight', '72,5', 'weight_kg', 72.5],
  ['weight', '72 kg', 'weight_kg', 72],
  ['experience', '12 ans', 'years_experience', 12],
  ['age', '12 ans', 'age', 12],
  ['achievements', ' Champion \n\n  Capitaine', 'achievements', ['Champion', 'Capitaine']],
])('reads %s "%s" as %s', (field, text, entry, value) => {
  expect(problems({ [field]: text })[field]).toBeUndefined();
  expect(patch({ [field]: text })?.profile).toEqual({ [entry]: value });
});

it.each<[keyof ProfileForm, string, string]>([
  ['height', '0', 'height_cm'],
  ['age', '', 'age'],
  ['achievements', ' \n ', 'achievements'],
])('empties %s with "%s"', (field, text, entry) => {
  // The entries must be filled first, or emptying them would be no change. toStrictEqual matters
  // too: toEqual would take an undefined entry for an absent one.
  const full = player({ height_cm: 178, age: 20, achievements: ['Champion'] });
  expect(patch({ [field]: text }, full)?.profile).toStrictEqual({ [entry]: undefined });
});

// Several figures sit outside a bound: 17 is under 50 cm, 725 is over 250 kg.
it.each<[keyof ProfileForm, string]>([
  ['displayName', '   '],
  ['age', '4'],
  ['age', '100'],
  ['age', 'abc'],
  ['height', '1e5'],
  ['height', '17'],
  ['weight', '725'],
  ['weight', 'lourd'],
  ['experience', '-3'],
  ['displayName', 'Zoé 06 12 34 56 78 snap:zoe'],
  ['city', 'Lyon!'],
  ['department', 'banane'],
])('refuses %s "%s"', (field, text) => expect(problems({ [field]: text })[field]).toBeTruthy());

it('sends only what was typed, tidied, so that another device’s changes stay', () => {
  const coach = userOf('coach', { city: 'Bourg', phone: '0612345678', profile: { diploma: 'BEF', bio: 'Formateur' } });
  // The blank item between the commas is dropped, and the untouched phone, diploma and bio must
  // not appear.
  expect(patch({ city: ' Villeneuve-d’Ascq ', department: '2a', specialties: 'U17, ,Gardien' }, coach)).toStrictEqual({
    city: "Villeneuve-d'Ascq",
    department: '2A',
    profile: { specialties: ['U17', 'Gardien'] },
  });
  // The trailing space goes before the comparison, so this counts as no change.
  expect(patch({ city: 'Bourg ' }, coach)).toBeUndefined();
});

it('lets a name stay that was stored before its rules', () =>
  expect(problems({ city: 'Bourg' }, player({}, { display_name: 'Joueur 7' })).displayName).toBeUndefined());

describe('a minor', () => {
  const marks = { is_minor: true, supervision_enabled: true, contacts_filter_enabled: true };
  const child = player({ age: 15 }, { parental_settings: { ...marks, daily_limit_minutes: 45 } });

  it('sends the marks of a minor with another age, never the rest of the settings', () =>
    expect(patch({ age: '14' }, child)?.parental_settings).toEqual({ is_minor: true, supervision_enabled: true }));

  it('can’t take an adult’s age', () =>
    expect(() => patch({ age: '25' }, child)).toThrow('Le statut mineur ne peut pas être retiré'));

  it('is made of an adult only by an age under 18, which is worth a question', () => {
    const adult = player({ age: 20 });
    expect(newMinorAge({ ...formOf(adult), age: '16' }, adult)).toBe(16);
    // Becoming a minor sets the contacts filter as well, unlike the change from 15 to 14 above.
    expect(patch({ age: '16' }, adult)?.parental_settings).toEqual(marks);
    expect(newMinorAge({ ...formOf(adult), age: '21' }, adult)).toBeUndefined();
    expect(patch({ age: '21' }, adult)).not.toHaveProperty('parental_settings');
    // A child who stays a minor is asked nothing.
    expect(newMinorAge({ ...formOf(child), age: '14' }, child)).toBeUndefined();
  });

  it('keeps the age that the birth date gives', () => {
    // With a valid birth date the age is left out of both compared profiles, so 16 can't show up
    // as a change.
    const known = player({ age: 20, birth_date: '2004-02-01' });
    expect(patch({ age: '16' }, known)).toBeUndefined();
  });
});

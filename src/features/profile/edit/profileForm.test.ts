import { userOf } from '@tests/people';
import { formOf, newMinorAge, type ProfileForm, patchOf, problemsOf } from './profileForm';

const player = (profile = {}, over = {}) => userOf('player', { profile, ...over });
const typed = (texts: Partial<ProfileForm>, user = player()) => ({ ...formOf(user), ...texts });

it.each<[keyof ProfileForm, string, string, unknown]>([
  ['height', '1m85', 'height_cm', 185],
  ['height', '1,78 m', 'height_cm', 178],
  ['height', '178 cm', 'height_cm', 178],
  ['height', '0', 'height_cm', undefined],
  ['weight', '72,5', 'weight_kg', 72.5],
  ['weight', '72 kg', 'weight_kg', 72],
  ['experience', '12 ans', 'years_experience', 12],
  ['age', '12 ans', 'age', 12],
  ['age', '', 'age', undefined],
  ['achievements', ' Champion \n\n  Capitaine', 'achievements', ['Champion', 'Capitaine']],
  ['achievements', ' \n ', 'achievements', undefined],
])('reads %s "%s" as %s', (field, text, entry, value) => {
  const form = typed({ [field]: text });
  expect(problemsOf(form, 'player')[field]).toBeUndefined();
  expect(patchOf(form, player()).profile).toHaveProperty(entry, value);
});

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
])('refuses %s "%s"', (field, text) => expect(problemsOf(typed({ [field]: text }), 'player')[field]).toBeTruthy());

it('leaves alone what other roles fill in', () => {
  const coach = userOf('coach', { profile: { position: 'Gardien', diploma: 'BEF' } });
  const patch = patchOf(typed({ diploma: ' ', specialties: 'U17, ,Gardien' }, coach), coach);
  expect(patch.profile).toStrictEqual({
    bio: undefined,
    diploma: undefined,
    license_number: undefined,
    job_title: undefined,
    specialties: ['U17', 'Gardien'],
  });
  expect(patchOf(typed({}), player()).profile).not.toHaveProperty('diploma');
});

describe('a minor', () => {
  const marks = { is_minor: true, supervision_enabled: true, contacts_filter_enabled: true };
  const child = player({ age: 15 }, { parental_settings: { ...marks, daily_limit_minutes: 45 } });

  it('sends only the marks of a minor, never the rest of the settings', () =>
    expect(patchOf(typed({ city: 'Bourg' }, child), child).parental_settings).toEqual({
      is_minor: true,
      supervision_enabled: true,
    }));

  it('can’t take an adult’s age', () =>
    expect(() => patchOf(typed({ age: '25' }, child), child)).toThrow('Le statut mineur ne peut pas être retiré'));

  it('is made of an adult only by an age under 18, which is worth a question', () => {
    const adult = player({ age: 20 });
    expect(newMinorAge(typed({ age: '16' }, adult), adult)).toBe(16);
    expect(patchOf(typed({ age: '16' }, adult), adult).parental_settings).toEqual(marks);
    expect(newMinorAge(typed({ age: '21' }, adult), adult)).toBeUndefined();
    expect(patchOf(typed({ age: '21' }, adult), adult)).not.toHaveProperty('parental_settings');
    expect(newMinorAge(typed({ age: '14' }, child), child)).toBeUndefined();
  });

  it('keeps the age that the birth date gives', () => {
    const known = player({ age: 20, birth_date: '2004-02-01' });
    expect(patchOf(typed({ age: '16' }, known), known).profile).not.toHaveProperty('age');
  });
});

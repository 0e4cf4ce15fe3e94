/** In which of a club's teams a person would play, for whoever takes them in. */
import { shownTeams, type Team } from '../records/team';
import type { User } from '../records/user';

const ADULT = 18;
/** The U13 are 11 and 12 years old. */
const YEARS_IN_CLASS = 2;

/** 13 for "U13 F" or "Moins de 13 ans", and "adults" for those without a limit of age. */
function ageClassOf(text = ''): number | 'adults' | undefined {
  const [, limit] = /(?:\bU|moins de )\s?(\d{1,2})\b/i.exec(text) ?? [];
  if (limit) return Number(limit);
  return /senior|vétéran|féminine/i.test(text) ? 'adults' : undefined;
}

const isFeminine = (text = ''): boolean => /\bF\b|fémin|filles/i.test(text);

const classOfTeam = ({ category, name }: Team) => ageClassOf(category) ?? ageClassOf(name);

function womenIn({ gender_scope, category, name }: Team): boolean | undefined {
  if (gender_scope === 'women' || gender_scope === 'men') return gender_scope === 'women';
  return isFeminine(`${category ?? ''} ${name}`) || undefined;
}

/** By category, or else by age, among the teams that are open to the person. Undefined where none fits. */
export function proposeTeam(teams: readonly Team[], { profile }: Pick<User, 'profile'>): Team | undefined {
  const { category, age, gender } = profile;
  const isWoman = gender === 'women' || isFeminine(category) || (gender === 'men' ? false : undefined);
  const open = shownTeams(teams).filter(team => {
    const women = womenIn(team);
    return women === undefined || isWoman === undefined || women === isWoman;
  });
  // A girl may play among the boys, and still belongs in the girls' team where there is one.
  const preferred = [...open].sort((a, b) => Number(womenIn(b) !== undefined) - Number(womenIn(a) !== undefined));
  const wanted = ageClassOf(category);
  const ofCategory = wanted && preferred.find(team => classOfTeam(team) === wanted);
  if (ofCategory || age === undefined) return ofCategory || undefined;

  const limits = preferred.flatMap(team => {
    const limit = classOfTeam(team);
    return typeof limit === 'number' && limit > age && limit - age <= YEARS_IN_CLASS ? [{ team, limit }] : [];
  });
  const [youngest] = limits.sort((a, b) => a.limit - b.limit);
  return youngest?.team ?? (age >= ADULT ? preferred.find(team => classOfTeam(team) === 'adults') : undefined);
}

/** The letter that the application writes for a player. */
import type { RecruitmentPost } from '@/core/records/recruitment';
import type { User } from '@/core/records/user';
import { formatCount } from '@/i18n/format';
import { MAX_COVER_LETTER } from '@/services/recruitment/recruitmentRules';
import { postTitle } from '../postTitle';

const MAX_BIO = 280;

type Post = Pick<RecruitmentPost, 'title' | 'position' | 'club_name'>;

function presentation({ display_name, city, profile }: User): string {
  const level = profile.level ? ` (${profile.level})` : '';
  const place = city ? ` basé(e) à ${city}` : '';
  return `Je suis ${display_name}, ${profile.position || 'joueur'}${level}${place}.`;
}

function seasonLine({ season_stats }: User['profile']): string | undefined {
  const { matches = 0, goals = 0, assists = 0 } = season_stats ?? {};
  if (matches <= 0 && goals <= 0) return undefined;
  return `Cette saison : ${formatCount(matches, 'match')}, ${formatCount(goals, 'but')}, ${formatCount(assists, 'passe(s) décisive(s)')}.`;
}

/** Cuts between two words, and never an emoji in half. */
function shorten(text: string, length: number): string {
  if (text.length <= length) return text;
  const cut = text.slice(0, Math.max(0, length - 1));
  return `${cut.slice(0, Math.max(cut.lastIndexOf(' '), 0)).trimEnd()}…`;
}

/** As long as a letter may be: the player's own words are shortened to fit, and whatever else is too long after them. */
export function buildOneClickCoverLetter(user: User, post: Post): string {
  const { bio, cv_headline } = user.profile;
  const write = (own?: string) =>
    [
      'Bonjour,',
      `${presentation(user)}\nVotre annonce « ${postTitle(post)} » pour ${post.club_name} m'intéresse.`,
      own,
      seasonLine(user.profile),
      `Cordialement,\n${user.display_name}`,
    ]
      .filter(Boolean)
      .join('\n\n');

  const own =
    bio
      ?.trim()
      .slice(0, MAX_BIO)
      .replace(/[\ud800-\udbff]$/, '') || cv_headline?.trim();
  const room = MAX_COVER_LETTER - write().length - '\n\n'.length;
  return shorten(write(own && room > 1 ? shorten(own, room) : undefined), MAX_COVER_LETTER);
}

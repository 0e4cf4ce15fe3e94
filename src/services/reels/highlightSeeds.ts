/** The clips that people keep on their profiles, as reels. */
import type { PublicUser } from '@/core/accounts/publicUser';
import { isCheckedStaff, type UserRole } from '@/core/roles';
import type { ReelSeed } from './reelSeeds';

const ROLE_TAGS: Partial<Record<UserRole, readonly string[]>> = {
  player: ['#joueur', '#skills', '#football'],
  coach: ['#coach', '#coaching', '#tactique', '#mercato'],
  club: ['#club', '#équipe', '#mercato'],
};

const ROLE_LABELS: Partial<Record<UserRole, string>> = { player: 'Highlight joueur', coach: 'Highlight coach' };

function highlightCaption({ role, profile: { position } }: PublicUser, place: number): string {
  const label = ROLE_LABELS[role] ?? 'Highlight club';
  if (role === 'player' && position) return `${label} · ${position}`;
  return place > 0 ? `${label} ${place + 1}` : label;
}

function roleTags({ role, profile: { position } }: PublicUser): string[] {
  const ofPosition = position ? [`#${position.toLowerCase().replace(/\s/g, '')}`] : [];
  return ['#korvel', '#highlight', ...(ROLE_TAGS[role] ?? []), ...ofPosition];
}

function seedsOf(person: PublicUser): ReelSeed[] {
  const { uid, role, display_name, profile } = person;
  const tags = roleTags(person);
  return (profile.highlight_video_urls ?? []).filter(Boolean).map((address, place) => ({
    source: 'korvel',
    externalId: `highlight-${uid}-${place}`,
    authorHandle: uid.slice(0, 10),
    authorName: display_name || 'Membre Korvel',
    tags,
    themes: [role === 'player' ? 'skills' : 'motivation'],
    directVideoUrl: address,
    sourceUrl: address,
    caption: highlightCaption(person, place),
    actorUid: uid,
    actorRole: role,
    clubId: profile.club_id,
  }));
}

/**
 * Nobody reviews these clips. So a child's are left out, whose reels go through an operator's approval, and a child is
 * shown only those of staff whom an operator has checked.
 */
export const highlightSeeds = (people: readonly PublicUser[], isForMinor: boolean): ReelSeed[] =>
  people
    .filter(person => person.role in ROLE_TAGS && !person.is_minor && (!isForMinor || isCheckedStaff(person)))
    .flatMap(seedsOf);

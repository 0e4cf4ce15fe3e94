/** The account documents, as sign-up and the later steps of a profile leave them. */

import type { PlainRecord } from '../server/documents/records.ts';
import { demoAccounts } from './accounts.ts';
import { clubs, teamOf } from './clubs.ts';
import type { DemoDocument } from './document.ts';
import { LINES } from './lines.ts';
import { emailOf, type Person, type Player, people, uid } from './people.ts';
import { addDays, dayOf, frenchTime, seasonEnd } from './time.ts';

/**
 * Roles that have to prove something: while unverified they are 'PENDING', whereas other
 * unverified roles are 'NOT_REQUIRED'.
 */
const VERIFIED_ROLES = ['player', 'coach', 'club', 'organizer'];
/**
 * Matched against the exact name in people, as are the other name lists and tables below; renaming
 * a person there silently drops what is set here.
 */
const PROFESSIONALS = ['Adrien Castel'];
const GIRLS = ['Louise Mercadier']; // in a mixed team

const isNew = ({ name }: Person) => demoAccounts.some(account => account.name === name && account.unverified);

/**
 * The birth year is counted back from the year the season ends, so a player keeps the right
 * category as time passes. If seasonEnd gives 2025, turns is 13 and the birthday is 05-20, born is
 * 2012-05-20, and on 2025-03-10 the age is 13 less 1, so 12.
 */
function ageOf({ turns, birthday }: Player, today: string) {
  const born = `${seasonEnd(today) - turns}-${birthday}`;
  // Month and day are compared as text, which works because both are zero-padded in the form
  // MM-DD. On the birthday itself nothing is subtracted.
  const age = Number(today.slice(0, 4)) - Number(born.slice(0, 4)) - (today.slice(5) < birthday ? 1 : 0);
  return { born, age };
}

/**
 * Below 13 the answer is the same for girls and boys. The split starts at 13, and 18 already
 * counts as adult.
 */
function audienceOf(age: number, feminine: boolean): string {
  if (age < 13) return 'under_u13';
  if (age < 18) return feminine ? 'girls' : 'boys';
  return feminine ? 'women' : 'men';
}

const minutesBefore = (now: Date, minutes: number) => new Date(now.getTime() - minutes * 60_000);

/** What a guardian finds waiting: one child asks for a contact, the other for more time. */
function askedByChild({ name }: Person, now: Date): PlainRecord {
  if (name === 'Louise Mercadier')
    return { unlock_request: { requested_at: minutesBefore(now, 6).toISOString(), minutes: 15, status: 'pending' } };
  if (name !== 'Lucas Mercadier') return {};
  // The details are spread last, so the minutes of a section_time entry are the time spent, not
  // the age of the entry that the second parameter gives.
  const entry = (id: string, minutes: number, type: string, label: string, details = {}) => ({
    id,
    at: minutesBefore(now, minutes).toISOString(),
    type,
    label,
    ...details,
  });
  // Newest first: 50, 55 and 70 minutes ago.
  return {
    activity_journal: [
      entry('j3', 50, 'message_sent', 'Message envoyé'),
      entry('j2', 55, 'section_time', 'Matchs', { section: 'matchs', minutes: 12 }),
      entry('j1', 70, 'login', 'Connexion à Korvel'),
    ],
  };
}

/**
 * The name returned here enters the child's approved_contacts with approved set to false, which is
 * how the request shows up as waiting.
 */
const asksForContact = (child: Person) => (child.name === 'Lucas Mercadier' ? 'Noah Gaudry' : undefined);

/** Whoever wants to be found writes more than the form asks for. */
const PRESENTATIONS: Record<string, PlainRecord> = {
  'Samuel Okoye': {
    cv_headline: 'Attaquant de profondeur, deux saisons à dix buts',
    bio: 'Formé à Rochebrune. Je cherche un club qui joue vite vers l’avant.',
    achievements: ['Meilleur buteur du championnat 2024', 'Coupe de l’Ain 2023'],
    years_experience: 5,
    height_cm: 181,
    weight_kg: 74,
  },
};

/** The second guardian, who isn't here as a parent. */
const CO_GUARDIANS: Record<string, string> = { 'Louise Mercadier': 'Hugo Delmas' };

/**
 * To be read against the daily limit of 120 minutes in parentalSettings: one child has 74 minutes
 * left, the other 8.
 */
const MINUTES_TODAY: Record<string, number> = { 'Lucas Mercadier': 46, 'Louise Mercadier': 112 };

/**
 * The contacts are the guardian, the team's coach and whoever the child asks for, taken from
 * people in that list's order. Only the last of these is not yet approved.
 */
function parentalSettings(child: Person, guardian: string, now: Date): PlainRecord {
  // Stays undefined when the guardian isn't one of the people; parent_uid is then undefined too,
  // while the name and e-mail address are still filled in.
  const linked = people.find(one => one.name === guardian);
  const coGuardian = CO_GUARDIANS[child.name];
  const coach = child.player?.team && teamOf(child.player.team).coach;
  return {
    supervision_enabled: true,
    contacts_filter_enabled: true,
    screen_time_enabled: true,
    daily_limit_minutes: 120,
    active_days: ['Lun', 'Mar', 'Mer', 'Jeu', 'Ven', 'Sam', 'Dim'],
    approved_contacts: people
      .filter(({ name }) => name === guardian || name === coach || name === asksForContact(child))
      .map(({ uid, name, role }) => ({ uid, name, role, approved: name !== asksForContact(child) })),
    messaging_restricted: true,
    privacy: { share_live_carpool: true, parent_can_read_messages: true, parent_can_access_medical: false },
    is_minor: true,
    guardian_name: guardian,
    guardian_email: emailOf(guardian),
    guardian_email_secondary: coGuardian && emailOf(coGuardian),
    guardian_consent: true,
    parent_uid: linked?.uid,
    ...askedByChild(child, now),
  };
}

/**
 * Spread last into the account by userDocument, so product_line and app_space replace the defaults
 * there. The spread is shallow: profile replaces the account's whole profile, which is why club_id
 * is set again here.
 */
function playerFields(person: Person, player: Player, now: Date): PlainRecord {
  const today = dayOf(now);
  const { born, age } = ageOf(player, today);
  const minor = age < 18;
  // A women's category ends in ' F'. A girl in a mixed team has no such mark, so she is named in
  // GIRLS.
  const feminine = player.category.endsWith(' F') || GIRLS.includes(person.name);
  const check = { status: isNew(person) ? 'not_submitted' : 'verified' };
  const professional = PROFESSIONALS.includes(person.name);
  return {
    product_line: professional ? 'pro_player' : 'amateur',
    player_level: professional ? 'professional' : 'amateur',
    app_space: player.isUntold ? 'men' : audienceOf(age, feminine),
    player_verification: {
      identity: check,
      club_license: check,
      parental_consent: minor && !player.isUntold ? check : undefined,
    },
    parental_settings: player.guardian ? parentalSettings(person, player.guardian, now) : undefined,
    parental_runtime: MINUTES_TODAY[person.name] && { date: today, minutes_used: MINUTES_TODAY[person.name] },
    profile: {
      position: player.position,
      category: player.category,
      level: player.level,
      ...(!player.isUntold && { gender: feminine ? 'women' : 'men', birth_date: born, age }),
      strong_foot: people.indexOf(person) % 4 === 3 ? 'left' : 'right',
      jersey_number: player.shirt,
      availability: person.club ? 'unavailable' : 'available',
      season_stats: { ...player.season },
      club_id: person.club,
      ...PRESENTATIONS[person.name],
    },
  };
}

/**
 * The number comes from the position in people, which keeps it unique and stable between calls. It
 * stays two digits long for up to 90 people (10 to 99), and the argument must be the very object
 * from that list, since indexOf compares by identity.
 */
const phoneOf = (person: Person) => `06 39 98 00 ${10 + people.indexOf(person)}`;

/** Whom the coach calls when a child is hurt. */
const emergencyNumbers = (): DemoDocument[] =>
  people.flatMap((child): DemoDocument[] => {
    // Either name may be undefined. That matches nobody, so a child with a single guardian needs
    // no special case.
    const names = [child.player?.guardian, CO_GUARDIANS[child.name]];
    const guardians = people.filter(({ name }) => names.includes(name));
    // Adults and players without a guardian among the people get no document.
    if (guardians.length === 0) return [];
    return [
      [
        `emergency_contacts/${child.uid}`,
        {
          guardians: guardians.map(one => ({ email: one.email, name: one.name, phone: phoneOf(one) })),
          contacts: guardians.some(({ role }) => role === 'parent')
            ? [{ id: 'em_1', name: 'Jeanne Mercadier', phone: '06 39 98 01 00', relation: 'Grand-mère' }]
            : [],
        },
      ],
    ];
  });

/**
 * The index spreads accounts out in time: index 3 joined 40 + 15 = 55 days ago and was last active
 * 200 minutes ago. Verification follows two days after joining, and someone new has no such date.
 */
function userDocument(person: Person, index: number, now: Date): PlainRecord {
  const today = dayOf(now);
  // Only these roles have onboarding documents marked as submitted; a sponsor can be verified
  // without them.
  const proves = VERIFIED_ROLES.includes(person.role);
  // An operator has approved the sponsor too.
  const verified = (proves || person.role === 'sponsor') && !isNew(person);
  // The newcomer signed up yesterday, the others during the months before.
  const joined = frenchTime(addDays(today, isNew(person) ? -1 : -40 - 5 * index), '18:20');
  return {
    display_name: person.name,
    email: person.email,
    phone: phoneOf(person),
    role: person.role,
    product_line: LINES[person.role],
    app_space: 'men',
    email_verified: !isNew(person),
    onboarding_documents_submitted: (proves && verified) || undefined,
    is_verified: verified,
    verification_status: verified ? 'VERIFIED' : proves ? 'PENDING' : 'NOT_REQUIRED',
    verification_date: verified ? new Date(joined.getTime() + 2 * 24 * 60 * 60 * 1000) : undefined,
    city: person.city,
    department: 'Ain',
    location: clubs.find(({ city }) => city === person.city)?.location,
    profile: { ...person.profile, club_id: person.club },
    sponsor_approved: person.role === 'sponsor' || undefined,
    parent_of:
      person.role === 'parent'
        ? people.filter(({ player }) => player?.guardian === person.name).map(child => child.uid)
        : undefined,
    is_active: true,
    created_at: joined,
    updated_at: joined,
    last_active_at: new Date(now.getTime() - (index + 1) * 50 * 60 * 1000),
    ...(person.player && playerFields(person, person.player, now)),
  };
}

/** The supporter follows a club and its best scorer. */
const follows = (now: Date): DemoDocument[] =>
  [
    ['club', 'as-valserre', 'AS Valserre'],
    ['player', uid('Théo Lemaire'), 'Théo Lemaire · Attaquant · Valserre'],
  ].map(([type, id, label]) => [
    `follows/${uid('Michel Dubreuil')}__${type}__${id}`,
    {
      follower_uid: uid('Michel Dubreuil'),
      target_type: type,
      target_id: id,
      target_label: label,
      created_at: now,
      updated_at: now,
    },
  ]);

/** Two team-mates signed up with Karim's code. */
const referrals = (now: Date): DemoDocument[] =>
  ['Théo Lemaire', 'Hugo Delmas'].map((invitee_display_name, place) => [
    `referrals/${uid('Karim Benali')}_${uid(invitee_display_name)}`,
    {
      referrer_uid: uid('Karim Benali'),
      invitee_uid: uid(invitee_display_name),
      invitee_display_name,
      invitee_role: 'player',
      created_at: new Date(now.getTime() - (12 + 20 * place) * 24 * 60 * 60 * 1000),
    },
  ]);

/** An ordinary match is worth 6.1; goals and assists add to it. */
const ratings = (now: Date): DemoDocument[] =>
  people.flatMap(({ uid, name, city, club, player }): DemoDocument[] => {
    // No matches means no rating, which also keeps the average below from dividing by zero.
    if (!player?.season.matches) return [];
    const { matches, goals, assists } = player.season;
    // Multiplying by 10 before rounding keeps one decimal. With 10 matches, 5 goals and 2 assists,
    // (4.25 + 1.1) / 10 adds 0.535 to 6.1, and 6.635 becomes 6.6.
    const pulse_avg = Math.round(10 * (6.1 + (0.85 * goals + 0.55 * assists) / matches)) / 10;
    return [
      [
        `player_pulse/${uid}`,
        {
          display_name: name,
          city,
          level: player.level,
          category: player.category,
          club_id: club ?? null,
          pulse_avg,
          matches_count: matches,
          goals,
          assists,
          motm_count: 0,
          updated_at: now,
        },
      ],
    ];
  });

/**
 * The index counts all people, not just children, so codes are unique but have gaps: the child at
 * index 3 gets 482916. Inserting someone earlier in people shifts the codes after them.
 */
const familyCodes = (now: Date): DemoDocument[] =>
  people.flatMap(({ uid, player }, index): DemoDocument[] =>
    player?.guardian ? [[`family_codes/${482_913 + index}`, { child_uid: uid, created_at: now }]] : [],
  );

/**
 * Every document is derived from the same now, so times in different collections agree with one
 * another. The order of people matters as well: phone numbers, family codes, join dates and the
 * stronger foot depend on it.
 */
export const userDocuments = (now: Date): DemoDocument[] => [
  ...people.map((person, index): DemoDocument => [`users/${person.uid}`, userDocument(person, index, now)]),
  ...familyCodes(now),
  ...emergencyNumbers(),
  ...follows(now),
  ...referrals(now),
  ...ratings(now),
];

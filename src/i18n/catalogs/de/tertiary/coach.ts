import type { Translation } from '../../../translate';

/** The coach’s calendar and roster. The rest of the coach portal falls back on English. */
export const TERTIARY_COACH_DE = {
  'coach.portal.chapter.effectif': 'Kader',
  'coach.calendar.title': 'Kalender',
  'coach.calendar.upcoming': 'Bevorstehend',
  'coach.calendar.empty': 'Keine kommenden Termine',
  'coach.calendar.create': 'Ereignis erstellen',
  'coach.calendar.present': 'Anwesend',
  'coach.calendar.absent': 'Abwesend',
  'coach.calendar.convoked': 'Eingeladen',
  'coach.calendar.confirmed': 'Bestätigt',
  'coach.calendar.pointage': 'Anwesenheit',
  'coach.calendar.discover': 'Mehr über Korvel entdecken',
  'coach.calendar.dismiss': 'Ausblenden',
  'coach.calendar.teamFallback': 'Mein Team',
  'coach.calendar.agenda': 'Schedule',
  'coach.calendar.help': 'Hilfe',
  'coach.calendar.gift': 'Vorteile',
  'coach.calendar.notifications': 'Benachrichtigungen',
  'coach.calendar.profile': 'Profil',
  'coach.calendar.more': 'Mehr',
  'coach.portal.effectif.bourseHint':
    'Spieler fehlt? Bedarf melden, Club-Pool scannen (B-Team, Reserve, Nachbarkategorie), Wechsel vorschlagen. Der Club bestätigt.',
} satisfies Translation;

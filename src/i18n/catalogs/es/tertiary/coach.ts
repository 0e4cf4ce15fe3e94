import type { Translation } from '../../../translate';

/** The coach’s calendar and roster. The rest of the coach portal falls back on English. */
export const TERTIARY_COACH_ES = {
  'coach.portal.chapter.effectif': 'Plantilla',
  'coach.calendar.title': 'Calendario',
  'coach.calendar.upcoming': 'Próximos',
  'coach.calendar.empty': 'Ningún evento próximo',
  'coach.calendar.create': 'Crear un evento',
  'coach.calendar.present': 'Presente',
  'coach.calendar.absent': 'Ausente',
  'coach.calendar.convoked': 'Convocados',
  'coach.calendar.confirmed': 'Confirmados',
  'coach.calendar.pointage': 'Asistencia',
  'coach.calendar.discover': 'Descubrir más en Korvel',
  'coach.calendar.dismiss': 'Ocultar',
  'coach.calendar.teamFallback': 'Mi equipo',
  'coach.calendar.agenda': 'Agenda',
  'coach.calendar.help': 'Ayuda',
  'coach.calendar.gift': 'Ventajas',
  'coach.calendar.notifications': 'Notificaciones',
  'coach.calendar.profile': 'Perfil',
  'coach.calendar.more': 'Más',
  'coach.portal.effectif.bourseHint':
    '¿Falta un jugador? Declara la necesidad, explora el vivero (equipo B, reserva, categoría cercana) y propón el ascenso. El club valida.',
} satisfies Translation;

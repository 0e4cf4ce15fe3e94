import type { Translation } from '../../../translate';

/** The console, chat, and the short families that several screens share. */
export const TERTIARY_SHARED_ES = {
  'chat.blocked': 'Mensajería bloqueada',
  'chat.messaging': 'Mensajería Korvel',
  'chat.placeholder': 'Escribe un mensaje…',
  'chat.recipientNotFound': 'No se encontró al destinatario de esta conversación.',
  'chat.send': 'Enviar',
  'chat.sendBlocked': 'No se puede enviar',
  'chat.sendFailed': 'No se pudo enviar.',
  'chat.teamChat': 'Chat del equipo',
  'chat.verifyRequired': 'Verificación necesaria',
  'chat.empty.subtitle': 'Envía un mensaje a {{name}}.',
  'chat.empty.title': 'Empieza la conversación',

  'match.attendance.maybe': 'Quizá',
  'match.competition': 'Competencia',
  'match.convocations.empty.auth': 'No hay convocatorias pendientes ni eventos confirmados.',
  'match.convocations.empty.guest': 'Inicia sesión para responder a las invitaciones de tu club.',
  'match.event.default': 'Evento',
  'match.level.loisir': 'Recreativo',
  'match.level.mixte': 'Mixto',

  'matchs.calendar.kind.friendly': 'Partido amistoso',
  'matchs.calendar.link.convocation': 'Ver convocatoria',
  'matchs.calendar.link.friendly': 'Ver amistoso',
  'matchs.calendar.link.open': 'Abrir',

  'coaches.caption': 'Red de profesionales',
  'coaches.filter.filters': 'Filtros',
  'coaches.filter.level': 'Nivel',
  'coaches.filter.location': 'Ubicación',
  'coaches.filter.specialty': 'Especialidad',
  'coaches.search.agent': 'Buscar un agente…',
  'coaches.search.coach': 'Buscar un entrenador…',

  'mercato.alert.active': 'Alerta activa',
  'mercato.alert.category': 'Categoría',
  'mercato.alert.create': 'Crear alerta',
  'mercato.alert.hint': 'Recibe un aviso cuando un anuncio coincida con tus filtros',
  'mercato.alert.matches': '{{n}} anuncio(s) coinciden',
  'mercato.tracking.tip1': 'Completa tu CV de jugador antes de enviar una solicitud',
  'mercato.tracking.tip2': 'Responde rápido si un club te contacta',

  'recruitment.categoryPlaceholder': 'Categoría (p. ej. U19, Seniors)',
  'recruitment.levelPlaceholder': 'Nivel (p. ej. R2, Regional) *',
  'recruitment.positionPlaceholder': 'Posición buscada *',
  'recruitment.published': 'Anuncio publicado',
  'recruitment.publishedBody': 'Ya se ve entre los anuncios populares.',

  'reels.report.hide': 'Este contenido se ocultará de tu feed. Nuestro equipo podrá revisarlo.',
  'reels.upload.sent.body': 'Tu reel aparecerá cuando el equipo Korvel lo haya validado.',
  'reels.upload.sent.title': 'Enviado a revisión',

  'common.continue': 'Continuar',
  'common.delete': 'Borrar',
  'common.deleteFailed': 'No se pudo eliminar.',
  'common.error': 'Error',
  'common.no': 'No',
  'common.publishFailed': 'No se pudo publicar.',
  'common.update': 'Actualizar',
  'common.yes': 'Sí',

  'messages.network.discover': 'Descubrir',

  'shop.order.cancelled': 'Cancelado',
  'shop.order.paid': 'Pagado',
} satisfies Translation;

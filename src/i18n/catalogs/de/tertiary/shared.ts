import type { Translation } from '../../../translate';

/** The console, chat, and the short families that several screens share. */
export const TERTIARY_SHARED_DE = {
  'chat.blocked': 'Nachrichten gesperrt',
  'chat.messaging': 'Korvel-Nachrichten',
  'chat.placeholder': 'Nachricht schreiben…',
  'chat.recipientNotFound': 'Für diesen Chat wurde kein Empfänger gefunden.',
  'chat.send': 'Senden',
  'chat.sendBlocked': 'Senden nicht möglich',
  'chat.sendFailed': 'Senden fehlgeschlagen.',
  'chat.teamChat': 'Team-Chat',
  'chat.verifyRequired': 'Verifizierung erforderlich',
  'chat.empty.subtitle': 'Senden Sie eine Nachricht an {{name}}.',
  'chat.empty.title': 'Beginnen Sie das Gespräch',

  'match.attendance.maybe': 'Vielleicht',
  'match.competition': 'Wettbewerb',
  'match.convocations.empty.auth': 'Keine offenen Einberufungen und keine bestätigten Termine.',
  'match.convocations.empty.guest': 'Melden Sie sich an, um auf die Einladungen Ihres Vereins zu antworten.',
  'match.event.default': 'Termin',
  'match.level.loisir': 'Freizeit',
  'match.level.mixte': 'Gemischt',

  'matchs.calendar.kind.friendly': 'Freundschaftsspiel',
  'matchs.calendar.link.convocation': 'Zur Einberufung',
  'matchs.calendar.link.friendly': 'Zum Freundschaftsspiel',
  'matchs.calendar.link.open': 'Öffnen',

  'coaches.caption': 'Trainernetzwerk',
  'coaches.filter.filters': 'Filter',
  'coaches.filter.level': 'Niveau',
  'coaches.filter.location': 'Ort',
  'coaches.filter.specialty': 'Schwerpunkt',
  'coaches.search.agent': 'Agenten suchen…',
  'coaches.search.coach': 'Trainer suchen…',

  'mercato.alert.active': 'Alarm aktiv',
  'mercato.alert.category': 'Kategorie',
  'mercato.alert.create': 'Alarm erstellen',
  'mercato.alert.hint': 'Lassen Sie sich benachrichtigen, wenn ein Eintrag zu Ihren Filtern passt',
  'mercato.alert.matches': '{{n}} Einträge stimmen überein',
  'mercato.tracking.tip1': 'Vervollständigen Sie Ihren Spielerlebenslauf, bevor Sie sich bewerben',
  'mercato.tracking.tip2': 'Antworten Sie schnell, wenn sich ein Verein meldet',

  'recruitment.categoryPlaceholder': 'Kategorie (z. B. U19, Senioren)',
  'recruitment.levelPlaceholder': 'Niveau (z. B. R2, Regional) *',
  'recruitment.positionPlaceholder': 'Gesuchte Position *',
  'recruitment.published': 'Eintrag veröffentlicht',
  'recruitment.publishedBody': 'Sichtbar unter den beliebten Einträgen.',

  'reels.report.hide': 'Dieser Inhalt wird in Ihrem Feed ausgeblendet. Unser Team kann ihn prüfen.',
  'reels.upload.sent.body': 'Ihr Reel erscheint, sobald das Korvel-Team es freigegeben hat.',
  'reels.upload.sent.title': 'Zur Prüfung gesendet',

  'common.continue': 'Weitermachen',
  'common.delete': 'Löschen',
  'common.deleteFailed': 'Löschen nicht möglich.',
  'common.error': 'Fehler',
  'common.no': 'NEIN',
  'common.publishFailed': 'Veröffentlichung nicht möglich.',
  'common.update': 'Aktualisieren',
  'common.yes': 'Ja',

  'messages.network.discover': 'Entdecken',

  'shop.order.cancelled': 'Storniert',
  'shop.order.paid': 'Bezahlt',
} satisfies Translation;

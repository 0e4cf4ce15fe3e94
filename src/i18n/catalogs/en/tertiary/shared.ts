import type { Translation } from '../../../translate';

/** Short key families that many screens use, and the operators’ console. */
export const TERTIARY_SHARED_EN = {
  'chat.blocked': 'Messaging blocked',
  'chat.messaging': 'Korvel messaging',
  'chat.placeholder': 'Write a message…',
  'chat.recipientNotFound': 'No recipient found for this conversation.',
  'chat.send': 'Send',
  'chat.sendBlocked': 'Cannot send',
  'chat.sendFailed': 'Could not send.',
  'chat.teamChat': 'Team chat',
  'chat.verifyRequired': 'Verification required',
  'chat.empty.subtitle': 'Send a message to {{name}}.',
  'chat.empty.title': 'Start the conversation',

  'match.attendance.maybe': 'Maybe',
  'match.competition': 'Competition',
  'match.convocations.empty.auth': 'No pending call-ups or confirmed events.',
  'match.convocations.empty.guest': 'Log in to respond to your club invitations.',
  'match.event.calledOff': 'Called off',
  'match.event.default': 'Event',
  'match.level.loisir': 'Recreational',
  'match.level.mixte': 'Mixed',

  'matchs.calendar.kind.friendly': 'Friendly match',
  'matchs.calendar.link.convocation': 'View call-up',
  'matchs.calendar.link.friendly': 'View friendly match',
  'matchs.calendar.link.open': 'Open',

  'coaches.caption': 'Staff network',
  'coaches.filter.filters': 'Filters',
  'coaches.filter.level': 'Level',
  'coaches.filter.location': 'Location',
  'coaches.filter.specialty': 'Specialty',
  'coaches.search.agent': 'Search for an agent…',
  'coaches.search.coach': 'Search for a coach…',

  'mercato.alert.active': 'Alert active',
  'mercato.alert.category': 'Category',
  'mercato.alert.create': 'Create alert',
  'mercato.alert.hint': 'Get notified when a listing matches your filters',
  'mercato.alert.matches': '{{n}} listing(s) match',
  'mercato.tracking.tip1': 'Complete your player CV before applying',
  'mercato.tracking.tip2': 'Reply quickly if a club contacts you',

  'recruitment.categoryPlaceholder': 'Category (e.g. U19, Seniors)',
  'recruitment.levelPlaceholder': 'Level (e.g. R2, Regional) *',
  'recruitment.positionPlaceholder': 'Position wanted *',
  'recruitment.published': 'Listing published',
  'recruitment.publishedBody': 'Visible among the popular listings.',

  'reels.report.hide': 'This content will be hidden from your feed. Our team may review it.',
  'reels.upload.sent.body': 'Your reel will appear after Korvel admin validation.',
  'reels.upload.sent.title': 'Sent for review',

  'common.continue': 'Continue',
  'common.delete': 'Delete',
  'common.deleteFailed': 'Could not delete.',
  'common.error': 'Error',
  'common.no': 'No',
  'common.publishFailed': 'Could not publish.',
  'common.update': 'Update',
  'common.yes': 'Yes',

  'messages.network.discover': 'Discover',

  'shop.order.cancelled': 'Cancelled',
  'shop.order.paid': 'Paid',
} satisfies Translation;

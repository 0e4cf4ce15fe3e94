import type { Translation } from '../../../translate';

/** The supporters’ space. */
export const UI_SUPPORTER_EN = {
  'supporter.followType.tournament': 'Tournament',
  'supporter.profile.editProfile': 'Edit my profile',
  'supporter.home.followedClubsTitle': 'My clubs',
  'supporter.fil.title': 'Feed',
  'supporter.fil.subtitle': 'Weekly question, answers from the tribune, news.',
  'supporter.fil.caption': 'Tribune',
  'supporter.fil.emptyTitle': 'The feed opens soon',
  'supporter.fil.emptyBody': 'The weekly question is on its way — follow your clubs meanwhile and come back to vote.',
  'supporter.fil.answeredHint': 'Your answer is live — switch to Answers to see the tribune.',
  'supporter.fil.answerHint': "Have your say above, then follow the community's answers.",
  'supporter.fil.weeklyBadge': 'Question of the week',
  'supporter.fil.weeklyBy': 'From Korvel · open tribune',
  'supporter.fil.rail.question': 'Question',
  'supporter.fil.rail.responses': 'Answers',
  'supporter.fil.rail.news': 'News',
} satisfies Translation;

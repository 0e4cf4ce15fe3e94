import type { Translation } from '../../../translate';

/** How each product line presents itself and greets its people. */
export const UI_LINES_EN = {
  'auth.signup': 'Sign up',
  'auth.loginCta': 'Log in',
  'auth.welcomeBack': 'Welcome back',
  'auth.signupTitle': 'Join {{brand}}',
  'auth.changeUniverse': 'Change universe',
  'auth.experience.loginSub': 'Get back to your team, your matches and your messages.',
  'auth.loginSub.homme': 'Log in to your Korvel Man space.',
  'auth.loginSub.woman': "Log in to your women's football space.",
  'auth.loginSub.pro': 'Log in to Korvel Pro — staff, clubs and sponsors.',
  'auth.loginSub.sponsor': 'Log in to your Korvel Sponsor space.',
  'auth.loginSub.sante': 'Log in to your Korvel Health space.',
  'auth.loginSub.parent': 'Log in to your Parent pole — messages, schedule and supervision.',
  'auth.signupSub.homme': 'Create your player account — online CV, Transfer M and matches.',
  'auth.signupSub.woman': 'Create your player account — online CV, Transfer F and matches.',
  'auth.signupSub.pro': 'Create your pro account — coach, club, agent or organizer.',
  'auth.signupSub.sponsor': 'Create your brand account — campaigns, ROI and club showcase on Korvel Sponsor.',
  'auth.signupSub.sante': 'Create your practitioner account — schedule, patients and health directory.',
  'auth.signupSub.parent': 'Create your Parent account — link your child, messages, late alerts and controls.',
  'auth.greeting.welcomeEyebrow': 'Welcome',
  'auth.greeting.welcomeSub': "You're on the pitch — have a great match on Korvel.",
  'auth.greeting.goodbyeEyebrow': 'See you soon',
  'auth.greeting.goodbyeSub': 'You are logged out — see you on the pitch.',
  'auth.greeting.fallbackName': 'Member',
} satisfies Translation;

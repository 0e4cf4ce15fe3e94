/** What each product line says at sign-up is in a file of its own beside this one. */
import type { ProductLineBrand } from '@/core/lines/brands';
import type { Translate } from '@/i18n/translate';
import { copyText } from '../catalog/copyText';
import type { SignupPhaseId, SignupStepId } from '../catalog/signupSteps';

export interface SignupPhase {
  id: SignupPhaseId;
  label: string;
}
export interface SignupWelcomeCopy {
  title: string;
  subtitle: string;
}
export interface SignupStepMeta extends SignupWelcomeCopy {
  stepName?: string;
}
export interface SignupLaunchCopy {
  title: string;
  body: string;
  finishLabel: string;
}
export interface SignupLaunchState {
  /** The account has a password, and its address awaits confirmation. */
  emailVerificationPending: boolean;
  /** The account waits for its documents or its profile to be checked. */
  verificationPending?: boolean;
}

/** A key and the French text that stands in for it. */
type Text = readonly [key: string, french: string];

export const phasesNamed = (own: Text, t?: Translate): SignupPhase[] => [
  { id: 'vous', label: copyText(t, ...own) },
  { id: 'acces', label: copyText(t, 'signup.phase.account', 'Compte') },
  { id: 'launch', label: copyText(t, 'signup.phase.launch', 'Go') },
];

export const launchCopy = (title: Text, body: Text, finishLabel: Text, t?: Translate): SignupLaunchCopy => ({
  title: copyText(t, ...title),
  body: copyText(t, ...body),
  finishLabel: copyText(t, ...finishLabel),
});

export const READY_LABEL: Text = ['signup.launch.ready.finish', 'Entrer dans l’app'];

/** The same for every player and coach whose address awaits confirmation. */
export const emailPendingCopy = (t?: Translate): SignupLaunchCopy =>
  launchCopy(
    ['signup.launch.emailValidated.title', 'Compte créé'],
    ['signup.launch.emailValidated.body', 'Confirmez votre email. Le lien vous attend dans votre boîte mail.'],
    ['signup.launch.emailValidated.finish', 'Compris'],
    t,
  );

/** By page: the part of its keys, its title and its subtitle. */
export type StepTexts = Partial<Record<SignupStepId, readonly [part: string, title: string, subtitle: string]>>;

export function stepMeta(
  line: string,
  texts: StepTexts,
  page: SignupStepId,
  t?: Translate,
): SignupStepMeta | undefined {
  const found = texts[page];
  if (!found) return undefined;
  const [part, title, subtitle] = found;
  const key = `signup.${line}.step.${part}`;
  return { title: copyText(t, `${key}.title`, title), subtitle: copyText(t, `${key}.subtitle`, subtitle) };
}

export const welcomeTitle = (line: string, { name }: ProductLineBrand, t?: Translate): string =>
  copyText(t, `signup.${line}.welcome.title`, 'Bienvenue sur {{brand}}').replace('{{brand}}', name);

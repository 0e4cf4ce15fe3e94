/** Lazy parts that the sign-in form works without. */
import { lateComponent } from '@/navigation/lateComponent';

/**
 * The import sits inside a function, so the module is requested when the loader runs. The named
 * export is picked out because import() resolves to the whole module.
 */
export const languageControl = lateComponent(() =>
  import('@/features/language/LanguageSettingControl').then(({ LanguageSettingControl }) => LanguageSettingControl),
);
export const googleEntry = lateComponent(() =>
  import('./components/GoogleEntry').then(({ GoogleEntry }) => GoogleEntry),
);
export const forgotPasswordScreen = lateComponent(() =>
  import('./ForgotPasswordScreen').then(({ ForgotPasswordScreen }) => ForgotPasswordScreen),
);
export const legalDocumentScreen = lateComponent(() =>
  import('@/features/legal/LegalDocumentScreen').then(({ LegalDocumentScreen }) => LegalDocumentScreen),
);
/**
 * A static import of SignupFlow from the form would bundle it with the form and undo the delay.
 */
export const signupFlow = lateComponent(() =>
  import('@/features/signup/SignupFlow').then(({ SignupFlow }) => SignupFlow),
);

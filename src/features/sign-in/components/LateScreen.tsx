/*
 * Stands in for a lazily loaded screen until its component arrives, then renders that component
 * with the given props. Meanwhile it shows a loading indicator or, after a failure, a message with
 * a retry button that calls screen.fetch.
 */
import { LoadingScreen } from '@/design/LoadingScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { AuthBackButton } from '@/kits/auth/AuthBackButton';
import { AuthButton } from '@/kits/auth/AuthButton';
import { AuthExperienceShell } from '@/kits/auth/AuthExperienceShell';
import { AuthHeading } from '@/kits/auth/AuthHeading';
import { AUTH_XP } from '@/kits/auth/authLook';
import { FETCH_FAILED } from '@/navigation/FetchFailedScreen';
import type { lateComponent } from '@/navigation/lateComponent';

interface Props<ScreenProps> {
  /**
   * The shared type parameter ties the lazy screen to its props, so a mismatched pair fails type
   * checking.
   */
  screen: ReturnType<typeof lateComponent<ScreenProps>>;
  props: ScreenProps;
  onBack: () => void;
}

/** A lazy screen above the form. Its back button still works if it fails to load. */
export function LateScreen<ScreenProps extends object>({ screen, props, onBack }: Props<ScreenProps>) {
  const { t } = useTranslation();
  const { Component, failed } = screen.useArrival(true);
  // Once loaded, the component takes over the whole view, and onBack is no longer used here: the
  // screen needs its own way back in props.
  if (Component) return <Component {...props} />;
  return (
    <AuthExperienceShell brandCopy={false} toolbar={<AuthBackButton onPress={onBack} />}>
      {failed ? (
        <>
          <AuthHeading large title={FETCH_FAILED.title} subtitle={FETCH_FAILED.message} />
          <AuthButton label={t('common.retry')} onPress={screen.fetch} />
        </>
      ) : (
        <LoadingScreen background={AUTH_XP.black} color={AUTH_XP.gold} />
      )}
    </AuthExperienceShell>
  );
}

/** One screen inside the real session and product line, without a shell around it. */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren, ReactElement } from 'react';
import { View } from 'react-native';
import { AuthProvider } from '@/app/AuthProvider';
import { PlatformConfigProvider } from '@/app/PlatformConfigProvider';
import { ProductLineProvider } from '@/app/ProductLineProvider';
import { usersService } from '@/core/accounts/usersService';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { PRODUCT_LINE_STORAGE_KEY } from '@/core/session/storedLine';
import { useAuth } from '@/core/session/useAuth';
import { LocaleProvider } from '@/i18n/LocaleProvider';
import { setStored } from '@/platform/deviceStore';
import { fakeDialogs } from '@/platform/dialog.fake';

function WhenKnown({ children }: PropsWithChildren) {
  const { loading, claimLoading } = useAuth();
  return loading || claimLoading ? null : <View testID="session">{children}</View>;
}

const Session = ({ children }: PropsWithChildren) => (
  <AuthProvider>
    <LocaleProvider>
      <PlatformConfigProvider>
        <ProductLineProvider>
          <WhenKnown>{children}</WhenKnown>
        </ProductLineProvider>
      </PlatformConfigProvider>
    </LocaleProvider>
  </AuthProvider>
);

/** For whoever the kit has signed in, on a device that has chosen their line: any other would sign them out. */
export async function showInSession(element: ReactElement): Promise<void> {
  const account = signedInAccount();
  const line = account && (await usersService.getById(account.uid))?.product_line;
  if (line) await setStored({ [PRODUCT_LINE_STORAGE_KEY]: line });
  render(element, { wrapper: Session });
  await screen.findByTestId('session');
}

/** Waits until the newest dialog or passing notice says this. */
export const told = (title: string, message: string) =>
  waitFor(() => expect(fakeDialogs.shown.at(-1)).toMatchObject({ title, message }));

export const button = (name: string | RegExp) => screen.getByRole('button', { name });

/** Waits until the button is there and enabled, then presses it. */
export const press = async (name: string | RegExp): Promise<void> =>
  fireEvent.press(await screen.findByRole('button', { name, disabled: false }));

/** What the tests of the friendlies' screens share. */
import { fireEvent, screen, within } from '@testing-library/react-native';
import type { PropsWithChildren, ReactElement } from 'react';
import { Text } from 'react-native';
import { TabNavigationProvider } from '@/navigation/tabNavigation';
import { useTabState } from '@/navigation/useTabState';
import type { PlainRecord } from '../backend/server/documents/records.ts';
import type { Kit } from './kit';
import { showInSession } from './session';

const TABS = ['home', 'matchs', 'messages'] as const;

/**
 * Keeps a working tab state around the screen under test, so that its navigation calls have an
 * effect. The thread that a screen asks to open is written out under the testID "chat", where a
 * test can read it.
 */
function Tabs({ children }: PropsWithChildren) {
  const { navigation } = useTabState({ visibleTabs: TABS, barTabs: TABS });
  return (
    <TabNavigationProvider value={navigation}>
      <Text testID="chat">{navigation.pendingChatThreadId}</Text>
      {children}
    </TabNavigationProvider>
  );
}

export const showInTab = (element: ReactElement) => showInSession(<Tabs>{element}</Tabs>);

/** An open offer of the club `from`, which also names it, unless `over` says otherwise. */
export function storeOffer(kit: Kit, id: string, from: string, over: PlainRecord = {}): void {
  // `over` is spread last, so it can replace a default or add a field. Without it,
  // `storeOffer(kit, 'a', 'lyon')` names the club "FC lyon".
  kit.backend.records.set(`friendly_matches/${id}`, {
    requester_club_id: from,
    requester_club_name: `FC ${from}`,
    city: 'Bron',
    date: new Date(2030, 2, 16),
    time_label: '18:00',
    category: 'Seniors',
    level: 'Loisir',
    level_type: 'loisir',
    status: 'OPEN',
    ...over,
  });
}

/**
 * Looks once and throws if the field is not shown yet, whereas `choose` and `card` wait for
 * theirs.
 */
export const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
export const choose = async (name: string | RegExp) => fireEvent.press(await screen.findByRole('radio', { name }));
export const card = async (name: string) => within(await screen.findByLabelText(name));
/**
 * With `disabled: false` the search goes on until the button is enabled; a press on a disabled one
 * would do nothing.
 */
export const pressOn = async (cardName: string, name: string) =>
  fireEvent.press(await (await card(cardName)).findByRole('button', { name, disabled: false }));

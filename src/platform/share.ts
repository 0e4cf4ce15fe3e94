import { Platform, Share } from 'react-native';
import { type Shared, textWithAddress } from './share.shared';

export const hasShareSheet = (): boolean => true;

/**
 * Opens the system's share sheet; fails when there is none. True when the user sent it somewhere.
 */
export async function share({ title, message, url }: Shared): Promise<boolean> {
  // Only iOS carries an address beside the text.
  const text = Platform.OS === 'ios' ? message : textWithAddress({ message, url });
  const { action } = await Share.share({ title, message: text, url }, { dialogTitle: title });
  return action === Share.sharedAction;
}

/** Offers a text as a file where there are folders; here, the text in the share sheet, under the file's name. */
export const saveText = (name: string, text: string): Promise<boolean> =>
  share({ title: name, message: `${name}\n\n${text}` });

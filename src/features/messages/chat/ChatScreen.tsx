import type { User } from '@/core/records/user';

export interface ChatScreenProps {
  threadId: string;
  /** The other person's name, or the group's title. */
  otherName: string;
  currentUid: string;
  currentUser?: User;
  /** What the composer starts with. To apply another one, give the screen a new key. */
  initialDraft?: string;
  onBack: () => void;
}

/** One conversation, between two people or in the group of an event. */
export const ChatScreen = (_props: ChatScreenProps) => null;

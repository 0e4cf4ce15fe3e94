interface Props {
  visible: boolean;
  bookmarkKey?: string;
  authorName?: string;
  currentUserName?: string;
  currentUserUid?: string;
  onClose: () => void;
  onCountChange?: (bookmarkKey: string, count: number) => void;
}

export const ReelCommentsSheet = (_props: Props) => null;

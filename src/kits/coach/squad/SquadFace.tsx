/*
 * Sets a shirt number over the corner of a round avatar, in the colours of the coach's tokens. The
 * caller works out the number, because the fallback for a player without one depends on the place
 * in the list.
 */
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { MemberAvatar } from '@/design/MemberAvatar';
import { radius } from '@/design/tokens';
import { CoachText } from '../components/CoachText';
import { useCoachTokens } from '../look/useCoachTheme';

interface Props {
  player: PublicUser;
  jersey: number;
}

/** A player's photo or initial, with the shirt number at its edge. */
export function SquadFace({ player: { display_name, avatar_url }, jersey }: Props) {
  const { soft, surface, elevated, accentInk } = useCoachTokens();
  // Hidden from screen readers as a whole, so the caller has to show the name as text beside it,
  // as the roster does.
  return (
    <View aria-hidden>
      <MemberAvatar
        name={display_name}
        photoUrl={avatar_url}
        size={40}
        colour={accentInk}
        style={[styles.face, { backgroundColor: soft }]}
      />
      <View style={[styles.jersey, { backgroundColor: elevated, borderColor: surface }]}>
        <CoachText variant="caption" allowFontScaling={false} style={styles.number}>
          {jersey}
        </CoachText>
      </View>
    </View>
  );
}

/**
 * The badge is positioned absolutely, so it adds nothing to the width of a row; `minWidth` lets it
 * grow with a longer number.
 */
const styles = StyleSheet.create({
  face: { borderRadius: radius.pill },
  jersey: {
    position: 'absolute',
    right: -6,
    bottom: -4,
    alignItems: 'center',
    minWidth: 20,
    paddingHorizontal: 3,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  number: { fontSize: 11, lineHeight: 16, fontWeight: '800' },
});

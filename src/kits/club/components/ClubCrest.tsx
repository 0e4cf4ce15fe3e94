/*
 * Draws the crest in one of three states: a spinner while a logo uploads, the theme's logo, or a
 * gradient tile with the club's initial. The same face then goes into a plain view or, with
 * `onPress`, into a button with a camera badge. The logo comes from the club theme and not from a
 * prop, so the caller passes just the name that the initial is taken from.
 */
import { ActivityIndicator, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { KorvelGradient } from '@/design/KorvelGradient';
import { CrestOr } from '@/design/PictureOr';
import { PressableSpring } from '@/motion/PressableSpring';
import { clubRadius } from '../look/clubDesignSystem';
import { clubStyles } from '../look/clubStyles';
import { useClubTheme } from '../look/useClubTheme';
import { ClubText } from './ClubText';

const BADGE = 30;

interface Props {
  clubName: string;
  size: number;
  shape: 'disc' | 'square';
  /** Makes it a button that changes the logo. */
  onPress?: () => void;
  uploading?: boolean;
}

/** The club's logo or, until it has one, its initial in the club's colours. */
export function ClubCrest({ clubName, size, shape, onPress, uploading = false }: Props) {
  const { tokens, logoUrl } = useClubTheme();
  const styles = stylesOf(tokens);
  // The default applies when nothing is left after trimming, so a blank name gives "C", while "
  // étoile" gives "É" once it is upper-cased below. Destructuring a string goes by code point,
  // which keeps a surrogate pair whole.
  const [letter = 'C'] = clubName.trim();
  // For a disc of 48 the radius is 24, a full circle. A square keeps one radius at every size.
  const tile = [styles.tile, { width: size, height: size, borderRadius: shape === 'disc' ? size / 2 : clubRadius.xl }];
  const face = uploading ? (
    <View style={tile}>
      <ActivityIndicator color={tokens.accentInk} accessibilityLabel="Envoi du logo" />
    </View>
  ) : (
    <CrestOr
      uri={logoUrl}
      size={size}
      fallback={
        <View style={tile}>
          <KorvelGradient colors={[tokens.accentDeep, tokens.accent]} style={styles.initial}>
            <ClubText
              allowFontScaling={false}
              style={[styles.letter, { fontSize: 0.42 * size, lineHeight: 0.54 * size }]}
            >
              {letter.toUpperCase()}
            </ClubText>
          </KorvelGradient>
        </View>
      }
    />
  );
  // Hidden from screen readers, which would otherwise read the initial as a stray letter.
  if (!onPress) return <View aria-hidden>{face}</View>;
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={logoUrl ? 'Changer le logo du club' : 'Ajouter le logo du club'}
      aria-busy={uploading}
      disabled={uploading}
      haptic
      onPress={() => onPress()}
    >
      {face}
      {!uploading && (
        <View style={styles.badge}>
          <Icon name="camera" size={16} color={tokens.onAccent} />
        </View>
      )}
    </PressableSpring>
  );
}

/**
 * The badge hangs 4 points outside the corner. It is a sibling of the face, because the tile's
 * `overflow: 'hidden'` would cut it off.
 */
const stylesOf = clubStyles(tokens => ({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 2,
    borderColor: tokens.accentSoft,
    backgroundColor: tokens.elevated,
  },
  initial: { alignItems: 'center', justifyContent: 'center', width: '100%', height: '100%' },
  letter: { color: '#FFFFFF', fontWeight: '800' },
  badge: {
    position: 'absolute',
    right: -4,
    bottom: -4,
    alignItems: 'center',
    justifyContent: 'center',
    width: BADGE,
    height: BADGE,
    borderWidth: 2,
    borderColor: tokens.bg,
    borderRadius: BADGE / 2,
    backgroundColor: tokens.accent,
  },
}));

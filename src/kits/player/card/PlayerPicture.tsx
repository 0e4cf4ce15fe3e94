import { type ImageProps, StyleSheet, View } from 'react-native';
import { PictureOr } from '@/design/PictureOr';
import { PlayerSilhouette } from './PlayerSilhouette';

interface Props extends Pick<ImageProps, 'resizeMode'> {
  uri?: string;
  /** The colours of the player who is drawn where there is no photo. */
  accent: string;
  accentBright: string;
  /** Without the floodlights, for a card with a background of its own. */
  bare?: boolean;
}

/** A player's photo, which fills its parent. */
export const PlayerPicture = ({ uri, resizeMode = 'cover', ...drawing }: Props) => (
  <PictureOr
    uri={uri}
    resizeMode={resizeMode}
    style={styles.fill}
    fallback={
      <View aria-hidden style={[styles.fill, styles.drawing]}>
        <PlayerSilhouette {...drawing} />
      </View>
    }
  />
);

const styles = StyleSheet.create({
  fill: { width: '100%', height: '100%' },
  drawing: { overflow: 'hidden' },
});

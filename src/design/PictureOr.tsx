import { type ReactNode, useState } from 'react';
import { Image, type ImageProps, StyleSheet } from 'react-native';

interface Props extends Pick<ImageProps, 'resizeMode' | 'style'> {
  uri?: string;
  /** Shown until the picture has arrived, and for good where there is none or it can't be fetched. */
  fallback: ReactNode;
}

/** Addresses whose pictures have been shown before: a row that is mounted again doesn't begin with its letter. */
const seen = new Set<string>();

/** A face or a crest that fills its frame. Screen readers hear the name beside it. */
export function PictureOr({ uri, fallback, style, resizeMode }: Props) {
  const [brokenUri, setBrokenUri] = useState<string>();
  const [arrivedUri, setArrivedUri] = useState<string>();
  if (!uri || uri === brokenUri) return fallback;
  const isShown = uri === arrivedUri || seen.has(uri);
  return (
    <>
      {!isShown && fallback}
      <Image
        aria-hidden
        source={{ uri }}
        resizeMode={resizeMode}
        style={[style, !isShown && styles.onItsWay]}
        onLoad={() => {
          seen.add(uri);
          setArrivedUri(uri);
        }}
        onError={() => setBrokenUri(uri)}
      />
    </>
  );
}

interface CrestProps extends Pick<Props, 'uri' | 'fallback'> {
  size: number;
}

/** A club's crest in its own shape and whole, in place of the tile with the club's letter. */
export const CrestOr = ({ size, ...crest }: CrestProps) => (
  <PictureOr {...crest} resizeMode="contain" style={{ width: size, height: size, borderRadius: size / 8 }} />
);

const styles = StyleSheet.create({
  onItsWay: { position: 'absolute', opacity: 0 },
});

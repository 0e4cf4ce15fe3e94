import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { Club } from '@/core/records/club';
import { readableInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { radius } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

/** A club's crest; without one, the first letter of its name on its own colour. */
export function ClubCrest({ club }: { club: Club }) {
  const { brand } = useThemeColors();
  const [brokenUrl, setBrokenUrl] = useState<string>();
  const fill = club.primary_color ?? brand;
  const [letter = '?'] = club.name.trim();
  const hasLogo = club.logo_url !== undefined && club.logo_url !== brokenUrl;
  return (
    <View aria-hidden style={[styles.crest, { backgroundColor: fill }]}>
      {hasLogo ? (
        <Image source={{ uri: club.logo_url }} onError={() => setBrokenUrl(club.logo_url)} style={styles.logo} />
      ) : (
        <KorvelText allowFontScaling={false} style={[styles.letter, { color: readableInk(fill) }]}>
          {letter.toUpperCase()}
        </KorvelText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  crest: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    overflow: 'hidden',
    borderRadius: radius.md,
  },
  logo: { width: '100%', height: '100%' },
  letter: { fontSize: 18, fontWeight: '800' },
});

import { StyleSheet, View } from 'react-native';
import { brandForProductLine } from '@/core/lines/brands';
import { useAuth } from '@/core/session/useAuth';
import { IconPlate } from '@/design/IconPlate';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { CentredPage } from '@/design/page/CentredPage';
import { spacing } from '@/design/tokens';
import { useThemedScreen } from '@/design/useThemedScreen';
import { LateConfigNotice } from '@/features/configuration/LateConfigNotice';
import { useLaunchIntro } from '@/features/onboarding/LaunchIntroProvider';
import { usePendingTargetOf } from '@/kits/panes/usePendingTargetOf';
import { useTabCommands } from '@/navigation/tabNavigation';

/** The application's first screen: an introduction to the chosen universe. */
export function GuestHome() {
  const { productLine } = useThemedScreen();
  const { configured } = useAuth();
  const { openAuth } = useTabCommands();
  const { openSpacePicker } = useLaunchIntro();
  const brand = brandForProductLine(productLine);
  usePendingTargetOf('home');
  return (
    <CentredPage gap={spacing.xxl}>
      <IconPlate name="football" />
      <View style={styles.group}>
        <KorvelText variant="hero" accessibilityRole="header" style={styles.name}>
          {brand.logoLine1} {brand.logoLine2Lead}
          <KorvelText variant="hero" accent style={styles.name}>
            {brand.logoLine2Accent}
          </KorvelText>
        </KorvelText>
        <KorvelText variant="caption" accent style={styles.tagline}>
          {brand.tagline}
        </KorvelText>
        <KorvelText style={styles.promise}>{brand.shortTagline}</KorvelText>
      </View>
      <View style={styles.group}>
        {configured ? null : <LateConfigNotice compact blockingOnly />}
        <KorvelButton label="Se connecter" onPress={() => openAuth('login')} />
        <KorvelButton variant="secondary" label="Changer d’univers" onPress={() => openSpacePicker()} />
      </View>
    </CentredPage>
  );
}

const styles = StyleSheet.create({
  group: { gap: spacing.md },
  name: { fontSize: 36, lineHeight: 44 },
  tagline: { letterSpacing: 2 },
  promise: { fontSize: 17, lineHeight: 26 },
});

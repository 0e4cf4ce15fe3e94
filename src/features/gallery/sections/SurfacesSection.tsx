/*
 * Puts the app's surface components next to each other, from cards and glass panels to the
 * disabled, message and loading screens. It is stateless, and the variants come from literal lists
 * whose names are also printed inside each tile.
 */
import { StyleSheet } from 'react-native';
import { FeatureDisabledPanel } from '@/design/FeatureDisabledPanel';
import { GlassCard } from '@/design/GlassCard';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { LoadingScreen } from '@/design/LoadingScreen';
import { MessageScreen } from '@/design/MessageScreen';
import { spacing } from '@/design/tokens';
import { Specimen } from '../Specimen';

export function SurfacesSection() {
  // The outer loop renders the five surface variants without and then with the accent bar, making
  // ten tiles in two rows. A boolean is not a valid React key type, hence the String call.
  return (
    <>
      {[false, true].map(accentBar => (
        <Specimen key={String(accentBar)} name={accentBar ? 'KorvelSurface accentBar' : 'KorvelSurface'} row>
          {(['card', 'flat', 'accent', 'elevated', 'module'] as const).map(variant => (
            <KorvelSurface key={variant} variant={variant} accentBar={accentBar} style={[styles.tile, styles.padded]}>
              <KorvelText>{variant}</KorvelText>
            </KorvelSurface>
          ))}
        </Specimen>
      ))}
      <Specimen name="GlassCard" row>
        {(['default', 'accent', 'elevated'] as const).map(variant => (
          <GlassCard key={variant} variant={variant} style={styles.tile}>
            <KorvelText style={styles.padded}>{variant}</KorvelText>
          </GlassCard>
        ))}
      </Specimen>
      <Specimen name="FeatureDisabledPanel">
        <FeatureDisabledPanel flag="shop" compact />
        <FeatureDisabledPanel flag="shop" />
      </Specimen>
      <Specimen name="MessageScreen" height={240}>
        <MessageScreen icon="time" title="Pause" message="Le temps d’écran du jour est écoulé." />
      </Specimen>
      <Specimen name="LoadingScreen" height={96}>
        <LoadingScreen />
      </Specimen>
    </>
  );
}

/**
 * Tiles start from a width of 140 and grow to fill the row. Padding is a separate style because
 * KorvelSurface takes it on itself, whereas GlassCard has it applied to the text inside.
 */
const styles = StyleSheet.create({ tile: { flexGrow: 1, flexBasis: 140 }, padded: { padding: spacing.lg } });

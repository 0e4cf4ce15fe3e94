/*
 * A soft surface that stacks its children under an optional small heading. The same gap separates
 * the heading and each child, so children need no margins of their own.
 */
import type { PropsWithChildren } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { clubSpace, clubSurfaceSoft } from '../look/clubDesignSystem';
import { clubStyles } from '../look/clubStyles';
import { useClubTokens } from '../look/useClubTheme';
import { ClubText } from './ClubText';

interface Props {
  title?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * `style` comes after the card's own style and wins where both set a property, such as `padding`.
 */
export function ClubSectionCard({ title, style, children }: PropsWithChildren<Props>) {
  const styles = stylesOf(useClubTokens());
  return (
    <View style={[styles.card, style]}>
      {title ? (
        <ClubText variant="label" accessibilityRole="header" style={styles.title}>
          {title}
        </ClubText>
      ) : null}
      {children}
    </View>
  );
}

const stylesOf = clubStyles(tokens => ({
  card: { ...clubSurfaceSoft(tokens), gap: clubSpace.sm, padding: clubSpace.lg },
  title: { color: tokens.faint },
}));

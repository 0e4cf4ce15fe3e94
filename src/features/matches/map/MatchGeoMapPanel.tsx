/*
 * Shows the map card with the calendar's links in its footer, once the card's code has arrived.
 * Until then a skeleton takes its place, and a failed load gives a banner with a retry. The map
 * props pass straight through to the card, while this panel supplies the colours and the footer.
 */
import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { KorvelErrorBanner } from '@/design/KorvelErrorBanner';
import { KorvelText } from '@/design/KorvelText';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { SkeletonBlock } from '@/design/SkeletonBlock';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccent, useIsPlayer } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import type { KorvelGeoMapCardProps } from '@/kits/maps/KorvelGeoMapCard';
import { GEO_MAP_HEIGHT } from '@/kits/maps/mapGeometry';
import { PressableSpring } from '@/motion/PressableSpring';
import { lateComponent } from '@/navigation/lateComponent';

/**
 * Created once at module level, so the component and the retry button work on the same load.
 */
const mapCard = lateComponent(async () => (await import('@/kits/maps/KorvelGeoMapCard')).KorvelGeoMapCard);

interface Links {
  onPropose?: () => void;
  onSearch?: () => void;
  onCreateEvent?: () => void;
}

/**
 * The omitted props are those the panel decides itself; callers pass the rest of the card's props,
 * and the links they want.
 */
type Props = Links & Omit<KorvelGeoMapCardProps, 'footer' | 'variant' | 'accent' | 'accentSoft'>;

function Link({ label, onPress }: { label: string; onPress: () => void }) {
  // The wrapper drops the press event, so the callback is called without arguments.
  return (
    <PressableSpring accessibilityRole="button" onPress={() => onPress()} style={styles.link}>
      <KorvelText variant="caption" accent style={styles.label}>
        {label}
      </KorvelText>
    </PressableSpring>
  );
}

/**
 * Each link appears only if its callback was given, so a caller hides one by leaving it out.
 */
function Footer({ onPropose, onSearch, onCreateEvent }: Links) {
  const { border, text } = useThemeColors();
  return (
    <View>
      {onPropose && <Link label="Proposer un match →" onPress={onPropose} />}
      {onSearch && (
        <PressableSpring
          accessibilityRole="button"
          onPress={() => onSearch()}
          style={[styles.link, styles.search, { borderColor: border }]}
        >
          <Icon name="search" size={16} color={text} />
          <KorvelText variant="caption" style={[styles.label, { color: text }]}>
            Rechercher un match plus loin
          </KorvelText>
        </PressableSpring>
      )}
      {onCreateEvent && <Link label="Créer une convocation →" onPress={onCreateEvent} />}
    </View>
  );
}

/** The map of the calendar chapter. It loads after the chapter, which doesn't wait for it. */
export function MatchGeoMapPanel({ onPropose, onSearch, onCreateEvent, ...card }: Props) {
  // Deferring lets React render the arrived card at low priority, so swapping it in doesn't hold
  // up more urgent updates.
  const { Component: Card, failed } = useDeferredValue(mapCard.useArrival(true));
  const accent = useAccent();
  const line = useThemeColors();
  const player = usePlayerThemeColors();
  // Both themes are read beforehand and only the choice is conditional, which keeps the order of
  // hooks stable.
  const { accentSoft } = useIsPlayer() ? player : line;

  if (Card) {
    const footer = <Footer onPropose={onPropose} onSearch={onSearch} onCreateEvent={onCreateEvent} />;
    return <Card {...card} accent={accent} accentSoft={accentSoft} footer={footer} />;
  }
  // The skeleton uses the map's height constant to reserve room while the card loads.
  if (!failed) return <SkeletonBlock height={GEO_MAP_HEIGHT} borderRadius={radius.lg} />;
  // Reached only when the load failed and there is no card to show.
  return (
    <KorvelErrorBanner
      variant="warning"
      message="La carte n’a pas pu être chargée."
      actionLabel="Réessayer"
      onAction={() => void mapCard.fetch()}
    />
  );
}

const styles = StyleSheet.create({
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    minHeight: TOUCH_TARGET,
  },
  search: { borderWidth: 1, borderRadius: radius.md },
  label: { fontSize: 13, fontWeight: '700' },
});

/*
 * Compares screen and content transitions on the same sample card. One state, the current pane,
 * drives the route, crossfade and detail effects at once, so a single press shows them side by
 * side. A second state drives the pushed screens inside a framed stage and doesn't affect the
 * panes.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { CrossfadeSwitch } from '@/motion/CrossfadeSwitch';
import { DetailTransition } from '@/motion/DetailTransition';
import { AnimatedRouteContent } from '@/navigation/screens/AnimatedRouteContent';
import { PushScreenTransition } from '@/navigation/screens/PushScreenTransition';

/**
 * The order matters: it is passed as `routeOrder` beside the current key, and the position also
 * sets the card height. The names serve as React keys too, so they must be unique.
 */
const PANES = ['Effectif', 'Planning', 'Matchs'];

export function MotionTransitionsSection() {
  const { surface, surfaceMuted, border } = useThemeColors();
  const [pane, setPane] = useState('Effectif');
  // Undefined means nothing is pushed. As it holds one variant at a time, 'push' and 'fade' can't
  // both be active.
  const [pushed, setPushed] = useState<'push' | 'fade'>();
  const stage = [styles.stage, { borderColor: border }];
  // Builds a card for the current pane, labelled with the effect around it. The minimum height
  // grows by 12 per position: 56 for 'Effectif', 68 for 'Planning' and 80 for 'Matchs'. A pane
  // absent from PANES would have index -1 and get 44.
  const card = (effect: string) => (
    // Of different heights, to show an area that follows its content.
    <View style={[styles.card, { backgroundColor: surface, minHeight: 56 + 12 * PANES.indexOf(pane) }]}>
      <KorvelText>{`${effect} : ${pane}`}</KorvelText>
    </View>
  );

  // The keyed transitions follow every change of pane, while DetailTransition takes a boolean: it
  // is active for 'Effectif' and inactive for both others, so moving from 'Planning' to 'Matchs'
  // changes its text but not its `active`. Both PushScreenTransition elements stay mounted, and
  // "Retour" clears the state, letting the active one see its flag turn false.
  return (
    <View style={styles.column}>
      <View style={styles.row}>
        {PANES.map(key => (
          <KorvelButton
            key={key}
            label={key}
            variant={key === pane ? 'primary' : 'secondary'}
            onPress={() => setPane(key)}
          />
        ))}
      </View>
      <AnimatedRouteContent routeKey={pane} routeOrder={PANES} fill={false}>
        {card('Glissement')}
      </AnimatedRouteContent>
      <AnimatedRouteContent routeKey={pane} routeOrder={PANES} context="tab" fill={false}>
        {card('Fondu enchaîné')}
      </AnimatedRouteContent>
      <View style={styles.strip}>
        <CrossfadeSwitch switchKey={pane}>{card('Fondu')}</CrossfadeSwitch>
        <DetailTransition active={pane === 'Effectif'}>{card('Détail')}</DetailTransition>
      </View>
      <View style={stage}>
        <KorvelButton label="Pousser un écran" variant="secondary" onPress={() => setPushed('push')} />
        <KorvelButton label="Fondre un écran" variant="secondary" onPress={() => setPushed('fade')} />
        {(['push', 'fade'] as const).map(variant => (
          <PushScreenTransition
            key={variant}
            active={pushed === variant}
            variant={variant}
            backgroundColor={surfaceMuted}
          >
            <View style={styles.pushed}>
              <KorvelButton label="Retour" onPress={() => setPushed(undefined)} />
            </View>
          </PushScreenTransition>
        ))}
      </View>
    </View>
  );
}

/**
 * `strip` and `stage` hide their overflow, so content that moves past their edges is clipped there
 * and doesn't cover the neighbouring specimens.
 */
const styles = StyleSheet.create({
  column: { gap: spacing.md },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  strip: { flexDirection: 'row', gap: spacing.sm, overflow: 'hidden' },
  card: { justifyContent: 'center', padding: spacing.md, borderRadius: radius.md },
  stage: { gap: spacing.sm, padding: spacing.lg, overflow: 'hidden', borderWidth: 1, borderRadius: radius.lg },
  pushed: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

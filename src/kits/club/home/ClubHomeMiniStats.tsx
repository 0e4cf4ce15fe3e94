/*
 * Draws three counts side by side, each a button that leads to its own list. The props are first
 * gathered into an array, so that one piece of markup serves all the cells and a thin rule can be
 * put between neighbours.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { PressableSpring } from '@/motion/PressableSpring';
import { ClubText } from '../components/ClubText';
import { clubSpace, clubSurfaceSoft } from '../look/clubDesignSystem';
import { clubStyles } from '../look/clubStyles';
import { useClubTokens } from '../look/useClubTheme';

interface Props {
  players: number;
  coaches: number;
  teams: number;
  onPlayers: () => void;
  onCoaches: () => void;
  onTeams: () => void;
}

export function ClubHomeMiniStats({ players, coaches, teams, onPlayers, onCoaches, onTeams }: Props) {
  const styles = stylesOf(useClubTokens());
  // The order here is the order on screen. The label is also the React key, so two cells must not
  // share one.
  const cells = [
    { label: 'Effectif', value: players, onPress: onPlayers },
    { label: 'Coachs', value: coaches, onPress: onCoaches },
    { label: 'Équipes', value: teams, onPress: onTeams },
  ];
  // The rule is drawn before each cell but the first: three cells get two rules, and none at the
  // outer edges.
  return (
    <AnimatedEntrance kind="fadeUp" style={styles.strip}>
      {cells.map(({ label, value, onPress }, place) => (
        <Fragment key={label}>
          {place > 0 && <View style={styles.rule} />}
          <PressableSpring accessibilityRole="button" haptic onPress={() => onPress()} style={cellStyles.cell}>
            <ClubText variant="label" muted>
              {label}
            </ClubText>
            <ClubText variant="stat">{value}</ClubText>
          </PressableSpring>
        </Fragment>
      ))}
    </AnimatedEntrance>
  );
}

/**
 * These styles need the club's colours, so they are made from the tokens.
 */
const stylesOf = clubStyles(tokens => ({
  strip: { ...clubSurfaceSoft(tokens), flexDirection: 'row', paddingVertical: clubSpace.sm },
  rule: { width: StyleSheet.hairlineWidth, marginVertical: clubSpace.sm, backgroundColor: tokens.borderStrong },
}));

/**
 * An equal flex gives each cell the same share of the strip, however long its label or number.
 */
const cellStyles = StyleSheet.create({ cell: { flex: 1, alignItems: 'center', padding: clubSpace.sm } });

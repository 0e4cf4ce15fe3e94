/*
 * Counts down to a kick-off and turns into a notice once computeTimeRemaining says that the match
 * is on. The remaining time is never stored: a timer only asks for a new render, and that render
 * works the figures out afresh. Late or missed ticks therefore can't add up to an error.
 */
import { Fragment, useEffect, useReducer } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { spacing } from '@/design/tokens';
import { MatchText } from '@/kits/match/MatchText';
import { MATCH_SITE } from '@/kits/match/matchSkin';
import { useIsOnScreen } from '@/motion/useIsOnScreen';
import { computeTimeRemaining, type TimeRemaining } from './centreRules';
import { WidgetCard } from './WidgetCard';

const TICK_MS = 1000;

interface Props {
  startsAt: Date;
  matchTitle?: string;
  opponent?: string;
  accentColor?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * Reads the clock on each render, so the value is right as soon as the widget is back on screen.
 */
function useTimeRemaining(startsAt: Date): TimeRemaining {
  // The count itself is never read; raising it is just a way to make React render again.
  const [, tick] = useReducer((ticks: number) => ticks + 1, 0);
  const remaining = computeTimeRemaining(startsAt);
  // useIsOnScreen stands first because it is a hook: after the `&&` it would be skipped whenever
  // the match is on, and React needs the same hooks on each render.
  const isTicking = useIsOnScreen() && !remaining.isLive;
  // `startsAt` needn't be a dependency, as the timer holds no date. When a match is put off, the
  // new render finds `isLive` false again and this effect starts a fresh timer.
  useEffect(() => {
    if (!isTicking) return;
    const timer = setInterval(tick, TICK_MS);
    return () => clearInterval(timer);
  }, [isTicking]);
  return remaining;
}

export function MatchCountdownWidget(props: Props) {
  const { startsAt, matchTitle, opponent, accentColor = MATCH_SITE.accent, style } = props;
  const { days, hours, minutes, seconds, isLive } = useTimeRemaining(startsAt);
  // The caller gives the joining words: 'vs ' makes `Derby vs Bron`, '· vs ' makes `Derby · vs
  // Bron`.
  const titleWith = (versus: string) => (opponent ? `${matchTitle} ${versus}${opponent}` : matchTitle);

  if (isLive)
    return (
      <WidgetCard colour={MATCH_SITE.live} title="COUP D'ENVOI IMMINENT / MATCH EN COURS" style={style}>
        {matchTitle ? <MatchText variant="caption">{titleWith('vs ')}</MatchText> : null}
      </WidgetCard>
    );

  // The entries keep the order written here, which is the order on screen. With no full day left,
  // spreading `false` adds nothing and the row starts with the hours.
  const units = Object.entries({ ...(days > 0 && { Jours: days }), Heures: hours, Min: minutes, Sec: seconds });
  return (
    <WidgetCard colour={accentColor} icon="time" title="COMPTE À REBOURS DU COUP D'ENVOI" style={style}>
      {matchTitle ? (
        <MatchText variant="caption" muted numberOfLines={3}>
          {titleWith('· vs ')}
        </MatchText>
      ) : null}
      <View accessible role="timer" style={styles.units}>
        {units.map(([label, count], place) => (
          <Fragment key={label}>
            {place > 0 && (
              <MatchText variant="hero" muted aria-hidden>
                :
              </MatchText>
            )}
            <View style={styles.unit}>
              <MatchText variant="hero" tone={accentColor} style={styles.count}>
                {String(count).padStart(2, '0')}
              </MatchText>
              <MatchText variant="caption" muted>
                {label}
              </MatchText>
            </View>
          </Fragment>
        ))}
      </View>
    </WidgetCard>
  );
}

/**
 * Equal digit widths and a minimum unit width keep the row from shifting at each tick.
 */
const styles = StyleSheet.create({
  units: { flexDirection: 'row', justifyContent: 'center', gap: spacing.xs },
  unit: { alignItems: 'center', minWidth: 52 },
  count: { fontVariant: ['tabular-nums'] },
});

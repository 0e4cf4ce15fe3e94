/*
 * Draws a player's line of the roll: the name, the current status and the buttons that the
 * training offers. What is lit and what the status says come from the rules in rollRules, applied
 * to the event. A press is handed to onMark and nothing is stored here, so the row changes when
 * its props do.
 */
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { Chip } from '@/design/Chip';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace, clubSurfaceSoft } from '@/kits/club/look/clubDesignSystem';
import { clubStyles } from '@/kits/club/look/clubStyles';
import type { ClubThemeTokens } from '@/kits/club/look/clubTokens';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import { isLit, type PresenceMark, presenceMarksOf, statusLineOf } from './rollRules';

/**
 * The ink colours the border and the label, the fill the background. The three late marks share
 * the warning colours by falling through to the last line.
 */
const coloursOf = (mark: PresenceMark, tokens: ClubThemeTokens): [ink: string, fill: string] => {
  if (mark === 'present') return [tokens.success, tokens.successSoft];
  if (mark === 'absent') return [tokens.danger, tokens.dangerSoft];
  return mark === 'pending' ? [tokens.foreground, tokens.elevated] : [tokens.warning, tokens.warningSoft];
};

interface Props {
  event: TeamEvent;
  uid: string;
  name: string;
  /** One of the player's marks is being written. */
  isBusy: boolean;
  /**
   * Says whether this very mark is the one being written, where isBusy covers any mark of the
   * player.
   */
  isMarking: (mark: PresenceMark) => boolean;
  onMark: (mark: PresenceMark) => void;
}

/** A player of the sheet, with the buttons of the roll. */
export function PresenceRow({ event, uid, name, isBusy, isMarking, onMark }: Props) {
  const tokens = useClubTokens();
  // No button has to be lit. An excused player matches none of the marks, and then the status line
  // alone tells how they stand.
  return (
    <View role="radiogroup" aria-label={name} style={stylesOf(tokens).row}>
      <View style={styles.texts}>
        <ClubText style={styles.name}>{name}</ClubText>
        <ClubText variant="caption" muted>
          {statusLineOf(event, uid)}
        </ClubText>
      </View>
      <View style={styles.marks}>
        {presenceMarksOf(event).map(({ id, label }) => {
          // The pressed button lights up at once, and goes out again if the mark is refused.
          const isChosen = isBusy ? isMarking(id) : isLit(event, uid, id);
          const [ink, fill] = coloursOf(id, tokens);
          // All the buttons are disabled while a mark is being written, so a second one can't
          // overtake it. The border is 1 wide whether chosen or not and just changes colour, so
          // the row does not shift when a button lights up.
          return (
            <Chip
              key={id}
              role="radio"
              selected={isChosen}
              disabled={isBusy}
              accessibilityLabel={`${name} : ${label}`}
              onPress={() => onMark(id)}
              pillStyle={{
                borderWidth: 1,
                borderColor: isChosen ? ink : tokens.border,
                backgroundColor: isChosen ? fill : undefined,
              }}
            >
              <ClubText variant="caption" style={[styles.name, { color: isChosen ? ink : tokens.muted }]}>
                {label}
              </ClubText>
            </Chip>
          );
        })}
      </View>
    </View>
  );
}

/**
 * These styles depend on the theme's tokens, so they are a function of them, unlike the fixed ones
 * below. paddingBottom overrides padding on that side.
 */
const stylesOf = clubStyles(tokens => ({
  row: { ...clubSurfaceSoft(tokens), gap: clubSpace.xs, padding: clubSpace.md, paddingBottom: clubSpace.xs },
}));

const styles = StyleSheet.create({
  texts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: clubSpace.sm },
  name: { fontWeight: '700' },
  marks: { flexDirection: 'row', flexWrap: 'wrap', columnGap: clubSpace.sm },
});

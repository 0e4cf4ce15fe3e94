/*
 * Lists the coaches that can be booked and hands the pressed one to the parent. The service
 * supplies the coaches; when it answers with an empty list, a fixed set of demo coaches takes its
 * place, and the booking form later recognises them. Each row reduces a coach to a few facts and
 * draws them with a heading that the booking form uses too, so the coach looks alike in both
 * places.
 */
import { StyleSheet, View } from 'react-native';
import type { CoachHourlyProfile } from '@/core/records/coachingSession';
import { loadedValue, useLatest } from '@/core/useLatest';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { List } from '@/design/list/List';
import { MemberAvatar } from '@/design/MemberAvatar';
import { PageFrame } from '@/design/page/Page';
import { radius, spacing } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatEuros } from '@/i18n/format';
import { PressableSpring } from '@/motion/PressableSpring';
import { coachingSessionsService } from '@/services/coaching/coachingSessionsService';
import { TRAIN_HUB_DEMO_COACHES } from './demoCoaches';

/**
 * Defined outside the component, so the hook receives the same function at each render.
 */
const loadCoaches = () => coachingSessionsService.listAvailableCoaches();
/**
 * The coach's uid identifies a row, so it has to be unique among the demo coaches as well.
 */
const uidOf = ({ coach_uid }: CoachHourlyProfile) => coach_uid;

/**
 * onChoose receives the whole record, which the booking form needs for the rate, the city and the
 * club.
 */
interface Props {
  onChoose: (coach: CoachHourlyProfile) => void;
  onBack: () => void;
}

/** The coaches who offer hours at present. */
export function CoachList({ onChoose, onBack }: Props) {
  const coaches = useLatest(loadCoaches);
  // Can be undefined, hence the optional chaining below. It is kept apart from an empty list,
  // which has another meaning.
  const found = loadedValue(coaches);
  // The demo coaches replace a loaded list of length 0 and nothing else. An undefined value is
  // passed on as it is, so they do not appear before there is an answer, and a single real coach
  // is enough to keep them away.
  return (
    <PageFrame title="Coach humain" onBack={onBack}>
      <List
        source={coaches}
        rows={found?.length === 0 ? TRAIN_HUB_DEMO_COACHES : found}
        keyOf={uidOf}
        renderRow={coach => <CoachRow coach={coach} onPress={() => onChoose(coach)} />}
        header={
          <KorvelText variant="caption">
            Paiement à l’heure. Pas d’abonnement obligatoire. Tarif fixé par le coach.
          </KorvelText>
        }
        empty={<View />}
      />
    </PageFrame>
  );
}

/**
 * The name is the spoken label and the facts are the hint. A missing or empty bio adds no text, so
 * the row is shorter.
 */
function CoachRow({ coach, onPress }: { coach: CoachHourlyProfile; onPress: () => void }) {
  const { display_name, hourly_rate_eur, city, specialties, bio } = coach;
  // Names at most two specialties: of three, the first two are joined with a comma. With none, the
  // join gives an empty string, which the filter removes together with a missing city, so no
  // separator is left hanging.
  const facts = [`${formatEuros(hourly_rate_eur)}/h`, city, specialties.slice(0, 2).join(', ')].filter(Boolean);
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={display_name}
      accessibilityHint={facts.join(' · ')}
      onPress={onPress}
      style={styles.press}
    >
      <KorvelSurface variant="module" style={styles.row}>
        <CoachHeading coach={coach} facts={facts} />
        {bio ? <KorvelText numberOfLines={2}>{bio}</KorvelText> : null}
      </KorvelSurface>
    </PressableSpring>
  );
}

/** A coach's face and name, and below it what a session with them is like. */
export function CoachHeading({ coach, facts }: { coach: CoachHourlyProfile; facts: readonly string[] }) {
  // Tints the disc behind the face; the ink below is the avatar's own colour.
  const { brandSoft } = useThemeColors();
  const ink = useAccentInk();
  return (
    <View style={styles.heading}>
      <MemberAvatar
        name={coach.display_name}
        photoUrl={coach.photo_url}
        size={48}
        colour={ink}
        style={[styles.face, { backgroundColor: brandSoft }]}
      />
      <View style={styles.texts}>
        <KorvelText variant="section">{coach.display_name}</KorvelText>
        <KorvelText variant="caption" accent>
          {facts.join(' · ')}
        </KorvelText>
      </View>
    </View>
  );
}

/**
 * The texts may shrink to a width of 0, so a long name or line of facts wraps beside the face
 * instead of widening the row.
 */
const styles = StyleSheet.create({
  press: { borderRadius: radius.lg },
  row: { gap: spacing.sm, padding: spacing.lg },
  heading: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  face: { borderRadius: radius.pill },
  texts: { flex: 1, minWidth: 0 },
});

/*
 * Draws one prospect as a card with its score, name, place and category, beside a button to
 * contact the club. `onOpen` decides between two forms: with it the club's part is a button and
 * the reason is left out, without it that part is plain and the reason stands below. The row
 * starts nothing itself, since the caller runs the contact and reports its progress through
 * `isBusy`.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import type { SponsorProspect } from '@/services/sponsors/prospectScoring';
import { SponsorCard } from '../components/SponsorCard';

interface Props {
  prospect: SponsorProspect;
  isBusy: boolean;
  onContact: () => void;
  /** Leads to the page of all prospects, where each has its reasons. */
  onOpen?: () => void;
}

/** A club to approach, with how well it fits the sponsor's offers. */
export function ProspectRow({ prospect, isBusy, onContact, onOpen }: Props) {
  // Built once, because the pressable and the plain form below show the same content. The score is
  // a single accessible element with its own label, as a bare "82" would not tell a screen reader
  // user what is measured.
  const club = (
    <>
      <View accessible aria-label={`Compatibilité ${prospect.match_score} %`} style={styles.score}>
        <KorvelText variant="caption" style={styles.figure}>
          {prospect.match_score}
        </KorvelText>
      </View>
      <View style={styles.texts}>
        <KorvelText variant="section">{prospect.name}</KorvelText>
        <KorvelText variant="caption" style={styles.line}>
          {`${prospect.city} · ${prospect.category}`}
        </KorvelText>
      </View>
    </>
  );
  return (
    <SponsorCard>
      <View style={styles.head}>
        {onOpen ? (
          <PressableSpring accessibilityRole="button" onPress={() => onOpen()} style={styles.club}>
            {club}
          </PressableSpring>
        ) : (
          <View style={styles.club}>{club}</View>
        )}
        <KorvelButton
          size="sm"
          label="Contacter"
          accessibilityLabel={`Contacter ${prospect.name}`}
          loading={isBusy}
          onPress={onContact}
        />
      </View>
      {!onOpen && (
        <KorvelText variant="caption" style={styles.line}>
          {prospect.reason}
        </KorvelText>
      )}
    </SponsorCard>
  );
}

/**
 * The club's part starts from a width of 165 and may grow or shrink. When that, the gap and the
 * button together exceed the row, `flexWrap` moves the button to the next line.
 */
const styles = StyleSheet.create({
  // On a small phone the button goes under the club.
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.md },
  club: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 165,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: TOUCH_TARGET,
    borderRadius: radius.pill,
  },
  score: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: radius.pill,
    backgroundColor: SPONSOR_THEME.primarySoft,
  },
  figure: { fontWeight: '800', color: SPONSOR_THEME.goldLight },
  texts: { flex: 1, gap: 2 },
  line: { color: SPONSOR_THEME.textSecondary },
});

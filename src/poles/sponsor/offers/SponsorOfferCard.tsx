/*
 * Draws one offer as a card: company, state, description, value, city, target categories and
 * counters. The upper part can be pressed as a whole when `onPress` is given, and the owner's
 * buttons stand below it. The card changes nothing itself: each command is a callback from the
 * caller, who also sets `busy` to disable the buttons meanwhile.
 */
import { StyleSheet, View } from 'react-native';
import type { SponsorOffer } from '@/core/records/sponsoring';
import { KorvelText } from '@/design/KorvelText';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { radius, spacing } from '@/design/tokens';
import { formatCount } from '@/i18n/format';
import { PressableSpring } from '@/motion/PressableSpring';
import { getOfferTypeLabel } from '@/services/sponsors/sponsorVocabulary';
import { SponsorAction } from '../components/SponsorAction';
import { SponsorCard, SponsorPill } from '../components/SponsorCard';

interface Props {
  offer: SponsorOffer;
  /** The signed-in sponsor's own, which they may pause, correct and duplicate. */
  owned: boolean;
  /**
   * Without it the body has no button role and is disabled, so it reads as plain content.
   */
  onPress?: () => void;
  /**
   * This and the next two each bring their own button, and only for an owned offer. With none of
   * them the row of actions and its border are left out.
   */
  onToggleActive?: () => void;
  onEdit?: () => void;
  onDuplicate?: () => void;
  /** While a command runs. */
  busy?: boolean;
}

/** One offer in a list, with what it has achieved. */
export function SponsorOfferCard({ offer, owned, onPress, onToggleActive, onEdit, onDuplicate, busy }: Props) {
  const { active, target_categories } = offer;
  // The actions stay outside the pressable body, so that pausing or editing doesn't open the offer
  // as well. A paused offer is faded, and its pill says so in place of the offer's type.
  return (
    <SponsorCard style={!active && styles.paused}>
      <PressableSpring
        accessibilityRole={onPress && 'button'}
        disabled={!onPress}
        onPress={() => onPress?.()}
        style={styles.body}
      >
        <View style={styles.head}>
          <KorvelText variant="section" style={styles.company}>
            {offer.company_name}
          </KorvelText>
          <SponsorPill label={active ? getOfferTypeLabel(offer.offer_type) : 'En pause'} muted={!active} />
        </View>
        <KorvelText numberOfLines={2} style={styles.text}>
          {offer.description}
        </KorvelText>
        <KorvelText variant="caption" style={styles.value}>{`${offer.value} · ${offer.city}`}</KorvelText>
        {target_categories.length > 0 && (
          <KorvelText variant="caption" style={styles.text}>
            {target_categories.join(' · ')}
          </KorvelText>
        )}
        <Counters offer={offer} />
      </PressableSpring>
      {owned && (onToggleActive || onEdit || onDuplicate) && (
        <View style={styles.actions}>
          {onToggleActive && (
            <SponsorAction
              icon={active ? 'close' : 'add'}
              label={active ? 'Mettre en pause' : 'Réactiver'}
              disabled={busy}
              onPress={onToggleActive}
            />
          )}
          {onEdit && <SponsorAction icon="settings" label="Modifier" disabled={busy} onPress={onEdit} />}
          {onDuplicate && <SponsorAction icon="document" label="Dupliquer" disabled={busy} onPress={onDuplicate} />}
        </View>
      )}
    </SponsorCard>
  );
}

function Counters({ offer: { views_count, clicks_count, leads_count } }: Pick<Props, 'offer'>) {
  // Null rather than an empty row, because the `gap` of the body would still set space aside for
  // an empty view.
  if (views_count === undefined && leads_count === undefined) return null;
  // The test is against undefined, so a count of 0 is shown and only an unknown one is left out. A
  // plain `count &&` would yield the number 0 outside a text, which React Native can't render.
  const counter = (count: number | undefined, unit: string, ink: string) =>
    count !== undefined && (
      <KorvelText variant="caption" style={{ color: ink }}>
        {formatCount(count, unit)}
      </KorvelText>
    );
  return (
    <View style={styles.counters}>
      {counter(views_count, 'vue', SPONSOR_THEME.textSecondary)}
      {counter(clicks_count, 'clic', SPONSOR_THEME.textSecondary)}
      {counter(leads_count, 'contact', SPONSOR_THEME.success)}
    </View>
  );
}

/**
 * In `body` the negative margin cancels the padding of the same size: the texts stay in line with
 * the rest of the card while the pressable area reaches `spacing.sm` further on each side. Change
 * the two together.
 */
const styles = StyleSheet.create({
  paused: { opacity: 0.72 },
  // The light of a pointer and the focus ring keep clear of the texts.
  body: { gap: spacing.sm, margin: -spacing.sm, padding: spacing.sm, borderRadius: radius.md },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  company: { flex: 1, color: SPONSOR_THEME.text },
  text: { color: SPONSOR_THEME.textSecondary },
  value: { color: SPONSOR_THEME.text },
  counters: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.md },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spacing.sm,
    paddingTop: spacing.sm,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: SPONSOR_THEME.borderSubtle,
  },
});

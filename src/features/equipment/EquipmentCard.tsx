/*
 * Draws one listing with the actions its viewer has on it. The texts come from the listing, while
 * the market object says who may act and whether an action is running, and carries out the taps.
 * The card keeps no state of its own, so a new status shows once the market has reloaded its
 * listings.
 */
import { StyleSheet, View } from 'react-native';
import type { EquipmentListing } from '@/core/records/equipmentListing';
import { ClubButton } from '@/kits/club/components/ClubButton';
import { ClubStatusPill } from '@/kits/club/components/ClubStatusPill';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace, clubSurfaceSoft } from '@/kits/club/look/clubDesignSystem';
import { clubStyles } from '@/kits/club/look/clubStyles';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import { listingLineOf } from './equipmentRules';
import type { EquipmentMarket } from './useEquipmentMarket';

export function EquipmentCard({ listing, market }: { listing: EquipmentListing; market: EquipmentMarket }) {
  const isOwn = market.isOwn(listing);
  // Independent of isOwn: a club account that wrote the draft itself gets this button beside those
  // for closing and withdrawing.
  const mayValidate = market.mayValidate(listing);
  // Asked by listing, so a running action holds the buttons that change this one and leaves the
  // other cards usable.
  const disabled = market.isBusy(listing);
  return (
    <View role="group" aria-label={listing.title} style={stylesOf(useClubTokens()).card}>
      <View style={styles.head}>
        <ClubText variant="h3" style={styles.title}>
          {listing.title}
        </ClubText>
        {listing.status === 'draft' && <ClubStatusPill label="À valider" tone="warn" />}
      </View>
      <ClubText variant="caption" muted>
        {listingLineOf(listing)}
      </ClubText>
      <ClubText numberOfLines={2}>{listing.description}</ClubText>
      <View style={styles.actions}>
        {mayValidate && (
          <ClubButton label="Valider club" disabled={disabled} onPress={() => market.validate(listing)} />
        )}
        {isOwn ? (
          <>
            <ClubButton
              variant="secondary"
              label={listing.kind === 'give' ? 'Marquer donné' : 'Marquer vendu'}
              disabled={disabled}
              onPress={() => market.close(listing)}
            />
            <ClubButton variant="ghost" label="Retirer" disabled={disabled} onPress={() => market.remove(listing)} />
          </>
        ) : (
          <ClubButton variant="secondary" label="Contacter" onPress={() => market.contact(listing)} />
        )}
        <ClubButton variant="ghost" label="Signaler" disabled={disabled} onPress={() => market.report(listing)} />
      </View>
    </View>
  );
}

/**
 * The part that depends on the theme, looked up with the current tokens on each render. The shared
 * surface is spread first, so the gap and padding given here win over any it brings.
 */
const stylesOf = clubStyles(tokens => ({
  card: { ...clubSurfaceSoft(tokens), gap: clubSpace.sm, padding: clubSpace.lg },
}));

/**
 * The title takes the space left over, which keeps the status pill whole at the end of the line.
 * The actions wrap, since a draft seen by the club account that wrote it has four buttons.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: clubSpace.sm },
  title: { flex: 1 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: clubSpace.xs },
});

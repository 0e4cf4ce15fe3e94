/*
 * Lists the orders it is given with short number, date, state and total, and shows a failed read
 * with a way to retry. It fetches nothing itself.
 */
import { StyleSheet, View } from 'react-native';
import type { ShopOrder } from '@/core/records/shopOrder';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { formatDate } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { formatShopPrice } from '../catalog/products';

interface Props {
  orders: readonly ShopOrder[];
  /**
   * Any truthy value counts as a failed read and keeps the block visible, even without orders.
   */
  error: unknown;
  onRetry: () => void;
}

/** The buyer's newest orders. Who has none sees nothing. */
export function ShopOrders({ orders, error, onRetry }: Props) {
  const { t } = useTranslation();
  // Built during render because the texts depend on the locale. A status other than these two
  // falls back to "En attente de paiement", so a new status needs an entry here to get its own
  // text.
  const labels = new Map([
    ['paid', t('shop.order.paid')],
    ['cancelled', t('shop.order.cancelled')],
  ]);
  // An error with an empty list must pass this check, or the banner and its retry would never be
  // seen.
  if (orders.length === 0 && !error) return null;
  return (
    <View style={styles.block}>
      <KorvelText variant="section">Mes commandes</KorvelText>
      <ReadFailedBanner error={error} onRetry={onRetry} />
      {orders.map(({ id, created_at, status, total_eur }) => (
        <KorvelSurface key={id} variant="module" style={styles.order}>
          <View style={styles.texts}>
            <KorvelText variant="caption">{`Commande ${id.slice(0, 8)}`}</KorvelText>
            <KorvelText variant="caption" muted>
              {[created_at && formatDate(created_at, 'long'), labels.get(status) ?? 'En attente de paiement']
                .filter(Boolean)
                .join(' · ')}
            </KorvelText>
          </View>
          <KorvelText variant="section">{formatShopPrice(total_eur)}</KorvelText>
        </KorvelSurface>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.sm, marginTop: spacing.md },
  order: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
  texts: { flex: 1, minWidth: 0 },
});

/*
 * Draws one ledger entry as a pressable row: an icon, its label and details, and its amount with
 * an optional status. The texts arrive ready to show in the model, so the row decides only colours
 * and layout. What a press does is up to the parent.
 */
import { View } from 'react-native';
import { ClubIconWell } from '../components/ClubIconWell';
import { ClubPressable } from '../components/ClubPressable';
import { ClubStatusPill } from '../components/ClubStatusPill';
import { ClubText } from '../components/ClubText';
import { clubSpace, clubSurfaceElevated } from '../look/clubDesignSystem';
import { clubStyles } from '../look/clubStyles';
import { useClubTokens } from '../look/useClubTheme';
import type { ClubFinanceLedgerRowModel } from './financeDisplay';

interface Props {
  model: ClubFinanceLedgerRowModel;
  onPress: () => void;
}

export function ClubFinanceLedgerRow({ model, onPress }: Props) {
  const tokens = useClubTokens();
  const styles = stylesOf(tokens);
  const { label, meta, amountLabel, statusLabel, isExpense } = model;
  // Only an expense is red. Dues and other income share the green, and the same flag picks the
  // icon and its fill, so the three agree.
  const color = isExpense ? tokens.danger : tokens.success;
  return (
    <ClubPressable onPress={onPress} style={styles.row}>
      <ClubIconWell
        icon={isExpense ? 'bag' : 'checkmark-circle'}
        size="medium"
        color={color}
        fill={isExpense ? tokens.dangerSoft : tokens.successSoft}
      />
      <View style={styles.texts}>
        <ClubText numberOfLines={2} style={styles.label}>
          {label}
        </ClubText>
        <ClubText variant="caption" muted numberOfLines={2}>
          {meta}
        </ClubText>
      </View>
      <View style={styles.end}>
        <ClubText style={[styles.amount, { color }]}>{amountLabel}</ClubText>
        {statusLabel && <ClubStatusPill tone="ok" label={statusLabel} />}
      </View>
    </ClubPressable>
  );
}

/**
 * The surface is spread first, so the row's own values win over it. `texts` gives way to the
 * amount, and digits of equal width let the amounts line up from row to row.
 */
const stylesOf = clubStyles(tokens => ({
  row: {
    ...clubSurfaceElevated(tokens),
    flexDirection: 'row',
    alignItems: 'center',
    gap: clubSpace.md,
    padding: clubSpace.md,
  },
  texts: { flex: 1, gap: clubSpace.xxs },
  label: { fontWeight: '600' },
  end: { alignItems: 'flex-end', gap: clubSpace.xs },
  amount: { fontWeight: '800', fontVariant: ['tabular-nums'] },
}));

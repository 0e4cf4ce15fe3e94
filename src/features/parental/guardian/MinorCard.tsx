/*
 * Shows a guardian one minor's day and lets them act on it at once. Everything displayed is
 * derived from the minor's record, and the card holds no copy of it: the switch, the unlock answer
 * and the removal of a co-guardian each go through a command or hook, and their result shows when
 * a new record comes in as a prop. The larger settings aren't edited here, the three buttons only
 * tell the parent which view to open.
 */
import { StyleSheet, View } from 'react-native';
import { listOf, toText } from '@/core/records/read';
import { useCommand } from '@/core/useCommand';
import { Icon } from '@/design/Icon';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { LabelledSwitch } from '@/design/SwitchRow';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { LinkedMinor } from '@/services/guardians/linkedMinors';
import { parentalGuardianService } from '@/services/guardians/parentalGuardianService';
import {
  isScreenTimeActiveDay,
  resolveDailyLimitMinutes,
  resolveEffectiveLimitMinutes,
  settingsOfToday,
} from '@/services/screenTime';
import { useCoGuardian } from '../useCoGuardian';
import { useUnlockAnswer } from '../useUnlockAnswer';

/**
 * These names are also the keys by which the portal picks the detail screen, so a new view needs a
 * screen there too.
 */
export type MinorView = 'time' | 'report' | 'contacts';

interface Props {
  minor: LinkedMinor;
  email: string;
  onOpen: (view: MinorView) => void;
}

/**
 * Takes no room unless a request is waiting. The test is for undefined and not for a falsy value,
 * so a request of 0 minutes would still be shown.
 */
function UnlockRequest({ minor, email }: Omit<Props, 'onOpen'>) {
  const { minutes, approve, deny, busyWith } = useUnlockAnswer(minor, email);
  if (minutes === undefined) return null;
  // Shared by both buttons, so that neither can be pressed while an answer is on its way. Only the
  // pressed one spins: with busyWith at 'approve', both are disabled and "Accorder" shows the
  // loading state. The const assertion keeps 'sm' a literal type, which the size prop can accept
  // after the spread.
  const button = { size: 'sm', disabled: busyWith !== undefined, style: styles.button } as const;
  return (
    <View style={styles.request}>
      <KorvelText style={styles.strong}>{`Demande +${minutes} min`}</KorvelText>
      <View style={styles.buttons}>
        <KorvelButton {...button} label="Accorder" loading={busyWith === 'approve'} onPress={approve} />
        <KorvelButton {...button} label="Refuser" variant="ghost" loading={busyWith === 'deny'} onPress={deny} />
      </View>
    </View>
  );
}

/**
 * The address and the right to remove it are separate: without a removal from the hook, the
 * guardian still sees who the co-guardian is, but gets no button.
 */
function CoGuardian({ minor, email }: Omit<Props, 'onOpen'>) {
  const { address, removal, isBusy } = useCoGuardian(minor, email);
  if (!address) return null;
  return (
    <View style={styles.request}>
      <KorvelText variant="caption" muted>{`Co-tuteur : ${address}`}</KorvelText>
      {removal && (
        <KorvelButton size="sm" variant="ghost" label={removal.label} loading={isBusy} onPress={removal.remove} />
      )}
    </View>
  );
}

/** One supervised minor: today's time, what waits for the guardian, and the ways into the details. */
export function MinorCard({ minor, email, onOpen }: Props) {
  const { t } = useTranslation();
  const { warningText } = useThemeColors();
  const { run, isBusy } = useCommand();
  const { uid, display_name: name, settings, minutesUsedToday, alerts } = minor;

  // Sends the one changed field and leaves the other limits out of the update. The switch shows
  // the value from the record and not the tap, so a failed update leaves it where it was.
  const switchLimit = (screen_time_enabled: boolean) =>
    run('Modification impossible.', () =>
      parentalGuardianService.updateChildScreenTime(uid, email, { screen_time_enabled }),
    );

  // The journal is read entry by entry through listOf, and id and label both go through toText, as
  // the id serves as a React key and the label is put into a sentence.
  const journal = listOf(settings.activity_journal, entry => ({ id: toText(entry.id), label: toText(entry.label) }));
  // Both a missing list and an empty one end as "…", since joining no days gives an empty string,
  // which is falsy. ['Lun', 'Mar'] gives "Lun, Mar".
  const days = settings.active_days?.join(', ') || '…';
  // Two limits appear here and may differ: the line under the name sets today's minutes against
  // the effective limit, while the "Limite" line gives the daily one. Whether today counts at all
  // is asked of today's settings, not of the stored ones. Alerts use their own text as key, so the
  // lines of one minor have to be distinct.
  return (
    <KorvelSurface variant="module" role="group" aria-label={name} style={styles.card}>
      <View style={styles.head}>
        <View style={styles.texts}>
          <KorvelText variant="section" accessibilityRole="header">
            {name}
          </KorvelText>
          <KorvelText variant="caption" muted>
            {isScreenTimeActiveDay(settingsOfToday(settings).active_days)
              ? `${minutesUsedToday} / ${resolveEffectiveLimitMinutes(settings)} min aujourd’hui`
              : t('guardian.offDay')}
          </KorvelText>
        </View>
        <LabelledSwitch
          label={`Temps d’écran de ${name}`}
          value={settings.screen_time_enabled === true}
          disabled={isBusy}
          onChange={switchLimit}
        />
      </View>
      {alerts.map(line => (
        <View key={line} style={styles.alert}>
          <Icon name="alert-circle" size={16} color={warningText} />
          <KorvelText variant="caption" style={[styles.texts, { color: warningText }]}>
            {line}
          </KorvelText>
        </View>
      ))}
      <UnlockRequest minor={minor} email={email} />
      <View>
        <KorvelText variant="caption" muted>
          {`Limite : ${resolveDailyLimitMinutes(settings)} min · Jours : ${days}`}
        </KorvelText>
        {journal.slice(0, 3).map(({ id, label }) => (
          <KorvelText key={id} variant="caption" muted>
            {`· ${label}`}
          </KorvelText>
        ))}
      </View>
      <View style={styles.buttons}>
        <KorvelButton
          size="sm"
          variant="secondary"
          label="Limites"
          onPress={() => onOpen('time')}
          style={styles.button}
        />
        <KorvelButton
          size="sm"
          variant="secondary"
          label="Activité"
          onPress={() => onOpen('report')}
          style={styles.button}
        />
        <KorvelButton
          size="sm"
          variant="secondary"
          label="Contacts"
          onPress={() => onOpen('contacts')}
          style={styles.button}
        />
      </View>
      <CoGuardian minor={minor} email={email} />
    </KorvelSurface>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md, padding: spacing.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
  alert: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  request: { gap: spacing.sm },
  strong: { fontWeight: '700' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  button: { flexGrow: 1, paddingHorizontal: spacing.sm },
});

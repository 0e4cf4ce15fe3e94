/*
 * Lets a guardian link minors to their email and follow each one. The email feeds a live source,
 * and its list of minors goes to the hero, to one card per minor and to the detail hook, so all of
 * them render from the same records. A card reports which view was asked for, the detail hook
 * keeps that choice as state and turns it into a screen, and the stack shows it until back clears
 * the state. The code card has no hand in the list: a newly linked child appears once the source
 * delivers it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useGuardianEmail } from '@/core/session/useGuardianEmail';
import { loadError, loadedValue } from '@/core/useLatest';
import { useLive } from '@/core/useLive';
import { Field } from '@/design/field/Field';
import { Icon } from '@/design/Icon';
import { IconPlate } from '@/design/IconPlate';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { PageScroll } from '@/design/page/PageScroll';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { SkeletonList } from '@/design/SkeletonList';
import { spacing } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { formatCount } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { followLinkedChildren } from '@/services/guardians/linkedChildren';
import type { LinkedMinor } from '@/services/guardians/linkedMinors';
import { ParentalActivityReportScreen } from '../ParentalActivityReportScreen';
import { ParentalTimeLimitScreen } from '../ParentalTimeLimitScreen';
import { useFamilyCode } from '../useFamilyCode';
import { useGuardianNotices } from '../useGuardianNotices';
import { useSaveLimit } from '../useSaveLimit';
import { useSharedNumber } from '../useSharedNumber';
import { MinorCard, type MinorView } from './MinorCard';
import { MinorContactsScreen } from './MinorContactsScreen';

/**
 * Both figures cover the whole family, not one child. The row of convocations depends on the
 * unread list alone, so it goes away when the hook reports nothing unread, while the alert line
 * follows the records of the minors.
 */
function Hero({ email, minors }: { email: string; minors: readonly LinkedMinor[] }) {
  const ink = useAccentInk();
  const { unread, markRead, isMarking } = useGuardianNotices(email, minors);
  // Counts alert lines, not children: two minors with 2 and 1 alerts give 3. At 0 the line is left
  // out.
  const alertCount = minors.flatMap(({ alerts }) => alerts).length;
  return (
    <KorvelSurface variant="accent" style={styles.card}>
      <View style={styles.row}>
        <IconPlate name="shield" />
        <View style={styles.texts}>
          <KorvelText variant="section" accessibilityRole="header">
            Famille Korvel
          </KorvelText>
          {alertCount > 0 && <KorvelText accent>{formatCount(alertCount, 'alerte')}</KorvelText>}
        </View>
      </View>
      <KorvelText>
        Gérez le temps d’écran, validez les contacts et répondez aux demandes de déblocage de vos enfants.
      </KorvelText>
      {email !== '' && (
        <KorvelText variant="caption" muted>
          {`Compte tuteur : ${email}`}
        </KorvelText>
      )}
      {unread.length > 0 && (
        <View style={styles.row}>
          <Icon name="calendar" size={18} color={ink} />
          <KorvelText variant="caption" style={styles.texts}>
            {`${formatCount(unread.length, 'nouvelle(s) convocation(s)')} pour vos enfants`}
          </KorvelText>
          <KorvelButton size="sm" variant="ghost" label="Marquer vu" loading={isMarking} onPress={markRead} />
        </View>
      )}
    </KorvelSurface>
  );
}

/**
 * Needs no minor in the list, since linking takes only the email and the code. The hook owns the
 * typed code and the linking call, and the button and the keyboard's submit key run the same
 * function. The button is disabled during a link, and while the guardian's email is empty.
 */
function CodeCard({ email }: { email: string }) {
  const { t } = useTranslation();
  // The callback turns the child's name into a pair that is read by position: the title first,
  // then the body.
  const { code, setCode, link, isLinking } = useFamilyCode(email, name => [
    t('guardian.linked'),
    t('guardian.linkedBody', { name }),
  ]);
  return (
    <KorvelSurface variant="module" style={styles.card}>
      <View>
        <KorvelText variant="section" accessibilityRole="header">
          Lier un compte avec un code
        </KorvelText>
        <KorvelText variant="caption" muted>
          Demandez le code à 6 chiffres affiché sur le téléphone de l’enfant.
        </KorvelText>
      </View>
      <Field
        label="Code à 6 chiffres"
        kind="count"
        maxLength={6}
        placeholder="123456"
        value={code}
        onChangeText={setCode}
        onSubmitEditing={link}
      />
      <KorvelButton
        label={isLinking ? 'Liaison…' : 'Valider le code'}
        disabled={isLinking || email === ''}
        onPress={link}
      />
    </KorvelSurface>
  );
}

/**
 * Keeps which minor and which view are open, and gives the matching screen, or undefined when the
 * list alone should show.
 */
function useDetail(minors: readonly LinkedMinor[], email: string) {
  // Minor and view sit in one state value, so there can't be a view without a minor, and one call
  // closes both.
  const [opened, open] = useState<{ minor: LinkedMinor; view: MinorView }>();
  // Has to run before the early return below, because React needs the same hooks in the same order
  // on each render. With nothing open the uid is simply undefined.
  const saveLimit = useSaveLimit(opened?.minor.uid, email);
  const back = () => open(undefined);
  // The newest record, so that a change made in the detail shows there.
  const minor = minors.find(({ uid }) => uid === opened?.minor.uid) ?? opened?.minor;
  // If the opened minor drops out of the list, the record taken at opening still serves, so the
  // detail doesn't vanish under the guardian. Only a closed detail ends here.
  if (!minor || !opened) return { open, back, screen: undefined };
  const { uid, display_name, settings } = minor;
  // Builds three elements on each render, but React mounts just the one that is returned. The keys
  // must match MinorView, as the lookup below relies on it.
  const screens = {
    time: (
      <ParentalTimeLimitScreen
        minutes={settings.daily_limit_minutes}
        activeDays={settings.active_days}
        onSave={saveLimit}
        onBack={back}
      />
    ),
    report: <ParentalActivityReportScreen childUid={uid} childName={display_name} onBack={back} />,
    contacts: <MinorContactsScreen minor={minor} email={email} onBack={back} />,
  };
  return { open, back, screen: screens[opened.view] };
}

interface Props {
  onBack?: () => void;
  /** Inside a tab, which has its own header. */
  embedded?: boolean;
}

/** From which an adult of any role follows the minors whose guardian they are. */
export function GuardianPortalScreen({ onBack, embedded = false }: Props) {
  const { t } = useTranslation();
  const email = useGuardianEmail();
  const source = useLive(followLinkedChildren, email);
  // Before the first load there is no value, hence the empty list. A loaded value can also carry a
  // failure of its own beside the children, so the banner takes that one first and the source's
  // load error otherwise.
  const { children: minors = [], failure } = loadedValue(source) ?? {};
  useSharedNumber(minors, email);
  const detail = useDetail(minors, email);

  // The banner doesn't replace the cards: minors that did load stay usable below it. The text for
  // an empty list waits for the 'ready' status, or it would tell a guardian that nobody is linked
  // while the list is still loading.
  const content = (
    <>
      <Hero email={email} minors={minors} />
      <CodeCard email={email} />
      <ReadFailedBanner error={failure ?? loadError(source)} onRetry={source.reload} />
      {source.status === 'loading' && <SkeletonList count={2} variant="card" />}
      {minors.map(minor => (
        <MinorCard key={minor.uid} minor={minor} email={email} onOpen={view => detail.open({ minor, view })} />
      ))}
      {source.status === 'ready' && minors.length === 0 && (
        <KorvelSurface variant="module" style={styles.card}>
          <KorvelText variant="section">{t('guardian.noLinked')}</KorvelText>
          <KorvelText muted>
            Utilisez l’email enregistré comme tuteur ou un code famille pour lier un compte mineur.
          </KorvelText>
        </KorvelSurface>
      )}
    </>
  );
  // The stack wraps both layouts, so a detail opens the same way inside a tab and on a page of its
  // own.
  return (
    <ScreenStack pushed={detail.screen} onBack={detail.back}>
      {embedded ? (
        <PageScroll contentContainerStyle={styles.list}>{content}</PageScroll>
      ) : (
        <Page title="Espace tuteur" onBack={onBack} contentStyle={styles.list}>
          {content}
        </Page>
      )}
    </ScreenStack>
  );
}

const styles = StyleSheet.create({
  list: { gap: spacing.lg },
  card: { gap: spacing.md, padding: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
});

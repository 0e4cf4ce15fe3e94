/*
 * Lists the goals that the sponsor has supported, then the first few prospects, as cards of one
 * common shape. The dashboard hook supplies the goals, contributions and prospects;
 * `sponsorPartners` joins the first two into partners, and both kinds become rows of a single
 * `SponsorList`. A partner's button navigates in the shell, while a prospect's runs a command that
 * opens a conversation. The shell is optional, and the buttons for funding a goal and for seeing
 * all prospects appear only with it.
 */
import { StyleSheet, View } from 'react-native';
import { showDone } from '@/core/passingNotice';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useCommand } from '@/core/useCommand';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { spacing } from '@/design/tokens';
import { formatEuros } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { SponsorProspect } from '@/services/sponsors/prospectScoring';
import { SponsorCaption, SponsorCard, SponsorPill } from '../components/SponsorCard';
import { SponsorList } from '../components/SponsorList';
import { sponsorCompanyName } from '../data/SponsorDataProvider';
import { useSponsorDashboard } from '../data/useSponsorDashboard';
import { useSponsorShellOptional } from '../shell/SponsorShellProvider';
import { type SponsorRoute, sponsorTabRoute } from '../shell/sponsorRoutes';
import { openSponsorProspectChat } from './openSponsorProspectChat';
import { type SponsorPartner, sponsorPartners } from './sponsorPartners';

interface Props {
  /** Inside the sponsor's shell, whose top bar has the title. */
  shellMode?: boolean;
  /** Opens the conversation in the shell's messages. */
  onOpenChat?: (prospect: SponsorProspect) => unknown;
}

/**
 * A row holds either a partner or a prospect, and `'partner' in row` tells them apart. The id is
 * lifted to the top, from the goal or from the prospect, so that `keyOf` needn't know which kind
 * it has.
 */
type Row = { id: string } & ({ partner: SponsorPartner } | { prospect: SponsorProspect });

/**
 * Also the threshold of the footer: with 5 prospects all are shown and there is no button, with 6
 * the last is held back and the button for the whole list appears.
 */
const PROSPECTS_SHOWN = 5;
const GOALS = sponsorTabRoute('clubs');

const keyOf = ({ id }: Row) => id;

/** The clubs that a sponsor supports, and those to approach next. */
export function SponsorContactsScreen({ shellMode = true, onOpenChat }: Props) {
  const { t } = useTranslation();
  const profile = useSessionProfile();
  const shell = useSponsorShellOptional();
  // What remains in `source` after the three lists are taken out goes to `SponsorList` as the
  // state of the loading, and its `loading` also decides on the empty text of the prospects.
  const { goals, contributions, prospects, ...source } = useSponsorDashboard(profile?.uid, sponsorCompanyName(profile));
  const { run, isRowBusy } = useCommand();
  // Builds a press handler instead of navigating at once, which is why it is passed as
  // `onAction={go(GOALS)}` without an arrow. Without a shell the handler does nothing.
  const go = (route: SponsorRoute) => () => shell?.navigate(route);

  // The command is registered under the prospect's id, the same id that `renderRow` asks
  // `isRowBusy` about. The two must stay equal for the card's button to show its progress.
  const contact = (prospect: SponsorProspect) =>
    run({ row: prospect.id }, async () => {
      // The caller's `onOpenChat` takes precedence and is awaited, so that the command lasts as
      // long as the opening does. Otherwise the conversation is opened from here and a notice says
      // so, as this page has no place to show it. That second way needs a profile.
      if (onOpenChat) await onOpenChat(prospect);
      else if (profile)
        await openSponsorProspectChat(profile, prospect, () => showDone(t('sponsor.contacts.chatOpened')));
    });

  const renderRow = (row: Row) => {
    if ('partner' in row) {
      const { goal, funded } = row.partner;
      // These keys are handed to the translation by name, so renaming one means changing the
      // translated texts as well. `funded` is what this sponsor gave, whereas the other two
      // amounts come from the goal itself.
      const amounts = {
        funded: formatEuros(funded),
        raised: formatEuros(goal.raised_amount_eur),
        target: formatEuros(goal.target_amount_eur),
      };
      return (
        <ContactCard
          name={goal.title}
          status={t('sponsor.contacts.statusPartner')}
          lines={[t('sponsor.contacts.fundedMeta', amounts)]}
          action={t('sponsor.contacts.viewCampaignCta')}
          onAction={go(GOALS)}
        />
      );
    }
    const { name, city, category, reason, match_score } = row.prospect;
    return (
      <ContactCard
        name={name}
        status={t('sponsor.contacts.statusProspect')}
        lines={[`${city} · ${category}`, reason, t('sponsor.contacts.matchScore', { n: match_score })]}
        action={t('sponsor.contacts.activateCta')}
        isBusy={isRowBusy(row.id)}
        onAction={() => contact(row.prospect)}
      />
    );
  };

  return (
    <SponsorList<Row>
      shellMode={shellMode}
      source={source}
      keyOf={keyOf}
      renderRow={renderRow}
      header={<KorvelText muted>{t('sponsor.contacts.subtitle')}</KorvelText>}
      sections={[
        {
          key: 'partners',
          heading: <SponsorCaption>{t('sponsor.contacts.partnersSection')}</SponsorCaption>,
          rows: sponsorPartners(goals, contributions).map(partner => ({ id: partner.goal.id, partner })),
          empty: (
            <SponsorCard>
              <KorvelText variant="section">{t('sponsor.contacts.emptyPartners')}</KorvelText>
              <KorvelText muted>{t('sponsor.contacts.emptyPartnersHint')}</KorvelText>
              {shell && <KorvelButton size="sm" label={t('sponsor.contacts.fundCta')} onPress={go(GOALS)} />}
            </SponsorCard>
          ),
        },
        {
          key: 'prospects',
          heading: (
            <View style={styles.apart}>
              <SponsorCaption>{t('sponsor.contacts.activateSection')}</SponsorCaption>
            </View>
          ),
          rows: prospects.slice(0, PROSPECTS_SHOWN).map(prospect => ({ id: prospect.id, prospect })),
          // One spinner is enough.
          empty: source.loading ? undefined : (
            <KorvelText muted style={styles.empty}>
              {t('sponsor.contacts.empty')}
            </KorvelText>
          ),
        },
      ]}
      footer={
        shell &&
        prospects.length > PROSPECTS_SHOWN && (
          <KorvelButton
            variant="ghost"
            label={t('sponsor.contacts.seeAllProspects')}
            onPress={go(sponsorTabRoute('reseau', 'prospects'))}
          />
        )
      }
    />
  );
}

interface ContactCardProps {
  name: string;
  status: string;
  /**
   * Each line also serves as its React key, so the lines of one card must differ from each other.
   */
  lines: string[];
  action: string;
  /**
   * Left out for partners, whose button only navigates and has nothing to wait for.
   */
  isBusy?: boolean;
  onAction: () => void;
}

/**
 * Many cards carry the same action, so the accessible label adds the name: a screen reader then
 * tells one button from the next.
 */
const ContactCard = ({ name, status, lines, action, isBusy, onAction }: ContactCardProps) => (
  <SponsorCard>
    <View style={styles.head}>
      <KorvelText variant="section" style={styles.name}>
        {name}
      </KorvelText>
      <SponsorPill label={status} />
    </View>
    {lines.map(line => (
      <KorvelText key={line} variant="caption" style={styles.line}>
        {line}
      </KorvelText>
    ))}
    <KorvelButton
      size="sm"
      variant="ghost"
      label={action}
      accessibilityLabel={`${action}, ${name}`}
      loading={isBusy}
      onPress={onAction}
      style={styles.action}
    />
  </SponsorCard>
);

const styles = StyleSheet.create({
  apart: { marginTop: spacing.lg },
  empty: { textAlign: 'center' },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flex: 1 },
  line: { color: SPONSOR_THEME.textSecondary },
  action: { alignSelf: 'flex-start', marginTop: spacing.xs },
});

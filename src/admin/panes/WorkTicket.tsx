/*
 * Renders one entry of the work queue with its priority, its texts and the buttons that decide it.
 * workChoice describes each decision and supplies both the button's label and the wording of the
 * question, and the executing call is handed to ask as a callback rather than run on press. For
 * reels and reports the video concerned is looked up in the admin data, and that result steers
 * which buttons appear, what the ticket says about the video and whether the question mentions
 * that it is still unseen.
 */
import { StyleSheet, View } from 'react-native';
import { formatDate } from '@/i18n/format';
import { openLink } from '@/platform/links';
import type { AdminNavigate } from '../data/adminNav';
import { judgedClip } from '../data/judgedClip';
import { useAdminCommand } from '../data/useAdminCommand';
import { useAdminData } from '../data/useAdminData';
import { executeAdminWorkApprove, executeAdminWorkReject, type WorkAction, workChoice } from '../data/workDecisions';
import type { AdminWorkItem } from '../data/workQueue';
import { AdminButton } from '../kit/AdminButton';
import { AdminText } from '../kit/AdminText';
import { ADMIN_TOKENS, adminSpace, adminSurfaceCard } from '../kit/adminTokens';
import { PriorityBadge } from './PriorityBadge';

interface Props {
  ticket: AdminWorkItem;
  /** Somebody came here for this one. */
  isFocused: boolean;
  /** The operator has watched its video. */
  wasSeen: boolean;
  onSeen: () => void;
  onNavigate: AdminNavigate;
}

export function WorkTicket({ ticket, isFocused, wasSeen, onSeen, onNavigate }: Props) {
  const data = useAdminData();
  const { ask, isBusy } = useAdminCommand();
  const { kind, priority, title, subtitle, entityId, createdAt } = ticket;
  const isVideo = kind === 'reel' || kind === 'report';
  // Undefined has two meanings: the ticket has no video, or it has one that judgedClip doesn't
  // find. Code that must tell them apart tests isVideo as well.
  const clip = isVideo ? judgedClip(ticket, data) : undefined;

  async function watch(): Promise<void> {
    // onSeen waits for a truthy result from openLink, so a link that didn't open leaves the ticket
    // counted as unwatched.
    if (clip && (await openLink(clip.address))) onSeen();
  }
  // Absent parts of the body are filtered out, so a ticket without a clip gets no blank line for
  // the author. The unseen entry is passed while there is a clip and wasSeen is false; a payment
  // ticket therefore never carries it.
  const decide = (action: WorkAction) => {
    const choice = workChoice(ticket, action);
    if (!choice) return;
    ask(
      {
        title: choice.question,
        body: [title, clip?.authorName, subtitle, choice.follows].filter(Boolean).join('\n'),
        destructive: choice.destructive,
        unseen: clip && !wasSeen ? { label: 'Voir la vidéo', open: watch } : undefined,
        done: choice.done,
        // The other reports of a video that is taken down are closed with it.
        settles: kind === 'report' ? undefined : ticket.id,
      },
      () => (action === 'approve' ? executeAdminWorkApprove(ticket) : executeAdminWorkReject(ticket)),
    );
  };
  // Returns null when workChoice offers nothing for the action. A report whose video is gone loses
  // its approve button, while reject still depends on workChoice alone.
  const button = (action: WorkAction) => {
    const choice = workChoice(ticket, action);
    // What is off line already can't be taken down or published.
    if (!choice || (isVideo && !clip && action === 'approve')) return null;
    // The destructive test comes first, so an approval that is destructive gets the danger look
    // and not the primary one.
    return (
      <AdminButton
        variant={choice.destructive ? 'danger' : action === 'approve' ? 'primary' : 'soft'}
        label={choice.label}
        disabled={isBusy}
        onPress={() => decide(action)}
      />
    );
  };

  return (
    <View role="group" aria-label={title} style={[styles.ticket, isFocused && styles.focused]}>
      <View style={styles.texts}>
        <View style={styles.head}>
          <PriorityBadge priority={priority} />
          {createdAt && (
            <AdminText variant="caption" muted>
              {formatDate(createdAt, 'dayTime')}
            </AdminText>
          )}
        </View>
        <AdminText variant="h3" style={styles.bold}>
          {title}
        </AdminText>
        <AdminText variant="caption" muted numberOfLines={2}>
          {subtitle}
        </AdminText>
        {isVideo && (
          <AdminText variant="caption" muted>
            {clip ? `Vidéo de ${clip.authorName}` : 'La vidéo n’est plus en ligne.'}
          </AdminText>
        )}
      </View>
      <View style={styles.buttons}>
        {clip && (
          <>
            <AdminButton variant="soft" label="Voir la vidéo" onPress={() => void watch()} />
            <AdminButton
              variant="ghost"
              label="Son auteur"
              onPress={() => onNavigate('utilisateurs', clip.authorUid)}
            />
          </>
        )}
        {kind === 'verification' && (
          <AdminButton label="Voir les justificatifs" onPress={() => onNavigate('utilisateurs', entityId)} />
        )}
        {button('approve')}
        {button('reject')}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ticket: {
    ...adminSurfaceCard(),
    boxShadow: 'none',
    elevation: 0,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: adminSpace.md,
    padding: adminSpace.md,
  },
  focused: { borderColor: ADMIN_TOKENS.accent },
  texts: { flexGrow: 1, flexBasis: 240, gap: 2, minWidth: 0 },
  head: { flexDirection: 'row', alignItems: 'center', gap: adminSpace.sm, marginBottom: adminSpace.xs },
  bold: { fontWeight: '700' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', flexShrink: 1, gap: adminSpace.sm },
});

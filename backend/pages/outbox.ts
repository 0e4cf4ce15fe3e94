import { escapeHtml, layout, type Page } from '../server/pages.ts';

const timeOf = (sentAt: string) => new Date(sentAt).toLocaleString('fr-FR', { dateStyle: 'long', timeStyle: 'short' });

/**
 * The mails of this backend. Their links reset passwords, so only this machine gets them, not the
 * network that `start:phone` opens up.
 */
export const outboxPage: Page = ({ backend, isFromThisMachine }) => {
  if (!isFromThisMachine) {
    const hint = `<p>Ouvrez http://localhost:${backend.port}/outbox sur la machine qui fait tourner le serveur.</p>`;
    return { status: 403, html: layout('E-mails envoyés', hint) };
  }
  const mails = backend.outbox.list().map(({ to, subject, text, link, sentAt }) => {
    const button = link && `\n\n<a class="button" href="${escapeHtml(link.url)}">${escapeHtml(link.label)}</a>`;
    return `<article><b>${escapeHtml(subject)}</b>
<small>À ${escapeHtml(to)}, le ${timeOf(sentAt)}</small>

${escapeHtml(text)}${button ?? ''}</article>`;
  });
  return { html: layout('E-mails envoyés', mails.join('\n') || '<p>Aucun e-mail pour l’instant.</p>') };
};

import type { Mail } from '../server/outbox.ts';
import { escapeHtml, layout, type Page } from '../server/pages.ts';
import { type Push, pushesOf } from './pushes.ts';

const timeOf = (sentAt: Date) => sentAt.toLocaleString('fr-FR', { dateStyle: 'long', timeStyle: 'short' });

const article = (title: string, about: string, text: string) => `<article><b>${escapeHtml(title)}</b>
<small>${escapeHtml(about)}</small>

${escapeHtml(text)}`;

function letter({ to, subject, text, link, sentAt }: Mail) {
  const date = new Date(sentAt);
  const button = link && `\n\n<a class="button" href="${escapeHtml(link.url)}">${escapeHtml(link.label)}</a>`;
  return { date, html: `${article(subject, `E-mail à ${to}, le ${timeOf(date)}`, text)}${button ?? ''}</article>` };
}

/** One for each text that somebody reads: the guardians' names their child. */
const notices = ({ sentAt, body, shown }: Push) =>
  shown.map(({ title, page, people }) => {
    const about = `Notification à ${people.join(' ; ')}, le ${timeOf(sentAt)}`;
    return {
      date: sentAt,
      html: `${article(title, about, body)}\n\n<small>Ouvre : ${escapeHtml(page)}</small></article>`,
    };
  });

/**
 * The mails and push notices of this backend, which delivers neither. Links in mails reset passwords, so only this
 * machine gets them, not the network that `start:phone` opens up.
 */
export const outboxPage: Page = ({ backend, isFromThisMachine }) => {
  const title = 'E-mails et notifications';
  if (!isFromThisMachine) {
    const hint = `<p>Ouvrez http://localhost:${backend.port}/outbox sur la machine qui fait tourner le serveur.</p>`;
    return { status: 403, html: layout(title, hint) };
  }
  const entries = [...backend.outbox.list().map(letter), ...pushesOf(backend).flatMap(notices)];
  const newestFirst = entries.sort((a, b) => b.date.getTime() - a.date.getTime());
  return { html: layout(title, newestFirst.map(({ html }) => html).join('\n') || '<p>Rien pour l’instant.</p>') };
};

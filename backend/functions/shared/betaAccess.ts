/*
 * Covers the way into the beta: finding a waiting-list entry for an administrator, mailing its
 * link, and showing the page behind that link. The token ties the last two together.
 */
import type { PlainRecord } from '../../server/documents/records.ts';
import type { FunctionContext } from '../../server/index.ts';
import { escapeHtml, layout, type Page } from '../../server/pages.ts';
import { Input } from './input.ts';
import { sendLetter } from './letter.ts';
import { administrator, missing } from './rights.ts';
import { text } from './stored.ts';

/** The waiting-list entry that an administrator asks about. */
export function betaEntry(data: unknown, context: FunctionContext): { path: string; entry: PlainRecord } {
  // Comes first, so that the entry is looked up only after this check.
  administrator(context);
  const path = `beta_waitlist/${new Input(data).id('entryId')}`;
  const entry = context.backend.records.get(path);
  if (!entry) throw missing('Cette demande n’existe plus.');
  return { path, entry };
}

/**
 * Stores nothing: the token must also be the entry's access_token, or betaPage won't find it.
 */
export const welcome = ({ backend, origin }: FunctionContext, entry: PlainRecord, token: string): void =>
  sendLetter(backend, {
    to: text(entry.email),
    name: text(entry.name),
    subject: 'Bienvenue dans la bêta Korvel',
    text: 'Votre accès est ouvert. Vos retours nous aident à préparer la suite.',
    link: { label: 'Ouvrir mon accès', url: `${origin}/beta/programme?token=${encodeURIComponent(token)}` },
  });

/** Where the welcome letter leads. */
export const betaPage: Page = ({ query, backend }) => {
  const token = query.get('token') ?? '';
  const [found] = backend.records.list('beta_waitlist', [['access_token', '==', token]], { limit: 1 });
  // Without a token the page is refused even if the lookup matched an entry.
  if (!token || !found) return { status: 404, html: layout('Accès introuvable', '<p>Ce lien n’est plus valable.</p>') };
  // The address goes into markup, where a < would otherwise open a tag.
  const email = escapeHtml(text(found.data.email));
  return {
    html: layout('Bienvenue dans la bêta', `<p>Ouvrez Korvel et créez votre compte avec l’adresse ${email}.</p>`),
  };
};

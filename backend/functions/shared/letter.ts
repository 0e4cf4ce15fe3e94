/*
 * Puts a greeting and a signature around a text and hands it to the outbox; without a name, «
 * Bonjour » stands alone.
 */
import type { Backend } from '../../server/index.ts';

interface Letter {
  to: string;
  /** How the reader is greeted. */
  name?: string;
  subject: string;
  text: string;
  link?: { label: string; url: string };
}

export const sendLetter = ({ outbox }: Backend, { to, name, subject, text, link }: Letter): void =>
  outbox.send({ to, subject, text: `Bonjour${name ? ` ${name}` : ''},\n\n${text}\n\nL’équipe Korvel`, link });

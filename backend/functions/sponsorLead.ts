/*
 * Turns a sponsor's sign-up into one mail to the team. The page first settles path and method,
 * then parses the body as JSON and reads the fields through Input. An unreadable body, or an error
 * thrown while the fields are read or the letter is sent, becomes a 400 whose JSON carries the
 * reason.
 */
import type { Page, PageAnswer } from '../server/pages.ts';
import { Input } from './shared/input.ts';
import { sendLetter } from './shared/letter.ts';

const TEAM = 'partenaires@korvel.test';
const MOST_CHOICES = 20;

const refused = (error: string): PageAnswer => ({ status: 400, json: { error } });

function read(body: string): Input | undefined {
  try {
    return new Input(JSON.parse(body));
  } catch {
    return undefined;
  }
}

/** Stands in for the product's web site, which passes a new sponsor's lead on to the team: here it is a mail in the outbox. */
export const siteApi: Page = ({ method, rest, body, backend }) => {
  if (rest !== 'sponsor/signup') return { status: 404 };
  if (method !== 'POST') return { status: 405 };
  const lead = read(body);
  if (!lead) return refused('Cette demande est illisible.');
  try {
    // Each row pairs a label with its value. The filter drops rows whose value is empty or
    // missing, so a lead without a phone number leaves no bare "Téléphone" line.
    const lines = [
      ['Secteur', lead.text('sector')],
      ['Contact', `${lead.text('contactName')}, ${lead.email('email')}`],
      ['Téléphone', lead.optionalText('phone')],
      ['Budget', lead.text('budget')],
      ['Objectifs', lead.texts('goals', MOST_CHOICES).join(', ')],
      ['Public', lead.texts('audience', MOST_CHOICES).join(', ')],
      ['Régions', lead.texts('regions', MOST_CHOICES).join(', ')],
      ['Sports', lead.texts('sports', MOST_CHOICES).join(', ')],
      ['Message', lead.optionalText('message')],
    ].filter(([, value]) => value);
    const text = lines.map(line => line.join(' : ')).join('\n');
    sendLetter(backend, { to: TEAM, subject: `Nouveau sponsor : ${lead.text('companyName')}`, text });
    return { json: {} };
  } catch (failure) {
    return refused(failure instanceof Error ? failure.message : 'Inscription sponsor impossible');
  }
};

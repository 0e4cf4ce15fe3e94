/** Mails that a hosted service would have sent. They are kept here, readable, instead of leaving the machine. */
import type { Journal } from './journal.ts';

export interface Mail {
  to: string;
  subject: string;
  text: string;
  /** What the reader is meant to open, with its French label. */
  link?: { label: string; url: string };
  sentAt: string;
}

export class Outbox {
  private readonly mails: Mail[];

  constructor(private readonly journal: Journal) {
    this.mails = journal.entries<Mail>('mail:');
  }

  send(mail: Omit<Mail, 'sentAt'>): void {
    const sent = { ...mail, sentAt: new Date().toISOString() };
    this.mails.push(sent);
    this.journal.put(`mail:${this.mails.length}`, sent);
  }

  /** The newest first. */
  list(): Mail[] {
    return [...this.mails].reverse();
  }

  clear(): void {
    this.mails.length = 0;
    this.journal.clear('mail:');
  }
}

import type { Page } from '../server/pages.ts';

/** What somebody of the demonstration community has sent to the operators. */
const PAPERS: Record<string, string> = {
  'accord-parental': `<h1>Accord parental</h1>
    <p>Je soussignée, Julie Delorme, autorise mon fils Tom à utiliser Korvel avec l’AS Valserre.</p>
    <p><em>Julie Delorme</em></p>`,
};

export const paperPage: Page = ({ rest }) => {
  const paper = PAPERS[rest];
  return paper ? { html: `<!doctype html><meta charset="utf-8"><title>Document</title>${paper}` } : { status: 404 };
};

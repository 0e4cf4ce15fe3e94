/** Opens all that an account reaches from its bars and its menu, and notes what is wrong there. */
import { readFileSync } from 'node:fs';
import type { Locator, Page } from 'playwright-core';

const named = (...kinds: string[]) => kinds.map(kind => `[data-testid^="${kind}-"]:visible`).join();
const BAR = named('main-tab', 'shell-tab', 'shell-row', 'admin-nav');
const MENU = named('menu-row');
const CHAPTERS = '[role=tab]:not([data-testid]):not([aria-hidden=true] *):visible';
/** Groups of a menu. */
const FOLDED = '[aria-expanded=false][aria-label$="déplier"]:visible';
/** They lie over the page with its bars. */
const WINDOWS = '[aria-modal=true]:visible';
/** A chapter that was left while it loaded goes on once it is shown again. */
const SPINNERS = '[role=progressbar]:not([aria-valuenow], [aria-hidden=true] *):visible';
const WAY_BACK = /^(Retour|Fermer|Annuler|Quitter|Se déconnecter|Utiliser un autre compte)/;

const PATIENCE_MS = 60_000;
const MOST_CHAPTERS = 20;
/** What covers a button does so for longer than it takes to open. */
const COVERED_MS = 5000;

const axe = readFileSync(require.resolve('axe-core/axe.min.js'), 'utf8');
const RULES = {
  // The name of a card says in short what its texts say at length.
  'label-content-name-mismatch': { enabled: false },
  // Browsers let the keyboard scroll a region that holds nothing else to focus.
  'scrollable-region-focusable': { enabled: false },
};

interface Violation {
  id: string;
  impact: string;
  nodes: { html: string; failureSummary: string }[];
}

/**
 * Runs in the page, so no `async`. Resolves once the page has stopped changing, or keeps on doing so. Only idle moments
 * count, because a busy machine also keeps a page still that has more to show.
 */
const waitForRest = () =>
  new Promise<void>(rest => {
    const start = performance.now();
    let idleMoments = 0;
    const observer = new MutationObserver(() => {
      idleMoments = 0;
    });
    observer.observe(document, { childList: true, subtree: true, characterData: true });
    const look = () => {
      idleMoments++;
      if (idleMoments > 4 || performance.now() - start > 3000) {
        observer.disconnect();
        rest();
      } else setTimeout(() => requestIdleCallback(look, { timeout: 1000 }), 50);
    };
    requestIdleCallback(look, { timeout: 1000 });
  });

const idsOf = (items: Locator) =>
  items.evaluateAll(found => [...new Set(found.map(item => item.getAttribute('data-testid') ?? ''))]);

export class Walk {
  readonly faults = new Set<string>();
  /** Where it is, or is going. */
  place = 'sign-in';

  constructor(
    private readonly page: Page,
    /** What happens on each page; without it, the page's access is checked. */
    private readonly onArrival = () => this.checkAccess(),
  ) {
    page.on('pageerror', ({ message }) => this.note(message));
    page.on('console', message => message.type() === 'error' && this.note(message.text()));
  }

  note(fault: string): void {
    this.faults.add(`${this.place}: ${fault}`);
  }

  async everywhere(): Promise<void> {
    await this.page.evaluate(axe);
    await this.arrive('first page');
    const bar = await idsOf(this.page.locator(BAR));
    for (const item of bar) {
      if (!(await this.press(item))) continue;
      await this.arrive(item);
      await this.openMenu(item, bar);
      await this.openChapters(item);
    }
  }

  /** Each row of the page's menu, if it is one, with the chapters behind it. A sidebar may list some of them itself. */
  private async openMenu(item: string, bar: readonly string[]): Promise<void> {
    await this.unfold();
    for (const row of await idsOf(this.page.locator(MENU))) {
      if (bar.includes(row.replace('menu-row', 'shell-row'))) continue;
      if ((await this.page.locator(MENU).count()) === 0) {
        await this.press(item);
        await this.page.locator(MENU).first().waitFor();
        await this.unfold();
      }
      if (!(await this.press(row))) continue;
      await this.arrive(row);
      await this.openChapters(row);
    }
  }

  private async unfold(): Promise<void> {
    for (let left = 10; left && (await this.page.locator(FOLDED).count()) > 0; left--)
      await this.page.locator(FOLDED).first().click();
  }

  /** A chapter may have chapters of its own, which follow it. */
  private async openChapters(item: string): Promise<void> {
    const chapters = this.page.locator(CHAPTERS);
    for (let place = 0; place < Math.min(await chapters.count(), MOST_CHAPTERS); place++) {
      const chapter = chapters.nth(place);
      if ((await chapter.getAttribute('aria-selected')) === 'true') continue;
      const name = (await chapter.getAttribute('aria-label')) ?? (await chapter.innerText());
      this.place = `${item}, ${name}`;
      await chapter.click();
      await this.arrive(this.place);
    }
  }

  /** Leaves what covers the item, as a user would. */
  private async press(id: string): Promise<boolean> {
    this.place = id;
    const item = this.page.getByTestId(id).filter({ visible: true }).first();
    for (let left = 4; left; left--) {
      await this.leaveWindow(id);
      const isPressed = await item.click({ timeout: COVERED_MS }).then(
        () => true,
        () => false,
      );
      if (isPressed) return true;
      await this.page.keyboard.press('Escape');
      const back = this.page.getByRole('button', { name: WAY_BACK }).filter({ visible: true }).last();
      if ((await item.count()) === 0) await back.click({ timeout: COVERED_MS }).catch(() => undefined);
    }
    this.note(`no way back to "${id}"`);
    return false;
  }

  /** A window that lies over the item goes with Escape, unless one of its fields has the focus and takes the key. */
  private async leaveWindow(id: string): Promise<void> {
    const cover = (await this.page.$$(`${WINDOWS}:not(:has([data-testid="${id}"]))`)).at(-1);
    if (!cover) return;
    await this.page.keyboard.press('Escape');
    await cover.waitForElementState('hidden', { timeout: COVERED_MS }).catch(() => undefined);
  }

  private async arrive(place: string): Promise<void> {
    const { page } = this;
    this.place = place;
    await page.mouse.move(0, 0); // off what it pressed, whose colours differ under it
    await page.evaluate(waitForRest);
    const spinner = page.locator(SPINNERS).first();
    if (await spinner.isVisible()) {
      await spinner.waitFor({ state: 'hidden', timeout: PATIENCE_MS }).catch(() => this.note('an endless spinner'));
      await page.evaluate(waitForRest);
    }
    if ((await page.getByText('Chargement impossible').count()) > 0) this.note('not loaded');
    const windows = page.locator(WINDOWS);
    const top = (await windows.count()) > 0 ? windows.last() : page.locator('body');
    const exits = top.locator(BAR).or(top.getByRole('button', { name: WAY_BACK }).filter({ visible: true }));
    if ((await exits.count()) === 0) this.note('a dead end');
    await this.onArrival();
  }

  private async checkAccess(): Promise<void> {
    let found = await this.violations();
    // What fades in lacks contrast for a moment, and on a busy machine for a long one.
    for (let left = 10; left && found.length > 0; left--) {
      await this.page.waitForTimeout(1000);
      found = await this.violations();
    }
    for (const { id, nodes } of found)
      for (const { html, failureSummary } of nodes)
        this.note(`${id}: ${html.replace(/ (class|style)="[^"]*"/g, '').slice(0, 200)} ${failureSummary}`);
  }

  private async violations(): Promise<Violation[]> {
    const found = await this.page.evaluate<Violation[]>(
      `axe.run(document, { resultTypes: ['violations'], rules: ${JSON.stringify(RULES)} }).then(({ violations }) => violations)`,
    );
    return found.filter(({ impact }) => impact === 'serious' || impact === 'critical');
  }
}

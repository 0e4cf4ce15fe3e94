import type { Page } from 'playwright-core';

const ROLES = ['button', 'link', 'tab', 'radio', 'checkbox', 'switch', 'menuitem', 'searchbox', 'textbox'];
/** Whatever can be pressed takes the focus, whether or not somebody gave it a role. */
const CONTROLS = ['[tabindex="0"]', 'input', 'textarea', ...ROLES.map(role => `[role="${role}"]`)].join();
const LEAST_POINTS = 44;

/**
 * Runs in the page, so no `async`: the test runner would compile it to helpers that the page lacks.
 */
function examine(control: HTMLElement) {
  // Some fields show their focus on the frame around them.
  const edges = () =>
    [control, control.parentElement ?? control]
      .map(view => getComputedStyle(view))
      .map(style => [style.outlineStyle !== 'none' && style.outlineWidth !== '0px', style.borderColor])
      .join();
  const resting = edges();
  control.focus({ preventScroll: true });
  return new Promise(done => setTimeout(done)).then(() => {
    const showsFocus = document.activeElement === control && edges() !== resting;
    control.blur();
    return {
      region: control.closest('[role="region"]')?.ariaLabel ?? 'page',
      // Icons are private-use characters, which don't count as a name.
      name: control.ariaLabel ?? control.textContent?.replace(/[\uE000-\uF8FF]/g, '').trim(),
      role: control.role ?? (control.matches('input, textarea') ? 'textbox' : ''),
      width: control.offsetWidth,
      height: control.offsetHeight,
      isDisabled: control.ariaDisabled === 'true',
      showsFocus,
    };
  });
}

/** Which of the page's controls lack a name, a role, 44 points or a visible focus. */
export async function auditControls(page: Page) {
  // Browsers draw the focus for those who use the keyboard.
  await page.keyboard.press('Tab');
  await page.locator(':focus').blur();

  const controls = await page.$$(`:is(${CONTROLS}):not([aria-hidden=true] *):visible`);
  const faults: string[] = [];
  for (const control of controls) {
    const { region, name, role, width, height, isDisabled, showsFocus } = await control.evaluate(examine);
    const lacks = [
      !name && 'a name',
      !ROLES.includes(role) && 'a role',
      Math.min(width, height) < LEAST_POINTS && `room (${width} × ${height})`,
      !isDisabled && !showsFocus && 'a visible focus',
    ].filter(Boolean);
    if (lacks.length > 0) faults.push(`${region}: "${name}" lacks ${lacks.join(', ')}`);
  }
  return { count: controls.length, faults };
}

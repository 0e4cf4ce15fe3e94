/** DOM helpers for the `.web` files that show their own elements above the application. */

export function element<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  className: string,
  ...content: (string | Node)[]
): HTMLElementTagNameMap[Tag] {
  const made = document.createElement(tag);
  made.className = className;
  made.append(...content);
  return made;
}

const added = new Set<string>();

export function addStyles(rules: string): void {
  if (added.has(rules)) return;
  added.add(rules);
  document.head.append(element('style', '', rules));
}

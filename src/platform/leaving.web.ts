const ask = (event: BeforeUnloadEvent) => event.preventDefault();

/** The words of the question are the browser's own. */
export function askBeforeLeaving(isOn: boolean): void {
  if (isOn) window.addEventListener('beforeunload', ask);
  else window.removeEventListener('beforeunload', ask);
}

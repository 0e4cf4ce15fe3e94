import { type Dialog, dialogsShownBy } from './dialog.shared';

interface Shown extends Dialog {
  answer: (pressed: number | undefined) => void;
}

class FakeDialogs {
  /** Every dialog since the last reset, the newest last. */
  shown: Dialog[] = [];
  private open: Shown[] = [];

  show = (dialog: Dialog): Promise<number | undefined> =>
    new Promise(answer => {
      this.shown.push(dialog);
      this.open.push({ ...dialog, answer });
    });

  /** Presses the button of this name in the oldest open dialog that has one. */
  press(label: string): void {
    const dialog = this.open.find(({ buttons }) => buttons.some(button => button.label === label));
    if (!dialog) throw new Error(`No open dialog has the button "${label}". Open: ${JSON.stringify(this.open)}`);
    this.open.splice(this.open.indexOf(dialog), 1);
    dialog.answer(dialog.buttons.findIndex(button => button.label === label));
  }

  reset(): void {
    this.shown = [];
    this.open = [];
  }
}

export const fakeDialogs = new FakeDialogs();
export const { showMessage, confirm, choose } = dialogsShownBy(fakeDialogs.show);

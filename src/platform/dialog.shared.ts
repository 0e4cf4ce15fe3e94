export interface DialogButton {
  label: string;
  kind?: 'cancel' | 'destructive';
}

export interface Dialog {
  title: string;
  message?: string;
  buttons: readonly DialogButton[];
}

/**
 * Shows one dialog and resolves to the index of the pressed button, or undefined when it was
 * dismissed.
 */
export type ShowDialog = (dialog: Dialog) => Promise<number | undefined>;

interface Question {
  title: string;
  message?: string;
  cancel?: string;
}

export interface Confirmation extends Question {
  confirm: string;
  destructive?: boolean;
}

interface Choice<Answer> {
  label: string;
  answer: Answer;
  destructive?: boolean;
}

export interface Choices<Answer> extends Question {
  /** Two, because Android's dialogs have room for three buttons with the one that cancels. */
  choices: readonly [Choice<Answer>, Choice<Answer>];
}

let cancelLabel = 'Annuler';

/** Follows the chosen language. */
export function nameCancelButton(label: string): void {
  cancelLabel = label;
}

/** The dialog functions that screens call, built on the platform's `show`. */
export function dialogsShownBy(show: ShowDialog) {
  return {
    /** Something that must be read, with one button. What was done is told in passing: `core/passingNotice`. */
    async showMessage(title: string, message?: string, button = 'OK'): Promise<void> {
      await show({ title, message, buttons: [{ label: button }] });
    },

    /** True when the user agreed. */
    async confirm({ title, message, cancel = cancelLabel, confirm, destructive }: Confirmation): Promise<boolean> {
      const agree: DialogButton = { label: confirm, kind: destructive ? 'destructive' : undefined };
      return (await show({ title, message, buttons: [{ label: cancel, kind: 'cancel' }, agree] })) === 1;
    },

    /** The answer of the chosen button, or undefined when the user cancelled. */
    async choose<Answer>({
      title,
      message,
      cancel = cancelLabel,
      choices,
    }: Choices<Answer>): Promise<Answer | undefined> {
      const buttons = choices.map(
        ({ label, destructive }): DialogButton => ({ label, kind: destructive ? 'destructive' : undefined }),
      );
      const pressed = await show({ title, message, buttons: [...buttons, { label: cancel, kind: 'cancel' }] });
      return pressed === undefined ? undefined : choices[pressed]?.answer;
    },
  };
}

/** Queues concurrent dialogs, so that none hides another. */
export function inTurn(show: ShowDialog): ShowDialog {
  let last: Promise<unknown> = Promise.resolve();
  return dialog => {
    const answer = last.then(() => show(dialog));
    last = answer.catch(() => undefined);
    return answer;
  };
}

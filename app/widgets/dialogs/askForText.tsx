/*
 * Turns the callbacks of an input dialog into one promise. A question with `refuse` opens a dialog
 * that checks the text before closing; without it the shared text input dialog is used. Leaving
 * resolves with undefined, so callers need no catch for a user who cancels.
 */
import type { KeyboardTypeOptions } from 'react-native';
import { DApplication } from '@/framework';
import { showTextInputDialog } from '../facade/messageDialogs';
import { openDialog, type Screen } from '../facade/overlays';
import type { Refuse } from '../pickers/openPicker';
import { TextInputDialog } from './TextInputDialog';

interface Question {
  title: string;
  placeholder?: string;
  enterTitle?: string;
  keyboardType?: KeyboardTypeOptions;
  maxLength?: number;
  /** What the field starts with. */
  value?: string;
}

interface CheckedQuestion extends Question {
  /** Says why a text can't be taken; the dialog then stays open. */
  refuse: Refuse<string>;
}

/** Asks for one line of text, which may be empty. Answers nothing when the user leaves it as it is. */
export const askForText = (screen: Screen, question: Question | CheckedQuestion): Promise<string | undefined> =>
  new Promise((resolve) => {
    // Used twice below, as `onLeave` for the back button or a tap outside, and as the callback of
    // the cancel button.
    const leave = (): void => resolve(undefined);
    if ('refuse' in question) {
      openChecked(screen, question, resolve, leave);
      return;
    }
    const { title, placeholder = '', enterTitle = '确定', ...input } = question;
    const options = { ...input, enterTitle, cancelTitle: '取消', onLeave: leave };
    // An untouched field hands over undefined. The default makes that '', which keeps an empty
    // answer apart from the undefined of leaving.
    showTextInputDialog(screen, title, placeholder, (text = '') => resolve(text), options, leave);
  });

function openChecked(
  screen: Screen,
  { title, placeholder, enterTitle, refuse, ...input }: CheckedQuestion,
  onEnter: (text: string) => void,
  onLeave: () => void,
): void {
  openDialog(
    screen,
    (closing, decline) => {
      // Closes first and resolves the promise afterwards, so the caller can open its next dialog
      // at once. `check` calls it only for a text that wasn't refused.
      const accept = closing({ after: onEnter });
      const check = (text: string): void => {
        const refusal = refuse(text);
        if (refusal) DApplication.showToast(refusal);
        else accept(text);
      };
      return (
        <TextInputDialog
          {...input}
          title={title}
          content={placeholder}
          ensureButton={enterTitle}
          onEnsure={check}
          onCancel={decline}
        />
      );
    },
    { decline: { after: onLeave } },
  );
}

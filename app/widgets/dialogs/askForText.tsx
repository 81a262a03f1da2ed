import { DApplication } from '@/framework';
import { openDialog, type Screen } from '../facade/overlays';
import type { Refuse } from '../pickers/openPicker';
import { TextInputDialog } from './TextInputDialog';

interface Question {
  title: string;
  placeholder?: string;
  value?: string;
  maxLength?: number;
  /** Says why a text can't be taken; the dialog then stays open. */
  refuse?: Refuse<string>;
}

/** Asks for one line of text. Answers nothing when the user leaves it as it is. */
export const askForText = (screen: Screen, question: Question): Promise<string | undefined> =>
  new Promise((resolve) => {
    const { title, placeholder, value, maxLength, refuse } = question;
    openDialog(
      screen,
      (closing, decline) => {
        const accept = closing<[string]>({ after: resolve });
        const check = (text: string): void => {
          const refusal = refuse?.(text);
          if (refusal) DApplication.showToast(refusal);
          else accept(text);
        };
        return (
          <TextInputDialog
            title={title}
            content={placeholder}
            value={value}
            maxLength={maxLength}
            onEnsure={check}
            onCancel={decline}
          />
        );
      },
      { decline: { after: () => resolve(undefined) } },
    );
  });

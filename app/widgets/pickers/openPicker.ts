import type { ReactNode } from 'react';
import { DApplication } from '@/framework';
import { openSheet, type Screen } from '../facade/overlays';

/** Says why an answer can't be taken; the picker then stays open. */
export type Refuse<Answer> = (answer: Answer) => string | null | undefined | false;

interface PickerButtons<Answer> {
  onAnswer: (answer: Answer) => void;
  onCancel: () => void;
}

/** Slides a picker up over the screen. Answers what the user has chosen, and nothing when the picker was left. */
export function openPicker<Answer>(
  screen: Screen,
  refuse: Refuse<Answer> | undefined,
  render: (buttons: PickerButtons<Answer>) => ReactNode,
): Promise<Answer | undefined> {
  return new Promise((resolve) => {
    const leave = (): void => resolve(undefined);
    openSheet(
      screen,
      (closing) => {
        const accept = closing<[Answer]>({ after: resolve });
        const onAnswer = (answer: Answer): void => {
          const refusal = refuse?.(answer);
          if (refusal) DApplication.showToast(refusal);
          else accept(answer);
        };
        return render({ onAnswer, onCancel: closing({ after: leave }) });
      },
      { onOutsidePress: leave, onIgnored: leave },
    );
  });
}

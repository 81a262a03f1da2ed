import type { DefOption } from '../../../options/DefOption';

interface Explanation {
  text: string;
  /** Devices with apps of their own stop these too. */
  withApps: [text: string, warning: string];
}

/** The note about a limit of the whole device. */
export const explainLimit = (
  isMax: boolean,
  { text, withApps: [first, warning] }: Explanation,
): Pick<DefOption, 'remark' | 'remarksArray'> =>
  isMax
    ? { remark: first + warning, remarksArray: [{ text: first }, { text: warning, color: '#FF5454' }] }
    : { remark: text, remarksArray: undefined };

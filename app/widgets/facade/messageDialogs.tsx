import type { ReactNode } from 'react';
import { TrackManager } from '@/framework/tracking/TrackManager';
import { DEFAULT_CANCEL_TITLE, type DialogOptions, type TextDialogOptions } from '../dialogs/DialogOptions';
import { openDialog, type Screen } from './overlays';

const loadMessageDialog = () =>
  (require('../dialogs/MessageDialogView') as typeof import('../dialogs/MessageDialogView')).MessageDialogView;
const loadInputDialog = () =>
  (require('../dialogs/InputDialogView') as typeof import('../dialogs/InputDialogView')).InputDialogView;

const REMINDER_TITLE = '温馨提示';

const PHONE_NUMBER_PLACEHOLDER = '请输入手机号码';
const PHONE_NUMBER_INPUT = { keyboardType: 'numeric', maxLength: 11 } as const;

const withTitles = (options: DialogOptions | undefined, cancelTitle = DEFAULT_CANCEL_TITLE, enterTitle = '') => ({
  ...options,
  cancelTitle: options?.cancelTitle || cancelTitle,
  enterTitle: options?.enterTitle || enterTitle,
});

/** Tells the tracker which button of which dialog was pressed. */
function reportPress(screen: Screen, buttonTitle: string, title: ReactNode): void {
  if (!screen) return;
  const { pageName, mModuleCode } = screen;
  const attributes = { title: typeof title === 'string' ? title : '' };
  TrackManager.trackClick(pageName, pageName, mModuleCode || '', buttonTitle, attributes);
}

interface Callbacks<Answer extends unknown[]> {
  /** Runs before the cancel button closes the dialog. */
  onDismiss?: (() => void) | null;
  /** Runs after the cancel button has closed it. */
  onCancel?: (() => void) | null;
  onEnter?: ((...answer: Answer) => void) | null;
}

interface DialogProps<Answer extends unknown[]> {
  options: DialogOptions;
  onCancelPress: () => void;
  onEnterPress: (...answer: Answer) => void;
}

const isText = (value: ReactNode): boolean => typeof value === 'string' || typeof value === 'number';

/** Opens a dialog whose buttons close it, call back and are reported. */
function openQuestion<Answer extends unknown[] = []>(
  screen: Screen,
  [title, message]: [title: ReactNode, message: ReactNode],
  options: DialogOptions | undefined,
  { onDismiss, onCancel, onEnter }: Callbacks<Answer>,
  render: (props: DialogProps<Answer>) => ReactNode,
): void {
  const allOptions = withTitles(options);
  const { cancelTitle, enterTitle, touchAreaEnable = true, onLeave } = allOptions;
  const decline = {
    before: () => onDismiss?.(),
    after: () => {
      onCancel?.();
      reportPress(screen, cancelTitle, title);
    },
  };
  openDialog(
    screen,
    (closing) =>
      render({
        options: allOptions,
        onCancelPress: closing(decline),
        onEnterPress: closing({
          after: (...answer: Answer) => {
            onEnter?.(...answer);
            reportPress(screen, enterTitle, title);
          },
        }),
      }),
    {
      closesOnOutsidePress: !touchAreaEnable,
      onOutsidePress: onLeave,
      // Who goes back from a question answers neither way. A notice has only one.
      decline: onLeave ? { after: onLeave } : enterTitle ? {} : decline,
      question: isText(message) ? `${String(title)}\n${String(message)}` : undefined,
    },
  );
}

/** A question or a notice with one or two buttons. The cancel callback runs before the dialog closes. */
export function showDialog(
  screen: Screen,
  title: ReactNode,
  message: ReactNode,
  onEnter?: (() => void) | null,
  options?: DialogOptions,
  onCancel?: (() => void) | null,
): void {
  showDialogs(screen, title, message, null, onEnter, options, onCancel);
}

/** As `showDialog`, for a cancel callback that runs after the dialog has closed; `onDismiss` runs before. */
export function showDialogs(
  screen: Screen,
  title: ReactNode,
  message: ReactNode,
  onCancel?: (() => void) | null,
  onEnter?: (() => void) | null,
  options?: DialogOptions,
  onDismiss?: (() => void) | null,
): void {
  const MessageDialogView = loadMessageDialog();
  openQuestion(screen, [title, message], options, { onDismiss, onCancel, onEnter }, (props) => (
    <MessageDialogView title={title} message={message} {...props} />
  ));
}

/** The app's usual question or notice; without options its one button is "知道了". */
export const showConfirmDialog = showDialog;

/** A question with "取消" and "确定", unless the options name other buttons. */
export function showAlertDialog(
  screen: Screen,
  title: ReactNode,
  message: ReactNode,
  onEnter?: () => void,
  options?: DialogOptions,
): void {
  showDialog(screen, title, message, onEnter, withTitles(options, '取消', '确定'));
}

export function showSingleButtonConfirmDialog(
  screen: Screen,
  title: ReactNode,
  message: ReactNode,
  buttonTitle = DEFAULT_CANCEL_TITLE,
  onClose?: () => void,
  options: DialogOptions = {},
): void {
  const messageStyle = [{ textAlign: 'center' as const }, options.messageStyle];
  const oneButton = { ...options, cancelTitle: buttonTitle, enterTitle: '', messageStyle };
  showConfirmDialog(screen, title, message, null, oneButton, onClose);
}

/** Asks for one line of text, or for a phone number. Nothing is handed over when nothing was typed. */
export function showTextInputDialog(
  screen: Screen,
  title: ReactNode,
  placeholder: string,
  onEnter?: (text?: string) => void,
  options?: TextDialogOptions,
  onCancel?: () => void,
): void {
  const InputDialogView = loadInputDialog();
  const allOptions = placeholder === PHONE_NUMBER_PLACEHOLDER ? { ...PHONE_NUMBER_INPUT, ...options } : options;
  openQuestion<[text?: string]>(screen, [title, placeholder], allOptions, { onDismiss: onCancel, onEnter }, (props) => (
    <InputDialogView title={title} placeholder={placeholder} {...props} />
  ));
}

/** Part of the new content has been listened to: true starts it from the beginning, false skips that part. */
export function showEdifyResourceChangeDialog(screen: Screen, onChoice?: (fromStart: boolean) => void): void {
  showConfirmDialog(
    screen,
    REMINDER_TITLE,
    '当前已有内容熏听过了，请选择是从头开始新的内容排序，还是跳过已经熏听的内容。',
    () => onChoice?.(true),
    { enterTitle: '从头熏陶', cancelTitle: '跳过已听' },
    () => onChoice?.(false),
  );
}

import type { ReactNode } from 'react';
import { TrackManager } from '@/framework/tracking/TrackManager';
import { DEFAULT_CANCEL_TITLE, type DialogOptions } from '../dialogs/DialogOptions';
import { openDialog, type Screen } from './overlays';

const loadMessageDialog = () =>
  (require('../dialogs/MessageDialogView') as typeof import('../dialogs/MessageDialogView')).MessageDialogView;
const loadInputDialog = () =>
  (require('../dialogs/InputDialogView') as typeof import('../dialogs/InputDialogView')).InputDialogView;

const REMINDER_TITLE = '温馨提示';

const withTitles = (options: DialogOptions | undefined, cancelTitle = DEFAULT_CANCEL_TITLE, enterTitle = '') => ({
  ...options,
  cancelTitle: options?.cancelTitle || cancelTitle,
  enterTitle: options?.enterTitle || enterTitle,
});

const outsidePress = ({ touchAreaEnable = true }: DialogOptions) => ({ closesOnOutsidePress: !touchAreaEnable });

/** Tells the tracker which button of which dialog was pressed. */
const reportPress = (screen: Screen, buttonTitle: string, title: ReactNode) => (): void => {
  if (!screen) return;
  const { pageName, mModuleCode } = screen;
  const attributes = { title: typeof title === 'string' ? title : '' };
  TrackManager.trackClick(pageName, pageName, mModuleCode || '', buttonTitle, attributes);
};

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
  const allOptions = withTitles(options);
  const reportCancel = reportPress(screen, allOptions.cancelTitle, title);
  const reportEnter = reportPress(screen, allOptions.enterTitle, title);
  openDialog(
    screen,
    (closing) => (
      <MessageDialogView
        title={title}
        message={message}
        options={allOptions}
        onCancelPress={closing({
          before: () => onDismiss?.(),
          after: () => {
            onCancel?.();
            reportCancel();
          },
        })}
        onEnterPress={closing({
          after: () => {
            onEnter?.();
            reportEnter();
          },
        })}
      />
    ),
    outsidePress(allOptions),
  );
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

/** Asks for one line of text. Nothing is handed over when nothing was typed. */
export function showTextInputDialog(
  screen: Screen,
  title: ReactNode,
  placeholder: string,
  onEnter?: (text?: string) => void,
  options?: DialogOptions,
  onCancel?: () => void,
): void {
  const InputDialogView = loadInputDialog();
  const allOptions = withTitles(options);
  const reportCancel = reportPress(screen, allOptions.cancelTitle, title);
  const reportEnter = reportPress(screen, allOptions.enterTitle, title);
  openDialog(
    screen,
    (closing) => (
      <InputDialogView
        title={title}
        placeholder={placeholder}
        options={allOptions}
        onCancelPress={closing({ before: onCancel, after: reportCancel })}
        onEnterPress={closing({
          after: (text?: string) => {
            onEnter?.(text);
            reportEnter();
          },
        })}
      />
    ),
    outsidePress(allOptions),
  );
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

/*
 * Opens the dialogs that show more than a message: web rules, a finished mission, the payment
 * notice, videos and pictures. Each function loads its view, then gives `openDialog` a function
 * that renders it and the ways it may be left. `closing` makes a handler that closes the dialog,
 * with `before` run ahead of that and `after` once it is gone. The second render argument is the
 * handler for declining, which follows the `decline` option.
 */
import type { BaseController } from '@/framework';
import type { AlertImageInfo } from '../dialogs/AlertImageView';
import type { GifDialogProps } from '../dialogs/GifDialogView';
import type { PayConfirmLayout } from '../dialogs/PayConfirmView';
import type { VideoSource, VideoTimes } from '../dialogs/VideoDialogPlayer';
import { webSignIn } from '../media/webSignIn';
import { openDialog, type Screen, staying } from './overlays';

/** Rules to agree to. A tap beside them closes them. */
export function showWeb(screen: Screen, html: string, onAgree?: () => void): void {
  // Required here and not imported above, so the view's module is first evaluated when a dialog
  // needs it; later calls get the cached module. The `typeof import` is a type only and loads
  // nothing.
  const { WebDialog } = require('../dialogs/WebDialog') as typeof import('../dialogs/WebDialog');
  // Only agreeing calls back, once the dialog has closed. Cancelling just closes it, so the caller
  // hears nothing.
  openDialog(
    screen,
    (closing) => (
      <WebDialog
        html={html}
        getSignIn={webSignIn('')}
        onCancelPress={closing()}
        onAgreePress={closing({ after: onAgree })}
      />
    ),
    { closesOnOutsidePress: true },
  );
}

/** A mission brought coins; the user goes on or stops. */
export function showMissionFinished(
  screen: Screen,
  coins: number | string,
  onContinue?: () => void,
  onCancel?: () => void,
): void {
  const { MissionFinishedCard } =
    require('../dialogs/MissionFinishedCard') as typeof import('../dialogs/MissionFinishedCard');
  // The cancel button uses the same `decline` as the phone's back button, so `onCancel` runs for
  // both, after the closing.
  openDialog(
    screen,
    (closing, decline) => (
      <MissionFinishedCard coins={coins} onCancelPress={decline} onContinuePress={closing({ after: onContinue })} />
    ),
    { closesOnOutsidePress: true, decline: { after: onCancel } },
  );
}

interface PayOptions {
  /** The tips are one text with tags. */
  isHtml?: boolean;
  /** The user may confirm at once. */
  noLastTime?: boolean;
}

/** What to know before paying. */
export function showConfirmPayView(
  screen: BaseController | null | undefined,
  tips: readonly string[] | string,
  onFinished?: () => void,
  { isHtml = false, noLastTime = false }: PayOptions = {},
  onLayout?: (layout: PayConfirmLayout) => void,
): void {
  const { PayConfirmView } = require('../dialogs/PayConfirmView') as typeof import('../dialogs/PayConfirmView');
  // The empty `decline` differs from none at all: it lets the close button and the back button
  // close the notice without a callback, while a dialog without it stays open on back. Only
  // confirming calls `onFinished`.
  openDialog(
    screen,
    (closing, decline) => (
      <PayConfirmView
        controller={screen ?? undefined}
        tips={tips}
        isHtmlText={isHtml}
        noLastTime={noLastTime}
        onLayout={onLayout}
        onFinished={closing({ after: onFinished })}
        onClosePress={decline}
      />
    ),
    { decline: {} },
  );
}

/**
 * Callers give one of the two, `source` for a packaged file or `uri` for an address. Both are
 * handed to the view unchanged.
 */
interface Video {
  source?: VideoSource;
  uri?: string;
}

/** A video over the whole window. */
export function showVideoPlayer(
  screen: Screen,
  { source, uri }: Video,
  onLoad?: (times: VideoTimes) => void,
  onClose?: () => void,
): void {
  const { BookVideoView } = require('../books/BookVideoView') as typeof import('../books/BookVideoView');
  // `onClose` runs while the video is still open, whether it is closed by its button or by going
  // back.
  openDialog(
    screen,
    (_closing, close) => <BookVideoView source={source} uri={uri} onLoad={onLoad} onPressClose={close} />,
    { decline: { before: onClose } },
  );
}

/** A video on a card, with "知道了" below it. */
export function showVideoDialogPlayer(
  screen: Screen,
  { source, uri }: Video,
  onLoad?: (times: VideoTimes) => void,
  onClose?: () => void,
): void {
  const { VideoDialogPlayer } =
    require('../dialogs/VideoDialogPlayer') as typeof import('../dialogs/VideoDialogPlayer');
  // Is left the same way as the full-window player; only the view differs.
  openDialog(
    screen,
    (_closing, close) => <VideoDialogPlayer source={source} uri={uri} onLoad={onLoad} onPressClose={close} />,
    { decline: { before: onClose } },
  );
}

/** A picture that leads somewhere. */
export function showAlertImageView(
  screen: Screen,
  info: AlertImageInfo,
  onPressImage?: () => void,
  onClose?: () => void,
): void {
  const { AlertImageView } = require('../dialogs/AlertImageView') as typeof import('../dialogs/AlertImageView');
  // A press on the picture runs `onPressImage` first and then closes, without calling `onClose`,
  // which belongs to declining.
  openDialog(
    screen,
    (closing, close) => (
      <AlertImageView info={info} onPressImage={closing({ before: onPressImage })} onClosePress={close} />
    ),
    { decline: { before: onClose } },
  );
}

interface GifOptions extends Omit<GifDialogProps, 'title' | 'message'> {
  /** False lets a tap beside the dialog close it. */
  touchAreaEnable?: boolean;
}

/** Good news with a moving picture. Its buttons close the dialog themselves. */
export function showGifDialog(screen: Screen, title?: string, message?: string, options: GifOptions = {}): void {
  const { GifDialogView } = require('../dialogs/GifDialogView') as typeof import('../dialogs/GifDialogView');
  // Unless the caller passes false, a tap beside the dialog is ignored: true here becomes false
  // for `closesOnOutsidePress`.
  const { touchAreaEnable = true, onPressGif, onClosePress, gifUrl, buttons } = options;
  // The buttons are wrapped in `staying` and not `closing`, so the dialog stays until their
  // callbacks remove it. Without `onPressGif` the picture gets no handler; passing `closing`
  // regardless would make a plain picture close the dialog.
  openDialog(
    screen,
    (closing, close) => (
      <GifDialogView
        title={title}
        message={message}
        gifUrl={gifUrl}
        buttons={buttons?.map(({ text, onPress }) => ({ text, onPress: staying(screen, onPress) }))}
        onPressGif={onPressGif && closing({ before: onPressGif })}
        onClosePress={close}
      />
    ),
    { closesOnOutsidePress: !touchAreaEnable, decline: { before: onClosePress } },
  );
}

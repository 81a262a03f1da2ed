/*
 * Opens bottom sheets for actions, media, weekdays, app installation, general choices and audio
 * languages. Each opener requires its view when called and gives `openSheet` a render function
 * that joins the view's buttons to the caller's callback. The callbacks run as `after`, once the
 * close has been called, so they may open something else; the agreements of the install sheet are
 * the exception and use `staying`. The media sheet is built on the action sheet and goes on to the
 * phone's picker or camera.
 */
import type { ReactNode } from 'react';
import type { PickedFile } from '@/framework/host';
import { NativeKit } from '@/framework/media/NativeKit';
import type { ActionButton } from '../sheets/ActionSheetView';
import type { AgreementAction, DeviceApplication, InstallAction } from '../sheets/ApplicationInstallSheet';
import type { BottomGeneralDialogProps, GeneralSelection } from '../sheets/BottomGeneralDialog';
import type { Choice } from '../sheets/Choice';
import type { WeekSheetProps } from '../sheets/WeekSheet';
import { MediaSource } from './MediaSource';
import { openSheet, type Screen, staying } from './overlays';

/** A list of things to do, and "取消". The callback gets the button's own record. */
export function showActionSheet<Action extends ActionButton>(
  screen: Screen,
  buttons: readonly Action[],
  onPress?: (button: Action) => void,
): void {
  const { ActionSheetView } = require('../sheets/ActionSheetView') as typeof import('../sheets/ActionSheetView');
  openSheet(screen, (closing) => (
    <ActionSheetView buttons={buttons} onPress={closing({ after: onPress })} onCancelPress={closing()} />
  ));
}

/**
 * The ids are compared in `showImageActionSheet` and also reach its caller as the `source`, so a
 * new button needs its own branch there: any other id opens the camera.
 */
const MEDIA_BUTTONS = [
  { id: MediaSource.photos, title: '从手机相册选择图片' },
  { id: MediaSource.video, title: '从手机相册选择视频' },
  { id: MediaSource.camera, title: '拍照' },
];

const CAMERA_SIZE = { width: 480, height: 480 };

/** Photos, one video or a new photo. A camera that was left without one gives null. */
export function showImageActionSheet(
  screen: Screen,
  onPicked?: (files: (PickedFile | null)[], source: MediaSource) => void,
): void {
  // The action sheet runs this as `after`, so its close has been called before the picker or
  // camera opens.
  showActionSheet(screen, MEDIA_BUTTONS, ({ id }) => {
    if (id === MediaSource.photos) {
      // With `multiple` the photos already come as a list. The video and the camera photo come
      // singly and are wrapped below, so `onPicked` gets a list either way. A camera left without
      // a photo gives `[null]`, whose length is 1: check the entry, not the length.
      NativeKit.openCommentPicker({ multiple: true, mediaType: 'photo' }, (photos) => onPicked?.(photos, id));
    } else if (id === MediaSource.video) {
      NativeKit.openCommentPicker({ mediaType: 'video' }, (video) => onPicked?.([video], id));
    } else {
      NativeKit.openCropCamera(CAMERA_SIZE, (photo) => onPicked?.([photo], id));
    }
  });
}

type WeekOptions = Pick<WeekSheetProps, 'datas' | 'selectIds' | 'canSelectDays'>;

/**
 * Both week views take the same props, so only the view differs. The callers load it, which keeps
 * the other one unloaded.
 */
function openWeekSheet(
  screen: Screen,
  WeekView: (props: WeekSheetProps) => ReactNode,
  options: WeekOptions,
  onEnter?: (ids: number[]) => void,
): void {
  openSheet(screen, (closing) => (
    <WeekView {...options} onEnterPress={closing({ after: onEnter })} onPressDismiss={closing()} />
  ));
}

/** Weekdays numbered from 0, Sunday, to 6, or the caller's own rows. */
export function showWeekSheet(screen: Screen, options: WeekOptions = {}, onEnter?: (ids: number[]) => void): void {
  const { WeekSheetView } = require('../sheets/WeekSheetView') as typeof import('../sheets/WeekSheetView');
  openWeekSheet(screen, WeekSheetView, options, onEnter);
}

/** As `showWeekSheet`, numbered from 1, Sunday, to 7. */
export function showWeekNewSheet(screen: Screen, options: WeekOptions = {}, onEnter?: (ids: number[]) => void): void {
  const { WeekSheetNewView } = require('../sheets/WeekSheetNewView') as typeof import('../sheets/WeekSheetNewView');
  openWeekSheet(screen, WeekSheetNewView, options, onEnter);
}

/** Before an app is installed on the device. The sheet stays open behind the agreements. */
export function showApplicationInstallSheet(
  screen: Screen,
  { datas }: { datas: DeviceApplication },
  onAction?: (action: InstallAction | AgreementAction) => void,
): void {
  const { ApplicationInstallSheet } =
    require('../sheets/ApplicationInstallSheet') as typeof import('../sheets/ApplicationInstallSheet');
  // Both handlers report to the same `onAction`, so the caller must tell an install action from an
  // agreement by its value. Opening an agreement doesn't use up `closing`: the enter button still
  // works afterwards.
  openSheet(screen, (closing) => (
    <ApplicationInstallSheet
      datas={datas}
      onEnterPress={closing({ after: onAction })}
      onPressAgreement={staying(screen, onAction)}
    />
  ));
}

/**
 * `datas` is declared anew with the caller's row type, so that the callback's type follows from
 * the rows passed in.
 */
type GeneralOptions<Item extends Choice> = Omit<
  BottomGeneralDialogProps,
  'datas' | 'onEnterPress' | 'onPressDismiss'
> & {
  datas?: readonly Item[];
};

/** One choice of a list, the weekdays by default. With `isMultipleSelect` the callback gets the ids of several. */
export function showBottomGeneralDialog<Item extends Choice = Choice>(
  screen: Screen,
  options: GeneralOptions<Item> & { isMultipleSelect: true },
  onEnter?: (ids: Item['id'][]) => void,
): void;
/**
 * Applies when `isMultipleSelect` is left out or the literal `false`. A variable of type `boolean`
 * fits neither overload, since the shape of the callback couldn't be known.
 */
export function showBottomGeneralDialog<Item extends Choice = Choice>(
  screen: Screen,
  options?: GeneralOptions<Item> & { isMultipleSelect?: false },
  onEnter?: (selected: Item) => void,
): void;
/**
 * Callers see only the two overloads. The `never` parameter lets this signature accept a callback
 * for one row as well as one for a list of ids.
 */
export function showBottomGeneralDialog(
  screen: Screen,
  options: GeneralOptions<Choice> = {},
  onEnter?: (selection: never) => void,
): void {
  const { BottomGeneralDialog } =
    require('../sheets/BottomGeneralDialog') as typeof import('../sheets/BottomGeneralDialog');
  // The cast undoes that `never`, so that the view can call the callback. Nothing checks at run
  // time that the selection has the shape the overload promises; that rests on the view obeying
  // `isMultipleSelect`.
  openSheet(screen, (closing) => (
    <BottomGeneralDialog
      {...options}
      onEnterPress={closing({ after: onEnter as ((selection: GeneralSelection) => void) | undefined })}
      onPressDismiss={closing()}
    />
  ));
}

/** The audio languages of a book. */
export function showAudioLanguage<Language extends { name: string }>(
  screen: Screen,
  buttons: Language[],
  index: number,
  onChoice?: (language: Language, index: number) => void,
  bottomTitle = '确定',
): void {
  const { AudioLanguageSelect } =
    require('../books/AudioLanguageSelect') as typeof import('../books/AudioLanguageSelect');
  openSheet(screen, (closing) => (
    <AudioLanguageSelect
      buttons={buttons}
      index={index}
      bottomTitle={bottomTitle}
      onPress={closing({
        // A press without a language still closes the sheet but doesn't run `onChoice`. A missing
        // index counts as 0.
        after: (language?: Language, chosenIndex = 0) => language && onChoice?.(language, chosenIndex),
      })}
      onCancelPress={closing()}
    />
  ));
}

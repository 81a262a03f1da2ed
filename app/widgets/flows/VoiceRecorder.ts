import { AppState } from 'react-native';
import { type BaseController, DApplication } from '@/framework';
import { AudioRecordPlugin, isAndroidHost, UUIDGenerator, VLKNativePlugin } from '@/framework/host';
import { microphones, type Recording } from '@/framework/media/microphones';
import { Take } from '@/framework/media/Take';
import { stayAwake } from '@/framework/screen/StayAwake';
import { LocalCache } from '@/framework/storage/LocalCache';
import { PermissionKit } from '../permission/PermissionKit';
import { confirm } from './confirm';

interface VoiceRecorderOptions {
  microphone: keyof typeof microphones;
  /** In seconds; the recording ends by itself then, and is kept. */
  longest?: number;
  /** When another page or app comes over this one, what was said so far is kept. Otherwise it is dropped. */
  keepsInterrupted?: boolean;
  /** The microphone is open and writes to this file. */
  onStart?: (path: string) => void;
  onProgress?: (seconds: number) => void;
  onVolume?: (level: number) => void;
}

/** iPhones ask the user when the microphone is first opened. */
async function askForMicrophone(page: BaseController): Promise<boolean> {
  if (isAndroidHost()) return PermissionKit.isGranted(page, 'RECORD_AUDIO');
  const status = await AudioRecordPlugin.AudioRecorder.checkAuthorizationStatus();
  if (status !== 'denied' && status !== 'restricted') return true;
  const message = '您未开通麦克风权限，前往设置开启权限，以便正常使用功能';
  void confirm(page, message, { cancelTitle: '知道了', enterTitle: '去设置' }).then(
    (opensSettings) => opensSettings && VLKNativePlugin.gotoSetting(),
  );
  return false;
}

/** Whether the page may record; a refusal has been explained by then. */
export const isMicrophoneAllowed = (page: BaseController): Promise<boolean> =>
  askForMicrophone(page).catch((error: unknown) => {
    Logger.info('The microphone could not be asked for.', error);
    return false;
  });

/**
 * Records what the parent or the child says, once at a time:
 *
 *     private readonly recorder = new VoiceRecorder(this, { microphone: 'take', onProgress: (seconds) => ... });
 *
 *     const recording = await this.recorder.record();
 *     if (recording) this.keep(recording.path, recording.length);
 *
 * The answer comes when the recording has ended, by `stop` or by itself. There is none after `cancel`, without the
 * permission, or when the recorder has failed, which the user has been told by then. It comes also when the page has
 * closed between `stop` and the file.
 */
export class VoiceRecorder {
  private take: Take | undefined;

  constructor(
    private readonly page: BaseController,
    private readonly options: VoiceRecorderOptions,
  ) {}

  /** From the first press until the file is there; meanwhile another `record` does nothing. */
  get isBusy(): boolean {
    return this.take !== undefined;
  }

  async record(): Promise<Recording | undefined> {
    if (this.take) return undefined;
    const onError = (text?: string) => DApplication.showToast(text || '录音失败，请重试');
    const take = new Take(microphones[this.options.microphone], { ...this.options, onError });
    this.take = take;
    let isCutOff = false;
    const interrupt = (): void => {
      // While the system asks for the permission, the app isn't in front either.
      if (!take.isRunning) return;
      isCutOff = true;
      if (this.options.keepsInterrupted) take.stop();
      else take.cancel();
    };
    const appState = AppState.addEventListener('change', (state) => {
      const mayBeAsking = state === 'inactive' && !take.isHeard;
      if (state !== 'active' && !mayBeAsking) interrupt();
      if (state === 'active' && !take.isHeard) void this.takeAnswer(take);
    });
    this.page.on('cover', interrupt);
    const letSleep = stayAwake();
    try {
      await this.start(take);
      const recording = await take.recording;
      if (!isCutOff) return recording;
      if (!recording && this.page.controllerIsActive) DApplication.showToast('录音被打断，请重新录音');
      return recording && { ...recording, isCutOff };
    } catch (error) {
      Logger.info('The recorder could not be started.', error);
      onError();
      return undefined;
    } finally {
      letSleep();
      appState.remove();
      this.page.off('cover', interrupt);
      this.take = undefined;
    }
  }

  stop(): void {
    this.take?.stop();
  }

  cancel(): void {
    this.take?.cancel();
  }

  /** Who has just refused an iPhone's question would talk to a microphone that never hears him. */
  private async takeAnswer(take: Take): Promise<void> {
    if (!isAndroidHost() && take.isRunning && !(await isMicrophoneAllowed(this.page))) take.cancel();
  }

  private async start(take: Take): Promise<void> {
    const isAllowed = await isMicrophoneAllowed(this.page);
    const extension = microphones[this.options.microphone].getExtension();
    const name = `${await UUIDGenerator.getRandomUUID()}${extension}`.toLowerCase();
    if (!isAllowed || !this.page.controllerIsActive) return take.cancel();
    const path = extension && LocalCache.getPathWithType(LocalCache.RECORDINGS, name);
    if (take.start(path)) this.options.onStart?.(path);
  }
}

/*
 * Plays one voice message at a time for whichever page asks. A core puts itself in `current`
 * before it calls the host, and the host's nameless reports go to the core that stands there.
 * `isEndingOther` covers the gap when one message replaces another: the ending of the old one must
 * not end the new one.
 */
import { SpeexPlayerPlugin, type Subscription } from '../host';
import type { HostEvents } from '../host/HostModules';
import { listenToHost } from '../host/listenToHost';
import { MediaPlayerCore } from './MediaPlayerCore';
import { MediaPlayerEvent } from './MediaPlayerEvent';

/** The host has one player for all pages, and reports what happens to it without saying which message it means. */
let current: VoicePlayerCore | undefined;
let reports: Subscription | undefined;
/** It still has to say that the message before has ended. */
let isEndingOther = false;

function handleStatus({ status }: HostEvents['speexPlayerStatus']): void {
  // Holds for one report only: a 'started' clears it as well, so the ending after that counts for
  // the current core.
  const isOther = isEndingOther;
  isEndingOther = false;
  const core = current;
  if (!core) return;
  if (status === 'started') core.report(MediaPlayerEvent.Playing);
  else if (!isOther) {
    // Emptied before the events go out, so that a listener that starts the next message isn't
    // undone here.
    current = undefined;
    core.report(MediaPlayerEvent.PlayStop);
    if (status === 'playFinished') core.report(MediaPlayerEvent.Complete);
  }
}

function makeCurrent(core: VoicePlayerCore): void {
  const before = current;
  // `||=` keeps a mark that `stop` has set and whose report is still to come.
  isEndingOther ||= before !== undefined;
  current = core;
  if (before !== core) before?.report(MediaPlayerEvent.PlayStop);
}

/** Plays voice messages through the host, which knows neither a position nor a pause. */
export class VoicePlayerCore extends MediaPlayerCore {
  private path = '';

  report(event: MediaPlayerEvent): void {
    this.emitEvent(event);
  }

  findExtension(): string {
    return '.spx';
  }

  init(): void {}

  setSource(path: string, autoPlay: boolean): void {
    if (/^https?:/.test(path)) {
      this.emitEvent(MediaPlayerEvent.Error, 'The host plays files only.');
      return;
    }
    this.path = path;
    this.emitEvent(MediaPlayerEvent.Prepared);
    if (autoPlay) this.start();
  }

  start(): void {
    if (!this.path) return;
    makeCurrent(this);
    reports?.remove();
    reports = listenToHost('speexPlayerStatus', handleStatus);
    SpeexPlayerPlugin.playAudioWithPath(this.path);
  }

  pause(): void {
    this.stop();
  }

  stop(): void {
    // A core that isn't current must not stop another one's message.
    if (!this.isPlaying()) return;
    current = undefined;
    isEndingOther = true;
    SpeexPlayerPlugin.stopPlay();
    this.emitEvent(MediaPlayerEvent.PlayStop);
  }

  release(): void {
    this.stop();
    this.path = '';
  }

  getCurrent(callback: (seconds: number) => void): void {
    callback(0);
  }

  getDuration(): number {
    return 0;
  }

  isPlaying(): boolean {
    return current === this;
  }

  seekTo(): void {}
}

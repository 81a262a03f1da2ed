interface TracksToPush {
  tracks: unknown[];
  albumId?: number;
}

/** Content for an app of the device, by its package, or for one of the device's channels. */
interface CompilationsToPush {
  packageName?: string;
  data?: unknown;
  channel?: string;
  collectionId?: string | number;
  subChannel?: Record<string, unknown>;
  ext?: unknown;
}

/** What the phone's own player shall play, and which button asked for it. */
export interface PlayerContent {
  tracks: readonly { uid?: number | string; name?: string }[];
  /** Where to start; without it the host chooses. */
  index?: number;
  isOpen: boolean;
  sourcePageCode: string;
  sourceButtonCode: string;
}

export type StudyItemKind = 'word' | 'letter' | 'phoneme';
type CourseChange = 'addNewMireloCourse' | 'modifyMireloCourseQuestionType';

/** A wrong page of a picture book, as the parent reports it. */
interface BookErrorReport {
  bookId: string | number;
  score: number;
  type: string | number;
  pageId: string | number;
  time: string | number;
  source: string;
  descs: string;
}

/** What is played on the phone, and what is sent to the device to be played there. */
export interface ContentCalls {
  doOpenNativePlayerCenter(content: PlayerContent): void;
  /** Opens the player as it is. */
  openNativePlayerWithoutTraces(): void;
  pauseMusic(): void;
  /** The track that the phone's player plays, if any. */
  getPlayingTrackId(callback: (trackId?: number | string | null) => void): void;
  /** The host's sheet of what can be done with the track at this place of the list. */
  showTrackOptionsDialog(index: number, trackIds: (number | string)[]): void;
  /** The host's flow that collects tracks into one of the user's albums. */
  collectTracksToAlbum(trackIds: (number | string)[]): void;

  /** The device plays from this track on. */
  pushTracksToDevice(content: TracksToPush, index: number): void;
  pushCompilationsToDevice(content: CompilationsToPush): void;
  /** Study items for a reading device. Android hosts take the ids as JSON text. */
  sendLetterCardToDevice(uids: (number | string)[] | string, kind: StudyItemKind): void;
  pushCourseUpdateInformation(courseId: number | string, change: CourseChange): void;

  /** Hands a report to the host, which delivers it. The photo's path may be empty. */
  doTrackBookCauseEvent(report: BookErrorReport, photoPath: string): void;
}

/*
 * Turns the tracks of one day into a short Chinese sentence. Under SUPER_EBBINGHAUS both functions
 * tell new tracks from repeated ones; other modes get a single count, and a day without contents
 * gives an empty text.
 */
import type { EdifyAlbumScheduleContentModel } from '../records/EdifyAlbumScheduleModel';
import { LEARNING_TYPE } from '../records/learning';

const countTracks = (contents: readonly EdifyAlbumScheduleContentModel[]): number =>
  new Set(contents.map(({ uid }) => uid)).size;

/** The same in full words, counting what is played, not tracks. */
export function summarizeLesson(contents: readonly EdifyAlbumScheduleContentModel[], learningMode: string): string {
  const count = contents.length;
  if (learningMode !== LEARNING_TYPE.SUPER_EBBINGHAUS) return count > 0 ? `学习${count}首音频` : '';
  // Any truthy flag is new and the rest is review: three entries with one new give 新学1首音频，复习2首音频.
  const fresh = contents.filter(({ isNew }) => isNew).length;
  const parts = [fresh > 0 && `新学${fresh}首音频`, count > fresh && `复习${count - fresh}首音频`];
  return parts.filter(Boolean).join('，');
}

/** What a day of a course brings. Each track counts once. */
export function summarizeDay(
  contents: readonly EdifyAlbumScheduleContentModel[],
  learningMode: string,
  verb = '播放',
): string {
  if (contents.length === 0) return '';
  if (learningMode !== LEARNING_TYPE.SUPER_EBBINGHAUS) return `${verb}${countTracks(contents)}首音频`;
  // Number() lets true match 1 and false match 0. A missing flag becomes NaN and is counted on
  // neither side.
  const newTracks = countTracks(contents.filter(({ isNew }) => Number(isNew) === 1));
  const others = countTracks(contents.filter(({ isNew }) => Number(isNew) === 0));
  return (newTracks > 0 ? `新学${newTracks}音频` : '') + (others > 0 ? `复习${others}音频` : '');
}

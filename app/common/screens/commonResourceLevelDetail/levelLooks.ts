import type { ImageName } from '@/resources/images';

/** The levels of the Common European Framework of Reference for languages. */
const LEVEL_COLORS = new Map([
  ['Pre A1', '#F99800'],
  ['A1', '#FF4100'],
  ['A2', '#4AAD36'],
  ['B1', '#138BD3'],
  ['B2', '#B44BE7'],
  ['C1', '#099F9F'],
  ['C2', '#E2521E'],
]);

export const getLevelColor = (levelName: string): string => LEVEL_COLORS.get(levelName) ?? '#7A8A99';

const ZONE_PICTURES = new Map<string, ImageName>([
  ['COMFORT', 'common_bg_res_level_safe.png'],
  ['STUDY', 'common_bg_res_level_learn.png'],
  ['PANIC', 'common_bg_res_level_scare.png'],
]);

/** The picture behind the level, for where it lies for the baby. */
export const getImageUrlByColor = (studyZone: string): ImageName =>
  ZONE_PICTURES.get(studyZone) ?? 'common_bg_res_level_never.png';

const DOT_COLORS = ['#FFC700', '#64DB4C', '#FF7545', '#62C5FF', '#DCABF5'] as const;

export const getDotColor = (index: number): string => DOT_COLORS[index % DOT_COLORS.length] ?? DOT_COLORS[0];

/** Long names of levels are written smaller, by their number of characters. */
export function getLevelNameSize({ length }: string): number {
  if (length <= 4) return 36;
  if (length === 5) return 29;
  return length === 6 ? 24 : 21;
}

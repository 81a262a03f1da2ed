import { type Id, isSameId } from '@/framework/records/Id';
import { GrowthMapContent } from '../../records/GrowthMapContent';
import type { GrowthMapData } from '../../records/GrowthMapData';

/** Where something floats, in points from the top left of the area below the head. */
interface Slot {
  top: number;
  left: number;
  size: number;
}

export type FloatingContent = GrowthMapContent & { node: Slot };

/** A map whose contents come group by group. */
export interface PictureBookMap {
  title: string;
  category: string;
  groups: FloatingContent[][];
  /** The group where the child is, or else the first. */
  groupPosition: number;
}

/** From the middle of the screen, on a phone of 375 by 667 points. */
const PLACES = [
  [45, -70],
  [77, 122],
  [-82, -28],
  [-3, 149],
  [-33, -123],
  [132, -117],
  [149, -8],
  [167, 74],
  [151, 167],
  [-149, -90],
  [222, -62],
  [-146, 154],
  [229, 128],
  [-171, 34],
] as const;

const roundDown = (scale: number): number => Math.floor(scale * 100) / 100;

const scaleY = roundDown(G_WIN_HEIGHT / 667);
const scaleX = roundDown(G_WIN_WIDTH / 375);
const headRoom = G_STATUS_HEIGHT === 0 ? 60 : G_PHONEX ? 90 : 70;

const place = (dy: number, dx: number, size: number, above: number): Slot => ({
  top: G_WIN_HEIGHT / 2 - headRoom - above + dy * scaleY,
  left: G_WIN_WIDTH / 2 - 50 + dx * scaleX,
  size,
});

const ESSAY_SLOT = place(0, 0, 100, 70);
const VIDEO_SLOT = place(-110, 82, 66, 50);
const SLOTS = PLACES.map(([dy, dx]) => place(dy, dx, 50, 70));

/** Articles and films have a slot of their own; everything else takes the next one, and after the last the first. */
function letFloat(contents: readonly GrowthMapContent[]): FloatingContent[] {
  let placed = 0;
  const findSlot = ({ mapType }: GrowthMapContent): Slot => {
    if (mapType === 'essay') return ESSAY_SLOT;
    if (mapType === 'videos') return VIDEO_SLOT;
    return SLOTS[placed++ % SLOTS.length]!;
  };
  return contents.map((content) => Object.assign(GrowthMapContent.copy(content), { node: findSlot(content) }));
}

export function formatContentData({ title, category, positionId, contents }: GrowthMapData): PictureBookMap {
  const categories = new Map<Id, GrowthMapContent[]>();
  for (const content of contents) {
    const others = categories.get(content.categoryId) ?? [];
    categories.set(content.categoryId, [...others, content]);
  }
  const groups = [...categories.values()].map(letFloat);
  const position = groups.findIndex((group) => group.some(({ uid }) => isSameId(uid, positionId)));
  return { title: title || '开启绘本学习之旅', category, groups, groupPosition: Math.max(0, position) };
}

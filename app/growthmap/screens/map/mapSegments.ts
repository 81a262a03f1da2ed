/*
 * Places the contents of a map one after another on a path made of twelve line pictures, each with
 * its own height and fixed places. sliceArr turns the contents into segments, findTops adds up
 * their heights, and findPositionOffset searches the segments and uses those sums to tell how far
 * to scroll. Nothing is kept between calls.
 */
import type { Id } from '@/framework/records/Id';
import { isSameId } from '@/framework/records/Id';
import type { ImageName } from '@/resources/images';
import type { GrowthMapContent } from '../../records/GrowthMapContent';

/** A place on the path, in points from the top left of its segment. */
export interface MapPosition {
  x: number;
  y: number;
  data: GrowthMapContent;
}

export interface MapSegment {
  height: number;
  line: ImageName;
  positions: MapPosition[];
}

type Place = readonly [x: number, y: number];

/**
 * Contents fill the places in the order given here, and the number of places decides how many
 * contents a segment takes. The last picture has two, the others three, so a full round takes 35.
 * A height is also where the next segment begins, so changing one moves everything below it.
 */
const TEMPLATES: readonly (readonly [height: number, line: ImageName, places: readonly Place[]])[] = [
  [
    709,
    'subject_bg_line_1.png',
    [
      [120, 115],
      [70, 336],
      [200, 538],
    ],
  ],
  [
    962,
    'subject_bg_line_2.png',
    [
      [105, 125],
      [103, 445],
      [210, 818],
    ],
  ],
  [
    1168,
    'subject_bg_line_3.png',
    [
      [135, 237],
      [3, 532],
      [215, 1000],
    ],
  ],
  [
    1252,
    'subject_bg_line_4.png',
    [
      [198, 289],
      [120, 635],
      [168, 1105],
    ],
  ],
  [
    999,
    'subject_bg_line_5.png',
    [
      [35, 125],
      [193, 450],
      [45, 840],
    ],
  ],
  [
    1179,
    'subject_bg_line_6.png',
    [
      [190, 285],
      [13, 700],
      [150, 975],
    ],
  ],
  [
    1028,
    'subject_bg_line_7.png',
    [
      [20, 135],
      [195, 445],
      [120, 730],
    ],
  ],
  [
    1244,
    'subject_bg_line_8.png',
    [
      [20, 80],
      [118, 455],
      [25, 1050],
    ],
  ],
  [
    1309,
    'subject_bg_line_9.png',
    [
      [110, 75],
      [200, 460],
      [25, 975],
    ],
  ],
  [
    1361,
    'subject_bg_line_10.png',
    [
      [20, 182],
      [115, 580],
      [170, 1190],
    ],
  ],
  [
    1361,
    'subject_bg_line_11.png',
    [
      [40, 205],
      [185, 610],
      [30, 1060],
    ],
  ],
  [
    935,
    'subject_bg_line_12.png',
    [
      [200, 113],
      [28, 560],
    ],
  ],
];

/** Lays the contents out along the path. After the last stretch the first one comes again. */
export function sliceArr(contents: readonly GrowthMapContent[]): MapSegment[] {
  const segments: MapSegment[] = [];
  // The step counts what the segment just pushed really took, so a short last segment ends the
  // loop exactly at the end of the contents. Empty contents never enter the loop and give no
  // segments.
  for (let placed = 0; placed < contents.length; placed += segments.at(-1)!.positions.length) {
    const [height, line, places] = TEMPLATES[segments.length % TEMPLATES.length]!;
    const here = contents.slice(placed, placed + places.length);
    const positions = here.map((data, index) => ({ x: places[index]![0], y: places[index]![1], data }));
    segments.push({ height, line, positions });
  }
  return segments;
}

/** Where each segment begins on the map, and the end of the last one. */
export const findTops = (segments: readonly MapSegment[]): number[] =>
  segments.reduce((tops, { height }) => [...tops, tops.at(-1)! + height], [0]);

const ABOVE_POSITION = 200;

/** How far the map is scrolled so that the child's place is in sight. */
export function findPositionOffset(segments: readonly MapSegment[], positionId: Id): number {
  // An id may be a number or a string; 0, '0' and whatever is not a number leave the map at its
  // top.
  if (!Number(positionId)) return 0;
  const tops = findTops(segments);
  for (const [index, { positions }] of segments.entries()) {
    const position = positions.find(({ data }) => isSameId(data.uid, positionId));
    // A place less than 200 points from the top of the map would give a negative offset, so 115 -
    // 200 becomes 0.
    if (position) return Math.max(0, tops[index]! + position.y - ABOVE_POSITION);
  }
  // The list of tops ends with the height of the whole map, so the last but one entry is where the
  // last segment begins. Without segments the list is only [0] and the answer is 0.
  return tops.at(-2) ?? 0;
}

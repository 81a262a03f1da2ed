/** A still picture; width and height are layout units, `draw` gives SVG in the same units. */
export interface Still {
  width: number;
  height: number;
  draw: () => string;
}

/** A moving picture; `draw` gives the moment `at` (0 to 1) of one seamless loop. */
export interface Moving {
  width: number;
  height: number;
  seconds: number;
  frames: number;
  draw: (at: number) => string;
  /** The moment shown when the phone asks for reduced motion. */
  stillAt: number;
}

export type Picture = Still | Moving;
export type PictureTable = Record<string, Picture>;

export function isMoving(picture: Picture): picture is Moving {
  return 'frames' in picture;
}

export function still(width: number, height: number, draw: () => string): Still {
  return { width, height, draw };
}

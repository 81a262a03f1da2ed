import type { PictureTable } from '../picture.ts';
export const guides: PictureTable = {};

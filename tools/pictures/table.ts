import type { PictureTable } from './picture.ts';
import { awards } from './table/awards.ts';
import { backgrounds } from './table/backgrounds.ts';
import { deviceStates } from './table/deviceStates.ts';
import { entrances } from './table/entrances.ts';
import { guides } from './table/guides.ts';
import { movingPictures } from './table/moving.ts';
import { scenes } from './table/scenes.ts';
import { sharing } from './table/sharing.ts';
import { signs } from './table/signs.ts';

/** Every picture of the app: its name and how it is drawn. */
export const table: PictureTable = {
  ...signs,
  ...entrances,
  ...awards,
  ...sharing,
  ...deviceStates,
  ...movingPictures,
  ...scenes,
  ...backgrounds,
  ...guides,
};

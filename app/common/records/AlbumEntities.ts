/** The records of albums and radio programmes. */
export { AlbumEntity } from './AlbumEntity';
export { RadioCategoryEntity } from './RadioCategoryEntity';
export { RadioEntity } from './RadioEntity';

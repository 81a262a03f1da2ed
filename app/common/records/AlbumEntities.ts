/** The records of albums and radio programmes. */
export { AlbumEntity } from '@/domain/albums/AlbumEntity';
export { RadioCategoryEntity } from '@/domain/albums/RadioCategoryEntity';
export { RadioEntity } from '@/domain/albums/RadioEntity';

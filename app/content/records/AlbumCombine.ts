import type { Album } from '@/domain/albums/AlbumEntity';
import type { SaleOption } from '@/domain/albums/SaleBar';
import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** Albums that are shown and sold together. */
export class AlbumCombine extends Entity {
  uid: Id = 0;
  name = '';
  coverMaxUrl = '';
  score = 0;
  albums: Album[] = [];
  /** The article that introduces the collection. */
  articleId: Id = '';
  /** In the app's own coins. */
  saleDetail: { normalPrice?: number; originPrice?: number } = {};
  saleList: SaleOption[] = [];
}

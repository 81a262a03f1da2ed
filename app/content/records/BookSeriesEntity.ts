import { Entity } from '@/framework/records/Entity';

/** Books that belong together. */
export class BookSeriesEntity extends Entity {
  override original: object = {};
  uid = 0;
  bookCount = 0;
  name = '';
  coverUrl = '';
  cardUrl = '';
  /** The article that introduces the series; 0 when there is none. */
  articleId = 0;
  author = '';
  desc = '';
  publisher = '';
  tags: { name: string }[] = [];
  videoUrl = '';
  commentCnt = 0;
  shareCnt = 0;
  thumbCnt = 0;
  score = 0;
  /** The user likes it. */
  isThumb = false;
  enableRecommend = false;
}

/** Series that belong together. */
export class BookSeriesSetsEntity extends Entity {
  override original: object = {};
  uid = 0;
  name = '';
  intro = '';
  bannerUrl = '';
  seriesList: BookSeriesEntity[] = [];
  score = 0;

  protected override complete(): void {
    const { words } = this.original as { words?: object[] };
    if (words) this.seriesList = BookSeriesEntity.entitysWithArray(words);
  }
}

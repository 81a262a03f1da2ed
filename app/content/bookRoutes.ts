/*
 * Ties the name of each book page to a function that imports its controller, and passes the whole
 * table through defineRoutes. An import runs when its function is called, not when this table is
 * loaded, so listing a page here doesn't load its code. The groups follow the folders under
 * screens, and their order has no effect.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** Picture books and reading statistics. */
export const bookRoutes = defineRoutes({
  // The path has to be a plain string in each entry, since the bundler must find the module
  // without running the code; a path put together from variables would not be resolved.
  BookCategory: () => import('./screens/catalogue/home/BookCategoryController'),
  BookCardClassify: () => import('./screens/catalogue/cardClassify/BookCardClassifyController'),
  BookClassify: () => import('./screens/catalogue/classify/BookClassifyController'),
  BookClassifyDetail: () => import('./screens/catalogue/classifyDetail/BookClassifyDetailController'),
  BookLatest: () => import('./screens/catalogue/latest/BookLatestController'),

  // The one name in this group that doesn't begin with Book; its controller lies beside those of
  // the other book pages.
  CartoonbookDetail: () => import('./screens/book/detail/CartoonbookDetailController'),
  BookDetailShare: () => import('./screens/book/share/BookDetailShareController'),
  BookCorrect: () => import('./screens/book/correct/BookCorrectController'),
  BookSeriesList: () => import('./screens/book/seriesList/BookSeriesListController'),
  BookSeriesReal: () => import('./screens/book/seriesReal/BookSeriesRealController'),
  BookSeriesSets: () => import('./screens/book/seriesSets/BookSeriesSetsController'),

  BookrackHome: () => import('./screens/myBooks/rack/BookrackHomeController'),
  BookrackSeriesHome: () => import('./screens/myBooks/seriesRack/BookrackSeriesHomeController'),
  BookWishList: () => import('./screens/myBooks/wishList/BookWishListController'),
  ReadBookList: () => import('./screens/myBooks/readList/ReadBookListController'),
  BookGrindEar: () => import('./screens/myBooks/grindEar/BookGrindEarController'),

  BookSearch: () => import('./screens/findBook/search/BookSearchController'),
  BookRecommend: () => import('./screens/findBook/recommend/BookRecommendController'),
  // Belongs with finding a book, although its name begins like those of the rack pages above.
  BookrackIsbnResult: () => import('./screens/findBook/isbn/BookrackIsbnResultController'),
  BookApplyInput: () => import('./screens/findBook/applyInput/BookApplyInputController'),

  BookStudyDay: () => import('./screens/reading/day/BookStudyDayController'),
  BookStudyDailyDetail: () => import('./screens/reading/dayBooks/BookStudyDailyDetailController'),
  BookStudyShare: () => import('./screens/reading/dayShare/BookStudyShareController'),
  BookStudyStatistic: () => import('./screens/reading/totals/BookStudyStatisticController'),
  BookStudyMonth: () => import('./screens/reading/month/BookStudyMonthController'),
  BookStudyMonthDetail: () => import('./screens/reading/monthDetail/BookStudyMonthDetailController'),

  // These two lie straight in pickBook and are separate from BookSeriesList, BookSeriesReal and
  // BookSeriesSets.
  BookCollectionDetails: () => import('./screens/pickBook/BookCollectionDetailsController'),
  BookSeriesDetails: () => import('./screens/pickBook/BookSeriesDetailsController'),
});

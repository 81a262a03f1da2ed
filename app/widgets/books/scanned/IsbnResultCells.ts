import { BookEntity } from './BookEntity';
import { BookItem, CELL_HEIGHT } from './BookItem';
import { BookSerial } from './BookSerial';
import { BooksView } from './BooksView';
import { MyBookrackView } from './MyBookrackView';
import { RecommendBookView } from './RecommendBookView';

/** Books as they look when they were found by their barcode; some of the names exist for other books, too. */
export const IsbnResultCells = {
  BookEntity,
  BookItem,
  BookSerial,
  BooksView,
  MyBookrackView,
  RecommendBookView,
  CELL_HEIGHT,
};

/*
 * Shows books in a waterfall under a line with their total. The rows arrive through reloadData and
 * reach the waterfall as this.list; taps go back out as onPressBook with the book.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { BookWaterfall } from '@/widgets/books/BookWaterfall';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { ListPageView, type ListState } from '@/widgets/pages/ListPageView';
import { BookCount } from '../../widgets/BookCount';

interface BookGridEvents {
  onPressBook: [book: BookRecord];
}

interface BookGridArgs {
  title: string;
  renderEmpty?: () => ReactNode;
}

interface BookGridState extends ListState<BookRecord> {
  totalText: string;
}

/** Books side by side, as many as there are. */
export class BookGridView extends ListPageView<BookRecord, BookGridArgs, BookGridEvents, BookGridState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title);
  override state: BookGridState = { paged: NOTHING_LOADED, totalText: '' };

  /**
   * Without a total the last one stays: after "共拥有12本" a reload that isn't ready yet passes
   * undefined, and the line doesn't flicker away. To clear it, pass an empty string.
   */
  override reloadData(paged: PagedRows<BookRecord>, totalText = this.state.totalText): void {
    this.setState({ paged, totalText });
  }

  override renderChildren(): ReactNode {
    const { totalText } = this.state;
    return (
      <Page isFixed>
        <BookWaterfall
          {...this.list}
          renderEmpty={this.props.args.renderEmpty}
          renderHeader={() => (totalText ? <BookCount text={totalText} /> : null)}
          onPress={(book) => this.emit('onPressBook', book)}
        />
      </Page>
    );
  }
}

import type { ReactNode } from 'react';
import { BasePageView, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { BookWaterfall } from '@/widgets/books/BookWaterfall';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { BookCount } from '../../widgets/BookCount';

interface BookGridEvents {
  onLoadMore: [];
  onReloadPress: [];
  onPressBook: [book: BookRecord];
}

interface BookGridArgs {
  title: string;
  renderEmpty?: () => ReactNode;
}

interface BookGridState {
  paged: PagedRows<BookRecord>;
  totalText: string;
}

/** Books side by side, as many as there are. */
export class BookGridView extends BasePageView<BookGridArgs, BookGridEvents, BookGridState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title);
  override hasIPhoneXBottom = true;
  override state: BookGridState = { paged: NOTHING_LOADED, totalText: '' };

  reloadData(paged: PagedRows<BookRecord>, totalText = this.state.totalText): void {
    this.setState({ paged, totalText });
  }

  override renderChildren(): ReactNode {
    const { paged, totalText } = this.state;
    return (
      <Page isFixed>
        <BookWaterfall
          paged={paged}
          renderEmpty={this.props.args.renderEmpty}
          renderHeader={() => (totalText ? <BookCount text={totalText} /> : null)}
          onPress={(book) => this.emit('onPressBook', book)}
          onLoadMore={() => this.emit('onLoadMore')}
          onPressReload={() => this.emit('onReloadPress')}
        />
      </Page>
    );
  }
}

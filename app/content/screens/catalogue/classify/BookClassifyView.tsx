import type { ReactNode } from 'react';
import { BasePageView, type Loaded, ViewProps } from '@/framework';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import type { BookCategory, SubCategory } from './BookClassifyController';
import { BookClassifySection } from './BookClassifySection';

interface ClassifyEvents {
  onPressItem: [category: BookCategory, item: SubCategory, index: number];
  onPressHeader: [category: BookCategory, index: number];
  onReloadPress: [];
}

export class BookClassifyView extends BasePageView<object, ClassifyEvents, Loaded<BookCategory[]>> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('分类');
  override state: Loaded<BookCategory[]> = { status: 'loading' };

  reloadData({ value, status }: Loaded<BookCategory[]>): void {
    this.setState({ value, status });
  }

  override renderChildren(): ReactNode {
    const { value = [], status } = this.state;
    return (
      <Page status={status} onReloadPress={() => this.emit('onReloadPress')}>
        {value.length === 0 && <Empty />}
        {value.map((category, index) => (
          <BookClassifySection
            key={category.uid}
            category={category}
            onPressItem={(item, place) => this.emit('onPressItem', category, item, place)}
            onPressHeader={() => this.emit('onPressHeader', category, index)}
          />
        ))}
      </Page>
    );
  }
}

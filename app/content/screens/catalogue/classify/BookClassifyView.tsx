/*
 * Lists the loaded categories, one section each, and turns presses into events for the controller.
 * A section reports only the item and its place, so the category is added here before the event
 * goes out. The controller fills the state through the inherited reloadData.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { BookCategory, SubCategory } from './BookClassifyController';
import { BookClassifySection } from './BookClassifySection';

interface ClassifyEvents {
  onPressItem: [category: BookCategory, item: SubCategory, index: number];
  onPressHeader: [category: BookCategory, index: number];
}

export class BookClassifyView extends ValuePageView<BookCategory[], object, ClassifyEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('分类');

  override renderChildren(): ReactNode {
    // Until a value arrives the list counts as empty, so Empty is rendered then as well as after
    // an empty answer.
    const { value = [] } = this.state;
    return (
      <Page {...this.loading}>
        {value.length === 0 && <Empty />}
        {value.map((category, index) => (
          <BookClassifySection
            key={index}
            category={category}
            onPressItem={(item, place) => this.emit('onPressItem', category, item, place)}
            onPressHeader={() => this.emit('onPressHeader', category, index)}
          />
        ))}
      </Page>
    );
  }
}

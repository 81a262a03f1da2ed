/*
 * Shows the courses of a card as plain rows under a navigation bar with the card's title. The rows
 * come from the base class's list, and a press emits the course.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { TextTicker } from '@/widgets/common/TextTicker';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView } from '@/widgets/pages/ListPageView';
import type { CourseEntry } from '../../../records/CourseEntry';
import { CourseRow } from '../../../widgets/CourseRow';

interface PackageListEvents {
  onPressCell: [course: CourseEntry];
}

const titleStyle = { fontSize: 18, fontWeight: 'bold', color: ViewProps.COLOR_TITLE } as const;

export class EdifyPackageListView extends ListPageView<CourseEntry, { title: string }, PackageListEvents> {
  /**
   * Field initialisers run after the base constructor, so props can be read here. The title is
   * taken once, when the view is created.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(<TextTicker style={titleStyle}>{this.props.args.title}</TextTicker>);

  /**
   * info follows the spread, so userName replaces an info of the entry.
   */
  override renderChildren(): ReactNode {
    return (
      <Page isFixed style={{ backgroundColor: ViewProps.BG_COLOR_2 }}>
        <PListView
          {...this.list}
          renderItem={({ item }) => (
            <CourseRow {...item} info={item.userName} onPress={() => this.emit('onPressCell', item)} />
          )}
        />
      </Page>
    );
  }
}

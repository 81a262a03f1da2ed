import type { ReactNode } from 'react';
import { BasePageView, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { TextTicker } from '@/widgets/common/TextTicker';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import type { CourseEntry } from '../../../records/CourseEntry';
import { CourseRow } from '../../../widgets/CourseRow';

interface PackageListEvents {
  onLoadMore: [];
  onReloadPress: [];
  onPressCell: [course: CourseEntry];
}

const titleStyle = { fontSize: 18, fontWeight: 'bold', color: ViewProps.COLOR_TITLE } as const;

export class EdifyPackageListView extends BasePageView<
  { title: string },
  PackageListEvents,
  { paged: PagedRows<CourseEntry> }
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(<TextTicker style={titleStyle}>{this.props.args.title}</TextTicker>);
  override hasIPhoneXBottom = true;
  override state = { paged: NOTHING_LOADED as PagedRows<CourseEntry> };

  reloadData(fields: { paged: PagedRows<CourseEntry> }): void {
    this.setState(fields);
  }

  override renderChildren(): ReactNode {
    return (
      <Page isFixed style={{ backgroundColor: ViewProps.BG_COLOR_2 }}>
        <PListView
          paged={this.state.paged}
          onLoadMore={() => this.emit('onLoadMore')}
          onPressReload={() => this.emit('onReloadPress')}
          renderItem={({ item }) => (
            <CourseRow {...item} info={item.userName} onPress={() => this.emit('onPressCell', item)} />
          )}
        />
      </Page>
    );
  }
}

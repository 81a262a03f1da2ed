import { ViewProps } from '@/framework';
import { BookTabsView } from '../books/BookTabsView';
import type { Ebook, EbookLevelEntity } from './Ebook';

export class SettingCartoonView extends BookTabsView<EbookLevelEntity, Ebook> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title || '分级阅读', null, null, {
    style: { borderBottomWidth: 0 },
  });
}

/*
 * Sets the title of the graded-book page, with a default, and removes the line under the
 * navigation bar, leaving the rest to BookTabsView.
 */
import { ViewProps } from '@/framework';
import type { Ebook, EbookLevelEntity } from '../../../records/Ebook';
import { BookTabsView } from '../books/BookTabsView';

export class SettingCartoonView extends BookTabsView<EbookLevelEntity, Ebook> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title || '分级阅读', null, null, {
    style: { borderBottomWidth: 0 },
  });
}

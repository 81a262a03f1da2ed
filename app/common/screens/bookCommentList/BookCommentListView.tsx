/*
 * Shows a book's comments in a CommentListComponent and passes star presses on to the controller.
 * One animated value, scrollY, links the two sides of scrolling: the handler writes the list's
 * offset into it, and the list gets it back as a prop.
 */
import type { ReactNode } from 'react';
import { Animated } from 'react-native';
import { CommentListComponent } from '@/domain/comments/CommentListComponent';
import { BasePageView, ViewProps } from '@/framework';
import { CommentType } from '@/framework/enums';
import type { Id } from '@/framework/records/Id';
import { Page } from '@/widgets/basic/Page';

/** The height of the book's cell, which stands over the comments. */
const HEADER_TOP = 155;

export class BookCommentListView extends BasePageView<{ uid: Id }, { onPressStar: [index: number] }> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('查看书评', undefined, undefined, {
    style: { borderBottomWidth: 0 },
  });

  override hasIPhoneXBottom = true;

  /**
   * Lives as long as the view, so a new render neither resets the offset nor makes a new handler.
   */
  private readonly scrollY = new Animated.Value(0);
  private readonly handleScroll = Animated.event([{ nativeEvent: { contentOffset: { y: this.scrollY } } }], {
    useNativeDriver: false,
  });

  override renderChildren(): ReactNode {
    return (
      <Page isFixed>
        <CommentListComponent
          uid={this.props.args.uid}
          type={CommentType.book}
          scrollY={this.scrollY}
          headerTop={HEADER_TOP}
          onScroll={this.handleScroll}
          onPressStar={(index) => this.emit('onPressStar', index)}
        />
      </Page>
    );
  }
}

import { type Ref, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, type ScrollViewProps } from 'react-native';

interface ScrollRowProps extends Omit<ScrollViewProps, 'horizontal' | 'nestedScrollEnabled' | 'scrollsToTop'> {
  ref?: Ref<ScrollViewInstance>;
}

/**
 * What scrolls sideways. Within a page that is swiped itself, the finger moves the row as long as there is more of it
 * than can be seen, and the pages everywhere else.
 */
export function ScrollRow({ onLayout, onContentSizeChange, ...props }: ScrollRowProps) {
  const sizes = useRef({ room: 0, content: 0 });
  const [isLong, setIsLong] = useState(true);
  const measure = (size: { room: number } | { content: number }): void => {
    const { room, content } = Object.assign(sizes.current, size);
    if (room > 0 && content > 0) setIsLong(content > room + 1);
  };
  return (
    <ScrollView
      // On an iPhone a short row would take the finger to bounce.
      alwaysBounceHorizontal={false}
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      {...props}
      horizontal
      // Android's pages leave the finger to a row within them only with this, and then to a short one, too.
      nestedScrollEnabled={isLong}
      // A tap on an iPhone's clock scrolls a page up if only one thing says that it does so.
      scrollsToTop={false}
      onLayout={(event) => {
        measure({ room: event.nativeEvent.layout.width });
        onLayout?.(event);
      }}
      onContentSizeChange={(width, height) => {
        measure({ content: width });
        onContentSizeChange?.(width, height);
      }}
    />
  );
}

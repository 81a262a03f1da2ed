import { createContext, useContext, useState } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { PageShownContext } from '@/framework/screen/PageShown';
import { Scroller } from './Scroller';

/** What scrolls around the rows that are sorted. */
export const ScrollerContext = createContext<Scroller | undefined>(undefined);

/** A scroll view that goes on scrolling while a row of `SortableRows` is dragged to its edge. */
export function SortScroll({ onScroll, onContentSizeChange, ...props }: ScrollViewProps) {
  const [scroller] = useState(() => new Scroller());
  const isShown = useContext(PageShownContext);
  return (
    <ScrollerContext value={scroller}>
      <ScrollView
        scrollsToTop={isShown}
        {...props}
        ref={scroller.attach}
        onScroll={(event) => {
          scroller.handleScroll(event);
          onScroll?.(event);
        }}
        onContentSizeChange={(width, height) => {
          scroller.handleContentSize(width, height);
          onContentSizeChange?.(width, height);
        }}
      />
    </ScrollerContext>
  );
}

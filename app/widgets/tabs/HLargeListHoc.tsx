import { type ComponentType, type ReactNode, type Ref, useContext } from 'react';
import type { ListContainer } from '../lists/ListCore';
import { TabPageContext } from './TabPageContext';
import { PageFlatList } from './tabPages';

interface LargeListProps {
  ContainerPageView?: ListContainer;
  progressViewOffset?: number;
}

/** What `HPageViewHoc` is for other lists, for `LargeListView` and the lists built on it. */
export function HLargeListHoc<Props extends LargeListProps>(
  LargeList: ComponentType<Props>,
): (props: Props & { ref?: Ref<never> }) => ReactNode {
  return function TabPageLargeList(props) {
    const page = useContext(TabPageContext);
    return <LargeList {...props} ContainerPageView={PageFlatList} progressViewOffset={page?.top} />;
  };
}

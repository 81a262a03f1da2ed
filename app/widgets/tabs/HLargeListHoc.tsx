import { type ComponentType, type ReactNode, type Ref, useContext } from 'react';
import { FlatList } from 'react-native';
import type { ListContainer } from '../lists/ListView';
import { HPageViewHoc } from './HPageViewHoc';
import { TabPageContext } from './TabPageContext';

interface LargeListProps {
  ContainerPageView?: ListContainer;
  progressViewOffset?: number;
}

const PageFlatList: ListContainer = HPageViewHoc(FlatList);

/** What `HPageViewHoc` is for other lists, for `LargeListView` and the lists built on it. */
export function HLargeListHoc<Props extends LargeListProps>(
  LargeList: ComponentType<Props>,
): (props: Props & { ref?: Ref<never> }) => ReactNode {
  return function TabPageLargeList(props) {
    const page = useContext(TabPageContext);
    return <LargeList {...props} ContainerPageView={PageFlatList} progressViewOffset={page?.top} />;
  };
}
